/** Matches of the team arena: three fights of one player against another. */
import { groupsIn } from '../../../src/game/battle/core/Rulebook.ts';
import type { Camp } from '../../../src/game/battle/core/vocabulary.ts';
import { danOf } from '../../../src/game/teamarena/team/dans.ts';
import type { DeployInfo } from '../../../src/schema/types.ts';
import { answer, type Player, Random, refuse, rowsOf } from '../../area.ts';
import { shownHero, teamInFight } from '../arena/gear.ts';
import { stagedBetween } from '../battle/fights.ts';
import { faceOf, type Trio, teamMembers, trioOf } from '../common/faces.ts';
import { mountInFight } from '../common/fightNames.ts';
import { teamOf } from '../hero/others.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';
import { withLead } from '../lead/fielded.ts';
import { mainLineup } from '../lineup/lineups.ts';
import { personOf } from '../social/people.ts';
import {
  cardsOfTrio,
  type Fought,
  HELPER,
  isMatchDay,
  loners,
  ownTeam,
  pointsOf,
  rankOf,
  seasonOf,
  teamLineupOf,
  teamRecord,
  teams,
  triesOf,
} from './team.ts';

const FIGHT = 33620;
const LINEUPS = 33621;
const FIGHT_SORT = 33622;
const FIGHT_INFO = 33623;
const START_FIGHT = 33624;
const REPORTS = 33625;
const GET_FIGHTS = 33626;
const REPLAY = 33627;

const FIGHTS = [1, 2, 3] as const;
/**
 * Two wins or two losses decide a match, so the third fight may never take place and `wins` may
 * end with two entries.
 */
const TO_WIN = 2;
const KEPT = 20;

// ---- who fights, and with whom

const ownRecord = (player: Player) => teamLineupOf(player) ?? mainLineup(player);

/**
 * Leaves out the lead, which the callers add through `withLead`.
 */
const ownHeroes = (player: Player, record: DeployInfo) => ownFighters(player, heroesIn(player, record));
/** Anybody's heroes and lead. `record` is the player's own line-up, should he be the one. */
export function fightersOf(player: Player, userId: number, camp: Camp, record = ownRecord(player)) {
  // For others the fighters come from their own person, and `record` plays no part.
  if (userId !== player.userId) return teamInFight(personOf(userId), camp);
  return withLead(player, ownHeroes(player, record), camp, record);
}
/** Anybody's heroes as others see them. */
export function shownOf(player: Player, userId: number, record = ownRecord(player)) {
  // Only the list follows `record`. The power shown beside it comes from the face, and is not
  // summed up from these heroes.
  const heroes = userId === player.userId ? heroesIn(player, record) : teamOf(personOf(userId));
  const list = heroes.filter(({ position }) => position < 10).map(shownHero);
  return { fightNum: faceOf(player, userId).power, list };
}

const rivalOf = (id: string): Trio => trioOf(id) ?? refuse('没有这支队伍');
/**
 * Without results all three pairs are listed, each with `win` 0. With results only the fights that
 * took place are: `wins` of [false, false] gives two pairs, both won by the right side. The
 * rival's third member fights even where the team itself has only two.
 */
const pairsOf = (player: Player, own: readonly number[], rival: Trio, wins: readonly boolean[] = []) =>
  FIGHTS.slice(0, wins.length || FIGHTS.length).map((fight, i) => {
    const [left, right] = [own[i]!, rival.members[i]!.userId];
    const value = {
      leftName: faceOf(player, left).name,
      leftModel: shownOf(player, left),
      rightName: faceOf(player, right).name,
      rightModel: shownOf(player, right),
      win: wins[i] === undefined ? 0 : wins[i] ? left : right,
    };
    return { key: String(fight), value };
  });

// ---- a match

const matchOf = (player: Player) => seasonOf(player).match ?? refuse('没有进行中的比赛');

/** A team with about as many points as the player's, and none twice in a row. */
function drawRival(player: Player, last = ''): string {
  // A player who has joined one of the teams bears its name, so the name keeps him from meeting
  // his own team.
  const { name: own, points } = ownTeam(player);
  // `filter` makes a new array, so sorting it leaves `teams` alone. That matters because
  // `pointsOf` reads a team's points from its place there.
  const near = teams
    .filter(({ name, id }) => name !== own && id !== last)
    .sort((a, b) => Math.abs(pointsOf(a) - points) - Math.abs(pointsOf(b) - points));
  // One of the five nearest. With 1320 points these are the teams with 1324, 1272, 1376, 1220 and
  // 1428.
  return player.random.pick(near.slice(0, 5)).id;
}

answer(FIGHT, ({ type }, player) => {
  const state = triesOf(player);
  const team = ownTeam(player);
  if (!team.isOpen && team.captain !== player.userId) refuse('队长未允许队友发起挑战');
  // Type 1 starts a match and pays for it; any other type returns to the one in progress.
  if (type === 1) {
    if (!isMatchDay(player)) refuse('今天没有比赛');
    if (state.match) refuse('还有比赛未完成');
    if (state.left <= 0) refuse('挑战次数不足');
    // Two are enough, as the player himself is in the team. `HELPER` comes first, then the
    // strongest loners, and nobody who is already a member may appear twice.
    const helpers = [HELPER, ...loners].filter(({ userId }) => !team.members.includes(userId)).slice(0, 2);
    const own = [...team.members, ...helpers.map(({ userId }) => userId)].slice(0, FIGHTS.length);
    // The challenge is spent when the match is drawn, after all refusals. Drawing another opponent
    // later costs nothing.
    state.left--;
    state.started++;
    state.match = { rivalId: drawRival(player), own, wins: [], fights: [], fight: 0 };
  }
  const match = matchOf(player);
  // The first request after a login shows the same opponent again, because the login clears
  // `isSeen`. The next one draws another, until `FIGHT_INFO` has set a fight.
  if (type !== 1 && match.isSeen) {
    if (match.fight) refuse('比赛已经开始');
    match.rivalId = drawRival(player, match.rivalId);
  }
  match.isSeen = true;
  const { rivalId, own } = match;
  const rival = rivalOf(rivalId);
  const helping = own.filter((it) => !team.members.includes(it));
  return {
    oneselfTeam: teamMembers(player, helping).map((it) => ({ ...it, duty: 0 })),
    conceal: String(rival.members[2]!.userId),
    enemyTeam: {
      teamId: rival.id,
      name: rival.name,
      integral: pointsOf(rival),
      userList: cardsOfTrio(player, rival, rival.members),
    },
    usableCount: state.left,
  };
});

answer(LINEUPS, (_, player) => {
  const { own, rivalId } = matchOf(player);
  return { msg: pairsOf(player, own, rivalOf(rivalId)) };
});
answer(FIGHT_SORT, ({ parameter }, player) => {
  const match = matchOf(player);
  // A group without a user id becomes 0, which the comparison below then refuses.
  const own = groupsIn(parameter).map(([, userId]) => userId ?? 0);
  if (match.fight) refuse('比赛已经开始');
  // Only the order may change, not who fights. Both sides are sorted as copies and in the same
  // way, so neither order is lost and a fighter named twice is noticed.
  if ([...own].sort().join() !== [...match.own].sort().join()) refuse('出战顺序有误');
  match.own = own;
  // The new order is kept in the team as well, so the next match starts with it. Helpers are
  // filtered out, as they are no members.
  const team = ownTeam(player);
  // Members who have joined since the match was drawn stay behind the others.
  team.members = [...new Set([...own.filter((it) => team.members.includes(it)), ...team.members])];
  return { msg: pairsOf(player, own, rivalOf(match.rivalId)) };
});

// The first fight may be started anew, in case the player has lost the connection.
answer(FIGHT_INFO, ({ type }, player) => {
  const match = matchOf(player);
  // Must come before the check below, which expects no results for the first fight.
  if (type === 1) Object.assign(match, { wins: [], fights: [] });
  // Fight 3, for example, needs exactly two results, so no fight can be skipped or repeated.
  if (match.wins.length !== type - 1) refuse('比赛顺序有误');
  // From here on the order and the opponent are fixed, and `START_FIGHT` accepts a result for this
  // fight only.
  match.fight = type;
  const rival = rivalOf(match.rivalId).members[type - 1]!;
  const [own, enemy] = [faceOf(player, match.own[type - 1]!), faceOf(player, rival.userId)];
  // The client itself adds the skills of the player's support hero, so `withLead` gets none and adds only the lead.
  const ownLineup = ownRecord(player);
  const ownSide = () => [...ownHeroes(player, ownLineup), ...withLead(player, [], 0, ownLineup)];
  // The client reads the mounts the other way round: `fightRideMount` is the opponent's.
  return {
    fightHero: own.userId === player.userId ? ownSide() : fightersOf(player, own.userId, 0),
    fightRideMount: { mountId: enemy.mountId, mountHxStage: enemy.mountStage },
    targetFightHero: fightersOf(player, enemy.userId, 1),
    targetRideMount: { mountId: own.mountId, mountHxStage: own.mountStage },
  };
});

answer(START_FIGHT, ({ type, winUserId, randomSeed, fightMap }, player) => {
  const state = seasonOf(player);
  const match = matchOf(player);
  // The fight must have been prepared by `FIGHT_INFO` and have no result yet. A second report of
  // the same fight fails, since `wins` has grown by then.
  if (match.fight !== type || match.wins.length !== type - 1) refuse('没有进行中的战斗');
  const fighter = match.own[type - 1]!;
  match.wins.push(winUserId === fighter);
  // Kept for `REPLAY`, which takes this side, seed and map from here.
  match.fights.push({ own: fightersOf(player, fighter, 0), seed: randomSeed, fightMap });
  const won = match.wins.filter(Boolean).length;
  // Goes on while neither side has two wins: [true, false] leaves one each, while [false, false]
  // ends the match as lost.
  if (won < TO_WIN && match.wins.length - won < TO_WIN) return {};
  const team = ownTeam(player);
  // Read before the points change, so the rank held during the match sets the gain or loss.
  // Without a rank the change is 0.
  const dan = danOf(team.points, rowsOf('teamArenaDanConfig'));
  const change = won >= TO_WIN ? (dan?.winIntegral ?? 0) : -(dan?.lostIntegral ?? 0);
  team.points += change;
  const { rivalId, own, wins, fights } = match;
  // The newest comes first and the oldest drop out beyond `KEPT`. `time` later serves as the key
  // by which a match is found.
  state.fought = [{ time: player.now, rivalId, own, wins, fights, change }, ...state.fought].slice(0, KEPT);
  state.match = undefined;
  return { team: teamRecord(player), userRank: rankOf(player) };
});

// ---- past matches

export const hallCard = (player: Player, userId: number) => {
  const { name, fashion, sexId: sex, power: fightNum, level: lv, frameId, server: serverId } = faceOf(player, userId);
  return { name, userId, fashion, sex, fightNum, lv, frameId, serverId };
};

answer(REPORTS, (_, player) => ({
  list: seasonOf(player).fought.map(({ time, rivalId, own, wins, change }) => {
    const rival = rivalOf(rivalId);
    // A fight that didn't take place counts for neither side, so a match lost at once reads 0 to
    // 2.
    const won = wins.filter(Boolean).length;
    return {
      list1: own.map((id) => hallCard(player, id)),
      winNum1: won,
      captain: ownTeam(player).captain,
      list2: rival.members.map(({ userId }) => hallCard(player, userId)),
      winNum2: wins.length - won,
      captain2: rival.members[0]!.userId,
      teamName: ownTeam(player).name,
      teamName2: rival.name,
      teamId2: rival.id,
      time,
      integral: change,
    };
  }),
}));

const foughtAt = (player: Player, time: number): Fought =>
  seasonOf(player).fought.find((it) => it.time === time) ?? refuse('没有这场比赛');

answer(GET_FIGHTS, ({ time }, player) => {
  const { own, rivalId, wins } = foughtAt(player, time);
  return { msg: pairsOf(player, own, rivalOf(rivalId), wins) };
});

answer(REPLAY, ({ time, type }, player) => {
  const { own, rivalId, wins, fights } = foughtAt(player, time);
  const [left, right] = [own[type - 1], rivalOf(rivalId).members[type - 1]?.userId];
  // There is nothing to replay for a third fight that was never needed.
  if (!left || !right || wins[type - 1] === undefined) return {};
  const sideOf = (userId: number, camp: Camp) => ({ userId, fighters: fightersOf(player, userId, camp) });
  // Matches from before the player came have no reports. Their side is built from today's line-up,
  // and the seed is drawn from time and fight.
  const reported = fights?.[type - 1];
  const ours = reported ? { userId: left, fighters: reported.own } : sideOf(left, 0);
  const seed = reported?.seed ?? new Random(`${time} ${type}`).between(1, 9999);
  // The winner comes from the stored result. The opponent's side is built anew even where the
  // player's was kept.
  const record = stagedBetween(ours, sideOf(right, 1), wins[type - 1] ? left : right, seed, reported?.fightMap);
  if (!record) return {};
  const [one, other] = [faceOf(player, left), faceOf(player, right)];
  const { teamList, beTeamList, fightMap, randomSeed, winUserId } = record;
  return {
    playbackUser: {
      userId: left,
      niceName: one.name,
      sexId: one.sexId,
      fashion: one.fashion,
      rideMount: mountInFight(one),
      beUserId: right,
      beNiceName: other.name,
      beSexId: other.sexId,
      beFashion: other.fashion,
      beRideMount: mountInFight(other),
    },
    playbackCombat: { teamList, beTeamList },
    playbackParam: { fightMap, randomSeed, winUserId },
  };
});
