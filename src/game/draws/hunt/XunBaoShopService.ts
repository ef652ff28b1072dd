/*
 * Fits the general DealtShop to the shop of the hunts. The base class calls the request methods
 * here, and the replies return to it through `loaded`, `bought` and `dealt`, failures through
 * `failed`. What is on sale comes from the shop's own config table.
 */
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { DealtShop } from '../../shop/hub/DealtShop.ts';
import { shopGroup } from '../../shop/hub/shops.ts';

const SHOP_MSG = 33036;
const SHOP_REFRESH = 33037;
const SHOP_BUY = 33038;

export const TREASURE_SHOP = { type: shopGroup.items, id: 5 } as const;
export const HUNT_COIN = '20:1:1';

/**
 * Opens the common shop panel with this shop selected, so callers needn't know its type and id.
 */
export const openHuntShop = (): void =>
  getInstance('ViewControl').addPanel('PropShopControl', { type: TREASURE_SHOP.type, selectId: TREASURE_SHOP.id });

/** The shop of the treasure hunts. */
export class XunBaoShopService extends DealtShop {
  constructor() {
    super(SHOP_REFRESH);
  }
  protected override rowOf(id: number) {
    return Table.get('storeHuntTreasureConfig', id);
  }
  override getCostStr(): string {
    return textSetting('store_hunt_treasure_refresh');
  }
  protected override requestStock(loaded: (reply: Replies[typeof SHOP_MSG]) => void, failed: () => void): void {
    SocketControl.fetch(SHOP_MSG, loaded, this, null, failed);
  }

  /** The server sells one piece at a time, so there is no choice of how many. */
  override buy(commodityId: number): void {
    super.buy(commodityId, 1);
  }
  /**
   * Reached through buy, num is 1.
   */
  protected override requestPurchase(commodityId: number, num: number, failed: (reason: string) => void): void {
    SocketControl.send(SHOP_BUY, { commodityId, num }, this.buyCall, this, failed);
  }
  /**
   * The id and the number come from the request that was sent, and the base class needs them to
   * book the purchase.
   */
  buyCall(reply: Replies[typeof SHOP_BUY], { commodityId, num }: Requests[typeof SHOP_BUY]): void {
    this.bought(reply, commodityId, num);
  }

  protected override requestRefresh(costType: number, failed: (reason: string) => void): void {
    SocketControl.send(SHOP_REFRESH, { costType }, this.refreshCall, this, failed);
  }
  /**
   * Takes off what the reply says was paid, not the price shown, and then passes on the new goods
   * and the time of the next free refresh.
   */
  refreshCall({ cost, storeCommodity, storeFreeTime }: Replies[typeof SHOP_REFRESH]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.SERVERBOSSSTORE_REFRESH);
    this.dealt(storeCommodity, storeFreeTime);
  }
}
register('XunBaoShopService', XunBaoShopService);
