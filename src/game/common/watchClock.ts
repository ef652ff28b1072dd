import { timer } from '../../engine/timer.ts';

const LOOK_EVERY = 5000;

/** Red dots of what the clock alone makes ready, such as a forged thing, have no event: an open view looks for them. */
export function watchClock<T extends object>(view: T, look: (this: T) => void): void {
  timer.every(LOOK_EVERY, view, look);
}
