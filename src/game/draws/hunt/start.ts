/*
 * Connects the hunts and their shop to the activity pages, the ways to items and the list of
 * shops. All of it is registered on import, while services are looked up only when a function is
 * called.
 */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { openActivity } from '../../city/places.ts';
import { offerShop } from '../../shop/hub/shops.ts';
import { huntFeature } from './kinds.ts';
import { HUNT_COIN, openHuntShop, TREASURE_SHOP } from './XunBaoShopService.ts';

const shop = () => getInstance('XunBaoShopService');

offerActivityPage(ActivityCMD.XUNBAO, 'XunBaoService', 'XunBao/page', 'XunBao/pageTitle.png');
offerActivityPage(ActivityCMD.XUNBAOHIGH, 'XunBaoHighService', 'XunBao/highPage', 'XunBao/highPageTitle.png');
addWay(4251, () => openActivity(ActivityCMD.XUNBAO));
// Unlike 4251, this leads to the shop, behind the same feature that opens the shop itself.
addWay(4252, () => {
  if (getInstance('OpenService').isCanOpen(huntFeature.ordinary, true)) openHuntShop();
});

offerShop({
  ...TREASURE_SHOP,
  name: T.XUNBAOSHOP,
  currency: HUNT_COIN,
  openId: huntFeature.ordinary,
  assistant: 5,
  keeper: shop,
  stock: shop,
});
