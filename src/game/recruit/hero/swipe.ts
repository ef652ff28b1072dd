import type { Point } from '../../../engine/Node.ts';

/** Only moves on the strip of tabs count. Its edges, in pixels below the top of the buttons' box. */
const BAND = { top: 226, bottom: 418 } as const;
/** Moves that stay beside the middle tab don't count, nor do short ones. */
const [LEFT, RIGHT, SHORTEST] = [200, 540, 20];

/** Which tab a move of the finger asks for: 1 the next, -1 the one before, 0 none. */
export function swipeStep(from: Point, to: Point): -1 | 0 | 1 {
  const both = (holds: (point: Point) => boolean): boolean => holds(from) && holds(to);
  if (!both(({ y }) => y > BAND.top && y < BAND.bottom)) return 0;
  if (both(({ x }) => x >= RIGHT) || both(({ x }) => x <= LEFT) || Math.abs(to.x - from.x) <= SHORTEST) return 0;
  return to.x < from.x ? 1 : -1;
}
