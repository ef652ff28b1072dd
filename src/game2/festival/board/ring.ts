/** The ring of tiles: where they lie, how the figure walks over them, and what the die shows. */
import { clamp } from '../../../core/clamp.ts';
import type { Point } from '../../../engine/Node.ts';

/** The place beside the ring where the figure begins. */
export const START = 0;
/** How many tiles there are. Tile 1 is in the upper left corner, and the others follow clockwise. */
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
/** Where the figure's feet are when it stands at a place. */
export function standAt(place: number): Point {
  if (place === START) return START_POINT;
  const { x, y } = tileCorner(place);
  return { x: x + TILE.w / 2, y: y + 75 };
}

export const nextTile = (place: number): number => (place % TILES) + 1;
export const tileAhead = (place: number, steps: number): number => ((place + steps - 1) % TILES) + 1;
/** How many steps lead from one place to another; 0 if the figure stays. */
export const stepsBetween = (from: number, to: number): number => (to >= from ? to - from : TILES + to - from);

/** Kinds of events. */
export const eventKind = { doubled: 1, halved: 2, backToStart: 3, tokens: 4, things: 5 } as const;

/** How many steps a number brings. `last` is the event of the throw before, which may double or halve them. */
export const stepsOf = (face: number, last = 0): number =>
  last === eventKind.doubled ? 2 * face : last === eventKind.halved ? Math.ceil(face / 2) : face;

/** The number that the die shows. The server tells only where the figure gets. For `last` see `stepsOf`. */
export function dieFace(steps: number, last = 0): number {
  const thrown = last === eventKind.doubled ? Math.floor(steps / 2) : last === eventKind.halved ? steps * 2 : steps;
  // The steps were doubled, but the client doesn't know the event before, such as after a login.
  return clamp(thrown > 6 && thrown % 2 === 0 ? thrown / 2 : thrown, 1, 6);
}

/**
 * The tile where the walk of a throw with an event ends. That has to be an event tile, though the server's `place` may
 * be another one, to which the event has moved the figure. `expected` is where a chosen number leads.
 */
export function walkEnd(from: number, place: number, isEventTile: (tile: number) => boolean, expected = place): number {
  const ahead = Array.from({ length: TILES }, (_, i) => tileAhead(from, i + 1));
  return [place, expected, ...ahead].find(isEventTile) ?? place;
}

/** Whether the figure steps sideways onto a tile, and not up or down. */
export const isAlongRow = (from: number, tile: number): boolean =>
  tile === 1 ? from === START : tile <= 4 || (tile >= 10 && tile <= 12);
