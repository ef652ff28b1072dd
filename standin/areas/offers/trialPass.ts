/*
 * Sets up a pass of 28 days by handing its item type, commands, order type, settings and awards to
 * `pointsPass`. The rows that come back are spread into this area's `rows`, next to a currency row
 * for the item that the pass counts. The pictures cover the page and that currency's icon.
 */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { itemType, type Pictures, type Rows } from '../../area.ts';
import { builtIn, pagePictures } from '../activity/listing.ts';
import { OrderType } from '../recharge/orders.ts';
import { pointsPass } from './pointsPass.ts';
import { way } from './ways.ts';

builtIn([ActivityCMD.PENGLAIWARMAKES]);
export const pictures: Pictures = {
  ...pagePictures('PenglaiWarMakes/page', 'PenglaiWarMakes/pageTitle.png', {
    name: '蓬莱战令',
    word: '蓬莱',
    sign: 'treasure-map:paper',
  }),
  'image/PropIcon/currency37_1.png': { sign: 'token:jade' },
};

const pass = pointsPass({
  name: 'trialPass',
  days: 28,
  item: itemType.trialPass,
  table: 'activityWarmakesQimenConfig',
  commands: { state: 33701, claim: 33703, points: 33702 },
  orderType: OrderType.penglaiPass,
  topUpId: 98,
  settings: [
    'warmakes_qimen_award',
    'activity_warmakes_qimen_topup',
    'warmakes_qimen_points',
    'warmakes_qimen_points_price',
  ],
  step: 60,
  awards: [
    ['1:5:20', '1:1:150#1:5:200'],
    ['2:1:30000', '32:5:1#2:1:300000'],
    ['121:5:10', '3:5:5#121:5:80'],
  ],
  veteranPoints: 500,
});

/**
 * `currencyConfig` comes after the spread, so it would replace a table of that name from `pass`
 * instead of adding to it.
 */
export const rows: Rows = {
  ...pass,
  currencyConfig: [
    {
      currencyId: 1,
      type: itemType.trialPass,
      name: '蓬莱积分',
      quality: 4,
      intro: '闯过遁甲试炼所得，积攒起来解锁蓬莱战令的奖励。',
      source: String(way.trials),
      icon: 'image/PropIcon/currency37_1.png',
    },
  ],
};
