/*
 * Signs in and enters the game, tapping duiGouBg before the second step.
 */
import type { Player } from '../Player.ts';

export default async (player: Player): Promise<void> => {
  await player.tap('登录游戏');
  await player.sees('进入游戏');
  await player.picture('server-choice');
  await player.tap('duiGouBg');
  await player.tap('进入游戏');
};
