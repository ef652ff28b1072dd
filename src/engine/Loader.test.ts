import { afterEach, expect, test, vi } from 'vitest';
import { Loader } from './Loader.ts';

afterEach(() => void vi.useRealTimers());

test('files that hang fail after half a minute, and let the others through', async () => {
  vi.useFakeTimers();
  const loader = new Loader();
  loader.fetch = async (url, { signal }) => {
    if (url.endsWith('here.txt')) return new Response('arrived');
    return new Promise((_, reject) => signal!.addEventListener('abort', () => reject(signal!.reason)));
  };
  const done = vi.fn();
  loader.load(
    Array.from({ length: 6 }, (_, i) => `hangs${i}.txt`),
    { done },
  );
  loader.load('here.txt');
  await vi.advanceTimersByTimeAsync(29_000);
  expect([loader.isLoaded('here.txt'), done.mock.calls]).toEqual([false, []]);
  await vi.advanceTimersByTimeAsync(2000);
  expect([loader.get('here.txt'), done.mock.calls, loader.idle]).toEqual(['arrived', [[false]], true]);
  expect(vi.getTimerCount()).toBe(0);
});
