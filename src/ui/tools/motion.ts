import type { Tween } from '../../core/Tween.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Node } from '../../engine/Node.ts';

interface PopIn {
  tween: Tween;
  /** Tells whether the sequence is still this one: it may have been stopped and handed out again. */
  life: number;
  /** What the node is like afterwards. */
  rest: Partial<Node>;
}

const popIns = new WeakMap<Node, PopIn>();

/**
 * Lets a window grow out of its middle, a little too far and back, and tells of each change. Nothing happens while it
 * does so already.
 */
export function backIn(node: Node, alpha = 1, onChange?: () => void): void {
  const last = popIns.get(node);
  if (last && last.tween.aobjCode === last.life) return;
  // One that was stopped halfway has left the node small.
  endBackIn(node);
  const { x, y, pivotX, pivotY, scaleX: scale, mouseEnabled } = node;
  const rest = { x, y, pivotX, pivotY, mouseEnabled, scale, alpha };
  moveToMiddle(node, scale);
  Object.assign(node, { scale: 0, alpha: 0, mouseEnabled: false });
  const tween = TweenManager.get(node, { onChange })
    .to({ alpha, scale: 1.1 * scale }, 150)
    .to({ scale }, 90)
    .call(() => endBackIn(node));
  popIns.set(node, { tween, life: tween.aobjCode, rest });
}

/** Ends the growing at once, for instance because the node gets another place. */
export function endBackIn(node: Node): void {
  const last = popIns.get(node);
  if (!last) return;
  popIns.delete(node);
  TweenManager.removeByTarget(node);
  Object.assign(node, last.rest);
}

/** How a node stands after it grew in, without the growing. */
export function backInNow(node: Node): void {
  moveToMiddle(node, 1);
  Object.assign(node, { scale: 1, alpha: 1 });
}

/** Turns and scales around the middle from now on, without moving. */
function moveToMiddle(node: Node, scale: number): void {
  const { width, height } = node;
  node.pivotX += width / 2;
  node.pivotY += height / 2;
  node.pos(node.x + (width / 2) * scale, node.y + (height / 2) * scale);
}

/** Lets a node burst and vanish, then calls back with it. A node that doesn't show is gone at once. */
export function backOut<N extends Node | undefined, O>(
  node: N,
  owner?: O,
  callback?: (this: O, node: N) => void,
): void {
  const gone = () => {
    if (owner && callback) callback.call(owner, node);
  };
  if (node) TweenManager.removeByTarget(node);
  if (!node?.parent || node.scaleX === 0) gone();
  else TweenManager.get<Node>(node).to({ scale: 1.1, alpha: 0 }, 50).to({ scale: 0 }, 10).call(gone);
}

/** Turns a node on and on, in so many ms; below 0 the other way round. It may have stopped halfway, under another window. */
export function spin(node: Node, ms: number): void {
  TweenManager.removeByTarget(node);
  node.rotation = 0;
  TweenManager.get(node, { loop: true }).to({ rotation: ms < 0 ? -360 : 360 }, Math.abs(ms));
}

/** Lets a node float up and down for ever, so many pixels to each side of its place. */
export function floatEffect(node: Node, distance: number): void {
  TweenManager.removeByTarget(node);
  const y = node.centerY ?? offsetOfMiddle(node);
  const time = 57 * distance * 2;
  node.centerY = y - distance;
  TweenManager.get(node, { loop: true })
    .to({ centerY: y + distance }, time)
    .to({ centerY: y - distance }, time)
    .wait(200);
}

const offsetOfMiddle = (node: Node): number =>
  node.edge('y') + (node.height * node.scaleY - (node.parent?.height ?? 0)) / 2;
