/*
 * Offers the contests' shop to the shop hub on import; its service is looked up only when `keeper`
 * is called.
 */
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';

import { offerShop, shopGroup } from '../shop/hub/shops.ts';
import { CROSS_SHOP } from './DroiyanShopService.ts';

offerShop({
  type: shopGroup.contests,
  id: CROSS_SHOP,
  name: T.KFSHOP,
  currency: '12:1:1',
  openId: 54,
  keeper: () => getInstance('DroiyanShopService'),
  assistant: 7,
});
