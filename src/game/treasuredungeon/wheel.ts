const SECTOR = 45;
const TURNS = 3;
/** How far the pointer stays from the edges of a sector, in degrees. */
const EDGE = 5;

/** Degrees by which the pointer turns to stop at a prize, from 1 on. `chance` from 0 to 1 says where in its sector. */
export function getRotatSpeed(point: number, chance: number): number {
  const offset = Math.floor(chance * (SECTOR - 2 * EDGE) + EDGE);
  return TURNS * 360 - SECTOR / 2 + (point - 1) * SECTOR + offset;
}
