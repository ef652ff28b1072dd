/*
 * Links the couple dungeon's shop to the server. The base class asks for stock, a purchase or a
 * refresh through the overridden request methods, and the replies return to it through the loaded
 * callback, bought and dealt. COUPLE_SHOP is the key by which the panel opens on this shop and by
 * which refreshCall finds it again for a reload.
 */
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { DealtShop, refreshCost } from '../../shop/hub/DealtShop.ts';
import { shopGroup, shopOf } from '../../shop/hub/shops.ts';

const MESHOP_MSG = 31040;
const MESHOP_RES = 31041;
const ME_SHOP_BUY = 31042;

export const COUPLE_SHOP = { type: shopGroup.items, id: 6 } as const;

export const openCoupleShop = (): void =>
  getInstance('ViewControl').addPanel('PropShopControl', { type: COUPLE_SHOP.type, selectId: COUPLE_SHOP.id });

/** The shop of the couple dungeon. */
export class MarriageEctypeShopService extends DealtShop {
  constructor() {
    super(MESHOP_RES);
  }
  protected override rowOf(id: number) {
    return Table.get('storeYinyuanConfig', id);
  }
  override getCostStr(): string {
    return textSetting('store_yinyuan_refresh');
  }
  protected override requestStock(loaded: (reply: Replies[typeof MESHOP_MSG]) => void, failed: () => void): void {
    SocketControl.fetch(MESHOP_MSG, loaded, this, null, failed);
  }

  /**
   * The request travels along to buyCall, which takes the commodity and the number from it rather
   * than from the reply.
   */
  protected override requestPurchase(commodityId: number, num: number, failed: (reason: string) => void): void {
    SocketControl.send(ME_SHOP_BUY, { commodityId, num }, this.buyCall, this, failed);
  }
  buyCall(reply: Replies[typeof ME_SHOP_BUY], { commodityId, num }: Requests[typeof ME_SHOP_BUY]): void {
    this.bought(reply, commodityId, num);
  }

  protected override requestRefresh(costType: number, failed: (reason: string) => void): void {
    SocketControl.send(MESHOP_RES, { costType }, this.refreshCall, this, failed);
  }
  /** The reply tells neither the price nor when the next refresh is free, so the shop is loaded again. */
  refreshCall({ storeCommodity }: Replies[typeof MESHOP_RES], { costType }: Requests[typeof MESHOP_RES]): void {
    // A free refresh passes through this handler too, so the price is booked for a paid one alone.
    // Whether it was paid is known from the request's costType.
    if (costType === refreshCost.paid) MaterilDataManager.sub(this.getCostStr(), USEIngotMsg.ARENA_SHOP_SUB);
    this.dealt(storeCommodity);
    // The dealt goods are handed over first and the reload follows. If shopOf finds no shop under
    // this key, the reload is left out and the dealt goods stay.
    const shop = shopOf(COUPLE_SHOP);
    if (shop) getInstance('ShopService').reload(shop);
  }
}
register('MarriageEctypeShopService', MarriageEctypeShopService);
