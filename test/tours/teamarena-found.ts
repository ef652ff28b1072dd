/*
 * Removes the player's team before the tour, so that the arena offers to found one. The ranking is
 * visited while he is still alone, and the new team is dissolved at the end, which returns him to
 * the state he began in.
 */
import { teamArena } from '../../standin/areas/teamarena/team.ts';
import type { Player } from '../../standin/server/players.ts';
import { tour } from '../browser/tour.ts';

function prepare(player: Player): void {
  // With a team still set, the wait for 创建队伍 below would not be met.
  teamArena(player).team = undefined;
}

/** A player without a team founds one, and dissolves it again. */
export default tour({ prepare }, async (tourist) => {
  await tourist.goTo('contests');
  await tourist.picture('contests');
  await tourist.drag({ x: 360, y: 1000 }, { x: 360, y: 700 }, { rests: true });
  await tourist.tap('contest7');
  await tourist.sees('创建队伍');
  await tourist.picture('alone');
  await tourist.tap('x_paihang');
  await tourist.sees('加入队伍后可参与排名');
  await tourist.picture('ranking');
  await tourist.back();
  await tourist.tap('x_create');
  await tourist.type('x_input', '踏浪行');
  await tourist.picture('name');
  await tourist.tap('x_btn');
  await tourist.sees('踏浪行');
  await tourist.picture('founded');
  await tourist.tap('x_leave');
  await tourist.picture('leave');
  await tourist.tap('确定');
  // The same words as on arrival show that the team is gone.
  await tourist.sees('创建队伍');
});
