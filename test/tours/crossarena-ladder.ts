/*
 * Visits the ladder's side screens first and fights last, because the challenge leaves the ladder
 * for the battle and the tour ends on its result.
 */
import { tour } from '../browser/tour.ts';

/** The ladder between servers: its rivals, the defence, the ranking, a record, a one-key fight and a challenge. */
export default tour({}, async (tourist) => {
  await tourist.goTo('contests');
  await tourist.picture('contests');
  await tourist.tap('contest6');
  await tourist.sees('x_warRed');
  await tourist.picture('ladder');
  await tourist.tap('x_fsBtn');
  await tourist.picture('ladder-defence');
  await tourist.back();
  await tourist.tap('x_rankBtn');
  await tourist.picture('ladder-ranking');
  await tourist.tap('排名奖励');
  await tourist.picture('ladder-awards');
  await tourist.closePopUp();
  await tourist.tap('x_warBtn');
  await tourist.sees('回放');
  await tourist.picture('ladder-records');
  await tourist.closePopUp();
  // The one-key fight pays out at once, without a battle to watch, unlike the challenge that
  // follows.
  await tourist.gain('x_fightBtn');
  await tourist.tap('x_btn');
  await tourist.tap('x_btnSave');
  // Matches the round counter, for example "1/15回", so the picture is taken with the battle under
  // way.
  await tourist.sees(/\/15回/);
  await tourist.picture('ladder-fight');
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil(/^排名/);
  await tourist.picture('ladder-result');
});
