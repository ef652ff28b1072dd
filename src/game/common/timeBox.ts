import { DAY } from '../../core/calendar.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { activityTime, time as clockTime } from '../../core/timeFormats.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { countdown } from './countdown.ts';

export interface TimeBoxNodes {
  box: Node;
  round: Label;
  phase: Label;
  time: Label;
}

export interface ShownPhase {
  /** The day's round, or whatever else the phase belongs to. */
  round: string;
  phase: string;
  /** What the countdown runs to, in ms. */
  end: number;
  /** How the time left is told. Mostly to the second, 05:59:59, and from a day on in days and hours. */
  format?(left: number): string;
}

const timeWords = (left: number): string => (left <= DAY ? clockTime(left) : activityTime(left));

/**
 * Draws a `timeBox` and keeps it up to date. It hides while `now` tells of no phase.
 *
 *     showTimeBox(this.timeBox, () => ({ round, phase, end }));
 */
export function showTimeBox({ box, round, phase, time }: TimeBoxNodes, now: () => ShownPhase | undefined): void {
  let format = timeWords;
  const left = () => {
    const shown = now();
    format = shown?.format ?? timeWords;
    box.visible = shown !== undefined;
    round.text = shown?.round ?? '';
    phase.text = shown ? `${shown.phase}：` : '';
    return shown ? shown.end - TimeUtil.now() : 0;
  };
  countdown(time, left, { format: (ms) => format(ms) });
}
