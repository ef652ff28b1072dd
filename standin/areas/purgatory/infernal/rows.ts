/** The infernal trial's levels, buffs, awards and shop. */
import { joined, type Rows } from '../../../area.ts';
import { ingots } from '../../adventure/curve.ts';
import { npcTeam } from '../../battle/foes.ts';
import { copper, pills, stones } from '../../hero/prices.ts';
import { limitKind, waresOf } from '../../shop/counter.ts';

/**
 * Builds the trial's tables once, when the module loads, and hands them out as `rows`. Levels and
 * their foes come from one formula over the level number, while buffs, ranks and wares are written
 * out by hand. `LEVELS`, `buffIds` and `wares` are exported as well, so that the code which runs
 * the trial works with the same numbers as the tables.
 */
export const LEVELS = 30;
const BUFF_EVERY = 5;
const BOSS_EVERY = 10;

/**
 * Level 10, for example, has a boss in a team of five at level 100 and strength 1.5. It pays 18000
 * copper and, as an even level, `stones(14)`.
 */
const levels = Array.from({ length: LEVELS }, (_, i) => {
  const id = i + 1;
  const isBoss = id % BOSS_EVERY === 0;
  const foes = npcTeam({
    firstId: id * 10,
    lv: 40 + 6 * id,
    strength: 0.5 + 0.1 * id,
    size: id < 4 ? 3 : id < 8 ? 4 : 5,
    ...(isBoss && { boss: '炼狱魔将' }),
  });
  // `firstAward` is '0' except at every fifth level: level 10 brings `ingots(40)`, `123:5:4` and
  // `2604:5:1`. `nextFirstAwardLevel` rounds up to such a level, so 7 gives 10 and 10 gives
  // itself.
  const row = {
    id,
    nextLevel: id < LEVELS ? id + 1 : -1,
    isBuffLevel: id % BUFF_EVERY === 0 ? 1 : 0,
    npc: foes.npc,
    everydayAward: joined([copper(8000 + 1000 * id), id % 2 ? pills(40 + 4 * id) : stones(4 + id)]),
    firstAward:
      id % BUFF_EVERY ? '0' : joined([ingots(20 * (id / BUFF_EVERY)), `123:5:${2 + id / BUFF_EVERY}`, `2604:5:1`]),
    nextFirstAwardLevel: String(Math.ceil(id / BUFF_EVERY) * BUFF_EVERY),
  };
  return { row, foes: foes.rows };
});

/** Percentages and speed that everybody in the team gets. */
const buffs = [
  ['全体暴击', '全体英雄暴击率提高15%', 'crit', 15],
  ['全体暴伤', '全体英雄暴击伤害提高30%', 'critiDamage', 30],
  ['全体强攻', '全体英雄攻击提高15%', 'atkPercent', 15],
  ['全体坚守', '全体英雄防御提高15%', 'defPercent', 15],
  ['全体疾行', '全体英雄速度提高20点', 'sp', 20],
  ['全体闪避', '全体英雄闪避率提高10%', 'dodge', 10],
] as const;
/**
 * Ids follow the order of `buffs`, 9701 to 9706, and `talentConfig` numbers its rows the same way.
 * A run keeps the id, so reordering the list changes what a saved buff does.
 */
const FIRST_BUFF = 9701;
export const buffIds = buffs.map((_, i) => FIRST_BUFF + i);

/**
 * First rank, last rank and ingots. Both ends belong to the range, and ranks after 50 have no row.
 */
const ranks = [
  [1, 1, 200],
  [2, 2, 150],
  [3, 3, 120],
  [4, 10, 80],
  [11, 20, 50],
  [21, 50, 30],
] as const;

/**
 * Matched to the wares by position, so both lists need the same length.
 */
const NEEDS = [1, 5, 10, 15, 20, 25, 30];
export const wares = waresOf(
  ['123:5:10', '1:1:80', limitKind.ever, 5],
  ['2604:5:5', '1:1:120', limitKind.ever, 3],
  ['103:5:10', '1:1:100', limitKind.ever, 3],
  ['90001:5:5', '1:1:150', limitKind.ever, 3],
  ['105:5:2', '1:1:150', limitKind.ever, 3],
  ['90002:5:5', '1:1:120', limitKind.ever, 3],
  ['90003:5:50', '1:1:380', limitKind.ever, 1],
).map((ware, i) => ({ ...ware, conditionNum: NEEDS[i]! }));

const settings = {
  infernal_level_begin_num: 5,
  infernal_days_award_num: 10,
  infernal_fixed_award: copper(5000),
  infernal_buff: buffIds.map((id) => `${id}:10`).join('#'),
  /** Ours: the most power of a borrowed hero, in percent of that of the player's strongest. */
  support_hero_power: 110,
};
const tips = { 315: '已过零点，本次试炼自动结束', 320: '已通过全部关卡，请等待下周重置' };

export const rows: Rows = {
  infernalLevelConfig: levels.map(({ row }) => row),
  yujieNpcConfig: levels.flatMap(({ foes }) => foes),
  infernalRankConfig: ranks.map(([firstRank, lastRank, num], i) => ({
    id: i + 1,
    firstRank,
    lastRank,
    award: ingots(num),
  })),
  infernalStoreConfig: wares.map(({ conditionNum: needLevelNum, num: limitationNum, ...ware }) => ({
    ...ware,
    needLevelNum,
    limitationNum,
  })),
  talentConfig: buffs.map(([name, intro, attribute, gain], i) => ({
    id: FIRST_BUFF + i,
    name,
    intro,
    icon: `image/SkillIcon/infernalBuff${i + 1}.png`,
    type: 1,
    array: '0',
    classes: '0',
    skillId: '0',
    [attribute]: gain,
  })),
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  tipsConfig: Object.entries(tips).map(([id, text]) => ({ id: Number(id), text })),
};
