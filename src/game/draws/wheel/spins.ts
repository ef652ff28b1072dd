/** What payments earn on the lucky wheel, and how its two rings turn. */
import type { Row } from '../../../schema/types.ts';

/** In ascending order of `accumulationNum`. */
export type Threshold = Readonly<Pick<Row<'activityTtConfig'>, 'accumulationNum' | 'num'>>;

/** The spins that a payment earns: those of each threshold between the sums before and after it. */
export const spinsEarned = (before: number, now: number, rows: readonly Threshold[]): number =>
  rows.reduce((sum, { accumulationNum, num }) => {
    const isNew = before < accumulationNum && accumulationNum <= now;
    return isNew ? sum + num : sum;
  }, 0);

/** What is still to pay for the next spins, and how many spins that brings. */
export function nextSpins(paid: number, rows: readonly Threshold[]): Threshold | undefined {
  const next = rows.find(({ accumulationNum }) => accumulationNum > paid);
  return next && { accumulationNum: next.accumulationNum - paid, num: next.num };
}

/** Where a ring stands: the segment below the pointer, from 1 on, and how far the pointer is into it, in degrees. */
export interface Stand {
  segment: number;
  depth: number;
}
interface Ring {
  segments: number;
  turns: number;
  /** 1: clockwise. The segments are numbered clockwise, so the numbers below the pointer then fall. */
  way: 1 | -1;
  /** The pointer stops this far from the edges of a segment. */
  margin: number;
}
export const ring = {
  prizes: { segments: 8, turns: 7, way: 1, margin: 5 },
  factors: { segments: 6, turns: 8, way: -1, margin: 5 },
} as const satisfies Record<string, Ring>;

const sizeOf = ({ segments }: Ring): number => 360 / segments;
/** Where a ring stands at first: the pointer is in the middle of the first segment. */
export const atRest = (on: Ring): Stand => ({ segment: 1, depth: sizeOf(on) / 2 });
/** A place within a segment where the ring may stop. `chance`, from 0 to 1, chooses it. */
export const stopWithin = (on: Ring, segment: number, chance: number): Stand => ({
  segment,
  depth: Math.floor(chance * (sizeOf(on) - 2 * on.margin) + on.margin),
});
/** Degrees from one stand to the next, in the ring's own direction. */
export const travel = (on: Ring, from: Stand, to: Stand): number =>
  360 * on.turns + on.way * sizeOf(on) * (from.segment - to.segment) + to.depth - from.depth;

/** How a ring brakes: each phase turns it by so many degrees in so many ms. Before that, it turns at full speed. */
export const BRAKING = [
  { degrees: 648, ms: 1620 },
  { degrees: 432, ms: 1542.85 },
  { degrees: 170, ms: 1062.5 },
  { degrees: 70, ms: 1400 },
] as const;

const FACTORS = [1, 1.5, 2, 3, 5, 10];
/** The segment of a multiplier; the first segment if the multiplier is unknown. */
export const factorSegment = (factor: number): number => Math.max(0, FACTORS.indexOf(factor)) + 1;
/** The segment of a prize: the table lists the prizes in the order of the segments, set by set. */
export const prizeSegment = (awardId: number): number => awardId % ring.prizes.segments || ring.prizes.segments;
