/*
 * Climbs the hero pass by awards, tasks, bought levels and the paid offer, looks at the trial
 * pass, and ends with the daily pass inside the adventure. Free awards are claimed before anything
 * is bought.
 */
import { tour } from '../browser/tour.ts';

/** Climbs the daily, the hero and the staged-trial pass, and the tower's. */
export default tour({ has: '1698:5:500' }, async (tourist) => {
  const payVouchers = (button: string) => tourist.tap(button).then(() => tourist.gain('x_okBtn'));

  await tourist.tap('entrance6');
  await tourist.tap('tab403');
  await tourist.picture('hero-pass');
  await tourist.gain('一键领取');
  await tourist.tap('战令任务');
  await tourist.picture('hero-tasks');
  await tourist.gain('领取');
  await tourist.tap('购买等级');
  await tourist.picture('hero-levels');
  await tourist.gain('x_okBtn');
  // Leaves the tasks for the awards, where 解锁战令 is tapped next.
  await tourist.tap('等级奖励');
  await tourist.tap('解锁战令');
  await tourist.picture('hero-offer');
  await payVouchers('128元');
  await tourist.picture('hero-bought');

  await tourist.tap('tab1029');
  await tourist.picture('trial-pass');
  await tourist.gain('一键领取');
  await tourist.tap('解锁战令');
  await tourist.picture('trial-offer');
  // The trial's offer is closed unpaid, unlike the hero's, which is bought.
  await tourist.closePopUp();
  await tourist.back();

  // The daily pass is reached through the adventure's tasks, not through an entrance.
  await tourist.goTo('adventure');
  await tourist.tap('x_taskBtn');
  await tourist.tap('日常');
  await tourist.picture('tasks');
  await tourist.tap('x_warBtn');
  await tourist.picture('daily-pass');
  await tourist.tap('购买积分');
  await tourist.picture('points');
  await tourist.gain('x_okBtn');
  await tourist.tap('x_explain');
  await tourist.picture('rules');
  await tourist.closePopUp();
});
