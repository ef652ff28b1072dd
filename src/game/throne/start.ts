/*
 * Puts the two contest shops on offer as soon as the module loads. Importing their ids also runs
 * the service modules, which registers the classes that the keepers later look up by name.
 */
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { offerShop, shopGroup } from '../shop/hub/shops.ts';
import { THRONE_SHOP } from './WangZuoWarShopService.ts';
import { REALM_SHOP } from './XianYuShopService.ts';

offerShop({
  type: shopGroup.contests,
  id: THRONE_SHOP,
  name: T.WZSHOP,
  currency: '32:1:1',
  openId: 53,
  keeper: () => getInstance('WangZuoWarShopService'),
  assistant: 10,
});
offerShop({
  type: shopGroup.contests,
  id: REALM_SHOP,
  name: T.XIANYUSHOP1,
  currency: '55:1:1',
  openId: 75,
  keeper: () => getInstance('XianYuShopService'),
  assistant: 11,
});
