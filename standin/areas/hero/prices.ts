/** What the growth of heroes costs, and the props that only heroes use. */
import { TO_HEROES, UNIVERSAL_SHARD } from '../../../src/game/hero/limits.ts';
import { itemType, joined, type Pictures, type Rows } from '../../area.ts';
import { upTo } from './heroes.ts';

/**
 * Sets the prices of a hero's growth and turns them into config rows. A price is a string of
 * id:type:number items joined by '#', built by small functions that the other hero files share.
 * The row of a level holds the price of the step up from it, what that step demands, and the sum
 * of the steps below it, which a rebirth gives back.
 */
export const TOP_LEVEL = 200;
/** The highest level after each number of breakthroughs. */
export const levelCaps = [20, 30, 40, 60, 80, 100, 120, 140, 160, 180, TOP_LEVEL] as const;
/** What a hero needs to rise beyond these levels: a number of stars, and other heroes of a level ("level:count"). */
const starGates = [
  [180, 15],
  [140, 10],
  [100, 5],
] as const;
/**
 * Like the star gates, these run from the highest level down, because levelRows takes the first
 * entry that the level reaches. At 130 that is '100:5'; in rising order the entry for 60 would win
 * there.
 */
const companyGates = [
  [120, '100:5'],
  [60, '50:3'],
] as const;

const [IMMORTAL_PILL, STAR_SAND] = [90002, 90003];
/**
 * Takes the id first and the number later, so each prop below becomes a price function of its own.
 */
const prop = (id: number) => (num: number) => `${id}:${itemType.prop}:${num}`;
export const copper = (num: number): string => `2:${itemType.currency}:${num}`;
export const pills = prop(1);
export const stones = prop(2);
export const universalShards = prop(UNIVERSAL_SHARD);
export const immortalPills = prop(IMMORTAL_PILL);
export const starSand = prop(STAR_SAND);

/** The cost of all steps below `step` together. */
export const spentBefore = (step: number, price: (step: number) => string): string =>
  joined(upTo(step - 1).map(price)) || '0';

/** The step from a level to the next. */
export const levelPrice = (quality: number, lv: number): string =>
  `${copper((8 * lv + lv * lv) * (quality + 1))}#${pills(Math.ceil((lv * quality) / 8))}`;
/**
 * `breaks` counts those already made: the first costs 5,000 copper and 10 stones, the tenth
 * 500,000 copper and 100 stones.
 */
export const breakPrice = (breaks: number): string =>
  `${copper(5000 * (breaks + 1) ** 2)}#${stones(10 * (breaks + 1))}`;

function levelRows(quality: number) {
  let spent = '';
  return upTo(TOP_LEVEL - 1).map((index) => {
    const lv = index + 1;
    // Levels stay below 1000, so the ids of two qualities can't meet: quality 5 ends at 5200.
    const id = quality * 1000 + lv;
    // Read before this level's own price is added. For quality 5, row 1 gives back '0', row 2
    // gives 54 copper and 1 pill, and row 3 gives 54 + 120 = 174 copper and 3 pills.
    const recover = spent || '0';
    spent = joined([spent, levelPrice(quality, lv)]);
    // progressLv is 0 at level 19 and 1 at level 20. The top cap is left out of the count, so it
    // stays at 10 from level 180 on.
    return {
      id,
      lv,
      quality,
      heroCost: lv < TOP_LEVEL ? levelPrice(quality, lv) : '0',
      progressLv: levelCaps.filter((cap) => cap <= lv && cap < TOP_LEVEL).length,
      starLv: quality > 2 ? (starGates.find(([from]) => lv >= from)?.[1] ?? 0) : 0,
      needLv: companyGates.find(([from]) => lv >= from)?.[1] ?? '0',
      recover,
      nextId: lv < TOP_LEVEL ? id + 1 : -1,
    };
  });
}

const props = [
  [IMMORTAL_PILL, '登仙丹', 6, 'pill:gold', '服之脱胎换骨，英雄登仙与飞升都少不了它。'],
  [STAR_SAND, '星河砂', 5, 'sparkles:violet', '自银河淘出的细砂，用来点亮英雄的大千星图。'],
] as const;
/**
 * The props' rows and the pictures must use the same path, or a prop's icon would have no picture
 * under its key.
 */
const iconOf = (id: number): string => `image/PropIcon/props${id}.png`;

const coefficients = {
  hp: 0.5,
  atk: 5,
  def: 6,
  sp: 0.02,
  true_damage: 8,
  crit: 2,
  criti_damage: 0.5,
  icrit: 2,
  effect_hit: 1.5,
  effect_dodge: 1.5,
  damage: 120,
  mitigation: 120,
  pvp_damage: 80,
  pvp_mitigation: 80,
  talisman_damage: 4,
  talisman_criti_damage: 1,
  talisman_crit: 3,
  talisman_effect_hit: 2,
};

/**
 * Four qualities of 200 levels make 800 rows, and each quality starts its own sum.
 */
export const rows: Rows = {
  heroLvCostConfig: [2, 3, 4, 5].flatMap(levelRows),
  propsConfig: props.map(([id, name, quality, , intro]) => {
    return { id, name, quality, intro, type: 1, icon: iconOf(id), source: '5', skip: TO_HEROES };
  }),
  gameConfig: [
    ...Object.entries(coefficients).map(([key, value]) => ({ name: `${key}_coefficient`, value: String(value) })),
    { name: 'hero_reset_cost', value: '1:1:50' },
    { name: 'hero_reset_num', value: '40:3' },
    { name: 'hero_image_skewing', value: '' },
  ],
  tipsConfig: [
    { id: 9, text: '已达到最高等级' },
    { id: 169, text: '需要先拥有{0}名{1}级英雄' },
  ],
};

export const pictures: Pictures = Object.fromEntries(props.map(([id, , , sign]) => [iconOf(id), { sign }]));
