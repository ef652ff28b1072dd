import { isGiven, ParseData1 } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { CountedShop } from '../../shop/hub/CountedShop.ts';
import { type Commodity, shopGroup } from '../../shop/hub/shops.ts';

/** The shop's id in the group of the contests. */
export const MERIT_SHOP = 4;

/** The shop that takes merit. Some goods are for those whose guild holds one of certain cities. */
export class MeritShopService extends CountedShop {
  constructor() {
    super(shopGroup.contests, MERIT_SHOP);
  }
  goods(): Commodity[] {
    const { cityMap } = getInstance('DefenseService');
    return [...Table.getAll('exploitStoreConfig')]
      .sort((a, b) => a.sOrder - b.sOrder)
      .map(({ buyNum: num, limitationCity, ...row }) => {
        const cities = isGiven(limitationCity) ? ParseData1(limitationCity) : [];
        const isLocked = cities.length > 0 && !cities.some((id) => cityMap.includes(id));
        const names = cities.map((id) => Table.get('cityConfig', id)?.name).join('、');
        return { ...row, num, lock: isLocked ? { words: fillIn(T.MERIT_SHOP_LOCK, [names]) } : undefined };
      });
  }
}
register('MeritShopService', MeritShopService);
