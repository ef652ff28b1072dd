/** Rivals that the computer plays. Their user id is the id of their row, with a minus. */

import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { NpcConfig } from '../../battle/NpcConfig.ts';

export const isNpcRival = (userId: number): boolean => userId < 0;
export const npcRivalOf = (userId: number): Readonly<Row<'arenaNpcFormationConfig'>> | null =>
  Table.get('arenaNpcFormationConfig', -userId);

/** The power of a team of NPCs, given as "npcId:position" pairs. An NPC who is listed twice counts twice. */
export const countNpcPower = (team: string | undefined): number =>
  ParseData(team)
    .flatMap(([id = 0]) => Table.get('arenaNpcConfig', id) ?? [])
    .reduce((sum, npc) => sum + NpcConfig.getPower(npc), 0);
