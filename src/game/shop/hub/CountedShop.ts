import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { IdNumIntInfo, Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../common/cost.ts';
import { takePack } from '../../common/packs.ts';
import {
  buysLeft,
  type Commodity,
  hasRedGoods,
  isFreeToTake,
  type Shopkeeper,
  type ShopPair,
  shopOf,
} from './shops.ts';

const SHOP_MSG = 31312;
const SHOP_BUY = 31313;

/**
 * Base of the shops that sell the rows of a table and count what was bought. A shop with requests of its own overrides
 * `load` and `requestPurchase`.
 */
export abstract class CountedShop implements Shopkeeper {
  readonly told = new Freshness();
  readonly #pair: ShopPair;
  #bought = new Map<number, number>();

  constructor(type: number, id: number) {
    this.#pair = { type, id };
  }

  abstract goods(): readonly Commodity[];

  load(done: () => void): void {
    const { type: shopType, id: shopId } = this.#pair;
    const take = (state: Replies[typeof SHOP_MSG]): void => {
      this.takeState(state);
      done();
    };
    SocketControl.fetch(SHOP_MSG, take, this, { shopType, shopId }, () => this.notLoaded(done));
  }
  /** The counts couldn't be loaded. The known ones may be of yesterday, so they are asked for again next time. */
  protected notLoaded(done: () => void): void {
    this.told.forget();
    done();
  }
  takeState({ bought }: { bought: readonly IdNumIntInfo[]; progress?: number }): void {
    this.#bought = new Map(bought.map(({ id, num }) => [id, num]));
    this.told.renew();
  }

  boughtOf(commodityId: number): number {
    return this.#bought.get(commodityId) ?? 0;
  }
  setBuyNum(commodityId: number, count: number): void {
    this.#bought.set(commodityId, this.boughtOf(commodityId) + count);
  }

  buy(commodityId: number, count: number): void {
    const commodity = this.goods().find(({ id }) => id === commodityId);
    if (!commodity) return;
    if (commodity.lock) TipsControl.show(commodity.lock.words);
    else if (count > buysLeft(this, commodity)) TipsControl.show(T.SHOP_NO_BUY_NUM);
    else if (checkCost(commodity.cost, { times: count })) this.requestPurchase(commodityId, count);
  }
  /** Sends the purchase. The reply's handler has to call `bought`, and `notBought` has to handle errors. */
  protected requestPurchase(commodityId: number, num: number): void {
    const { type: shopType, id: shopId } = this.#pair;
    const bought = (reply: Replies[typeof SHOP_BUY]) => this.bought(reply, commodityId, num);
    SocketControl.send(SHOP_BUY, { shopType, shopId, commodityId, num }, bought, this, this.notBought);
  }
  /** A purchase has failed. The counts are loaded again: they may have been of yesterday, or the purchase was made. */
  protected readonly notBought = (reason: string): void => {
    TipsControl.show(reason, true);
    const shop = shopOf(this.#pair);
    if (shop && !SocketControl.isClose) getInstance('ShopService').reload(shop);
  };
  protected bought(deal: { award: string; cost: string }, commodityId: number, count: number): void {
    this.setBuyNum(commodityId, count);
    takePack(deal, USEIngotMsg.ARENA_SHOP_ADD, USEIngotMsg.ARENA_SHOP_SUB);
    Message.send(MsgCMD.SHOP_BUY_SUCCESS, commodityId);
    Message.send(MsgCMD.RUSH_PROP_RED);
  }

  /** Goods that are free have a red dot. */
  getOneRed(commodity: Commodity): boolean {
    return isFreeToTake(this, commodity);
  }
  getRedPoint(): boolean {
    return hasRedGoods(this);
  }
}
