/** Where things stand on the idle lane, and who hits whom. */

export const LEAD_X = 100;
/** The lead begins on the nearest lane. */
export const FIRST_LANE = 5;
/** Walkers come in at the right and leave at the left, in so many ms. */
export const WALK = { from: 840, to: -120, ms: 5000 } as const;
/** The lead turns to walkers who have come as far as this x. */
const SIGHT = 700;
/** How far in front of it a shot hits, and how far above and below it a strike of the skill does. */
const REACH = { shot: 150, strike: 100 } as const;

export const laneY = (lane: number): number => 600 + 40 * lane;

export interface Target {
  readonly x: number;
  readonly oh_pos: number;
  readonly visible: boolean;
}

/** The nearest walker before the lead. */
export const nearest = <W extends Target>(walkers: readonly W[]): W | undefined =>
  walkers.filter(({ visible, x }) => visible && x > LEAD_X && x < SIGHT).sort((a, b) => a.x - b.x)[0];

export const isShot = (walker: Target, shot: { x: number; posY: number }): boolean =>
  walker.visible && walker.x > LEAD_X && walker.oh_pos === shot.posY && walker.x <= shot.x + REACH.shot;

export const isStruck = (walker: Target, strike: { x: number; y: number }): boolean =>
  walker.visible && walker.x <= strike.x && Math.abs(laneY(walker.oh_pos) - strike.y) <= REACH.strike;
