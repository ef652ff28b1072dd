/** The ranked league: the player and six of the crowd. The results follow from the clock, the same in every week. */
import { weekday } from '../../../src/core/calendar.ts';
import {
  getLS,
  isFought,
  MATCHES,
  matchResult,
  opponentIn,
  type Slot,
  zoneOf,
} from '../../../src/game/arena/league/schedule.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { startOfWeek } from '../../../src/game/common/phases.ts';
import { leagueTalismans, lineupString } from '../../../src/game/lineup/record.ts';
import {
  answer,
  atFirst,
  crowd,
  DAY,
  grant,
  otherOf,
  type Pictures,
  type Player,
  part,
  type Rows,
  refuse,
  rowsOf,
  weekly,
} from '../../area.ts';
import { winnerOf } from '../common/knockout.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { saveTalismans } from '../lead/actor.ts';
import { lineups, mainLineup, noLineup, saveLineup } from '../lineup/lineups.ts';
import { role } from '../player/role.ts';
import { everySunday, mailAward } from '../social/mail.ts';
import { powerOfPlayer, stagedFight } from './arena.ts';
import { looksOf } from './gear.ts';

const SIGN_UP = 21301;
const SAVE_LINEUP = 21302;
const SAVE_TALISMANS = 21303;
const GET_FIGHTS = 21304;
const GET_AWARD = 21305;
const GET_RANK = 21306;
const GET_MSG = 21308;
const GET_INFO = 21309;

/**
 * PAIWEILS is the key under which the league line-up is stored, saved and staged; HEROFJPWLS
 * labels the same line-up for guardLineUps.
 */
const { PAIWEILS, HEROFJPWLS } = HeroDmblCMD;
const { win, loss, draw } = matchResult;
const MONDAY = 1;
const APPLICANTS = 136;
/** The player's place among the members of his group, from 0. */
const OWN_SEAT = 4;
/**
 * The order counts: index plus one is the division number in the rows, the emblem paths and the
 * career, so an entry put in the middle renumbers those after it.
 */
const DIVISIONS = [
  ['黑铁', 'medal:steel'],
  ['青铜', 'medal:jade'],
  ['白银', 'checked-shield:steel'],
  ['黄金', 'medal:gold'],
  ['钻石', 'checked-shield:blue'],
  ['王者', 'crown:gold'],
] as const;
const BANDS = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 6],
  [7, 10],
] as const;
const emblemPath = (type: number): string => `RankMatch/division${type}.png`;

/**
 * A middle division promotes 3 and drops 4, together the seven members of a group. The highest
 * promotes nobody and the lowest drops nobody, by a count of 0; moveOn hands these rows to zoneOf.
 */
export const rows: Rows = {
  tipsConfig: [{ id: 113, text: '每周一才能报名' }],
  gainWayConfig: [
    { id: 2401, text: '段位赛', icon: emblemPath(4), recommend: 1, skipId: 2401, systemOpenId: 28, showAward: '0' },
  ],
  rankingPromotionConfig: DIVISIONS.map(([name], i) => ({
    id: i + 1,
    name,
    type: i + 1,
    image: emblemPath(i + 1),
    promotionNum: i < DIVISIONS.length - 1 ? 3 : 0,
    dropNum: i > 0 ? 4 : 0,
  })),
  rankingRankConfig: DIVISIONS.flatMap((_, i) =>
    BANDS.map(([start, end], band) => {
      // For the third division (i = 2) and rank 5 (band = 3) this gives 4 × 2 = 8, hence the award
      // 17:1:400#1:1:80#2:1:40000 under id 24.
      const worth = (i + 2) * (BANDS.length - band);
      return {
        id: 10 * i + band + 1,
        type: i + 1,
        start,
        end,
        award: `17:1:${50 * worth}#1:1:${10 * worth}#2:1:${5000 * worth}`,
      };
    }),
  ),
  rankingIntegralConfig: [
    { id: 1, winType: win, integral: 3, award: '17:1:30#2:1:6000' },
    { id: 2, winType: loss, integral: 0, award: '17:1:10#2:1:2000' },
    { id: 3, winType: draw, integral: 1, award: '17:1:20#2:1:4000' },
  ],
};

export const pictures: Pictures = {
  ...Object.fromEntries(
    DIVISIONS.map(([, sign], i) => [emblemPath(i + 1), { kind: 'sign', sign, width: 240, height: 240 }]),
  ),
  'RankMatch/draw.png': { kind: 'blueSeal', word: '平' },
};

const leagueWeek = weekly('leagueWeek', () => ({ isSigned: false, claimed: [] as number[] }));

const nowOf = ({ now }: Player): Slot => ({ day: weekday(now), h: new Date(now).getHours() });
/** The player's divisions, each with the time from which on he is in it. */
const career = part('leagueCareer', ({ isVeteran }) => ({ divisions: [{ from: 0, division: isVeteran ? 3 : 1 }] }));
/**
 * The first entry starts at time 0, so one is found. A move entered on Sunday begins on Tuesday
 * and is passed over until then.
 */
export const divisionOf = (player: Player): number =>
  career(player).divisions.findLast(({ from }) => from <= player.now)!.division;
/** Above the lowest division, the server signs up a player who hasn't done so by the end of Monday. */
const isSigned = (player: Player): boolean =>
  leagueWeek(player).isSigned || (divisionOf(player) > 1 && nowOf(player).day !== MONDAY);

/**
 * An empty group leaves matchesOf and standingsOf empty too. Otherwise six neighbours from the
 * crowd surround the player: places 33 to 36 before him, 37 and 38 after him, or 7 to 10, 11 and
 * 12 for a veteran. powerIn borrows from seat 1 or from the last seat, so OWN_SEAT must be neither
 * of these.
 */
function groupOf(player: Player): number[] {
  if (!isSigned(player) || nowOf(player).day === MONDAY) return [];
  const first = player.isVeteran ? 7 : 33;
  const others = crowd.slice(first, first + 6).map(({ userId }) => userId);
  return others.toSpliced(OWN_SEAT, 0, player.userId);
}

/** The player gets the power of one of the others. With his own, past results would change as he grows. */
const powerIn = (player: Player, userId: number): number =>
  (otherOf(userId) ?? otherOf(groupOf(player).at(player.isVeteran ? 1 : -1)!)!).power;

/** A member's fought matches. A bye is a win. */
function matchesOf(player: Player, userId: number) {
  // An empty group filters out every match, so opponentIn isn't asked about a group without
  // members.
  const group = groupOf(player);
  return MATCHES.filter((match) => group.length && isFought(match, nowOf(player))).map((match) => {
    const [ls, rivalId] = [getLS(match), opponentIn(group, userId, match)];
    return { ls, rivalId, day: match.day, wfp: rivalId ? resultOf(player, ls, userId, rivalId) : win };
  });
}

/**
 * The draw test gives the same with the two ids swapped, so both members agree on it. Match 3
 * between 101 and 103 gives 21 + 204 = 225, which 5 divides: a draw, unless the player is one of
 * them.
 */
function resultOf(player: Player, ls: number, userId: number, rivalId: number): number {
  // Only others draw: the player can replay his own matches, and a replay has a winner.
  if ((ls * 7 + userId + rivalId) % 5 === 0 && otherOf(userId) && otherOf(rivalId)) return draw;
  const powers = [[powerIn(player, userId), powerIn(player, rivalId)]] as const;
  return winnerOf(userId, rivalId, powers, `league ${ls}`) === userId ? win : loss;
}

/**
 * Win, loss and draw each have a row, so one is found. The standings use its integral, GET_AWARD
 * its award.
 */
const prizeOf = (result: number) => rowsOf('rankingIntegralConfig').find(({ winType }) => winType === result)!;

/**
 * For the player himself otherOf finds nobody, and the fields fall back on his role. The fightNum
 * shown is his real power, although his results are reckoned with the one that powerIn borrows.
 */
function memberOf(player: Player, userId: number) {
  const other = otherOf(userId);
  const { petName, sexId, dressFashion, userLv } = role(player);
  const count = (result: number) => matchesOf(player, userId).filter(({ wfp }) => wfp === result).length;
  return {
    userId,
    serverId: player.server + (other?.serversOn ?? 0),
    petName: other?.name ?? petName,
    sexId: other?.sexId ?? sexId,
    lv: other?.level ?? userLv,
    protagonistFashion: other?.fashion ?? dressFashion,
    fightNum: other?.power ?? powerOfPlayer(player),
    ...(other && looksOf(other)),
    win: count(win),
    fail: count(loss),
    dogfall: count(draw),
  };
}

// An empty text stands for the talismans of the main line-up, and "0" for an empty set.
atFirst((player) => {
  // lineupOf relies on this entry being there.
  lineups(player)[PAIWEILS] = { ...noLineup(), saveTalisman: '' };
});
const lineupOf = (player: Player) => lineups(player)[PAIWEILS]!;

answer(GET_MSG, (_, player) => ({
  userRankingDw: divisionOf(player),
  rankingApplySign: isSigned(player),
  applyNum: APPLICANTS + Number(isSigned(player)),
  deployModel: lineupOf(player),
}));

answer(SIGN_UP, (_, player) => {
  // On Monday isSigned goes by the stored flag alone, so a player of a higher division can sign up
  // by hand as well.
  if (nowOf(player).day !== MONDAY || isSigned(player)) refuse('现在不能报名');
  leagueWeek(player).isSigned = true;
  const lineup = lineupOf(player);
  // A league line-up without a formation starts from the main one, written into the stored object.
  // The last argument keeps the league's own talismans over those of the main line-up.
  if (!lineup.formationMsg) Object.assign(lineup, mainLineup(player), { saveTalisman: lineup.saveTalisman });
  return { deployModel: lineup };
});

answer(SAVE_LINEUP, (team, player) => ({ deployModel: saveLineup(player, PAIWEILS, team) }));
answer(SAVE_TALISMANS, ({ saveTalisman }, player) => saveTalismans(player, PAIWEILS, saveTalisman));
guardLineUps((player) => ({ [HEROFJPWLS]: lineupString(lineupOf(player)) }));

answer(GET_INFO, (_, player) => {
  const teamUser = groupOf(player);
  // teamNum becomes 0 for an empty group, because && then returns the length itself.
  return {
    teamNum: teamUser.length && 4,
    teamUser,
    teamUserCyMsg: teamUser.map((id) => memberOf(player, id)),
    userFightMap: matchesOf(player, player.userId).map(({ ls, wfp }) => ({ ls, wfp })),
    getAwardMsg: leagueWeek(player).claimed,
  };
});

/**
 * Points are summed afresh at each call: two wins and a draw make 3 + 3 + 1 = 7. The sort is
 * stable, so members level on points keep their order in the group and still get different ranks:
 * 7, 7, 4 become 1, 2, 3.
 */
const standingsOf = (player: Player) =>
  groupOf(player)
    .map((userId) => {
      const integeral = matchesOf(player, userId).reduce((sum, it) => sum + prizeOf(it.wfp).integral, 0);
      return { userId, integeral };
    })
    .sort((a, b) => b.integeral - a.integeral)
    .map((row, i) => ({ ...row, rankNum: i + 1 }));
answer(GET_RANK, (_, player) => ({
  list: standingsOf(player).map(({ userId, ...row }) => {
    const { serverId, petName: name } = memberOf(player, userId);
    return { ...row, serverId, name };
  }),
}));
mailAward('段位赛赛季排名', everySunday, (player) => {
  const rank = standingsOf(player).find(({ userId }) => userId === player.userId)?.rankNum;
  // Whoever is in no group has no rank, so he gets no award and doesn't move.
  if (!rank) return undefined;
  const division = divisionOf(player);
  // The award is for the division just played, which is read before the move. Each call can add
  // another move, so this callback counts on running once a week.
  moveOn(player, rank);
  const bands = rowsOf('rankingRankConfig').filter(({ type }) => type === division);
  // Rank 5 falls into the band from 4 to 6. In the second division that is worth 3 × 2 = 6, so the
  // award is 17:1:300#1:1:60#2:1:30000.
  return [bands.find(({ start, end }) => start <= rank && rank <= end)?.award, rank];
});
/** The player rises or falls on Tuesday, if his rank says so. On Monday he still reads in which division he was. */
function moveOn(player: Player, rank: number): void {
  const { divisions } = career(player);
  const { division } = divisions.at(-1)!;
  // Called on a Sunday, this looks a day ahead to Monday, takes the start of that week and adds a
  // day. Without the first DAY it would give the Tuesday already past.
  const from = startOfWeek(player.now + DAY) + DAY;
  const zone = zoneOf(
    rank,
    rowsOf('rankingPromotionConfig').find(({ type }) => type === division),
  );
  // Any zone other than 'stay' and 'promotion' is a fall by one. 'stay' needs no entry, because
  // the last one goes on applying.
  if (zone !== 'stay') divisions.push({ from, division: division + (zone === 'promotion' ? 1 : -1) });
}

answer(GET_AWARD, ({ ls }, player) => {
  const { claimed } = leagueWeek(player);
  // matchesOf holds fought matches only, so one still to come isn't found and is refused. A bye is
  // found and pays like a win.
  const match = matchesOf(player, player.userId).find((it) => it.ls === ls) ?? refuse('比赛尚未开始');
  if (claimed.includes(ls)) refuse('奖励已领取');
  claimed.push(ls);
  return { award: grant(player, prizeOf(match.wfp).award) };
});

answer(GET_FIGHTS, ({ daysAgo }, player) => {
  const returnList = matchesOf(player, player.userId).flatMap(({ ls, day, rivalId, wfp }) => {
    // On day 4 with daysAgo 1, the matches of day 3 are kept. A bye has no rival and so no fight
    // to show.
    if (!rivalId || day !== nowOf(player).day - daysAgo) return [];
    // The player has no draws, so anything but a win is a loss here. He attacks in the matches
    // with an odd number.
    const outcome = { rivalId, isAttack: ls % 2 === 1, isWin: wfp === win, seed: ls };
    return stagedFight(player, PAIWEILS, outcome, leagueTalismans(lineupOf(player))) ?? [];
  });
  return { returnList };
});
