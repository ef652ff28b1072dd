/** The city as a player sees it after months: every building open, everybody on their way. */
import { getInstance, instanceArr } from '../../../src/core/registry.ts';
import { Table } from '../../../src/core/Table.ts';
import { loader } from '../../../src/engine/Loader.ts';
import { picturesPending } from '../../../src/engine/pictures.ts';
import { Screen } from '../../../src/engine/Screen.ts';
import { Stage } from '../../../src/engine/Stage.ts';
import { timer } from '../../../src/engine/timer.ts';
import { stage } from '../../../src/ui/stage.ts';
import { rows } from '../../../standin/areas/city/features.ts';
import type { Measured } from './main.ts';

const CITY = 3;
const FRAMES = 20;
const ROUNDS = 24;
const FRAME_MS = 1000 / 60;

async function openCity(): Promise<Screen> {
  loader.base = '/res/';
  await import('../../../src/login/packages/game.ts');
  Table.setConfig(rows as Parameters<typeof Table.setConfig>[0]);
  instanceArr.set('SelectServiceService', { nowService: { open_time: Date.now() - 1e10 } });
  instanceArr.set('SDKBTMEROLKVET', { getActivity: () => ({}) });
  Object.assign(getInstance('UserDataModel'), { userLv: 100, petName: '云中君', sexId: 1 });
  const screen = await Screen.open(document.body, stage, { pixelRatio: 1 });
  getInstance('ViewControl').setMainView(CITY);
  do {
    timer.step(performance.now());
    screen.render();
    await new Promise((resolve) => setTimeout(resolve, 20));
  } while (picturesPending());
  return screen;
}

/** Ms of script for each frame: everything moves on, and the drawing is handed to the graphics card. */
function frameTime(screen: Screen): number {
  const { gl } = screen.renderer;
  // Its backlog is not measured.
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  const start = performance.now();
  for (let i = 0; i < FRAMES; i++) {
    timer.step(timer.now + FRAME_MS);
    screen.render();
  }
  return (performance.now() - start) / FRAMES;
}

const middle = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;

window.measure = async (): Promise<Measured[]> => {
  const city = await openCity();
  const times = Array.from({ length: ROUNDS }, () => frameTime(city));
  // With the views gone, nothing is left that moves.
  getInstance('ViewControl').leave();
  const empty = await Screen.open(document.body, new Stage(), { pixelRatio: 1 });
  const emptyTimes = Array.from({ length: ROUNDS }, () => frameTime(empty));
  return [{ name: 'city (ms a frame)', ours: middle(times), other: middle(emptyTimes) }];
};
