/*
 * Supplies sample data for two views through functions, so services and tables are read only when
 * asked.
 */
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  ActivTreaTask: () => getInstance('ActivTreasureService'),
  ActivityWeekDoubleTip: () => Table.getAll('activityWeekDoubleConfig')[0]!,
};
