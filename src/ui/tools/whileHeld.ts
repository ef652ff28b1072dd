import type { Node } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';

/** Ms until a held button begins to repeat, and between the repeats. */
const PATIENCE = 400;
const STEP = 60;

/** Does something at every tap, and again and again while the finger stays. */
export function whileHeld(button: Node, act: () => void): void {
  button.tapSeries = 'count';
  const repeat = () => {
    timer.once(STEP, button, repeat);
    act();
  };
  button.on('press', () => timer.once(PATIENCE, button, repeat));
  const end = () => timer.clearAll(button);
  button.on('release', end);
  button.on('leave', end);
  button.on('tap', act);
}
