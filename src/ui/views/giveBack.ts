import { isLive, ObjectPool } from '../../core/ObjectPool.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import { List } from '../../engine/List.ts';
import { Node } from '../../engine/Node.ts';
import { ScrollPanel } from '../../engine/ScrollPanel.ts';
import { timer } from '../../engine/timer.ts';
import { BitmapFontUi } from '../widgets/BitmapFontUi.ts';

/** Ends the tweens and timers of a view or a cell, and what it does at midnight. */
export function stopClocks(owner: object): void {
  TweenManager.removeByTarget(owner);
  TimeUtil.removeTimer(owner);
  TimeUtil.removeUpDate(owner);
  TimeUtil.zeroPointArr.delete(owner);
  timer.clearAll(owner);
}

/** Hands everything pooled below a node back, ends its tweens and empties its lists. The node itself stays. */
export function giveBackChildren(node: Node): void {
  if (node.destroyed) return;
  for (const child of [...node.children].reverse()) {
    if (child.parent !== node) continue;
    TweenManager.removeByTarget(child);
    if (child instanceof BitmapFontUi) child.pushLabel();
    if (child instanceof ScrollPanel)
      for (const bar of [child.hScrollBar, child.vScrollBar]) TweenManager.removeByTarget(bar);
    if (child instanceof List) child.clear();
    giveBackChildren(child);
    if (isLive(child)) ObjectPool.push(child);
  }
}

/** Gives back the pooled widgets in a view's fields and empties the fields, since others may use the widgets now. */
export function forgetPooled(holder: object): void {
  const fields = holder as Record<string, unknown>;
  for (const [name, value] of Object.entries(fields)) {
    if (!(value instanceof Node && isLive(value))) continue;
    ObjectPool.push(value);
    fields[name] = undefined;
  }
}
