import type { Node, Touch } from '../../engine/Node.ts';

/** Owns the listeners of `onTap`, so that a node's next one can take the place of the last. */
const OWNER = {};
const answered = new WeakSet<Touch>();

/**
 * Sets what a tap on a node does; undefined for nothing. It replaces what was set before, so a cell can call it for
 * each row that it shows. Of two such nodes, one inside the other, only the inner one answers a tap.
 */
export function onTap(node: Node, act: (() => void) | undefined): void {
  node.offOwner(OWNER);
  if (!act) return;
  const answer = (touch: Touch) => {
    if (answered.has(touch)) return;
    answered.add(touch);
    act();
  };
  node.on('tap', answer, OWNER);
}
