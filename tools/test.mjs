// Every check, in the order in which a failure is found soonest. Stops at the first that fails.
import { spawnSync } from 'node:child_process';
import { commandOf, ending, installBrowser, installPackages, root } from './prepare.mjs';

const node = (...args) => [process.execPath, args];
const typeScript = (...file) => node('--import', 'tsx', ...file);

const checks = [
  ['generated files', typeScript('tools/generate.ts')],
  ['format and lint', [commandOf('biome'), ['ci', '--error-on-warnings', '.']]],
  ['types', [commandOf('tsc'), ['-p', '.']]],
  ['unit tests', [commandOf('vitest'), ['run']]],
  ['build and tours', typeScript('test/browser/main.ts', '--no-pictures')],
];

// Other runs leave out a module that doesn't load (tools/lenient.ts).
process.env.STRICT = '1';

ending(() => {
  installPackages();
  installBrowser();
  for (const [name, [command, args]] of checks) {
    console.log(`\n== ${name}`);
    const start = Date.now();
    const { status } = spawnSync(command, args, { cwd: root, stdio: 'inherit', shell: process.platform === 'win32' });
    if (status !== 0) throw new Error(`Stopped: ${name} failed.`);
    console.log(`== ${name}: ${((Date.now() - start) / 1000).toFixed(1)} s`);
  }
});
