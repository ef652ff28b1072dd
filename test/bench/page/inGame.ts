/** The game in a page without a server, one frame after the other. */
import startScenes from '../../../generated/scenes/start.json';
import { getInstance, instanceArr } from '../../../src/core/registry.ts';
import { Table } from '../../../src/core/Table.ts';
import { loader } from '../../../src/engine/Loader.ts';
import { picturesPending } from '../../../src/engine/pictures.ts';
import { Screen } from '../../../src/engine/Screen.ts';
import { addScenes, type SceneSpec } from '../../../src/engine/scene.ts';
import { timer } from '../../../src/engine/timer.ts';
import { stage } from '../../../src/ui/stage.ts';

const CITY = 3;
const FRAMES = 20;
export const FRAME_MS = 1000 / 60;

export type Tables = Parameters<typeof Table.setConfig>[0];

/** The city as a player sees it after months: every building open, everybody on their way. */
export async function openCity(tables: Tables): Promise<Screen> {
  loader.base = '/res/';
  addScenes(startScenes as Record<string, SceneSpec>);
  await import('../../../src/login/packages/game.ts');
  Table.setConfig(tables);
  instanceArr.set('SelectServiceService', { nowService: { open_time: Date.now() - 1e10 } });
  instanceArr.set('SDKBTMEROLKVET', { getActivity: () => ({}) });
  Object.assign(getInstance('UserDataModel'), { userLv: 100, petName: '云中君', sexId: 1 });
  const screen = await Screen.open(document.body, stage, { pixelRatio: 1 });
  getInstance('ViewControl').setMainView(CITY);
  await loadPictures(screen);
  return screen;
}

export async function loadPictures(screen: Screen): Promise<void> {
  do {
    timer.step(timer.now + FRAME_MS);
    screen.render();
    await new Promise((resolve) => setTimeout(resolve, 20));
  } while (picturesPending());
}

/** Ms of script for each frame: everything moves on, and the drawing is handed to the graphics card. */
export function frameTime(screen: Screen): number {
  const { gl } = screen.renderer;
  // Reading a pixel waits until the graphics card has done its earlier work, which isn't to be measured.
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  const start = performance.now();
  for (let i = 0; i < FRAMES; i++) {
    timer.step(timer.now + FRAME_MS);
    screen.render();
  }
  return (performance.now() - start) / FRAMES;
}

export const middle = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;
