/** The tables of the guild's beasts, and what they eat. */
import { itemType, type Pictures, type Rows } from '../../area.ts';
import { familiesOf } from '../battle/skills/beasts.ts';
import { ladder } from '../common/ladder.ts';

/**
 * Builds the tables for the guild's beasts and for the fruit that unlocks and feeds them, with
 * their pictures. One list of designs is the source: a beast's id is its place in that list,
 * counted from 1, and the tables of beasts, levels and realms are mapped from it. Inserting a
 * design in the middle would therefore renumber those after it, while saved beasts are known by
 * id.
 */
const FOOD = 2801;
/** The row of `gainWayConfig` that leads to the guild, whose pavilion sells the food. */
const GUILD_WAY = 10;
const FOOD_ICON = 'image/PropIcon/beastFood.png';
export const food = (num: number): string => `${FOOD}:${itemType.prop}:${num}`;

/**
 * The level table ends here and its last row costs '0', so feeding has to stop before it asks for
 * a price at this level. The last realm also begins at 40.
 */
export const TOP_LEVEL = 40;
const FREE = { cost: '0', taskCondition: '-1' } as const;

/** The beasts. `look` is the number of a drawing. The first beast is free, and the last is sold for money. */
const designs = [
  { name: '九天麒麟', quality: 4, look: 12, sign: 'stag-head:gold', ...FREE },
  { name: '白虎监兵', quality: 4, look: 5, sign: 'tiger-head:steel', cost: food(20), taskCondition: '-1' },
  { name: '青龙孟章', quality: 5, look: 3, sign: 'dragon-head:jade', cost: food(50), taskCondition: '-1' },
  { name: '朱雀陵光', quality: 5, look: 6, sign: 'eagle-head:fire', cost: food(50), taskCondition: '1:100' },
  { name: '玄夜墨虎', quality: 6, look: 9, sign: 'tiger-head:violet', cost: '0', taskCondition: '2:98' },
].map((design, i) => ({ id: i + 1, ...design }));

const realms = [
  { lv: 1, name: '初醒', hp: 300, atk: 30 },
  { lv: 10, name: '通灵', hp: 800, atk: 80, def: 40 },
  { lv: 20, name: '化形', hp: 1600, atk: 160, def: 80, crit: 1 },
  { lv: 30, name: '神变', hp: 3000, atk: 300, def: 150, crit: 2, hit: 1 },
  { lv: 40, name: '太古', hp: 5000, atk: 500, def: 250, crit: 4, hit: 2 },
];
const WORDS = { hp: '生命', atk: '攻击', def: '防御', crit: '暴击', hit: '命中' } as const;
/**
 * Leaves out the bonuses that a realm lacks and puts a percent sign after crit and hit: the realm
 * of level 20 reads '生命+1600 攻击+160 防御+80 暴击+1%'.
 */
const wordsOf = (realm: Partial<Record<keyof typeof WORDS, number>>): string =>
  (['hp', 'atk', 'def', 'crit', 'hit'] as const)
    .filter((key) => realm[key])
    .map((key) => `${WORDS[key]}+${realm[key]}${key === 'crit' || key === 'hit' ? '%' : ''}`)
    .join(' ');

/**
 * The tables and the keys of pictures both take the name from here, so they can't drift apart.
 */
const headOf = (look: number): string => `dogz${look}.png`;

/**
 * In a level's row, exp is the total needed to reach that level, but cost is the price of one
 * feeding while the beast is at it: 1 fruit at level 0, 8 at level 39.
 */
export const rows: Rows = {
  propsConfig: [
    {
      id: FOOD,
      name: '百灵果',
      quality: 3,
      intro: '灵气充盈的山果，公会里的神兽闻香便来。用于解锁和喂养神兽。',
      icon: FOOD_ICON,
      type: 1,
      award: '0',
      cost: '0',
      source: String(GUILD_WAY),
    },
  ],
  factionBossConfig: designs.map(({ id, name, quality, look, cost, taskCondition }) => ({
    id,
    name,
    quality,
    taskCondition,
    cost,
    skillId: familiesOf(id)
      .map((family) => `${family}:0:1`)
      .join('#'),
    autofight: familiesOf(id).slice(0, 2).reverse().join('#'),
    icon: headOf(look),
    circleIcon: headOf(look),
    action: `dogz${look}.sk`,
    imageAction: `dogz${look}.sk`,
    imageCard: headOf(look),
  })),
  factionBossLvConfig: designs.flatMap(({ id, quality }) =>
    ladder(id * 1000, 0, TOP_LEVEL, (lv) => ({
      factionId: id,
      exp: 50 * lv * (lv + 1),
      cost: lv < TOP_LEVEL ? food(1 + Math.floor(lv / 5)) : '0',
      hp: quality * (1200 + 400 * lv),
      atk: quality * (100 + 32 * lv),
      def: quality * (40 + 12 * lv),
      sp: 100 + 2 * lv,
      crit: 10,
      critiDamage: 50,
      hit: 10,
    })),
  ),
  factionBossAddConfig: designs.flatMap(({ id }) =>
    realms.map((realm, i) => ({ id: id * 100 + i, factionId: id, text: wordsOf(realm), ...realm })),
  ),
};

export const pictures: Pictures = {
  [FOOD_ICON]: { sign: 'raspberry:red', quality: 3 },
  ...Object.fromEntries(
    designs.map(({ look, quality, sign }) => [`image/HeroHead/${headOf(look)}`, { kind: 'item', sign, quality }]),
  ),
};
