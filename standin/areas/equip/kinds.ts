/** The kinds of equipment: three classes in six slots, ordinary ones in five qualities, and divine weapons. */
import { TO_HEROES } from '../../../src/game/hero/limits.ts';
import type { Pictures, Rows } from '../../area.ts';
import { wayTo } from '../common/ways.ts';

/**
 * Derives the equipment tables and their pictures from a few short lists, once, when the module
 * loads. Crossing classes with slots gives `kinds`: five ordinary pieces and one divine weapon for
 * each pair, 108 in all. The rows for pieces, main attributes, levels and class steps are mapped
 * from `kinds`, so they stay in step through ids computed by the small id functions. Minor
 * attributes and suits come from lists of their own and are tied to the pieces by pool and suit
 * numbers. recipes.ts builds its recipes from the same slots, metals and id functions.
 */
export const CLASSES = [1, 2, 3];
const QUALITIES = [1, 2, 3, 4, 5];
/**
 * Levels run from 0 to this one, so a kind has 16 level rows.
 */
const TOP_LEVEL = 15;
/** The realm that the lead has to reach for a class of equipment. */
export const realmOf = (classLv: number): number => classLv;

/**
 * `drawingOf` in recipes.ts takes 124 and 125 for its drawings, so a further prop here must not
 * use those ids.
 */
export const prop = { levelStone: 121, washWater: 122, divineSoul: 123 } as const;
/**
 * The order is id, type, number: `props(121, 3)` gives `121:5:3`. Several such parts are joined
 * with `#`.
 */
export const props = (id: number, num: number): string => `${id}:5:${num}`;
export const copper = (num: number): string => `2:1:${num}`;

/** Attribute types. */
const [HP, ATK, DEF, SPEED, CRIT, CRIT_DAMAGE, CRIT_RESIST, EFFECT_HIT] = [1, 2, 3, 4, 5, 6, 7, 8] as const;
const [HP_PERCENT, ATK_PERCENT, DEF_PERCENT] = [17, 18, 19] as const;
/**
 * equipLvConfig looks up the column to raise by a piece's main attribute. A slot with some other
 * main attribute needs an entry here too.
 */
const columnOf = { [HP]: 'hp', [ATK]: 'atk', [DEF]: 'def', [SPEED]: 'sp' } as const;

/** Each slot with its main attribute, what the poorest piece has of it, and its shapes: ordinary, divine. */
export const SLOTS = [
  { slot: 1, noun: '长剑', divine: '昆吾剑', type: ATK, base: 30, shapes: ['broadsword', 'winged-sword'] },
  { slot: 2, noun: '战盔', divine: '紫金冠', type: HP, base: 200, shapes: ['crested-helmet', 'crown'] },
  { slot: 3, noun: '铠甲', divine: '锁子甲', type: DEF, base: 16, shapes: ['lamellar', 'chest-armor'] },
  { slot: 4, noun: '护腕', divine: '缚龙腕', type: ATK, base: 20, shapes: ['bracers', 'gauntlet'] },
  { slot: 5, noun: '腰带', divine: '山河带', type: HP, base: 160, shapes: ['belt', 'belt-armor'] },
  { slot: 6, noun: '战靴', divine: '追风履', type: SPEED, base: 2, shapes: ['leather-boot', 'wingfoot'] },
] as const;
/**
 * Indexed by `classLv - 1`, like the surfaces and divine ranks below, so a further class needs an
 * entry in all three lists.
 */
export const METALS = ['青铜', '玄铁', '流云'];
export const SURFACES = ['wood', 'steel', 'jade'];
const DIVINE_RANKS = ['', '真·', '极·'];

/** Ordinary pieces of the first class are 1 to 6 (green) up to 41 to 46 (red); each further class adds 100. */
export const ordinaryId = (classLv: number, quality: number, slot: number): number =>
  (classLv - 1) * 100 + (quality - 1) * 10 + slot;
/**
 * Gives 1011 to 1036, well above the highest ordinary id, 246, so both sorts can share one table.
 */
export const divineId = (classLv: number, slot: number): number => 1000 + classLv * 10 + slot;
/**
 * Gives 11 to 36. These numbers also occur among the ordinary piece ids, so a recipe id must not
 * be looked up as a piece.
 */
export const recipeId = (classLv: number, slot: number): number => classLv * 10 + slot;

const kinds = CLASSES.flatMap((classLv) =>
  SLOTS.flatMap(({ slot, noun, divine, type, base, shapes }) => {
    const common = { classLv, slot, type };
    // The step of 5 for a class puts its poorest piece above the best ordinary one of the class
    // before. A sword with base 30 has 30 to 150 in the first class and 180 to 300 in the second.
    const ordinary = QUALITIES.map((quality) => ({
      ...common,
      quality,
      id: ordinaryId(classLv, quality, slot),
      isDivine: false,
      name: METALS[classLv - 1] + noun,
      sign: `${shapes[0]}:${SURFACES[classLv - 1]}`,
      main: base * (quality + (classLv - 1) * 5),
    }));
    // Qualities are 5, 6 and 7 for the three classes. The main value is 8, 15 or 22 times the
    // base, against 5, 10 or 15 for the best ordinary piece of the same class: 240 against 150 for
    // the first sword.
    const divineOne = {
      ...common,
      quality: 4 + classLv,
      id: divineId(classLv, slot),
      isDivine: true,
      name: DIVINE_RANKS[classLv - 1] + divine,
      sign: `${shapes[1]}:gold`,
      main: base * (1 + classLv * 7),
    };
    return [...ordinary, divineOne];
  }),
);
type Kind = (typeof kinds)[number];

/** The ways to the smithy, and to where divine weapons are made. */
const SMITHY = 201;
const COMPOSING = 1003;
const SMITHY_FEATURE = 18;
const COMPOSING_FEATURE = 14;
const SMITHY_ICON = 'image/gainWay/smithy.png';
const COMPOSING_ICON = 'image/gainWay/composing.png';

/**
 * The picture table is keyed by these paths, so rows and pictures must both get them from here.
 */
const iconOf = ({ id }: Kind): string => `image/EquipIcon/equip${id}.png`;
const imageOf = ({ id }: Kind): string => `image/EquipImage/equip${id}.png`;
/**
 * Holds only while the classes count up from 1 without a gap, so that the length equals the last
 * class.
 */
const isTopClass = (classLv: number): boolean => classLv === CLASSES.length;
/**
 * Pools 9001 to 9003 stay clear of the main attribute pools, which use the piece's own id.
 */
export const minorPool = (classLv: number): number => 9000 + classLv;
/** How many minor attributes a new piece has, from quality 1 on. */
const MINORS = [0, 1, 1, 2, 2, 2, 2];

/**
 * Turns a kind into its equipConfig row, which points to the other tables: `attributeMain` to the
 * rows of `mainRows`, `attributeMinor` to those of `minorRows`, `suitId` to the numbers in
 * `suitSteps`, and `smithingId` to a recipe. A further suit has to be added to the `suitId` text
 * as well, because `rollSuit` picks from that list.
 */
function kindRow(kind: Kind) {
  const { id, name, classLv, quality, slot, isDivine } = kind;
  // The minor pool is named once for each attribute to roll: quality 4 of class 2 gives
  // `9002#9002`, while quality 1 gives an empty text and so falls back to `0`. Recovering quality
  // 3 of class 2 yields `121:5:6#2:1:1200`. Only divine weapons of the first class have a compound
  // price; higher ones are reached through equipMagicalClassConfig.
  return {
    id,
    name,
    classLv,
    quality,
    type: slot,
    equipType: isDivine ? 2 : 1,
    needLv: isDivine ? 1 : realmOf(classLv),
    icon: iconOf(kind),
    image: imageOf(kind),
    suitId: '1#2#3',
    source: String(isDivine ? COMPOSING : SMITHY),
    smithingId: isDivine ? 0 : recipeId(classLv, slot),
    attributeMain: id,
    attributeMinor:
      Array(MINORS[quality - 1])
        .fill(minorPool(classLv))
        .join('#') || '0',
    recover: isDivine ? '0' : `${props(prop.levelStone, quality * classLv)}#${copper(200 * quality * classLv)}`,
    compound: isDivine && classLv === 1 ? props(prop.divineSoul, 50) : '0',
  };
}

/** The main attribute of a divine weapon is one of three values, which it keeps through its classes. */
const mainRows = ({ id, type, main, classLv, slot, isDivine }: Kind) =>
  (isDivine ? [1, 1.125, 1.25] : [1]).map((share, i) => ({
    id: id * 10 + i,
    attributeId: id,
    probability: 100,
    type,
    value: Math.round(main * share),
    nextId: isDivine && !isTopClass(classLv) ? divineId(classLv + 1, slot) * 10 + i : 0,
  }));

/**
 * Values for the first class at the lower of the two shares; `minorRows` scales them up.
 */
const MINOR_VALUES = [
  [HP, 120],
  [ATK, 16],
  [DEF, 8],
  [SPEED, 2],
  [CRIT, 1],
  [CRIT_DAMAGE, 2.5],
  [CRIT_RESIST, 1],
  [EFFECT_HIT, 1.5],
] as const;
/**
 * Makes 16 rows for a class: eight types, each at 1 and 1.5 times its value. Values are not
 * rounded, so crit damage reaches 2.5 * 1.5 * 3 = 11.25 in the third class.
 */
const minorRows = (classLv: number) =>
  MINOR_VALUES.flatMap(([type, value]) =>
    [1, 1.5].map((share, i) => {
      // Crit, type 5, at the higher share in class 2 becomes 900200 + 10 + 1 = 900211. The last
      // two digits stay at 17 or below, so classes cannot overlap.
      const id = minorPool(classLv) * 100 + type * 2 + i;
      // Adding 100 moves to the next pool, landing on the same type and share one class higher:
      // 900211 leads to 900311.
      const nextId = isTopClass(classLv) ? 0 : id + 100;
      return { id, attributeId: minorPool(classLv), probability: 100, type, value: value * share * classLv, nextId };
    }),
  );

/** What two, four and six pieces of each suit give. */
const SUITS = [
  {
    name: '破军',
    seal: 'seal',
    steps: [
      [ATK_PERCENT, 6, '攻击+6%'],
      [CRIT, 5, '暴击率+5%'],
      [CRIT_DAMAGE, 15, '暴击伤害+15%'],
    ],
  },
  {
    name: '玄武',
    seal: 'greenSeal',
    steps: [
      [HP_PERCENT, 8, '生命+8%'],
      [DEF_PERCENT, 10, '防御+10%'],
      [CRIT_RESIST, 10, '抗暴+10%'],
    ],
  },
  {
    name: '疾风',
    seal: 'blueSeal',
    steps: [
      [SPEED, 8, '速度+8'],
      [EFFECT_HIT, 8, '效果命中+8%'],
      [ATK_PERCENT, 10, '攻击+10%'],
    ],
  },
] as const;
const badgeOf = (suitId: number): string => `image/EquipSuit/suit${suitId}.png`;
/**
 * Flattens the suits into one entry for each step. A suit's number is its place in the list, and
 * pieces store that number, so reordering the suits would change what existing pieces belong to.
 * The third step of the second suit gets `num` 6 and attribute id 800022.
 */
const suitSteps = SUITS.flatMap(({ name, steps }, suit) =>
  steps.map(([type, value, text], i) => {
    const suitId = suit + 1;
    return { name, suitId, num: 2 * (i + 1), attributeId: 800_000 + suitId * 10 + i, type, value, text };
  }),
);

/**
 * Gives the price of going one level up, and what a piece of that level returns when recovered.
 * Ids leave two digits for the level: level 4 of piece 13 is 1304.
 */
const levelRows = ({ id, slot, classLv, quality }: Kind) =>
  Array.from({ length: TOP_LEVEL + 1 }, (_, lv) => {
    // The sum of the stones for all levels so far. For quality 3 at level 4, the steps cost 3 + 6
    // + 9 + 12 = 30, and 3 * 4 * 5 / 2 is 30 too. If the cost below changes, this sum must change
    // with it.
    const stones = (quality * lv * (lv + 1)) / 2;
    // The top level has no next row, so it ends the chain with -1 and costs `0`. Copper spent on
    // levels is not part of `recover`.
    return {
      id: id * 100 + lv,
      type: slot,
      classLv,
      quality,
      lv,
      nextId: lv < TOP_LEVEL ? id * 100 + lv + 1 : -1,
      cost: lv < TOP_LEVEL ? `${props(prop.levelStone, quality * (lv + 1))}#${copper(100 * quality * (lv + 1))}` : '0',
      recover: lv ? props(prop.levelStone, stones) : '0',
    };
  });

/**
 * Columns are id, name, quality, picture sign and intro. The rows and the pictures below take them
 * apart by position.
 */
const PROPS = [
  [prop.levelStone, '强化石', 2, 'stone-block:blue', '以灵火淬过的矿石，强化装备时消耗。回收装备也可获得。'],
  [prop.washWater, '洗炼灵泉', 4, 'water-drop:blue', '一滴便可洗尽铅华，为神兵重铸属性。'],
  [prop.divineSoul, '神兵精魄', 5, 'dragon-orb:gold', '上古神兵碎裂后留下的精魄，用于合成神兵、为神兵升阶。'],
] as const;
const propIcon = (id: number): string => `image/EquipIcon/prop${id}.png`;

/**
 * equipAttributeConfig mixes three sorts of rows whose ids must not meet: main ones end at 10362,
 * suit steps lie from 800010 to 800032, and minor ones from 900102 to 900317. A level adds a tenth
 * of the main value, rounded up, so boots with a main value of 2 still gain 1. In
 * equipMagicalClassConfig the top class keeps the default costs and -1; the others overwrite them,
 * asking 20 souls from class 1 and 40 from class 2.
 */
export const rows: Rows = {
  equipConfig: kinds.map(kindRow),
  equipAttributeConfig: [
    ...kinds.flatMap(mainRows),
    ...CLASSES.flatMap(minorRows),
    ...suitSteps.map(({ attributeId, type, value }) => ({ id: attributeId, attributeId, type, value })),
  ],
  equipSuitConfig: suitSteps.map(({ type, value, ...step }) => {
    const badge = badgeOf(step.suitId);
    return { ...step, icon: badge, image: badge };
  }),
  equipLvConfig: kinds.map(({ id, type, main }) => ({
    equipId: id,
    isAddition: '2#8',
    [columnOf[type]]: Math.ceil(main / 10),
  })),
  // A divine weapon of the first class shares the rows of a red piece, because it has the same quality.
  equipLvCostConfig: kinds.filter(({ isDivine, classLv }) => !isDivine || classLv > 1).flatMap(levelRows),
  equipMagicalClassConfig: kinds
    .filter(({ isDivine }) => isDivine)
    .map(({ id, classLv, slot }) => ({
      equipId: id,
      lv: classLv,
      cost: '0',
      costProp: '0',
      nextEquipId: -1,
      ...(!isTopClass(classLv) && {
        cost: `${classLv}:2`,
        costProp: props(prop.divineSoul, 20 * classLv),
        nextEquipId: divineId(classLv + 1, slot),
      }),
    })),
  propsConfig: PROPS.map(([id, name, quality, , intro]) => ({
    id,
    name,
    quality,
    intro,
    icon: propIcon(id),
    type: 1,
    skip: TO_HEROES,
    award: '0',
    cost: '0',
    source: '5',
  })),
  gainWayConfig: [
    wayTo(SMITHY, '锻坊', { systemOpenId: SMITHY_FEATURE, icon: SMITHY_ICON }),
    wayTo(COMPOSING, '神兵合成', { systemOpenId: COMPOSING_FEATURE, icon: COMPOSING_ICON }),
  ],
  gameConfig: [{ name: 'equip_magical_wash_cost', value: `${props(prop.washWater, 5)}#${copper(20_000)}` }],
  tipsConfig: [
    { id: 22, text: '请先选择一件装备' },
    { id: 23, text: '已强化到最高等级' },
    { id: 24, text: '强化材料不足' },
    { id: 87, text: '已是最高阶' },
    { id: 88, text: '请先洗炼' },
    { id: 181, text: '这位英雄还没有穿戴装备' },
    { id: 299, text: '境界达到{0}才能穿戴' },
    { id: 302, text: '请先放入要升阶的神兵' },
    { id: 303, text: '装备背包已满，请先回收一些装备' },
  ],
};

/**
 * Keys are the very paths that the rows name. Ordinary pieces of one slot and class share a sign,
 * so only the icon's quality sets them apart. Badges are numbered from 1, as in `suitSteps`, and
 * show the first character of the suit's name.
 */
export const pictures: Pictures = Object.fromEntries([
  [SMITHY_ICON, { kind: 'sign', sign: 'anvil:steel' }] as const,
  [COMPOSING_ICON, { kind: 'sign', sign: 'winged-sword:gold' }] as const,
  ...kinds.flatMap((kind) => [
    [iconOf(kind), { kind: 'item', sign: kind.sign, quality: kind.quality }] as const,
    [imageOf(kind), { kind: 'thing', sign: kind.sign, width: 280, height: 280 }] as const,
  ]),
  ...SUITS.map(({ name, seal }, i) => [badgeOf(i + 1), { kind: seal, word: name.slice(0, 1) }] as const),
  ...PROPS.map(([id, , quality, sign]) => [propIcon(id), { kind: 'item', sign, quality }] as const),
]);
