/** Habits by which the beginner buys things. */
import { getInstance } from '../../src/core/registry.ts';
import { canPay } from '../../src/game/common/cost.ts';
import { shopGroup } from '../../src/game/shop/hub/shops.ts';
import type { MerchantGoods } from '../../src/game/shop/merchant/MysteryStoreService.ts';
import type { Beginner } from './Beginner.ts';
import { type Habits, thing } from './habit.ts';

const ITEM_STORE = { type: shopGroup.items, id: 7 };
/** He buys more of these things when he holds less than this. */
const STOCK = { [thing.pill]: 100, [thing.stone]: 20, [thing.iron]: 3 };

/** Buys a thing once at the item store, if it has any and he can pay. */
export async function buy(he: Beginner, wanted: string): Promise<void> {
  const shops = getInstance('ShopService');
  const ware = shops.getShopConfig(ITEM_STORE).find(({ award }) => award.startsWith(`${wanted}:`));
  if (ware && shops.getBuyNum(ITEM_STORE, ware) && canPay(ware.cost))
    await he.does(() => shops.buy(ITEM_STORE, ware.id, 1));
}

export const shopping: Habits = {
  'item store': {
    feature: 25,
    command: 31313,
    async does(he) {
      // The day's free gift.
      await buy(he, thing.copper);
      for (const [wanted, least] of Object.entries(STOCK)) if (he.game.holds(wanted) < least) await buy(he, wanted);
    },
  },
  merchant: {
    feature: 3,
    command: 30402,
    async does(he) {
      const merchant = getInstance('MysteryStoreService');
      const isWanted = ({ award, cost, buyId }: MerchantGoods) =>
        Object.keys(STOCK).some((it) => award.startsWith(`${it}:`)) && !merchant.isBuyById(buyId) && canPay(cost);
      await he.doesAll(
        () => merchant.getArr().find(isWanted),
        (goods) => {
          merchant.buy(goods);
          return he.taps('确定');
        },
      );
    },
  },
  'a pack for money': {
    feature: 238,
    command: 31506,
    isOnce: true,
    async does(he) {
      await he.goesHome();
      await he.does(() => he.taps('entrance2'));
      await he.taps('6元');
      await he.game.sees('恭喜获得');
    },
  },
};
