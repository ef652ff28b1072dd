/** Vitest's settings for a command that plays the areas' tests in its own way. `setup.ts` in its folder does that. */
import { defineConfig, type ViteUserConfig } from 'vitest/config';
import { project, sharing } from '../../vitest.config.ts';

const ofAreas = sharing.filter((file) => file.startsWith('src/game') || file.endsWith('enterGame.test.ts'));

export function areaTests(folder: string): ViteUserConfig {
  const { plugins, test } = project(folder, ofAreas, false);
  return defineConfig({
    plugins,
    test: {
      ...test,
      setupFiles: [...test.setupFiles, `test/${folder}/setup.ts`],
      globalSetup: ['test/generateFirst.ts'],
      silent: true,
      includeTaskLocation: true,
      testTimeout: 120_000,
      hookTimeout: 3_600_000,
    },
  });
}
