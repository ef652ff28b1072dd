/** Finds the node at which the guide points, and its place on the screen. */
import type { Node } from '../../engine/Node.ts';
import { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';

export interface Rectangle {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** The node's box in the units of another node. */
export function rectangleOf(node: Node, within: Node): Rectangle {
  const corner = (x: number, y: number) => within.globalToLocal(node.localToGlobal({ x, y }));
  const [from, to] = [corner(0, 0), corner(node.width, node.height)];
  return {
    x: Math.min(from.x, to.x),
    y: Math.min(from.y, to.y),
    w: Math.abs(to.x - from.x),
    h: Math.abs(to.y - from.y),
  };
}

/** Whether the node's middle has scrolled out of a list or panel around it. */
function isScrolledAway(node: Node): boolean {
  for (let around = node.parent; around; around = around.parent) {
    if (!around.clipped) continue;
    const { x, y, w, h } = rectangleOf(node, around);
    if (x + w / 2 < 0 || y + h / 2 < 0 || x + w / 2 > around.width || y + h / 2 > around.height) return true;
  }
  return false;
}

/** The first node of this name that is in sight, in the order of the scene or the list. */
export function getTarget(below: Node, name: string): Node | undefined {
  if (!below.visible) return undefined;
  if (below.name === name && !isScrolledAway(below)) return below;
  for (const child of below.children) {
    const found = getTarget(child, name);
    if (found) return found;
  }
  return undefined;
}

export function popUpAround(node: Node): BaseSmallPanel | undefined {
  for (let around = node.parent; around; around = around.parent) if (around instanceof BaseSmallPanel) return around;
  return undefined;
}

/** The areas above, left of, right of and below a hole. Together they cover everything around it. */
export const bandsAround = ({ x, y, w, h }: Rectangle, width: number, height: number): Rectangle[] => [
  { x: 0, y: 0, w: width, h: y },
  { x: 0, y, w: x, h: height - y },
  { x, y: y + h, w: width - x, h: height - y - h },
  { x: x + w, y, w: width - x - w, h },
];
