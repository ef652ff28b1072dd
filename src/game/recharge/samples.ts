/*
 * Supplies example contents for four recharge views: ready-made views for two, and plain opening
 * data for the others.
 */
import { makeView } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  JingJieOrderBuy: () => makeView('JingJieOrderBuy', 2),
  LevelFundPanel: () => ({ award: '1:1:500#2:1:20000', type: 1 }),
  MysteryAwardUi: () => makeView('MysteryAwardUi', '1:1:2000#32:5:10'),
  TokensPanel: () => ({ price: 30, type: 0, id: 0, order: () => {} }),
};
