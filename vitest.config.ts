import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,layouts,standin,tools,test}/**/*.test.ts'],
    setupFiles: ['test/setup.ts'],
    silent: 'passed-only',
    pool: 'threads',
    // Machines are shared: what takes a second alone may take many.
    testTimeout: 30_000,
  },
});
