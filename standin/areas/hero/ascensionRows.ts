/** The one route of ascension. */
import { heroMaxStar } from '../../../src/game/hero/limits.ts';
import type { Rows } from '../../area.ts';
import { upTo } from './heroes.ts';
import { copper, immortalPills, spentBefore, starSand, stones, universalShards } from './prices.ts';
import { talentRow } from './rows.ts';

/**
 * Builds the config rows of ascension: the half-immortal step, the soaring and star map ladders,
 * the skills and the settings of the four tasks. Both ladders take their position from one helper,
 * and each row pairs the price of the next step with the sum of the steps before it, which
 * ascension.ts and rebirth.ts charge and refund. The setting keys must match the task names in
 * ascension.ts, which builds its lookups from them.
 */
const SOAR = { levels: 12, points: 6, shards: 10 } as const;
const WORLD = { levels: 20, points: 10 } as const;
const soarRealms = ['地仙', '天仙'];
const numerals = [...'初一二三四五六'];

/** Level 0 stands before the first point of the first map. */
function place(lv: number, { levels, points }: { levels: number; points: number }) {
  // Soaring level 6 is class 1, num 6, and level 7 is class 2, num 1. Without the lower bound of
  // 1, level 0 would come out as class 0, num 6.
  const classLv = Math.max(Math.ceil(lv / points), 1);
  return { id: lv + 1, apothType: 1, lv, classLv, num: lv - (classLv - 1) * points, nextId: lv < levels ? lv + 2 : -1 };
}
const FREE = { cost: '0', costDebris: '0', costProp: '0' };

const soarPrice = (lv: number): string => immortalPills(5 + lv);
/**
 * There are 13 rows, level 0 included, and at level 12 the prices stay '0'. Row 3 refunds 30
 * shards and 5 + 6 + 7 = 18 pills. Two realms of six points fill the 12 levels exactly, so a
 * longer ladder needs more realm names.
 */
const soarRows = upTo(SOAR.levels).map((lv) => {
  const at = place(lv, SOAR);
  return {
    ...at,
    name: `${soarRealms[at.classLv - 1]}${numerals[at.num]}重`,
    ...FREE,
    ...(lv < SOAR.levels && { cost: String(SOAR.shards), costProp: soarPrice(lv) }),
    recover: spentBefore(lv, soarPrice),
    recoverHero: String(lv * SOAR.shards),
    hp: lv * 2400,
    atk: lv * 320,
    def: lv * 120,
    crit: Math.floor(lv / 3),
    damage: Math.floor(lv / 4),
  };
});

/**
 * Runs from 10 sand and 100,000 copper at level 0 to 48 sand and 2,000,000 copper at level 19, the
 * last level with a price.
 */
const worldPrice = (lv: number): string => `${starSand(10 + 2 * lv)}#${copper(100_000 * (lv + 1))}`;
const worldRows = upTo(WORLD.levels).map((lv) => ({
  ...place(lv, WORLD),
  ...FREE,
  ...(lv < WORLD.levels && { costProp: worldPrice(lv) }),
  recover: spentBefore(lv, worldPrice),
  recoverHero: '0',
  hp: lv * 1500,
  atk: lv * 180,
  def: lv * 90,
  sp: lv,
  mitigation: Math.floor(lv / 5),
}));

/**
 * Ids follow this order from 9001 on, and the veteran's heroes in roster.ts hold 9002 and 9004 by
 * number, so an entry put in between would change their skills.
 */
const choices = [
  ['仙骨', '生命提升12%', { hpPercent: 12 }],
  ['仙锋', '攻击提升10%', { atkPercent: 10 }],
  ['仙步', '速度提升8%', { spPercent: 8 }],
  ['万劫不磨', '生命提升15%，减伤提升8点', { hpPercent: 15, mitigation: 8 }],
  ['一念诛天', '攻击提升12%，暴击伤害提升30%', { atkPercent: 12, critiDamage: 30 }],
  ['逍遥御风', '速度提升10%，闪避提升8%', { spPercent: 10, dodge: 8 }],
] as const;

const settings = {
  need_star: heroMaxStar,
  need_exclusive: 5,
  need_lv: 70,
  need_num: 6,
  award_star: universalShards(20),
  award_exclusive: stones(200),
  award_lv: starSand(50),
  award_num: immortalPills(20),
  star_remake: '1:1:200',
};

export const rows: Rows = {
  apotheosisHalfConfig: [
    {
      apothType: 1,
      nextId: -1,
      cost: '30',
      costDebris: '0:5:20',
      costProp: immortalPills(10),
      hp: 8000,
      atk: 1000,
      def: 400,
      sp: 10,
    },
  ],
  apotheosisLvConfig: soarRows,
  apotheosisStarConfig: worldRows,
  talentConfig: choices.map(([name, intro, gains], i) => ({ ...talentRow(9001 + i, name, intro, 30 + i), ...gains })),
  gameConfig: Object.entries(settings).map(([key, value]) => ({ name: `apotheosis_${key}`, value: String(value) })),
  tipsConfig: [
    { id: 16, text: '该英雄没有专属神器' },
    { id: 241, text: '尚未满足登仙的条件' },
    { id: 267, text: '英雄须先成为半仙' },
    { id: 294, text: '星图尚未点亮，无需重置' },
  ],
};
