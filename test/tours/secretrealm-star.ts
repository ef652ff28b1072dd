/*
 * Finds the tower through a tab that has to be dragged into view, then opens and closes its
 * dialogues before the one fight. Records, ranking and buying are pictured first, while the page
 * is still as it was before the challenge.
 */
import { tour } from '../browser/tour.ts';

/** The star-picking tower: its page, a challenge that wears the keepers down, records and the ranking. */
export default tour({}, async (tourist) => {
  await tourist.tap('entrance11');
  await tourist.drag({ x: 640, y: -145 }, { x: 100, y: -145 });
  await tourist.waits(1000);
  await tourist.tap('tab323');
  await tourist.picture('page');
  await tourist.tap('登台挑战');
  await tourist.picture('tier');
  await tourist.tap('第6层战绩');
  await tourist.picture('records');
  await tourist.closePopUp();
  await tourist.tap('x_rankBtn');
  await tourist.picture('ranking');
  await tourist.closePopUp();
  await tourist.tap('x_addBtn');
  await tourist.picture('buying');
  await tourist.closePopUp();
  await tourist.tap('x_challengeBtn0');
  await tourist.picture('line-up');
  await tourist.tap('x_btnSave');
  await tourist.tap('AutoFight');
  // The wait ends on victory or defeat, and both are left through the same confirm button.
  await tourist.hurriesUntil(/战斗胜利|战斗失败/);
  await tourist.tap('确定');
  await tourist.picture('after-fight');
});
