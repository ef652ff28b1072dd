import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { offerShop, shopGroup } from '../shop/hub/shops.ts';
import { IMPERIAL_SHOP } from './HuangChengShopService.ts';

/** The contests between servers: the imperial city opens with them. */
const CROSS_SERVER = 54;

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
