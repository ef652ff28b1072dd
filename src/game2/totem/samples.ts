/*
 * Gives each totem pop-up the data to open with as a sample, built only when asked for.
 */
import { getInstance2 } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  TotemTips: () => ({ type: 1, id: 1 }),
  TotemAttPreview: () => ({ arr: getInstance2('TotemService').getStarPreview(1) ?? [] }),
  TotemUp: () => ({ type: 1, totemId: 1 }),
  TotemSuccess: () => ({ type: 2, totem: getInstance2('TotemService').getTotemById(5)! }),
  // The pop-ups of the recruit board take a pool; 2 is `pool.high`.
  TotemAward: () => 2,
  TotemRecruitRecords: () => 2,
};
