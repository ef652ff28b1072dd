/** Awards for the time online. */
import { answer, book, inLogin, joined, type Player, part, type Rows, refuse } from '../../area.ts';
import { claim } from '../common/deals.ts';

const [ONLINE_TIME, ONCE_AWRAD] = [31800, 31801] as const;

const CLAIM_ALL = 2;
/** The client asks every ten seconds: after a longer silence, in ms, the player was away. */
const LONGEST_SILENCE = 60_000;

/**
 * Minutes become seconds for the config: the award for 3 minutes has id 2 and time 180.
 */
const awards = (
  [
    [1, '2:1:5000'],
    [3, '1:5:3'],
    [5, '1:1:20'],
    [10, '2:5:10'],
    [20, '31:5:1'],
    [30, '2:1:30000'],
    [60, '1:1:100'],
    [120, '31:5:3'],
  ] as const
).map(([minutes, award], i) => ({ id: i + 1, time: 60 * minutes, award }));

export const rows: Rows = { activityOnlineConfig: awards };

/**
 * The veteran's 400,000 ms are 6 minutes 40 seconds: the awards for 1, 3 and 5 minutes are
 * reached, and the first is already claimed, which leaves two to take.
 */
export const online = part('online', ({ isVeteran, now }) => ({
  ms: isVeteran ? 400_000 : 0,
  lastSeen: now,
  claimed: isVeteran ? [1] : [],
}));

/**
 * Asking for the time also counts it: the time since the last call is added and `lastSeen` moves
 * on, so no stretch is counted twice. A silence of five minutes adds only one.
 */
function secondsOf(player: Player): number {
  const state = online(player);
  state.ms += Math.min(player.now - state.lastSeen, LONGEST_SILENCE);
  state.lastSeen = player.now;
  return Math.floor(state.ms / 1000);
}

inLogin((player) => {
  // Must come before `secondsOf`, or the time spent away would add up to a minute at each login.
  online(player).lastSeen = player.now;
  return { totalOnlineTime: secondsOf(player), totalOnlineAwardMsg: online(player).claimed.join('#') };
});
answer(ONLINE_TIME, (_, player) => ({ userTime: secondsOf(player) }));

answer(ONCE_AWRAD, ({ type, awardId }, player) => {
  const { claimed, ms } = online(player);
  // Uses the time as last counted by a login or ONLINE_TIME and adds none itself. `time` is in
  // seconds and `ms` in milliseconds, hence the factor.
  const due = awards.filter(
    ({ id, time }) => time * 1000 <= ms && !claimed.includes(id) && (type === CLAIM_ALL || id === awardId),
  );
  if (!due.length) refuse('没有可领取的奖励');
  // The filter above has already checked the time, so the condition passed here is simply true.
  return { award: joined(due.map((row) => claim(player, claimed, row, true))) };
});

book('onlineAwards', (player) => online(player).claimed);
