// Installs what a bare machine lacks. Runs before any package is there, so it uses Node's own modules only.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

const say = (text) => console.log(`> ${text}`);

function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (error || status !== 0)
    throw new Error(`"${command} ${args.join(' ')}" failed${error ? `: ${error.message}` : ''}`);
}

/** npm as its own script, so that no shell is needed on any system. */
function npm(args) {
  const script = process.env.npm_execpath;
  if (script?.endsWith('.js')) run(process.execPath, [script, ...args]);
  else run('npm', args, { shell: process.platform === 'win32' });
}

export function installPackages() {
  const lock = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  const mark = join(root, 'node_modules', '.installed');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === lock) return;
  say('installing packages');
  npm(['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  mkdirSync(dirname(mark), { recursive: true });
  writeFileSync(mark, lock);
}

const BROWSERS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
/** Where Chrome is on systems that don't list it in PATH. */
const OTHER_PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  ...['PROGRAMFILES', 'PROGRAMFILES(X86)', 'LOCALAPPDATA'].map((folder) =>
    join(process.env[folder] ?? '', 'Google/Chrome/Application/chrome.exe'),
  ),
];

function findBrowser() {
  const asked = process.env.CHROMIUM;
  if (asked) {
    if (!existsSync(asked)) throw new Error(`CHROMIUM names "${asked}", which does not exist`);
    return asked;
  }
  const folders = (process.env.PATH ?? '').split(process.platform === 'win32' ? ';' : ':');
  const suffix = process.platform === 'win32' ? '.exe' : '';
  const places = [...BROWSERS.flatMap((name) => folders.map((folder) => join(folder, name + suffix))), ...OTHER_PLACES];
  return places.find((place) => existsSync(place));
}

const hasChineseFont = () => {
  const fonts = spawnSync('fc-list', [':lang=zh', 'family'], { encoding: 'utf8' });
  return fonts.error !== undefined || fonts.stdout.trim() !== '';
};

/** The browser that the play-through, the pictures of scenes and the benchmarks run in. */
export function installBrowser() {
  const canInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  let browser = findBrowser();
  if (canInstall && (!browser || !hasChineseFont())) {
    say('installing Chromium and Chinese fonts');
    const quiet = {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    };
    run('apt-get', ['update', '-qq'], quiet);
    run('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'], quiet);
    browser = findBrowser();
  }
  if (!browser) {
    throw new Error('No Chromium found. Install Chromium or Chrome, or set CHROMIUM to the path of one.');
  }
  process.env.CHROMIUM = browser;
  return browser;
}

/** Commands that packages bring, as scripts for Node.js. On Windows, the usual way to them leads through a shell. */
const scripts = {
  biome: '@biomejs/biome/bin/biome',
  tsc: 'typescript/bin/tsc',
  vite: 'vite/bin/vite.js',
  vitest: 'vitest/vitest.mjs',
};
export const scriptOf = (command) => join(root, 'node_modules', scripts[command]);

/** Runs a command that a package brings. */
export function runCommand(command, args = []) {
  run(process.execPath, [scriptOf(command), ...args]);
}

/** Runs a TypeScript file of the project in this Node.js. */
export function runTypeScript(file, args = []) {
  run(process.execPath, ['--import', 'tsx', file, ...args]);
}

/** Runs `work`. If it fails, ends the process with one readable line in place of a stack. */
export function ending(work) {
  Promise.resolve()
    .then(work)
    .catch((error) => {
      console.error(`\n${error.message}`);
      process.exit(1);
    });
}
