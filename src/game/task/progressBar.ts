import type { Node } from '../../engine/Node.ts';

/** For the kit's `bar`: `full` is the width of a full one. */
export function fillBar(bar: Node, full: number, have: number, need: number): void {
  const share = need > 0 ? Math.min(have / need, 1) : 0;
  bar.width = full * share;
  bar.visible = share > 0;
}
