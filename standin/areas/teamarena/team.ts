/** The season of the team arena, the player's team, and the ranking of all teams. */

import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { startOfWeek } from '../../../src/game/common/phases.ts';
import { CAPTAIN } from '../../../src/game/common/playerTeam.ts';
import { lineupString } from '../../../src/game/lineup/record.ts';
import { isLast3Days, period, periodAt } from '../../../src/game/teamarena/season.ts';
import { danOf } from '../../../src/game/teamarena/team/dans.ts';
import {
  answer,
  atLogin,
  book,
  DAY,
  entrants,
  HOUR,
  type Other,
  otherOf,
  type Player,
  part,
  refuse,
  rowOf,
  rowsOf,
  setting,
  startOfDay,
} from '../../area.ts';
import type { Reported } from '../battle/fights.ts';
import { claim, sell } from '../common/deals.ts';
import { mates, type Trio, teamMembers, trios } from '../common/faces.ts';
import { pageOf } from '../common/ranking.ts';
import { checkName, checkWords } from '../common/typed.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { saveTalismans } from '../lead/actor.ts';
import { lineups, noLineup } from '../lineup/lineups.ts';
import { everyNight, mailAward } from '../social/mail.ts';

const INFO = 33610;
const BUY = 33611;
const CREATE = 33612;
const TEAMTIAOZHENG = 33613;
const SAVE_TALISMANS = 33615;
const CLAIM = 33616;
const RANK = 33628;
const SEND = 33630;

const SEASON = 21 * DAY;
/** The type of the awards that a season's end brings. */
const SEASON_AWARD = 2;

/** The teams that take part. Some have only two members; the third of their trio helps them out in matches. */
export const teams = trios.slice(0, 24);
const isFull = (trio: Trio): boolean => teams.indexOf(trio) < 8 || teams.indexOf(trio) % 2 === 0;
export const membersOf = (trio: Trio): readonly Other[] => (isFull(trio) ? trio.members : trio.members.slice(0, 2));
const taken = new Set([...mates, ...teams.flatMap(membersOf)]);
/** Players without a team, the strongest first. */
export const loners = entrants.filter((it) => !taken.has(it));
const APPLICANT = loners[16]!;
/** The veteran's team-mate, and the player who helps the two out in matches. */
export const [MATE, HELPER] = [mates[0]!, mates[1]!];

export interface OwnTeam {
  name: string;
  captain: number;
  /** In the order in which they fight. */
  members: number[];
  points: number;
  /** Every member may start a match, and not only the captain. */
  isOpen: boolean;
}

export interface Fought {
  time: number;
  rivalId: string;
  /** Who has fought for the player's team in each of the three fights. */
  own: number[];
  wins: boolean[];
  /** Absent for matches from the time before the player came. */
  fights?: Reported[];
  /** What the points changed by. */
  change: number;
}
interface Match {
  rivalId: string;
  own: number[];
  wins: boolean[];
  fights: Reported[];
  /** The fight that is being fought; 0: none. */
  fight: number;
  /** The player has seen the opponent since his last login, so a further request asks for another one. */
  isSeen?: boolean;
}

export const teamArena = part('teamArena', (player) => {
  const { isVeteran } = player;
  const team: OwnTeam = {
    name: '云上客',
    captain: player.userId,
    members: [player.userId, MATE.userId],
    points: 1320,
    isOpen: false,
  };
  return {
    /** The first season is in its second week when the player comes. */
    since: startOfWeek(player.now) - 7 * DAY,
    season: 0,
    /** The season of which the client knows. */
    told: 0,
    team: (isVeteran ? team : undefined) as OwnTeam | undefined,
    /** Challenges left and bought on the match day `day`. */
    left: 0,
    bought: 0,
    day: 0,
    started: isVeteran ? 4 : 0,
    claimed: isVeteran ? [101, 102] : ([] as number[]),
    /** Teams that invite the player, and players who apply to his. */
    invitations: isVeteran ? ['trio20'] : ([] as string[]),
    applications: isVeteran ? [APPLICANT.userId] : ([] as number[]),
    match: undefined as Match | undefined,
    // The stronger has won each fight.
    fought: (isVeteran ? [4, 0, 17] : []).map((place, i): Fought => {
      const wins = [
        [false, true, true],
        [false, false],
        [true, true],
      ][i]!;
      const own = [player.userId, MATE.userId, HELPER.userId];
      return {
        time: player.now - (2 * i + 1) * DAY - i * HOUR,
        rivalId: teams[place]!.id,
        own,
        wins,
        change: i === 1 ? -15 : 30,
      };
    }),
  };
});

const numberOf = (player: Player): number => Math.floor((player.now - teamArena(player).since) / SEASON);
/** The state, whose points, awards and matches begin anew with each season. */
export function seasonOf(player: Player) {
  const state = teamArena(player);
  const season = numberOf(player);
  if (season > state.season) {
    Object.assign(state, { season, started: 0, claimed: [], fought: [], match: undefined });
    if (state.team) state.team.points = newPoints();
  }
  return state;
}
const newPoints = (): number => Number(setting('team_arena_set_up'));
/** When the season began. Unlike `seasonOf`, this begins no new one, so it also serves for times that are to come. */
const startOf = (player: Player): number => teamArena(player).since + numberOf(player) * SEASON;
const endOf = (player: Player): number => startOf(player) + SEASON;
mailAward(
  '组队竞技赛季',
  (day, player) => (day === startOfDay(endOf(player) - 1) ? everyNight(day) : []),
  (player) => {
    const { team } = seasonOf(player);
    const dan = team && danOf(team.points, rowsOf('teamArenaDanConfig'));
    const row = rowsOf('teamArenaAwardConfig').find((it) => it.type === SEASON_AWARD && it.dan === dan?.id);
    return [row?.award, dan?.name];
  },
);
export const isMatchDay = (player: Player): boolean => periodAt(startOf(player), player.now) === period.match;
export function refuseLately(player: Player): void {
  if (isLast3Days(endOf(player), player.now)) refuse('赛季最后三天不能变更队伍');
}

/** The day's challenges, which only match days renew. */
export function triesOf(player: Player) {
  const state = seasonOf(player);
  const day = startOfDay(player.now);
  if (state.day !== day && isMatchDay(player))
    Object.assign(state, { day, left: Number(setting('team_arena_free_num')), bought: 0 });
  return state;
}

// ---- the player's team

export const ownTeam = (player: Player): OwnTeam => seasonOf(player).team ?? refuse('你还没有队伍');
export function captainsTeam(player: Player): OwnTeam {
  const team = ownTeam(player);
  if (team.captain !== player.userId) refuse('只有队长可以操作');
  return team;
}

const recordOf = ({ name: teamName, members, points: integral, isOpen }: OwnTeam) => ({
  teamName,
  member: members.join('#'),
  jurisdiction: isOpen ? 2 : 1,
  integral,
});
export const teamRecord = (player: Player) => recordOf(ownTeam(player));

const byCaptain = ({ captain, members }: OwnTeam): number[] => [captain, ...members.filter((it) => it !== captain)];
const cardsOf = (player: Player, team: OwnTeam) => teamMembers(player, byCaptain(team));

export const teamLineupOf = (player: Player) => lineups(player)[HeroDmblCMD.HEROFJZDJJC];

function seasonMap(player: Player) {
  const state = seasonOf(player);
  state.told = state.season;
  return [
    { key: '1', value: String(startOf(player)) },
    { key: '2', value: String(endOf(player)) },
  ];
}

atLogin(1000319, (player) => {
  const { claimed, started, team, match } = seasonOf(player);
  const deployModel = teamLineupOf(player);
  if (match) match.isSeen = false;
  return {
    awardMsg: claimed.join('#'),
    fightCount: started,
    teamArenaPeriod: seasonMap(player),
    isCan: Number(match !== undefined),
    ...(team && {
      duty: Number(team.captain === player.userId),
      team: recordOf(team),
      teamMember: cardsOf(player, team),
    }),
    ...(deployModel && { deployModel }),
  };
});

answer(INFO, (_, player) => {
  const { bought, left, team, started, claimed, match } = triesOf(player);
  return {
    buyCount: bought,
    usableCount: left,
    fightCount: started,
    userRank: rankOf(player),
    awardMsg: claimed.join('#'),
    teamArenaPeriod: seasonMap(player),
    ...(team && {
      userTeam: {
        duty: Number(team.captain === player.userId),
        team: recordOf(team),
        teamMember: cardsOf(player, team),
        isCan: Number(match !== undefined),
      },
    }),
  };
});

answer(BUY, ({ buyNum }, player) => {
  const state = triesOf(player);
  ownTeam(player);
  if (!isMatchDay(player)) refuse('今天没有比赛');
  const ware = { id: 0, award: '', cost: setting('team_arena_buy_cost'), limit: Number(setting('team_arena_buy_max')) };
  const { cost } = sell(player, { 0: state.bought }, ware, buyNum);
  state.bought += buyNum;
  state.left += buyNum;
  return { cost, buyCount: state.bought };
});

function checkTeamName(name: string): void {
  checkName(name);
  if (trios.some((it) => it.name === name)) refuse('队名已被使用');
}
answer(CREATE, ({ teamName: name }, player) => {
  const state = seasonOf(player);
  if (state.team) refuse('你已在队伍中');
  checkTeamName(name);
  state.team = { name, captain: player.userId, members: [player.userId], points: newPoints(), isOpen: false };
  state.invitations = [];
  return { team: recordOf(state.team), duty: CAPTAIN };
});

const changes: Record<number, (player: Player, param: string) => void> = {
  1(player, name) {
    checkTeamName(name);
    captainsTeam(player).name = name;
  },
  2(player, who) {
    captainsTeam(player).isOpen = who === '2';
  },
  3(player) {
    captainsTeam(player);
    if (seasonOf(player).match) refuse('还有比赛未完成');
    loseTeam(player);
  },
  4(player) {
    if (ownTeam(player).captain === player.userId) refuse('队长不能离开队伍');
    loseTeam(player);
  },
  5(player, userId) {
    const team = captainsTeam(player);
    if (Number(userId) === player.userId || !team.members.includes(Number(userId))) refuse('没有这名队员');
    team.members = team.members.filter((it) => it !== Number(userId));
  },
};
const LEAVING = [3, 4, 5];
function loseTeam(player: Player): void {
  Object.assign(seasonOf(player), { team: undefined, match: undefined, applications: [], fought: [] });
}

answer(TEAMTIAOZHENG, ({ type, param }, player) => {
  const team = ownTeam(player);
  if (LEAVING.includes(type)) refuseLately(player);
  (changes[type] ?? refuse('操作有误'))(player, param);
  return { team: recordOf(team) };
});

answer(SAVE_TALISMANS, ({ saveTalisman }, player) => saveTalismans(player, HeroDmblCMD.HEROFJZDJJC, saveTalisman));
guardLineUps((player) => ({ [HeroDmblCMD.HEROFJZDJJC]: lineupString(teamLineupOf(player) ?? noLineup()) }));

answer(CLAIM, ({ id }, player) => {
  const { claimed, team, started } = seasonOf(player);
  const row = rowOf('teamArenaAwardConfig', id);
  const dan = rowsOf('teamArenaDanConfig').find((it) => it.id === row?.dan);
  const isReached = team !== undefined && dan !== undefined && team.points >= dan.exp && started >= (row?.num ?? 0);
  return { award: claim(player, claimed, row?.type === 1 ? row : undefined, isReached), awardMsg: claimed.join('#') };
});

// ---- all teams

export const pointsOf = (trio: Trio): number => 2260 - 52 * teams.indexOf(trio);

/** All teams, the player's among them, the best first. */
export function rankedTeams(player: Player) {
  const { team } = seasonOf(player);
  const own = team && [{ id: 'own', name: team.name, points: team.points, members: cardsOf(player, team) }];
  const others = teams.map((it) => ({
    id: it.id,
    name: it.name,
    points: pointsOf(it),
    members: cardsOfTrio(player, it),
  }));
  return [...others, ...(own ?? [])]
    .sort((one, next) => next.points - one.points)
    .map(({ id: teamId, name: teamName, points: integral, members: list1 }, i) => ({
      teamId,
      teamName,
      integral,
      list1,
      rank: i + 1,
    }));
}
export const cardsOfTrio = (player: Player, trio: Trio, members = membersOf(trio)) =>
  teamMembers(
    player,
    members.map(({ userId }) => userId),
  );
export const rankOf = (player: Player): number => rankedTeams(player).find(({ teamId }) => teamId === 'own')?.rank ?? 0;

answer(RANK, ({ page }, player) => ({
  userRankMsg: pageOf(player, rankedTeams(player), page),
  userRank: rankOf(player),
}));

// ---- the chat

answer(SEND, ({ text }, player) => {
  const { members } = ownTeam(player);
  checkWords(text.split(':')[6] ?? '');
  player.pushAfter(33629, { text });
  const mate = otherOf(members.find((it) => it !== player.userId) ?? 0);
  if (mate) {
    const { userId, name, sexId, fashion, headFrame } = mate;
    player.pushAfter(33629, { text: [userId, name, sexId, fashion, headFrame, 1, '收到，一起上！', 0].join(':') });
  }
  return {};
});

// The client hears of a new season only when it asks. Until then, what it still has of the last one isn't compared.
book('teamArena', (player) => {
  const { team, claimed, started, season, told } = seasonOf(player);
  const { integral = 0, ...record } = team ? recordOf(team) : {};
  const ofSeason = told === season && { integral, claimed, started };
  return { ...record, duty: Number(team?.captain === player.userId), ...ofSeason };
});
