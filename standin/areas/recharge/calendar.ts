/** The announced activities of this area, and the tabs of its built-in pages. Their icons are in `activity/entrances.ts`. */
import { ActivityCMD as A } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Pictures } from '../../area.ts';
import { announced } from '../activity/listing.ts';

export const CUMULATIVE = 211;
export const DAY_CUMULATIVE = 212;
export const SPENDING = 213;
export const TREASURE = 214;
export const DAY_GIFTS = 215;
export const FOSTER_GIFTS = 216;

const activities = announced([
  { id: CUMULATIVE, type: A.CUMULATIVE_RECHARGE, name: '累计充值', word: '累充', sign: 'open-treasure-chest:gold' },
  { id: DAY_CUMULATIVE, type: A.DAY_CUMULATIVE, name: '每日累充', word: '日充', sign: 'calendar:paper' },
  { id: SPENDING, type: A.PAY_GIFT, name: '消费有礼', word: '消费', sign: 'two-coins:gold' },
  { id: TREASURE, type: A.QIRIBAOZANG, name: '七日宝藏', word: '宝藏', sign: 'key:gold', daysAgo: 3 },
  { id: DAY_GIFTS, type: A.DAY_GIFT, name: '每日直购', word: '直购', sign: 'price-tag:red' },
  { id: FOSTER_GIFTS, type: A.FOSTER_GIFT, name: '培养礼包', word: '培养', sign: 'potion-ball:violet' },
]);

const pages = [
  ['Recharge/recharge', '充值', '元宝商城', 'ingot'],
  ['Recharge/vip', '贵宾', '贵宾特权', 'crown:gold'],
  ['DiJinQuan/page', '代金券', '代金券', 'voucher'],
  ['MonthCard/page', '月卡', '月卡', 'moon:gold'],
  ['ActivityGift/page', '礼包', '超值礼包', 'present:red'],
  ['LevelFund/page', '基金', '成长基金', 'two-coins:gold'],
  ['ActivityContinuous/page', '连充', '连续充值', 'locked-chest:gold'],
  ['JingJieOrder/page1', '境界', '战令', 'medal:steel'],
  ['JingJieOrder/page2', '进阶', '战令', 'medal:gold'],
  ['JingJieOrder/page3', '至尊', '战令', 'medal:red'],
] as const;

export const { rows } = activities;
export const pictures: Pictures = Object.fromEntries([
  ...Object.entries(activities.pictures),
  ...pages.flatMap(([page, word, title, sign]) => [
    [`${page}Tab_1.png`, { kind: 'openPanelTab', word, sign }] as const,
    [`${page}Tab_0.png`, { kind: 'closedPanelTab', word, sign }] as const,
    [`${page}Title.png`, { kind: 'lettering', word: title }] as const,
  ]),
]);
