/*
 * Sells one purchase that unlocks awards for steps of combat power. The server's message makes the
 * offer exist and tells whether it is bought and what is claimed; a purchase and a claim then
 * update that state. Whether a step is reached is worked out from the player's present power and
 * isn't stored. `stateOf` leaves the purchase out of account, so the dot, the claim and the look
 * of a row each check it themselves.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { PowerGiftItemBaseItem } from '../../../ui/cells.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { isClaimed } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { showClaim } from '../../common/claimRow.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { OrderType } from '../../common/orders.ts';
import { moneyWords } from '../../common/packs.ts';

type PowerRow = Readonly<Row<'powerGiftConfig'>>;

const CLAIM = 22005;

/** After one purchase, each step of combat power brings an award. The activity stays until the last is claimed. */
export class PowerGiftService extends BaseControl {
  /**
   * `isOffered` tells a player who hasn't bought yet from one for whom no message has come.
   */
  readonly #state = playerData(() => ({ isOffered: false, isBought: false, claimed: '' }));

  constructor() {
    super('PowerGiftPanel');
  }

  getMsgCall({ condition, fightGiftRecord }: Replies[1000385]): void {
    Object.assign(this.#state, { isOffered: true, isBought: condition, claimed: fightGiftRecord });
    this.#changed(MsgCMD.POWER_GIFT_GETMSG);
  }
  /**
   * The state has to be written before this call, since the dot and the panel read it while they
   * refresh.
   */
  #changed(event: typeof MsgCMD.POWER_GIFT_GETMSG | typeof MsgCMD.POWER_GIFT_BUYSUCCESS): void {
    getInstance('ActivityControl').refreshRed(ActivityCMD.POWERGIFT);
    Message.send(event);
    Message.send(MsgCMD.RUSH_MAOXIAN_BTNSHOW);
  }

  getGiftBuy(): boolean {
    return this.#state.isBought;
  }
  /** Ours: the settings of this method and of the next one. */
  getTopUpId(): number {
    return numberSetting('power_gift_top_up');
  }
  /** The former price. */
  getShowMoney(): number {
    return numberSetting('power_gift_show_money');
  }
  stateOf({ id, power }: PowerRow): ClaimState {
    // Says "claimable" even before the purchase: with a power of 50000, an unclaimed step of 40000
    // is claimable. Callers that need the purchase too must ask `getGiftBuy`.
    return claimState(getInstance('PowerUtil').getPlayerPower() >= power, isClaimed(this.#state.claimed, id));
  }
  getConfigData(): PowerRow[] {
    return claimableFirst(Table.getAll('powerGiftConfig'), (row) => this.stateOf(row));
  }
  override setOpenFun(): boolean {
    // The purchase isn't needed here, so the offer stays open to those who haven't bought it. It
    // closes once every step is claimed.
    return this.#state.isOffered && this.getConfigData().some((row) => this.stateOf(row) !== 'claimed');
  }
  override redHandler(): boolean {
    return this.getGiftBuy() && this.getConfigData().some((row) => this.stateOf(row) === 'claimable');
  }

  buy(): void {
    // Does nothing after the purchase, so a second tap can't start another payment.
    if (!this.getGiftBuy()) getInstance('Pay').recharge(0, OrderType.powerGift, this.getTopUpId());
  }
  buyOkHandler(): void {
    this.#state.isBought = true;
    this.#changed(MsgCMD.POWER_GIFT_BUYSUCCESS);
  }
  drawAward({ id }: PowerRow): void {
    // Without the purchase, nothing is sent and the player gets a notice instead.
    if (this.getGiftBuy()) SocketControl.send(CLAIM, { id }, this.drawAwardCall, this);
    else TipsControl.show(T.POWER_GIFT_UNBOUGHT);
  }
  drawAwardCall({ award, fightGiftRecord }: Replies[typeof CLAIM]): void {
    // The reply brings the whole record of claims, so it replaces the old one, and nothing has to
    // be added for the claimed id.
    this.#state.claimed = fightGiftRecord;
    MaterilDataManager.add(award, USEIngotMsg.DAY_GIFT);
    this.#changed(MsgCMD.POWER_GIFT_GETMSG);
  }
}
register('PowerGiftService', PowerGiftService);

class PowerGiftItem extends PowerGiftItemBaseItem<PowerRow> {
  override dataChange(row: PowerRow): void {
    const service = getInstance('PowerGiftService');
    showClaim(this.claim, {
      title: fillIn(T.POWER_GIFT_NEEDS, [Tools.digitalConversion(row.power)]),
      award: row.award,
      state: service.stateOf(row),
      claim: () => service.drawAward(row),
    });
    // A step that is reached but not paid for would look ready to claim. The lines below change
    // what `showClaim` has just set, so they must come after it. Rows in other states keep their
    // usual look.
    if (service.getGiftBuy() || service.stateOf(row) !== 'claimable') return;
    this.claim.dot.visible = false;
    this.claim.button.label = T.POWER_GIFT_LOCKED;
    paintButton(this.claim.button, 'grey');
  }
}

export class PowerGiftPanel extends smallPanel('PowerGift/PowerGiftPanel') {
  override initData(): void {
    // Attached here and not in `recvMsg`, which runs again on each event.
    onTap(this.x_buyBtn, () => getInstance('PowerGiftService').buy());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.POWER_GIFT_BUYSUCCESS);
    this.addMessage(MsgCMD.POWER_GIFT_GETMSG);
    // A rise in power sends no message of this service, yet it can make a step claimable while the
    // panel is open.
    this.addMessage(MsgCMD.RUSH_PLAYER_POWER);
  }
  override recvMsg(): void {
    const service = getInstance('PowerGiftService');
    this.x_showBox.visible = !service.getGiftBuy();
    this.x_bought.visible = service.getGiftBuy();
    this.x_buyBtn.label = moneyWords(service.getTopUpId());
    this.x_showMoney.text = fillIn(T.POWER_GIFT_FORMER, [service.getShowMoney()]);
    this.x_list.setData(service.getConfigData(), PowerGiftItem);
  }
}
registerView('PowerGiftPanel', PowerGiftPanel);
