import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import type { TeamRow } from './teams.ts';

/** A target that the computer plays: his user id is minus the id of his row. */
export const teamRowOf = (userId: number): TeamRow | null =>
  userId < 0 ? Table.get('sixRingTeamConfig', -userId) : null;

export const npcRowOf = (id: number): Readonly<Row<'arenaNpcConfig'>> | null => Table.get('arenaNpcConfig', id);
