/*
 * Waits until 封将台 can be seen, then takes a picture.
 */
import type { Player } from '../Player.ts';

export default async (player: Player): Promise<void> => {
  await player.sees('封将台');
  await player.picture('city');
};
