/*
 * Scrolls the hub to the boss, looks at his awards and ranking, sweeps, and then starts a run that
 * ends with a result instead of a victory.
 */
import { tour } from '../browser/tour.ts';

/** An endless boss: his awards and ranking, a sweep, and a run until the heroes fall. */
export default tour({}, async (tourist) => {
  await tourist.tap('secretBtn');
  // Drags upwards by 700, from 1000 to 300, to bring the lower entries into view; the pause lets
  // the list settle.
  await tourist.drag({ x: 360, y: 1000 }, { x: 360, y: 300 });
  await tourist.waits(1500);
  await tourist.tap('x_btn11');
  await tourist.tap('x_boss6');
  await tourist.sees('首领特点');
  await tourist.picture('boss');
  await tourist.tap('x_previewBtn');
  await tourist.picture('awards');
  await tourist.closePopUp();
  await tourist.tap('x_rankBtn');
  await tourist.picture('ranking');
  await tourist.closePopUp();
  await tourist.gain('x_speed');
  await tourist.tap('x_challenge');
  await tourist.picture('lineUp');
  await tourist.tap('x_btnSave');
  await tourist.sees('星君等级');
  await tourist.picture('run');
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil('挑战至第');
  await tourist.picture('result');
  await tourist.closePopUp();
  await tourist.sees('首领特点');
});
