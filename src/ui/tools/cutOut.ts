import type { Node } from '../../engine/Node.ts';
import type { BaseSmallPanel } from '../views/BaseSmallPanel.ts';

/**
 * Makes a pop-up lower, because a part of its content is missing: what stands below `from` moves up by `height`, and
 * the pop-up stays in the middle of the screen. Can be called before it opens, too.
 */
export function cutOut(popup: BaseSmallPanel, from: number, height: number): void {
  const { maskImg, backImg } = popup;
  const frame = popup.children.find((it) => it !== maskImg && it !== backImg);
  for (const node of popup.children) {
    if (node === maskImg) continue;
    if (node !== frame && node.y >= from) node.y -= height;
    node.y += height / 2;
  }
  if (frame) frame.height -= height;
  popup.stripMoved();
}

/** Makes a plate in a pop-up lower, and the pop-up as well. */
export function lowerPlate(popup: BaseSmallPanel, plate: Node, by: number): void {
  const bottom = plate.y + plate.height;
  plate.height -= by;
  cutOut(popup, bottom, by);
}
