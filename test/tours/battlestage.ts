/*
 * Starts two fights directly through the page's probe rather than through the city, one to win and
 * one to lose. The first covers picking skills, the battlefield states and the statistics, and the
 * second follows a suggestion on the defeat screen to the line-up.
 */
import { FightCMD } from '../../src/game/battle/FightCMD.ts';
import { sparring } from '../../standin/areas/battlestage/sparring.ts';
import { type Tourist, tour } from '../browser/tour.ts';

/**
 * The callback runs in the page, where this module's imports don't exist, so the command and both
 * line-ups are passed in as an argument. The const assertion keeps them a tuple, which the spread
 * needs.
 */
const fight = ({ page }: Tourist, theirs: string): Promise<void> =>
  page.evaluate((it) => window.probe.fight(...it), [FightCMD.ATLAS, sparring.ours, theirs] as const);

/** Picks a skill by hand and skips to the victory; then loses to a boss, and takes a way to grow. */
export default tour({}, async (tourist) => {
  await fight(tourist, sparring.theirs);
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil('选择技能');
  await tourist.tap('guidSkill1');
  await tourist.hurriesUntil('guidSkill3');
  await tourist.picture('choice');
  await tourist.tap('guidSkill3');
  await tourist.waits(1200);
  await tourist.picture('skill');
  await tourist.tap('stateBtn');
  await tourist.sees('战场状态');
  await tourist.picture('states');
  await tourist.closePopUp();
  // The second tap on this button undoes the first, so the fight no longer stops for a choice of
  // skill.
  await tourist.tap('AutoFight');
  await tourist.tap('spBtn');
  await tourist.tap('returnBtn');
  await tourist.sees('战斗胜利');
  await tourist.waits(800);
  await tourist.picture('won');
  await tourist.tap('hitInfoBtn');
  await tourist.sees('承受伤害');
  await tourist.picture('statistics');
  await tourist.closePopUp();
  await tourist.tap('确定');

  await fight(tourist, sparring.withBoss);
  await tourist.sees('returnBtn');
  await tourist.waits(2800);
  await tourist.picture('boss-fight');
  await tourist.tap('returnBtn');
  await tourist.sees('战斗失败');
  await tourist.waits(800);
  await tourist.picture('lost');
  await tourist.tap('x_img1');
  await tourist.sees('布阵');
});
