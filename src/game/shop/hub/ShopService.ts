import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { CountedShop } from './CountedShop.ts';
import {
  allShops,
  buysLeft,
  type Commodity,
  hasRedGoods,
  isShopOpen,
  type Shop,
  type ShopPair,
  shopGroup,
  shopOf,
} from './shops.ts';

/** Answers what the panel and the daily assistant ask about shops. Each call names the shop. */
export class ShopService {
  constructor() {
    TimeUtil.pushZeroPointFunction(this.pushZeroPointFunction, this);
  }

  getMsgCall({ shops }: Replies[31314]): void {
    for (const state of shops) {
      const keeper = shopOf({ type: state.shopType, id: state.shopId })?.keeper();
      if (keeper instanceof CountedShop) keeper.takeState(state);
    }
  }

  /** Loads the known shops anew at midnight. All others are loaded when the player opens them. */
  pushZeroPointFunction(): void {
    for (const shop of allShops()) {
      if (shop.keepsCounts || !shop.keeper().told.isKnown) continue;
      shop.stock?.().redeal.doubt();
      this.reload(shop);
    }
  }

  /** Loads a shop unless its state is still fresh. Either way, `SHOP_GET_MSG` follows. */
  getMsg(shop: Shop): void {
    if (shop.keeper().told.isFresh) Message.send(MsgCMD.SHOP_GET_MSG);
    else this.reload(shop);
  }
  reload(shop: Shop): void {
    shop.keeper().load(() => {
      Message.send(MsgCMD.SHOP_GET_MSG);
      Message.send(MsgCMD.RUSH_PROP_RED);
    });
  }

  /** The shops of a group that have a tab for this player. */
  getTopBtnData(type: number): Shop[] {
    return allShops().filter((shop) => shop.type === type && !shop.isApart && isShopOpen(shop));
  }
  /** The goods of a shop, for one race or for all (0); empty until the bought counts are known. */
  getShopConfig(pair: ShopPair, race = 0): Commodity[] {
    const keeper = shopOf(pair)?.keeper();
    return keeper?.told.isKnown ? keeper.goods().filter((it) => !race || it.race === race) : [];
  }
  /** How many more may be bought; infinite without a limit. */
  getBuyNum(pair: ShopPair, commodity: Commodity): number {
    const keeper = shopOf(pair)?.keeper();
    return keeper ? buysLeft(keeper, commodity) : 0;
  }
  buy(pair: ShopPair, commodityId: number, count: number): void {
    shopOf(pair)?.keeper().buy(commodityId, count);
  }

  /** Buys only if the goods are still those that the player has seen. The server may have dealt others meanwhile. */
  buyShown(pair: ShopPair, { id, award, cost }: Commodity, count: number): void {
    const stock = shopOf(pair)?.stock?.();
    if (stock && !stock.redeal.mayBuy()) return;
    const now = this.getShopConfig(pair).find((it) => it.id === id);
    if (now?.award === award && now.cost === cost) this.buy(pair, id, count);
    else TipsControl.show(T.SHOP_RESTOCKED);
  }

  getGroupRed(type: number): boolean {
    return this.getTopBtnData(type).some((shop) => hasRedGoods(shop.keeper()));
  }
  getLimitRed(): boolean {
    return getInstance('LimitShopControl').isCanOpen() && this.getGroupRed(shopGroup.limited);
  }
}
register('ShopService', ShopService);
