/** Duels of the throne contests, as replies tell of them. */
import type { DeployInfo, ThroneInfo } from '../../../src/schema/types.ts';
import type { Player } from '../../area.ts';
import { faceOf } from '../common/faces.ts';
import { fightWinners, type Match } from '../common/knockout.ts';
import { pointsOfOther, standing } from './standing.ts';
import { powerOfTeams, shownTeam } from './teams.ts';

type Teams = readonly DeployInfo[];

/** Anybody in a contest; `teams` are the player's own there. */
export function throneInfo(player: Player, teams: Teams, userId: number, rank = 0): ThroneInfo {
  const { name, sexId, level: userLv, server: serverId, power, ...looks } = faceOf(player, userId);
  const isOwn = userId === player.userId;
  const integral = isOwn ? standing(player).points : pointsOfOther({ power });
  const fightNum = isOwn ? powerOfTeams(player, teams) : power;
  return { mountSkinId: 0, ...looks, name, sexId, userLv, serverId, integral, rank, fightNum };
}

const TEAMS = [1, 2, 3] as const;
/** Who has won each fight of a duel. */
export function winnersOf(player: Player, teams: Teams, match: Match<number>): number[] {
  const powerOf = (userId: number, team: number) => shownTeam(player, teams, userId, team).fightNum;
  return fightWinners(
    match,
    TEAMS.map((team) => [powerOf(match.one, team), powerOf(match.other, team)]),
  );
}

/** Both players of a duel with their teams, and who has won each fight; nobody while it isn't `isOver`. */
export function duelDetail(player: Player, teams: Teams, match: Match<number>, isOver: boolean) {
  const user = (userId: number) => {
    const { name: petName, userLv: lv, ...info } = throneInfo(player, teams, userId);
    const { sexId, fashion, integral, serverId, title, frameId } = info;
    return { userId, petName, lv, sexId, fashion, integral, serverId, title, frameId };
  };
  const teamsOf = (userId: number) =>
    TEAMS.map((team) => ({ key: String(team), value: shownTeam(player, teams, userId, team) }));
  return {
    leftUser: user(match.one),
    rightUser: user(match.other),
    leftHero: teamsOf(match.one),
    rightHero: teamsOf(match.other),
    victory: isOver
      ? winnersOf(player, teams, match).map((userId, i) => ({ key: String(i + 1), value: String(userId) }))
      : [],
  };
}

interface Told {
  timestamp: number;
  /** The group or the day. */
  group: number;
  isOver: boolean;
  /** Whom the player has bet on. */
  support?: number;
}
/** A duel as lists tell of it; with `support`, a bet of the player's. */
export function duelRecord(player: Player, match: Match<number>, { isOver, support = 0, ...told }: Told) {
  const [one, other] = [faceOf(player, match.one), faceOf(player, match.other)];
  return {
    userId1: one.userId,
    petName1: one.name,
    sexId1: one.sexId,
    frameId1: one.frameId,
    fashion1: one.fashion,
    userId2: other.userId,
    petName2: other.name,
    sexId2: other.sexId,
    frameId2: other.frameId,
    fashion2: other.fashion,
    support,
    victory: isOver ? match.winner : 0,
    ...told,
  };
}
