/** When the imperial city can be fought for: a plain function of the clock, for its screen and for the hub. */
import { type PhaseNow, phaseAt, type Schedule, startOfWeek } from '../../game/common/phases.ts';

/** From Monday noon to Thursday evening, in hours from the week's first midnight. */
const WEEK: Schedule<'open' | 'closed'> = [
  ['closed', 12],
  ['open', 3 * 24 + 22],
  ['closed', 7 * 24 + 12],
];

export const seasonAt = (now: number): PhaseNow<'open' | 'closed'> => phaseAt(WEEK, now, startOfWeek(now))!;
