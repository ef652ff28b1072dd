/** Bets on the day's match of the team cup, with their coins, their tasks and their chat. */
import { weekday } from '../../../src/core/calendar.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { startOfWeek } from '../../../src/game/common/phases.ts';
import { stage } from '../../../src/game2/throne/cup/season.ts';
import { answer, atLogin, book, DAY, entrants, onTime, type Player, part, refuse, startOfDay } from '../../area.ts';
import { betChat, betTasks, supporters, tasksOfType } from '../common/bets.ts';
import { lineups } from '../lineup/lineups.ts';
import { did as didAnywhere, TaskDataMsg } from '../task/deeds.ts';
import { BET_EXP, betFields, levelOf, payRight } from './bets.ts';
import { daily, isRunning, onMonday, reportOf, stageOf, teamRecord, timeMap, winnerAt } from './cup.ts';
import { CUP_TASK } from './cupRows.ts';
import { MATCH_OVER, offeredMatch } from './cupWeek.ts';

const [MSG, BET, BETS, STATE, CLAIM_TASK] = [200534, 200538, 200539, 200542, 200543] as const;

const CHAT_TYPE = 10;
const FIRST_COINS = 1000;

interface Bet {
  /** Its time, in ms. */
  time: number;
  on: string;
  count: number;
  isPaid?: boolean;
}
const cupBets = part('teamCupBets', (player) => ({
  coins: FIRST_COINS,
  bets: [] as Bet[],
  since: player.now,
  /** The season of the tasks, by its Monday. */
  week: startOfWeek(player.now),
}));

const tasks = betTasks('team cup', tasksOfType(12));
/** Bets and tasks count for their season only. */
function stateOf(player: Player, time = player.now) {
  const state = cupBets(player);
  if (isRunning(player) && state.week !== startOfWeek(time)) {
    settle(player, time);
    // Each season begins with at least the coins of the first, so whoever has lost all can bet again.
    Object.assign(state, { week: startOfWeek(time), bets: [], coins: Math.max(state.coins, FIRST_COINS) });
    Object.assign(tasks.state(player), { counts: {}, claimed: [] });
  }
  return state;
}

/** The veteran has bet on the two days before he came, and was right once. */
function betsOf(player: Player): Bet[] {
  const { since, bets } = stateOf(player);
  if (!player.isVeteran || !isRunning(player)) return bets;
  const past = [2, 1].map((days, i): Bet => {
    const time = new Date(since - days * DAY).setHours(13, 20, 0, 0);
    const { one, other, winner } = offeredMatch(player, time);
    return { time, on: i === 0 ? winner : winner === one ? other : one, count: 100, isPaid: true };
  });
  return [...past.filter(({ time }) => time >= startOfWeek(player.now)), ...bets];
}
const isSameDay = (one: number, other: number): boolean =>
  new Date(one).toDateString() === new Date(other).toDateString();
const betOfDay = (player: Player, time: number): Bet | undefined =>
  betsOf(player).find((bet) => isSameDay(bet.time, time));
const isRight = (player: Player, { time, on }: Bet): boolean => offeredMatch(player, time).winner === on;

/** For each right bet the player gets twice what he has bet, and experience. */
function settle(player: Player, now = player.now): void {
  const isWon = (bet: Bet) => now >= startOfDay(bet.time) + MATCH_OVER && isRight(player, bet);
  for (const { count } of payRight(player, cupBets(player).bets, isWon)) cupBets(player).coins += 2 * count;
}

function supportersAt(player: Player, time: number) {
  // Nobody has bet before noon.
  if (new Date(time).getHours() < 12) return [];
  const { one, other } = offeredMatch(player, time);
  return supporters(player, `team cup ${weekday(time)}`, [one, other], betOfDay(player, time)?.on);
}
function offerAt(player: Player, time: number) {
  if (!isRunning(player)) return { teamList: [], win: '', supportMap: [] };
  const match = offeredMatch(player, time);
  return {
    teamList: [match.one, match.other].map((id) => teamRecord(player, id)),
    win: winnerAt(match, weekday(time), time),
    supportMap: supportersAt(player, time),
  };
}
answer(MSG, (_, player) => {
  settle(player);
  return { ...offerAt(player, player.now), guessingCoin: stateOf(player).coins };
});

/** The state of the tasks, with the bets and the right bets counted anew. */
function countsOf(player: Player) {
  const bets = betsOf(player);
  const state = tasks.state(player);
  state.counts[CUP_TASK.bet] = bets.length;
  state.counts[CUP_TASK.chat] ??= 0;
  state.counts[CUP_TASK.right] = bets.filter((bet) => bet.isPaid && isRight(player, bet)).length;
  return state;
}
answer(STATE, (_, player) => {
  settle(player);
  const deployModel = lineups(player)[HeroDmblCMD.HEROZDZBS];
  return {
    ...betFields(player, countsOf(player)),
    seasonTimeMap: timeMap(player),
    ...(deployModel && { deployModel }),
  };
});
answer(CLAIM_TASK, ({ taskId }, player) => {
  countsOf(player);
  const award = tasks.claim(player, taskId);
  return { award, taskAward: tasks.state(player).claimed.join('#') };
});

answer(BET, ({ teamId, count }, player) => {
  const state = stateOf(player);
  if (!isRunning(player) || stageOf(player) !== stage.betting) refuse('当前不在竞猜时间内');
  if (betOfDay(player, player.now)) refuse('今日已经竞猜过了');
  const { one, other } = offeredMatch(player, player.now);
  if (teamId !== one && teamId !== other) refuse('该战队不在竞猜名单中');
  if (count < 1 || count > state.coins) refuse('竞猜币不足');
  state.coins -= count;
  state.bets.push({ time: player.now, on: teamId, count });
  levelOf(player).exp += BET_EXP.placed;
  didAnywhere(player, TaskDataMsg.ZDZHENGBAJC);
  return { supportRate: teamId };
});
answer(BETS, (_, player) => ({
  guessingRecord: betsOf(player).map(({ time, on }) => reportOf(player, offeredMatch(player, time), time, on)),
}));

betChat(CHAT_TYPE, {
  say: (player, text) => player.pushAfter(1000369, { text }),
  spoke(player) {
    tasks.did(player, CUP_TASK.chat);
    didAnywhere(player, TaskDataMsg.ZDZHENGBALT);
  },
});
/** On his first login the player finds a line in the chat. It is told only once, because his device keeps it. */
const heard = part('teamCupChat', () => ({ words: false }));
atLogin(1000369, (player) => {
  if (heard(player).words || !isRunning(player)) return {};
  heard(player).words = true;
  const { name, serversOn } = player.random.pick(entrants);
  return { text: JSON.stringify({ text: '今晚押哪一队？', serverId: player.server + serversOn, name }) };
});

onTime(1000358, daily(0), (player, time) => ({ teamList: offerAt(player, time).teamList }));
onTime(1000372, daily(MATCH_OVER), (player, time) => {
  settle(player, time);
  return { guessingCoin: cupBets(player).coins };
});
onTime(1000372, onMonday, (player) => ({ guessingCoin: stateOf(player).coins }));
onTime(1000365, daily(MATCH_OVER), (player, time) => ({ winner: offerAt(player, time).win }));

book('teamCup', (player) => {
  stateOf(player);
  return {
    bet: isRunning(player) ? (betOfDay(player, player.now)?.on ?? '') : '',
    coins: cupBets(player).coins,
    tasks: tasks.state(player).claimed.length,
  };
});
