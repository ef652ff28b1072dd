/** Gives events their places in the city. */
import { type CityEvent, shuffled } from './records.ts';

/** The places, by slot. They keep clear of the buildings, the ranking race's banner and the contests' buttons. */
export const newPosArr = [
  [21, 531],
  [243, 737],
  [470, 505],
  [352, 900],
] as const;

const SLOTS = [...newPosArr.keys()];

export interface Entry {
  position: number;
  event: CityEvent | undefined;
}

/** Empty entries on `count` random slots, or on all if `count` isn't above 0. */
export const drawEntries = (count: number, random: () => number): Entry[] =>
  shuffled(SLOTS, random)
    .slice(0, count > 0 ? count : undefined)
    .sort((a, b) => a - b)
    .map((position) => ({ position, event: undefined }));

/**
 * An event stays where it stands, and a new one takes the first empty entry. An entry whose event has ended moves to a
 * free slot, if there is one. Only as many entries hold events as can still be done today.
 */
export function fill(
  entries: readonly Entry[],
  events: readonly CityEvent[],
  remaining: number,
  random: () => number,
): void {
  const newcomers = events.filter(({ id }) => !entries.some(({ event }) => event?.id === id));
  let left = remaining;
  for (const entry of entries) {
    const staying = events.find(({ id }) => id === entry.event?.id);
    if (entry.event && !staying) {
      const free = SLOTS.filter((slot) => !entries.some(({ position }) => position === slot));
      entry.position = shuffled(free, random)[0] ?? entry.position;
    }
    entry.event = left > 0 ? staying : undefined;
    if (entry.event) left--;
  }
  const empty = entries.filter(({ event }) => !event);
  for (const entry of empty.slice(0, Math.max(0, left))) entry.event = newcomers.shift();
}
