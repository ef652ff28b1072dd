/*
 * Maps view names to functions that build the data each view is made with, only when they're
 * called.
 */
import { getInstance2 } from '../../../core/registry.ts';
import type { Samples } from '../../../ui/views/samples.ts';

const piece = () => getInstance2('ZiNvEquipService').ziNvEquipArr[0]!;

export const samples: Samples = {
  ZiNvEquipDress: () => ({ childId: 1, type: 1 }),
  ZiNvEquipIntro: piece,
  ZiNvEquipUpStar: piece,
  ZiNvEquipUpStarSuccess: piece,
};
