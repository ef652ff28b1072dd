/*
 * Builds sample data by name, in functions, so the tables are read only when a sample is wanted.
 */
import { Table } from '../../core/Table.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  FashionShopTip: () => Table.get('skinStoreConfig', 1)!,
  YingJieBuyExp: () => ({ costProp: '1:1:80', lv: 12, canNum: 5, fun: () => {} }),
  VotiveSkyLanternTiShi: () => Table.getAll('activityLanternConfig')[0]!,
};
