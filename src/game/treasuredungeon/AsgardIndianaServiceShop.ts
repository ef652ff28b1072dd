import { MsgCMD } from '../../core/events.ts';
import { Freshness } from '../../core/Freshness.ts';
import { Message } from '../../core/Message.ts';
import { idsIn, ParseData, swichParm } from '../../core/parse.ts';
import { getInstance, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { PalaceStoreInfo, Replies, Requests, Row } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import { checkCost } from '../common/cost.ts';
import type { Plot } from './map.ts';

const SHOP = 201924;
const SHOPBUY = 201925;
const SHOPMSG = 201936;
const ZHAOHUANSHANGREN = 201951;

/** One of a merchant's goods, of which he sells one piece. */
export interface Goods extends PalaceStoreInfo {
  config: Readonly<Row<'palaceStoreConfig'>>;
}

/** Offers whose goods the tables don't know are left out. */
const readGoods = (offers: readonly PalaceStoreInfo[]): Goods[] =>
  offers.flatMap((offer) => {
    const config = Table.get('palaceStoreConfig', offer.commodityId);
    return config ? { ...offer, config } : [];
  });
const idOf = ({ config }: Goods): number => ParseData(config.award)[0]?.[0] ?? 0;

/** The merchants of the treasure dungeon, and all that they have shown in this round. */
export class AsgardIndianaServiceShop {
  /** The goods of all merchants whom the player has visited in this round. */
  storeCommodity: readonly Goods[] = [];
  /** The goods of the merchant whom the player sees. */
  locationStore: readonly Goods[] = [];
  #buyRecord = new Set<number>();
  readonly #told = new Freshness();

  /** Requests the goods of earlier merchants, if that wasn't done yet, and then calls `then`. */
  load(then: () => void): void {
    if (this.#told.isFresh) {
      then();
      return;
    }
    const take = ({ storeList, buyRecord }: Replies[typeof SHOPMSG]): void => {
      this.#told.renew();
      this.storeCommodity = readGoods(storeList);
      this.#buyRecord = new Set(idsIn(buyRecord));
      then();
    };
    SocketControl.send(SHOPMSG, {}, take, this);
  }
  /** Called when the round is over. */
  forget(): void {
    this.storeCommodity = this.locationStore = [];
    this.#buyRecord.clear();
    this.#told.forget();
  }

  // ---- merchants

  getStore({ type, plot: location }: Plot): void {
    this.locationStore = [];
    SocketControl.send(SHOP, { type, location }, this.getStoreCall, this);
  }
  getStoreCall({ storeCommodity }: Replies[typeof SHOP]): void {
    this.locationStore = readGoods(storeCommodity);
    const isNew = ({ id }: Goods) => !this.storeCommodity.some((it) => it.id === id);
    this.storeCommodity = [...this.storeCommodity, ...this.locationStore.filter(isNew)];
    Message.send(MsgCMD.ASGARD_SHOP_MSG);
  }
  /** Summons one of the merchants whom the player has passed by. */
  zhaoHuanSR(): void {
    this.locationStore = [];
    if (getInstance('AsgardIndianaService').round.merchantNum <= 0) TipsControl.show(T.ASGARDTXT7);
    else SocketControl.send(ZHAOHUANSHANGREN, {}, this.zhaoHuanSRCall, this);
  }
  zhaoHuanSRCall(reply: Replies[typeof ZHAOHUANSHANGREN]): void {
    getInstance('AsgardIndianaService').round.merchantNum--;
    this.getStoreCall(reply);
  }
  /** A merchant's goods; empty if the player hasn't visited him. */
  getStoreByPlot({ plot, levelNum }: Plot): Goods[] {
    return this.storeCommodity.filter(({ location, tier }) => location === plot && tier === levelNum);
  }

  // ---- goods

  isBuy(id: number): boolean {
    return this.#buyRecord.has(id);
  }
  /** The goods that aren't bought yet, sorted by the ids of the things. */
  getStores(): Goods[] {
    return this.storeCommodity.filter(({ id }) => !this.isBuy(id)).sort((a, b) => idOf(b) - idOf(a));
  }
  buy({ id: commodityId, config }: Goods): void {
    if (this.isBuy(commodityId) || !checkCost(config.cost)) return;
    SocketControl.send(SHOPBUY, { commodityId }, this.buyCall, this);
  }
  buyCall({ msg }: Replies[typeof SHOPBUY], { commodityId }: Requests[typeof SHOPBUY]): void {
    const { award, cost } = swichParm(msg);
    this.#buyRecord.add(commodityId);
    MaterilDataManager.sub(cost, USEIngotMsg.ASGARD_SHOP_SUB);
    MaterilDataManager.add(award, USEIngotMsg.ASGARD_SHOP_ADD);
    Message.send(MsgCMD.ASGARD_STORE_BUY);
  }
}
register('AsgardIndianaServiceShop', AsgardIndianaServiceShop);
