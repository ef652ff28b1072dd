import { MsgCMD } from '../../core/events.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { takePush } from '../../login/loginPushes.ts';
import { leadTo } from '../city/places.ts';
import { offerShop, shopGroup } from './hub/shops.ts';

takePush(1000241, 'PropStoreService');
takePush(31314, 'ShopService');
leadTo(
  'curioShop',
  () => getInstance('ViewControl').addPanel('PropShopControl'),
  () => getInstance('PropShopControl').redHandler(),
);

offerShop({
  ...{ type: shopGroup.contests, id: 1, name: T.ARENA_SHOP_LAB1, currency: '7:1:1', keepsCounts: true },
  keeper: () => getInstance('ArenaShopService'),
});
offerShop({
  ...{ type: shopGroup.contests, id: 3, name: T.RANKMATCH_SHOP, currency: '17:1:1', openId: 28 },
  keeper: () => getInstance('RankMatchShopService'),
  redrawOn: [MsgCMD.RANK_MATCH_GET_MSG],
});
offerShop({
  ...{ type: shopGroup.items, id: 7, name: T.PROPSHOP, currency: '1:1:1', place: 0 },
  keeper: () => getInstance('PropStoreService'),
});
offerShop({
  ...{ type: shopGroup.items, id: 2, name: T.RACERECRUIT_SHOP_LAB1, currency: '11:1:1', hasRaceFilter: true },
  keeper: () => getInstance('RaceRecruitShopService'),
});
offerShop({
  ...{ type: shopGroup.limited, id: 1, name: T.LIMITSHOPNAME1, currency: '1:1:1', openId: 2 },
  keeper: () => getInstance('LimitShopArenaService'),
});
offerShop({
  ...{ type: shopGroup.limited, id: 2, name: T.LIMITSHOPNAME2, currency: '1:1:1', openId: 4 },
  keeper: () => getInstance('LimitShopBabelService'),
});
