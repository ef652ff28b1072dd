import type { Player } from '../Player.ts';

/** The connection ends, the player reads so, connects again and plays on. */
export default async (player: Player): Promise<void> => {
  await player.page.evaluate(() => fetch('/test/trouble?trouble="drop now"'));
  await player.sees('连接中断');
  await player.picture('lost-connection');
  await player.tap('重新连接');
  await player.seesNoMore('连接中断');
  await player.tap('x_packBtn');
  await player.sees('材料');
};
