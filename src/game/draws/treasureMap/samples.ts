/*
 * Gives the treasure map's board a find to open with.
 */
import type { Samples } from '../../../ui/views/samples.ts';
import { Prize } from '../../common/prize.ts';

export const samples: Samples = {
  // The board has a single prize, so `muBiao` must be 0 to point at it.
  TreasureMapUI: () => ({
    award: '1:1:500',
    prize: new Prize(() => {}),
    recruitId: 1,
    awardShowArr: [{ award: '1:1:500' }],
    muBiao: 0,
  }),
};
