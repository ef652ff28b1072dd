/*
 * Describes the daily pass of 28 days as data and hands it to `pointsPass`, which gives back the
 * config tables. These are exported with one more tip, and the page's pictures are made apart from
 * them.
 */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { itemType, type Pictures, type Rows } from '../../area.ts';
import { builtIn, pagePictures } from '../activity/listing.ts';
import { OrderType } from '../recharge/orders.ts';
import { pointsPass } from './pointsPass.ts';

builtIn([ActivityCMD.DAILY_WAR]);
const look = { name: '每日战令', word: '每日', sign: 'calendar:paper' };
export const pictures: Pictures = pagePictures('WarMakes/page', 'WarMakes/pageTitle.png', look);

/**
 * Table, setting names and command numbers are passed in, so they must agree with what the client
 * reads and sends.
 */
const pass = pointsPass({
  name: 'dailyPass',
  days: 28,
  item: itemType.dailyPass,
  table: 'activityWarmakesDayConfig',
  commands: { state: 31844, claim: 31845, points: 31846 },
  orderType: OrderType.dailyPass,
  topUpId: 68,
  settings: ['warmakes_day_award', 'activity_warmakes_day_topup', 'warmakes_day_points', 'warmakes_day_points_price'],
  step: 50,
  awards: [
    ['2:1:10000', '1:1:100#2:1:100000'],
    ['1:5:10', '31:5:2#1:5:100'],
    ['2:5:5', '3:5:3#2:5:50'],
    ['1:1:20', '32:5:1#1:1:150'],
  ],
  veteranPoints: 480,
});

export const rows: Rows = {
  ...pass,
  tipsConfig: [{ id: 173, text: '战令积分不足' }],
};
