import type { List } from '../../../engine/List.ts';
import type { Node } from '../../../engine/Node.ts';
import { lowerPlate } from '../../../ui/tools/cutOut.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';

/** The height of a line that `showChanges` fills. */
export const CHANGE_HEIGHT = 36;

/** Makes a pop-up as low as the rows of its list allow. */
export function fitToRows(
  view: BaseSmallPanel & { x_list: List; x_ground: Node },
  rows: number,
  rowHeight: number,
): void {
  const { x_list: list } = view;
  const spare = Math.max(0, list.height - (Math.max(rows, 1) * (rowHeight + list.spaceY) - list.spaceY));
  list.height -= spare;
  lowerPlate(view, view.x_ground, spare);
}
