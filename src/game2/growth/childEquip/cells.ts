/*
 * Draws the parts that the equipment panels share: a piece's icon and name, its wearer, its suit
 * bonuses, and the cells for choosing a piece and for the cost of a star. The functions fill nodes
 * that a panel hands them, while the cells are filled by a list through `dataChange`. Nothing is
 * stored here. Wearer and worn pieces are asked of the services at each drawing, so a panel must
 * draw again after a change.
 */
import { ParseData3 } from '../../../core/parse.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { List } from '../../../engine/List.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { bonusWords } from '../../../game/collection/bonusLines.ts';
import { heldOfNeeded } from '../../../game/common/cost.ts';
import { attributeLines, bonusColour } from '../../../game/growth/attributes.ts';
import type { Bonus } from '../../../game/hero/power/attributes.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { PieceRow, ZiNvEquipInfoModel } from './records.ts';
import { getSuitConfig, isMet, type SuitRow } from './suits.ts';

/**
 * A null row clears icon and name, so nothing of an earlier piece remains. `ZiNvEquipUpStar`
 * relies on this when there is no next star.
 */
export function showPiece({ icon, name }: { icon: Image; name: Label }, row: PieceRow | null): void {
  icon.skin = row?.icon ?? '';
  name.text = row ? `${row.name}+${row.starLv}` : '';
  name.color = Contents.nameColour(row?.quality ?? 0);
}

/**
 * For a free piece `dressHero` is 0, no child is found, and the text is empty.
 */
export function wearerWords({ dressHero }: ZiNvEquipInfoModel): string {
  const wearer = getInstance('ZiNvService').getZiNvById(dressHero);
  return wearer ? fillIn(T.ZINVEQUIP_WORN_BY, [wearer.name]) : '';
}

/** A bonus in words, with two attributes on each line. */
const attributeWords = (bonus: Bonus): string =>
  attributeLines(bonus)
    .map((line, i) => bonusWords(line) + (i % 2 ? '\n' : '   '))
    .join('')
    .trimEnd();

export class ZiNvEquipDressItem extends sceneItem('Game2/ZiNvEquip/ZiNvEquipDressItem')<{
  piece: ZiNvEquipInfoModel;
  childId: number;
}> {
  override dataChange({ piece, childId }: this['data']): void {
    showPiece({ icon: this.x_icon, name: this.x_name }, piece.config);
    this.x_att.text = attributeWords(piece.config ?? {});
    this.x_wearer.text = wearerWords(piece);
    // Worn pieces stay in the list with the name of their wearer, but can't be chosen from here.
    this.x_btn.visible = !piece.dressHero;
    this.x_btn.label = T.ZINVEQUIP_WEAR;
    // Set anew with the data, because the handler keeps the piece and child of this very call.
    onTap(this.x_btn, () => getInstance2('ZiNvEquipService').dressZiNvEquip(piece, childId));
  }
}

class ZiNvEquipSuitItem extends sceneItem('Game2/ZiNvEquip/ZiNvEquipSuitItem')<{ row: SuitRow; isInForce: boolean }> {
  override dataChange({ row, isInForce }: this['data']): void {
    this.x_condition.text = row.conDes;
    // Shows the second part of the text, or nothing if there is none.
    this.x_text.text = ParseData3(row.text)[1] ?? '';
    this.x_condition.color = this.x_text.color = bonusColour(isInForce);
  }
}

/** Shows the suit bonuses of a piece at the star of `row`. Lit are those that its wearer would have with that. */
export function showSuits(nodes: { name: Label; list: List }, piece: ZiNvEquipInfoModel, row: PieceRow | null): void {
  const wearer = getInstance('ZiNvService').getZiNvById(piece.dressHero);
  // With no wearer the list is empty, so there are no worn pieces to meet a condition.
  const now = wearer ? getInstance2('ZiNvEquipService').getWornRows(wearer) : [];
  // Puts `row` in place of the worn piece of the same slot. If a two-star piece is shown with its
  // three-star row, the conditions are tested as if it already had three.
  const worn = now.map((it) => (row?.type === it.type ? row : it));
  const lines = getSuitConfig(row).map((it) => ({ row: it, isInForce: isMet(it, worn) }));
  // The heading comes from the first bonus, and is empty for a piece without suits.
  nodes.name.text = lines[0]?.row.name ?? '';
  EuiUtil.setListData(nodes.list, ZiNvEquipSuitItem, lines);
}

/** One thing of a cost. `held` is how many of it the player can use, if he can't use all that he has. */
export interface StarCost {
  item: string;
  held?: number;
}
export class ZiNvEquipUpStarCost extends sceneItem('Game2/ZiNvEquip/ZiNvEquipUpStarCost')<StarCost> {
  override dataChange({ item, held }: StarCost): void {
    const record = new PropParsingTools(item);
    // `??` lets a `held` of 0 stand. With `||` a player whose only copies are worn would see the
    // number in his bag instead.
    const usable = held ?? record.myNum;
    this.x_icon.skin = record.icon;
    this.x_num.text = heldOfNeeded({ myNum: usable, num: record.num });
    // Having exactly the number needed is enough, as in `canUpStar`.
    paintEnough(this.x_num, usable >= record.num);
    onTap(this.x_icon, () => record.addSource());
  }
}
