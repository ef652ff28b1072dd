import { defineConfig } from 'vitest/config';
import { project } from '../../vitest.config.ts';

const { plugins, test } = project('guides', ['test/guide/*.long.ts'], false);
export default defineConfig({
  plugins,
  test: { ...test, globalSetup: ['test/generateFirst.ts'], silent: 'passed-only' },
});
