import type { Player } from '../Player.ts';

/** From the game to the newest server, where the player is new and is greeted. */
export default async (player: Player): Promise<void> => {
  await player.tap('x_head');
  await player.tap('切换区服');
  await player.tap('九霄天阙');
  await player.tap('碧落花朝');
  await player.tap('进入');
  await player.sees('踏上仙途');
  await player.picture('introduction');
  await player.tap('踏上仙途');
};
