/*
 * Gives two tournament views the fixed arguments they are made with.
 */
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  GuildYanWuLx: () => [1, 2],
  GuildYanWuXiangXiAward: () => 1,
};
