/*
 * Supplies sample data for three views through functions, so `placeOf` runs only on call.
 */
import type { Samples } from '../../ui/views/samples.ts';
import { placeOf } from './places.ts';

export const samples: Samples = {
  HCZBGL: () => placeOf(11)!,
  HCZBWinShow: () => 3,
  HuangChengZbYuLan: () => ({ name: '青石城', award: '60:1:100#2:1:20000' }),
};
