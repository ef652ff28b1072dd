/** The design of mounts, their bloodlines, transformations and skins. */
import { TO_MOUNT_SUMMON } from '../../../src/game/collection/mount/tables.ts';
import { itemType, type Pictures, type Rows } from '../../area.ts';
import { mountSkillOf } from '../battle/skills/mounts.ts';
import { ladder } from '../common/ladder.ts';
import { ITEM_STORE, summonWay } from '../growth/materials.ts';

/**
 * Lays out the configuration rows and pictures for mounts, from a few short design lists. Ids are
 * computed from a mount's id and a place or type, and the same small functions build them wherever
 * one table refers to another, so the references agree. The growth tables carry the cost of each
 * step as item text, which the request handlers look up and pay. The material and token helpers
 * are exported so that grants name the same items as those costs.
 */
const SUMMON_FEATURE = 23;
/**
 * As text, because it fills the `skipId` and `source` columns of the mounts and their fragments.
 */
const SUMMON = String(TO_MOUNT_SUMMON);

/** The mounts. `looks` are the numbers of the drawings for the two stages of each. */
export const designs = [
  {
    id: 1,
    names: ['踏云花鹿', '瑶光仙鹿'],
    short: '花鹿',
    quality: 4,
    looks: [12, 4],
    sign: 'stag-head:wood',
    need: 50,
  },
  { id: 2, names: ['啸风虎', '镇岳白虎'], short: '风虎', quality: 4, looks: [1, 5], sign: 'tiger-head:fire', need: 50 },
  { id: 3, names: ['丹顶鹤', '流霞仙鹤'], short: '仙鹤', quality: 3, looks: [2, 6], sign: 'heron:paper', need: 20 },
  {
    id: 4,
    names: ['碧波龙驹', '沧海龙驹'],
    short: '龙驹',
    quality: 5,
    looks: [3, 7],
    sign: 'horse-head:jade',
    need: 60,
  },
  {
    id: 5,
    names: ['赤焰驹', '焚天龙驹'],
    short: '焰驹',
    quality: 5,
    looks: [11, 11],
    sign: 'horse-head:red',
    need: 60,
  },
] as const;

/** The stars at which a mount's skill gains a level. */
const SKILL_STARS = [0, 2, 3, 4, 5];

/** The bloodlines of every mount. `after` are the places of those that have to be complete first. */
const bloods = [
  { name: '赤焰', quality: 3, group: 1, key: 'atk', word: '攻击', sign: 'flame:fire', after: [] },
  { name: '寒霜', quality: 3, group: 1, key: 'hp', word: '生命', sign: 'snowflake-1:blue', after: [] },
  { name: '天雷', quality: 4, group: 2, key: 'atk', word: '攻击', sign: 'lightning-trio:violet', after: [1] },
  { name: '厚土', quality: 4, group: 2, key: 'def', word: '防御', sign: 'mountains:wood', after: [2] },
  { name: '鸿蒙', quality: 5, group: 2, key: 'hp', word: '生命', sign: 'sun:gold', after: [3, 4] },
] as const;
/**
 * The last level of a bloodline. The handler for bloodlines marks one complete on reaching it, and
 * the level table ends there, so both must use this number.
 */
export const TOP_BLOOD = 3;
/**
 * Place 3 of mount 2 is 23. Places start at 1 and must stay below 10, or the ids of two mounts
 * would meet. The ready-grown mounts in the stable spell these ids out.
 */
export const bloodId = (mountId: number, place: number): number => mountId * 10 + place;
/**
 * Talents depend on the place alone, so the same bloodline of different mounts names the same
 * talent: 27101 to 27105 for heroes.
 */
const heroTalent = (place: number): number => 27100 + place;
/**
 * Starts ten above the hero talents, which leaves room for nine places before the two ranges
 * touch.
 */
const mountTalent = (place: number): number => 27110 + place;

/**
 * The order gives the type numbers used in requests and in `hxNeed`: 1 is hp, 2 atk and 3 def.
 * Reordering would change the meaning of levels already stored.
 */
const TYPE_KEYS = ['hp', 'atk', 'def'] as const;
/**
 * A point of hp is worth a tenth of a point of atk or def, so growth in hp is multiplied by ten.
 */
const WORTH = { hp: 10, atk: 1, def: 1 } as const;

/**
 * `bonus` is spread into the skin's row, so its keys have to be column names.
 */
const skins = [
  { id: 1, name: '月华灵鹿', quality: 4, look: 8, sign: 'stag-head:blue', bonus: { hp: 200, atk: 20 } },
  { id: 2, name: '玄冥墨虎', quality: 5, look: 9, sign: 'tiger-head:violet', bonus: { hp: 300, atkPercent: 3 } },
  { id: 3, name: '青玉云鹤', quality: 5, look: 10, sign: 'heron:jade', bonus: { atk: 30, hpPercent: 3 } },
];

/**
 * The values are read by position: id, name, quality, sign, introduction. The skins' tokens below
 * follow the same order, so that both can go through one list.
 */
const materials = {
  fodder: [2701, '仙草料', 3, 'wheat:leaf', '灵田所产的草料，用于喂养坐骑。'],
  blood: [2702, '灵兽精血', 4, 'drop:red', '蕴含上古灵兽之力，用于培养坐骑血脉。'],
  pill: [2703, '化形丹', 4, 'pill:violet', '助灵兽脱胎换骨，用于坐骑化形。'],
} as const;
/**
 * Forty of `blood` start with 2702 and end with 40, with the item type between them.
 */
export const material = (name: keyof typeof materials, num: number): string =>
  `${materials[name][0]}:${itemType.prop}:${num}`;
/**
 * A single token: skin 2 costs one of item 2712.
 */
export const skinToken = (skinId: number): string => `${2710 + skinId}:${itemType.prop}:1`;

/**
 * `as const` keeps each token a tuple with typed positions rather than an array of mixed values.
 */
const props = [
  ...Object.values(materials),
  ...skins.map(
    ({ id, name, quality, sign }) => [2710 + id, `${name}契`, quality, sign, `用于激活坐骑皮肤${name}。`] as const,
  ),
];

const propIcon = (id: number): string => `image/PropIcon/stable${id}.png`;
/**
 * Stages count from 1, and each has its own icon even where both use the same drawing, as for
 * mount 5.
 */
const mountIcon = (mountId: number, stage: number): string => `image/PropIcon/steed${mountId}_${stage}.png`;
const bloodIcon = (place: number): string => `image/SkillIcon/blood${place}.png`;
/**
 * Quality 4 and 5 steps give 200 hp and 20 atk. The basic values, levels and stars of mounts all
 * use this rule with different step counts.
 */
const grown = (quality: number, steps: number) => ({ hp: steps * quality * 10, atk: steps * quality });

/**
 * Makes the two forms of a mount, linked by `nextId`: mount 2 has the forms 2 and 102, and -1 ends
 * the chain. To leave the first form, bloodlines 1 and 2 must be complete and all three types at
 * level 5. Those two bloodlines have no others before them, so a new mount can reach them. The
 * second form asks for nothing more and is one quality higher.
 */
const formsOf = ({ id, names, quality, looks }: (typeof designs)[number]) =>
  looks.map((look, i) => ({
    id: id + i * 100,
    mountId: id,
    hxId: i + 1,
    name: names[i]!,
    quality: quality + i,
    icon: mountIcon(id, i + 1),
    image: `image/mount/mountimage${look}.sk`,
    painting: `image/mount/mountpaint${look}.png`,
    action: `image/mount/${i ? 'mountaction' : 'foal'}${look}.sk`,
    ...(i
      ? { nextId: -1, bloodNeed: '0', hxNeed: '0', text: '解锁坐骑骑乘姿态' }
      : {
          nextId: id + 100,
          bloodNeed: `${bloodId(id, 1)}#${bloodId(id, 2)}`,
          hxNeed: '1:5#2:5#3:5',
          text: '灵兽初成，随行左右',
        }),
  }));

/**
 * Levels are tabled by quality and shared by mounts of equal quality; stars, bloodlines and
 * transformation levels have rows for each mount. A row's cost is that of the step up from its
 * level: at quality 4, level 1 takes 5 fodder and 500 of item 2, and the first star takes 10
 * fragments. A bloodline's cost rises with quality and level: 2 `blood` at quality 3, level 0, but
 * 12 at quality 5, level 2. Its third level gives 18 atk at quality 3, or 180 hp.
 */
export const rows: Rows = {
  ...summonWay(TO_MOUNT_SUMMON, '坐骑召唤', SUMMON_FEATURE),
  mountConfig: designs.map(({ id, names, quality }) => ({
    id,
    name: names[0],
    quality,
    ...grown(quality, 5),
    starCost: `${id}:${itemType.mountShard}`,
    skipId: SUMMON,
    starSkill: SKILL_STARS.map((star, i) => `${star}:${mountSkillOf(id, i + 1)}`).join('#'),
  })),
  mountDebrisConfig: designs.map(({ id, names, short, quality, need }) => ({
    id,
    name: `${short}灵种`,
    quality,
    compound: `${id}:${itemType.mount}:1:${need}`,
    isShow: 1,
    icon: mountIcon(id, 1),
    source: SUMMON,
    intro: `集齐 ${need} 枚，可唤来${names[0]}。`,
  })),
  mountLvConfig: [3, 4, 5].flatMap((quality) =>
    ladder(quality * 1000, 1, 60, (lv) => ({
      quality,
      ...grown(quality, lv - 1),
      cost: `${material('fodder', quality + lv)}#2:1:${lv * 500}`,
    })),
  ),
  mountStarConfig: designs.flatMap(({ id, quality }) =>
    ladder(id * 100, 0, 5, (lv) => ({ mountId: id, ...grown(quality, lv * 8), cost: String(10 + lv * 10) })),
  ),
  mountBloodConfig: designs.flatMap(({ id }) =>
    bloods.map(({ name, quality, group, word, after }, i) => ({
      id: bloodId(id, i + 1),
      mountId: id,
      name,
      quality,
      icon: bloodIcon(i + 1),
      site: `${group}:${i + 1}`,
      open: after.map((place) => bloodId(id, place)).join('#') || '0',
      text: `圆满后提升上阵英雄与坐骑的${word}`,
      talentId: `${heroTalent(i + 1)}#${mountTalent(i + 1)}`,
    })),
  ),
  mountBloodLvConfig: designs.flatMap(({ id }) =>
    bloods.flatMap(({ key, quality }, i) =>
      ladder(bloodId(id, i + 1) * 10, 0, TOP_BLOOD, (lv) => ({
        bloodId: bloodId(id, i + 1),
        [key]: lv * quality * 2 * WORTH[key],
        cost: `${material('blood', (quality - 2) * (lv + 2))}#2:1:${(lv + 1) * 2000}`,
      })),
    ),
  ),
  mountHxConfig: designs.flatMap(formsOf),
  mountHxLvConfig: designs.flatMap(({ id }) =>
    TYPE_KEYS.flatMap((key, i) =>
      ladder(id * 1000 + i * 100, 0, 10, (lv) => ({
        mountId: id,
        type: i + 1,
        [key]: lv * 5 * WORTH[key],
        cost: material('pill', lv + 2),
      })),
    ),
  ),
  mountSkinConfig: skins.map(({ id, name, quality, look, bonus }) => ({
    id,
    name,
    quality,
    cost: skinToken(id),
    icon: propIcon(2710 + id),
    ...bonus,
    card: `image/mount/mountpaint${look}.png`,
    image: `image/mount/mountpaint${look}.png`,
    action: `image/mount/mountaction${look}.sk`,
    image1: `image/mount/mountimage${look}.sk`,
  })),
  talentConfig: bloods
    .flatMap(({ name, key, word }, i) => [
      { id: heroTalent(i + 1), name, type: 1, intro: `上阵英雄${word}+${10 * WORTH[key]}`, [key]: 10 * WORTH[key] },
      { id: mountTalent(i + 1), name, type: 2, intro: `坐骑${word}加成+5%`, [`${key}Percent`]: 5 },
    ])
    .map((talent) => ({ ...talent, array: '0', classes: '0', skillId: '0' })),
  propsConfig: props.map(([id, name, quality, , intro]) => ({
    id,
    name,
    quality,
    intro,
    icon: propIcon(id),
    type: 1,
    award: '0',
    cost: '0',
    source: String(ITEM_STORE),
  })),
  tipsConfig: [
    { id: 72, text: '坐骑已达最高星级' },
    { id: 73, text: '该血脉已圆满' },
    { id: 74, text: '前置血脉圆满后才能培养' },
    { id: 86, text: '坐骑已达最高等级' },
    { id: 95, text: '化形后才能继续培养' },
    { id: 96, text: '已培养至最高等级' },
    { id: 97, text: '坐骑已是最终形态' },
    { id: 98, text: '血脉{0}圆满后才能化形' },
    { id: 99, text: '五行、阴阳、混沌的等级不足' },
    { id: 115, text: '已拥有该坐骑' },
  ],
};

/**
 * The keys come from the same icon functions as the rows, so a changed path stays matched on both
 * sides. Mounts get a picture for each stage, the second one quality higher, which makes 6 for a
 * mount of quality 5.
 */
export const pictures: Pictures = Object.fromEntries([
  ...props.map(([id, , quality, sign]) => [propIcon(id), { sign, quality }]),
  ...designs.flatMap(({ id, sign, quality }) =>
    [0, 1].map((i) => [mountIcon(id, i + 1), { sign, quality: quality + i }]),
  ),
  ...bloods.map(({ sign }, i) => [bloodIcon(i + 1), { sign, kind: 'skill' }]),
]);
