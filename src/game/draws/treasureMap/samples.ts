import type { Samples } from '../../../ui/views/samples.ts';

export const samples: Samples = {
  TreasureMapUI: () => ({ award: '1:1:500', recruitId: 1, awardShowArr: [{ award: '1:1:500' }], muBiao: 0 }),
};
