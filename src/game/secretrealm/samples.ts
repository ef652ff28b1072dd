/*
 * Supplies the data with which two views can be shown as samples.
 */
import { Table } from '../../core/Table.ts';
import type { Samples } from '../../ui/views/samples.ts';
import { panelPage } from './shura/ShuraBattlefieldChapt.ts';

export const samples: Samples = {
  ShuraBattlefieldChapt: () => panelPage.ranking,
  SecretGetIntoUi: () => Table.getAll('secretConfig')[0]!,
};
