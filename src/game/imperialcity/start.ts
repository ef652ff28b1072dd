/*
 * Offers the imperial city's shop to the shop hub, with a function as `keeper`, so the service is
 * looked up when that is called.
 */
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { offerShop, shopGroup } from '../shop/hub/shops.ts';
import { CROSS_SERVER, IMPERIAL_SHOP } from './HuangChengShopService.ts';

offerShop({
  type: shopGroup.contests,
  id: IMPERIAL_SHOP,
  name: T.HUANGCHENGSHOP,
  currency: '60:1:1',
  openId: CROSS_SERVER,
  keeper: () => getInstance('HuangChengShopService'),
  assistant: 12,
  keepsCounts: true,
});
