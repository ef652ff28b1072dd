import type { Node } from './Node.ts';

/** Whether neither the node nor anything around it is hidden. */
export function isShown(node: Node): boolean {
  for (let at: Node | undefined = node; at; at = at.parent) if (!at.visible) return false;
  return true;
}
