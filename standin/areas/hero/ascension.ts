/** Ascension: what a hero can become after his last star. */
import { answer, grant, joined, type Player, pay, refuse, rowsOf, setting } from '../../area.ts';
import { role } from '../player/role.ts';
import { heroOf, type OwnedHero } from './roster.ts';
import { shardsOf } from './rows.ts';
import { belowTop, designOf, payStep, soarRowOf, worldRowOf } from './steps.ts';

/**
 * Takes a hero to half-immortal, then to immortal, and up two ladders beside these: soaring and
 * the star map. A request checks the hero's state, takes payment if the step has a price, and only
 * then changes him, so a refusal leaves him as he was. Two states, godBXActivation and
 * godActivation, run from 0 to 2, and at 2 a skill can be chosen. Soaring feeds the fourth task,
 * and immortality waits for the four tasks and their claimed awards.
 */
const DRAW_TASK_AWARD = 33635;
const HERO_SOAR_UP = 33636;
const HERO_WORLD_UP = 33637;
const HERO_DENGXIAN = 33638;
const HERO_SELECT_SKILL = 33639;
const HERO_WORLD_RES = 33640;
const HERO_BANXIAN = 33641;
const HERO_BXDENGXIAN = 33642;
const HERO_BXSELECT_SKILL = 33643;

const [ATTAINED, WITH_SKILL] = [1, 2];

function halfImmortalOf(player: Player, heroId: number): OwnedHero {
  const hero = heroOf(player, heroId);
  return hero.godBXActivation ? hero : refuse('英雄须先成为半仙');
}

/** The four tasks, by the names of their settings, with how far a hero has come. */
const tasks = {
  star: (hero) => hero.heroStar,
  // belongEquip stands one above the level that counts here: a need of 5 is met at 6, and 0 counts
  // as -1.
  exclusive: (hero) => hero.belongEquip - 1,
  lv: (_hero, player) => role(player).userLv,
  num: (hero) => hero.apotheosisLv,
} satisfies Record<string, (hero: OwnedHero, player: Player) => number>;
/**
 * A task's id is its place in this list plus one. Claimed ids are kept in apotheosisTask, so
 * another order of the tasks would change what existing claims mean.
 */
const taskNames = Object.keys(tasks) as (keyof typeof tasks)[];
const isDone = (task: keyof typeof tasks, hero: OwnedHero, player: Player): boolean =>
  tasks[task](hero, player) >= Number(setting(`apotheosis_need_${task}`));
/**
 * Splitting an empty string gives one empty piece, which the filter drops, so a hero without
 * claims counts 0 and not 1.
 */
const claimedBy = (hero: OwnedHero): string[] => hero.apotheosisTask.split('#').filter(Boolean);

/** The refund for a hero who has come to this row: all that the steps to it have cost. */
export function refundOf({ heroId }: OwnedHero, row: { recover: string; recoverHero: string } | undefined): string {
  // A missing row gives NaN and '0' gives 0; both leave the shards out of the refund.
  const shards = Number(row?.recoverHero);
  return joined([shards ? shardsOf(heroId, shards) : '', row?.recover ?? '']);
}

function chosen(choices: string, skillId: number, state: number): number {
  if (state !== WITH_SKILL) refuse('技能栏尚未解锁');
  // Ids are compared as whole pieces, so a part of a listed id doesn't match.
  return choices.split('#').includes(String(skillId)) ? skillId : refuse('没有这个技能');
}

answer(HERO_BANXIAN, (request, player) => {
  const hero = heroOf(player, request.heroId);
  const row = rowsOf('apotheosisHalfConfig').find(({ apothType }) => apothType === designOf(hero).apotheosisStarType);
  if (!row || hero.godBXActivation || !isDone('star', hero, player)) return refuse('该英雄无法成为半仙');
  const cost = payStep(player, hero, row, request);
  hero.godBXActivation = ATTAINED;
  return { cost, userHero: hero };
});
answer(HERO_BXDENGXIAN, ({ heroId }, player) => {
  halfImmortalOf(player, heroId).godBXActivation = WITH_SKILL;
  return {};
});
answer(HERO_BXSELECT_SKILL, ({ heroId, skillId }, player) => {
  const hero = heroOf(player, heroId);
  hero.apotheosisBXSkill = chosen(designOf(hero).apotheosisSkillHalf, skillId, hero.godBXActivation);
  return {};
});

answer(DRAW_TASK_AWARD, ({ heroId, taskId }, player) => {
  const hero = heroOf(player, heroId);
  // Ids count from 1, so 0 and 5 find no name and are refused.
  const task = taskNames[taskId - 1] ?? refuse('没有这个任务');
  if (claimedBy(hero).includes(String(taskId))) refuse('奖励已领取');
  if (!isDone(task, hero, player)) refuse('任务尚未完成');
  hero.apotheosisTask = [...claimedBy(hero), taskId].join('#');
  return { award: grant(player, setting(`apotheosis_award_${task}`)) };
});
answer(HERO_DENGXIAN, ({ heroId, type }, player) => {
  const hero = halfImmortalOf(player, heroId);
  // Claims alone aren't enough. Giving up half-immortality in rebirth.ts sets apotheosisLv to 0
  // but keeps the claims, so the tasks are measured again here.
  const isReady = claimedBy(hero).length === taskNames.length && taskNames.every((task) => isDone(task, hero, player));
  // No step can be skipped or repeated: from 0 only type 1 passes, from 1 only type 2, and from 2
  // the next would be 3, which is above WITH_SKILL.
  if (type !== hero.godActivation + 1 || type > WITH_SKILL || !isReady) refuse('尚未满足登仙的条件');
  hero.godActivation = type;
  return {};
});
answer(HERO_SELECT_SKILL, ({ heroId, skillId }, player) => {
  const hero = heroOf(player, heroId);
  hero.apotheosisSkill = chosen(designOf(hero).apotheosisSkill, skillId, hero.godActivation);
  return {};
});

answer(HERO_SOAR_UP, (request, player) => {
  const hero = halfImmortalOf(player, request.heroId);
  const cost = payStep(player, hero, belowTop(soarRowOf(hero)), request);
  hero.apotheosisLv++;
  return { cost };
});
answer(HERO_WORLD_UP, ({ heroId }, player) => {
  const hero = halfImmortalOf(player, heroId);
  const cost = pay(player, belowTop(worldRowOf(hero)).costProp);
  hero.apotheosisStar++;
  return { cost };
});
answer(HERO_WORLD_RES, ({ heroId }, player) => {
  const hero = heroOf(player, heroId);
  if (!hero.apotheosisStar) refuse('星图尚未点亮');
  const cost = pay(player, setting('apotheosis_star_remake'));
  // The refund comes from the row of the present star, so it must be worked out before the star is
  // set to 0. At star 2 it is 10 + 12 = 22 star sand and 300,000 copper.
  const award = grant(player, refundOf(hero, worldRowOf(hero)));
  hero.apotheosisStar = 0;
  return { cost, award };
});
