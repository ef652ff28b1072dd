/*
 * Shows the details of one piece and turns taps into locking, swapping, taking off or cultivating
 * it. Taps arrive in one handler that compares their target, and the three buttons share
 * #closeFor, which closes the tip before the chosen action runs.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { showDetails, showLock, toggleLock } from '../show/details.ts';
import { tip } from '../tips.ts';

/** The tip of a piece that the selected hero wears. */
export class EquipDressUI extends smallPanel('Equip/EquipDress', { isBackImg: false })<EquipInfoModel> {
  override initData(piece: EquipInfoModel): void {
    showDetails(this, piece);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_LOCK);
  }
  override recvMsg(): void {
    showLock(this, this.data);
  }

  override touchTapHandler({ target }: Touch): void {
    // Read before the tip closes, so the actions below don't need this.data afterwards.
    const piece = this.data;
    if (target === this.x_lock) toggleLock(piece);
    else if (target === this.smallPanelBack || target === this.maskImg) this.cost();
    else if (target === this.x_btn1)
      this.#closeFor(() => getInstance('ViewControl').addSmallPanel(makeView('EquipChooseUI', piece.type)));
    else if (target === this.x_btn2) this.#closeFor(() => getInstance('EquipService').noDressEquip(piece));
    else if (target === this.x_btn3) this.#closeFor(() => cultivate(piece));
  }
  #closeFor(action: () => void): void {
    this.cost();
    action();
  }
}
registerView('EquipDressUI', EquipDressUI);

function cultivate({ id }: EquipInfoModel): void {
  // Missing hero data counts as not deployed too. The tip has already closed by then, so only the
  // message appears.
  if (!getInstance('HeroService').getHeroDataById()?.getIsBattle()) {
    TipsControl.showById(tip.notDeployed);
    return;
  }
  // The panel is opened without data, so the piece is handed over through sel_id, which has to be
  // set first.
  getInstance('EquipService').sel_id = id;
  getInstance('ViewControl').addPanel('EquipControl', undefined);
}
