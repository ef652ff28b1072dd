import { afterEach, expect, test, vi } from 'vitest';
import { loadPackage, packages } from './packages.ts';

const load = packages['zjs/min/tavex.min'];
afterEach(() => {
  packages['zjs/min/tavex.min'] = load;
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test.each([
  ['arrives', () => Promise.resolve(), true],
  ['is gone', () => Promise.reject(new Error('404')), false],
  ['never comes', () => new Promise(() => {}), false],
])('a script that %s', async (_, script, isThere) => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  packages['zjs/min/tavex.min'] = script;
  const loaded = loadPackage('zjs/min/tavex.min');
  await vi.advanceTimersByTimeAsync(200_000);
  expect(await loaded).toBe(isThere);
  expect(vi.getTimerCount()).toBe(0);
});
