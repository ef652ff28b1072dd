/**
 * Lets the game run while somebody's file is half-done: a module of an area that doesn't load is left out with a
 * warning, and so are those that import it. `npm test` sets STRICT, and then nothing is left out. Nor is it from what is
 * shipped: only those who build the game for themselves, as tours do, ask for `lenient('build')`.
 */
import { dirname, join, relative, resolve } from 'node:path';
import { type BuildFailure, build, type Plugin as ScanPlugin } from 'esbuild';
import type { Plugin } from 'vite';

/** The modules whose glob brings a package's areas. */
const AREA_LIST = /src\/login\/packages\/game2?Areas\.ts$/;
const IMPORTED = /\bimport (?:\* as \w+ from )?["']([^"']+)["']/g;

/** Files that don't parse, or import what isn't there, and all that depend on them. */
async function brokenAmong(files: string[]): Promise<Set<string>> {
  const broken = new Set<string>();
  const imports: [from: string, to: string][] = [];
  const noteImports: ScanPlugin = {
    name: 'note imports',
    setup: ({ onResolve }) =>
      onResolve({ filter: /^\./ }, ({ importer, resolveDir, path }) => {
        imports.push([importer, join(resolveDir, path)]);
        return undefined;
      }),
  };
  for (let known = -1; known < broken.size; ) {
    known = broken.size;
    const contents = importsOf(files.filter((file) => !broken.has(file)));
    const scan = { bundle: true, write: false, format: 'esm', packages: 'external', logLevel: 'silent' } as const;
    const { errors } = await build({ ...scan, stdin: { contents, resolveDir: '.' }, plugins: [noteImports] }).catch(
      (failure: BuildFailure) => failure,
    );
    for (const { location, text } of errors) {
      console.warn(`Left out: ${location?.file}: ${text}`);
      if (location) broken.add(resolve(location.file));
    }
    // A set's loop also visits what is added on the way.
    for (const file of broken) for (const [from, to] of imports) if (to === file) broken.add(from);
  }
  return broken;
}

const importsOf = (files: string[]): string => files.map((file) => `import ${JSON.stringify(file)};\n`).join('');

/** Without a browser the modules can load one by one, which also catches those that throw. */
function guardedImportsOf(files: string[]): string {
  const warning = (file: string) => JSON.stringify(`Left out: ${relative('.', file)}: `);
  return files
    .map((file) => `await load(${JSON.stringify(file)}).catch((error) => warn(${warning(file)}, error));\n`)
    .join('')
    .concat('function load(file) { return import(/* @vite-ignore */ file); }\n')
    .concat('function warn(text, { message }) { process.stderr.write(text + message.slice(0, 300) + "\\n"); }\n');
}

export const lenient = (when: 'serve' | 'build' = 'serve'): Plugin => ({
  name: 'lenient',
  enforce: 'post',
  apply: (_config, { command }) => command === when && !process.env.STRICT,
  transform: {
    filter: { id: AREA_LIST },
    async handler(code, id, options) {
      const files = [...code.matchAll(IMPORTED)].map(([, path]) => resolve(dirname(id), path!));
      if (options?.ssr) return { code: guardedImportsOf(files), map: null };
      const broken = await brokenAmong(files);
      return { code: importsOf(files.filter((file) => !broken.has(file))), map: null };
    },
  },
  /** Any change may have broken or mended a module. */
  hotUpdate() {
    const { moduleGraph } = this.environment;
    for (const [id, module] of moduleGraph.idToModuleMap) if (AREA_LIST.test(id)) moduleGraph.invalidateModule(module);
  },
});
