import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,layouts,standin,tools,test}/**/*.test.ts'],
    setupFiles: ['test/setup.ts'],
    // One import of the engine for each worker; tests leave no shared state behind.
    isolate: false,
    silent: 'passed-only',
    pool: 'threads',
  },
});
