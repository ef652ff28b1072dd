import { defineConfig, type Plugin } from 'vitest/config';
import { lenient } from './tools/lenient.ts';

/** What a glob finds depends on other files. The cache knows that only of globs without a type argument. */
const freshGlobs: Plugin = {
  name: 'fresh-globs',
  configureVitest({ experimental_defineCacheKeyGenerator: defineKey }) {
    defineKey(({ sourceCode }) => (sourceCode.includes('import.meta.glob') ? false : undefined));
  },
};

export default defineConfig({
  plugins: [lenient(), freshGlobs],
  test: {
    include: ['{src,layouts,standin,tools,test}/**/*.test.ts'],
    globalSetup: ['test/generateFirst.ts'],
    // Every feature test loads the whole game; only what has changed since the last run is compiled.
    experimental: { fsModuleCache: true },
    setupFiles: ['test/setup.ts'],
    silent: 'passed-only',
    pool: 'threads',
    // Machines are shared: what takes a second alone may take many.
    testTimeout: 30_000,
  },
});
