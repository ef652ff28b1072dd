import type { Node } from './Node.ts';

/** Whether neither the node nor anything around it is hidden. */
export function isShown(node: Node): boolean {
  for (let at: Node | undefined = node; at; at = at.parent) if (!at.visible) return false;
  return true;
}

/** Stands for nodes that nobody sees: more layers than the stage has. */
export const UNSEEN = 1000;

/** How many layers of the stage lie above the node's own; very many while it isn't to be seen. */
export function layersAbove(node: Node): number {
  const { stage } = node;
  if (!stage || !isShown(node)) return UNSEEN;
  let layer = node;
  while (layer.parent && layer.parent !== stage) layer = layer.parent;
  return stage.numChildren - 1 - stage.getChildIndex(layer);
}
