import type { Node } from '../engine/Node.ts';
import { Tools } from '../ui/Tools.ts';

/** Shows a hidden part of a screen as a window that grows in. */
export function popUp(node: Node): void {
  if (node.visible) return;
  node.visible = true;
  Tools.backIn(node);
}
