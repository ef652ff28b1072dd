import { tour } from '../browser/tour.ts';

/** Plays the claw machine for free and ten times at once, claims an award and looks at the prizes. */
export default tour({ has: '1:24:20' }, async (tourist) => {
  await tourist.tap('entrance10');
  await tourist.drag({ x: 640, y: -145 }, { x: 60, y: -145 });
  await tourist.tap('tab465');
  await tourist.picture('claw');
  await tourist.gain('抓1次');
  await tourist.picture('claw-returns');
  await tourist.waits(1500);
  await tourist.tap('抓10次');
  await tourist.sees('恭喜获得');
  await tourist.picture('claw-prizes');
  await tourist.closePopUp();
  await tourist.tap('x_awardDetail');
  await tourist.picture('claw-odds');
  await tourist.closePopUp();
  await tourist.tap('x_awardRecord');
  await tourist.picture('claw-records');
  await tourist.closePopUp();
  await tourist.tap('x_awardTips');
  await tourist.picture('claw-grand');
});
