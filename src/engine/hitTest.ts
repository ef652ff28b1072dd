import type { Node, Point } from './Node.ts';

/** The innermost node that takes a touch at a point of the parent's, or nothing. */
export function hitTest(node: Node, parentPoint: Point): Node | undefined {
  if (!node.visible || node.isBlank) return undefined;
  if (!node.mouseEnabled) return node.isModal ? node.parent : undefined;
  if (node.scaleX === 0 || node.scaleY === 0) return undefined;
  const point = node.fromParent(parentPoint);
  const inBox = isInBox(node, point);
  if (node.clipped && !inBox) return undefined;
  const { children } = node;
  for (let i = children.length - 1; i >= 0; i--) {
    const hit = hitTest(children[i]!, point);
    if (hit) return hit;
  }
  if (node.mouseThrough) return undefined;
  const inside = node.hitPolygon ? isInside(node.hitPolygon, point) : inBox;
  return inside ? node : undefined;
}

/** The point is in the node's own units. */
export const isInBox = (node: Node, { x, y }: Point): boolean => x >= 0 && y >= 0 && x < node.width && y < node.height;

/** Whether a line to the right of the point crosses the outline an odd number of times. */
function isInside(corners: readonly number[], { x, y }: Point): boolean {
  let inside = false;
  for (let i = 0, j = corners.length - 2; i < corners.length; j = i, i += 2) {
    const [ax, ay, bx, by] = [corners[i]!, corners[i + 1]!, corners[j]!, corners[j + 1]!];
    if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) inside = !inside;
  }
  return inside;
}
