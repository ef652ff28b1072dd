/*
 * Shows the popups around a smithing job: the question before it is sped up or stopped, the pity
 * box, the finished pieces and the summary of a recipe. They keep no job state of their own;
 * prices and recipes are read from `EquipForgingService` when needed, and the player's decisions
 * go back to it as method calls. The finished pieces and the recipe's id come in through
 * `initData`.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Sound } from '../../../ui/Sound.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { currency } from '../../city/places.ts';
import { showCost } from '../../common/cost.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { bestFirst } from '../order.ts';
import { fitToRows } from '../show/fitToRows.ts';
import { showKinds } from '../show/kindTip.ts';
import { showPieceRow } from '../show/piece.ts';
import { suitTitle, suitWords } from '../show/suits.ts';
import { pityNeeded, pityVip } from './EquipForgingInfo.ts';
import { REQUIRED_SLOTS } from './EquipForgingService.ts';

/**
 * Takes the recipe that `getDataById()` returns without an id. 0 covers both a missing recipe and
 * nothing left to pay, and `upDate` treats the two alike.
 */
const priceNow = (): number => getInstance('EquipForgingService').getDataById()?.getFastPrice() ?? 0;

/** Asks before the chosen recipe's job is finished for ingots (true) or stopped (false). */
export class EquipFgSpeedUI extends smallPanel('EquipForging/EquipFgSpeed')<boolean> {
  /**
   * Only the question about speeding up needs the timer, because its price changes while the popup
   * is open. The other form sets its button once and shows no price.
   */
  override initData(isSpeed: boolean): void {
    this.x_speedBox.visible = isSpeed;
    this.x_stopLab.visible = !isSpeed;
    if (isSpeed) {
      this.#showPrice();
      TimeUtil.addTimer(this);
    } else {
      paintButton(this.x_okBtn, 'red');
      this.x_okBtn.label = T.ZHONGZHI;
    }
  }
  /**
   * Rereads the price at each tick. At 0 there is nothing left to buy, so the popup goes away by
   * itself instead of offering a free finish.
   */
  upDate(): void {
    if (priceNow() > 0) this.#showPrice();
    else this.cost();
  }
  /**
   * Builds a cost of three parts: the currency's id, its item type and the amount.
   */
  #showPrice(): void {
    showCost(this.price, `${currency.ingot}:${itemType.currency}:${priceNow()}`);
  }

  /**
   * Touches on anything but the two buttons are ignored and leave the popup open. The price is
   * read again at the tap, so `receive` gets the current amount and not the one last painted.
   * Declining calls neither service method.
   */
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_okBtn && target !== this.x_noBtn) return;
    const service = getInstance('EquipForgingService');
    if (target === this.x_okBtn && this.data) service.receive(priceNow());
    else if (target === this.x_okBtn) service.termination();
    this.cost();
  }
}
registerView('EquipFgSpeedUI', EquipFgSpeedUI);

/** The box that pity points earn. */
export class EquipFgBoxUI extends smallPanel('EquipForging/EquipFgBox') {
  override initData(): void {
    // A VIP level equal to `pityVip()` is enough.
    const isAllowed = getInstance('UserDataModel').vip >= pityVip();
    this.x_lab.text = `${T.COST}${pityNeeded()}%${T.FORGING}`;
    this.x_vipLab.text = isAllowed ? '' : `VIP${pityVip()}${T.KELINGQU}`;
    this.x_btn.label = isAllowed ? T.LINGQU : T.CHONGZHI;
    paintButton(this.x_btn, isAllowed ? 'blue' : 'yellow');
    // The same handler serves both labels, so `receiveBox` is called whether or not the VIP level
    // suffices.
    onTap(this.x_btn, () => {
      this.cost();
      getInstance('EquipForgingService').receiveBox();
    });
  }
}
registerView('EquipFgBoxUI', EquipFgBoxUI);

class EquipFgOkListUi extends sceneItem('EquipForging/EquipFgOkList')<EquipInfoModel> {
  override dataChange(piece: EquipInfoModel): void {
    showPieceRow(this, piece);
    this.x_suitName.text = suitTitle(piece.suitId);
    this.x_steps.text = suitWords(piece.suitId);
  }
}
const ROW_HEIGHT = 132;

/** The pieces that have come from the anvil, the best first. */
export class EquipFgOk extends smallPanel('EquipForging/EquipFgOk')<readonly EquipInfoModel[]> {
  /**
   * Sorts a copy, because `sort` works in place and the array belongs to whoever opened the popup.
   */
  override initData(pieces: readonly EquipInfoModel[]): void {
    Sound.playEffect('addItemInventory.mp3');
    EuiUtil.setListData(this.x_list, EquipFgOkListUi, [...pieces].sort(bestFirst));
    fitToRows(this, pieces.length, ROW_HEIGHT);
    celebrate(this, this.x_paper, { x: this.width / 2, y: this.x_paper.y });
  }
}
registerView('EquipFgOk', EquipFgOk);

/** What a recipe makes, and of what. Takes its `smithingId`. */
export class EquipFgTipUI extends smallPanel('EquipForging/EquipFgTip')<number> {
  /**
   * An unknown id leaves the popup unfilled. The cost takes the first ingredient listed for each
   * required slot, not the one the player chose. A slot without ingredients adds nothing; an
   * `undefined` in its place would leave a stray "#" in the joined text. `quality: 0` comes after
   * the spread so that it overrides any quality of the recipe.
   */
  override initData(smithingId: number): void {
    const service = getInstance('EquipForgingService');
    const recipe = service.getDataById(smithingId)?.smConfig;
    if (!recipe) return;
    const costs = REQUIRED_SLOTS.flatMap((slot) => service.getBySmithingIdAndType(smithingId, slot)[0]?.cost ?? []);
    const kinds = Table.findArrByObj('equipConfig', { smithingId });
    showKinds(this, { head: { ...recipe, quality: 0 }, kinds, realmLv: recipe.realmLv, cost: costs.join('#') });
  }
}
registerView('EquipFgTipUI', EquipFgTipUI);
