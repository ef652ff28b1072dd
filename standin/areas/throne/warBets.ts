/** Bets on three pairs of the throne war, from eight until two, with their tasks and their chat. */
import { betPhase, GROUPS, quizTask } from '../../../src/game2/throne/war/betRules.ts';
import {
  answer,
  atLogin,
  book,
  DAY,
  entrants,
  type Player,
  part,
  Random,
  refuse,
  rowsOf,
  startOfDay,
} from '../../area.ts';
import { betChat, betTasks, supporters } from '../common/bets.ts';
import { faceOf } from '../common/faces.ts';
import { inOneFight, knockout, type Match, shuffled } from '../common/knockout.ts';
import { role } from '../player/role.ts';
import { BET_EXP, betClaims, betFields, levelOf, payRight } from './bets.ts';
import { duelDetail, duelRecord, throneInfo } from './duels.ts';
import { war } from './war.ts';

/**
 * Works out the pairs of a day and their winners from a seed made of that day, so only the bets
 * need storing and an old bet is settled by computing its day again. Requests find a pair by day
 * and group, and the list of winners stays empty until two o'clock. Task counts for bets are
 * rebuilt from the bets before they are shown or claimed, whereas chat is counted message by
 * message.
 */
const [MSG, DETAIL, BET, BETS, BET_DETAIL, AWARDS] = [33511, 33512, 33513, 33514, 33515, 33517] as const;

const CHAT_TYPE = 7;

interface Bet {
  /** In ms. */
  time: number;
  /**
   * Counted from 1, so group 1 is the first pair of the day.
   */
  group: number;
  /**
   * The user id of the one who was bet on.
   */
  on: number;
  isPaid?: boolean;
}
/**
 * `since` is the moment at which this state was made. It stays fixed, so that the veteran's
 * earlier bets don't move along with the clock.
 */
const warBets = part('throneWarBets', (player) => ({ bets: [] as Bet[], since: player.now }));

/** The pairs of a day, one for each group. */
function pairsOn(player: Player, time: number): Match<number>[] {
  const seed = `throne war ${startOfDay(time)}`;
  // Eight of the first 40 entrants give four pairs in the first round, of which only as many as
  // there are groups are kept. Changing the seed or either number would change the pairs of past
  // days too, and with them the outcome of stored bets.
  const ids = shuffled(entrants.slice(0, 40), seed).slice(0, 8);
  const [pairs] = knockout(
    ids.map(({ userId }) => userId),
    { seed, powersOf: inOneFight((userId) => faceOf(player, userId).power) },
  );
  return pairs!.slice(0, GROUPS.length);
}
/**
 * Group 0 or one beyond the last finds no entry and is refused.
 */
const pairOf = (player: Player, time: number, group: number): Match<number> =>
  pairsOn(player, time)[group - 1] ?? refuse('没有这一组');
/**
 * Two o'clock on the day of `time`, not today: yesterday's bet is settled this morning, while one
 * from today is open until 14:00.
 */
const isSettled = (player: Player, time: number): boolean => player.now >= new Date(time).setHours(14, 0, 0, 0);

/** The veteran has bet on the two days before he came. */
function betsOf(player: Player): Bet[] {
  const { since, bets } = warBets(player);
  if (!player.isVeteran) return bets;
  // These bets are computed at each call and not stored. Group 1 lies one day back and is right,
  // group 2 lies two days back and is wrong. Half past nine falls within the hours for betting.
  const past = [1, 2].map((group) => {
    const time = new Date(since - group * DAY).setHours(9, 30, 0, 0);
    const { one, other, winner } = pairOf(player, time, group);
    return { time, group, on: group === 1 ? winner : winner === one ? other : one };
  });
  return [...past, ...bets];
}
/**
 * Comparing the starts of the days lets a bet from 9:30 match the whole day. BET uses this to
 * allow one bet per group and day.
 */
const betToday = (player: Player, group: number): Bet | undefined =>
  betsOf(player).find((bet) => bet.group === group && startOfDay(bet.time) === startOfDay(player.now));

function supportMap(player: Player, group: number) {
  // The pair is looked up first, so an unknown group is refused even before eight.
  const { one, other } = pairOf(player, player.now, group);
  // Nobody has bet before eight.
  if (new Date(player.now).getHours() < 8) return [];
  return supporters(player, `war ${startOfDay(player.now)} ${group}`, [one, other], betToday(player, group)?.on);
}
/**
 * Groups without a bet are left out of the list.
 */
const guesses = (player: Player) =>
  GROUPS.flatMap((group) => {
    const bet = betToday(player, group);
    return bet ? { key: String(group), value: String(bet.on) } : [];
  });

answer(MSG, (_, player) => {
  // The keys follow the order of the pairs and so equal the group numbers that `pairOf` accepts.
  const groups = pairsOn(player, player.now).map((match, i) => ({ match, key: String(i + 1) }));
  return {
    roleMap: groups.map(({ match, key }) => ({
      key,
      value: [match.one, match.other].map((it) => throneInfo(player, war(player).teams, it)),
    })),
    recordMap: GROUPS.map((group) => ({ key: String(group), value: supportMap(player, group) })),
    userGuessingMap: guesses(player),
    winningMap: isSettled(player, player.now)
      ? groups.map(({ match, key }) => ({ key, value: String(match.winner) }))
      : [],
  };
});
answer(BET, ({ group, targetUserId }, player) => {
  if (betPhase(player.now).phase !== 'bets') refuse('当前不在竞猜时间内');
  if (betToday(player, group)) refuse('本组已经竞猜过了');
  const { one, other } = pairOf(player, player.now, group);
  if (targetUserId !== one && targetUserId !== other) refuse('该选手不在竞猜名单中');
  // The bet is stored only after all checks, and before the answer is put together, so that both
  // maps below already contain it.
  warBets(player).bets.push({ time: player.now, group, on: targetUserId });
  levelOf(player).exp += BET_EXP.placed;
  player.pushAfter(1000421, noticeOf(player, role(player).petName, targetUserId));
  return { userGuessingMap: guesses(player), recordMap: supportMap(player, group) };
});

// ---- the fights of a pair

answer(DETAIL, ({ group }, player) => {
  const match = pairOf(player, player.now, group);
  return duelDetail(player, war(player).teams, match, isSettled(player, player.now));
});
// Each bet is looked up with its own time, since the same group has another pair on another day.
answer(BETS, (_, player) => ({
  list: betsOf(player).map(({ time, group, on }) => {
    const told = { timestamp: time, group, support: on, isOver: isSettled(player, time) };
    return duelRecord(player, pairOf(player, time, group), told);
  }),
}));
answer(BET_DETAIL, ({ target1, target2, timestamp }, player) => {
  // The order matters: `target1` has to be `one` and `target2` to be `other`. The same two the
  // other way round are not found.
  const match = pairsOn(player, timestamp).find(({ one, other }) => one === target1 && other === target2);
  return duelDetail(player, war(player).teams, match ?? refuse('记录已过期'), isSettled(player, timestamp));
});

// ---- tasks

const tasks = betTasks('throne war', () =>
  rowsOf('throneQuizTaskConfig').map(({ type: key, num: need, ...row }) => ({ ...row, key, need })),
);
/** The state of the tasks, with bets and right bets counted anew. */
function countsOf(player: Player) {
  const state = tasks.state(player);
  const isRight = ({ time, group, on }: Bet) => isSettled(player, time) && pairOf(player, time, group).winner === on;
  // Only stored bets are passed on for payment. The veteran's two computed ones count for the
  // tasks below, but earn nothing here.
  payRight(player, warBets(player).bets, isRight);
  // The counts are set, not raised, so calling this repeatedly doesn't count a bet twice.
  state.counts[quizTask.bet] = betsOf(player).length;
  state.counts[quizTask.right] = betsOf(player).filter(isRight).length;
  return state;
}
answer(AWARDS, (_, player) => betFields(player, countsOf(player)));
betClaims.set(1, (player, id) => {
  // Counts first, because a bet may have become right at two o'clock without any request since
  // then.
  countsOf(player);
  const award = tasks.claim(player, id);
  return { award, taskAward: tasks.state(player).claimed.join('#') };
});

// ---- the chat

betChat(CHAT_TYPE, {
  say: (player, text) => player.pushAfter(1000420, { text }),
  spoke: (player) => tasks.did(player, quizTask.chat),
});
const noticeOf = (player: Player, name: string, on: number) => ({ text: `${name}:${faceOf(player, on).name}` });
/** On his first login the player finds a bet in the chat. It is told only once, because his device keeps it. */
const heard = part('throneWarChat', () => ({ bet: false }));
// The flag is set before the notice is made, so later logins get an empty answer. The fixed seed
// picks the same name for every veteran.
atLogin(1000421, (player) => {
  if (heard(player).bet || !player.isVeteran) return {};
  heard(player).bet = true;
  const who = new Random('throne war notice').pick(entrants);
  return noticeOf(player, who.name, pairOf(player, player.now, 1).one);
});

book('throneWarBets', (player) => tasks.state(player).claimed.length);
