/** The times of a round in the peak arena, and how spent fights come back: plain functions on plain numbers. */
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

/** How many fights the player has left, and since when the next one is coming back, in ms. */
export interface Stock {
  count: number;
  since: number;
}
export interface StockRules {
  most: number;
  /** How long a fight takes to come back, in ms. */
  every: number;
}

/** The fights that the player has by now. They come back one after the other, up to `most`. */
export function stockAt({ count, since }: Stock, now: number, { most, every }: StockRules): Stock {
  const back = clamp(Math.floor((now - since) / every), 0, Math.max(most - count, 0));
  return { count: count + back, since: since + back * every };
}
