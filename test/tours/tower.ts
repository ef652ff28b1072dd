/*
 * Visits three towers from one entrance, going back to it between them. In the main tower the
 * sweeps and awards come before the fight, because winning moves the player up a floor. The
 * nightmare tower is opened last and is left at its board of two teams.
 */
import { tour } from '../browser/tour.ts';

/** The entrance, the main tower with a sweep, an award and a floor, then a camp tower and the nightmare tower. */
export default tour({}, async (tourist) => {
  await tourist.goTo('tower');
  await tourist.sees('23层');
  await tourist.picture('entrance');
  await tourist.tap('x_tongTian');
  await tourist.sees('第23层');
  await tourist.picture('main');

  await tourist.tap('x_mopUpBtn');
  await tourist.picture('sweep');
  // Runs for free = 2 and 1, so both free sweeps are used up and the next tap on the same button
  // asks for payment.
  for (let free = 2; free > 0; free--) {
    await tourist.gain('x_btn');
  }
  await tourist.tap('x_btn');
  await tourist.picture('paid-sweep');
  await tourist.closePopUp();
  await tourist.closePopUp();
  await tourist.tap('x_tongGuanBtn');
  await tourist.picture('awards');
  await tourist.gain('领取');
  await tourist.closePopUp();

  await tourist.tap('x_chaBtn');
  await tourist.picture('board');
  await tourist.tap('x_btnSave');
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil('战斗胜利');
  await tourist.tap('下一关');
  // The floor after the won one is passed without a fight, so there is no second wait for a battle
  // here.
  await tourist.sees('不战而胜');
  await tourist.picture('walkOver');
  await tourist.closePopUp();
  await tourist.back();

  await tourist.tap('x_hongHuang');
  await tourist.sees(/今日可闯/);
  await tourist.picture('camp');
  await tourist.tap('x_rankBtn');
  await tourist.sees('洪荒之域排行');
  await tourist.picture('ranking');
  await tourist.tap('x_awardBtn');
  await tourist.sees(/第2层首通/);
  await tourist.picture('firsts');
  await tourist.closePopUp();
  await tourist.closePopUp();
  await tourist.back();

  await tourist.tap('x_emeng');
  await tourist.picture('nightmare');
  await tourist.tap('x_chaBtn');
  await tourist.tap('x_btnBattle');
  await tourist.picture('twoTeams');
});
