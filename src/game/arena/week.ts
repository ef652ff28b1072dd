import { TimeUtil } from '../../core/TimeUtil.ts';

export const MONDAY = 1;
export const SUNDAY = 7;

/** Milliseconds until the end of Sunday. */
export function weekLeft(): number {
  const now = TimeUtil.now();
  return TimeUtil.getTimeToZeroPoint(now, 24 * (SUNDAY - TimeUtil.getWeek() + 1));
}
