/** A picture whose pieces are lit for coins, with prizes and tasks. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, type Counts, grant, type Player, pay, type Rows, refuse, watch } from '../../area.ts';
import { JIGSAW } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { runCurrency } from '../common/runCurrency.ts';
import { countOf } from '../recruit/pools.ts';
import { TaskDataMsg } from '../task/deeds.ts';
import { skipOf } from '../task/taskRows.ts';
import { way } from './ways.ts';

/**
 * Pieces, prizes and tasks all read and write one per-player state, which holds coins, lit pieces,
 * claimed prizes, the chosen grand prize and task counters. Recruits and merchant purchases raise
 * the counters through the two watchers at the end, a finished task pays coins, a coin lights a
 * piece, and the number of lit pieces opens the prizes. Each request handler calls openRun before
 * it touches the state, and makes its own checks before it pays or grants.
 */
const [BOARD, LIGHT, CLAIM, CHOOSE, TASKS, CLAIM_TASK] = [33114, 33115, 33116, 33117, 33121, 33122] as const;

const COIN_TYPE = 266;
const ICON = 'image/PropIcon/jigsawCoin.png';
const jigsawCoins = (num: number): string => `1:${COIN_TYPE}:${num}`;

const listing = announced([
  { id: JIGSAW, type: ActivityCMD.LEXIANGPINTU, name: '乐享拼图', word: '拼图', sign: 'jigsaw-piece:gold' },
]);
export const pictures = { ...listing.pictures, [ICON]: { sign: 'jigsaw-piece:gold' } };

const pieces = Array.from({ length: 20 }, (_, i) => ({
  id: i + 1,
  location: i + 1,
  cost: jigsawCoins(1),
  type: 1,
  version: 1,
}));
/** One of them lies behind each piece. */
const surprises = ['2:1:20000', '3:5:1', '103:5:2', '1:1:50', '104:5:1', '2:5:5'];

const prizes = (
  [
    ['1:1:200', 4, 1],
    ['31:5:2', 8, 1],
    ['14:5:1', 12, 1],
    ['32:5:2', 16, 1],
    ['32:5:10', 20, 2],
    ['13:5:3', 20, 2],
    ['1:1:1888', 20, 2],
    ['104:5:20', 20, 2],
    ['3:5:30', 20, 2],
    ['14:5:5', 20, 2],
    ['31:5:20', 20, 2],
    ['103:5:100', 20, 2],
    ['2:1:2000000', 20, 2],
  ] as const
).map(([award, choose, type], i) => ({ id: i + 1, award, choose, type, version: 1 }));

const RACE_RECRUITS = 21;
const MERCHANT_GOODS = 11;
/**
 * The part of `num` after the colon is the amount needed, and the task claim below splits it out
 * again, so the two must keep the same form. A type other than RACE_RECRUITS gets the merchant's
 * skip id.
 */
const task = (id: number, name: string, type: number, need: number, coins: number) => ({
  id,
  name,
  award: `${jigsawCoins(coins)}#2:1:20000`,
  type,
  num: `0:${need}`,
  skipId: skipOf(type === RACE_RECRUITS ? TaskDataMsg.ZHENGYINGZHAOMU : TaskDataMsg.YUNYOU_COUNT),
  version: 1,
});
const tasks = [
  task(1, '进行 1 次种族招募', RACE_RECRUITS, 1, 1),
  task(2, '进行 10 次种族招募', RACE_RECRUITS, 10, 2),
  task(3, '进行 20 次种族招募', RACE_RECRUITS, 20, 3),
  task(4, '在云游商人处购买 3 件商品', MERCHANT_GOODS, 3, 2),
  task(5, '在云游商人处购买 8 件商品', MERCHANT_GOODS, 8, 3),
];

export const rows: Rows = {
  ...listing.rows,
  activityPintuConfig: pieces,
  activityPintuAddConfig: prizes,
  activityPintuTaskConfig: tasks,
  currencyConfig: [
    {
      currencyId: 1,
      type: COIN_TYPE,
      name: '拼图币',
      quality: 4,
      intro: '点亮拼图所需，活动结束后作废。',
      source: String(way.jigsaw),
      icon: ICON,
    },
  ],
};

/**
 * The veteran starts in the middle of things: four lit pieces meet the first prize's threshold of
 * 4, and 10 recruits meet task 2 but not task 3, which needs 20. Task 1 is already claimed.
 */
const state = ofRun(JIGSAW, ({ isVeteran }) => ({
  coins: isVeteran ? 10 : 0,
  lit: isVeteran ? [1, 7, 8, 13] : [],
  claimed: [] as number[],
  /** The grand prize; 0 for none. */
  chosen: 0,
  /** By the type of task. */
  progress: (isVeteran ? { [RACE_RECRUITS]: 10, [MERCHANT_GOODS]: 1 } : {}) as Counts,
  claimedTasks: isVeteran ? [1] : [],
}));
runCurrency(COIN_TYPE, JIGSAW, state, 'coins');

const claimedPrizes = (player: Player) => [{ key: '1', value: state(player).claimed.join('#') }];
/**
 * A choice of 0 becomes an empty string instead of "0", so the client gets no id when nothing is
 * chosen.
 */
const chosenOf = (player: Player): string => String(state(player).chosen || '');

answer(BOARD, ({ activityNum }, player) => {
  openRun(player, activityNum);
  const { lit, coins } = state(player);
  return {
    optionalAward: chosenOf(player),
    pintuRecord: lit.join('#'),
    pintuAwardRecord: claimedPrizes(player),
    pintuNum: coins,
    activityId: JIGSAW,
  };
});
answer(LIGHT, ({ activityNum, pintuId }, player) => {
  openRun(player, activityNum);
  const { lit } = state(player);
  const piece = pieces.find(({ id }) => id === pintuId) ?? refuse('拼图不存在');
  // Both refusals come before the payment, so an unknown or already lit piece costs no coin and
  // cannot enter `lit` twice. That matters because the length of `lit` is what opens the prizes.
  if (lit.includes(pintuId)) refuse('这块拼图已点亮');
  const cost = pay(player, piece.cost);
  lit.push(pintuId);
  return { cost, award: grant(player, player.random.pick(surprises)), pintuRecord: lit.join('#') };
});
answer(CLAIM, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const { lit, claimed, chosen } = state(player);
  const prize = prizes.find(({ id }) => id === awardId);
  // Prizes of type 2 all need the full 20 pieces, and only the chosen one of them can be claimed.
  // An unknown id passes this line and goes to claim as undefined.
  if (prize?.type === 2 && prize.id !== chosen) refuse('请先选择终极大奖');
  const award = claim(player, claimed, prize, lit.length >= (prize?.choose ?? 0));
  return { award, pintuAwardRecord: claimedPrizes(player) };
});
answer(CHOOSE, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  if (prizes.find(({ id }) => id === awardId)?.type !== 2) refuse('奖励不存在');
  // The choice may be changed freely until the chosen prize is claimed, then it is fixed. Before
  // any choice `chosen` is 0, which no prize has as its id, so the test lets the first choice
  // through.
  if (state(player).claimed.includes(state(player).chosen)) refuse('终极大奖已领取');
  state(player).chosen = awardId;
  return { optionalAward: chosenOf(player) };
});

answer(TASKS, ({ activityNum }, player) => {
  openRun(player, activityNum);
  const { progress, claimedTasks } = state(player);
  return {
    taskMap: Object.entries(progress).map(([id, num]) => ({ id: Number(id), num })),
    taskAward: claimedTasks.join('#'),
  };
});
answer(CLAIM_TASK, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const { progress, claimedTasks } = state(player);
  const done = tasks.find(({ id }) => id === awardId);
  // For task 2, "0:10" gives 10. An unknown id gives NaN here, but the check for undefined in the
  // next line comes first, so NaN is not compared.
  const need = Number(done?.num.split(':')[1]);
  const award = claim(player, claimedTasks, done, done !== undefined && (progress[done.type] ?? 0) >= need);
  return { award, taskAward: claimedTasks.join('#') };
});

/**
 * Tasks of one type share a counter, which claiming does not lower: 10 recruits fulfil both the
 * task for 1 and the task for 10. A type without an entry starts from 0.
 */
function count(player: Player, type: number, num: number): void {
  const { progress } = state(player);
  progress[type] = (progress[type] ?? 0) + num;
}
const MERCHANT_BUY = 30402;
const RACERECRUIT = 31002;
// The request lists the goods with "#" between them, so "3#5#8" counts as three purchases.
watch(
  MERCHANT_BUY,
  ({ commodityId }, player) =>
    () =>
      count(player, MERCHANT_GOODS, commodityId.split('#').length),
);
watch(
  RACERECRUIT,
  ({ recruitType }, player) =>
    () =>
      count(player, RACE_RECRUITS, countOf(recruitType)),
);
