interface Point {
  x: number;
  y: number;
}

/** Whether two rectangles, given by upper left corner and size, overlap. Touching is not enough. */
export const collisionTets = (
  x1: number,
  y1: number,
  width1: number,
  height1: number,
  x2: number,
  y2: number,
  width2: number,
  height2: number,
): boolean => x1 < x2 + width2 && x2 < x1 + width1 && y1 < y2 + height2 && y2 < y1 + height1;

/**
 * Length of the line from a to b and its slope in degrees, -90 to 90, plus an offset. To point from a to b, callers
 * add 180 when a lies to the right.
 */
export function getDataByPosition(a: Point, b: Point, offset = 0): { rotation: number; length: number } {
  const dx = b.x - a.x;
  const dy = b.y - a.y;
  const slope = dx || dy ? (Math.atan(dy / dx) * 180) / Math.PI : 0;
  return { rotation: slope + offset, length: Math.hypot(dx, dy) };
}
