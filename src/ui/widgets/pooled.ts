import { isLive, ObjectPool, type Pooled } from '../../core/ObjectPool.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Node } from '../../engine/Node.ts';

/** Sets all that users of a node change back to the defaults, except its content. Written out for speed in lists. */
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
 * Takes a pooled widget out of the tree and ends its tweens, listeners, components and children. Its values are reset
 * only when it is used again, because until then its last user may still change them.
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

/** Whether a widget lies in the pool. It mustn't be destroyed then, because the pool would still hand it out. */
export const isFree = ({ selfClassName }: Pooled): boolean => selfClassName === '';

/**
 * Called in place of `destroy`, also when the tree around a pooled widget is destroyed: gives the widget back to the
 * pool. Returns true if it is in there now.
 */
export function givenBackInstead(node: Node & Pooled): boolean {
  if (!isLive(node)) return isFree(node);
  console.warn('错误的调用destroy');
  ObjectPool.push(node);
  return true;
}
