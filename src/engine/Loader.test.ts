/*
 * Swaps the loader's `fetch` for stubs that hang, fail or answer wrongly. Two tests step a faked
 * clock and check when files are asked for; the table then sorts single failures into those worth
 * another try and those that are final.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Loader } from './Loader.ts';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('files that hang fail after half a minute, and let the others through', async () => {
  vi.useFakeTimers();
  const loader = new Loader();
  loader.fetch = async (url, { signal }) => {
    if (url.endsWith('here.txt')) return new Response('arrived');
    return new Promise((_, reject) => signal!.addEventListener('abort', () => reject(signal!.reason)));
  };
  const done = vi.fn();
  // These six take every place, so `here.txt` isn't asked for until their 30 s for an answer run
  // out.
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

test('what was lost on its way is asked for less and less often, and at once when the line is back', async () => {
  vi.useFakeTimers({ now: 0 });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const loader = new Loader();
  const asked: number[] = [];
  loader.fetch = async () => {
    asked.push(Date.now() / 1000);
    throw new TypeError('Failed to fetch');
  };
  const done = vi.fn();
  loader.load('story.txt', { isWanted: () => true, done });
  loader.load('closed.txt', { isWanted: () => false });
  await vi.advanceTimersByTimeAsync(20_000);
  // Both files are asked for at 0. `story.txt` then pauses for 1, 2, 4 and 8 s; `closed.txt` is no
  // longer wanted after its first loss.
  expect(asked).toEqual([0, 0, 1, 3, 7, 15]);
  // The first try on a new connection often fails, too.
  loader.askNow();
  await vi.advanceTimersByTimeAsync(2000);
  // `askNow` sets the pause to 0, and twice 0 falls back to the first pause of 1 s.
  expect(asked.slice(6)).toEqual([20, 21]);
  // The long pauses of a file that never comes don't hold for other files.
  await vi.advanceTimersByTimeAsync(200_000);
  asked.length = 0;
  loader.load('late.txt', { isWanted: () => true });
  await vi.advanceTimersByTimeAsync(4000);
  // `story.txt` now pauses for 60 s, asking at 203 and next at 263, so these are the tries of
  // `late.txt` alone.
  expect(asked).toEqual([222, 223, 225]);
  loader.fetch = async () => new Response('Once upon a time');
  loader.askNow();
  await vi.advanceTimersByTimeAsync(0);
  expect([loader.get('story.txt'), done.mock.calls]).toEqual(['Once upon a time', [[true]]]);
});

// The ending `sk` is read as JSON, so `<html>` fails to parse and counts as final; a cut stream
// gives a TypeError and stays lost.
test.each<[string, boolean, () => Response]>([
  ['that the server lacks', false, () => new Response('', { status: 404 })],
  ['that is broken', false, () => new Response('<html>')],
  ['of a server that starts anew', true, () => new Response('', { status: 503 })],
  [
    'that ends too soon',
    true,
    () => new Response(new ReadableStream({ start: (it) => it.error(new TypeError('cut')) })),
  ],
])('a file %s is lost: %s', async (_, isLost, answer) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const loader = new Loader();
  loader.fetch = async () => answer();
  await new Promise((done) => loader.load('figure.sk', { done }));
  expect(loader.isLost('figure.sk')).toBe(isLost);
});
