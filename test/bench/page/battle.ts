/** Watched fights at the highest speed. */
import { getInstance } from '../../../src/core/registry.ts';
import type { Screen } from '../../../src/engine/Screen.ts';
import { timer } from '../../../src/engine/timer.ts';
import { FightCMD } from '../../../src/game/battle/FightCMD.ts';
import { frameTime, loadPictures, middle, openCity, type Tables } from './inGame.ts';
import type { Measured } from './main.ts';

interface Teams {
  ours: string;
  theirs: string;
}

declare global {
  interface Window {
    battles: Record<'frames' | 'heap', (tables: Tables, teams: Teams) => Promise<Measured>>;
  }
  interface Performance {
    memory: { usedJSHeapSize: number };
  }
}

const TYPE = FightCMD.ATLAS;
/** The length of frames that aren't measured: with long ones, a fight takes few of them. */
const LONG_FRAME_MS = 120;

const pause = (): Promise<unknown> => new Promise((resolve) => setTimeout(resolve));
/**
 * An empty list gives NaN, since 0 is divided by 0.
 */
const mean = (values: number[]): number => values.reduce((sum, it) => sum + it, 0) / values.length;

/** From the city through a fight and its result back into the city. `goOn` lets some frames of the fight pass. */
async function watch(screen: Screen, { ours, theirs }: Teams, goOn: () => Promise<unknown>): Promise<void> {
  const control = getInstance('FightControl');
  const service = control.getFightService(TYPE);
  control.speed = 4;
  control.demonstration(ours, theirs, TYPE);
  // The way into the fight passes in long steps, so it isn't measured. From the next line on,
  // `goOn` decides how time passes until the fight is over.
  while (!service.uiIsStart) await hurry();
  while (service.isFighting) await goOn();
  await loadPictures(screen);
  getInstance('ViewControl').removeSmallPanel();
  control.removeWinHandler(TYPE);
  await hurry();
}

async function hurry(): Promise<void> {
  // Ten steps move the game 10 × 120 = 1200 ms on without drawing. They hold the thread, so the
  // pause after them is what lets timeouts and promises go on.
  for (let i = 0; i < 10; i++) timer.step(timer.now + LONG_FRAME_MS);
  await pause();
}

function heapMB(): number {
  // `window.gc` exists only if the browser was started with it exposed. Garbage goes first, so
  // that the reading shows what is still held, in units of 2^20 bytes.
  for (let i = 0; i < 3; i++) window.gc();
  return performance.memory.usedJSHeapSize / 2 ** 20;
}

window.battles = {
  async frames(tables, teams) {
    const screen = await openCity(tables);
    // The first fights wait for their pictures to be drawn.
    for (let i = 0; i < 2; i++) await watch(screen, teams, () => hurry().then(() => loadPictures(screen)));
    const [fightTimes, cityTimes]: [number[], number[]] = [[], []];
    for (let i = 0; i < 3; i++) {
      const times: number[] = [];
      // `frameTime` steps the timer itself, by 20 frames a call, and that carries the fight on
      // here without `hurry`. Each call adds one mean, so `times` covers the fight from its start
      // to its end.
      await watch(screen, teams, () => pause().then(() => times.push(frameTime(screen))));
      fightTimes.push(mean(times));
      await loadPictures(screen);
      // 12 samples of 20 frames, taken on the same screen right after the fight, once no picture
      // is pending.
      cityTimes.push(mean(Array.from({ length: 12 }, () => frameTime(screen))));
    }
    return { name: 'battle (ms a frame)', ours: middle(fightTimes), other: middle(cityTimes) };
  },

  async heap(tables, teams) {
    const screen = await openCity(tables);
    const after = async (count: number) => {
      for (let i = 0; i < count; i++) await watch(screen, teams, hurry);
      await loadPictures(screen);
      return heapMB();
    };
    // The counts add up in one page: 20 fights, a reading, then 180 more make 200. This reading
    // has to be finished before the second call starts; what fights leave behind shows as the gap
    // between the two.
    const other = await after(20);
    return { name: 'fights (MB after 200, 20)', ours: await after(180), other };
  },
};
