/** The kinds of relics, their three chains, and what they are fed. */
import { TO_RELIC_SUMMON } from '../../../src/game/relic/tables.ts';
import { itemType, joined, type Pictures, type Rows } from '../../area.ts';
import { skillFamilyOf } from '../battle/skills/relics.ts';
import { ladder } from '../common/ladder.ts';
import { ITEM_STORE, summonWay } from '../growth/materials.ts';

/**
 * Builds the config rows and pictures for relics from a short list of designs and a few formulas.
 * Three chains, for levels, stars and classes, are made once per quality and hold both the price
 * of the next step and the refund for all steps so far. The upgrade handlers trust these pairs to
 * match, so a change to a price formula needs the same change in its refund. Quality drives most
 * numbers, and `quality - 2` turns 3, 4 and 5 into the factors 1, 2 and 3.
 */
const designs = [
  { id: 1, name: '九霄雷音鼓', quality: 4, sign: 'drum:gold', text: '鼓声一响，九霄皆闻。' },
  { id: 2, name: '乾坤圈', quality: 5, sign: 'big-diamond-ring:gold', text: '圈中自有乾坤。' },
  { id: 3, name: '混元珠', quality: 5, sign: 'crystal-ball:violet', text: '一气混元，万法不侵。' },
  { id: 4, name: '瑶池玉盏', quality: 4, sign: 'jeweled-chalice:jade', text: '盏中琼浆，饮之不竭。' },
  { id: 5, name: '菩提念珠', quality: 3, sign: 'prayer-beads:wood', text: '一念菩提，不动如山。' },
  { id: 6, name: '长明灯', quality: 3, sign: 'asian-lantern:red', text: '一灯长明，照见破绽。' },
];
const SUMMON_FEATURE = 38;
const QUALITIES = [3, 4, 5];
/**
 * A relic's skill starts at 1 with star 0 and grows with each star, so the limit of 5 is reached
 * at star 4 and star 5 adds no more.
 */
const top = { level: 30, star: 5, stage: 4, skill: 5 } as const;

/** Props for relics. The two stones are fed to them: the fifth value is the experience that they give. */
const props = {
  smallStone: [23, '初级蕴灵石', 2, 'emerald:leaf', '100', '可为圣物增加 100 点强化经验。'],
  largeStone: [24, '高级蕴灵石', 4, 'floating-crystal:fire', '1000', '可为圣物增加 1000 点强化经验。'],
  marrow: [2501, '圣髓', 4, 'magic-swirl:gold', '0', '上古圣物凝出的精髓，用于圣物升阶。'],
  iron: [2502, '天外玄铁', 5, 'anvil-impact:steel', '0', '自天外坠落的神铁，用于激活与强化专属神器。'],
} as const;
/**
 * Gives an empty string for 0, so callers can join the result without a zero entry. The awards,
 * costs and refunds of other files use it too.
 */
export const prop = (name: keyof typeof props, num: number): string =>
  num ? `${props[name][0]}:${itemType.prop}:${num}` : '';

/**
 * Used both for the `artifact_lv_extra` setting and for the refund in `levels`, which keeps what
 * is charged and what is returned equal.
 */
const COPPER_PER_EXP = 5;
/**
 * Must equal the experience in `smallStone`, because refunds are paid in that stone.
 */
const STONE_EXP = 100;

const talents = [
  { id: 25001, name: '通灵', intro: '圣物属性提高10%（不含升星）', type: 4, multiple: 0.1 },
  { id: 25002, name: '护主', intro: '佩戴者的生命提高3%', type: 3, hpPercent: 3 },
  { id: 25003, name: '显圣', intro: '佩戴者的攻击提高3%', type: 3, atkPercent: 3 },
  { id: 25004, name: '归真', intro: '圣物属性再提高20%（不含升星）', type: 4, multiple: 0.2 },
];

/**
 * One step is worth 20 health, 2 attack and 1 defence per point of quality. Twelve steps at
 * quality 5 give 1200, 120 and 60.
 */
const grown = (quality: number, steps: number) => ({
  quality,
  hp: steps * quality * 20,
  atk: steps * quality * 2,
  def: steps * quality,
});
/** 1 + 2 + … + `steps`: what so many steps take together, if each takes one unit more than the last. */
const summed = (steps: number): number => (steps * (steps + 1)) / 2;

const levels = QUALITIES.flatMap((quality) =>
  ladder(quality * 100, 0, top.level, (lv) => {
    // Totals from level 0, not the price of one level. Level 3 at quality 5 is 6 * 3 = 18 stones,
    // thus 1800 experience and 9000 copper, and the refund is the same 18 stones and 9000 copper.
    const stones = summed(lv) * (quality - 2);
    const copper = `2:1:${stones * STONE_EXP * COPPER_PER_EXP}`;
    const recover = lv ? joined([prop('smallStone', stones), copper]) : '0';
    return { ...grown(quality, lv), costExp: stones * STONE_EXP, leadingLv: 30 + lv * 2, recover };
  }),
);
/**
 * Each star costs one copy, so the number of copies to give back is the star itself. `reinforceLv`
 * is what the relic needs to leave this star: level 10 for going from 2 to 3.
 */
const stars = QUALITIES.flatMap((quality) =>
  ladder(quality * 100, 0, top.star, (lv) => ({
    ...grown(quality, lv * 5),
    sp: lv * 2,
    reinforceLv: lv * 5,
    cost: 1,
    recover: lv,
  })),
);
/**
 * Leaving class 0 or 1 takes no copy, leaving 2 or 3 takes one, hence `lv - 2` copies to return.
 * The marrow runs 10, 20, 30, 40, and class 3 returns 10 + 20 + 30 = 60. The top class has no next
 * step, so its `costProp` is empty. Class 2 lists the talents `25001#25002`.
 */
const classes = QUALITIES.flatMap((quality) =>
  ladder(quality * 100, 0, top.stage, (lv) => ({
    ...grown(quality, lv * 4),
    sp: lv,
    needLv: 5 + lv * 5,
    cost: lv >= 2 ? 1 : 0,
    recover: Math.max(lv - 2, 0),
    costProp: prop('marrow', lv < top.stage ? (lv + 1) * 10 : 0),
    recoverProp: prop('marrow', summed(lv) * 10),
    talent: talents
      .slice(0, lv)
      .map(({ id }) => id)
      .join('#'),
  })),
);

/**
 * Relics and props share these paths, so a prop must not take the id of a relic, or one picture
 * would replace the other.
 */
const iconOf = (id: number): string => `image/PropIcon/relic${id}.png`;
/** The picture that rises over the relic's wearer in a fight. */
const figureOf = (id: number): string => `image/relicFigure/relic${id}.png`;
const skillIconOf = (id: number): string => `image/SkillIcon/skill_icon_relic${id}.png`;
/**
 * Turns `drum:gold` into `image/relic/drum_gold.sk`.
 */
export const skeletonOf = (sign: string): string => `image/relic/${sign.replace(':', '_')}.sk`;
/** Where the fragments of relics come from. The item store sells only those of the lowest quality. */
const sourcesOf = (quality: number): string =>
  quality === QUALITIES[0] ? `${ITEM_STORE}#${TO_RELIC_SUMMON}` : String(TO_RELIC_SUMMON);
/**
 * Gives 20, 30 and 40 fragments for qualities 3, 4 and 5. It feeds both the price in `compound`
 * and the text that names it.
 */
const needOf = (quality: number): number => (quality - 1) * 10;

const tips = {
  75: '培养过的圣物不能作为材料',
  77: '强化材料不足',
  79: '需要主角达到{0}级',
  80: '需要圣物强化至{0}级',
  81: '圣物已强化至最高等级',
  90: '圣物已达最高星级',
  91: '所选材料已足够强化至满级',
  93: '圣物强化成功',
  215: '材料栏已满',
  216: '该材料已全部放入',
};

/**
 * `starCost` has no number at its end, because the refund code appends one. `compound` carries the
 * fragments needed as its fourth value, as in 30 for kind 1, and composing reads it from that
 * position. A relic of quality 5 is worth 1500 experience as food and returns 15 small stones and
 * 6 marrow when taken apart.
 */
export const rows: Rows = {
  ...summonWay(TO_RELIC_SUMMON, '圣物召唤', SUMMON_FEATURE),
  artifactConfig: designs.map(({ id, name, quality, sign, text }) => ({
    id,
    name,
    text,
    source: sourcesOf(quality),
    ...grown(quality, quality * 3),
    sp: quality * 2,
    icon: iconOf(id),
    image1: figureOf(id),
    image: skeletonOf(sign),
    skillIcon: skillIconOf(id),
    exp: (quality - 2) * 500,
    starCost: `${id}:${itemType.relic}`,
    recover: joined([prop('smallStone', (quality - 2) * 5), prop('marrow', (quality - 2) * 2)]),
    starSkill: ladder(0, 0, top.star, () => ({}))
      .map(({ lv: star }) => ({ star, lv: Math.min(star + 1, top.skill) }))
      .map(({ star, lv }) => `${star}:${skillFamilyOf(id) * 10 + lv}:${lv}`)
      .join('#'),
  })),
  artifactDebrisConfig: designs.map(({ id, name, quality }) => ({
    id,
    quality,
    name: `${name}碎片`,
    icon: iconOf(id),
    source: sourcesOf(quality),
    compound: `${id}:${itemType.relic}:1:${needOf(quality)}`,
    intro: `集齐 ${needOf(quality)} 片，可还原圣物${name}。`,
  })),
  artifactLvConfig: levels,
  artifactStarConfig: stars,
  artifactClassConfig: classes,
  talentConfig: talents.map((talent) => ({ ...talent, array: '0', classes: '0', skillId: '0' })),
  propsConfig: Object.values(props).map(([id, name, quality, , award, intro]) => ({
    id,
    name,
    quality,
    award,
    intro,
    icon: iconOf(id),
    type: 1,
    cost: '0',
    source: String(ITEM_STORE),
  })),
  gameConfig: [
    { name: 'artifact_lv_extra', value: `2:1:${COPPER_PER_EXP}` },
    { name: 'artifact_lv_props', value: `${props.smallStone[0]}#${props.largeStone[0]}` },
    { name: 'artifact_recover', value: '1:1:50' },
  ],
  tipsConfig: Object.entries(tips).map(([id, text]) => ({ id: Number(id), text })),
};

/**
 * The keys come from the same path functions as the rows, so a row's icon and its picture cannot
 * drift apart.
 */
export const pictures: Pictures = Object.fromEntries([
  ...designs.flatMap(({ id, sign }) => [
    [iconOf(id), { sign }],
    [figureOf(id), { sign, kind: 'sign' }],
    [skillIconOf(id), { sign, kind: 'skill' }],
  ]),
  ...Object.values(props).map(([id, , , sign]) => [iconOf(id), { sign }]),
]);
