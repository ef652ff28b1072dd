import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { isClaimed } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { atThisPrice, canPay, checkCost, costItems, timesPayable } from '../../common/cost.ts';
import type { PrizeOption } from '../../common/PrizeChoice.ts';
import { ask } from '../../common/Question.ts';

const FEATURE = 249;
const STATE = 33125;
const CHOOSE = 33126;
const NEXT_ROUND = 33127;
const FLOP = 33128;
export const CARDS = 25;
const costKind = { item: 1, ingots: 2 } as const;
const cardKind = { grand: 1, rare: 2 } as const;
const tip = { noGrandPrize: 195, allTurned: 196, tooFew: 197 } as const;

export type CardRow = Readonly<Row<'activityLuckilyCardConfig'>>;
type About = { activityNum: number };

export const flipCost = (): string => textSetting('luckily_pro_prop_cost');

/** A board of cards, one of which hides the grand prize that the player has chosen. Finding it opens the next board. */
export class LuckyCardService extends ActivityService<Replies[typeof STATE]> {
  constructor() {
    super(ActivityCMD.LUCKYCARD, 'LuckyCard', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zero, this);
  }

  /** The flips for ingots begin anew with the day. */
  zero(): void {
    const open = this.openIds();
    for (const activityId of open) this.setState(activityId, { count: 0, discount: 0 });
    if (open.length) Message.send(MsgCMD.LUCKY_CARD_FLOP);
  }

  getMsg(): void {
    if (this.activityId) SocketControl.fetch(STATE, this.msgCall, this, { activityNum: this.activityId });
  }
  msgCall(reply: Replies[typeof STATE], { activityNum }: About): void {
    this.setState(activityNum, { ...reply, activityId: activityNum });
    Message.send(MsgCMD.LUCKY_CARD_GETMSG);
    Message.send(MsgCMD.GOOD_NUM_REFRESH, -1);
  }

  // ---- the board

  /** The row of the card that was turned at a position from 1 on; 0 while it lies face down. */
  getLocationAward(position: number): number {
    const card = this.stateOf()?.locationAward.find(({ key }) => Number(key) === position);
    return Number(card?.value ?? 0);
  }
  getConfigById(position: number): CardRow | undefined {
    const id = this.getLocationAward(position);
    return id ? this.rowsOf('activityLuckilyCardConfig').find((row) => row.id === id) : undefined;
  }
  getIsDrawAward(id: number, activityId = this.activityId): boolean {
    return this.stateOf(activityId)?.locationAward.some(({ value }) => Number(value) === id) ?? false;
  }
  getAllAwardNum(activityId = this.activityId): number {
    return this.stateOf(activityId)?.locationAward.length ?? 0;
  }
  /** The number of the round, from 1 on. */
  get round(): number {
    return Math.max(1, this.stateOf()?.boutNum ?? 1);
  }
  /** The rare prizes that are still face down, equal ones together; the grand prize comes first. */
  getSurplusData(): { award: string; num: number }[] {
    const cards = this.rowsOf('activityLuckilyCardConfig');
    const grand = cards.find(({ id }) => id === this.getUltimateAward());
    const { number: board } = this.stateOf() ?? {};
    const rare = cards.filter(({ round, type }) => round === board && type === cardKind.rare);
    const left = new Map<string, number>();
    for (const { id, award } of grand ? [grand, ...rare] : rare) {
      if (!this.getIsDrawAward(id)) left.set(award, (left.get(award) ?? 0) + 1);
    }
    return [...left].map(([award, num]) => ({ award, num }));
  }

  // ---- the grand prize

  /** 0 until one is chosen for this round. */
  getUltimateAward(activityId = this.activityId): number {
    return Number(this.stateOf(activityId)?.ultimateAward) || 0;
  }
  getUltimateAwardRecord(id: number): boolean {
    return isClaimed(this.stateOf()?.ultimateAwardRecord, id);
  }
  /** In the first rounds each grand prize can be won once, and some are offered from a later round on. */
  getMaxAwardData(): PrizeOption[] {
    const isLimited = this.round <= numberSetting('luckily_pro_round_num');
    const grand = this.rowsOf('activityLuckilyCardConfig').filter(({ type }) => type === cardKind.grand);
    return grand.map(({ id, award, round }) => {
      const isWon = isLimited && id !== this.getUltimateAward() && this.getUltimateAwardRecord(id);
      const lock = round > this.round ? fillIn(T.LUCKYCARD_FROM_ROUND, [round]) : isWon ? T.LUCKYCARD_WON : undefined;
      return { id, award, lock };
    });
  }
  /** The round's grand prize was found, so the next round can begin. */
  getNextBtn(activityId = this.activityId): boolean {
    const grand = this.getUltimateAward(activityId);
    return grand > 0 && this.getIsDrawAward(grand, activityId);
  }
  saveMaxAward(awardId: number): void {
    if (!awardId || awardId === this.getUltimateAward() || this.getNextBtn()) return;
    SocketControl.send(CHOOSE, { activityNum: this.activityId ?? 0, awardId }, this.saveMaxCall, this);
  }
  saveMaxCall(_: Replies[typeof CHOOSE], { activityNum, awardId }: Requests[typeof CHOOSE]): void {
    this.setState(activityNum, { ultimateAward: String(awardId) });
    Message.send(MsgCMD.LUCKY_CARD_GETMSG);
  }

  nextRound(): void {
    if (!this.getNextBtn()) TipsControl.show(T.LUCKYCARD_NOT_FOUND);
    else SocketControl.send(NEXT_ROUND, { activityNum: this.activityId ?? 0 }, this.nextRoundCall, this);
  }
  nextRoundCall(reply: Replies[typeof NEXT_ROUND], { activityNum }: About): void {
    const { boutNum, number, ultimateAwardRecord, luckyCardNum } = reply;
    const fresh = { locationAward: [], ultimateAward: '0' };
    this.setState(activityNum, { boutNum, number, ultimateAwardRecord, luckyCardNum, ...fresh });
    Message.send(MsgCMD.LUCKY_CARD_GETMSG);
    Message.send(MsgCMD.GOOD_NUM_REFRESH, -1);
  }

  // ---- turning cards

  /** Turns one card, for an item or else for ingots. */
  cardFlop(position: number): void {
    if (this.getLocationAward(position)) Message.send(MsgCMD.LUCKY_CARD_FLOP);
    else if (this.hasEnded() || !this.#hasGrandPrize()) return;
    else if (canPay(flipCost())) this.luckCardGold(costKind.item, [position]);
    else if (this.addGoldPanel(position)) checkCost(flipCost(), { tip: tip.tooFew });
  }
  /** Turns as many cards as the items pay for, from the first position on, and none for ingots. */
  autoCardFlop(): void {
    if (this.getAllAwardNum() >= CARDS) {
      TipsControl.showById(tip.allTurned);
      return;
    }
    if (this.hasEnded() || !this.#hasGrandPrize() || !checkCost(flipCost(), { tip: tip.tooFew })) return;
    const faceDown = Array.from({ length: CARDS }, (_, i) => i + 1).filter((it) => !this.getLocationAward(it));
    this.luckCardGold(costKind.item, faceDown.slice(0, timesPayable(flipCost())));
  }
  #hasGrandPrize(): boolean {
    if (this.getUltimateAward()) return true;
    TipsControl.showById(tip.noGrandPrize);
    getInstance('ViewControl').addSmallPanel(makeView('LuckyCardAwardPanel'));
    return false;
  }

  /** Flips for ingots that are left today. */
  getMoneyNum(): number {
    return Math.max(0, numberSetting('luckily_pro_num') - (this.stateOf()?.count ?? 0));
  }
  get #discounted(): number {
    return Math.max(0, numberSetting('luckily_pro_dis_num') - (this.stateOf()?.discount ?? 0));
  }
  /** Asks whether to turn a card for ingots. Returns true if the player can't: no flips or too few ingots are left. */
  addGoldPanel(position: number): boolean {
    const price = () => textSetting(this.#discounted ? 'luckily_pro_dis_cost' : 'luckily_pro_cost');
    if (!this.getMoneyNum() || !canPay(price())) return true;
    const discounted = this.#discounted;
    const amount = costItems(price())[0]?.num ?? 0;
    const [words, left] = discounted
      ? [T.LUCKYCARD_AT_DISCOUNT, discounted]
      : [T.LUCKYCARD_FOR_INGOTS, this.getMoneyNum()];
    ask({
      text: fillIn(words, [amount, left]),
      yes: atThisPrice(price, () => this.luckCardGold(costKind.ingots, [position])),
    });
    return false;
  }

  luckCardGold(costType: number, positions: readonly number[]): void {
    const request = { activityNum: this.activityId ?? 0, costType, location: positions.join('#') };
    SocketControl.send(FLOP, request, this.cardFlopCall, this);
  }
  cardFlopCall(reply: Replies[typeof FLOP], { activityNum, location }: Requests[typeof FLOP]): void {
    const { count, discount, locationAward, ultimateAwardRecord, cost, award } = reply;
    this.setState(activityNum, { count, discount, locationAward, ultimateAwardRecord });
    MaterilDataManager.sub(cost, USEIngotMsg.LUCKCARD_SUB);
    MaterilDataManager.add(award, USEIngotMsg.LUCKCARD_ADD);
    getInstance('LuckyCardGiftService').addNum(idsIn(location).length);
    Message.send(MsgCMD.LUCKY_CARD_FLOP);
  }

  // ---- red dots

  /** A card can be turned, the next round can begin, or a gift for turned cards waits. */
  override redHandler(activityId = this.activityId): boolean {
    const hasCards = this.getAllAwardNum(activityId) < CARDS;
    const canGoOn = hasCards ? canPay(flipCost()) : this.getNextBtn(activityId);
    return canGoOn || getInstance('LuckyCardGiftService').getRedPoint();
  }
  /** Called when the gifts for turned cards have changed. */
  refreshAll(): void {
    for (const activityId of this.openIds()) this.refreshRed(activityId);
  }
}
register('LuckyCardService', LuckyCardService);
