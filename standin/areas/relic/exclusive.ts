/** The exclusive artifacts: every hero of the best quality has one. */
import { answer, atFirst, book, grant, joined, type Pictures, pay, type Rows, refuse, setting } from '../../area.ts';
import { ladder } from '../common/ladder.ts';
import { heroesOf, heroOf, type OwnedHero } from '../hero/roster.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { prop, skeletonOf } from './rows.ts';

/**
 * Runs the life of a hero's exclusive artifact: unlocking, raising by levels and resetting for a
 * refund. The whole state is one number on the hero, `belongEquip`, where 0 means locked and 1
 * means level 0. The handlers read prices and star limits from the same `levels` that are exported
 * as config rows, so what is shown and what is charged agree. `levelOf` guards building and
 * resetting by refusing a locked artifact.
 */
const [GET_BUILD, GET_UNLOCK, GET_RECOVER] = [33527, 33528, 33529] as const;

const designs = [
  [102, '沧海明月珠', 'crystal-ball:blue'],
  [105, '落日神弓', 'high-shot:fire'],
  [205, '九尾灵灯', 'asian-lantern:pink'],
  [206, '渡魂铃', 'ringing-bell:violet'],
  [302, '涅槃翎', 'feather:fire'],
  [304, '广寒玉轮', 'moon-orbit:paper'],
  [405, '定海龙珠', 'dragon-head:jade'],
  [406, '轩辕剑', 'winged-sword:gold'],
  [503, '虎魄刀', 'sword-slice:red'],
  [506, '干戚', 'battle-axe:steel'],
] as const;
const [QUALITY, FIRST_STAR, TOP_LEVEL] = [5, 5, 10];
const UNLOCK_COST = joined([prop('iron', 20), '2:1:50000']);

/**
 * `at` is the artifact level at which a talent opens. It goes into `buffAdd` as
 * `0:25011#3:25012#6:25013#10:25014` and is left out of the talent rows.
 */
const talents = [
  { id: 25011, at: 0, name: '认主', intro: '攻击提高3%', atkPercent: 3 },
  { id: 25012, at: 3, name: '护身', intro: '生命提高5%', hpPercent: 5 },
  { id: 25013, at: 6, name: '破敌', intro: '暴击率提高5%', crit: 5 },
  { id: 25014, at: 10, name: '合一', intro: '攻击与防御再提高6%', atkPercent: 6, defPercent: 6 },
];

/**
 * A row's `cost` and `starLv` belong to the step that leaves its level. Level 0 to 1 takes 10 iron
 * and 20000, level 1 to 2 takes 15 iron and 40000. The star limit rises every three levels: 5 for
 * levels 0 to 2, 10 for 3 to 5, 15 for 6 to 8, then 20.
 */
const levels = ladder(QUALITY * 100, 0, TOP_LEVEL, (lv) => ({
  quality: QUALITY,
  hp: 1200 + lv * 400,
  atk: 120 + lv * 40,
  def: 60 + lv * 20,
  sp: 4 + lv,
  starLv: FIRST_STAR * (1 + Math.floor(lv / 3)),
  cost: joined([prop('iron', 10 + lv * 5), `2:1:${20_000 * (lv + 1)}`]),
}));

const iconOf = (heroId: number): string => `image/PropIcon/exclusive${heroId}.png`;

export const rows: Rows = {
  belongEquipConfig: designs.map(([heroId, name, sign]) => ({
    id: heroId,
    heroId,
    name,
    quality: QUALITY,
    starLv: FIRST_STAR,
    icon: iconOf(heroId),
    image: skeletonOf(sign),
    unlockCost: UNLOCK_COST,
    unlockAward: '0',
    buffAdd: talents.map(({ at, id }) => `${at}:${id}`).join('#'),
  })),
  belongEquipLvConfig: levels,
  talentConfig: talents.map(({ at, ...talent }) => ({ ...talent, type: 3, array: '0', classes: '0', skillId: '0' })),
  gameConfig: [{ name: 'belong_equip_reset_cost', value: '1:1:100' }],
};
export const pictures: Pictures = Object.fromEntries(
  designs.map(([heroId, , sign]) => [iconOf(heroId), { sign, quality: QUALITY }]),
);

atFirst((player) => player.isVeteran && grant(player, prop('iron', 150)));

/** A hero's `belongEquip` is the level plus 1. */
const levelOf = (hero: OwnedHero): number => (hero.belongEquip ? hero.belongEquip - 1 : refuse('专属神器尚未激活'));

answer(GET_UNLOCK, ({ heroId }, player) => {
  const hero = heroOf(player, heroId);
  if (hero.belongEquip || !designs.some(([id]) => id === heroId) || hero.heroStar < FIRST_STAR) refuse('无法激活');
  const cost = pay(player, UNLOCK_COST);
  hero.belongEquip = 1;
  did(player, TaskDataMsg.ZSSQDJ);
  return { userHeroModel: hero, cost, award: '' };
});

answer(GET_BUILD, ({ heroId, num }, player) => {
  const hero = heroOf(player, heroId);
  const lv = levelOf(hero);
  if (num < 1 || lv + num > TOP_LEVEL) refuse('已达上限');
  // Takes the rows of the levels being left, so the top row's cost is not charged. From level 2
  // with `num` 2 these are rows 2 and 3, and the second asks for 10 stars.
  const steps = levels.slice(lv, lv + num);
  if (steps.some(({ starLv }) => hero.heroStar < starLv)) refuse('英雄星级不足');
  const cost = pay(player, joined(steps.map((row) => row.cost)));
  hero.belongEquip += num;
  did(player, TaskDataMsg.ZSSQDJ);
  return { userHeroModel: hero, cost };
});

answer(GET_RECOVER, ({ heroId }, player) => {
  const hero = heroOf(player, heroId);
  // Has to be worked out before `belongEquip` is cleared, and refuses a locked artifact before the
  // fee is taken. At level 2 it comes to 20 + 10 + 15 = 45 iron and 110000 of the other currency.
  // The fee itself is not returned.
  const spent = joined([UNLOCK_COST, ...levels.slice(0, levelOf(hero)).map((row) => row.cost)]);
  const cost = pay(player, setting('belong_equip_reset_cost'));
  hero.belongEquip = 0;
  return { userHeroModel: hero, cost, award: grant(player, spent) };
});

book('exclusiveArtifacts', (player) => heroesOf(player).map(({ heroId, belongEquip }) => [heroId, belongEquip]));
