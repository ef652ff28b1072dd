import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { offerShop, shopGroup } from '../shop/hub/shops.ts';
import { THRONE_SHOP } from './WangZuoWarShopService.ts';

offerShop({
  type: shopGroup.contests,
  id: THRONE_SHOP,
  name: T.WZSHOP,
  currency: '32:1:1',
  openId: 53,
  keeper: () => getInstance('WangZuoWarShopService'),
  assistant: 10,
});
