/*
 * Works out which gifts for money are on sale, how often they were bought and whether a group's
 * extra award can be claimed. Groups and gifts come from tables, purchases and claims from the
 * state of a run; they are combined afresh on each read. Purchases and claims replace part of that
 * state and then send a message, in this order, because listeners read the service again when the
 * message comes.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { countOf, withTextCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../../game/common/claimState.ts';
import { OrderType } from '../../../game/common/orders.ts';
import { buyPack, moneyWords, type Pack, packPrice, soldOutLast } from '../../../game/common/packs.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { fillIn } from '../../../ui/TipsControl.ts';

const FEATURE = 277;
/**
 * The literal also selects the types of the request and the reply in `recriveCall`.
 */
const RECRIVE = 33551;

export type GiftGroup = Readonly<Row<'purchaseTabConfig'>>;
/** A gift with the day of the run from which it is on sale. */
export interface DirectGift extends Pack {
  day: number;
}

/** Gifts for money, in groups. A player who has bought exactly those that a group names gets its extra award. */
export class PurchaseGiftService extends ActivityService<Replies[33550]> {
  /**
   * Holds the `giftGroup` number, not a position in the list.
   */
  readonly #state = playerData(() => ({ selectGroup: 1 }));

  constructor() {
    super(ActivityCMD.DIRECT_GIFT, 'PurchaseGiftUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.getMsg, this);
  }

  /** A new day may put further gifts on sale. */
  getMsg(): void {
    // Asks the server for nothing. `isGiftOpenByDay` reads the day anew on each call, so a redraw
    // is enough.
    Message.send(MsgCMD.PURCHASEGIFT_MSG);
  }

  // ---- groups

  get groups(): readonly GiftGroup[] {
    return Table.getAll('purchaseTabConfig');
  }
  get group(): GiftGroup | undefined {
    // A stored number that fits no group falls back to the first group. The result is undefined
    // just when the table is empty.
    return this.groups.find(({ giftGroup }) => giftGroup === this.#state.selectGroup) ?? this.groups[0];
  }
  selectGroup({ giftGroup }: GiftGroup): void {
    this.#state.selectGroup = giftGroup;
    Message.send(MsgCMD.PURCHASEGIFT_GROUP);
  }

  // ---- gifts

  /** The gifts of a group, the sold-out ones last. */
  getGiftArr({ giftGroup }: GiftGroup, activityId = this.activityId): DirectGift[] {
    // Undefined while the run has no state; the gifts are listed all the same.
    const counts = this.stateOf(activityId)?.buyRecordMap;
    const gifts = Table.findArrByObj('purchaseGiftConfig', { giftGroup }).map(
      ({ id, day, topUpId, buyNum: limit, award }): DirectGift => {
        const bought = countOf(counts, id);
        const name = fillIn(T.PURCHASEGIFT_NAME, [moneyWords(topUpId)]);
        return { id, name, award, price: packPrice('', topUpId), limit, period: 'ever', bought, discount: 0, day };
      },
    );
    return soldOutLast(gifts);
  }
  /**
   * A gift stays on sale once its day has come. With `day` 3 it is closed on day 2 and open on
   * days 3 and 4.
   */
  isGiftOpenByDay({ day }: DirectGift): boolean {
    return this.getDay() >= day;
  }
  buy(gift: DirectGift): void {
    // A gift whose day has not come is ignored without a word. The callback is empty because the
    // count is raised in `buyOkHandler`.
    if (this.isGiftOpenByDay(gift)) buyPack(gift, OrderType.directGift, () => {}, this.activityId);
  }
  /**
   * The run is passed in rather than read from the page, so the purchase is booked to the run it
   * belongs to. Without a state for that run there is nothing to raise.
   */
  buyOkHandler(id: number, activityId: number): void {
    const { buyRecordMap } = this.stateOf(activityId) ?? {};
    if (!buyRecordMap) return;
    this.setState(activityId, { buyRecordMap: withTextCount(buyRecordMap, id, countOf(buyRecordMap, id) + 1) });
    Message.send(MsgCMD.PURCHASEGIFT_MSG);
  }

  // ---- the extra award

  /** How many of the gifts that the extra award needs are bought, and how many it needs. */
  progressOf(group: GiftGroup): [bought: number, needed: number] {
    const needed = ParseData1(group.unlockCondition);
    // Gifts outside the condition are not counted. If 1, 2 and 3 are needed and 1, 2 and 4 are
    // bought, the result is [2, 3].
    return [this.#boughtIn(group).filter((id) => needed.includes(id)).length, needed.length];
  }
  #boughtIn({ giftGroup }: GiftGroup, activityId = this.activityId): number[] {
    const counts = this.stateOf(activityId)?.buyRecordMap;
    const gifts = Table.findArrByObj('purchaseGiftConfig', { giftGroup });
    // Lists a gift once however often it was bought, which lets `extraStateOf` compare lengths.
    return gifts.map(({ id }) => id).filter((id) => countOf(counts, id) > 0);
  }
  extraStateOf(group: GiftGroup, activityId = this.activityId): ClaimState {
    const needed = ParseData1(group.unlockCondition);
    const bought = this.#boughtIn(group, activityId);
    // Equal length plus membership means the same set. With 1 and 2 needed, buying 1 and 2 fits;
    // buying 1, 2 and 3 does not, although `progressOf` then gives [2, 2]. An empty condition is
    // not met by any purchase.
    const isExact = needed.length > 0 && bought.length === needed.length && bought.every((id) => needed.includes(id));
    const claimed = this.stateOf(activityId)?.extraAwardRecordSet ?? [];
    // The record holds group numbers as text, hence the conversion before the search.
    return claimState(isExact, claimed.includes(String(group.giftGroup)));
  }
  claimExtra({ giftGroup }: GiftGroup): void {
    SocketControl.send(RECRIVE, { activityNum: this.activityId ?? 0, giftGroup }, this.recriveCall, this);
  }
  /**
   * The second argument is the request that was sent, so the claim is stored for the run it was
   * made in, even if the page has moved on to another. The reply's record replaces the old one
   * whole.
   */
  recriveCall(reply: Replies[typeof RECRIVE], { activityNum }: Requests[typeof RECRIVE]): void {
    MaterilDataManager.add(reply.award, USEIngotMsg.ZHIGOUHAILI_REC);
    this.setState(activityNum, { extraAwardRecordSet: reply.extraAwardRecordSet });
    Message.send(MsgCMD.PURCHASEGIFT_REC);
  }

  redGroup(group: GiftGroup, activityId = this.activityId): boolean {
    return this.extraStateOf(group, activityId) === 'claimable';
  }
  override redHandler(activityId = this.activityId): boolean {
    // Just a claimable extra award makes the activity red; a gift newly on sale does not.
    return this.isCanOpen() && this.groups.some((group) => this.redGroup(group, activityId));
  }
}
register('PurchaseGiftService', PurchaseGiftService);
