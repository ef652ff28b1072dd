/*
 * Opening data for two pop-ups, in the types their `initData` takes.
 */
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  LittleMaidGx: () => '2:1:5000#31:5:1',
  LittleMaidComplete: () => [],
};
