/*
 * Prepares a boss that one blow can finish, then goes through the beasts and the boss's page
 * before the fight. `Object.assign` replaces the hit points and the number of fights in today's
 * state and keeps its other fields. The awards and the ranking come before the fight, and the page
 * is looked at once more after it.
 */
import { bossToday } from '../../standin/areas/guild/boss.ts';
import { tour } from '../browser/tour.ts';

/** A boss with all his hit points takes too long on a busy machine. After the day's last fight, no other boss comes. */
const NEARLY_DEAD = { hp: { 501: 1, 502: 1, 503: 1 }, fights: 2 };

/** Feeds and unlocks beasts of the guild, then fights its boss and claims an award and a treasure. */
export default tour({ prepare: (player) => Object.assign(bossToday(player), NEARLY_DEAD) }, async (tourist) => {
  await tourist.goTo('guild');
  await tourist.tap('x_shouHuoZhe');
  await tourist.sees('九天麒麟');
  await tourist.picture('beasts');
  await tourist.tap('白虎监兵');
  await tourist.tap('喂养');
  // Feeding is done when the new level shows, so the picture can't be taken too early.
  await tourist.sees('10级');
  await tourist.picture('fed');
  await tourist.tap('x_jiachi');
  await tourist.sees('全体成员总加成');
  await tourist.picture('bonus');
  await tourist.closePopUp();
  await tourist.tap('青龙孟章');
  await tourist.picture('payable');
  await tourist.tap('解锁');
  await tourist.picture('unlocked');
  await tourist.tap('x_right');
  // The whole text must be a count out of 100, such as 37/100. A longer text that merely contains
  // one doesn't match.
  await tourist.sees(/^\d+\/100$/);
  await tourist.picture('locked');
  // One beast further to the right, the condition is a price instead of a count.
  await tourist.tap('x_right');
  await tourist.sees('98元');
  await tourist.picture('forMoney');
  await tourist.back();

  await tourist.tap('x_boss');
  await tourist.sees('剩余次数');
  await tourist.picture('boss');
  await tourist.tap('x_challengeAward');
  await tourist.picture('damageAwards');
  await tourist.gain('领取');
  await tourist.closePopUp();
  await tourist.tap('x_treasure');
  await tourist.picture('treasure');
  await tourist.tap('x_more');
  await tourist.picture('chances');
  await tourist.closePopUp();
  // Claims everything in the treasure window, which is still open beneath the chances just closed.
  await tourist.gain('全部领取');
  await tourist.closePopUp();
  await tourist.tap('x_rank');
  await tourist.sees(/^S\d+\.云游仙友/);
  await tourist.picture('ranking');
  await tourist.closePopUp();

  await tourist.tap('x_fight');
  await tourist.picture('question');
  await tourist.tap('确定');
  await tourist.picture('board');
  await tourist.tap('x_btnSave');
  await tourist.sees('首领来袭');
  // The boss is announced in a pop-up that lies over the fight, so it has to go before the picture
  // and the automatic fight.
  await tourist.closePopUp();
  await tourist.picture('fight');
  await tourist.tap('AutoFight');
  // This button belongs to the result, so its coming tells that the fight is over.
  await tourist.hurriesUntil('hitInfoBtn');
  await tourist.picture('result');
  await tourist.closePopUp();
  await tourist.sees('上次挑战伤害');
  await tourist.picture('after');
});
