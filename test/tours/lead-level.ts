/*
 * Prepares a player whose mailbox holds just the experience missing for the next level, then lets
 * the tourist claim it and watch the level-up window come and go.
 */
import type { Player } from '../../standin/area.ts';
import { experienceFor } from '../../standin/areas/player/levels.ts';
import { role } from '../../standin/areas/player/role.ts';
import { sendMail } from '../../standin/areas/social/mail.ts';
import { tour } from '../browser/tour.ts';

function prepare(player: Player): void {
  // The gift depends on the player's present state: if experienceFor(13) gave 5000 and a player of
  // level 12 had 1200, the reward would read 1:2:3800.
  const exp = experienceFor(role(player).userLv + 1) - role(player).userExp;
  sendMail(player, { title: '修为', message: '一点修为，聊表心意。', reward: `1:2:${exp}` });
}

/** Gains a level by a mail's gift, and sees what it brings and what opens next. */
export default tour({ as: 'beginner', level: 12, greeted: true, prepare }, async (tourist) => {
  await tourist.sees('首充礼包');
  await tourist.closePopUp();
  await tourist.goTo('mail');
  await tourist.gain('一键领取');
  await tourist.closePopUp();
  await tourist.sees('升级奖励');
  await tourist.picture('level-up');
  await tourist.tap('x_back');
  await tourist.seesNo('升级奖励');
});
