/** The arena: a season is a week. */

import type { Camp } from '../../../src/game/battle/core/vocabulary.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { startOfWeek } from '../../../src/game/common/phases.ts';
import { lineupString, SUPPORT_SLOT } from '../../../src/game/lineup/record.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  crowd,
  daily,
  grant,
  HOUR,
  type Other,
  ofCrowd,
  otherOf,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  rowsOf,
  setting,
  times,
  weekly,
} from '../../area.ts';
import { midnightAfter } from '../../server/clock.ts';
import { type Fighter, recordFight, stagedRecord } from '../battle/fights.ts';
import { npcFighters } from '../battle/foes.ts';
import { claim, sell } from '../common/deals.ts';
import { faceOf } from '../common/faces.ts';
import { fightNames } from '../common/fightNames.ts';
import { ranking } from '../common/ranking.ts';
import { heroesIn, ownFighters, powerOfHero } from '../hero/own.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { saveTalismans } from '../lead/actor.ts';
import { withLead } from '../lead/fielded.ts';
import { lineups, mainLineup } from '../lineup/lineups.ts';
import { earnFrame } from '../player/frames.ts';
import { role } from '../player/role.ts';
import { cardOf } from '../social/friends.ts';
import { everySunday, mailAward } from '../social/mail.ts';
import { did, measure, TaskDataMsg } from '../task/deeds.ts';
import { looksOf, teamInFight } from './gear.ts';
import { TICKET } from './rows.ts';

const GET_INFO = 20701;
const GET_RECORDS = 20702;
const GET_REPLAY = 20703;
const DRAW_BOX_AWARD = 20704;
const RUSH_ENEMY = 20706;
const RANK_EMENY_MSG = 20707;
const GET_ENEMY_MSG = 20708;
const CHALLENGE_EMENY = 20709;
const ADMIRE = 20711;
const RANK_GET_MSG = 20712;
const BUY_TICKETS = 20713;
const SAVE_TALISMANS = 20715;
const CROSS_RANK_GET_MSG = 20716;
const GET_DETAILS = 31410;

const FIRST_POINTS = 1000;
const RIVALS = 4;
const KEPT_RECORDS = 20;
const STREAK = 5;
/** Up to this rank, the end of a season brings a frame. */
const FRAMED = 100;
/**
 * The change of points for the player. Records show the rival the opposite one, but his own points
 * stay as they are, because `pointsOf` derives them from his power.
 */
const [WON, LOST] = [20, -10];
const AWARD = { won: '7:1:20#2:1:5000', lost: '7:1:10#2:1:2000', like: '2:1:2000' };

/**
 * What it takes to stage a fight again. `rivalId` is the user id of another player, or the negated
 * row id of a computer's team.
 */
interface Outcome {
  rivalId: number;
  isAttack: boolean;
  isWin: boolean;
  seed: number;
  fightMap?: string;
  /** The player's heroes in that fight: he may have changed his line-up since. */
  heroes?: readonly Fighter[];
}
interface Fought extends Outcome {
  time: number;
  /** The player's points afterwards. */
  points: number;
}

/**
 * `records` stays undefined until `recordsOf` fills it, so read the list through that function.
 */
export const arena = part('arena', ({ isVeteran }) => ({
  points: isVeteran ? 1900 : FIRST_POINTS,
  allFights: isVeteran ? 140 : 0,
  likes: isVeteran ? 36 : 0,
  streak: 0,
  rivals: [] as number[],
  records: undefined as Fought[] | undefined,
}));
export const arenaSeason = weekly('arenaSeason', ({ isMidway }) => ({
  fights: isMidway ? 12 : 0,
  claimed: isMidway ? [1] : [],
}));
export const arenaToday = daily('arenaToday', () => ({ free: 0, liked: [] as number[] }));

/**
 * Points grow with the logarithm of power, so doubling the power adds about 118. A power of
 * 100,000 gives 1627 points and one of 1,000,000 gives 2019. The power must be above zero.
 */
export const pointsOf = ({ power }: Pick<Other, 'power'>): number => Math.round(Math.log(power) * 170 - 330);
const likesOf = ofCrowd('arenaLikes', ({ level }, random) => random.between(level, level * 9));
const standings = (player: Player, acrossServers = false) =>
  ranking(player, arena(player).points, pointsOf, acrossServers);

atFirst((player) => {
  if (player.isVeteran) grant(player, times(TICKET, 12));
});

function stateOf(player: Player) {
  const startTime = startOfWeek(player.now);
  const deployModel = lineups(player)[HeroDmblCMD.ARENA];
  const { fights, claimed } = arenaSeason(player);
  // Called for its effect alone: a veteran's past records are made at login, with the points that
  // he has before any new fight changes them.
  recordsOf(player);
  return {
    freeChallengeCount: arenaToday(player).free,
    touchLikeMsg: arenaToday(player).liked.join(':'),
    arenaSeason: {
      serverId: player.server,
      arenaSeason: Math.ceil(player.serverDay / 7),
      startTime,
      endTime: midnightAfter(startTime, 7),
    },
    fightCount: fights,
    fightCountAward: claimed.join(':'),
    beLike: arena(player).likes,
    arenaPermanentCount: arena(player).allFights,
    ...(deployModel && { deployModel }),
  };
}
atLogin(1000242, stateOf);
answer(GET_INFO, (_, player) => stateOf(player));

answer(DRAW_BOX_AWARD, ({ awardId }, player) => {
  const { fights, claimed } = arenaSeason(player);
  const chest = rowOf('arenaTimesAwardConfig', awardId);
  // `claim` runs before `claimed` is joined, so the reply shows the list as it is after the claim.
  return { award: claim(player, claimed, chest, fights >= (chest?.times ?? 0)), fightCountAward: claimed.join(':') };
});
answer(BUY_TICKETS, ({ num }, player) => {
  const deal = sell(player, {}, { id: 0, award: TICKET, cost: setting('arena_challenge_price') }, num);
  return { buyMsg: Object.entries(deal).map(([key, value]) => ({ key, value })) };
});
answer(SAVE_TALISMANS, ({ saveTalisman }, player) => saveTalismans(player, HeroDmblCMD.ARENA, saveTalisman));
// The defence is kept under `ARENA` but reported here under `HEROFJJJC`. Without a saved defence
// there is nothing to report.
guardLineUps((player) => {
  const defence = lineups(player)[HeroDmblCMD.ARENA];
  return defence ? { [HeroDmblCMD.HEROFJJJC]: lineupString(defence) } : {};
});

// ---- the ranking

function ownBand(player: Player) {
  const { rank } = standings(player).own;
  // This looks at the fights of all time, not of the week: who has never fought gets no band,
  // whatever his rank, and so no award in the mails below.
  return arena(player).allFights > 0
    ? rowsOf('arenaRankAwardConfig').find(({ min, max }) => min <= rank && rank <= max)
    : undefined;
}
mailAward(
  '竞技场每日排名',
  (day) => [day + 21 * HOUR],
  (player) => [ownBand(player)?.award, standings(player).own.rank],
);
mailAward('竞技场赛季排名', everySunday, (player) => {
  const band = ownBand(player);
  const { rank } = standings(player).own;
  if (band && rank <= FRAMED) earnFrame(player, 'arenaSeason');
  return [band?.award1, rank];
});

function riderOf(other: Other) {
  const { mountId: mount, mountStage: mountHxStage, title } = looksOf(other);
  return { mount, mountHxStage, title };
}

function pageOf(player: Player, pageNum: number, acrossServers: boolean) {
  const { own, page } = standings(player, acrossServers);
  // `other` is missing on the player's own row, which then takes his own power and likes. A like
  // that he gave today is added to the other player's fixed number, so he sees it count.
  const rank = page(pageNum).map(({ name: niceName, score: rankNum, other, ...row }) => ({
    ...row,
    niceName,
    rankNum,
    fightNum: other?.power ?? powerOfPlayer(player),
    ...(other && riderOf(other)),
    beLike: other ? likesOf(other) + Number(arenaToday(player).liked.includes(other.userId)) : arena(player).likes,
  }));
  return { arenaIntegral: own.score, myRank: own.rank, rank };
}
answer(RANK_GET_MSG, ({ pageNum }, player) => ({ ...pageOf(player, pageNum, false), beLike: arena(player).likes }));
answer(CROSS_RANK_GET_MSG, ({ pageNum }, player) => pageOf(player, pageNum, true));
answer(RANK_EMENY_MSG, ({ targetUserId }, player) => ({ rankTargetUser: cardOf(player, targetUserId) }));
answer(ADMIRE, ({ targetUserId }, player) => {
  const { liked } = arenaToday(player);
  // Each player can be liked once a day, and the next check limits the likes of the day as a
  // whole. Both come before the push, so a refused like uses nothing up.
  if (!otherOf(targetUserId) || liked.includes(targetUserId)) refuse('不能为这位玩家点赞');
  if (liked.length >= Number(setting('arena_like_count'))) refuse('今日点赞次数已用完');
  liked.push(targetUserId);
  return { touchLikeMsg: liked.join(':'), award: grant(player, AWARD.like) };
});

// ---- fights

/** The heroes of a line-up; of the main one where none is saved. */
export function ownTeam(player: Player, key: number) {
  // A line-up that exists but has no `formationMsg` also falls back to the main one.
  const lineup = lineups(player)[key];
  return heroesIn(player, lineup?.formationMsg ? lineup : mainLineup(player));
}

/**
 * The sum in `powerOfTeam` starts from this value, so a player without heroes still has a power
 * above zero and `pointsOf` can take its logarithm.
 */
const LEAD_POWER = { veteran: 79_000, beginner: 1264 };

/** An estimate, near enough to rank him. */
export const powerOfPlayer = (player: Player): number => powerOfTeam(player, HeroDmblCMD.MAOXIAN);
/** An estimate of his power with the team of another line-up. */
export const powerOfTeam = (player: Player, key: number): number =>
  ownTeam(player, key)
    .filter(({ position }) => position !== SUPPORT_SLOT)
    .reduce((sum, hero) => sum + powerOfHero(player, hero), LEAD_POWER[player.isVeteran ? 'veteran' : 'beginner']);

/**
 * Ids of the computer's teams are negative: -3 stands for row 3 of `arenaNpcFormationConfig`. An
 * id that fits neither a player nor a row is refused, which `CHALLENGE_EMENY` uses as its check.
 */
function rivalOf(userId: number) {
  const other = otherOf(userId);
  if (other) {
    const { name, sexId, fashion, headFrame: frameId, power: fightNum } = other;
    return { userId, name, sexId, fashion, frameId, fightNum, integral: pointsOf(other), ...looksOf(other) };
  }
  const { name, integral } = rowOf('arenaNpcFormationConfig', -userId) ?? refuse('目标已更换');
  return { userId, name, sexId: 1, fashion: 1, frameId: 0, fightNum: 0, integral };
}

/**
 * `teamInFight` brings a player's heroes and lead, while a computer's team comes from the `npc`
 * text of its row. Unlike `rivalOf`, an unknown id isn't refused here but treated as an empty
 * text.
 */
function fightersOfRival(userId: number, camp: Camp): Fighter[] {
  const other = otherOf(userId);
  if (other) return teamInFight(other, camp);
  return npcFighters(rowOf('arenaNpcFormationConfig', -userId)?.npc ?? '', (id) => rowOf('arenaNpcConfig', id));
}

// Players near his points (or near those that fit his power, if they are more), and the computer's next lower team.
answer(RUSH_ENEMY, (_, player) => {
  const { points } = arena(player);
  // With 1000 points and a power of 100,000, half the power is worth 1509 points, so the search is
  // around 1509. A strong team with few points thus doesn't meet only weak players.
  const worth = Math.max(points, pointsOf({ power: powerOfPlayer(player) / 2 }));
  const distance = (other: Other) => Math.abs(pointsOf(other) - worth);
  // `filter` makes a new array, so `sort` leaves `crowd` itself in order. `recordsOf` picks its
  // rivals from `crowd` by index and would find others if that order changed.
  const near = crowd.filter(({ isForeign }) => !isForeign).sort((a, b) => distance(a) - distance(b));
  // `findLast` gives the team nearest below his points as long as the rows go up by `integral`. If
  // no team is below, he gets row 1.
  const npc = rowsOf('arenaNpcFormationConfig').findLast(({ integral }) => integral < points)?.id ?? 1;
  // Three of the eight nearest players are drawn at random, so asking again can bring other
  // rivals. The computer's team makes the fourth.
  const players = player.random.some(near.slice(0, 2 * RIVALS), RIVALS - 1);
  arena(player).rivals = [...players.map(({ userId }) => userId), -npc];
  return { enemyList: arena(player).rivals.map(rivalOf) };
});

answer(GET_ENEMY_MSG, ({ targetUserId }, player) => {
  // Only rivals from the last `RUSH_ENEMY` reply can be looked at. A computer's team passes this
  // check too, but gets an empty reply below.
  if (!arena(player).rivals.includes(targetUserId)) refuse('目标已更换');
  const other = otherOf(targetUserId);
  if (!other) return {};
  const { mountId, mountStage: mountHxStage } = looksOf(other);
  return { fightHero: teamInFight(other, 1), rideMount: { mountId, mountHxStage } };
});

answer(CHALLENGE_EMENY, ({ winUserId, targetUserId: rivalId, type, randomSeed: seed, fightMap }, player) => {
  const [state, isWin] = [arena(player), winUserId === player.userId];
  // The result isn't needed: the call refuses an unknown rival before a ticket is paid or a fight
  // is counted.
  rivalOf(rivalId);
  if (type === 0 && arenaToday(player).free >= Number(setting('arena_free_challenge'))) refuse('免费次数已用完');
  const cost = type === 0 ? '' : pay(player, TICKET);
  // Must be read before the streak changes below. A loss after four wins returns 4 here, and
  // `evenWin` is then 0.
  const endEvenWin = isWin ? 0 : state.streak;
  if (type === 0) arenaToday(player).free++;
  state.points += isWin ? WON : LOST;
  state.streak = isWin ? state.streak + 1 : 0;
  state.allFights++;
  const heroes = ownFighters(player, ownTeam(player, HeroDmblCMD.JJCATTACK));
  const course = { seed, fightMap, heroes };
  const fought = { rivalId, isAttack: true, isWin, time: player.now, points: state.points, ...course };
  // The newest record comes first and the oldest drops out beyond 20. `recordsOf` rather than
  // `state.records`, because the list may not have been made yet.
  state.records = [fought, ...recordsOf(player)].slice(0, KEPT_RECORDS);
  did(player, TaskDataMsg.ARENA_COUNT);
  did(player, TaskDataMsg.ARENAALLNUM);
  // Announces the wins in a row at 5, 10, 15 and so on. `isWin` is needed because a loss sets the
  // streak to 0, which also divides by 5 without remainder.
  if (isWin && state.streak % STREAK === 0) {
    player.pushAfter(200020, { text: [player.userId, role(player).petName, state.streak].join(':') });
  }
  return {
    cost,
    award: grant(player, isWin ? AWARD.won : AWARD.lost),
    evenWin: state.streak,
    endEvenWin,
    fightCount: ++arenaSeason(player).fights,
    fightRecordModel: recordOf(player, fought),
  };
});

// ---- records

/** The veteran has fought before, and been attacked. */
function recordsOf(player: Player): Fought[] {
  const state = arena(player);
  // Made once, newest first, 5 to 25 hours ago. The numbers are places in `crowd` and serve as
  // seeds too. Those above 30 are wins, and the second and fifth records, 44 and 47, are attacks
  // by the rival.
  state.records ??= (player.isVeteran ? [8, 44, 13, 40, 47] : []).map((place, i) => ({
    rivalId: crowd[place]!.userId,
    isAttack: i % 3 !== 1,
    isWin: place > 30,
    time: player.now - (i + 1) * 5 * HOUR,
    points: state.points,
    seed: place,
  }));
  return state.records;
}

/**
 * Identifies a record for the client, which sends it back to ask for the replay. Time and seed are
 * stored with the record, so the sign stays the same however many records are added.
 */
const signOf = ({ time, seed }: Fought): string => `${time}:${seed}`;

/** The attacker and the defender. */
function sidesOf(player: Player, { rivalId, isAttack, isWin, points = 0 }: Outcome & { points?: number }) {
  // The player's points come from the record, as they were after that fight, while the rival's are
  // those of today. After a loss the changes are -10 for the player and 20 for the rival.
  const own = { ...faceOf(player, player.userId), integral: points, change: isWin ? WON : LOST };
  const rival = { ...rivalOf(rivalId), change: isWin ? LOST : WON };
  return isAttack ? ([own, rival] as const) : ([rival, own] as const);
}

function namesOf(player: Player, fought: Outcome) {
  const [one, other] = sidesOf(player, fought);
  return fightNames(one, other, fought.isWin ? player.userId : fought.rivalId);
}

/**
 * `one` is the attacker and `other` the defender, so the `be` fields hold the player's own values
 * when he was attacked.
 */
function recordOf(player: Player, fought: Fought) {
  const [one, other] = sidesOf(player, fought);
  return {
    ...namesOf(player, fought),
    addTime: fought.time,
    sign: signOf(fought),
    integral: one.integral,
    integralChange: one.change,
    frameId: one.frameId,
    beIntegral: other.integral,
    beIntegralChange: other.change,
    beFrameId: other.frameId,
  };
}

answer(GET_RECORDS, (_, player) => ({ fightRecord: recordsOf(player).map((fought) => recordOf(player, fought)) }));

/**
 * A record of the player's line-up `key` against a rival, who is made weaker or stronger until the right side wins.
 * A defence also ends so with the sides exchanged, because the league replays it like that.
 */
export function stagedFight(player: Player, key: number, outcome: Outcome, lineup = lineups(player)[key]) {
  // Records from real fights carry their heroes. Those made up for the veteran don't, so they are
  // staged with the heroes that he has in the line-up now.
  const { rivalId, isAttack, isWin, seed, fightMap, heroes = ownFighters(player, ownTeam(player, key)) } = outcome;
  const endsRight = ({ winUserId }: { winUserId: number }) => (winUserId === player.userId) === isWin;
  return stagedRecord(isWin, (adjust) => {
    // `camp` is the player's side: 0 puts him first, as the attacker, and 1 puts the rival there.
    // The rival's fighters are built for the opposite camp.
    const fightAs = (camp: Camp) => {
      const own = { userId: player.userId, fighters: withLead(player, heroes, camp, lineup) };
      const rival = { userId: rivalId, fighters: adjust(fightersOfRival(rivalId, camp ? 0 : 1)) };
      return camp ? recordFight(rival, own, seed) : recordFight(own, rival, seed, fightMap);
    };
    const fight = fightAs(isAttack ? 0 : 1);
    // The exchanged fight runs only for a defence that has already ended right. It serves as a
    // check alone: the record returned is the one with the rival as the attacker.
    const isRight = endsRight(fight) && (isAttack || endsRight(fightAs(0)));
    return isRight ? { ...namesOf(player, outcome), ...fight } : undefined;
  });
}

answer(GET_REPLAY, ({ sign }, player) => {
  const fought = recordsOf(player).find((it) => signOf(it) === sign) ?? refuse('战报已过期');
  // An attack is replayed with the attack line-up and a defence with the one that guards. The
  // request is refused if the record has dropped off the list, or if no staging ends with the
  // right winner.
  const key = fought.isAttack ? HeroDmblCMD.JJCATTACK : HeroDmblCMD.ARENA;
  return { fightMsg: stagedFight(player, key, fought) ?? refuse('战报已过期') };
});

// ---- the servers that play together

/** The features in which several servers play together. */
const CROSS_SERVER = [54, 53, 73, 75];
/** When a server is old enough for a feature. */
function opensAt(player: Player, feature: number): number {
  const day = rowsOf('systemOpenConfig').find(({ type }) => type === feature)?.day ?? 0;
  // The opening day counts as day 1, so a feature of day 8 opens 7 days on. The lower limit of 0
  // covers a feature without a row, whose day is 0.
  return midnightAfter(player.serverOpenTime, Math.max(day - 1, 0));
}
answer(GET_DETAILS, (_, player) => {
  // Server ids go up from the player's own, and `num` falls by 3 each time: 72, 69, 66, 63 for
  // four servers.
  const servers = (count: number) =>
    Array.from({ length: count }, (_, i) => ({ id: player.server + i, num: 72 - 3 * i }));
  const msg = CROSS_SERVER.map((type) => ({ type, nextTime: opensAt(player, type) }));
  return { msg, crossServer1: servers(2), crossServer2: servers(4) };
});

measure(TaskDataMsg.ARENA_SCPRE, (player) => arena(player).points);
book('arena', (player) => {
  const { fights, claimed } = arenaSeason(player);
  const { free, liked } = arenaToday(player);
  return { fights, claimed, freeLeft: Number(setting('arena_free_challenge')) - free, likes: liked.length };
});
