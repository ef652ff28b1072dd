/** The cells of the pop-up in which a piece is chosen for a slot. */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { getByText } from '../attributes.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { showCheck } from '../show/checkMark.ts';
import { showPieceRow, showWearer } from '../show/piece.ts';
import { suitWords } from '../show/suits.ts';
import { EquipSuitConfig } from '../tables.ts';

/**
 * A piece in the chooser's list. Its button closes the pop-up and then dresses the piece; one that
 * is already worn gets no button.
 */
export class EquipChooseListUI extends sceneItem('Equip/EquipChooseList')<EquipInfoModel> {
  override dataChange(piece: EquipInfoModel): void {
    showPieceRow(this, piece);
    showWearer(this.x_wearer, piece);
    this.x_btn.visible = !piece.is_dress;
    onTap(this.x_btn, () => {
      getInstance('ViewControl').removeSmallPanel();
      getInstance('EquipService').dressEquip(piece);
    });
  }
}

/**
 * A suit to filter by. A tap stores the suit and sends EQUIP_SUIT, on which each suit cell
 * compares itself with suitId, so the earlier tick goes without the cells knowing each other.
 */
export class EquipSuitListUI extends sceneItem('Equip/EquipSuitList')<{ suitId: number; held: number }> {
  override dataChange({ suitId, held }: { suitId: number; held: number }): void {
    this.x_suitImg.skin = EquipSuitConfig.getBadge(suitId);
    this.x_name.text = EquipSuitConfig.getSteps(suitId)[0]?.name;
    this.x_steps.text = suitWords(suitId);
    this.x_num.text = held;
    // The message comes only when a choice is made, so a newly filled cell has to draw its tick
    // itself.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_SUIT);
  }
  override recvMsg(): void {
    showCheck(this.x_check, getInstance('EquipService').suitId === this.data.suitId);
  }
  override touchTapHandler(): void {
    // Set before sending, since the receivers read suitId and not the message.
    getInstance('EquipService').suitId = this.data.suitId;
    Message.send(MsgCMD.EQUIP_SUIT);
  }
}

/** An attribute type to sort by. */
export class EquipAssistListUI extends sceneItem('Equip/EquipAssistList')<number> {
  override dataChange(type: number): void {
    this.x_name.text = getByText(type);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_SELATT);
  }
  /**
   * EquipChooseUI sets sel_att to 1 at the start, so type 1 is ticked until another is tapped.
   */
  override recvMsg(): void {
    showCheck(this.x_check, getInstance('EquipService').sel_att === this.data);
  }
  /**
   * Tapping the ticked type again leaves it chosen. The message moves the ticks; the pieces are
   * sorted when the box is applied.
   */
  override touchTapHandler(): void {
    getInstance('EquipService').sel_att = this.data;
    Message.send(MsgCMD.EQUIP_SELATT);
  }
}
