/*
 * Maps window names to functions that make a sample argument, so no service is looked up before
 * one is called.
 */
import { getInstance, makeView } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  TowerWinUi: () => '1:1:20#2:1:5000',
  TowerMopUpUI: () => getInstance('TowerService').sweeps,
  TowerOrderTipUI: () => makeView('TowerOrderTipUI', () => {}),
  TowerRankAwardUI: () => getInstance('TowerSubService').camps[2].rankAwards,
};
