/** Totems grow with what players do in other features. Each kind of deed has a counter, from 1 to 25. */
import { ParseData3 } from '../../core/parse.ts';
import { getInstance } from '../../core/registry.ts';

const STAGED_TRIAL = 2;
const DISPATCH = 7;
const DRAWS: readonly number[] = [15, 16, 19, 25];
/** Counters that nothing raises. */
const UNUSED: readonly number[] = [8, 9, 10];
const LAST = 25;

/** Missions below this quality don't count. */
const PURPLE = 3;

/** Details of a deed: the award of a draw, or the ids of the missions that have ended but are still on their board. */
export type ReportDetail = string | readonly number[];

/** By how much a deed raises its counter. */
export function gainOf(type: number, amount: number, detail?: ReportDetail): number {
  if (DRAWS.includes(type) && typeof detail === 'string') return ParseData3(detail).length;
  if (type !== DISPATCH || typeof detail !== 'object') return amount;
  const missions = getInstance('BountyService').bountyArr.filter(({ id }) => detail.includes(id));
  return missions.filter(({ quality }) => quality >= PURPLE).length;
}

/** The steps that a counter gives; a fraction is a step that isn't complete. */
export function stepsOf(type: number, value: number, divisor: number): number {
  if (type < 1 || type > LAST || UNUSED.includes(type)) return 0;
  if (type === STAGED_TRIAL) return value;
  return divisor > 0 ? value / divisor : 0;
}
