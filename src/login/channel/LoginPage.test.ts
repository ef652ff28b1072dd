/*
 * Checks that `LoginPage` calls `gamePage.show` only once its landscape has been fetched, whether
 * it is there or missing. The fetch of `.jpg` files hangs on a promise that the test settles with
 * `answer`, and `passTime` drives the steps on which the page looks at its pictures.
 */
import { Texture, TextureSource } from 'pixi.js';
import { afterEach, expect, test, vi } from 'vitest';
import startScenes from '../../../generated/scenes/start.json';
import { loader } from '../../engine/Loader.ts';
import { addScenes, type SceneSpec } from '../../engine/scene.ts';
import { passTime } from '../../engine/timer.ts';
import { stage } from '../../ui/stage.ts';
import { gamePage } from '../gamePage.ts';
import { LoginPage } from './LoginPage.ts';

addScenes(startScenes as Record<string, SceneSpec>);
/**
 * These are replaced by plain assignment, which `vi.restoreAllMocks` doesn't undo, so the
 * originals are kept to be put back by hand.
 */
const { fetch, decode } = loader;
const decodePicture = decode.picture;

afterEach(() => {
  loader.fetch = fetch;
  decode.picture = decodePicture;
  vi.restoreAllMocks();
  stage.removeChildren();
  // Only after some time is a missing picture asked for again.
  passTime(10_000);
});

test.each(['missing', 'there'])('the page uncovers the game when its landscape is known to be %s', async (end) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const show = vi.spyOn(gamePage, 'show').mockImplementation(() => {});
  let answer: () => void = () => {};
  const landscape = new Promise<void>((resolve) => {
    answer = resolve;
  });
  loader.fetch = async (url) => {
    if (url.includes('.jpg')) await landscape;
    return new Response('', { status: end === 'missing' ? 404 : 200 });
  };
  decode.picture = async () => new Texture({ source: new TextureSource({ width: 10, height: 10 }) });
  stage.addChild(new LoginPage(() => {}));
  passTime(500);
  expect(show).not.toHaveBeenCalled();
  answer();
  await vi.waitFor(() => expect(loader.idle).toBe(true));
  passTime(500);
  // Exactly once, because the page takes its step handler off before it shows the game.
  expect(show).toHaveBeenCalledOnce();
});
