/** Bets on the day's duel of the throne peak, with their tasks and their chat. */
import { weekday } from '../../../src/core/calendar.ts';
import { startOfWeek } from '../../../src/game/common/phases.ts';
import { phaseOf } from '../../../src/game2/throne/peak/season.ts';
import { answer, atLogin, book, DAY, entrants, HOUR, onTime, type Player, part, refuse } from '../../area.ts';
import { betChat, betTasks, supporters, tasksOfType } from '../common/bets.ts';
import { faceOf } from '../common/faces.ts';
import { role } from '../player/role.ts';
import { did as didAnywhere, TaskDataMsg } from '../task/deeds.ts';
import { BET_EXP, betFields, levelOf, payRight } from './bets.ts';
import { daily, daysSoFar, isDecided, isRunning, onMonday, recordOf, seasonOf, throneInfo, winnerAt } from './peak.ts';
import { FIGHTS_OVER, offeredMatch } from './peakWeek.ts';

/**
 * Lets the player bet on one offered duel a day and counts tasks from those bets. A bet stores
 * only its time and the chosen id: the duel and its result are worked out again through
 * `offeredMatch`, so both must stay the same for a given time. Reads go through `stateOf`, which
 * pays right bets and starts a new week, then `betsOf`, which adds the veteran's earlier bets, and
 * `countsOf`, which fills the task counts from them. Pushes and replies are built on top of these.
 */
const [BET, BETS, CLAIM_TASK] = [33826, 33827, 33833] as const;

const { WZDFS_CAI, WZDFS_CAISUCCESS, WZDFS_FIGHT, WZDFS_CHAT } = TaskDataMsg;
const CHAT_TYPE = 8;

interface Bet {
  /** Its time, in ms. */
  time: number;
  /**
   * The user id of the player who was backed.
   */
  on: number;
  isPaid?: boolean;
}
const peakBets = part('thronePeakBets', (player) => ({
  bets: [] as Bet[],
  since: player.now,
  /** The season to which the bets belong, by its Monday. */
  week: startOfWeek(player.now),
}));
/**
 * A bet is not right before its day's fights are over, even though the winner can already be
 * worked out.
 */
const isRight = (player: Player, { time, on }: Bet): boolean =>
  isDecided(player, time) && offeredMatch(player, time).winner === on;
/** Bets and tasks count for their season only. */
function stateOf(player: Player) {
  const state = peakBets(player);
  const week = startOfWeek(player.now);
  // Paying comes before the change of week: the bets are emptied below, and last week's right bets
  // would otherwise go unpaid.
  payRight(player, state.bets, (bet) => isRight(player, bet));
  if (isRunning(player) && state.week !== week) {
    // Claimed tasks are cleared along with the counts, so they can be earned again. Outside a
    // running season the old state stays.
    Object.assign(state, { week, bets: [] });
    Object.assign(tasks.state(player), { counts: {}, claimed: [] });
  }
  return state;
}

/** The veteran has bet on the two days before he came. */
function betsOf(player: Player): Bet[] {
  const { since, bets, week } = stateOf(player);
  if (!player.isVeteran || !isRunning(player)) return bets;
  // The earlier bet is right and the later one wrong. They are rebuilt on each call and never
  // stored, so `payRight` doesn't get them. Days before this Monday are dropped: a veteran who
  // came on Tuesday has only Monday's wrong bet, and by the next week both are gone.
  const before = [2, 1].map((days) => new Date(since - days * DAY).setHours(13, 20, 0, 0));
  const past = before.flatMap((time, i) => {
    if (time < week) return [];
    const { one, other, winner } = offeredMatch(player, time);
    return { time, on: i === 0 ? winner : winner === one ? other : one };
  });
  return [...past, ...bets];
}
/**
 * Compares calendar days, not spans of 24 hours; 0 means no bet.
 */
const betOfDay = (player: Player, time: number): number =>
  betsOf(player).find((bet) => new Date(bet.time).toDateString() === new Date(time).toDateString())?.on ?? 0;

function offerAt(player: Player, time: number) {
  if (!isRunning(player)) return { roleList: [], supportMap: [], userGuessing: '', win: 0 };
  const match = offeredMatch(player, time);
  const backed = betOfDay(player, time);
  return {
    roleList: [match.one, match.other].map((it) => throneInfo(player, it)),
    win: winnerAt(match, weekday(time), time),
    // Nobody has bet before noon.
    supportMap:
      new Date(time).getHours() < 12
        ? []
        : supporters(player, `peak ${weekday(time)}`, [match.one, match.other], backed || undefined),
    userGuessing: backed ? String(backed) : '',
  };
}
atLogin(33822, (player) => offerAt(player, player.now));

const tasks = betTasks('throne peak', tasksOfType(10));
/** The state of the tasks, with duels, bets and right bets counted anew. */
function countsOf(player: Player) {
  // Bets come first because reading them may start a new week, which replaces the counts. The chat
  // count isn't set here: it grows through `tasks.did`.
  const bets = betsOf(player);
  const state = tasks.state(player);
  state.counts[WZDFS_FIGHT] = player.isVeteran ? daysSoFar(player).length : 0;
  state.counts[WZDFS_CAISUCCESS] = bets.filter((bet) => isRight(player, bet)).length;
  state.counts[WZDFS_CAI] = bets.length;
  return state;
}
const taskFields = (player: Player) => betFields(player, countsOf(player));
atLogin(33832, taskFields);
answer(CLAIM_TASK, ({ awardId }, player) => {
  // Brings the counts up to date before the claim is judged by them.
  countsOf(player);
  const award = tasks.claim(player, awardId);
  return { award, taskAward: tasks.state(player).claimed.join('#') };
});

answer(BET, ({ targetUserId }, player) => {
  if (phaseOf(seasonOf(player), player.now)?.phase !== 'bets') refuse('当前不在竞猜时间内');
  if (betOfDay(player, player.now)) refuse('今日已经竞猜过了');
  const { one, other } = offeredMatch(player, player.now);
  if (targetUserId !== one && targetUserId !== other) refuse('该选手不在竞猜名单中');
  // Pushes to the stored list, not to the result of `betsOf`, which is a new array for a veteran
  // in a running season and would lose the bet.
  stateOf(player).bets.push({ time: player.now, on: targetUserId });
  levelOf(player).exp += BET_EXP.placed;
  didAnywhere(player, WZDFS_CAI);
  player.pushAfter(33832, taskFields(player));
  player.pushAfter(1000411, noticeOf(player, role(player).petName, targetUserId));
  // Read after the bet is stored, so the support already includes it. The rate is empty when the
  // map has no entry for the backed player.
  const { supportMap, userGuessing } = offerAt(player, player.now);
  return { userGuessing, supportRate: supportMap.find(({ key }) => key === userGuessing)?.value ?? '' };
});
answer(BETS, (_, player) => ({
  list: betsOf(player).map(({ time, on }) => recordOf(player, offeredMatch(player, time), time, on)),
}));

// A spoken line counts twice: for the tasks of this contest and for those elsewhere.
betChat(CHAT_TYPE, {
  say: (player, text) => player.pushAfter(1000410, { text }),
  spoke(player) {
    tasks.did(player, WZDFS_CHAT);
    didAnywhere(player, WZDFS_CHAT);
  },
});
const noticeOf = (player: Player, name: string, on: number) => ({ text: `${name}:${faceOf(player, on).name}` });
/** On his first login the player finds a line and a bet in the chat. They are told only once: his device keeps them. */
const heard = part('thronePeakChat', () => ({ words: false, bet: false }));
// The flag is set before the reply, so a later login gets nothing. Line and bet have separate
// flags because they answer separate commands. Without a running season the flag stays unset and
// the line waits.
atLogin(1000410, (player) => {
  if (heard(player).words || !isRunning(player)) return {};
  heard(player).words = true;
  const { name, serversOn } = player.random.pick(entrants);
  return { text: JSON.stringify({ text: '今晚这场谁能赢？', serverId: player.server + serversOn, name }) };
});
atLogin(1000411, (player) => {
  if (heard(player).bet || !isRunning(player)) return {};
  heard(player).bet = true;
  return noticeOf(player, player.random.pick(entrants).name, offeredMatch(player, player.now).one);
});

onTime(1000333, daily(0), (player, time) => ({ roleList: offerAt(player, time).roleList }));
onTime(33832, onMonday, taskFields);
// After the push with the winner, at which the client counts a right bet by itself.
onTime(33832, daily(FIGHTS_OVER + 1000), taskFields);
// Noon is the first moment at which `offerAt` fills the support map; any earlier push would send
// it empty.
onTime(1000412, daily(12 * HOUR), (player, time) => ({ supportMap: offerAt(player, time).supportMap }));
onTime(1000413, daily(FIGHTS_OVER), (player, time) => ({ winner: offerAt(player, time).win }));

book('thronePeakBets', (player) => ({
  bet: betOfDay(player, player.now),
  tasks: countsOf(player).claimed.length,
  levels: levelOf(player).claimed.length,
}));
