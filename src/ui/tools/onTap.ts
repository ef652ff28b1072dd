import type { Node } from '../../engine/Node.ts';

/** Owns these listeners, so that the next one can take the place of the last. */
const OWNER = {};

/** Says what a tap on a node does from now on; without an action, nothing. So a cell can call it for each of its rows. */
export function onTap(node: Node, act: (() => void) | undefined): void {
  node.offOwner(OWNER);
  if (act) node.on('tap', () => act(), OWNER);
}
