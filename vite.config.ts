import { readFileSync } from 'node:fs';
import { copyFile, mkdir, readdir, rename, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { defineConfig, type Plugin } from 'vite';
import { shellTag, standinPaths } from './standin/paths.ts';

/** Where the stand-in listens while the client is being developed. */
const standin = process.env.STANDIN ?? 'http://127.0.0.1:8101';

/** A phone puts its shell in front of the game; here the stand-in's does. */
const shell: Plugin = {
  name: 'shell',
  apply: 'serve',
  transformIndexHtml: (html) => html.replace('<head>', `<head>${shellTag}`),
};

/** Channels open the game under this name. */
const GAME_PAGE = 'tavex.html';
const gamePage: Plugin = {
  name: 'game page',
  configureServer({ middlewares }) {
    middlewares.use((request, _response, next) => {
      request.url = request.url?.replace(new RegExp(`^/${GAME_PAGE}`), '/index.html');
      next();
    });
  },
  writeBundle: ({ dir = '' }) => copyFile(join(dir, 'index.html'), join(dir, GAME_PAGE)),
};

/** Each page can say by itself why nothing happens. */
const waiting: Plugin = {
  name: 'waiting',
  transformIndexHtml: (html) =>
    html.replace('<title>', () => `<script>${readFileSync('src/pages/waiting.js', 'utf8')}</script>\n    <title>`),
};

/** The maps that lead from an error's place to our sources are for us alone: they lie beside what is handed out. */
const MAPS = 'maps';
const maps: Plugin = {
  name: 'maps',
  async writeBundle({ dir = '', sourcemap }) {
    if (!sourcemap) return;
    await rm(MAPS, { recursive: true, force: true });
    await mkdir(MAPS);
    const assets = join(dir, 'assets');
    for (const file of await readdir(assets))
      if (file.endsWith('.map')) await rename(join(assets, file), join(MAPS, file));
  },
};

/** The game's page knows where the second package lies, and can fetch it before the game starts it. */
const second: Plugin = {
  name: 'second package',
  transformIndexHtml: {
    order: 'post',
    handler(_html, { bundle = {}, path }) {
      const file = Object.values(bundle).find(({ name }) => name === 'game2')?.fileName;
      if (path !== '/index.html' || !file) return [];
      return [{ tag: 'link', attrs: { id: 'secondPackage', as: 'script', crossorigin: true, href: `/${file}` } }];
    },
  },
};

export default defineConfig({
  plugins: [shell, gamePage, waiting, maps, second],
  server: {
    // Other builds land there; the page in development has nothing to do with them.
    watch: { ignored: ['**/.cache/**', '**/dist/**'] },
    proxy: Object.fromEntries(standinPaths.map((path) => [path, { target: standin, ws: true, changeOrigin: false }])),
  },
  build: {
    target: 'es2022',
    // The first screen doesn't wait for the large ones: they come while the player signs in.
    chunkSizeWarningLimit: Infinity,
    rolldownOptions: {
      input: ['index.html', 'landing.html', 'desktop.html'],
      // Pictures and sounds come from wherever the channel keeps them.
      external: /^\/res\//,
      // Reports of errors name most classes. `output.keepNames` would write static blocks, which iOS 15 can't read.
      output: { minify: { mangle: { keepNames: true } } },
      // Code that runs in a ring works only by luck.
      checks: { circularDependency: true },
      onLog(level, log, handle) {
        if (log.code === 'CIRCULAR_DEPENDENCY' && !log.message.includes('node_modules')) {
          throw new Error(
            `${log.message}\nReach the other side by name (getInstance), or move what both need into a module of its own.`,
          );
        }
        handle(level, log);
      },
    },
  },
});
