/** The player's team as the screens show it: always three places, of which some may be free. */
import { idsIn } from '../../../core/parse.ts';
import type { TeamArenaMemberInfo } from '../../../schema/types.ts';
import { CAPTAIN, TEAM_SIZE } from '../../common/playerTeam.ts';
import { NOBODY } from '../../common/teamMember.ts';

export interface TeamMember extends TeamArenaMemberInfo {
  /** 0 for a free place, and for the player himself while he has no team. */
  type: 0 | 1;
}

export interface TeamModel {
  /** 0 if the player has no team. */
  type: 0 | 1;
  teamName: string;
  /** User ids joined by "#", in the order in which they fight. */
  member: string;
  teamMember: readonly TeamMember[];
  /** The team's points. */
  integral: number;
}

const vacant: TeamMember = {
  ...NOBODY,
  buyNum: 0,
  mountId: 0,
  mountStage: 0,
  mountSkinId: 0,
  title: 0,
  number: 0,
  type: 0,
};

export const filledUp = (members: readonly TeamMember[]): TeamMember[] => [
  ...members,
  ...Array<TeamMember>(Math.max(0, TEAM_SIZE - members.length)).fill(vacant),
];

/** Shows the player alone, as the captain, while he has no team. */
export const emptyTeam = (self: TeamMember, points: number): TeamModel => ({
  type: 0,
  teamName: '',
  member: '',
  teamMember: filledUp([{ ...self, duty: CAPTAIN, type: 0, buyNum: 0 }]),
  integral: points,
});

/** The members in this order. Those whom it doesn't name are left out. */
export const sortMember = <Member extends { userId: number }>(members: readonly Member[], order: string): Member[] =>
  idsIn(order).flatMap((id) => members.find(({ userId }) => userId === id) ?? []);

/** All members. The player's own entry comes from the client, because the server's record may be older. */
export const membersOf = (self: TeamMember, records: readonly TeamArenaMemberInfo[]): TeamMember[] => [
  { ...self, type: 1 },
  ...records.filter(({ userId }) => userId !== self.userId).map((it): TeamMember => ({ ...it, type: 1 })),
];
