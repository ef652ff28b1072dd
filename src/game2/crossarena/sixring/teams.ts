import type { Row } from '../../../schema/types.ts';

/** The player has two sets of three teams. Requests name them by these numbers. */
export const setType = { attack: 0, defence: 1 } as const;
export type SetType = (typeof setType)[keyof typeof setType];

export type TeamRow = Readonly<Row<'sixRingTeamConfig'>>;

/** A team of a target that the computer plays, as "npcId:position" pairs. Teams count from 1. */
export const npcTeamOf = (row: TeamRow, team: number): string =>
  [row.npcTeam1, row.npcTeam2, row.npcTeam3][team - 1] ?? '';
