/** The ring of tiles: where they lie, how the figure walks over them, and what the die shows. */
import { clamp } from '../../../core/clamp.ts';
import type { Point } from '../../../engine/Node.ts';

/** Beside the ring. */
export const START = 0;
/** Numbered clockwise from the upper left corner. */
export const TILES = 16;
export const TILE = { w: 158, h: 120 } as const;

const CORNER = { x: 44, y: 401 } as const;
const START_POINT = { x: 20, y: 461 } as const;
const COLUMNS = [0, 1, 2, 3, 3, 3, 3, 3, 3, 2, 1, 0, 0, 0, 0, 0] as const;
const ROWS = [0, 0, 0, 0, 1, 2, 3, 4, 5, 5, 5, 5, 4, 3, 2, 1] as const;

/** The upper left corner of a tile. */
export const tileCorner = (tile: number): Point => ({
  x: CORNER.x + COLUMNS[tile - 1]! * TILE.w,
  y: CORNER.y + ROWS[tile - 1]! * TILE.h,
});
/** Where the figure's feet are. */
export function standAt(place: number): Point {
  if (place === START) return START_POINT;
  const { x, y } = tileCorner(place);
  return { x: x + TILE.w / 2, y: y + 75 };
}

export const nextTile = (place: number): number => (place % TILES) + 1;
export const tileAhead = (place: number, steps: number): number => ((place + steps - 1) % TILES) + 1;
/** 0 when the figure stays. */
export const stepsBetween = (from: number, to: number): number => (to >= from ? to - from : TILES + to - from);

/** Kinds of events. */
export const eventKind = { doubled: 1, halved: 2, backToStart: 3, tokens: 4, things: 5 } as const;

/** How far a number leads after the event of the throw before. */
export const stepsOf = (face: number, last = 0): number =>
  last === eventKind.doubled ? 2 * face : last === eventKind.halved ? Math.ceil(face / 2) : face;

/** The server says only where the figure gets. `last`: the event of the throw before, which changes the steps of this one. */
export function dieFace(steps: number, last = 0): number {
  const thrown = last === eventKind.doubled ? Math.floor(steps / 2) : last === eventKind.halved ? steps * 2 : steps;
  // A doubled throw of which nobody knows any more, such as after a login.
  return clamp(thrown > 6 && thrown % 2 === 0 ? thrown / 2 : thrown, 1, 6);
}

/**
 * Where the walk ends. A throw with an event leads to an event tile, also when the event has moved the figure on, as the
 * server's `place` then says. `expected`: where a chosen number leads.
 */
export function walkEnd(from: number, place: number, isEventTile: (tile: number) => boolean, expected = place): number {
  const ahead = Array.from({ length: TILES }, (_, i) => tileAhead(from, i + 1));
  return [place, expected, ...ahead].find(isEventTile) ?? place;
}

/** The step onto a tile: the figure walks along rows, and up and down columns. */
export const isAlongRow = (from: number, tile: number): boolean =>
  tile === 1 ? from === START : tile <= 4 || (tile >= 10 && tile <= 12);
