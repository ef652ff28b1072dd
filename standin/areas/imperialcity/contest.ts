/** The week's contest for the imperial city: who holds which place, the fights for them, and what they bring. */

import { weekday } from '../../../src/core/calendar.ts';
import type { Camp } from '../../../src/game/battle/core/vocabulary.ts';
import { KING, type Place } from '../../../src/game2/imperialcity/places.ts';
import { seasonAt } from '../../../src/game2/imperialcity/season.ts';
import { setType } from '../../../src/game2/imperialcity/teams.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  type Counts,
  crowd,
  daily,
  grant,
  HOUR,
  onTime,
  otherOf,
  type Player,
  part,
  refuse,
  rowOf,
  rowsOf,
  setting,
  weekly,
} from '../../area.ts';
import { oneOfThreeInFight, shownTeamOf } from '../arena/gear.ts';
import { type Fighter, type Reported, type Side, stagedBetween } from '../battle/fights.ts';
import { npcFighters } from '../battle/foes.ts';
import { hasLevelFor } from '../city/features.ts';
import { claim, sell } from '../common/deals.ts';
import { faceOf } from '../common/faces.ts';
import { fightNames } from '../common/fightNames.ts';
import { withLead } from '../lead/fielded.ts';
import { mailAward } from '../social/mail.ts';
import { asTold, attackers, cityTeams, countLoans } from './teams.ts';

/**
 * Keeps the weekly contest for the places of the imperial city. LAQU_FIGHTMSG checks and opens a
 * challenge, then FIGHT is called once for each team until the place is won or lost, which writes
 * a report and may end in `occupy`. The weekly `contest` holds conquests and claimed chests, the
 * daily `today` the challenges left, and `past` the open challenge and the reports. A place is
 * held by the player, by somebody from the crowd or by its guards alone, and `holderOf` decides
 * between the latter two for all requests.
 */
const CITY = 33840;
const REPORTS = 33843;
const RANK = 33844;
const VIDEOS = 33845;
const LAQU_FIGHTMSG = 33846;
const FIGHT = 33847;
const REPLAY = 33848;
const BUY = 33854;
const CLAIM = 33855;
const TARGET_TEAMS = 33856;

const FEATURE = 54;
const KEPT_REPORTS = 20;
/** So many victories win a place, whether two or three teams fight for it. */
const NEEDED = 2;
/**
 * Chests of this type look at how many places were taken, others at one particular place.
 */
const HONOUR = 1;
/** Thursday: after it nobody can be challenged until Monday. */
const LAST_DAY = 4;

/**
 * One finished challenge. Places are named in two ways: `placeId` is the `suitId`, while a
 * negative `rivalId` is built from the row's `id`.
 */
interface Fought {
  time: number;
  /** A player, or minus the id of the place's row. */
  rivalId: number;
  placeId: number;
  /**
   * One entry for each fight that took place, in the order of the teams. A challenge decided early
   * has fewer entries than there are teams.
   */
  wins: boolean[];
  /** Absent for challenges from the time before the player came. */
  fights?: Reported[];
}

export const contest = weekly('imperialCity', (player) => {
  const hasFought = player.isMidway && hasLevelFor(player, FEATURE);
  return {
    thisCity: hasFought ? 3 : 0,
    /** The places that the player has taken, by their `suitId`. */
    taken: hasFought ? [11, 23, 31, 33] : ([] as number[]),
    place: hasFought ? 31 : 0,
    honours: hasFought ? [1] : ([] as number[]),
    treasures: hasFought ? [102] : ([] as number[]),
  };
});
/**
 * `number` is what is left of today's challenges, and `bought` counts purchases under the ware's
 * id.
 */
const today = daily('imperialToday', () => ({ number: Number(setting('hczb_num')), bought: {} as Counts }));
export const past = part('imperialPast', () => ({
  /** A test may set it: then the reply about a city tells nothing of the player himself. */
  isTerse: false,
  challenge: undefined as { placeId: number; wins: boolean[]; fights: Reported[] } | undefined,
  reports: undefined as Fought[] | undefined,
}));
/**
 * Key 0 is the id of the single ware that BUY sells.
 */
const buysOf = (player: Player): number => today(player).bought[0] ?? 0;

atFirst((player) => {
  if (player.isVeteran) grant(player, '60:1:800');
});

// ---- places and who holds them

const placeOf = (placeId: number): Place =>
  rowsOf('hczbSuitConfig').find(({ suitId }) => suitId === placeId) ?? refuse('没有这处关隘');

/** The rank in the crowd of a place's holder: from the middle in the first city to the best in the last, each once. */
const rivalAt = (id: number): number => 33 - id + Math.floor(id / 3);
/** The other player who holds a place: the higher it is, the stronger. One of three places has only its guards. */
function holderOf(player: Player, { suitId, id }: Place) {
  // Places that the player has taken this week fall to their guards, even after he has moved on to
  // another.
  if (contest(player).place === suitId || contest(player).taken.includes(suitId)) return undefined;
  if (suitId === KING.seat) return crowd[0];
  // With every third place left to guards, the others use up the ranks without gaps: ids 4, 5 and
  // 7 give ranks 30, 29 and 28.
  return id % 3 === 0 ? undefined : crowd[rivalAt(id)];
}
/** Whether the holder of a place hides his second team. */
const hidesTeam = ({ suitId }: Place): boolean => suitId % 10 === 2;

function shownHolder(player: Player, userId: number, { suitId }: Place) {
  const { name, sexId, fashion, frameId, power, server, mountId, mountStage } = faceOf(player, userId);
  const looks = { name, sexId, fashion, frameId, mountId, mount_stage: mountStage };
  return { userId, ...looks, serverId: server, fightNum: power, rankData: suitId };
}
/**
 * Places with guards alone are dropped, so the result may be shorter than `places`. The player
 * appears at his current place and not at those that he took earlier.
 */
function holdersOf(player: Player, places: readonly Place[]) {
  return places.flatMap((place) => {
    const userId = contest(player).place === place.suitId ? player.userId : holderOf(player, place)?.userId;
    return userId ? [shownHolder(player, userId, place)] : [];
  });
}
const inCity = (cityId: number): Place[] => rowsOf('hczbSuitConfig').filter(({ city }) => city === cityId);

function standingOf(player: Player) {
  const { thisCity, taken, place, honours, treasures } = contest(player);
  return {
    thisCity,
    number: today(player).number,
    buyCount: buysOf(player),
    gloryAward: honours.join('#'),
    occupyCity: taken.map(String),
    treasureAward: treasures.join('#'),
    cityPlace: taken.map(String),
    userCityPlace: place ? String(place) : '',
  };
}
/**
 * An empty object when nobody holds the throne, so that the field is absent from the reply.
 */
const kingOf = (player: Player) => {
  const [gloryKing] = holdersOf(player, inCity(KING.city));
  return gloryKing ? { gloryKing } : {};
};

atLogin(1000100, (player) => ({
  ...standingOf(player),
  ...kingOf(player),
  ...asTold(cityTeams(player).sets[setType.attack]),
  borrow: cityTeams(player).borrow,
  teamNum: cityTeams(player).teamNum,
}));
/** The awards of the city in which the player holds a place. */
function cityAwards(player: Player) {
  // Undefined without a place; the mails below then get undefined instead of an award and a name.
  const { place } = contest(player);
  return place ? rowsOf('hczbRankConfig').find(({ cityId }) => cityId === placeOf(place).city) : undefined;
}
mailAward(
  '皇城争霸每日',
  (day) => [day + 22 * HOUR],
  (player) => [cityAwards(player)?.dayAward, cityAwards(player)?.name],
);
// The same hour as the daily award, but the list of times is empty on days other than Thursday.
mailAward(
  '皇城争霸赛季',
  (day) => (weekday(day) === LAST_DAY ? [day + 22 * HOUR] : []),
  (player) => [cityAwards(player)?.award, cityAwards(player)?.name],
);
// With the week, the player's own reign ends too.
onTime(1000344, (day) => (weekday(day) === 1 ? [day] : []), kingOf);
answer(CITY, ({ cityId }, player) => ({
  infoShwo: holdersOf(player, inCity(cityId)),
  ...(!past(player).isTerse && { standing: standingOf(player) }),
}));
answer(RANK, (_, player) => {
  const { place } = contest(player);
  // The table is read backwards, so its last place ranks first. Ranks are given after places
  // without a holder have been dropped, so they have no gaps.
  const rankMsg = holdersOf(player, rowsOf('hczbSuitConfig').toReversed()).map((row, i) => ({ ...row, rank: i + 1 }));
  // 0 means that the player holds no place.
  const userRank = rankMsg.find(({ userId }) => userId === player.userId)?.rank ?? 0;
  return { rankMsg, userRank, cityId: place ? placeOf(place).city : 0, placeId: place };
});

// ---- what places bring

answer(BUY, ({ num }, player) => {
  // The ware has no award of its own, because what is bought is added to `number` below. Price and
  // daily limit come from the settings.
  const ware = { id: 0, award: '', cost: setting('hczb_buy_cost'), limit: Number(setting('hczb_buy_num')) };
  const { cost } = sell(player, today(player).bought, ware, num);
  // Stands after `sell`, so a purchase that is refused there adds no challenges.
  today(player).number += num;
  return { cost, number: today(player).number, buyCount: buysOf(player) };
});
answer(CLAIM, ({ awardId }, player) => {
  const { taken, honours, treasures } = contest(player);
  const row = rowOf('hczbAwardConfig', awardId) ?? refuse('没有这个宝箱');
  // For an honour chest `cityId` is a number of places, for a treasure the place itself. With 11,
  // 23, 31 and 33 taken, an honour chest that asks for 4 is reached and one that asks for 5 isn't,
  // and the treasure of 23 is open.
  const isReached = row.type === HONOUR ? taken.length >= row.cityId : taken.includes(row.cityId);
  return { award: claim(player, row.type === HONOUR ? honours : treasures, row, isReached) };
});

// ---- challenges

answer(TARGET_TEAMS, ({ placeId }, player) => {
  const place = placeOf(placeId);
  const other = holderOf(player, place);
  if (!other) return {};
  // The number of the hidden team, or 0. It affects places whose `suitId` ends in 2, such as 32.
  const conceal = hidesTeam(place) ? 2 : 0;
  const targetTeam2 = conceal ? undefined : shownTeamOf(other, 2);
  return {
    targetTeam1: shownTeamOf(other, 1),
    ...(targetTeam2 && { targetTeam2 }),
    targetTeam3: shownTeamOf(other, 3),
    conceal,
  };
});

/**
 * The team that defends in the fight with this number: the holder's if there is one, otherwise the
 * guards'.
 */
function defenders(player: Player, place: Place, team: number, camp: Camp = 1): Side {
  const other = holderOf(player, place);
  if (other) return { userId: other.userId, fighters: oneOfThreeInFight(other, team, camp) };
  return guardsOf(place, team);
}
function guardsOf(place: Place, team: number): Side {
  // Teams count from 1, so team 2 takes `npc2`.
  const npc = [place.npc, place.npc2, place.npc3][team - 1] ?? '';
  // The negative id marks guards. `recorded` and the reports recognise them by the sign and find
  // the row again by turning it round.
  return { userId: -place.id, fighters: npcFighters(npc, (id) => rowOf('hczbNpcConfig', id)) };
}
function sidesOf(player: Player, place: Place, team: number) {
  const fightHero = attackers(player, team);
  const other = holderOf(player, place);
  // Against guards the reply holds just the player's own team, without any fighters for the other
  // side.
  if (!other) return { fightHero };
  const { userId, name, sexId, server, fashion, frameId, mountId, power } = faceOf(player, other.userId);
  const targetShowMsg = [userId, name, sexId, server, fashion, 0, frameId, mountId, 0, power].join(':');
  return { fightHero, targetFightHero: [...defenders(player, place, team).fighters], targetShowMsg };
}

answer(LAQU_FIGHTMSG, ({ placeId }, player) => {
  const place = placeOf(placeId);
  const { thisCity, place: own } = contest(player);
  if (seasonAt(player.now).phase === 'closed') refuse('活动未开启');
  // Cities open one after another: with `thisCity` at 3, places of city 4 can be challenged but
  // not those of city 5.
  if (place.city > thisCity + 1) refuse('请先攻占前一座城池');
  if (own === placeId) refuse('您已是此处守将');
  if (today(player).number <= 0) refuse('挑战次数不足');
  const { teamNum } = cityTeams(player);
  // Each team has to be filled beforehand, since the challenge may need all of them.
  for (let team = 1; team <= teamNum; team++) if (!attackers(player, team).length) refuse('请先布置阵容');
  // Replaces a challenge left open. The attempt isn't deducted here but in FIGHT, once the outcome
  // is settled.
  past(player).challenge = { placeId, wins: [], fights: [] };
  // Comes after all checks, so that a refused challenge doesn't count the loans.
  countLoans(player);
  return sidesOf(player, place, 1);
});
answer(FIGHT, ({ winUserId, randomSeed: seed, fightMap }, player) => {
  const { challenge } = past(player);
  if (!challenge) refuse('没有进行中的战斗');
  const place = placeOf(challenge.placeId);
  const { wins, fights } = challenge;
  // The result is pushed first, because `wins.length` is then the number of the team that has just
  // fought, and the next line uses it to find that team.
  wins.push(winUserId === player.userId);
  fights.push({ own: withOwnLead(player, wins.length), seed, fightMap });
  const won = wins.filter(Boolean).length;
  const isVictory = winUserId === player.userId;
  const isTaken = won === NEEDED;
  // Lost as soon as two victories are out of reach. With three teams that takes two defeats (2 > 3
  // - 2), with two teams a single one (1 > 0).
  const isLost = wins.length - won > cityTeams(player).teamNum - NEEDED;
  if (!isTaken && !isLost) return { ...sidesOf(player, place, wins.length + 1), isVictory };
  // The rival has to be read before `occupy`: afterwards the place counts as taken and `holderOf`
  // finds nobody.
  const rivalId = holderOf(player, place)?.userId ?? -place.id;
  const report = { time: player.now, rivalId, placeId: place.suitId, wins, fights };
  // Newest first; the oldest drops out beyond twenty.
  past(player).reports = [report, ...reportsOf(player)].slice(0, KEPT_REPORTS);
  past(player).challenge = undefined;
  today(player).number--;
  if (isTaken) occupy(player, place);
  return { isVictory, UUID: soleOf(report) };
});
function occupy(player: Player, place: Place): void {
  const state = contest(player);
  // Read before the place changes, since leaving the throne has to be announced just like winning
  // it.
  const wasKing = state.place === KING.seat;
  // A place can be won again after the player has moved elsewhere; it then stays in the list once,
  // which keeps the count for honour chests right.
  if (!state.taken.includes(place.suitId)) state.taken.push(place.suitId);
  state.place = place.suitId;
  // Never falls when a place in an earlier city is taken, and stops one short of the king's city.
  // Taking a place in city 2 with `thisCity` at 3 leaves it at 3.
  state.thisCity = Math.max(state.thisCity, Math.min(place.city, KING.city - 1));
  const occupyInfo = shownHolder(player, player.userId, place);
  // `kingOf` is called after the state has changed, so the message tells of the new situation.
  if (wasKing || place.suitId === KING.seat) player.pushAfter(1000344, kingOf(player));
  player.pushAfter(1000377, { occupyInfo });
  player.pushAfter(1000378, { userCityPlace: String(place.suitId) });
}

// ---- reports and recorded fights

/** The veteran has fought before. */
function reportsOf(player: Player): Fought[] {
  const state = past(player);
  const fought = [
    [31, [true, false, true]],
    [42, [true, false, false]],
    [23, [true, true]],
  ] as const;
  // The invented past is made at the first call and then kept, so that its times stay the same and
  // reports can be found again by them.
  state.reports ??= (player.isVeteran ? fought : []).map(([placeId, wins], i) => {
    const { id } = placeOf(placeId);
    // Uses `rivalAt` directly, because `holderOf` returns nobody for places that the player has
    // taken, and the veteran's reports are about such places too.
    const rivalId = id % 3 === 0 ? -id : crowd[rivalAt(id)]!.userId;
    // The reports lie 2, 22 and 42 hours back. Their times have to differ, because `soleOf` makes
    // the key from them.
    return { time: player.now - (20 * i + 2) * HOUR, rivalId, placeId, wins: [...wins] };
  });
  return state.reports;
}
const soleOf = ({ time }: Fought): string => `report ${time}`;

answer(REPORTS, (_, player) => ({
  fightReport: reportsOf(player).map((report) => {
    // The victory is worked out from the single fights: true, false, true is a victory, and true,
    // false, false a defeat.
    const isVictory = report.wins.filter(Boolean).length >= NEEDED;
    const told = { userId: report.rivalId, sole: soleOf(report), type: 1, time: report.time, isVictory };
    // Guards have no face to look up, so their reports go out without name and looks.
    if (report.rivalId < 0) return told;
    const { name: petName, sexId, frameId, fashion } = faceOf(player, report.rivalId);
    return { ...told, petName, sexId, frameId, fashion };
  }),
}));

/** Of each place there are three recorded victories: that with the least power, the fastest and the latest. */
const KINDS = [2, 3, 4] as const;
/** Whose victory is recorded. The winner with the least power comes from far behind in the crowd. */
const recordHolder = (placeId: number, kind: number) => crowd[[30, 4, 16][kind - 2]! + (placeId % 9)]!;
answer(VIDEOS, ({ placeId }, player) => ({
  allVideo: KINDS.map((type, i) => {
    // For place 31 the remainder by 9 is 4, so kinds 2, 3 and 4 show the players at 34, 8 and 20
    // in the crowd.
    const { userId } = recordHolder(placeId, type);
    const { name: niceName, sexId, fashion, frameId, power: fightNum } = faceOf(player, userId);
    const looks = { userId, niceName, sexId, fashion, frameId, fightNum };
    // The key, such as `31 3`, holds place and kind, which is all that REPLAY needs to rebuild the
    // fight. The times are 21, 14 and 7 hours back, so the latest kind is indeed the most recent.
    return { ...looks, type, bout: 9 + 4 * i, timestamp: player.now - (3 - i) * 7 * HOUR, sole: `${placeId} ${type}` };
  }),
}));

const withOwnLead = (player: Player, team: number): Fighter[] =>
  withLead(player, attackers(player, team), 0, cityTeams(player).sets[setType.attack][team - 1]);

function recorded(
  player: Player,
  one: Side,
  other: Side,
  winUserId: number,
  { seed, fightMap }: Omit<Reported, 'own'>,
) {
  // Guards take the name of their place, found by the row's id, with plain looks.
  const nameOf = ({ userId }: Side) =>
    userId < 0
      ? { userId, name: rowOf('hczbSuitConfig', -userId)?.name ?? '', sexId: 1, fashion: 0 }
      : faceOf(player, userId);
  // When no fight can be staged the reply stays empty, without a `playback`.
  const fight = stagedBetween(one, other, winUserId, seed, fightMap);
  return fight ? { playback: { ...fight, ...fightNames(nameOf(one), nameOf(other), winUserId) } } : {};
}
answer(REPLAY, ({ sole, fight }, player) => {
  // Keys of the player's reports begin with the word `report`, those of recorded victories with a
  // number, so the two can't be confused. A report that is no longer kept finds no place below
  // either and gets an empty reply.
  const report = reportsOf(player).find((it) => soleOf(it) === sole);
  if (!report) {
    const [placeId = 0, kind = 0] = sole.split(' ').map(Number);
    const place = rowsOf('hczbSuitConfig').find(({ suitId }) => suitId === placeId);
    // Recorded victories consist of two fights, the number that wins a place.
    if (!place || fight > NEEDED) return {};
    const other = recordHolder(placeId, kind);
    // The recorded winner stands in camp 0, where the player stands in his own reports, and faces
    // the guards of the place.
    const side = { userId: other.userId, fighters: oneOfThreeInFight(other, fight, 0) };
    return recorded(player, side, guardsOf(place, fight), other.userId, { seed: placeId });
  }
  const isWon = report.wins[fight - 1];
  // The challenge was decided before this fight, so there is nothing to show.
  if (isWon === undefined) return {};
  // Fights that were really fought keep their team, seed and map. Invented reports have none, so
  // the present lineup steps in with a seed taken from the time, which is the same at each replay.
  const reported = report.fights?.[fight - 1] ?? { own: withOwnLead(player, fight), seed: report.time % 1000 };
  const own = { userId: player.userId, fighters: reported.own };
  const rival = otherOf(report.rivalId);
  const place = placeOf(report.placeId);
  // The rival comes from the report and not from `holderOf`, because the place may have changed
  // hands since.
  const side = rival ? { userId: rival.userId, fighters: oneOfThreeInFight(rival, fight, 1) } : guardsOf(place, fight);
  return recorded(player, own, side, isWon ? player.userId : side.userId, reported);
});

book('imperialCity', (player) => standingOf(player));
