import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { expect, test } from 'vitest';

// Measurements share parts of the tests' support, which must not need Vitest.
test('measurements run by themselves', async ({ signal }) => {
  const command = ['--import', 'tsx', 'test/bench/main.ts', 'scroll', 'awards'];
  const { stdout } = await promisify(execFile)(process.execPath, command, { signal });
  expect(stdout).toMatch(/^scroll .*\nawards /m);
});
