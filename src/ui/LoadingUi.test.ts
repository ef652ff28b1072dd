/*
 * Drives the loading screen with a loader whose files arrive only when a test says so. `loads`
 * queues a call, the replaced `fetch` notes each requested file in `coming`, and `arrive` answers
 * it. The bar moves on engine time, so `passTime` has to follow before a phase ends and the next
 * files are requested.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { getInstance, instanceArr } from '../core/registry.ts';
import { loader } from '../engine/Loader.ts';
import { passTime } from '../engine/timer.ts';
import '../../test/support/FakeGame.ts';
import { LoadingUi } from './LoadingUi.ts';
import { stage } from './stage.ts';

/** Files that are being loaded, each with the function that lets it arrive. */
const coming = new Map<string, () => void>();
const log: string[] = [];
const real = { fetch: loader.fetch, picture: loader.decode.picture };
const loads = (files: string[], name: string, isShow?: boolean) =>
  LoadingUi.showLoading(files, () => log.push(name), undefined, isShow);
async function arrive(...files: string[]): Promise<void> {
  for (const file of files) coming.get(file)!();
  for (const file of files) coming.delete(file);
  // Lets the promises behind the answers settle before the test goes on.
  await new Promise((resolve) => setTimeout(resolve));
}
/** The files that were requested, without the loading screen's own pictures. */
const asked = () => [...coming.keys()].filter((file) => !/^(HtmlRes|PublicImage)\//.test(file));
/** The share of the bar that is filled, once it has stopped moving. */
const bar = () => {
  // Longer than the 500 ms of a fill, so a finished phase also starts the next one here.
  passTime(600);
  return Number(getInstance('LoadingUi').barMask.scaleX.toFixed(2));
};

beforeEach(() => {
  log.length = 0;
  loader.fetch = (url) =>
    new Promise((resolve) => coming.set(url.replace(loader.base, ''), () => resolve(new Response('{}'))));
  loader.decode.picture = () => Promise.reject(new Error('no pictures here'));
});
afterEach(async () => {
  // A loop, because files that arrive can lead to requests for further ones.
  while (coming.size) await arrive(...coming.keys());
  stage.removeChildren();
  // The next test gets a new screen, with no background yet and an empty queue.
  instanceArr.delete('LoadingUi');
  Object.assign(loader, { fetch: real.fetch });
  loader.decode.picture = real.picture;
});

test('a bar shows how far the files have come, atlases last', async () => {
  loads(['a.mp3', 'image/b.json', 'c.mp3'], 'done');
  await arrive('HtmlRes/loadBg0.jpg');
  expect(asked()).toEqual(['a.mp3', 'c.mp3']);
  await arrive('a.mp3');
  // One of two files in the first of two phases: (0 + 1/2) / 2.
  expect(bar()).toBe(0.25);
  await arrive('c.mp3');
  expect(bar()).toBe(1);
  await arrive('image/b.json');
  // The second phase holds the atlas and its picture, so one of them gives (1 + 1/2) / 2.
  expect([bar(), log]).toEqual([0.75, []]);
  await arrive('image/b.png');
  passTime(600);
  expect([log, getInstance('LoadingUi').parent]).toEqual([['done'], undefined]);
});

test('requests take turns, and a file that fails stops nobody', async () => {
  loads(['unseen.mp3'], 'unseen', false);
  expect(getInstance('LoadingUi').visible).toBe(false);
  loads(['seen.mp3'], 'seen');
  expect(getInstance('LoadingUi').visible).toBe(true);
  loader.decode.bytes = () => Promise.reject(new Error('broken'));
  await arrive('unseen.mp3');
  passTime(600);
  // The second call has its turn now, but its file waits for the background, which `asked` leaves
  // out.
  expect([log, asked()]).toEqual([['unseen'], []]);
  await arrive('HtmlRes/loadBg0.jpg');
  await arrive('seen.mp3');
  passTime(600);
  expect(log).toEqual(['unseen', 'seen']);
});

test('files that arrive for a player who has left open nothing', async () => {
  loads(['left.mp3'], 'left', false);
  getInstance('LoadingUi').destroy();
  await arrive('left.mp3');
  passTime(600);
  expect(log).toEqual([]);
});
