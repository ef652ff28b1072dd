/*
 * Maps view names to functions that make sample data when they are called.
 */
import { getInstance } from '../../../core/registry.ts';
import type { Samples } from '../../../ui/views/samples.ts';

export const samples: Samples = {
  TipZiNvUI: () => 1,
  ZiNvTalentTips: () => getInstance('ZiNvService').ziNvArr[0]!,
  ZiNvSelectUi: () => 1,
};
