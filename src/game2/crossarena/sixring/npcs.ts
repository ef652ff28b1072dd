import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import type { TeamRow } from './teams.ts';

/** The row of a target that the computer plays. Its id with a minus is his user id. */
export const teamRowOf = (userId: number): TeamRow | null =>
  userId < 0 ? Table.get('sixRingTeamConfig', -userId) : null;

export const npcRowOf = (id: number): Readonly<Row<'arenaNpcConfig'>> | null => Table.get('arenaNpcConfig', id);
