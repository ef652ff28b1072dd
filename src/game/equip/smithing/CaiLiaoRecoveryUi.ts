/*
 * Lets the player mark materials in a list and shows what taking them apart gives. The marks
 * aren't kept in the rows but in `selectIdArr` of `EquipForgingService`: a tap changes them there,
 * and the rows and the award are drawn again from the service when `CAILITAO_SELECT` arrives.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import type { Row } from '../../../schema/types.ts';
import { CaiLiaoRecoveryItemBaseItem } from '../../../ui/cells.ts';
import { Tools } from '../../../ui/Tools.ts';
import { showQualityFrame } from '../../../ui/tools/nodes.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { heldCount } from '../../bag/items/holdings.ts';
import { itemType } from '../../bag/items/itemType.ts';

type MaterialRow = Readonly<Row<'propsConfig'>>;

/** A material that a tap marks to be taken apart. */
class CaiLiaoRecoveryItem extends CaiLiaoRecoveryItemBaseItem<MaterialRow> {
  override dataChange({ id, icon, quality }: MaterialRow): void {
    this.x_icon.skin = icon;
    this.x_runTime.rushFntHBox(
      this.x_fntBox,
      Tools.digitalConversion(heldCount(id, itemType.prop), true),
      FntCMD.PROP_WHITE,
    );
    showQualityFrame(this.x_mcBox, quality);
    // Called by hand because new data comes without a message; otherwise the row would keep the
    // mark of the material it showed before.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.CAILITAO_SELECT);
  }
  override recvMsg(): void {
    // A message may reach a row that has no data, which then shows no mark.
    this.x_select.visible = !!this.data && getInstance('EquipForgingService').selectIdArr.includes(this.data.id);
  }
  override touchHandler(): void {
    if (this.data) getInstance('EquipForgingService').toggleMaterial(this.data.id);
  }
}

/** Takes apart all that the player has of some materials. */
export class CaiLiaoRecoveryUi extends smallPanel('EquipForging/CaiLiaoRecovery') {
  override initData(): void {
    onTap(this.x_noBtn, () => this.cost());
    onTap(this.x_okBtn, () => getInstance('EquipForgingService').cailiaoFenJie());
    this.#showMaterials();
    this.#showAward();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FENJIE_REFRESH);
    this.addMessage(MsgCMD.CAILITAO_SELECT);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    // A changed selection leaves the list as it is, since each row updates its own mark. The other
    // two messages fill it anew, because materials or their counts may have changed.
    if (cmd !== MsgCMD.CAILITAO_SELECT) this.#showMaterials();
    this.#showAward();
  }
  override removeViewHandler(): void {
    // The service outlives this panel, so without this the next opening would start with the old
    // marks.
    getInstance('EquipForgingService').selectIdArr = [];
  }

  #showMaterials(): void {
    this.x_list.setData(getInstance('EquipForgingService').getFenJieArr(), CaiLiaoRecoveryItem);
  }
  #showAward(): void {
    const award = getInstance('EquipForgingService').getAward();
    this.x_awardList.show(award, { merge: true });
    // The hint stands in for the award as long as there is none to show.
    this.x_emptyLab.visible = !award;
  }
}
registerView('CaiLiaoRecoveryUi', CaiLiaoRecoveryUi);
