import { Table } from '../../core/Table.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  SecretGetIntoUi: () => Table.getAll('secretConfig')[0]!,
};
