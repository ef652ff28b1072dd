import type { Node, Touch } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';

/** Ms until a finger that stays is no tap any more, and how far it may slip. */
const PATIENCE = 500;
const STILL = 20;

/** A tap does one thing, a finger that stays another, such as showing details. */
export function tapOrHold(node: Node, tap: () => void, hold: () => void): void {
  let start = { x: 0, y: 0 };
  let hasHeld = false;
  const end = () => timer.clearAll(node);
  node.on('press', ({ stageX, stageY }: Touch) => {
    start = { x: stageX, y: stageY };
    hasHeld = false;
    timer.once(PATIENCE, node, () => {
      hasHeld = true;
      hold();
    });
  });
  node.on('move', ({ stageX, stageY }: Touch) => {
    if (Math.hypot(stageX - start.x, stageY - start.y) > STILL) end();
  });
  node.on('release', end);
  node.on('leave', end);
  node.on('tap', () => {
    if (!hasHeld) tap();
  });
}
