/*
 * Gives sample arguments for opening two of the draws' views.
 */
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  LuckyPraisePanel: () => 1,
  WishHeroAwardUi: () => ({ award: '405:7:1#2:5:10', recruitType: 0 }),
};
