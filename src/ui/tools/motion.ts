import type { Tween } from '../../core/Tween.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Node } from '../../engine/Node.ts';

interface PopIn {
  tween: Tween;
  /** The tween's `aobjCode` when it began. If it has changed, the tween was stopped and is in use again. */
  life: number;
  /** The node's values once it has grown in. */
  rest: Partial<Node>;
}

const popIns = new WeakMap<Node, PopIn>();

/**
 * Lets a node grow out of its middle, a little too far and back, and calls `onChange` at each step. Does nothing if the
 * node is growing in already.
 */
export function backIn(node: Node, alpha = 1, onChange?: () => void): void {
  const last = popIns.get(node);
  if (last && last.tween.aobjCode === last.life) return;
  // If the last growing was stopped halfway, it has left the node small.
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

/** Ends `backIn` at once, for instance because the node gets another place. */
export function endBackIn(node: Node): void {
  const last = popIns.get(node);
  if (!last) return;
  popIns.delete(node);
  TweenManager.removeByTarget(node);
  Object.assign(node, last.rest);
}

/** Gives a node the values that `backIn` leaves, without the motion. */
export function backInNow(node: Node): void {
  moveToMiddle(node, 1);
  Object.assign(node, { scale: 1, alpha: 1 });
}

/** Moves the pivot to the node's middle, without moving the node: it then turns and grows around its middle. */
function moveToMiddle(node: Node, scale: number): void {
  const { width, height } = node;
  node.pivotX += width / 2;
  node.pivotY += height / 2;
  node.pos(node.x + (width / 2) * scale, node.y + (height / 2) * scale);
}

/** Lets a node grow a little and vanish, then calls back with it. If the node doesn't show, it calls back at once. */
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

/**
 * Turns a node on and on, `ms` for each round; below 0 the other way round. Begins upright, since it may have stopped
 * halfway when another window covered it.
 */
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
