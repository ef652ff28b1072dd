/*
 * Supplies sample data for opening the shop's windows on their own; the entries are functions, so
 * the data is built when a sample is asked for.
 */
import { makeView } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  ShopPanelUi: () => ({ type: 2, selectId: 7 }),
  MSGongXiUi: () => ({ award: '1:5:20#2:5:10#31:5:1', ybNum: 120, tbNum: 48000 }),
  RaceCustomizedChoose: () => 201,
  RaceCustomizedReplace: () => makeView('RaceCustomizedReplace', { from: 102, to: 105, changes: 1, yes() {} }),
  LimitSaleTipPanel: () => makeView('LimitSaleTipPanel', () => {}),
};
