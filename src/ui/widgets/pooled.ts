import { isLive, ObjectPool, type Pooled } from '../../core/ObjectPool.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Node } from '../../engine/Node.ts';

/** Gives a node back everything that its users change, apart from what it shows. Written out, for lists do it often. */
export function resetNode(node: Node): void {
  node.clearRelative();
  node.size(undefined, undefined).pos(0, 0);
  node.pivotX = 0;
  node.pivotY = 0;
  node.anchorX = 0;
  node.anchorY = 0;
  node.rotation = 0;
  node.scale = 1;
  node.alpha = 1;
  node.isBlank = false;
  node.visible = true;
  node.blendMode = 'normal';
  node.mouseEnabled = true;
  node.mouseThrough = false;
  node.hitPolygon = undefined;
  node.tapSeries = undefined;
  node.isToggle = false;
  node.zOrder = 0;
  node.dataSource = undefined;
  node.mask = undefined;
  node.endMask();
  node.offAll();
}

/**
 * Takes a pooled widget out of its last place with all that others put on it. It is reset when it is taken again: until
 * then, those who had it may still change it.
 */
export function freeNode(node: Node): void {
  TweenManager.removeByTarget(node);
  node.offAll();
  for (const child of [...node.children].reverse()) {
    child.removeSelf();
    ObjectPool.push(child);
  }
  node.removeSelf();
  node.destroyComponents();
}

/** It lies in the pool, whoever still knows it: destroyed, it would be handed out again all the same. */
export const isFree = ({ selfClassName }: Pooled): boolean => selfClassName === '';

/**
 * Pooled widgets are never destroyed, also not together with the tree that holds them: they go back to the pool.
 * True when they are there.
 */
export function givenBackInstead(node: Node & Pooled): boolean {
  if (!isLive(node)) return isFree(node);
  console.warn('错误的调用destroy');
  ObjectPool.push(node);
  return true;
}
