import { getInstance, register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { CountedShop } from '../shop/hub/CountedShop.ts';
import { type Commodity, shopGroup } from '../shop/hub/shops.ts';

/** The shop's id in the contests' group of the shop hub. */
export const CROSS_SHOP = 2;

export const openCrossShop = (): void =>
  getInstance('ViewControl').addPanel('ArenaShopControl', { type: shopGroup.contests, selectId: CROSS_SHOP });

/** The shop of the contests between servers. */
export class DroiyanShopService extends CountedShop {
  constructor() {
    super(shopGroup.contests, CROSS_SHOP);
  }
  goods(): readonly Commodity[] {
    return Table.getAll('storeDueltallConfig').map(({ price: cost, ...row }) => ({ ...row, cost }));
  }
}
register('DroiyanShopService', DroiyanShopService);
