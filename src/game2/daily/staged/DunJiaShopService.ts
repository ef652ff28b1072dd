import { register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { CountedShop } from '../../../game/shop/hub/CountedShop.ts';
import { type Commodity, shopGroup } from '../../../game/shop/hub/shops.ts';

export const TRIAL_SHOP = { type: shopGroup.items, id: 3 } as const;

/** The staged trial's shop, which takes the badges that its victories bring. */
export class DunJiaShopService extends CountedShop {
  constructor() {
    super(TRIAL_SHOP.type, TRIAL_SHOP.id);
  }
  goods(): readonly Commodity[] {
    return Table.getAll('storeQimenConfig');
  }
}
register('DunJiaShopService', DunJiaShopService);
