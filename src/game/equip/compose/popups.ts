/*
 * Three small panels: one explains a weapon kind, one previews a class-up, and one shows the
 * weapon that was just made. Each fills itself in initData from the data it was opened with,
 * leaves the drawing to the shared helpers in `show`, and is registered by name for makeView.
 */
import { registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { linesOf, showChanges, showLines } from '../show/attributeLines.ts';
import { CHANGE_HEIGHT, fitToRows } from '../show/fitToRows.ts';
import { showKinds } from '../show/kindTip.ts';
import { showKindIcon, showName, showPicture } from '../show/piece.ts';
import { showSuit } from '../show/suits.ts';

/** A kind of divine weapon, and with `isCost` what composing it takes. */
export class TipEquipUi extends smallPanel('Equip/TipEquip')<{ id: number; isCost: boolean }> {
  override initData(): void {
    const kind = Table.get('equipConfig', this.data.id);
    // An id that the table lacks leaves the panel unfilled.
    if (kind)
      showKinds(this, { head: kind, kinds: [kind], realmLv: kind.needLv, cost: this.data.isCost ? kind.compound : '' });
  }
}
registerView('TipEquipUi', TipEquipUi);

/** What a class-up would make of a piece. */
export class EquipComPreview extends smallPanel('Equip/EquipComPreview')<EquipInfoModel> {
  override initData(piece: EquipInfoModel): void {
    // Where no next kind is found the piece stands in for it, so the step line then reads the same
    // class on both sides of the arrow.
    const next = Table.get('equipConfig', piece.classConfig?.nextEquipId ?? 0) ?? piece;
    const changes = [piece.getClassMainAtt(), ...piece.getClassMinorArr()];
    showKindIcon(this.x_propRT, next);
    // Name and quality come from the next kind, the level from the piece: one at +3 is previewed
    // at +3.
    showName(this.x_name, { name: next.name, quality: next.quality, lv: piece.lv });
    this.x_suitImg.skin = piece.getAttImg();
    this.x_step.text = [piece, next].map(({ classLv }) => fillIn(T.EQUIP_CLASS, [classLv])).join(' → ');
    showChanges(this.x_list, changes);
    // The main attribute takes one row and each minor one another, so three minor ones make four
    // rows to fit.
    fitToRows(this, changes.length, CHANGE_HEIGHT);
  }
}
registerView('EquipComPreview', EquipComPreview);

/** A divine weapon that was just composed (type 1) or raised (type 2). */
export class EquipComposeTipUi extends smallPanel('Equip/EquipComposeTip')<{ equip: EquipInfoModel; type: 1 | 2 }> {
  override initData(): void {
    const { equip, type } = this.data;
    this.x_title.text = type === 1 ? T.EQUIP_COMPOSED : T.EQUIP_RAISED;
    showPicture(this, equip.config?.image);
    showName(this.x_name, equip);
    showLines(this.x_attList, linesOf(equip));
    showSuit(this, equip);
    celebrate(this, this.x_paper, { x: this.width / 2, y: this.x_paper.y });
  }
}
registerView('EquipComposeTipUi', EquipComposeTipUi);
