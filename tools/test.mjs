// Every check, in the order in which a failure is found soonest. Stops at the first that fails.
// "npm test -- unit" runs all that needs no browser, "npm test -- tours" the rest.
import { spawnSync } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { ending, installBrowser, installPackages, root, scriptOf } from './prepare.mjs';

const typeScript = (...file) => ['--import', 'tsx', ...file];

// A test worker would let its memory grow to 4 GB before it collects garbage. All workers together would then need more
// than a laptop has, and more than the 65,530 memory maps that Linux grants a process. With these limits they need up to
// 45,000. The only worker of a machine with two cores keeps 650 MB in the end, and would be slow with less than 1.5 GB.
const HEAP = 1536;
const MOST_WORKERS = 16;
/** Vitest starts a worker for each core but one. */
const areTooMany = availableParallelism() - 1 > MOST_WORKERS;
const unitTests = [
  `--max-old-space-size=${HEAP}`,
  scriptOf('vitest'),
  'run',
  ...(areTooMany ? [`--maxWorkers=${MOST_WORKERS}`] : []),
];

const generated = ['generated files', typeScript('tools/generate.ts')];
const halves = {
  unit: [
    ['format and lint', [scriptOf('biome'), 'ci', '--error-on-warnings', '.']],
    ['types', [scriptOf('tsc'), '-p', '.']],
    ['unit tests', unitTests],
  ],
  tours: [['build and tours', typeScript('test/browser/main.ts', '--no-pictures')]],
};

ending(() => {
  const asked = process.argv.slice(2);
  const unknown = asked.find((half) => !(half in halves));
  if (unknown) throw new Error(`There is no "${unknown}": npm test, npm test -- unit, or npm test -- tours`);
  const chosen = Object.keys(halves).filter((half) => !asked.length || asked.includes(half));
  installPackages();
  if (chosen.includes('tours')) installBrowser();
  for (const [name, args] of [generated, ...chosen.flatMap((half) => halves[half])]) {
    console.log(`\n== ${name}`);
    const start = Date.now();
    const { status } = spawnSync(process.execPath, args, { cwd: root, stdio: 'inherit' });
    if (status !== 0) throw new Error(`Stopped: ${name} failed.`);
    console.log(`== ${name}: ${((Date.now() - start) / 1000).toFixed(1)} s`);
  }
});
