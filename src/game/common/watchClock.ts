import { timer } from '../../engine/timer.ts';

const LOOK_EVERY = 5000;

/** Calls `look` every few seconds, for red dots that only the clock lights, such as that of a forged thing. */
export function watchClock<T extends object>(view: T, look: (this: T) => void): void {
  timer.every(LOOK_EVERY, view, look);
}
