import { isLive, ObjectPool, type Pooled } from '../../core/ObjectPool.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Node } from '../../engine/Node.ts';

/** Gives a node back everything that its users change, apart from what it shows. */
export function resetNode(node: Node): void {
  node.clearRelative();
  node.size(undefined, undefined);
  Object.assign(node, { rotation: 0, pivotX: 0, pivotY: 0, anchorX: 0, anchorY: 0, scale: 1, alpha: 1 });
  Object.assign(node, { visible: true, mouseEnabled: true, mouseThrough: false, hitPolygon: undefined });
  Object.assign(node, { blendMode: 'normal', zOrder: 0 });
  node.dataSource = undefined;
  node.mask = undefined;
  node.endMask();
  node.pos(0, 0);
  node.offAll();
}

/** Takes a pooled widget out of its last place with all that others put on it. */
export function freeNode(node: Node): void {
  TweenManager.removeByTarget(node);
  for (const child of [...node.children].reverse()) {
    child.removeSelf();
    ObjectPool.push(child);
  }
  node.removeSelf();
  node.destroyComponents();
}

/**
 * Pooled widgets are never destroyed, also not together with the tree that holds them: they go back to the pool.
 * True when that was done.
 */
export function givenBackInstead(node: Node & Pooled): boolean {
  if (!isLive(node)) return false;
  console.warn('错误的调用destroy');
  ObjectPool.push(node);
  return true;
}
