/** The activities of this area that run, dated from the day on which the stand-in starts. */
import { ActivityCMD as A } from '../../../src/ui/activity/ActivityCMD.ts';
import { listed } from './listing.ts';

export const TREASURE = 101;
export const TREASURE_SHOP = 102;
export const RACE = 111;
export const RACE_GIFTS = 112;
export const LOGIN_AWARDS = 121;
export const TASKS = 122;
export const WEEK_DOUBLE = 123;
export const CUSTOM_RECRUIT = 131;

const since = { daysAgo: 3, days: 14 };

export const { rows, pictures } = listed(
  [
    { id: 101, word: '宝库', sign: 'open-treasure-chest:gold' },
    { id: TREASURE, type: A.TREASURE, name: '幸运宝库', word: '宝库', sign: 'open-treasure-chest:gold' },
    { id: TREASURE_SHOP, type: A.TREASURE_SHOP, name: '宝库商店', word: '商店', sign: 'key:gold' },
  ],
  [
    { id: 111, word: '冲榜', sign: 'trophy-cup:gold' },
    { id: RACE, type: A.ACTIVITYRANK, name: '豪掷冲榜', word: '冲榜', sign: 'trophy-cup:gold' },
    { id: RACE_GIFTS, type: A.ACTIVITYRANKGIFT, name: '冲榜礼包', word: '礼包', sign: 'present:red' },
  ],
  [
    { id: 121, word: '庆典', sign: 'paper-lantern:red' },
    { id: LOGIN_AWARDS, type: A.DENGLUJIANGLI, name: '登录有礼', word: '登录', sign: 'calendar:paper', ...since },
    { id: TASKS, type: A.HUOYUERENWU, name: '庆典任务', word: '任务', sign: 'tied-scroll:paper', ...since },
    { id: WEEK_DOUBLE, type: A.SHUANGZHOULIBAO, name: '双周好礼', word: '双周', sign: 'present:gold', ...since },
  ],
  [
    { id: 131, word: '定制', sign: 'falling-star:gold' },
    { id: CUSTOM_RECRUIT, type: A.YINGXIONGDINGZHI, name: '英雄定制', word: '定制', sign: 'falling-star:gold' },
  ],
);
