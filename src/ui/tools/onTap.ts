import type { Node } from '../../engine/Node.ts';

/** Owns the listeners of `onTap`, so that a node's next one can take the place of the last. */
const OWNER = {};

/**
 * Sets what a tap on a node does; undefined for nothing. It replaces what was set before, so a cell can call it for
 * each row that it shows.
 */
export function onTap(node: Node, act: (() => void) | undefined): void {
  node.offOwner(OWNER);
  if (act) node.on('tap', () => act(), OWNER);
}
