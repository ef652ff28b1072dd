import { TimeUtil } from '../../core/TimeUtil.ts';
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
}

/** Draws a `timeBox` and keeps it up to date. It hides while `now` tells of no phase. */
export function showTimeBox({ box, round, phase, time }: TimeBoxNodes, now: () => ShownPhase | undefined): void {
  countdown(time, () => {
    const shown = now();
    box.visible = shown !== undefined;
    round.text = shown?.round ?? '';
    phase.text = shown ? `${shown.phase}：` : '';
    return shown ? shown.end - TimeUtil.now() : 0;
  });
}
