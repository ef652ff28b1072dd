import { defineConfig } from 'vitest/config';
import { project } from '../../vitest.config.ts';

const { plugins, test } = project('guides', ['test/guide/*.long.ts'], false);
/**
 * npm run guides: a player is led through every guide, at a level, at a checkpoint and after a story, with each mishap.
 * `npm run guides -- level -t "guide 4 "` takes one of them.
 */
export default defineConfig({
  plugins,
  test: { ...test, globalSetup: ['test/generateFirst.ts'], silent: 'passed-only' },
});
