/** Attributes, as every screen of equipment lists them. */
import type { List } from '../../../engine/List.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { showChange } from '../../common/attributeChange.ts';
import type { AttributeChange, AttributeLine } from '../attributes.ts';
import { flatFieldOf } from '../attributes.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';

type Line = AttributeLine & { isMain: boolean };

const signOf = (type: number): string => `image/attIcon/${flatFieldOf(type)}.png`;

class EquipAttListUI extends sceneItem('Equip/EquipAttList')<Line> {
  override dataChange({ type, text, num, bfh, isMain }: Line): void {
    this.x_icon.skin = signOf(type);
    this.x_name.text = text;
    this.x_name.bold = isMain;
    this.x_value.text = `+${num}${bfh}`;
  }
}

/**
 * Puts the main attribute first, as the one row marked `isMain`. Where `main` is undefined no row
 * stands in for it, so the list starts with the minors.
 */
const withMain = (main: AttributeLine | undefined, minors: readonly AttributeLine[]): Line[] => [
  ...(main ? [{ ...main, isMain: true }] : []),
  ...minors.map((line) => ({ ...line, isMain: false })),
];
/** The main attribute, then the minor ones. */
export const linesOf = (piece: EquipInfoModel): Line[] =>
  withMain(piece.mainAttArr && piece.getMainAttArr(), piece.getMinorArrArr());
/**
 * The same order as `linesOf`, read from the piece's second set of attributes.
 */
export const washedLinesOf = (piece: EquipInfoModel): Line[] =>
  withMain(piece.getMainAttArr1(), piece.getMinorArrArr1());

export function showLines(list: List, lines: readonly Line[]): void {
  EuiUtil.setListData(list, EquipAttListUI, lines);
}

/** `instead` stands where there is no value after the step. */
type Change = AttributeChange & { instead?: string };

class EquipClassAttList extends sceneItem('Equip/EquipClassAttList')<Change> {
  override dataChange({ type, text, num1, num2, bfh, instead = '' }: Change): void {
    // An attribute that the piece doesn't have yet (`num1` is 0) gets no icon.
    const icon = num1 ? signOf(type) : '';
    // A `num2` of 0 is handed on as undefined, so it counts as no next value and not as a fall to
    // zero.
    showChange(this.change, { name: text, icon, now: num1, next: num2 || undefined, unit: bfh });
    // With `num1` 0 and `num2` 120, for example, the mark shows and the icon stays empty.
    this.x_newMark.visible = num1 === 0;
    // Has to come after `showChange`, so that this text is the last one written to the label.
    // Without `instead` the label ends up empty.
    if (!num2) this.change.next.text = instead;
  }
}

export function showChanges(list: List, changes: readonly Change[]): void {
  EuiUtil.setListData(list, EquipClassAttList, changes);
}
