/*
 * Goes through the rankings, fights one rival, and returns to the arena before opening the
 * reports. The battle comes before the reports, and the tour ends inside a replay rather than back
 * in the arena.
 */
import { tour } from '../browser/tour.ts';

/** The peak arena while a round is fought: its rankings with their awards, a challenge, and the reports with a replay. */
export default tour({}, async (tourist) => {
  await tourist.tap('x_droiyanBtn');
  await tourist.sees('换一批');
  await tourist.picture('peak');
  await tourist.tap('x_rankBtn');
  await tourist.picture('peak-ranks');
  await tourist.tap('胜 场');
  await tourist.picture('peak-wins');
  await tourist.tap('x_swapBtn');
  await tourist.picture('peak-awards');
  await tourist.closePopUp();
  await tourist.tap('挑 战', { nth: 4 });
  await tourist.sees('一键上阵');
  await tourist.picture('peak-lineup');
  await tourist.tap('x_btnSave');
  await tourist.sees(/\/15回/);
  await tourist.tap('AutoFight');
  // Either victory or defeat will do, as the tour is about the screens and not about who wins.
  await tourist.hurriesUntil(/^战斗(胜利|失败)/);
  await tourist.picture('peak-result');
  await tourist.closePopUp();
  await tourist.sees('换一批');
  await tourist.picture('peak-after');
  await tourist.tap('x_warBtn');
  await tourist.tap('连 胜');
  await tourist.picture('peak-streaks');
  await tourist.tap('风 云');
  await tourist.picture('peak-log');
  await tourist.tap('我 的');
  await tourist.picture('peak-reports');
  await tourist.tap('回放');
  await tourist.sees(/回合/);
  await tourist.picture('peak-replay');
});
