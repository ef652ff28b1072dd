/** Levels, breakthroughs and stars, and heroes made of shards. */

import { fragmentsNeeded } from '../../../src/schema/columns.ts';
import { answer, itemType, joined, type Player, pay, refuse, rowOf } from '../../area.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { skillIdOf, upTo } from './heroes.ts';
import { addHero, findHero, heroesOf, heroOf, type OwnedHero } from './roster.ts';
import { shardsOf, skillLevels } from './rows.ts';
import { belowTop, breakRowOf, levelRowOf, payStep, starRowOf } from './steps.ts';

/**
 * Raises a hero's level, breakthroughs and stars, and makes a hero out of shards. Requests check
 * first, pay next and change the hero last, so a failed check costs nothing. The ladders hold each
 * other back: level rows ask for breakthroughs and stars, and breakthrough rows ask for a level.
 * Breakthroughs and stars also set the skill levels anew.
 */
const [HEROLV_HEAD, HEROLV_BREAK, HEROLV_STAR, COMPOUND] = [30101, 30102, 30103, 30104] as const;

const SKILL_RAISED = 2;
const MOST_LEVELS = 200;

/** Raises the hero's skills as his breakthroughs and stars allow. Returns the one that rose, as "type:id:level". */
function raiseSkills(hero: OwnedHero): string {
  // The old levels must be read before they are overwritten below. Callers raise heroBreak or
  // heroStar first, since the new levels are worked out from these.
  const before = hero.heroSkill.split('#').map(Number);
  const levels = skillLevels(hero.heroBreak, hero.heroStar);
  hero.heroSkill = levels.join('#');
  // Only the first changed slot is reported, though all levels are stored: 1#1#1 turned into 1#2#2
  // reports slot 2.
  const raised = levels.findIndex((lv, slot) => lv !== before[slot]);
  return raised < 0 ? '' : `${SKILL_RAISED}:${skillIdOf(hero.heroId, raised + 1)}:${levels[raised]}`;
}

/** What the step from level `lv` costs. Refuses if the hero may not take it yet. */
function levelPriceAt(player: Player, hero: OwnedHero, lv: number): string {
  const row = belowTop(levelRowOf(hero, lv));
  if (hero.heroBreak < row.progressLv) refuse('请先突破');
  if (hero.heroStar < row.starLv) refuse('请先升星');
  // '50:3' asks for three heroes of level 50 or more, and this hero counts if he is one. '0'
  // leaves the count at 0, which asks for none.
  const [level = 0, count = 0] = row.needLv.split(':').map(Number);
  if (heroesOf(player).filter(({ heroLv }) => heroLv >= level).length < count) refuse('其他英雄的等级不足');
  return row.heroCost;
}

answer(HEROLV_HEAD, ({ heroId, gradeNum }, player) => {
  const hero = heroOf(player, heroId);
  if (gradeNum < 1 || gradeNum > MOST_LEVELS) refuse('数量有误');
  // Each level on the way is checked against its own row before anything is paid. A hero at 18
  // without breakthroughs who asks for 3 levels fails at row 20 and gets none of them.
  const cost = pay(player, joined(upTo(gradeNum - 1).map((step) => levelPriceAt(player, hero, hero.heroLv + step))));
  hero.heroLv += gradeNum;
  return { cost, userHero: hero };
});

answer(HEROLV_BREAK, ({ heroId }, player) => {
  const hero = heroOf(player, heroId);
  const row = belowTop(breakRowOf(hero));
  if (hero.heroLv < row.heroLv) refuse('英雄等级不足');
  const cost = pay(player, row.cost);
  hero.heroBreak++;
  did(player, TaskDataMsg.HERO_TUPO);
  return { cost, situation: raiseSkills(hero), userHero: hero };
});

answer(HEROLV_STAR, (request, player) => {
  const hero = heroOf(player, request.heroId);
  const cost = payStep(player, hero, belowTop(starRowOf(hero)), request);
  hero.heroStar++;
  return { cost, situation: raiseSkills(hero), userHero: hero };
});

answer(COMPOUND, ({ heroDebrisId: id }, player) => {
  const { compound } = rowOf('heroDebrisConfig', id) ?? refuse('没有这种碎片');
  // A shard's id is also its hero's id. The check stands before the payment, so no shards go on a
  // hero already owned.
  if (findHero(player, id)) refuse('已拥有该英雄');
  const cost = pay(player, shardsOf(id, fragmentsNeeded(compound)));
  // The flag keeps the listeners of onHeroGained from being called.
  addHero(player, id, true);
  return { cost, award: `${id}:${itemType.hero}:1` };
});
