/** The evening of a championship: eleven stages from 21:00 on, each with time to prepare, to bet and to fight. */
import { startOfDay } from '../../../core/calendar.ts';
import { hoursAfter } from '../../../game/common/phases.ts';

export const STAGES = 11;
export const NO_STAGE = -1;
/** The first stage that is a knockout, in four groups. */
export const GROUP_STAGE = 7;
/** The first stage of the last four players. */
export const FINAL_STAGE = 10;

const START_HOUR = 21;

const parts = ['prepare', 'bets', 'fights'] as const;
export type StagePart = (typeof parts)[number];
/** How long the parts of every stage are, in ms. */
export type StageLengths = Readonly<Record<StagePart, number>>;

/** When the first stage begins on the day to which `time` belongs. */
export const startOn = (time: number): number => hoursAfter(startOfDay(time), START_HOUR);

export const stageLength = (lengths: StageLengths): number => parts.reduce((length, part) => length + lengths[part], 0);

/** When the last stage ends on the day to which `time` belongs. */
export const endOn = (time: number, lengths: StageLengths): number => startOn(time) + STAGES * stageLength(lengths);

/** The stage, from 1; exactly at the start still 0, because the ms in which a stage ends belongs to that stage. */
export function stageAt(now: number, lengths: StageLengths): number {
  const elapsed = now - startOn(now);
  const stage = Math.ceil(elapsed / stageLength(lengths));
  return elapsed < 0 || stage > STAGES ? NO_STAGE : stage;
}

/** The part of the stage, and when it ends. */
export function partAt(now: number, lengths: StageLengths): { part: StagePart; end: number } | undefined {
  if (stageAt(now, lengths) === NO_STAGE) return undefined;
  let end = now - ((now - startOn(now)) % stageLength(lengths));
  for (const part of parts) {
    end += lengths[part];
    if (now <= end) return { part, end };
  }
  return undefined;
}
