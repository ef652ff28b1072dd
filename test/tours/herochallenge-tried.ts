/*
 * Reaches the chapters by scrolling, reads a level's awards and records, fights it, and checks
 * that the victory leads back to the levels.
 */
import { tour } from '../browser/tour.ts';

/** The heroes-tried chapters: a level of three teams in a row. */
export default tour({}, async (tourist) => {
  await tourist.tap('secretBtn');
  // Dragging 700 upwards brings x_btn4 into reach, and the pause lets the scrolling end before the
  // tap.
  await tourist.drag({ x: 360, y: 1000 }, { x: 360, y: 300 });
  await tourist.waits(1500);
  await tourist.tap('x_btn4');
  await tourist.sees('名动一方');
  await tourist.picture('chapters');
  await tourist.tap('名动一方');
  await tourist.sees('通关奖励');
  await tourist.picture('levels');
  await tourist.tap('x_strategy');
  await tourist.sees('最快通关');
  await tourist.picture('records');
  await tourist.closePopUp();
  await tourist.tap('x_fight');
  await tourist.picture('lineup');
  await tourist.tap('x_btnSave');
  await tourist.tap('AutoFight');
  await tourist.picture('fight');
  // A single wait covers the whole fight, with no step between the teams.
  await tourist.hurriesUntil('战斗胜利');
  await tourist.picture('won');
  await tourist.tap('确定');
  await tourist.sees('通关奖励');
  await tourist.picture('next');
});
