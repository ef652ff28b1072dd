/** A round of the peak arena, and the fights that come back in it: plain functions on plain numbers. */
import { clamp } from '../../../core/clamp.ts';
import { type PhaseNow, phaseAt, startOfWeek } from '../../../game/common/phases.ts';

export type Stage = 'signUp' | 'fights';

const WEEK = 7 * 24;

/** A round is a week. It begins with the hours for signing up. */
export const stageAt = (time: number, signUpHours: number): PhaseNow<Stage> =>
  phaseAt<Stage>(
    [
      ['signUp', signUpHours],
      ['fights', WEEK],
    ],
    time,
    startOfWeek(time),
  )!;

/** Fights that the player has, and since when the next one is on its way back, in ms. */
export interface Stock {
  count: number;
  since: number;
}
export interface StockRules {
  most: number;
  /** How long one takes, in ms. */
  every: number;
}

/** One after another comes back, up to the most. */
export function stockAt({ count, since }: Stock, now: number, { most, every }: StockRules): Stock {
  const back = clamp(Math.floor((now - since) / every), 0, Math.max(most - count, 0));
  return { count: count + back, since: since + back * every };
}
