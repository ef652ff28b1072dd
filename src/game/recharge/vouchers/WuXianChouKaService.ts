/*
 * Keeps two separate things for the player: whether today's free gift is taken, and which voucher
 * tiers have been bought. The server's answer sets both, and midnight resets only the gift.
 * Changes to the gift go through #setTaken, which tells the views and the red dot.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';

const GETAWARD = 33718;

/** The free draw gift of each day, and the voucher tiers whose first purchase is used up. */
export class WuXianChouKaService extends BaseControl {
  readonly #state = playerData(() => ({ isTaken: false, boughtTiers: [] as number[] }));

  constructor() {
    super();
    TimeUtil.pushZeroPointFunction(this.#newDay, this);
  }

  getMsgCall({ wxckSign, djqDoubleSign }: Replies[33717]): void {
    // Replaced before #setTaken, because the message sent there makes the voucher page read this
    // list.
    this.#state.boughtTiers = idsIn(djqDoubleSign);
    this.#setTaken(wxckSign !== '');
  }
  #newDay(): void {
    this.#setTaken(false);
  }
  /** The icon comes and goes with the gift. */
  #setTaken(isTaken: boolean): void {
    // Stored before the message and the red dot, since both lead to code that reads it.
    this.#state.isTaken = isTaken;
    Message.send(MsgCMD.GET_ALLACTIVITY_MSG);
    getInstance('ActivityControl').refreshRed(ActivityCMD.WUXIANCHOU);
  }

  /**
   * One condition decides the red dot, whether the activity is open and whether a claim is sent,
   * so these can't disagree.
   */
  isReaward(): boolean {
    return !this.#state.isTaken;
  }
  override redHandler(): boolean {
    return this.isReaward();
  }
  override setOpenFun(): boolean {
    return this.isReaward();
  }
  override actAtOnce(): void {
    this.getAward();
  }
  getAward(): void {
    if (this.isReaward()) SocketControl.send(GETAWARD, {}, this.getAwardCall, this);
    else TipsControl.show(T.DAYRECED);
  }
  /**
   * Nothing is read from the answer: the award comes from the game config and is added here once
   * the server has replied.
   */
  getAwardCall(): void {
    const award = getInstance('GameConfigControl').getVal('btzk_wuxianchouka');
    MaterilDataManager.add(award, USEIngotMsg.WXCK_ADD);
    this.#setTaken(award !== '');
  }

  /** Whether the tier still has the bonus of its first purchase. */
  getDjqIsBuy(id: number): boolean {
    return !this.#state.boughtTiers.includes(id);
  }
  djqViewShow(id: number): void {
    // Recorded before the message, so that the redrawn tier no longer shows its bonus. A repeated
    // id does no harm, as the list is only searched.
    this.#state.boughtTiers.push(id);
    Message.send(MsgCMD.TOP_UP_OK);
  }
}
register('WuXianChouKaService', WuXianChouKaService);
