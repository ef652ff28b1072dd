/** The missions of the dispatch board, and what dispatch costs. */
import { itemType, type Pictures, type Rows } from '../../area.ts';

export const tickets = (num: number): string => `9:${itemType.currency}:${num}`;

/** The prop that pays for new missions in place of ingots. */
const ORDER = 2901;

type Line = readonly [quality: number, name: string, hours: number, heroNeed: string, award: string];

/** The missions. `heroNeed` has a "race:quality" for each hero, which is the lowest quality that serves. */
const lines: readonly Line[] = [
  [1, '清扫山门', 1, '4:2', '2:1:20000#1:5:3'],
  [1, '喂养仙鹤', 2, '3:2', '2:1:30000#2:5:5'],
  [1, '替月老理线', 1, '1:2', '2:1:20000#6:1:5'],
  [2, '送信下山', 2, '4:2#2:2', '2:1:40000#2:5:10'],
  [2, '采集灵草', 3, '3:2#1:2', '2:5:15#1:5:8'],
  [2, '看守渡口', 2, '2:2#5:2', '2:1:50000#4:1:200'],
  [3, '护送灵石商队', 4, '4:3#3:3', '1:1:20#121:5:10'],
  [3, '巡视东海', 4, '3:3#2:3', '1:1:20#101:5:10'],
  [3, '平息山魈之乱', 6, '5:3#1:3#4:3', '1:1:30#2:5:30'],
  [4, '追查失窃的琴谱', 6, '1:4#2:3#4:3', '1:1:50#31:5:1'],
  [4, '镇守寒潭', 8, '2:4#3:4#5:3', '1:1:60#121:5:30'],
  [5, '迎接西海使者', 8, '3:5#1:4#4:4', '1:1:100#31:5:2#2:1:200000'],
  [5, '寻回龙珠', 10, '4:5#3:4#2:4', '1:1:120#32:5:1'],
  [6, '寻觅补天残石', 12, '1:5#2:5#3:5', '1:1:200#32:5:2#31:5:3'],
  // Hardly anybody has enough such heroes.
  [5, '劝降上古兵主', 12, '5:5#5:5#5:5', '1:1:150#32:5:2'],
];

const COSTS = [300, 600, 1000, 1600, 2400, 3600];
const costOf = (quality: number, share = 1): string => tickets(COSTS[quality - 1]! * share);

const settings = {
  bounty_num: 6,
  bounty_num_max: 20_000,
  bounty_refresh_num: 2,
  bounty_advanced_refresh: 2,
  bounty_luxury_refresh: 3,
  bounty_refresh_definition: `${ORDER}:${itemType.prop}:1`,
  bounty_refresh_price: `1:${itemType.currency}:30`,
  bounty_sp_price: `1:${itemType.currency}:20`,
  bounty_fast_get_lv: 30,
  activity_bounty_show_cost: '-20%',
};

export const rows: Rows = {
  bountyConfig: lines.map(([quality, name, hours, heroNeed, award], i) => ({
    id: i + 1,
    name,
    quality,
    time: hours * 3600,
    heroNeed,
    award,
    coseBounty: costOf(quality),
    activityCose: costOf(quality, 0.8),
  })),
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  propsConfig: [
    {
      id: ORDER,
      type: 1,
      name: '委派令',
      quality: 4,
      intro: '持令者可让派遣榜重新张贴委托。',
      award: '0',
      cost: '0',
      source: '4101',
      icon: 'image/PropIcon/prop_2901.png',
    },
  ],
  tipsConfig: [
    { id: 62, text: '英雄已经出发' },
    { id: 63, text: '任务所需的英雄已经到齐' },
    { id: 65, text: '委派券不足' },
  ],
};

export const pictures: Pictures = { 'image/PropIcon/prop_2901.png': { sign: 'wax-seal:red' } };
