/** Tasks, awards, goods and pictures of the team cup. */
import type { Pictures, Rows } from '../../area.ts';
import { contestTasks, tabPictures } from '../common/contestRows.ts';
import { wayTo } from '../common/ways.ts';
import { limitKind, shopCounter, waresOf } from '../shop/counter.ts';

/**
 * Expands short tables into the config rows and pictures of the team cup. The wares serve twice:
 * they are registered with the shop counter and also spread into store rows, so the counter and
 * the config list the same goods. Currency 55 ties the parts together: tasks are set up with it,
 * rank awards contain it, the wares name it in their second string, and its own row points back to
 * the cup through `WAY`.
 */
const { none, week, month } = limitKind;

/** What the tasks count. */
export const CUP_TASK = { chat: 87, bet: 88, right: 89 } as const;

/** The row of `gainWayConfig` that leads to the team cup. */
const WAY = 7500;

const TASKS = [
  ['参与组队争霸竞猜 {0} 次', CUP_TASK.bet, [1, 3, 5]],
  ['组队争霸竞猜猜中 {0} 次', CUP_TASK.right, [1, 3]],
  ['在组队争霸竞猜中发言 {0} 次', CUP_TASK.chat, [1, 5]],
] as const;

/**
 * Order matters: the first group takes only the leading four bands, down to place 8, and the
 * second takes all five, down to 16.
 */
const BANDS = [
  [1, 1],
  [2, 2],
  [3, 4],
  [5, 8],
  [9, 16],
] as const;

const wares = waresOf(
  ['13:5:1', '55:1:400', month, 3],
  ['14:5:1', '55:1:400', month, 3],
  ['203:5:1', '55:1:2000', month, 1],
  ['3:5:5', '55:1:80', week, 10],
  ['122:5:10', '55:1:60', none],
  ['2:5:20', '55:1:25', none],
);
shopCounter({ type: 1, id: 7 }, wares);

export const rows: Rows = {
  storeXianyuConfig: wares.map(({ num: limitationNum, ...row }) => ({ ...row, limitationNum })),
  taskConfig: contestTasks({ firstId: 101_001, type: 12, currency: 55 }, TASKS),
  // The king group has eight teams, the star group sixteen.
  teamPeakRankConfig: [1, 2].flatMap((type) =>
    BANDS.slice(0, 3 + type).map(([min, max], i) => {
      // The first group earns double, and each band down earns one step less. Type 1, band 0 gives
      // 2 * 5 = 10, so 1500, 500000, 1000 and 10 in the award; type 2, band 4 gives 1 * 1 = 1.
      const worth = (3 - type) * (5 - i);
      return {
        id: 10 * type + i + 1,
        type,
        min,
        max,
        award: `1:1:${150 * worth}#2:1:${50_000 * worth}#55:1:${100 * worth}#3:5:${worth}`,
      };
    }),
  ),
  gainWayConfig: [wayTo(WAY, '组队争霸', { systemOpenId: 75 })],
  currencyConfig: [
    {
      currencyId: 55,
      type: 1,
      name: '仙域令',
      quality: 5,
      intro: '组队争霸的奖励，可在仙域商店中使用。',
      source: String(WAY),
      icon: 'image/PropIcon/currency55.png',
      showMsg: 1,
    },
  ],
};

const tabs = [
  ['荣耀', 'laurel-crown:gold'],
  ['对阵', 'crossed-swords:gold'],
  ['竞猜', 'two-coins:gold'],
  ['赛程', 'podium:gold'],
  ['排行', 'three-friends:gold'],
] as const;
/** The emblems of teams: each sign in three colours. */
const emblems = ['blue', 'gold', 'red'].flatMap((surface) =>
  [
    'flying-flag',
    'summits',
    'dragon-head',
    'checked-shield',
    'tiger-head',
    'lotus',
    'crossed-swords',
    'eagle-emblem',
  ].map((sign) => `${sign}:${surface}`),
);
/**
 * Emblem numbers follow the list order, colour by colour: blue is 1 to 8, gold 9 to 16, red 17 to
 * 24. A sign added in the middle would renumber those after it.
 */
export const pictures: Pictures = {
  'image/PropIcon/currency55.png': { sign: 'medal:jade' },
  'MainCity/mianteamZBSImg.png': { kind: 'activityIcon', sign: 'three-friends:gold' },
  ...Object.fromEntries(
    emblems.map((sign, i) => [`TeamZhengBaiSai/emblem${i + 1}.png`, { kind: 'sign', sign }] as const),
  ),
  ...tabPictures('TeamZhengBaiSai/cup_tab', tabs),
};
