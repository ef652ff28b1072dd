/** The six-ring arena: a season of fourteen days, in which three teams meet three others. */
import type { Camp } from '../../../src/game/battle/core/vocabulary.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { lineupString, readSeats } from '../../../src/game/lineup/record.ts';
import { mayFight, SEASON_STEP } from '../../../src/game2/crossarena/sixring/season.ts';
import { npcTeamOf, type SetType, setType } from '../../../src/game2/crossarena/sixring/teams.ts';
import type { DeployInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atFirst,
  book,
  crowd,
  DAY,
  daily,
  grant,
  HOUR,
  held,
  itemType,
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
  startOfDay,
  times,
} from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { looksOf, oneOfThreeInFight, shownTeamOf } from '../arena/gear.ts';
import { type Fighter, type Reported, type Side, stagedBetween } from '../battle/fights.ts';
import { npcFighters } from '../battle/foes.ts';
import { claim, sell } from '../common/deals.ts';
import { ranking } from '../common/ranking.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { checkedSet } from '../lead/actor.ts';
import { withLead } from '../lead/fielded.ts';
import { checkedTeam, firstTeams, machineGoesTo } from '../lineup/lineups.ts';
import { role } from '../player/role.ts';
import { everyNight, mailAward } from '../social/mail.ts';
import { RING_TICKET } from './sixringRows.ts';

const SIX_RING_MSG = 40001;
const SIX_RINGDEPLOY_DEFENSIVE_TALISMAN = 40002;
const SIX_RINGDEPLOY = 40003;
const SIX_RING_FLUSH_TARGET = 40004;
const SIX_RING_GET_TARGET_FIGHT_MSG = 40005;
const SIX_RING_FIGHT = 40006;
const SIX_RING_RANK_MSG = 40007;
const SIX_RING_FIGHT_REPORT = 40008;
const SIX_RING_FIGHT_REPORT_MSG = 40009;
const SIX_RING_GET_ATK_TEAM = 40010;
const SIX_RING_GET_DEF_TEAM = 40011;
const SIX_RING_GET_T_DEF_TEAM = 40012;
const SIX_RING_GET_CHANGE_TEAM = 40013;
const SIX_RING_GET_BOX_AWARD = 40014;
const SIX_RING_GET_RANK_DZ = 40015;
const SIX_RING_GET_RONGYAO_MSG = 40016;
const SIX_RING_HIDE_TEAM = 40017;
const SIX_RING_BUY_CHANLAGE_PROP = 40018;

const TEAMS = [1, 2, 3] as const;
const KEPT_RECORDS = 20;
const AWARD = { won: '12:1:40#2:1:20000', lost: '12:1:15#2:1:8000', like: '12:1:20#2:1:10000' };

type Three = [DeployInfo, DeployInfo, DeployInfo];

/**
 * One decided challenge as the player sees it: `wins`, `points` and `change` are the player's own
 * even where the rival attacked.
 */
interface Fought {
  time: number;
  rivalId: number;
  isAttack: boolean;
  /** Whether the player has won each fight. */
  wins: boolean[];
  /** Absent for challenges from the time before the player came. */
  fights?: Reported[];
  /** Points before, and what they changed by. */
  points: number;
  change: number;
}

const threeTeams = (player: Player): Three => firstTeams(player) as Three;

/**
 * The state that lasts across days. Where the season matters, read it through `seasonOf`, because
 * this part alone doesn't notice that a new one is due. `sets` is indexed by `setType`, so its
 * order of attack and defence must match those values. `challenge` holds the one challenge in
 * progress, if there is one.
 */
export const sixRings = part('sixRings', (player) => ({
  /** The first season is in its fourth day when the player comes. */
  since: startOfDay(player.now) - 3 * DAY,
  season: 0,
  points: player.isVeteran ? 1420 : 0,
  sets: [threeTeams(player), threeTeams(player)] as [attack: Three, defence: Three],
  hidden: 0,
  liked: [] as number[],
  targets: [] as number[],
  challenge: undefined as
    | { rivalId: number; wins: boolean[]; fights: Reported[]; own: Fighter[]; isReported: boolean }
    | undefined,
  records: undefined as Fought[] | undefined,
}));
/**
 * A player who comes midway has one fight today already, enough for the first box with its goal of
 * 1.
 */
const today = daily('sixRingsToday', ({ isMidway }) => ({ fights: isMidway ? 1 : 0, boxes: [] as number[] }));

atFirst((player) => {
  if (player.isVeteran) grant(player, times(RING_TICKET, 8));
});

/** The best of the last season, and the player's place in it. */
const hall = part('sixRingsHall', ({ isVeteran }) => ({
  best: [3, 0, 5].map((place) => crowd[place]!.userId),
  own: isVeteran ? 17 : 0,
}));
const hasFoughtSince = (player: Player, start: number): boolean => recordsOf(player).some(({ time }) => time >= start);

/**
 * Whole seasons since `since`, counted from zero: with a step of fourteen days, thirteen days
 * still give 0 and fourteen give 1.
 */
const numberOf = (player: Player): number => Math.floor((player.now - sixRings(player).since) / SEASON_STEP);
/** When the season began. Unlike `seasonOf`, this begins no new one, so it also serves for times that are to come. */
const startOf = (player: Player): number => sixRings(player).since + numberOf(player) * SEASON_STEP;
/** The state, which begins anew with each season. */
function seasonOf(player: Player) {
  const state = sixRings(player);
  const season = numberOf(player);
  // Nothing runs at the season's end itself: the first call after it makes the change, even if
  // several seasons have gone by.
  if (season > state.season) {
    // The old points count in the closing ranking if the player fought in the season just before
    // this one. Someone who last fought in season 0 and comes back in season 2 is ranked with 0.
    const points = hasFoughtSince(player, startOf(player) - SEASON_STEP) ? state.points : 0;
    const { rows, own } = ranking(player, points, pointsOf, true);
    Object.assign(hall(player), { best: rows.slice(0, 3).map(({ userId }) => userId), own: own.rank });
    Object.assign(state, { season, points: 0, liked: [], targets: [], challenge: undefined });
  }
  // Zero stands for points not yet set, as for a newcomer or after the reset above, and is
  // replaced by the setting's 1000.
  state.points ||= Number(setting('six_ring_integral'));
  // This is a shallow copy. Assigning to its `points` changes nothing, so writers go to
  // `sixRings(player)`, but `liked` and `targets` are the same arrays as in the state, and a push
  // to them lasts.
  return { ...state, startTime: startOf(player) };
}

/**
 * Splits the setting `10:22` into the hours 10 and 22. Because it asks `seasonOf` for the start,
 * it also begins a season that is due.
 */
function refuseOutsideHours(player: Player): void {
  const [from = 0, to = 24] = setting('six_ring_fight_hours').split(':').map(Number);
  const rules = { days: Number(setting('six_ring_season_days')), hours: [from, to] as const };
  if (!mayFight(seasonOf(player).startTime, player.now, rules)) refuse('当前不在挑战时间内');
}

// ---- the other players

const pointsOf = ({ power }: Pick<Other, 'power'>): number => Math.round(700 + Math.log(power) * 60);
/** Some players show all teams of their defence, some hide one, and some have none. */
const defences = ['open', 'hidden', 'none'] as const;
/**
 * The remainder of the id decides, so a player's kind stays the same: 300 shows all teams, 301
 * hides one and 302 has none.
 */
const defenceOf = ofCrowd('six rings', ({ userId }) => defences[userId % 3]!);

/**
 * For an id that belongs to no other player, such as a guardian's, the result is the id alone.
 * Callers that need a name or points take them from `sixRingTeamConfig`.
 */
function targetOf(player: Player, userId: number) {
  const other = otherOf(userId);
  if (!other) return { userId };
  const { mountId: mount, mountStage: mountHxStage, title } = looksOf(other);
  return {
    userId,
    niceName: other.name,
    sexId: other.sexId,
    fashion: other.fashion,
    rankNum: pointsOf(other),
    fightNum: other.power,
    mount,
    mountHxStage,
    title,
    frameId: other.headFrame,
    serverId: player.server + other.serversOn,
  };
}
/**
 * Guardians go by negative ids, which keeps them apart from players: target -3 is row 3. A
 * positive id finds no row here and is refused.
 */
const npcRowOf = (userId: number) => rowOf('sixRingTeamConfig', -userId) ?? refuse('目标已更换');

function teamOfRival(rivalId: number, team: number, camp: Camp): Side {
  const other = otherOf(rivalId);
  const fighters = other
    ? oneOfThreeInFight(other, team, camp)
    : npcFighters(npcTeamOf(npcRowOf(rivalId), team), (id) => rowOf('arenaNpcConfig', id));
  return { userId: rivalId, fighters };
}

// ---- the season

answer(SIX_RING_MSG, (_, player) => {
  // `seasonOf` comes first because it may still have to fill the hall that `lastTopRank` reads
  // below.
  const { startTime, points, hidden, liked, targets } = seasonOf(player);
  return {
    startTime,
    boxMsg: today(player).boxes.join(':'),
    rankNum: standings(player).own.rank,
    jf: points,
    fightCount: today(player).fights,
    ycTeamNum: hidden,
    targetMsg: targets.map((id) => targetOf(player, id)),
    dzMsg: liked.join(':'),
    lastTopRank: hall(player).own,
  };
});

// Three targets: one of the computer's, a player who hides a team, and one without a defence.
answer(SIX_RING_FLUSH_TARGET, (_, player) => {
  // The check also begins a due season, which empties `targets`. Without that, a later call would
  // clear the targets chosen below.
  refuseOutsideHours(player);
  const power = powerOfPlayer(player);
  // Picks at random from the four players of this kind nearest in power. Logarithms make ratios
  // count: against a power of 1000, rivals with 500 and 2000 are equally far away. `filter` makes
  // a new array, so the sort leaves `crowd` in its order.
  const near = (kind: (typeof defences)[number]) => {
    const fitting = crowd.filter((other) => defenceOf(other) === kind);
    const distance = (other: Other) => Math.abs(Math.log(other.power / power));
    return player.random.pick(fitting.sort((a, b) => distance(a) - distance(b)).slice(0, 4)).userId;
  };
  const npc = player.random.pick(rowsOf('sixRingTeamConfig'));
  sixRings(player).targets = [-npc.id, near('hidden'), near('none')];
  return { targetMsg: sixRings(player).targets.map((id) => targetOf(player, id)) };
});

const standings = (player: Player) => ranking(player, seasonOf(player).points, pointsOf, true);
const rankRow = (player: Player, { other, score: rankData, ...row }: ReturnType<typeof standings>['own']) => ({
  ...row,
  rankData,
  fightNum: other?.power ?? powerOfPlayer(player),
  ...(other && { mountId: looksOf(other).mountId, mount_stage: looksOf(other).mountStage }),
});
answer(SIX_RING_RANK_MSG, ({ pageNum }, player) => {
  const { own, page } = standings(player);
  return { sixRingjf: own.score, myRank: own.rank, rank: page(pageNum).map((row) => rankRow(player, row)) };
});

answer(SIX_RING_GET_BOX_AWARD, ({ boxId }, player) => {
  const { fights, boxes } = today(player);
  // The list is `1:3:5`, so box 2 needs three fights. A box outside it gives NaN, which is falsy,
  // and `claim` then gets no award to hand out.
  const goal = Number(setting('six_ring_atk_award_day').split(':')[boxId - 1]);
  const award = setting(`six_ring_award_day_${boxId}`);
  return { award: claim(player, boxes, goal ? { id: boxId, award } : undefined, fights >= goal) };
});
answer(SIX_RING_BUY_CHANLAGE_PROP, ({ num }, player) =>
  sell(player, {}, { id: 0, award: RING_TICKET, cost: setting('six_ring_challenge_price') }, num),
);

mailAward(
  '六道擂台赛季排名',
  (day, player) => {
    // The last day with fights: a setting of 13 puts it twelve days after the start. For other
    // days the list of times is empty.
    const last = startOf(player) + (Number(setting('six_ring_season_days')) - 1) * DAY;
    return day === startOfDay(last) ? everyNight(day) : [];
  },
  (player) => {
    const { rank } = standings(player).own;
    return hasFoughtSince(player, seasonOf(player).startTime)
      ? [rowsOf('sixRingAwardConfig').find(({ min, max }) => min <= rank && rank <= max)?.award, rank]
      : '';
  },
);

answer(SIX_RING_GET_RONGYAO_MSG, (_, player) => {
  const { liked } = seasonOf(player);
  const { best } = hall(player);
  const { rows } = standings(player);
  // The places are set to 1, 2 and 3 because `rankRow` brings the rank of the running season. The
  // likes shown are 640, 470 and 300, plus one where the player has liked.
  return {
    msg: best.map((id, i) => ({ ...rankRow(player, rows.find(({ userId }) => userId === id)!), rank: i + 1 })),
    dzMsg: best.map((_, i) => ({ key: String(i + 1), value: String(640 - 170 * i + Number(liked.includes(i + 1))) })),
  };
});
answer(SIX_RING_GET_RANK_DZ, ({ position }, player) => {
  const { liked } = seasonOf(player);
  if (!hall(player).best[position - 1]) refuse('没有这位玩家');
  if (liked.includes(position)) refuse('已为这位玩家点过赞');
  // `liked` is the state's own array, so the push lasts although `seasonOf` returned a copy.
  // Places count from 1 here, as in the check of `best`.
  liked.push(position);
  return { award: grant(player, AWARD.like) };
});

// ---- the player's teams

const asReply = ([deployModel1, deployModel2, deployModel3]: Three) =>
  deployModel1.formationMsg ? { deployModel1, deployModel2, deployModel3 } : {};
/**
 * Hands out the stored array itself, so what callers write into it lasts. A type other than
 * defence means attack.
 */
const setOf = (player: Player, type: number): Three =>
  sixRings(player).sets[type === setType.defence ? setType.defence : setType.attack];

answer(SIX_RING_GET_ATK_TEAM, (_, player) => asReply(setOf(player, setType.attack)));
answer(SIX_RING_GET_DEF_TEAM, (_, player) => asReply(setOf(player, setType.defence)));
answer(SIX_RINGDEPLOY, ({ type, ...fields }, player) => {
  const set = setOf(player, type);
  const saved = TEAMS.map((n) => {
    const team = { formationId: fields[`formationId${n}`], formationMsg: fields[`formationMsg${n}`] };
    return checkedTeam(player, team, set[n - 1]);
  });
  // Looks for a hero seated twice across all three teams: seven seats filled by six different
  // heroes are refused. As nothing is stored yet, a refusal leaves the old set whole.
  const heroIds = saved.flatMap((record) => readSeats(lineupString(record)).map(([, heroId]) => heroId));
  if (new Set(heroIds).size < heroIds.length) refuse('英雄不能重复上阵');
  sixRings(player).sets[type as SetType] = saved as Three;
  return asReply(setOf(player, type));
});
answer(SIX_RINGDEPLOY_DEFENSIVE_TALISMAN, ({ type, ...fields }, player) => {
  // Checked ahead of the loop, so that a refusal for the third team can't leave the first two
  // changed.
  const talismans = TEAMS.map((n) => checkedSet(player, fields[`saveTalisman${n}`]));
  const set = setOf(player, type);
  for (const [i, saveTalisman] of talismans.entries()) set[i]!.saveTalisman = saveTalisman;
  const [deployModel1, deployModel2, deployModel3] = set;
  return { deployModel1, deployModel2, deployModel3 };
});
answer(SIX_RING_GET_CHANGE_TEAM, ({ order1, order2 }, player) => {
  const set = setOf(player, setType.attack);
  // Both are read before either is written, or one team would end up in both places.
  const [one, other] = [set[order1 - 1], set[order2 - 1]];
  if (!one || !other) refuse('没有这支队伍');
  set[order1 - 1] = other;
  set[order2 - 1] = one;
  return {};
});
answer(SIX_RING_HIDE_TEAM, ({ ycTeamNum }, player) => {
  sixRings(player).hidden = ycTeamNum;
  return { ycTeamNum };
});
// In this call `state` chooses the set and `type` the team, counted from 1.
machineGoesTo(
  HeroDmblCMD.HEROFJLDLT,
  (player, { state, type }) => setOf(player, state)[type - 1] ?? refuse('没有这支队伍'),
);
const defenceString = (player: Player): string =>
  setOf(player, setType.defence).map(lineupString).filter(Boolean).join('#');
guardLineUps((player) => ({ [HeroDmblCMD.HEROFJLDLT]: defenceString(player) }));

// ---- challenges

answer(SIX_RING_GET_T_DEF_TEAM, ({ targetUserId }, player) => {
  if (!sixRings(player).targets.includes(targetUserId)) refuse('目标已更换');
  const other = otherOf(targetUserId);
  if (!other || defenceOf(other) === 'none') return {};
  // Hiding concerns the second team, whose key is then left out of the reply.
  const deployModel2 = defenceOf(other) === 'open' ? shownTeamOf(other, 2) : undefined;
  return {
    deployModel1: shownTeamOf(other, 1),
    ...(deployModel2 && { deployModel2 }),
    deployModel3: shownTeamOf(other, 3),
  };
});

const ownTeam = (player: Player, type: SetType, team: number) =>
  ownFighters(player, heroesIn(player, setOf(player, type)[team - 1]));

// The first half of a fight. A challenge goes back and forth between this answer and the one for
// `SIX_RING_FIGHT`: this one readies team 1, 2 or 3, and the report that follows adds one entry to
// `wins`.
answer(SIX_RING_GET_TARGET_FIGHT_MSG, ({ targetUserId, teamNum }, player) => {
  const state = sixRings(player);
  if (!state.targets.includes(targetUserId)) refuse('目标已更换');
  const teamList = ownTeam(player, setType.attack, teamNum);
  if (!teamList.length) refuse('请先布置阵容');
  if (teamNum === 1) {
    // Hours and ticket are checked with the first team alone, so a challenge begun before closing
    // time can be finished after it.
    refuseOutsideHours(player);
    if (!held(player, 242, itemType.prop)) refuse('擂台令不足');
    // Team 1 starts afresh and drops a challenge left unfinished, which is why the checks come
    // before this line.
    state.challenge = { rivalId: targetUserId, wins: [], fights: [], own: [], isReported: true };
  }
  const { challenge } = state;
  // Team 2 needs exactly one reported fight and team 3 needs two, so no team can be skipped or
  // sent in again after its report.
  if (challenge?.rivalId !== targetUserId || challenge.wins.length !== teamNum - 1) refuse('没有进行中的挑战');
  challenge.isReported = false;
  // Kept for the replay, which can then show the team of this moment even if the player changes
  // the line-up later.
  challenge.own = withLead(player, teamList, 0, setOf(player, setType.attack)[teamNum - 1]);
  const other = otherOf(targetUserId);
  const tRideMount = other && { mountId: looksOf(other).mountId, mountHxStage: looksOf(other).mountStage };
  const { fighters: tTeamList } = teamOfRival(targetUserId, teamNum, 1);
  return { teamList, tTeamList: [...tTeamList], ...(tRideMount && { tRideMount }) };
});

// The ticket is taken with the first report. Two victories decide a challenge.
answer(SIX_RING_FIGHT, ({ targetUserId, winUserId, randomSeed: seed, fightMap }, player) => {
  const state = sixRings(player);
  const { challenge } = state;
  // Covers three cases: no challenge at all, another rival, and a second report for the same
  // fight.
  if (challenge?.rivalId !== targetUserId || challenge.isReported) refuse('没有进行中的战斗');
  // Must come before the push below, as an empty `wins` is what marks the first report.
  const cost = challenge.wins.length ? '' : pay(player, RING_TICKET);
  challenge.isReported = true;
  challenge.wins.push(winUserId === player.userId);
  challenge.fights.push({ own: challenge.own, seed, fightMap });
  const won = challenge.wins.filter(Boolean).length;
  const lost = challenge.wins.length - won;
  const { points } = seasonOf(player);
  const tOlderJf = targetOf(player, targetUserId).rankNum ?? npcRowOf(targetUserId).integral;
  // At one victory each the third fight decides; after 2:0 or 0:2 it isn't fought.
  if (won < 2 && lost < 2) return { cost, uOlderJf: points, tOlderJf };
  // The first row will do, because each band has the same `win` and `fail`, 30 and 10: 1000 points
  // become 1030 or 990.
  const { win, fail } = rowsOf('sixRingAwardConfig')[0]!;
  const change = won > lost ? win : -fail;
  const { wins, fights } = challenge;
  const fought = { time: player.now, rivalId: targetUserId, isAttack: true, wins, fights, points, change };
  // The newest comes first, and the oldest beyond twenty drop out together with their replays.
  state.records = [fought, ...recordsOf(player)].slice(0, KEPT_RECORDS);
  state.points = points + change;
  state.challenge = undefined;
  // Counted once the challenge is decided, so three fights against one rival bring the boxes one
  // step nearer, and an unfinished challenge none.
  today(player).fights++;
  const award = grant(player, won > lost ? AWARD.won : AWARD.lost);
  return { cost, award, uOlderJf: points, uAddJf: change, tOlderJf, tAddJf: -change, overFight: 1 };
});

// ---- war reports

/** The veteran has fought before, and been challenged. */
function recordsOf(player: Player): Fought[] {
  const state = sixRings(player);
  // Made at the first call and then kept, because the times serve as keys for the replays.
  // Counting 4, 31 and 58 hours back from midnight gives 20:00, 17:00 and 14:00, all within the
  // hours for challenges.
  state.records ??= (player.isVeteran ? [9, 23, 31] : []).map((place, i) => ({
    // In the evenings and afternoons before, when the rings are open.
    time: startOfDay(player.now) - (4 + 27 * i) * HOUR,
    rivalId: crowd[place]!.userId,
    isAttack: i !== 1,
    wins: [
      [true, false, true],
      [false, true, false],
      [true, true],
    ][i]!,
    points: 1390 - 30 * i,
    change: i === 1 ? -10 : 30,
  }));
  return state.records;
}
const isWon = ({ wins }: Fought): boolean => wins.filter(Boolean).length > wins.length / 2;
/**
 * Names one fight, such as `5000:2` for the second of the challenge at time 5000. The report list
 * sends it, and the replay is found by building it again.
 */
const signOf = ({ time }: Fought, team: number): string => `${time}:${team}`;

function sidesOf(player: Player, { rivalId, isAttack, points, change }: Fought) {
  const { petName, sexId, dressFashion, dressHeadFrame } = role(player);
  const own = { userId: player.userId, petName, serverId: player.server, sexId, frameId: dressHeadFrame };
  // For a guardian these defaults stay empty, so the fields below fall through to its row. For a
  // player there is no such row.
  const { niceName = '', rankNum = 0, ...rival } = targetOf(player, rivalId);
  const row = rowOf('sixRingTeamConfig', -rivalId);
  const other = {
    userId: rivalId,
    petName: niceName || (row?.name ?? ''),
    serverId: rival.serverId ?? player.server,
    sexId: rival.sexId ?? row?.sexid ?? 1,
    frameId: rival.frameId ?? 0,
    fashionId: rival.fashion ?? row?.fashion ?? 1,
    oldJf: rankNum || (row?.integral ?? 0),
    addJf: -change,
  };
  const mine = { ...own, fashionId: dressFashion, oldJf: points, addJf: change };
  // The attacker comes first, and both report answers rely on that order.
  return isAttack ? ([mine, other] as const) : ([other, mine] as const);
}

answer(SIX_RING_FIGHT_REPORT, (_, player) => ({
  list: recordsOf(player).map((fought) => {
    const [atkUser, defUser] = sidesOf(player, fought);
    // A challenge decided in two fights leaves `sign3` empty.
    const [sign1 = '', sign2 = '', sign3 = ''] = fought.wins.map((_won, i) => signOf(fought, i + 1));
    const winUserId = isWon(fought) ? player.userId : fought.rivalId;
    return { atkUser, defUser, winUserId, fightTime: fought.time, sign1, sign2, sign3 };
  }),
}));

answer(SIX_RING_FIGHT_REPORT_MSG, ({ sign }, player) => {
  const team = Number(sign.split(':')[1]);
  const fought = recordsOf(player).find((it) => signOf(it, team) === sign);
  if (!fought) return {};
  const { isAttack, rivalId, wins, fights, time } = fought;
  const type = isAttack ? setType.attack : setType.defence;
  const camp = isAttack ? 0 : 1;
  const present = () => withLead(player, ownTeam(player, type, team), camp, setOf(player, type)[team - 1]);
  // Without a stored fight, the replay takes the present team and a seed made from the record's
  // time, so the seed is the same at each viewing.
  const { own: fighters, seed, fightMap } = fights?.[team - 1] ?? { own: present(), seed: time % 1000 };
  const own = { userId: player.userId, fighters };
  const rival = teamOfRival(rivalId, team, camp ? 0 : 1);
  // The winner comes from the record and not from the replay.
  const winUserId = wins[team - 1] ? player.userId : rivalId;
  const record = isAttack
    ? stagedBetween(own, rival, winUserId, seed, fightMap)
    : stagedBetween(rival, own, winUserId, seed, fightMap);
  if (!record) return {};
  const [one, other] = sidesOf(player, fought);
  return {
    msg: {
      userId: one.userId,
      niceName: one.petName,
      sexId: one.sexId,
      fashion: one.fashionId,
      beUserId: other.userId,
      beNiceName: other.petName,
      beSexId: other.sexId,
      beFashion: other.fashionId,
      ...record,
    },
  };
});

book('sixRings', (player) => {
  const { points, hidden, liked } = seasonOf(player);
  const { fights, boxes } = today(player);
  const { rank } = standings(player).own;
  return { rank, points, hidden, liked: liked.length, fights, boxes: boxes.length };
});
