/** Tickets, prices and tips of all draws. */
import { TO_CHILD_SUMMON } from '../../../src/game/growth/children/tables.ts';
import { TO_RESEARCH } from '../../../src/game2/machine/parts.ts';
import { atFirst, grant, type Pictures, type Rows } from '../../area.ts';

/**
 * These are ids of skipConfig, a numbering apart from the props below although the numbers
 * overlap: prop 1601 leads to skip 1604, and prop 1604 to TO_RESEARCH.
 */
const [TO_RECRUIT, TO_SUMMONS, TO_RACE_RECRUIT] = [1601, 1602, 1604];
/**
 * Columns: id, name, quality, picture sign, skip target, intro. The sign goes into pictures alone,
 * the rest into propsConfig.
 */
const props = [
  [1601, '种族招募令', 5, 'tally:jade', TO_RACE_RECRUIT, '持此令登封将台，可指名招募某一种族的英雄。'],
  [1602, '祈子签', 5, 'lotus:pink', TO_CHILD_SUMMON, '在莲池前诚心求得的上上签，可召唤子女。'],
  [1603, '唤魂幡', 5, 'vertical-banner:violet', TO_SUMMONS, '幡动魂归，可开启逆天战魂。'],
  [1604, '机关图纸', 5, 'scroll-unfurled:blue', TO_RESEARCH, '画满齿轮的图纸，可用来研究机关。'],
] as const;
/**
 * Shared by the prop rows and the pictures, so that an icon's path and the key of its picture
 * can't drift apart.
 */
const iconOf = (id: number): string => `image/PropIcon/recruit_${id}.png`;

const ingots = (num: number): string => `1:1:${num}`;
const SUMMON_CHARM = '30:5:1';

/**
 * The draws look these up by name, so renaming a key breaks its reader. A price for ten replaces
 * ten times the single one: the senior draw costs 2000 instead of 2200. Research has none, so ten
 * cost 10 × 120 = 1200.
 */
const settings = {
  recruit_consume: '31:5:1',
  friend_recruit_consume: '6:1:30',
  advanced_recruit_consume: '32:5:1',
  advanced_recruit_price: ingots(220),
  ten_advanced_recruit_price: ingots(2000),
  hero_recruit_race_consume: '1601:5:1',
  hero_recruit_race_ten_consume: '1601:5:9',
  hero_recruit_race_award: '11:1:10',
  hero_recruit_race_integral: 10,
  hero_recruit_race_integral_cost: 500,
  advanced_recruit_first_text: '首次元宝十连必得传说及以上英雄',
  recruit_recruit_integral: 2,
  friend_recruit_integral: 1,
  advanced_recruit_integral: 10,
  integral_recruit: 1000,
  integral_recruit_vip: 0,
  recruit_special_num: 30,
  recruit_special_award: '90001:5:10',
  recruit_show_noget: '4#5',
  recruit_show_get: '5',

  recruit_mt_prop: SUMMON_CHARM,
  recruit_mt_cost: ingots(150),
  recruit_mt_ten_cost: ingots(1350),
  recruit_mt_integral: 10,
  recruit_mt_integral_cost: 1000,
  recruit_mt_vip: 0,

  one_consume: SUMMON_CHARM,
  talisman_recruit_cost_1: ingots(150),
  talisman_recruit_cost_2: ingots(1350),
  talisman_jifen: 10,
  talisman_jifen_cost: 1000,
  talisman_jifen_vip: 0,

  recruit_artifact_consume: SUMMON_CHARM,
  recruit_artifact_ten_consume: '30:5:9',
  recruit_artifact_price: ingots(200),
  recruit_artifact_ten_price: ingots(1800),
  recruit_artifact_integral: 10,
  recruit_artifact_ten_integral: 110,

  zinv_recruit_cost: '1602:5:1',
  zinv_recruit_cost_1: ingots(200),
  zinv_recruit_cost_10: ingots(1800),
  zinv_recruit_jifen_1: 10,
  zinv_recruit_jifen_cost: 1000,
  zinv_recruit_jifen_vip: 3,

  soul_recruit_cost: '1603:5:1',
  soul_recruit_lucky_num: 100,

  appliance_recruit_cost_prop: '1604:5:1',
  appliance_recruit_cost: ingots(120),
  appliance_recruit_day_num: 30,
  appliance_recruit_luckily_num: 50,
};

export const rows: Rows = {
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  propsConfig: props.map(([id, name, quality, , skip, intro]) => ({
    id,
    name,
    quality,
    skip,
    intro,
    type: 20,
    icon: iconOf(id),
    source: '5',
    award: '0',
    cost: '0',
  })),
  skipConfig: [
    { id: TO_RECRUIT, intro: '封将台' },
    { id: TO_SUMMONS, intro: '五行召唤' },
  ],
  tipsConfig: [
    { id: 29, text: '元宝不足' },
    { id: 112, text: '请先选择种族' },
    { id: 285, text: '逆天战魂暂未开启' },
  ],
};

export const pictures: Pictures = Object.fromEntries(props.map(([id, , , sign]) => [iconOf(id), { sign }]));

// The newcomer's ten of item 31 pay for one ordinary ten. A veteran's 20 of item 1601 cover two
// race tens at 9 apiece, with 2 left over.
atFirst((player) =>
  grant(player, player.isVeteran ? '31:5:24#30:5:45#1601:5:20#1602:5:12#1603:5:25#1604:5:14' : '31:5:10'),
);
