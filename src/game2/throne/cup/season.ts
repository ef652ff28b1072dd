/** The times of the team cup: plain functions on plain numbers. */
import { DAY, HOUR, MINUTE } from '../../../core/calendar.ts';

/** When a season begins and ends, in ms; 0: not known. */
export interface Season {
  start: number;
  end: number;
}

export const stage = { none: 0, preparation: 1, betting: 2, match: 3, closing: 4 } as const;
export type Stage = (typeof stage)[keyof typeof stage];

/** How many rounds a season has, one a day. */
export const ROUNDS = 7;

/** When the stages of a day end, counted from the season's start. The next preparation begins with a match's end. */
const ENDS = [
  [stage.preparation, 12 * HOUR],
  [stage.betting, 21 * HOUR],
  [stage.match, 21 * HOUR + 5 * MINUTE],
] as const;
const stages = Array.from({ length: ROUNDS }, (_, day) =>
  ENDS.map(([it, until]) => ({ stage: it, until: day * DAY + until })),
).flat();

/** The stage and its end; none before and after a season. */
export function stageAt({ start, end }: Season, now: number): { stage: Stage; end: number } | undefined {
  if (!start || now < start) return undefined;
  const current = stages.find(({ until }) => now < start + until);
  if (current) return { stage: current.stage, end: start + current.until };
  return now < end ? { stage: stage.closing, end } : undefined;
}

/** The present round, from 0. It changes when a match ends. Undefined before the first round and after the last. */
export function roundAt({ start }: Season, now: number): number | undefined {
  if (!start || now < start) return undefined;
  const ended = stages.filter((it) => it.stage === stage.match && now >= start + it.until).length;
  return ended < ROUNDS ? ended : undefined;
}
