/*
 * Claims from the machine pass first, then puts a machine into the line-up and starts a sparring
 * fight straight through the page's probe, without walking to a stage.
 */
import { FightCMD } from '../../src/game/battle/FightCMD.ts';
import { sparring } from '../../standin/areas/battlestage/sparring.ts';
import { tour } from '../browser/tour.ts';

/** Claims an award of the machine pass, and fights with a machine in the line-up. */
export default tour({}, async (tourist) => {
  await tourist.goTo('machines');
  await tourist.tap('x_orderBtn');
  await tourist.sees('战令进度：6/14天');
  await tourist.picture('pass');
  await tourist.tap('解锁战令');
  await tourist.picture('offer');
  await tourist.closePopUp();
  await tourist.gain('领取');

  await tourist.goTo('heroes');
  await tourist.tap('布阵');
  await tourist.tap('x_applianceIcon');
  await tourist.tap('上阵');
  await tourist.sees('下阵');
  await tourist.closePopUp();
  await tourist.picture('board');

  const sides = [FightCMD.ATLAS, sparring.ours, sparring.theirs] as const;
  // The arrow function runs inside the browser, where this module's imports and variables do not
  // exist; the sides therefore travel as an argument and must be serialisable.
  await tourist.page.evaluate((it) => window.probe.fight(...it), sides);
  await tourist.tap('AutoFight');
  // 木甲护阵 has to appear in the fight before it can be tapped.
  await tourist.hurriesUntil('木甲护阵');
  await tourist.tap('木甲护阵');
  await tourist.picture('machine');
});
