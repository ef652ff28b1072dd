import type { Node } from '../../engine/Node.ts';

/** Fills a `bar` of the layout kit. `full` is its width when it is full. */
export function fillBar(bar: Node, full: number, have: number, need: number): void {
  const share = need > 0 ? Math.min(have / need, 1) : 0;
  bar.width = full * share;
  bar.visible = share > 0;
}
