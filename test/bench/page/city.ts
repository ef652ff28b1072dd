/** The city, against an empty stage. */
import { getInstance } from '../../../src/core/registry.ts';
import { Screen } from '../../../src/engine/Screen.ts';
import { Stage } from '../../../src/engine/Stage.ts';
import { frameTime, middle, openCity, type Tables } from './inGame.ts';
import type { Measured } from './main.ts';

declare global {
  interface Window {
    measureCity: (tables: Tables) => Promise<Measured>;
  }
}

const ROUNDS = 24;

window.measureCity = async (tables) => {
  const city = await openCity(tables);
  // Each entry is already a mean of 20 frames. These must be taken before the views leave, and the
  // empty stage after: both screens are timed with the one shared timer, so a city still moving
  // would add its work to the empty side.
  const times = Array.from({ length: ROUNDS }, () => frameTime(city));
  // With the views gone, nothing is left that moves.
  getInstance('ViewControl').leave();
  const empty = await Screen.open(document.body, new Stage(), { pixelRatio: 1 });
  const emptyTimes = Array.from({ length: ROUNDS }, () => frameTime(empty));
  return { name: 'city (ms a frame)', ours: middle(times), other: middle(emptyTimes) };
};
