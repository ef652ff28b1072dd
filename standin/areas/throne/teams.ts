/** The three teams of two, three and five heroes, with which the throne war and the throne peak are fought. */
import type { Camp } from '../../../src/game/battle/core/vocabulary.ts';
import { lineupString, readSeats } from '../../../src/game/lineup/record.ts';
import { TEAM_SIZES } from '../../../src/game2/throne/teams.ts';
import type { DeployInfo, ThroneTargetInfo } from '../../../src/schema/types.ts';
import { otherOf, type Player, refuse } from '../../area.ts';
import { oneOfThreeInFight, shownHero, shownTeamOf } from '../arena/gear.ts';
import type { Side } from '../battle/fights.ts';
import { heroesIn, ownFighters, powerOfHero } from '../hero/own.ts';
import { checkedSet } from '../lead/actor.ts';
import { withLead } from '../lead/fielded.ts';
import { checkedTeam, firstTeams } from '../lineup/lineups.ts';

type Teams = readonly DeployInfo[];

/** Only trained heroes: the veteran needs his untrained ones for converting. */
const VETERAN_TEAMS = ['1:206#3:302', '1:105#3:205#5:102', '1:301#3:304#5:202#7:106#9:401'] as const;
export const throneTeams = (player: Player): DeployInfo[] => firstTeams(player, VETERAN_TEAMS);

type SizeName = 'two' | 'three' | 'five';
type TeamFields = Record<`${SizeName}FormationId`, number> & Record<`${SizeName}FormationMsg`, string>;

/** The records for a request that saves all three. */
export function checkedTeams(player: Player, fields: TeamFields, before: Teams): DeployInfo[] {
  const saved = (['two', 'three', 'five'] as const).map((name, i) => {
    const team = { formationId: fields[`${name}FormationId`], formationMsg: fields[`${name}FormationMsg`] };
    const record = checkedTeam(player, team, before[i]);
    if (readSeats(record.formationMsg).length > TEAM_SIZES[i]!) refuse('上阵人数已满');
    return record;
  });
  const heroIds = saved.flatMap((record) => readSeats(lineupString(record)).map(([, heroId]) => heroId));
  if (new Set(heroIds).size < heroIds.length) refuse('英雄不能重复上阵');
  return saved;
}
export function saveTalismans(player: Player, teams: Teams, { type, saveTalisman }: Talismans) {
  const deployModel = teamOf(teams, type);
  deployModel.saveTalisman = checkedSet(player, saveTalisman);
  return { deployModel };
}
interface Talismans {
  type: number;
  saveTalisman: string;
}
/** `team` is counted from 1. */
export const teamOf = (teams: Teams, team: number): DeployInfo => teams[team - 1] ?? refuse('没有这支队伍');

/** The server names the teams by their sizes when they are saved, and by their numbers otherwise. */
export const asSaved = ([two, three, five]: Teams) => ({
  deployModelTwo: two!,
  deployModelThree: three!,
  deployModelFive: five!,
});
export const asTold = ([one, two, three]: Teams) =>
  one?.formationMsg ? { deployModel1: one, deployModel2: two!, deployModel3: three! } : {};

const heroesOf = (player: Player, teams: Teams, team: number) => heroesIn(player, teams[team - 1]);
export const powerOfTeams = (player: Player, teams: Teams): number =>
  [1, 2, 3].flatMap((team) => heroesOf(player, teams, team)).reduce((sum, hero) => sum + powerOfHero(player, hero), 0);

/** Anybody's team as others see it; `teams` are the player's own. */
export function shownTeam(player: Player, teams: Teams, userId: number, team: number): ThroneTargetInfo {
  const size = TEAM_SIZES[team - 1]!;
  const other = otherOf(userId);
  // Here the third team is the strongest, but for `shownTeamOf` it is the first.
  if (other) return shownTeamOf(other, 4 - team, size);
  const heroes = heroesOf(player, teams, team);
  return {
    fightNum: heroes.reduce((sum, hero) => sum + powerOfHero(player, hero), 0),
    list: heroes.map(shownHero),
  };
}

/** The player's own heroes for a fight whose sides the server sends. The client adds his lead. */
export const ownTeamInFight = (player: Player, teams: Teams, team: number) =>
  ownFighters(player, heroesOf(player, teams, team));
/** Anybody's side in a fight, with his lead. */
export function sideOf(player: Player, teams: Teams, userId: number, team: number, camp: Camp): Side {
  const other = otherOf(userId);
  if (other) return { userId, fighters: oneOfThreeInFight(other, 4 - team, camp, TEAM_SIZES[team - 1]) };
  return { userId, fighters: withLead(player, ownTeamInFight(player, teams, team), camp, teams[team - 1]) };
}
