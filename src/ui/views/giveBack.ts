import { isLive, ObjectPool } from '../../core/ObjectPool.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import { List } from '../../engine/List.ts';
import { Node } from '../../engine/Node.ts';
import { BitmapFontUi } from '../widgets/BitmapFontUi.ts';

/** Hands everything pooled below a node back, ends its tweens and empties its lists. The node itself stays. */
export function giveBackChildren(node: Node): void {
  if (node.destroyed) return;
  for (const child of [...node.children].reverse()) {
    if (child.parent !== node) continue;
    TweenManager.removeByTarget(child);
    if (child instanceof BitmapFontUi) child.pushLabel();
    if (child instanceof List) emptyList(child);
    giveBackChildren(child);
    if (isLive(child)) ObjectPool.push(child);
  }
}

/** Ends the cells of a list; its data stay untouched. */
export function emptyList(list: List): void {
  list.stopScroll();
  for (const cell of list.clear()) cell.destroy();
}

/** Empties the fields that hold a pooled widget, so that nobody uses it after it was handed back. */
export function forgetPooled(holder: object): void {
  const fields = holder as Record<string, unknown>;
  for (const [name, value] of Object.entries(fields)) {
    if (!(value instanceof Node && isLive(value))) continue;
    ObjectPool.push(value);
    fields[name] = undefined;
  }
}
