import { ParseData1 } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

export type FormationInfo = Readonly<Row<'formationConfig'>>;

export const getFormationData = (): readonly FormationInfo[] => Table.getAll('formationConfig');

export const getFormationById = (id: number): FormationInfo | null => Table.get('formationConfig', id);

/** The slots that a formation opens, in the order in which they are filled. */
export const openSlots = (formationId: number): number[] => ParseData1(getFormationById(formationId)?.numId);
