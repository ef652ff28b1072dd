/** The design rows of each hero, by formula. */
import { getIsSatr, heroMaxStar } from '../../../src/game/hero/limits.ts';
import { itemType, joined, type Rows } from '../../area.ts';
import { type Hero, heroes, skillIdOf, upTo } from './heroes.ts';
import { breakPrice, copper, levelCaps, spentBefore, universalShards } from './prices.ts';

/** By class, from 1 on: the role, the attributes of level 1, and the talents. */
const classes = [
  {
    role: '防御/护卫',
    base: { hp: 1300, atk: 100, def: 68, sp: 92, icrit: 8 },
    talents: ['铜皮铁骨', '不动如山', '金刚之躯', '万夫莫开'],
  },
  {
    role: '输出/强攻',
    base: { hp: 920, atk: 156, def: 46, sp: 100, crit: 10 },
    talents: ['锋芒初露', '势如破竹', '摧城拔寨', '天下无双'],
  },
  {
    role: '辅助/控制',
    base: { hp: 1040, atk: 118, def: 54, sp: 106, effectHit: 12 },
    talents: ['料敌机先', '运筹帷幄', '神机妙算', '天人合一'],
  },
  {
    role: '治疗/续航',
    base: { hp: 1080, atk: 122, def: 52, sp: 98, effectDodge: 12 },
    talents: ['仁心仁术', '妙手回春', '生生不息', '泽被苍生'],
  },
  {
    role: '刺客/突袭',
    base: { hp: 840, atk: 162, def: 42, sp: 110, crit: 15 },
    talents: ['身轻如燕', '来去无踪', '一击必杀', '十步一人'],
  },
] as const;
/**
 * `hero.classes` counts from 1 and the array from 0, so it must lie between 1 and 5. The `!` only
 * quiets the type checker.
 */
const classOf = (hero: Hero) => classes[hero.classes - 1]!;

/** Health, attack and defence, as a multiple of those of level 1. */
function basics(hero: Hero, multiple: number) {
  const { hp, atk, def } = classOf(hero).base;
  // The last digit of the id keeps heroes of one class and quality apart.
  const factor = multiple * (0.7 + hero.quality * 0.09 + (hero.id % 10) * 0.005);
  // Each value is rounded by itself, after the whole factor is applied. For class 2, quality 5, an
  // id ending in 2 and multiple 1, the factor is 0.7 + 0.45 + 0.01 = 1.16, which gives 1067
  // health, 181 attack and 53 defence.
  return { hp: Math.round(hp * factor), atk: Math.round(atk * factor), def: Math.round(def * factor) };
}

/** By quality. */
const shardsNeeded: Readonly<Record<number, number>> = { 2: 10, 3: 20, 4: 40, 5: 60 };
export const shardsOf = (heroId: number, num: number): string => `${heroId}:${itemType.heroShard}:${num}`;
/** All heroes can be recruited. The race shop has shards from quality 4 on. */
const sourceOf = ({ quality }: Hero): string => (quality < 4 ? '20' : '20#5');

const PASSIVE_SKILL_LEVEL = 30;
/**
 * One entry for each of a class's four talents. `heroRow` pairs them with the ids that
 * `talentRows` makes, so the lists must stay equally long and in the same order.
 */
const TALENT_STARS = [1, 6, 11, 16];
/** The breakthroughs that raise a hero's first and second skill, and the stars that raise the third. */
const skillSteps = { first: [2, 5, 7, 10], second: [1, 3, 6, 9], third: [3, 8, 13, 18] };

/** The levels of a hero's three skills. */
export function skillLevels(breaks: number, stars: number): number[] {
  // A skill starts at level 1 and gains one for each step reached, so it ends at 5. With 6
  // breakthroughs and 8 stars the result is [3, 4, 3]: two steps of the first list are reached,
  // three of the second and two of the third.
  const levelAt = (reached: number, steps: readonly number[]) => 1 + steps.filter((step) => step <= reached).length;
  return [levelAt(breaks, skillSteps.first), levelAt(breaks, skillSteps.second), levelAt(stars, skillSteps.third)];
}

/** The pictures and skeletons of a face. */
export const looksOf = (face: number) => ({
  icon: `hero${face}`,
  circleIcon: `herocircle${face}.png`,
  halfImage: `halfimage${face}.png`,
  image: `hero${face}.png`,
  action: `hero${face}.sk`,
  imageAction: `hero${face}.sk`,
});

function heroRow(hero: Hero) {
  const { id, name, quality, race } = hero;
  const [attack, active, passive] = [1, 2, 3].map((slot) => skillIdOf(id, slot));
  const canAscend = quality === 5;
  // The order of the last spreads matters. The class's base brings its special attributes along
  // with unscaled health, attack and defence; `basics` must come after it to replace those three,
  // and `sp` comes last to add the quality. For hero 102, `progressTalent` would read
  // 1:1021#6:1022#11:1023#16:1024.
  return {
    id,
    name,
    quality,
    race,
    classes: hero.classes,
    heroType: classOf(hero).role,
    skill: `${attack}:1:0#${active}:1:0#${passive}:${PASSIVE_SKILL_LEVEL}:0`,
    autofight: `${active}#${attack}`,
    progressTalent: getIsSatr(quality) ? TALENT_STARS.map((stars, i) => `${stars}:${id * 10 + i + 1}`).join('#') : '0',
    belongLv: -1,
    apotheosisStarType: canAscend ? 1 : 0,
    apotheosisSkillHalf: canAscend ? '9001#9002#9003' : '0',
    apotheosisSkill: canAscend ? '9004#9005#9006' : '0',
    ...looksOf(id),
    cardIcon: `herocard${id}`,
    imgActionScale: 1,
    gainSound: '0',
    fragment: shardsOf(id, shardsNeeded[quality]!),
    source: sourceOf(hero),
    ...classOf(hero).base,
    ...basics(hero, 1),
    sp: classOf(hero).base.sp + quality,
  };
}

function shardRow(hero: Hero) {
  const { id, name, quality, race, story } = hero;
  // The row has the hero's own id, so a hero id also finds his shards. `payStep` relies on this,
  // and on `quality` and `race` here, to check the shards offered for a step. `compound` asks for
  // the same number as `fragment` in `heroRow`.
  return {
    id,
    name: `${name}碎片`,
    quality,
    race,
    isShow: 1,
    recover: '0',
    source: sourceOf(hero),
    compound: `${id}:${itemType.hero}:1:${shardsNeeded[quality]}`,
    icon: `image/HeroHead/hero${id}_${quality}_0.png`,
    intro: `${story}集齐 ${shardsNeeded[quality]} 片，可召唤${name}。`,
  };
}

const breakRows = (hero: Hero) =>
  levelCaps.map((heroLv, progressLv) => {
    // Two digits are set aside for the step, so ids stay unique while a hero has fewer than 100
    // rows. Hero 102 at step 3 gets 10203, and his next row is 10204.
    const id = hero.id * 100 + progressLv;
    // The -1 that the last row gets as `nextId` is what `belowTop` takes as the end of the ladder.
    const isTop = progressLv === levelCaps.length - 1;
    return {
      id,
      heroId: hero.id,
      progressLv,
      heroLv,
      nextId: isTop ? -1 : id + 1,
      cost: isTop ? '0' : breakPrice(progressLv),
      recover: spentBefore(progressLv, breakPrice),
      ...basics(hero, progressLv * (0.5 + progressLv * 0.1)),
      sp: progressLv * 2,
    };
  });

/** The step from a star level to the next. From the second stage on it also takes shards of other heroes. */
function starPrice({ race }: Hero, starLv: number) {
  // Five star levels share a stage: 0 to 4 are stage 0, 5 to 9 stage 1. At star level 12 the stage
  // is 2, so the step takes 15 own shards, 10 of quality 3 and the hero's race, 10 of quality 4
  // and copper for 130,000.
  const stage = Math.floor(starLv / 5);
  // Race 0 means that any race will do; `payStep` reads it that way. Requirements with a count of
  // 0 are dropped, so stage 0 has none and stage 1 only the first.
  const others = [
    { race, quality: 3, count: stage >= 1 ? 5 * stage : 0 },
    { race: 0, quality: 4, count: stage >= 2 ? 5 * stage : 0 },
  ].filter(({ count }) => count);
  return { own: 5 * (stage + 1), others, items: copper(10_000 * (starLv + 1)) };
}

function starRows(hero: Hero) {
  /** Other heroes' shards come back as universal ones. */
  const refund = (starLv: number): string => {
    // Uses the same `starPrice` as the rows below, so a change of price changes what is given back
    // as well.
    const { own, others, items } = starPrice(hero, starLv);
    return joined([shardsOf(hero.id, own), items, ...others.map(({ count }) => universalShards(count))]);
  };
  return upTo(heroMaxStar).map((starLv) => {
    const id = hero.id * 100 + starLv;
    const { own, others, items } = starPrice(hero, starLv);
    // Without other shards the joined text is empty, and '0' takes its place. For race 2 at star
    // level 12 it is 2:3:10#0:4:10.
    const costDebris = others.map(({ race, quality, count }) => `${race}:${quality}:${count}`).join('#') || '0';
    // `starNum` rounds up where the price's stage rounds down: star level 5 still has `starNum` 1,
    // but its step already costs what stage 1 asks. The costs in a row are for leaving it, so the
    // top row has none.
    return {
      id,
      heroId: hero.id,
      starLv,
      starNum: Math.ceil(starLv / 5),
      ...(starLv < heroMaxStar
        ? { nextId: id + 1, cost: String(own), costDebris, costProp: items }
        : { nextId: -1, cost: '0', costDebris: '0', costProp: '0' }),
      isSkill: skillSteps.third.includes(starLv) ? 1 : 0,
      recover: spentBefore(starLv, refund),
      ...basics(hero, starLv * (0.3 + starLv * 0.02)),
    };
  });
}

const growthRows = (hero: Hero) =>
  upTo(getIsSatr(hero.quality) ? 4 : 0).map((starNum) => {
    // The multiple grows by 0.025 with each `starNum`, from 0.145 at 1 to 0.22 at 4. Ids leave one
    // digit for `starNum`, which therefore must stay below 10.
    return { id: hero.id * 10 + starNum, heroId: hero.id, starNum, ...basics(hero, 0.12 + starNum * 0.025) };
  });

/** A talent that only its own hero has. */
export const talentRow = (id: number, name: string, intro: string, picture: number) => ({
  id,
  name,
  intro,
  icon: `image/SkillIcon/skill_icon${picture}.png`,
  type: 3,
  race: 0,
  array: '0',
  classes: '0',
  skillId: '0',
});
/**
 * Matched by position with the talents of a class. The text and the numbers beside it say the same
 * thing twice, so change them together.
 */
const talentGains = [
  ['生命提升8%', { hpPercent: 8 }],
  ['攻击提升8%', { atkPercent: 8 }],
  ['防御提升12%，速度提升10点', { defPercent: 12, sp: 10 }],
  ['生命与攻击各提升10%，暴击提升5%', { hpPercent: 10, atkPercent: 10, crit: 5 }],
] as const;
/**
 * Pictures are numbered without overlap: class 1 has 4 to 7, class 5 has 20 to 23.
 */
const talentRows = (hero: Hero) =>
  talentGains.map(([intro, gains], i) => ({
    ...talentRow(hero.id * 10 + i + 1, classOf(hero).talents[i]!, intro, hero.classes * 4 + i),
    ...gains,
  }));

/**
 * Heroes left out here have no star rows, so `starRowOf` finds none for them and `belowTop`
 * refuses the step. Their `progressTalent` is '0' to match the missing talents.
 */
const withStars = heroes.filter(({ quality }) => getIsSatr(quality));

export const rows: Rows = {
  heroConfig: heroes.map(heroRow),
  heroDebrisConfig: heroes.map(shardRow),
  heroProgressConfig: heroes.flatMap(breakRows),
  heroStarConfig: withStars.flatMap(starRows),
  heroLvConfig: heroes.flatMap(growthRows),
  talentConfig: withStars.flatMap(talentRows),
};
