/*
 * Takes the trial from its entrance through award and records to a won fight, and ends back on the
 * page with 试炼剩余, where it began to challenge.
 */
import { tour } from '../browser/tour.ts';

/** The hero trial: its award, a recorded clear, and the next boss of the day. */
export default tour({}, async (tourist) => {
  await tourist.tap('entrance9');
  await tourist.tap('tab322');
  await tourist.picture('intro');
  await tourist.tap('x_challengeBtn');
  await tourist.sees('试炼剩余');
  await tourist.waits(600);
  await tourist.picture('difficulties');
  await tourist.tap('x_lookBtn');
  await tourist.gain('领取');
  await tourist.picture('awards');
  await tourist.closePopUp();
  await tourist.tap('x_recordBtn');
  await tourist.sees('最快通关');
  await tourist.picture('records');
  await tourist.closePopUp();
  // The same button name opened the difficulties before; from there it leads to the line-up.
  await tourist.tap('x_challengeBtn');
  await tourist.picture('lineup');
  await tourist.tap('x_btnSave');
  await tourist.sees('首领来袭');
  // The announcement 首领来袭 is closed before AutoFight is tapped.
  await tourist.closePopUp();
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil('战斗胜利');
  await tourist.tap('确定');
  await tourist.sees('试炼剩余');
  await tourist.picture('passed');
});
