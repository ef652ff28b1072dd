/*
 * Holds the merchant's current offer in one object and overwrites its fields when the server
 * replies or midnight comes, then tells the views by messages. Refreshes and purchases only send
 * requests; costs, awards and task progress are booked in the reply handlers. A refresh by hand
 * and a purchase by hand both ask the shared `Redeal` first, because a purchase names only a slot
 * and the goods in it may be changing. The reply to a refresh ends by starting the automatic
 * purchase, which picks ticked goods from the new offer and sends them as one order.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { heldCount } from '../../bag/items/holdings.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { checkCost, costItems, costWords } from '../../common/cost.ts';
import { ask } from '../../common/Question.ts';
import { Redeal } from '../../common/Redeal.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { AutoMarks } from './AutoMarks.ts';
import { COPPER, INGOT, planPurchase } from './autoBuying.ts';

export interface MerchantGoods extends Readonly<Row<'storeMysticalConfig'>> {
  /** The slot of the goods, which a purchase names. */
  buyId: number;
}

export const MERCHANT_FEATURE = 3;
const MSG = 30401;
const BUY = 30402;
const REFRESH = 30403;
const RECOVERY = 30404;
const [FREE, PAID] = [1, 2];
/** The type of `vipAuthorityConfig` that caps a day's refreshes. */
const VIP_REFRESHES = 6;
/** The number of the merchant's goods in the tasks of the treasure lottery and the jigsaw. */
const GOODS_TASK = 11;
const TICK_SECONDS = 60;

const settings = () => getInstance('GameConfigControl');
const heldOf = (currencyId: number): number => heldCount(currencyId, itemType.currency);

/** The wandering merchant: a small offer that the server deals, and deals anew on request. */
export class MysteryStoreService {
  /** Whether the player wants no question before a purchase, until the next login. */
  isBuyTip = false;
  #marks: AutoMarks | undefined;
  /**
   * The callback asks for the whole offer again. Its reply arrives in `getMsgCall`, which tells
   * the `Redeal` that the goods are known before it stores them.
   */
  readonly #redeal = new Redeal(REFRESH, (gaveUp) => SocketControl.fetch(MSG, this.getMsgCall, this, null, gaveUp));
  /**
   * `recoverTime` is in milliseconds on the clock of `TimeUtil.now()`. At 0 no recovery is
   * awaited, so `upDate` sends nothing.
   */
  #offer = { flushNum: 0, recoverTime: 0, alreadyFlushNum: 0, storeCommodity: '', buyMsg: '' };

  constructor() {
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
    TimeUtil.addTimer(this, TICK_SECONDS);
  }

  /**
   * The ticks are stored under the player's id, so they are read at the first use and not in the
   * constructor.
   */
  get marks(): AutoMarks {
    this.#marks ??= new AutoMarks(getInstance('UserDataModel').user_id);
    return this.#marks;
  }

  getMsgCall(offer: Replies[1000223]): void {
    this.#redeal.told();
    this.#update(offer);
  }
  /**
   * Midnight resets only the count of today's refreshes. The goods, the bought slots and the free
   * refreshes stay as they are.
   */
  zeroRefresh(): void {
    this.#update({ alreadyFlushNum: 0 });
  }
  /**
   * Merges the given fields, so a reply that carries only some of them leaves the others
   * unchanged.
   */
  #update(fields: Partial<Replies[1000223]>): void {
    Object.assign(this.#offer, fields);
    Message.send(MsgCMD.MYSTERYSTORE_MSG);
    getInstance('PanelControl').refreshRed();
  }

  getArr(): MerchantGoods[] {
    // Each entry is a slot and a table id: "3:12#4:7" puts row 12 in slot 3 and row 7 in slot 4.
    // An id without a row is left out.
    return ParseData(this.#offer.storeCommodity).flatMap(([buyId = 0, id = 0]) => {
      const row = Table.get('storeMysticalConfig', id);
      return row ? [{ ...row, buyId }] : [];
    });
  }
  /**
   * Looks for the slot, not the table id, so the same goods in two slots are bought separately.
   */
  isBuyById(buyId: number): boolean {
    return idsIn(this.#offer.buyMsg).includes(buyId);
  }

  // ---- refreshes

  getFreeNum(): number {
    return this.#offer.flushNum;
  }
  getFreeMax(): number {
    return settings().getValToNum('renovate_max');
  }
  isFree(): boolean {
    return this.getFreeNum() > 0;
  }
  /** The cost of the next refresh; "": free. */
  getCostStr(): string {
    return this.isFree() ? '' : settings().getVal('renovate_cost');
  }
  /** How many refreshes the VIP level allows today; undefined if the table sets no limit. */
  getDayCap(): { left: number; most: number } | undefined {
    const [row] = Table.findArrByObj('vipAuthorityConfig', {
      lv: getInstance('UserDataModel').vip,
      type: VIP_REFRESHES,
    });
    // With a cap of 10 and 4 refreshes done, 6 are left. A count above the cap, as after a change
    // of the level, gives 0 and not a negative number.
    return row ? { left: Math.max(0, row.num - this.#offer.alreadyFlushNum), most: row.num } : undefined;
  }
  /** Whether the player has as many free refreshes as he can hold, and may still refresh today. */
  getRed(): boolean {
    const isOpen = getInstance('OpenService').isCanOpen(MERCHANT_FEATURE, false);
    return isOpen && this.getFreeNum() >= this.getFreeMax() && (this.getDayCap()?.left ?? 0) > 0;
  }
  /** The time until the next free refresh. */
  getTimeLab(): string {
    return time(Math.max(0, this.#secondsToRecovery()) * 1000);
  }
  #secondsToRecovery(): number {
    // Rounds up, so half a second after the time the result is still 0 and not negative. `upDate`
    // therefore asks only once a full second has passed.
    return Math.ceil((this.#offer.recoverTime - TimeUtil.now()) / 1000);
  }
  /** Asks for a free refresh that is due: each minute for the red dot, and each second while the view is open. */
  upDate(): void {
    // `recoverTime` stays in the past until a reply moves it, so the request is repeated at each
    // tick until then.
    const isDue = this.#offer.recoverTime > 0 && this.#secondsToRecovery() < 0;
    if (isDue) SocketControl.send(RECOVERY, {}, this.#update, this);
  }

  refresh(): void {
    if (!this.#redeal.mayRefresh()) return;
    // Without a cap the left side is undefined, which isn't 0, so the refresh goes on to the check
    // of its cost.
    if (this.getDayCap()?.left === 0) TipsControl.show(T.MYSTERYSTORE);
    else if (checkCost(this.getCostStr(), { sources: false })) {
      // The type is sent along because `refreshCall` gets the request back and decides by it
      // whether `recoverTime` applies.
      const type = this.isFree() ? FREE : PAID;
      SocketControl.send(REFRESH, { type }, this.refreshCall, this, this.#redeal.failed);
    }
  }
  refreshCall({ cost, recoverTime, ...dealt }: Replies[typeof REFRESH], { type }: Requests[typeof REFRESH]): void {
    this.#redeal.told();
    // The bought slots belong to the old goods and are cleared with them. After a paid refresh the
    // last argument is `false`, which `Object.assign` ignores, so the running countdown is kept.
    Object.assign(this.#offer, dealt, { buyMsg: '' }, type === FREE && { recoverTime });
    if (cost) MaterilDataManager.sub(cost, USEIngotMsg.MYSTERYSTORE_REFRESH);
    Message.send(MsgCMD.MYSTERYSTORE_REFRESH);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.YUNYOUSHOP_UPDATA, 1);
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.YUNYOUSHOP_UPDATA, 1);
    getInstance('PanelControl').refreshRed();
    // Comes last, because the plan needs the new goods, the cleared slots and the holdings after
    // the cost of the refresh.
    this.autoBuy();
  }

  // ---- buying

  buy({ buyId, id, cost, award }: MerchantGoods): void {
    if (!checkCost(cost)) return;
    // Runs only after the player's answer. A refresh may have begun while the question was open,
    // so the `Redeal` is asked here and not before the question.
    const order = () => {
      if (!this.#redeal.mayBuy()) return;
      // The goods may have changed while the player was being asked.
      const isThere = this.getArr().some((goods) => goods.buyId === buyId && goods.id === id);
      const fields = { commodityId: String(buyId), ybNum: 0, tbNum: 0 };
      if (isThere) SocketControl.send(BUY, fields, this.buyCall, this, this.#redeal.failed);
      else TipsControl.show(T.SHOP_RESTOCKED);
    };
    // In this step of the guide the order goes out without a question. `buyCall` then ends the
    // step.
    if (getInstance('PlotGuideService').getGuidIndex() === GuideCMD.GUID1006) {
      order();
      return;
    }
    const name = costItems(award)[0]?.name ?? '';
    // Lets the question read and write `isBuyTip` of this service, so the choice holds for later
    // purchases too.
    const dontAskAgain = { get: () => this.isBuyTip, set: (isBuyTip: boolean) => Object.assign(this, { isBuyTip }) };
    ask({ text: fillIn(T.MYSTERYSTORE_ASK, [costWords(cost), name]), yes: order, dontAskAgain });
  }
  buyCall(reply: Replies[typeof BUY]): void {
    this.#bought(reply, 1);
    getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1006, trigger.guideOver);
  }

  autoBuy(): void {
    if (!this.marks.isAuto) return;
    // Ticks go by table id and so outlast a refresh, while bought goods go by slot and count only
    // for the present offer.
    const wanted = this.getArr().filter(({ id, buyId }) => this.marks.isAutoVoid(id) && !this.isBuyById(buyId));
    // Goods that are too dear are skipped, not the end of the plan: 100 ingots and prices of 60,
    // 50 and 30 buy the first and third for 90.
    const { slots, ybNum, tbNum } = planPurchase(wanted, heldOf(INGOT), heldOf(COPPER));
    if (slots.length) SocketControl.send(BUY, { commodityId: slots.join('#'), ybNum, tbNum }, this.autoBuyCall, this);
  }
  /**
   * The request comes back with the reply. Its slots give the number of goods, and its totals of
   * ingots and copper go to the receipt.
   */
  autoBuyCall(reply: Replies[typeof BUY], { commodityId, ybNum, tbNum }: Requests[typeof BUY]): void {
    this.#bought(reply, idsIn(commodityId).length, SILENT);
    getInstance('ViewControl').addSmallPanel(makeView('MSGongXiUi', { award: reply.award, ybNum, tbNum }));
  }

  #bought({ cost, award, buyMsg }: Replies[typeof BUY], count: number, showMode?: number): void {
    // The reply brings the whole list of bought slots, so it replaces the old one. This comes
    // before the message, on which the view redraws.
    this.#offer.buyMsg = buyMsg;
    MaterilDataManager.sub(cost, USEIngotMsg.MYSTERYSTORE_BUY);
    MaterilDataManager.add(award, USEIngotMsg.MYSTERYSTORE_BUY, showMode);
    getInstance('ActivTreasureService').setTsakSpeed(GOODS_TASK, count);
    getInstance('LeXiangPinTuService').setTsakSpeed(GOODS_TASK, count);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.YUNYOU_COUNT, 1);
    Message.send(MsgCMD.MYSTERYSTORE_BUY);
  }
}
register('MysteryStoreService', MysteryStoreService);
