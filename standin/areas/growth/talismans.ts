/** Talismans and their fragments. */
import { board } from '../../../src/game/arena/rank/boards.ts';
import { TO_TALISMAN_SUMMON } from '../../../src/game/growth/talisman/tables.ts';
import type { UserTalismanInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  countedItems,
  grant,
  idNums,
  itemType,
  joined,
  type Pictures,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  uniqueItems,
} from '../../area.ts';
import { rankBy } from '../arena/leaderboards.ts';
import { ladder, stepOf } from '../common/ladder.ts';
import { mainTalismans } from '../lead/actor.ts';
import { did, measure, TaskDataMsg } from '../task/deeds.ts';
import { material, summonWay } from './materials.ts';

const [TALISMAN_LV, STARUP, TALEN_LV, SUIPIAN_COM] = [30202, 30204, 30205, 30207] as const;

/** `skill` is the row of the talisman's skill while it has no stars. */
const designs = [
  { id: 1, name: '青锋剑匣', quality: 4, sign: 'sword-array:jade', skill: 90011, need: 20 },
  { id: 2, name: '玲珑宝塔', quality: 4, sign: 'pagoda:gold', skill: 90021, need: 20 },
  { id: 3, name: '甘露玉瓶', quality: 3, sign: 'porcelain-vase:jade', skill: 90031, need: 10 },
  { id: 4, name: '诛仙古剑', quality: 5, sign: 'winged-sword:steel', skill: 90041, need: 40 },
  { id: 5, name: '东皇钟', quality: 5, sign: 'ringing-bell:gold', skill: 90051, need: 40 },
  { id: 6, name: '九品莲台', quality: 5, sign: 'lotus:pink', skill: 90061, need: 40 },
];
const SUMMON_FEATURE = 37;
const QUALITIES = [3, 4, 5];
const [TOP_STAR, TOP_SKILL_LEVEL] = [5, 5];
const talents = [
  { id: 26001, at: 2, name: '护体', intro: '全体英雄生命提高1%', hpPercent: 1 },
  { id: 26002, at: 5, name: '锋锐', intro: '全体英雄攻击提高1%', atkPercent: 1 },
  { id: 26003, at: 10, name: '金身', intro: '全体英雄防御提高2%', defPercent: 2 },
];

/** The skill gains a level with the second star and every later one. */
const skillAt = (first: number, star: number): number =>
  Math.min(first + Math.max(0, star - 1), first - (first % 10) + TOP_SKILL_LEVEL);
/**
 * Lists the stars at which the skill changes, beginning with none. From 90011 it gives
 * `0:90011#2:90012#3:90013#4:90014#5:90015`. Star 1 is left out because it keeps the first skill,
 * and a skill that began at a higher level would stop at the one ending in 5.
 */
const starSkill = (first: number): string =>
  [0, 2, 3, 4, 5]
    .filter((star) => !star || skillAt(first, star) > skillAt(first, star - 1))
    .map((star) => `${star}:${skillAt(first, star)}`)
    .join('#');

/**
 * The common measure of strength, which keeps levels, stars and talents in proportion: a step adds
 * 10 hp and 1 attack for each point of quality. One star counts as eight steps and one talent
 * level as three.
 */
const grown = (quality: number, steps: number) => ({ quality, hp: steps * quality * 10, atk: steps * quality });
/**
 * Level 1 is the starting level and adds nothing, hence `lv - 1`. The cost is for leaving the
 * level: at quality 4, going from 1 to 2 takes 5 jade and `2:1:500`.
 */
const levels = QUALITIES.flatMap((quality) =>
  ladder(quality * 1000, 1, 60, (lv) => ({
    ...grown(quality, lv - 1),
    cost: `${material('jade', quality + lv)}#2:1:${lv * 500}`,
  })),
);
/**
 * `cost` is a bare number here, because the fragments differ by talisman; the star request builds
 * the full item from it. The first star takes 10 fragments and the fifth takes 50.
 */
const stars = QUALITIES.flatMap((quality) =>
  ladder(quality * 100, 0, TOP_STAR, (lv) => ({ ...grown(quality, lv * 8), cost: 10 + lv * 10 })),
);
/**
 * `needLv` is the talisman's level required to leave this talent level: 5 for the first step, 20
 * for the step from 3 to 4.
 */
const talentLevels = QUALITIES.flatMap((quality) =>
  ladder(quality * 100, 0, 10, (lv) => ({
    ...grown(quality, lv * 3),
    needLv: 5 + lv * 5,
    cost: material('spirit', 5 + lv * 5),
  })),
);

export const rows: Rows = {
  ...summonWay(TO_TALISMAN_SUMMON, '法宝召唤', SUMMON_FEATURE),
  talismanConfig: designs.map(({ id, name, quality, sign, skill }) => ({
    id,
    name,
    icon: `talisman${id}.png`,
    circleIcon: `circle${id}.png`,
    cardIcon: `talisman${id}.png`,
    image: `${sign.replace(':', '_')}.sk`,
    isShow: 1,
    skipId: String(TO_TALISMAN_SUMMON),
    ...grown(quality, 5),
    starSkill: starSkill(skill),
    starCost: `${id}:${itemType.talismanShard}`,
    talent: talents.map(({ at, id }) => `${at}:${id}`).join('#'),
  })),
  talismanDebrisConfig: designs.map(({ id, name, quality, need }) => ({
    id,
    name: `${name}碎片`,
    quality,
    compound: `${id}:${itemType.talisman}:1:${need}`,
    isShow: 1,
    icon: `image/TalismanIcon/talisman${id}.png`,
    source: String(TO_TALISMAN_SUMMON),
    intro: `集齐 ${need} 片，可拼成法宝${name}；也用于它的升星。`,
  })),
  talismanLvConfig: levels,
  talismanStarConfig: stars,
  talismanTalentLvConfig: talentLevels,
  talentConfig: talents.map(({ at, ...talent }) => ({ ...talent, type: 1, array: '0', classes: '0', skillId: '0' })),
  tipsConfig: [
    { id: 47, text: '法宝已达最高等级' },
    { id: 49, text: '法宝已达最高星级' },
    { id: 51, text: '附灵已达最高等级' },
    { id: 52, text: '附灵材料不足' },
    { id: 221, text: '法宝达到{0}级才能继续附灵' },
  ],
};

export const pictures: Pictures = Object.fromEntries(
  designs.flatMap(({ id, sign, quality }) => [
    [`image/TalismanIcon/talisman${id}.png`, { sign, quality }],
    [`image/TalismanIcon/circle${id}.png`, { sign, kind: 'skill' }],
  ]),
);

/**
 * The defaults are a newly made talisman: level 1, with no stars and no talent levels.
 */
const talisman = (talismanId: number, talismanLv = 1, talismanStar = 0, talismanTalentLv = 0): UserTalismanInfo => ({
  talismanId,
  talismanLv,
  talismanStar,
  talismanTalentLv,
});

export const talismans = part('talismans', (player) => ({
  owned: player.isVeteran ? [talisman(1, 24, 1, 3), talisman(2, 12, 1, 1), talisman(3, 8), talisman(4)] : [],
}));
/**
 * Returns the stored object, so the requests below change the player's talisman through it. It
 * relies on there being one entry for an id.
 */
const find = (player: Player, id: number) => talismans(player).owned.find(({ talismanId }) => talismanId === id);
const designOf = (id: number) => designs.find((it) => it.id === id) ?? refuse('没有这件法宝');

uniqueItems(itemType.talisman, {
  ids: 'talismanConfig',
  has: (player, id) => find(player, id) !== undefined,
  add: (player, id) => void talismans(player).owned.push(talisman(id)),
  fragments: { type: itemType.talismanShard, need: (id) => designOf(id).need },
});
// The beginner's fragments are for the guide, which has him make his first talisman of them.
const fragments = countedItems(itemType.talismanShard, 'talismanDebrisConfig', (player) =>
  player.isVeteran ? { 1: 34, 2: 6, 5: 46, 6: 15 } : { 1: 20 },
);
atFirst((player) => player.isVeteran && grant(player, joined([material('jade', 420), material('spirit', 48)])));

atLogin(1000253, (player) => ({ userTalisman: talismans(player).owned }));
atLogin(30206, (player) => ({ idNum: idNums(fragments(player)) }));

const ownedOf = (player: Player, id: number) => find(player, id) ?? refuse('没有这件法宝');

answer(TALISMAN_LV, ({ talismanId, num }, player) => {
  const userTalisman = ownedOf(player, talismanId);
  // Collects the row of each level to be left, beginning with the present one. Two levels from
  // level 1 at quality 4 use rows 1 and 2, so 5 + 6 = 11 jade. The steps are then paid together,
  // before the level changes.
  const steps = Array.from({ length: num }, (_, i) =>
    stepOf(levels, designOf(talismanId).quality, userTalisman.talismanLv + i),
  );
  const cost = pay(player, joined(steps.map((row) => row.cost)));
  userTalisman.talismanLv += num;
  // The deed counts levels gained, not requests, so raising five at once counts as five.
  did(player, TaskDataMsg.FABAOQIANGHUA, num);
  return { cost, userTalisman };
});

answer(STARUP, ({ talismanId }, player) => {
  const userTalisman = ownedOf(player, talismanId);
  const step = stepOf(stars, designOf(talismanId).quality, userTalisman.talismanStar);
  const cost = pay(player, `${talismanId}:${itemType.talismanShard}:${step.cost}`);
  // The star is added inside this call, after the payment, and `skillAt` already sees the new
  // number. For the first talisman, going from one star to two gives 90012.
  const skill = skillAt(designOf(talismanId).skill, ++userTalisman.talismanStar);
  const main = mainTalismans(player);
  // The worn set stores the skill's id as text, so it must follow the star. A part `:1:90011`
  // becomes `:1:90012`. The colons on both sides keep talisman 1 from matching 11, and a talisman
  // that isn't in the set leaves the text unchanged.
  main.set = main.set.replace(new RegExp(`:${talismanId}:\\d+`), `:${talismanId}:${skill}`);
  return { cost, userTalisman, dressTalisman: main.set };
});

answer(TALEN_LV, ({ talismanId }, player) => {
  const userTalisman = ownedOf(player, talismanId);
  const step = stepOf(talentLevels, designOf(talismanId).quality, userTalisman.talismanTalentLv);
  // The level is checked before the payment, so a refusal costs no material.
  if (userTalisman.talismanLv < step.needLv) refuse('法宝等级不足');
  const cost = pay(player, step.cost);
  userTalisman.talismanTalentLv++;
  return { cost, userTalisman };
});

answer(SUIPIAN_COM, ({ talismanDebrisId }, player) => {
  // Repeated ids are dropped, since each talisman can be owned once and would otherwise be paid
  // for twice. The whole request is refused if one of them is already owned; nothing has been
  // spent by then.
  const ids = [...new Set(talismanDebrisId.split(':').map(Number))];
  if (ids.some((id) => find(player, id))) refuse('已拥有该法宝');
  const cost = pay(player, joined(ids.map((id) => `${id}:${itemType.talismanShard}:${designOf(id).need}`)));
  return { cost, award: grant(player, joined(ids.map((id) => `${id}:${itemType.talisman}:1`))) };
});

rankBy(board.talisman, {
  own(player, talismanId) {
    // A talisman that the player lacks falls back to zeros and scores 0. Level 24 with one star
    // scores 7200 + 1600 = 8800.
    const { talismanLv = 0, talismanStar = 0 } = find(player, talismanId) ?? {};
    return talismanLv * 300 + talismanStar * 1600;
  },
});
// Counts the talismans that have reached the level asked for, so one at level 24 counts for 10 and
// for 20.
measure(TaskDataMsg.TALISMAN, (player, lv) => talismans(player).owned.filter((it) => it.talismanLv >= lv).length);
book('talismans', (player) =>
  Object.fromEntries(
    talismans(player).owned.map((it) => [it.talismanId, [it.talismanLv, it.talismanStar, it.talismanTalentLv]]),
  ),
);
