import type { Node } from '../../engine/Node.ts';
import type { BaseSmallPanel } from '../views/BaseSmallPanel.ts';

/**
 * Takes a strip out of a pop-up, for content that isn't there: what stands below `from` moves up, and all of it stays
 * in the middle. Before it opens as well as afterwards.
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

/** Makes a plate lower, and the pop-up with it. */
export function lowerPlate(popup: BaseSmallPanel, plate: Node, by: number): void {
  const bottom = plate.y + plate.height;
  plate.height -= by;
  cutOut(popup, bottom, by);
}
