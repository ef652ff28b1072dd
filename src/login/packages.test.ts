/*
 * Checks when `loadPackage` gives up on a script, with a fake clock, a replaced import and a
 * replaced `fetch`. Each row names the script's behaviour, the server's, the expected result and
 * the seconds until it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { loadPackage, packages } from './packages.ts';

const silence = () => new Promise<never>(() => {});
const after = (ms: number) => () => new Promise((resolve) => setTimeout(resolve, ms));

const load = packages['zjs/min/tavex.min'];
afterEach(() => {
  packages['zjs/min/tavex.min'] = load;
  vi.unstubAllGlobals();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const answer = () => Promise.resolve(new Response());
// An import doesn't tell whether the script's server answers at all, so another request asks it.
test.each([
  ['arrives', after(5000), silence, true, 5],
  ['is gone', () => Promise.reject(new Error('404')), answer, false, 0],
  ['has a silent server', silence, silence, false, 30],
  ['has a slow line', after(120_000), answer, true, 120],
  ['never comes to an end', silence, answer, false, 180],
])('a script that %s', async (_, script, server, isThere, seconds) => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const link = { href: '/assets/game.js' };
  vi.stubGlobal('document', { querySelectorAll: () => [link] });
  // Like the real `fetch`, this one rejects on abort. The silent server is asked after 20 s and
  // given up at 30 s.
  vi.stubGlobal('fetch', (_: string, { signal }: RequestInit) =>
    Promise.race([server(), new Promise((_, reject) => signal!.addEventListener('abort', reject))]),
  );
  packages['zjs/min/tavex.min'] = script;
  const start = Date.now();
  const loaded = loadPackage('zjs/min/tavex.min').then((it) => [it, (Date.now() - start) / 1000]);
  // Longer than the last limit of 180 s, so every row is settled.
  await vi.advanceTimersByTimeAsync(200_000);
  expect(await loaded).toEqual([isThere, seconds]);
  // A clock left running could still ask the server after the result is known.
  expect(vi.getTimerCount()).toBe(0);
});
