import { defineConfig } from 'vitest/config';
import { project, sharing } from '../../vitest.config.ts';

const ofAreas = sharing.filter((file) => file.startsWith('src/game') || file.endsWith('enterGame.test.ts'));
const { plugins, test } = project('faults', ofAreas, false);

export default defineConfig({
  plugins,
  test: {
    ...test,
    setupFiles: [...test.setupFiles, 'test/faults/setup.ts'],
    globalSetup: ['test/generateFirst.ts'],
    silent: true,
    testTimeout: 120_000,
    hookTimeout: 3_600_000,
  },
});
