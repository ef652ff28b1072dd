/*
 * Starts the staged trial on one difficulty, beats the first rival, and then visits the line-up
 * and the shop from the map.
 */
import { tour } from '../browser/tour.ts';

/** The staged trial: a difficulty is chosen, a rival beaten, and the shop visited. */
export default tour({}, async (tourist) => {
  await tourist.tap('secretBtn');
  await tourist.tap('x_btn3');
  await tourist.picture('difficulties');
  await tourist.tap('x_initBtn2');
  await tourist.sees('第1关');
  await tourist.waits(600);
  await tourist.picture('map');
  await tourist.tap('guide052');
  await tourist.picture('rival');
  await tourist.tap('x_okBtn');
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil('战斗胜利');
  await tourist.picture('won');
  await tourist.tap('确定');
  // The step from 第1关 to 第2关 shows that the win moved the trial on.
  await tourist.sees('第2关');
  await tourist.waits(600);
  await tourist.picture('afterFight');
  await tourist.tap('x_changeTeamBtn');
  await tourist.picture('lineup');
  await tourist.back();
  await tourist.tap('x_shopBtn');
  await tourist.picture('shop');
});
