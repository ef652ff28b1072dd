/** The activities of this area that run, dated from the day on which the stand-in starts. */
import { ActivityCMD as A } from '../../../src/ui/activity/ActivityCMD.ts';
import * as run from './ids.ts';
import { announced } from './listing.ts';
import { everyone } from './runs.ts';
import { shopVersion } from './treasure.ts';

/**
 * Spread into the login awards, the tasks and the double week; the other entries leave both fields
 * out. The three days back leave room for the two earlier visits that `loginAwards.ts` gives a
 * veteran.
 */
const since = { daysAgo: 3, days: 14 };

/**
 * The call also registers each run and its page, so loading this module is what announces them.
 * The common `isFor` is merged first, and an entry with its own would override it.
 */
export const { rows, pictures } = announced(
  [
    { id: run.TREASURE, type: A.TREASURE, name: '幸运宝库', word: '宝库', sign: 'open-treasure-chest:gold' },
    {
      id: run.TREASURE_SHOP,
      type: A.TREASURE_SHOP,
      name: '宝库商店',
      word: '商店',
      sign: 'key:gold',
      version: shopVersion,
    },
    { id: run.RACE, type: A.ACTIVITYRANK, name: '豪掷冲榜', word: '冲榜', sign: 'trophy-cup:gold' },
    { id: run.RACE_GIFTS, type: A.ACTIVITYRANKGIFT, name: '冲榜礼包', word: '礼包', sign: 'present:red' },
    { id: run.LOGIN_AWARDS, type: A.DENGLUJIANGLI, name: '登录有礼', word: '登录', sign: 'calendar:paper', ...since },
    { id: run.TASKS, type: A.HUOYUERENWU, name: '庆典任务', word: '任务', sign: 'tied-scroll:paper', ...since },
    { id: run.WEEK_DOUBLE, type: A.SHUANGZHOULIBAO, name: '双周好礼', word: '双周', sign: 'present:gold', ...since },
    { id: run.CUSTOM_RECRUIT, type: A.YINGXIONGDINGZHI, name: '英雄定制', word: '定制', sign: 'falling-star:gold' },
  ],
  { isFor: everyone },
);
