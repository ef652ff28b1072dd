import { deploy, SDKSource } from '../../core/deploy.ts';
import { MsgCMD } from '../../core/events.ts';
import { hooks } from '../../core/hooks.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { getKeyByServiceKey, getKeyByTime, getTimeByKey } from '../../core/timeFormats.ts';
import { getSDK } from '../../login/channel/getSDK.ts';
import { PayMode } from '../../login/channel/payMode.ts';
import type { Replies, Requests, UserOrdersInfo } from '../../schema/types.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { bookFor } from '../activity/stateItems.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import {
  giftTypes,
  ingotBonus,
  OrderType,
  type PriceTier,
  tellCounters,
  tellFollowers,
  tellSellers,
} from '../common/orders.ts';
import { GiftCounts } from './GiftCounts.ts';
import { addVipExp } from './vipExp.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    /** The completed order; undefined after a purchase of vouchers. */
    TOP_UP_OK: UserOrdersInfo | undefined;
  }
}

const BUY_IDGOT = 31506;
const VIP_MAIL = { id: -3, title: '92' } as const;
const EDITIONS_WITH_VIP_MAIL: readonly SDKSource[] = [SDKSource.WEB, SDKSource.QQ_MIN_GAME, SDKSource.QQ_XINYUEAPP];

type Wanted = [config: PriceTier | null, activityNum: number, type: number, id: number, incidentId: number];
type OrderRequest = Requests[typeof BUY_IDGOT] & { payReplace: PayMode };

/**
 * Every purchase for money, and the record of what was paid. Only the server's pushes grant anything. Nobody reports a
 * payment that the player gives up, so an open order locks nothing.
 */
export class Pay {
  /** The ingot tiers whose double award is used up. */
  firstCharge: number[] = [];
  /** The real money paid; orders paid with vouchers don't add to it. */
  paySum = 0;
  /** The amount paid on each day, by day key. */
  readonly #paidByDay = new Map<number, number>();
  readonly #gifts = new GiftCounts();

  // ---- ordering

  /** Starts a purchase. `id` is the row that is bought, `topUpId` its price tier. */
  recharge(id: number, type: OrderType, topUpId: number, activityId = 0): void {
    this.tokensHandle(Table.get('topUpConfig', topUpId), activityId, type, id, 0);
  }

  /** Offers to pay with vouchers when they cover the price. */
  tokensHandle(...wanted: Wanted): void {
    const [config, activityNum, type, id] = wanted;
    const order = (mode: PayMode) => this.tokensHandleCall(...wanted, mode);
    const refusal = hooks.refusal({ activityNum });
    if (refusal) TipsControl.show(refusal);
    // The answer to an earlier order may still spend the vouchers, or open the channel's payment sheet.
    else if (SocketControl.mayStillAnswer(BUY_IDGOT)) TipsControl.show(T.PAY_ORDERING);
    else if (config && type !== OrderType.vouchers && hasVouchers(config.price)) {
      getInstance('ViewControl').addSmallPanel(makeView('TokensPanel', { price: config.price, type, id, order }));
    } else order(PayMode.channel);
  }

  tokensHandleCall(...[config, activityNum, type, awardId, incidentId, mode]: [...Wanted, payReplace?: PayMode]): void {
    const payReplace = mode ?? PayMode.vouchersFirst;
    const send = (data: string) => {
      const request = { activityNum, type, awardId, incidentId, data, payReplace };
      SocketControl.send(BUY_IDGOT, request, this.rechargeCall, this);
    };
    if (!config) TipsControl.show(T.PAY_NO_PRICE);
    else if (!getSDK().showPay(config, send, payReplace)) TipsControl.show(T.PAY_UNAVAILABLE);
  }

  /** What vouchers have paid for, the channel must not charge again. */
  rechargeCall(reply: Replies[typeof BUY_IDGOT], { payReplace }: OrderRequest): void {
    if (payReplace === PayMode.vouchers) return;
    if (reply.payMsg) getSDK().pay(reply);
    else if (payReplace === PayMode.channel) TipsControl.show(T.PAY_UNAVAILABLE);
  }

  // ---- completed purchases

  /** Waits for the second package, because its features also sell for money and count what is paid. */
  succeededCall(reply: Replies[888888]): void {
    getInstance('PublicGame2Fun').whenThere(() => this.#succeeded(reply));
  }
  #succeeded({ cost, award, order }: Replies[888888]): void {
    bookFor(order?.activityNum, () => {
      MaterilDataManager.sub(cost, USEIngotMsg.RECHARGE_SUB);
      MaterilDataManager.add(award, USEIngotMsg.RECHARGE_ADD);
    });
    if (!order) {
      console.warn('A payment has succeeded, but names no order');
      return;
    }
    order.ordersStatus = 1;
    this.#handOver(order);
    const tier = Table.get('topUpConfig', order.propsId);
    if (tier) {
      addVipExp(tier);
      tellCounters(tier);
    }
    tellFollowers();
    getInstance('PanelControl').refreshRed();
    getInstance('ActivityControl').refreshRed(ActivityCMD.VIP);
    this.sendVipMail();
    Message.send(MsgCMD.TOP_UP_OK, order);
  }
  #handOver(order: UserOrdersInfo): void {
    if (giftTypes.has(order.ordersType)) this.setGiftBuyNum(order.ordersType, 1, order.activityNum);
    tellSellers(order);
    if (order.ordersType !== OrderType.ingots) return;
    this.firstCharge.push(Number(order.orsersExtra));
    this.isRushDouble();
  }

  /** Vouchers were bought. Only `paySum` counts their price now; all else counts it when they are spent. */
  dijinquanCall({ award, djqId }: Replies[88888888]): void {
    MaterilDataManager.add(award, USEIngotMsg.DIJINQUAN_BUY);
    const pack = Table.get('topUpDjqConfig', djqId);
    this.paySum += (pack && Table.get('topUpConfig', pack.topUpId)?.price) ?? 0;
    getInstance('WuXianChouKaService').djqViewShow(djqId);
  }

  // ---- double awards

  takeFirstCharge({ firstChargeMsg }: Replies[1100133]): void {
    this.firstCharge = firstChargeMsg;
    this.isRushDouble();
    Message.send(MsgCMD.INGOT_BONUS);
  }
  /** Once every ingot tier has paid double, all of them pay double once more. */
  isRushDouble(): void {
    const tiers = Table.findArrByObj('topUpIdgotConfig', { type: ingotBonus.once });
    if (tiers.length && tiers.every(({ id }) => this.firstCharge.includes(id))) this.firstCharge = [];
  }

  // ---- amounts paid

  getPaySum({ paySum }: Replies[1000390]): void {
    this.paySum = paySum;
  }
  call1000388({ msg, sign }: Replies[1000388]): void {
    for (const { key, value } of msg) this.#paidByDay.set(getKeyByServiceKey(key), value);
    if (!sign) return;
    getInstance('PanelControl').refreshRed();
    Message.send(MsgCMD.VIP_MSG);
    this.sendVipMail();
  }
  addPaidToday(price: number): void {
    this.#paidByDay.set(getKeyByTime(TimeUtil.now()), this.getPayNum() + price);
  }
  /** The amount paid today. */
  getPayNum(): number {
    return this.#paidByDay.get(getKeyByTime(TimeUtil.now())) ?? 0;
  }
  getPayTotalNum(): number {
    return this.#paidOn(() => true);
  }
  /** 1 on the day of the first payment, 2 on the next day; also 1 if nothing was paid yet. */
  getDayOfPaying(): number {
    const days = [...this.#paidByDay].flatMap(([day, amount]) => (amount > 0 ? day : []));
    return days.length ? TimeUtil.getDayByTime(getTimeByKey(Math.min(...days))) : 1;
  }
  /** Paid from the day of one moment to the day of another, both included. */
  getNumByTime(startTime: number, overTime: number): number {
    const [first, last] = [getKeyByTime(startTime), getKeyByTime(overTime)];
    return this.#paidOn((day) => first <= day && day <= last);
  }
  #paidOn(counts: (day: number) => boolean): number {
    return [...this.#paidByDay].reduce((sum, [day, amount]) => (counts(day) ? sum + amount : sum), 0);
  }

  /** Players who have paid enough get a mail from the VIP support. The mailbox takes it only once. */
  sendVipMail(): void {
    const { moneyNum } = getSDK();
    if (!moneyNum || moneyNum > this.getPayTotalNum() || !EDITIONS_WITH_VIP_MAIL.includes(deploy.source)) return;
    getInstance('MailService').addCodMail(VIP_MAIL.id, VIP_MAIL.title);
  }

  // ---- gifts

  call1000389(push: Replies[1000389]): void {
    this.#gifts.take(push);
  }
  setGiftBuyNum(type: number, num: number, activityId = 0): void {
    this.#gifts.add(type, num, activityId);
  }
  /** Purchases of a kind of gift in the activity's present run; without an activity, those in all activities. */
  getGiftBuyNum(type: number, activityId?: number): number {
    const run = activityId ? getInstance('AllActivityService').getLastMsg(activityId) : undefined;
    return this.#gifts.count(type, activityId, run?.startTime);
  }
}
register('Pay', Pay);

const hasVouchers = (price: number): boolean => {
  const voucher = getInstance('UserDataModel').getTokenProp();
  return voucher !== undefined && voucher.myNum >= price;
};
