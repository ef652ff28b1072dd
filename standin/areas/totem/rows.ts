/** The totems: twelve in three qualities and three types, two suits, their levels and stars. */
import { SelfOpenId } from '../../../src/game/city/SelfOpenId.ts';
import { TO_TOTEM_RECRUIT } from '../../../src/game2/totem/ways.ts';
import { itemType, type Pictures, type Rows } from '../../area.ts';
import { ladder } from '../common/ladder.ts';
import { ITEM_STORE, summonWay } from '../growth/materials.ts';

const type = { attack: 1, defence: 2, swiftness: 3 } as const;
/**
 * The keys are also the beginnings of the talent fields: `atk` becomes `atkPercent` in the star
 * and suit talents.
 */
const attributes = { atk: '攻击', hp: '生命', def: '防御', sp: '速度' } as const;
type Key = keyof typeof attributes;

interface Design {
  id: number;
  name: string;
  quality: number;
  type: number;
  sign: string;
  /** What its star talents raise. */
  raises: Key;
  /** The counter with which the star talents grow, how much of it one step takes, and how their text begins. */
  counter?: readonly [type: number, num: number, words: string];
  text: string;
}

/**
 * One entry feeds the totem's config row, its fragments, its star talents and its pictures. The
 * quality must be 4, 5 or 6 and the type one of the three above, since levels and stars exist for
 * just those pairs. The recruit board, the suits and the veteran's start refer to these ids as
 * plain numbers.
 */
export const designs: readonly Design[] = [
  {
    id: 1,
    name: '烛龙图腾',
    quality: 6,
    type: type.attack,
    sign: 'dragon-head:fire',
    raises: 'atk',
    counter: [1, 5, '每挑战5次通天塔'],
    text: '睁眼为昼，闭眼为夜；吹气为冬，呼气为夏。立于西北幽冥之地，衔火精以照天门。',
  },
  {
    id: 2,
    name: '鲲鹏图腾',
    quality: 6,
    type: type.swiftness,
    sign: 'whale-tail:blue',
    raises: 'sp',
    counter: [25, 10, '每召唤10次坐骑'],
    text: '北冥有鱼，化而为鸟，水击三千里，扶摇而上九万里。',
  },
  {
    id: 3,
    name: '玄武图腾',
    quality: 6,
    type: type.defence,
    sign: 'sea-turtle:jade',
    raises: 'def',
    counter: [3, 10, '每获得10颗修罗之星'],
    text: '龟蛇合体，镇守北方。负山而行，万劫不移。',
  },
  {
    id: 4,
    name: '青鸾图腾',
    quality: 5,
    type: type.swiftness,
    sign: 'eagle-emblem:jade',
    raises: 'sp',
    text: '西王母之使，其声如箫，见则天下安宁。',
  },
  {
    id: 5,
    name: '白虎图腾',
    quality: 5,
    type: type.attack,
    sign: 'tiger-head:steel',
    raises: 'atk',
    counter: [7, 2, '每完成2次紫色以上派遣'],
    text: '主兵戈杀伐，守西方七宿。啸则风生，百邪辟易。',
  },
  {
    id: 6,
    name: '九尾图腾',
    quality: 5,
    type: type.swiftness,
    sign: 'fox-head:pink',
    raises: 'hp',
    counter: [15, 10, '每召唤10件圣物'],
    text: '青丘之山有狐九尾，食者不蛊，见者得瑞。',
  },
  {
    id: 7,
    name: '夔牛图腾',
    quality: 5,
    type: type.defence,
    sign: 'charging-bull:wood',
    raises: 'hp',
    counter: [13, 3, '每强化3次星图'],
    text: '状如牛，苍身一足，出入水则必有风雨，其声如雷。',
  },
  {
    id: 8,
    name: '獬豸图腾',
    quality: 4,
    type: type.attack,
    sign: 'unicorn:violet',
    raises: 'atk',
    text: '能辨曲直，见人相斗，则触不直者。',
  },
  {
    id: 9,
    name: '灵鹿图腾',
    quality: 4,
    type: type.defence,
    sign: 'deer-head:leaf',
    raises: 'hp',
    counter: [12, 2, '仙宫寻宝每前进2层'],
    text: '食灵芝，饮甘露，千年化苍，又五百年化白。',
  },
  {
    id: 10,
    name: '金蝉图腾',
    quality: 4,
    type: type.swiftness,
    sign: 'gold-scarab:gold',
    raises: 'sp',
    counter: [21, 3, '每快速挂机3次'],
    text: '伏于土中，一朝脱壳而出，餐风饮露，其鸣清远。',
  },
  {
    id: 11,
    name: '苍狼图腾',
    quality: 4,
    type: type.attack,
    sign: 'wolf-head:dusk',
    raises: 'atk',
    counter: [11, 5, '每挑战5次竞技场'],
    text: '逐月而行，群而不乱。牧野之民奉之为祖。',
  },
  {
    id: 12,
    name: '玄蛇图腾',
    quality: 4,
    type: type.defence,
    sign: 'snake-totem:jade',
    raises: 'def',
    text: '巴蛇食象，三岁而出其骨。',
  },
];

/** How many fragments make a totem. */
export const needOf = ({ quality }: Pick<Design, 'quality'>): number => (quality - 3) * 20;
/** What a recycled fragment gives. */
const recoveredFrom = ({ quality }: Design): string => essence(quality - 2);

/**
 * Each entry is id, name, quality, picture sign and text. The code below takes them apart by
 * position, so the order matters.
 */
const props = {
  essence: [2661, '图腾灵髓', 4, 'drop:jade', '图腾历经岁月凝成的灵髓，用于图腾升级。'],
  low: [2662, '祭骨', 3, 'incense:violet', '祭祀所用的兽骨，可在图腾祭坛进行初阶召唤。'],
  high: [2663, '祭灵香', 5, 'incense:red', '一缕可通万灵的异香，可在图腾祭坛进行高阶召唤。'],
} as const;
const prop = (name: keyof typeof props, num: number): string => `${props[name][0]}:${itemType.prop}:${num}`;
export const essence = (num: number): string => prop('essence', num);
export const lowTicket = (num: number): string => prop('low', num);
export const highTicket = (num: number): string => prop('high', num);
/**
 * The config rows and the pictures both build their paths with this, and so an icon that is named
 * has a picture.
 */
const iconOf = (id: number): string => `image/PropIcon/totemProp${id}.png`;

/** What the alchemy boost is fed with, and the experience that each brings. */
const feeds = [
  [173, '下品炼金石', 3, 'stone-block:jade', 10],
  [174, '中品炼金石', 4, 'ore:blue', 50],
  [175, '上品炼金石', 5, 'ore:gold', 200],
] as const;

const QUALITIES = [4, 5, 6];
/**
 * Nine pairs of quality and type. Levels and stars belong to a pair and not to a single totem, so
 * totems 8 and 11, both attack totems of quality 4, share their rows and costs.
 */
const kinds = QUALITIES.flatMap((quality) => Object.values(type).map((it) => ({ quality, type: it })));
/** Each type of totem raises its own attribute most. */
const grown = (kind: { quality: number; type: number }, steps: number) => ({
  hp: steps * kind.quality * (kind.type === type.defence ? 6 : 4),
  atk: Math.ceil((steps * kind.quality * (kind.type === type.attack ? 6 : 4)) / 10),
  def: Math.ceil((steps * kind.quality) / 5),
  sp: kind.type === type.swiftness ? Math.ceil(steps / 5) : 0,
});
export const TOP_LEVEL = 30;
export const TOP_STAR = 5;

/**
 * Ids start at quality times 1000 plus type times 100, for instance 4100, which leaves room for
 * the 31 levels before the next type at 4200. The cost on a row is that of leaving its level: a
 * totem of quality 6 at level 12 pays 16 essence and 26000 of item 2:1 to reach 13. The top row
 * has a cost too, but `stepOf` refuses before it is read.
 */
export const levels = kinds.flatMap((kind) =>
  ladder(kind.quality * 1000 + kind.type * 100, 0, TOP_LEVEL, (lv) => ({
    ...kind,
    ...grown(kind, lv),
    cost: `${essence(kind.quality - 2 + lv)}#2:1:${(lv + 1) * 2000}`,
  })),
);
/**
 * Star 1 adds nothing, and each further star is worth eight levels of growth: star 3 of an attack
 * totem of quality 5 gives 16 steps, so 320 hp and 48 atk. `costProp` is the number of its own
 * fragments needed to leave the star. The cost "0" means that no essence comes on top, which holds
 * for stars 1 and 2. `lv` repeats `starLv` because `stepOf` searches by it, and it is taken out of
 * the config rows.
 */
export const stars = kinds.flatMap((kind) =>
  ladder(kind.quality * 100 + kind.type * 10, 1, TOP_STAR, (lv) => ({
    ...kind,
    ...grown(kind, (lv - 1) * 8),
    starLv: lv,
    costProp: lv * 10,
    cost: lv < 3 ? '0' : essence(lv * 10),
  })),
);

/**
 * Three groups of talents share the numbers from here on. Level talents take 28001 to 28003, star
 * talents 28011 to 28123, suit talents 28511 to 28523. A totem with the id 51 would run into those
 * of the first suit.
 */
const TALENTS = 28000;
const levelTalents = [
  { id: TALENTS + 1, at: 5, intro: '全体英雄生命提高1%', hpPercent: 1 },
  { id: TALENTS + 2, at: 15, intro: '全体英雄攻击提高1%', atkPercent: 1 },
  { id: TALENTS + 3, at: 30, intro: '全体英雄防御提高2%', defPercent: 2 },
];
/** Each totem has a talent at these stars. */
const TALENT_STARS = [1, 3, 5];
const starTalentId = (id: number, step: number): number => TALENTS + id * 10 + step;
const starTalents = designs.flatMap(({ id, quality, raises, counter }) =>
  TALENT_STARS.map((_, i) => {
    // Multiplying before dividing by 10 keeps the text short: 3 * 1 / 10 prints as 0.3, while 3 *
    // 0.1 would print as 0.30000000000000004. A totem without a counter gets ten times as much at
    // once, as its talent has nothing to grow with: quality 4 at the third step gives 3 percent,
    // against 0.3 for one with a counter.
    const percent = ((i + 1) * (quality - 3)) / (counter ? 10 : 1);
    const intro = `${counter ? `${counter[2]}，` : ''}全体英雄${attributes[raises]}提高${percent}%`;
    return { id: starTalentId(id, i + 1), intro, [`${raises}Percent`]: percent };
  }),
);

/**
 * The totems are ids from `designs`, and `key` is the attribute that the suit's talents raise by
 * 2, 4 and 6 percent.
 */
const suits = [
  { type: 1, name: '四灵镇世', totems: [1, 3, 4, 5], key: 'atk' },
  { type: 2, name: '山野百兽', totems: [9, 11, 12], key: 'hp' },
] as const;
const SUIT_STARS = [1, 3, 5];
const suitTalentId = (suit: number, step: number): number => TALENTS + 500 + suit * 10 + step;
const suitTalents = suits.flatMap(({ type: suit, key }) =>
  SUIT_STARS.map((_, i) => ({
    id: suitTalentId(suit, i + 1),
    intro: `全体英雄${attributes[key]}提高${(i + 1) * 2}%`,
    [`${key}Percent`]: (i + 1) * 2,
  })),
);

const BOOST_TOP = 20;
/**
 * The cost is the total experience for a level, not the step from the one before: level 4 takes
 * 1000, level 5 takes 1500 and level 20 takes 21000. It must rise with the level, and level 0 must
 * cost 0, because the boost handler looks for the last row that the total covers. Levels 5 and 10
 * borrow the talents of the totem levels, and the other rows name none.
 */
export const boostLevels = ladder(1, 0, BOOST_TOP, (lv) => ({
  cost: String(lv * (lv + 1) * 50),
  hp: lv * 120,
  atk: lv * 12,
  def: lv * 6,
  talentId: lv === 5 ? String(TALENTS + 1) : lv === 10 ? `${TALENTS + 2}#${TALENTS + 3}` : '0',
}));

const imageOf = (id: number): string => `image/totem/totem${id}.png`;
const portraitOf = (id: number): string => `image/totem/icon${id}.png`;

const way = summonWay(TO_TOTEM_RECRUIT, '图腾召唤', SelfOpenId.TTZL);

/**
 * `way` is spread first, so a table of the same name below would replace the one it brings. The
 * base values of a totem are ten steps of growth, which for totem 1 makes 240 hp, 36 atk and 12
 * def. Talents are listed as threshold and id: totem 3 has "1:28031#3:28032#5:28033". For the
 * feeding items, `award` holds the plain experience that the boost handler multiplies by their
 * number.
 */
export const rows: Rows = {
  ...way,
  totemConfig: designs.map((design) => {
    const { id, name, quality, counter, text } = design;
    return {
      id,
      type: design.type,
      name,
      quality,
      ...grown(design, 10),
      lvTalent: levelTalents.map((talent) => `${talent.at}:${talent.id}`).join('#'),
      starTalent: TALENT_STARS.map((star, i) => `${star}:${starTalentId(id, i + 1)}`).join('#'),
      starCost: `${id}:${itemType.totemShard}`,
      icon: portraitOf(id),
      image: imageOf(id),
      text,
      conditionType: counter?.[0] ?? 0,
      conditionNum: counter?.[1] ?? 0,
      max: counter ? '1:5#3:8#5:12' : '0',
    };
  }),
  totemDebrisConfig: designs.map((design) => ({
    id: design.id,
    name: design.name.replace('图腾', '残片'),
    quality: design.quality,
    compound: `${design.id}:${itemType.totem}:1:${needOf(design)}`,
    isShow: 1,
    source: String(TO_TOTEM_RECRUIT),
    intro: `集齐 ${needOf(design)} 片，可激活${design.name}；也用于它的升星。`,
    recover: recoveredFrom(design),
  })),
  totemLvConfig: levels,
  totemStarConfig: stars.map(({ lv, ...row }) => row),
  totemSuitConfig: suits.flatMap(({ type: suit, name, totems }) =>
    SUIT_STARS.map((classStar, i) => ({
      id: suit * 10 + i + 1,
      name,
      type: suit,
      totemId: totems.join('#'),
      classStar,
      talentId: String(suitTalentId(suit, i + 1)),
    })),
  ),
  totemNucleusConfig: boostLevels,
  talentConfig: [...levelTalents.map(({ at, ...talent }) => talent), ...starTalents, ...suitTalents].map((talent) => ({
    ...talent,
    name: '图腾',
    type: 1,
    array: '0',
    classes: '0',
    skillId: '0',
  })),
  propsConfig: [
    ...Object.values(props).map(([id, name, quality, , intro]) => ({ id, name, quality, intro, award: '0' })),
    ...feeds.map(([id, name, quality, , exp]) => ({
      id,
      name,
      quality,
      intro: `投入炼金增幅，可获得 ${exp} 点增幅经验。`,
      award: String(exp),
    })),
  ].map((it) => ({ ...it, icon: iconOf(it.id), type: 1, cost: '0', source: String(ITEM_STORE) })),
  gameConfig: [{ name: 'totem_lv_props', value: feeds.map(([id]) => id).join('#') }],
};

/**
 * The ending for the grey picture is put after the full path, extension included, so totem 1 has
 * image/totem/totem1.png_gray.png.
 */
export const pictures: Pictures = Object.fromEntries([
  ...Object.values(props).map(([id, , quality, sign]) => [iconOf(id), { sign, quality }]),
  ...feeds.map(([id, , quality, sign]) => [iconOf(id), { sign, quality }]),
  ...designs.flatMap(({ id, sign, quality }) => [
    [imageOf(id), { kind: 'totem', sign, quality }],
    [`${imageOf(id)}_gray.png`, { kind: 'greyTotem', sign, quality }],
    [portraitOf(id), { kind: 'item', sign, quality }],
  ]),
]);
