/*
 * Plays films on a stage with made-up answers from the network and counts their `complete` events
 * while the tests move the timer by hand. `loaded` waits until the film's file is settled, then
 * hands out the film and its counter.
 */
import { Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FrameAnimation, type FrameFile } from './FrameAnimation.ts';
import { loader } from './Loader.ts';
import { Stage } from './Stage.ts';
import { passTime } from './timer.ts';

/**
 * Five frames of 100 ms: one round takes 500 ms.
 */
const FILE: FrameFile = { size: [60, 40], interval: 100, frames: Array(5).fill([0, 0, 10, 10, 0, 0]) };
const { fetch } = loader;
beforeEach(() => {
  loader.fetch = async (url) => (url.endsWith('spark.json') ? Response.json(FILE) : new Response('', { status: 404 }));
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  // `fetch` is assigned and not spied on, so `restoreAllMocks` wouldn't put it back.
  loader.fetch = fetch;
  vi.restoreAllMocks();
});

async function loaded(path: string): Promise<{ film: FrameAnimation; ends: () => number }> {
  const film = new Stage().addChild(new FrameAnimation(path));
  const end = vi.fn();
  film.on('complete', end);
  await vi.waitFor(() => {
    passTime(1);
    // `waitFor` tries again while this throws. A film whose file is missing or can't be fetched
    // gets through as well.
    if (!film.isLoaded) throw new Error('still loading');
  });
  return { film, ends: () => end.mock.calls.length };
}

test('plays from a frame to the last one, at a pace that may change on the way', async () => {
  const { film, ends } = await loaded('effects/spark');
  expect([film.width, film.height, film.interval]).toEqual([60, 40, 100]);
  film.play(1, false);
  passTime(200);
  // Frames 1 to 4 take 400 ms at first. After 200, two are left, which now need 50 ms: 30 is too
  // short, 70 is enough.
  film.interval = 25;
  passTime(30);
  expect(ends()).toBe(0);
  passTime(40);
  expect(ends()).toBe(1);
});

test('a loop never ends, and a stopped film stays', async () => {
  const { film, ends } = await loaded('effects/spark.json');
  film.play();
  passTime(2000);
  film.play(0, false);
  film.stop();
  passTime(2000);
  expect(ends()).toBe(0);
});

test('one without a file is over as soon as it is played', async () => {
  const { film, ends } = await loaded('effects/gone.json');
  film.play(0, false);
  passTime(20);
  expect(ends()).toBe(1);
});

test('a flash that was over before its lost frames came is not seen', async () => {
  const answer = loader.fetch;
  loader.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
  const { film, ends } = await loaded('effects/late-spark');
  film.play(0, false);
  passTime(20);
  // This path ends in spark.json too, so `answer` has its file. The picture's answer may be empty
  // because decoding is replaced below.
  loader.fetch = async (url) => (url.endsWith('.png') ? new Response() : answer(url, {}));
  vi.spyOn(loader.decode, 'picture').mockResolvedValue(new Texture());
  loader.askNow();
  await vi.waitFor(() => {
    passTime(20);
    expect(film.width).toBe(60);
  });
  // The late frames neither end the film a second time nor show a picture; only the next `play`
  // does.
  expect([ends(), film.pixi.children]).toEqual([1, []]);
  film.play(0, false);
  expect(film.pixi.children).toHaveLength(1);
});
