import type { Node, Point } from '../../engine/Node.ts';

/** Lays a line, whose anchor is the middle of its left end, from one point to another. */
export function joinPoints(line: Node, from: Point, to: Point, extra = 0): void {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  line.pos(from.x, from.y);
  line.width = Math.hypot(dx, dy) + extra;
  line.rotation = (Math.atan2(dy, dx) * 180) / Math.PI;
}
