/*
 * Keeps the state of the discount cart and sends its requests: fetching the lists, changing the
 * cart and settling it. The server's lists of bought and ordered goods are the only source for
 * what is in the cart, so nothing moves until a reply has gone through setState, after which a
 * message tells the views. Which page is open and which were seen is client state, kept apart from
 * those lists. Most methods fall back to the type of the selected page, so turning a page changes
 * what they answer. Prices come from the cart's goods and the page's thresholds through priceOf.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { countOf } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { costItems } from '../../../game/common/cost.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { priceOf } from './price.ts';

/**
 * Adds the payload type of this message to the shared event map, so that the ids sent with it are
 * checked as a string.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    /** The ids of the goods that were added, joined by ":". */
    SUBTRACTIONDISCOUNTS_UPLIST_TOUCH_ADD: string;
  }
}

const FEATURE = 266;
const GET_MSG = 33553;
const CHANGE = 33554;
const SETTLE = 33555;
const tip = {
  bought: 277,
  inCart: 279,
  removed: 280,
  cartEmpty: 281,
  nothingToSettle: 282,
  pageBought: 283,
  nothingToAdd: 284,
} as const;

export const change = { add: 1, remove: 2 } as const;
/** How goods were added: by the button for all goods, or by a tap on a card. */
export const source = { all: 1, card: 2 } as const;

export type CartGoods = Readonly<Row<'activityMjAwardConfig'>>;
export type Threshold = Readonly<Row<'activityMjDiscountsConfig'>>;

/** The pages of a run, as the player has left them. */
interface Pages {
  selected: number;
  /** Whether the last change went to the right. */
  isRight: boolean;
  /** The types of the pages that were shown. */
  seen: number[];
}

/** Goods on several pages, which are put into a cart. The more a page's cart costs, the more is taken off its price. */
export class ActivitySubtractionDiscountsService extends ActivityService<Replies[typeof GET_MSG]> {
  /**
   * Remembered pages by run, filled by #pages the first time a run is asked for.
   */
  readonly #runs = playerData(() => ({ pages: {} as Record<string, Pages> }));

  constructor() {
    super(ActivityCMD.SUBTRACTION_DISCOUNTS, 'ActivitySubtractionDiscounts', FEATURE);
  }

  getMsg(): void {
    SocketControl.fetch(GET_MSG, this.getMsgCall, this, { activityNum: this.activityId ?? 0 });
  }
  getMsgCall({ buyRecordSet, detailedList }: Replies[typeof GET_MSG], { activityNum }: Requests[typeof GET_MSG]): void {
    // The run is taken from the request and not from the current activityId, so a late reply still
    // lands in the run it was asked for.
    this.setState(activityNum, { buyRecordSet, detailedList });
    Message.send(MsgCMD.SUBTRACTIONDISCOUNTS_GETMSG);
  }

  // ---- pages

  getTypeArr(activityId = this.activityId): number[] {
    // The Set keeps the order of first appearance, so pages follow the order of the threshold
    // rows. A page index is a position in this array, while a type is the value found there.
    return [...new Set(this.rowsOf('activityMjDiscountsConfig', activityId).map(({ type }) => type))];
  }
  /** The pages of a run. The first one that opens has goods left to buy, unless all are sold out. */
  #pages(activityId = this.activityId): Pages {
    // The start time is part of the key, so a later run of the same activity begins with fresh
    // pages instead of the old selection.
    const key = `${activityId}:${this.runOf(activityId)?.startTime}`;
    const known = this.#runs.pages[key];
    if (known) return known;
    const types = this.getTypeArr(activityId);
    const open = types.findIndex((type) => !this.#isPageBought(type, activityId));
    // findIndex gives -1 when all pages are sold out, and the first page opens then.
    const selected = Math.max(0, open);
    // The page that opens counts as seen at once. The slice gives an empty list when the run has
    // no pages, where indexing would put undefined into it.
    const pages = { selected, isRight: false, seen: types.slice(selected, selected + 1) };
    this.#runs.pages[key] = pages;
    return pages;
  }
  getSelectTypeIndex(): number {
    return this.#pages().selected;
  }
  get isRight(): boolean {
    return this.#pages().isRight;
  }
  /**
   * An index without a page gives type 0.
   */
  getType(index = this.getSelectTypeIndex()): number {
    return this.getTypeArr()[index] ?? 0;
  }
  setSelectIndex(index: number, isRight: boolean): void {
    const pages = this.#pages();
    Object.assign(pages, { selected: index, isRight });
    // This must follow the assignment above, because getType reads the new selection. Types may
    // repeat in the list, which does no harm since it is only searched.
    pages.seen.push(this.getType());
    this.refreshRed();
    Message.send(MsgCMD.SUBTRACTIONDISCOUNTS_REFRESH);
  }
  /** Turns one page to the left (0) or to the right (1), if there is one. */
  setSelectTypeIndex(direction: number): void {
    // Every direction other than 1 turns to the left.
    const index = this.getSelectTypeIndex() + (direction === 1 ? 1 : -1);
    // The test is for an existing position: with three pages 0 to 2 pass, while -1 and 3 leave the
    // selection as it is and send no message.
    if (index in this.getTypeArr()) this.setSelectIndex(index, direction === 1);
  }
  /** The red dot shows until the player has seen every page with goods left to buy. */
  override redHandler(activityId = this.activityId): boolean {
    const { seen } = this.#pages(activityId);
    return this.getTypeArr(activityId).some((type) => !seen.includes(type) && !this.#isPageBought(type, activityId));
  }

  // ---- goods

  getAwardArr(type = this.getType(), activityId = this.activityId): CartGoods[] {
    return this.rowsOf('activityMjAwardConfig', activityId).filter((row) => row.type === type);
  }
  getIsBuy(id: number, activityId = this.activityId): boolean {
    // The count stored for bought goods is the time of purchase, as getRecordArr shows, so
    // anything above 0 means bought.
    return countOf(this.stateOf(activityId)?.buyRecordSet, id) > 0;
  }
  getIsOrder(id: number): boolean {
    // Being listed is enough here, whatever count the entry has. Before the state has come,
    // nothing is in the cart.
    return this.stateOf()?.detailedList.some(({ key }) => Number(key) === id) ?? false;
  }
  getIsBuyOver(goods = this.getAwardArr()): boolean {
    // An empty list counts as bought out, because every holds for no goods.
    return goods.every(({ id }) => this.getIsBuy(id));
  }
  #isPageBought(type: number, activityId: number | undefined): boolean {
    // Passes the activity id on to both steps, unlike getIsBuyOver, so that redHandler can judge a
    // run other than the current one.
    return this.getAwardArr(type, activityId).every(({ id }) => this.getIsBuy(id, activityId));
  }
  /** The goods in a page's cart, the last added first. */
  getCart(type = this.getType()): CartGoods[] {
    // The count of an ordered entry serves as its place in time: the higher it is, the later the
    // goods were added.
    const added = (row: CartGoods): number => countOf(this.stateOf()?.detailedList, row.id);
    return this.getAwardArr(type)
      .filter(({ id }) => this.getIsOrder(id))
      .sort((a, b) => added(b) - added(a));
  }

  // ---- the cart

  upList(type: number, goods: string, from: number = source.all): void {
    // The order of the checks decides which tip the player gets. A removal goes out only if all
    // its ids are in the cart, and is otherwise dropped without a tip. For an addition, one bought
    // id refuses the whole list. Then the first id is looked up in the cart, which speaks for the
    // list because a card sends a single id and putAll leaves out ordered goods.
    const ids = ParseData1(goods, ':');
    if (type === change.remove) {
      if (ids.every((id) => this.getIsOrder(id))) this.#change(type, goods, from);
    } else if (ids.some((id) => this.getIsBuy(id))) TipsControl.showById(tip.bought);
    else if (goods && this.getIsOrder(ids[0] ?? 0)) TipsControl.showById(tip.inCart);
    else if (!goods) TipsControl.showById(tip.nothingToAdd);
    else this.#change(type, goods, from);
  }
  #change(type: number, goods: string, from: number): void {
    const request = { type, activityNum: this.activityId ?? 0, goods };
    // The request has no field for the source of the change, so this closure carries it to
    // upListCall.
    const changed = (reply: Replies[typeof CHANGE]): void => this.upListCall(reply, request, from);
    SocketControl.send(CHANGE, request, changed, this);
  }
  upListCall(
    { detailedList }: Replies[typeof CHANGE],
    { type, activityNum, goods }: Requests[typeof CHANGE],
    from: number,
  ): void {
    // The reply brings the whole cart list, which replaces the old one before any message is sent,
    // so listeners already read the new cart.
    this.setState(activityNum, { detailedList });
    TipsControl.showById(type === change.add ? tip.inCart : tip.removed);
    // Only a tap on a card sends the ids along. The other two messages carry nothing.
    if (type === change.remove) Message.send(MsgCMD.SUBTRACTIONDISCOUNTS_UPLIST_SUB);
    else if (from === source.all) Message.send(MsgCMD.SUBTRACTIONDISCOUNTS_UPLIST_ADD);
    else Message.send(MsgCMD.SUBTRACTIONDISCOUNTS_UPLIST_TOUCH_ADD, goods);
  }
  putAll(): void {
    // With goods 1 in the cart and 3 bought, a page of seven gives "2:4:5:6:7". If nothing is
    // left, the text is empty and upList answers with its own tip, while a page that is bought out
    // is caught before that.
    const left = this.getAwardArr().filter(({ id }) => !this.getIsBuy(id) && !this.getIsOrder(id));
    if (this.getIsBuyOver()) TipsControl.showById(tip.pageBought);
    else this.upList(change.add, left.map(({ id }) => id).join(':'));
  }

  // ---- settling

  getThresholds(type = this.getType()): Threshold[] {
    return this.rowsOf('activityMjDiscountsConfig').filter((row) => row.type === type);
  }
  /** The price of a page's cart, and the discount in it. */
  getPrice(type = this.getType()) {
    // Only the first thing in each cost counts towards the price. Goods whose cost gives no item
    // add 0.
    const prices = this.getCart(type).map(({ cost }) => costItems(cost)[0]?.num ?? 0);
    return priceOf(prices, this.getThresholds(type));
  }
  getTips(type = this.getType()): { myNum: number; costDiscount: number; costName: string } {
    // The currency of the page's first goods stands for the whole page, so comparing myNum with
    // the price relies on all goods of a page costing the same currency.
    const [goods] = this.getAwardArr(type);
    const [currency] = costItems(goods?.cost);
    return {
      myNum: currency?.myNum ?? 0,
      costDiscount: this.getPrice(type).price,
      costName: currency?.name ?? '',
    };
  }
  buy(type = this.getType()): void {
    // The price is that of the cart after the discount. An empty cart costs 0, so it passes the
    // check for money and reaches the tip about the empty cart.
    const { myNum, costDiscount, costName } = this.getTips(type);
    if (this.getIsBuyOver(this.getAwardArr(type))) TipsControl.showById(tip.nothingToSettle);
    else if (myNum < costDiscount) TipsControl.show(T.XIAOHAO + costName + T.BUZU);
    else if (!this.getCart(type).length) TipsControl.showById(tip.cartEmpty);
    else SocketControl.send(SETTLE, { type, activityNum: this.activityId ?? 0 }, this.buyCall, this);
  }
  buyCall(reply: Replies[typeof SETTLE], { activityNum }: Requests[typeof SETTLE]): void {
    const { award, cost, buyRecordSet, detailedList } = reply;
    // The reply may come without an award or a cost, and the bag is left alone for that part.
    if (award) MaterilDataManager.add(award, USEIngotMsg.SUBTRACTIONDISCOUNTS_ADD);
    if (cost) MaterilDataManager.sub(cost, USEIngotMsg.SUBTRACTIONDISCOUNTS_SUB);
    this.setState(activityNum, { buyRecordSet, detailedList });
    Message.send(MsgCMD.SUBTRACTIONDISCOUNTS_BUY);
  }

  /** What the player has bought, the newest first. */
  getRecordArr(): { time: number; readTime: string; name: string; num: number }[] {
    const bought = this.stateOf()?.buyRecordSet ?? [];
    const records = this.rowsOf('activityMjAwardConfig').flatMap(({ id, award }) => {
      // The count is the purchase time here. A time of 0 means not bought, and the empty array
      // makes flatMap drop that row.
      const time = countOf(bought, id);
      if (!time) return [];
      const [item] = costItems(award);
      return { time, readTime: alltime(time), name: item?.name ?? '', num: item?.num ?? 0 };
    });
    return records.sort((a, b) => b.time - a.time);
  }
}
register('ActivitySubtractionDiscountsService', ActivitySubtractionDiscountsService);
