/** The activities of this area, announced and built in. */
import { ActivityCMD as A } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Pictures } from '../../area.ts';
import * as run from '../activity/ids.ts';
import { announced, builtIn, pagePictures } from '../activity/listing.ts';
import { everyone } from '../activity/runs.ts';

/**
 * Lists the area's activities in two ways: six are announced for everyone with a name and a sign,
 * and the fixed pages are registered as built in. Both kinds end up in one set of pictures,
 * exported together with the rows of the announced ones.
 */
const activities = announced(
  [
    {
      id: run.CUMULATIVE,
      type: A.CUMULATIVE_RECHARGE,
      name: '累计充值',
      word: '累充',
      sign: 'open-treasure-chest:gold',
    },
    { id: run.DAY_CUMULATIVE, type: A.DAY_CUMULATIVE, name: '每日累充', word: '日充', sign: 'calendar:paper' },
    { id: run.SPENDING, type: A.PAY_GIFT, name: '消费有礼', word: '消费', sign: 'two-coins:gold' },
    { id: run.SEVEN_TREASURES, type: A.QIRIBAOZANG, name: '七日宝藏', word: '宝藏', sign: 'key:gold', daysAgo: 3 },
    { id: run.DAY_GIFTS, type: A.DAY_GIFT, name: '每日直购', word: '直购', sign: 'price-tag:red' },
    { id: run.FOSTER_GIFTS, type: A.FOSTER_GIFT, name: '培养礼包', word: '培养', sign: 'potion-ball:violet' },
  ],
  { isFor: everyone },
);

/**
 * Each entry holds the id, picture path, short word, title and sign. The path yields two pictures:
 * 'Recharge/vip' becomes 'Recharge/vipTab' and 'Recharge/vipTitle.png'.
 */
const pages = [
  [A.RECHARGE, 'Recharge/recharge', '充值', '元宝商城', 'ingot'],
  [A.VIP, 'Recharge/vip', '贵宾', '贵宾特权', 'crown:gold'],
  [A.DIJINQUAN, 'DiJinQuan/page', '代金券', '代金券', 'voucher'],
  [A.MONTHCARD, 'MonthCard/page', '月卡', '月卡', 'moon:gold'],
  [A.RILIBAO, 'ActivityGift/page', '礼包', '超值礼包', 'present:red'],
  [A.LEVEL_FUND, 'LevelFund/page', '基金', '成长基金', 'two-coins:gold'],
  [A.CONTINUOUS, 'ActivityContinuous/page', '连充', '连续充值', 'locked-chest:gold'],
  [A.JINGJIEORDER, 'JingJieOrder/page1', '境界', '战令', 'medal:steel'],
  [A.HIGHTJINGJIEORDER, 'JingJieOrder/page2', '进阶', '战令', 'medal:gold'],
  [A.SUPERJINGJIEORDER, 'JingJieOrder/page3', '至尊', '战令', 'medal:red'],
] as const;

builtIn([...pages.map(([id]) => id), A.WUXIANCHOU]);
// These ids have no entry in `pages` and so get no pictures here; the second argument ties them to
// a page that has.
builtIn([A.ZHOULIBAO, A.YUELIBAO], A.RILIBAO);
builtIn([A.LEVEL_FUND_HIGHT], A.LEVEL_FUND);

export const { rows } = activities;
/**
 * `Object.assign` writes into `activities.pictures` itself, and a later page would replace an
 * equal key.
 */
export const pictures: Pictures = Object.assign(
  activities.pictures,
  ...pages.map(([, path, word, name, sign]) => pagePictures(`${path}Tab`, `${path}Title.png`, { name, word, sign })),
);
