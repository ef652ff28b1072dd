import { defineConfig } from 'vitest/config';
import { lenient } from './tools/lenient.ts';

export default defineConfig({
  plugins: [lenient()],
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
