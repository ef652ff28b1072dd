import { readdirSync, readFileSync } from 'node:fs';
import { defineConfig, type Plugin } from 'vitest/config';

// The stand-in's luck hangs on when a day begins: in another time zone, tests would meet other prizes and enemies.
process.env.TZ = 'UTC';

const testFiles = ['src', 'layouts', 'standin', 'tools', 'test']
  .flatMap((folder) => readdirSync(folder, { recursive: true }).map((file) => `${folder}/${file}`))
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => file.endsWith('.test.ts'));

/** Names of functions that enter a row into a table of the game, where it would stay for the tests that follow. */
const ENTERS_ROWS =
  /import \{[^}]*\b(?:offer[A-Z]|enter(?!Game\b)[A-Z]|take(?:Push|Login)|leadTo|countItem|addWay|sharePower|onOrderDone|readTaskState|followTaskFeed)/;

/**
 * Loading the whole game takes seconds. `enterGame` leaves nothing behind, so the files that use it share one loaded
 * game in each worker, unless they also replace a part of it or add to it.
 */
function sharesGame(file: string): boolean {
  const source = readFileSync(file, 'utf8');
  return /\/enterGame\.ts'/.test(source) && !/vi\.mock\(|\/Fake\w+\.ts'/.test(source) && !ENTERS_ROWS.test(source);
}
export const sharing = testFiles.filter(sharesGame);

/** What a glob finds depends on other files. The cache knows that only of globs without a type argument. */
const freshGlobs: Plugin = {
  name: 'fresh-globs',
  configureVitest({ experimental_defineCacheKeyGenerator: defineKey }) {
    defineKey(({ sourceCode }) => (sourceCode.includes('import.meta.glob') ? false : undefined));
  },
};

export const project = (name: string, include: string[], isolate: boolean) => ({
  plugins: [freshGlobs],
  test: {
    name,
    include,
    isolate,
    pool: 'threads',
    setupFiles: ['test/setup.ts'],
    // Only what has changed since the last run is compiled. Projects that write one cache at once load files twice.
    experimental: { fsModuleCache: true, fsModuleCachePath: `node_modules/.vitest-cache/${name}` },
    // Machines are shared: what takes a second alone may take many.
    testTimeout: 120_000,
    hookTimeout: 60_000,
  },
});

export default defineConfig({
  test: {
    globalSetup: ['test/generateFirst.ts'],
    silent: 'passed-only',
    projects: [
      project('game', sharing, false),
      project(
        'unit',
        testFiles.filter((file) => !sharing.includes(file)),
        true,
      ),
    ],
  },
});
