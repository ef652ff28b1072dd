/*
 * Supplies the number 9 as the sample for `FourFoodStudy`.
 */
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  FourFoodStudy: () => 9,
};
