/*
 * Claims an award, looks through the boss rankings and fights once, ending on the boss screen
 * again.
 */
import { tour } from '../browser/tour.ts';

/** The boss challenge: its awards and rankings, and a fight. */
export default tour({}, async (tourist) => {
  await tourist.tap('entrance9');
  await tourist.tap('tab291');
  await tourist.picture('overview');
  await tourist.tap('x_lookBtn');
  await tourist.gain('领取');
  await tourist.picture('awards');
  await tourist.closePopUp();
  await tourist.tap('x_f_challengebtn');
  await tourist.sees('该首领总积分');
  await tourist.waits(600);
  await tourist.picture('bosses');
  await tourist.tap('敌人资料');
  await tourist.picture('strategy');
  await tourist.tap('x_recordBtn');
  await tourist.picture('ranking');
  await tourist.tap('排行奖励');
  await tourist.picture('rankAwards');
  await tourist.closePopUp();
  await tourist.tap('x_s_mid_lab3');
  await tourist.sees('首领伤害排行');
  await tourist.closePopUp();
  // The same button name first led from the overview to the bosses, and here it starts the fight.
  await tourist.tap('x_f_challengebtn');
  await tourist.sees('首领来袭');
  await tourist.closePopUp();
  await tourist.tap('AutoFight');
  // The fight is measured by the damage done, so the tour waits for that text and not for a
  // victory.
  await tourist.hurriesUntil('首领伤害');
  await tourist.picture('result');
  await tourist.tap('确定');
  await tourist.sees('该首领总积分');
  await tourist.picture('nextBoss');
});
