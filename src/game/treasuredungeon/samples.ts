/*
 * Holds sample data for the dungeon's views, keyed by view name.
 */
import type { Samples } from '../../ui/views/samples.ts';
import { layerOf } from './layers.ts';
import { mapOf, plotType } from './map.ts';

export const samples: Samples = {
  // Index 6 is plot 7, where a guard stands.
  AsgardIndianaFight: () => mapOf(layerOf(3)!, [])[6]!,
  AsgardIndianaGuy: () => ({ plot: 22, prizes: [11, 12, 13, 14, 15, 16, 17, 18] }),
  AsgardIndianaSaoDang: () => [{ layer: 1, award: '1:1:20#2:1:5000' }],
  AsgardIndianaShop: () => null,
  AsgardIndianaTiShi: () => plotType.drug,
};
