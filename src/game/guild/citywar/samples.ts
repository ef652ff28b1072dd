/*
 * Supplies panels with a sample argument, looked up only when called, so the tables and the
 * service must be filled by then.
 */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Samples } from '../../../ui/views/samples.ts';

export const samples: Samples = {
  DefensePanel: () => Table.getAll('cityConfig')[0]!,
  DefenseDogzTips: () => getInstance('GuildDogzService').getDogzs()[0]!,
  DefenseMorePanel: () => Table.getAll('cityConfig')[0]!,
};
