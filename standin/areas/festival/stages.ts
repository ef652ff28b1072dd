/** A fair with a long table: work on it takes things that the daily tasks bring. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  book,
  type Counts,
  daily,
  grant,
  itemType,
  type Pictures,
  type Player,
  pay,
  type Rows,
  refuse,
  textEntries,
} from '../../area.ts';
import { FESTIVAL } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { dayOfRun, isRunning, ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { runCurrency } from '../common/runCurrency.ts';
import { wayTo } from '../common/ways.ts';
import { type Deeds, did, TaskDataMsg, tally } from '../task/deeds.ts';
import { type Goal, tasksOf, taskType } from '../task/taskRows.ts';
import { way } from './ways.ts';

/**
 * Builds the tables of a timed event and answers its requests: the player pays leaves to work
 * through five steps, one after the other. Daily tasks award the leaves, DW_DO_TASK spends them,
 * counts the work on the current step and draws a random reward, and DW_GET_ST_AWARD handles the
 * award of a finished task or step. The state of the run lies in `fair`, while the deeds behind
 * the daily tasks lie apart in `today`. Rows and handlers are derived from the same `steps` and
 * `dayPlans`, so their ids and numbers agree.
 */
const [DW_GET_ST_AWARD, DW_DO_TASK] = [33692, 33693] as const;

const LEAF_TYPE = 461;
const ICON = 'image/PropIcon/reedLeaf.png';
const reedLeaves = (num: number): string => `1:${LEAF_TYPE}:${num}`;
const clawBadges = (num: number): string => `1:${itemType.clawBadge}:${num}`;
/**
 * Leaves paid for one piece of work. The handler and both config rows read this constant, so the
 * price shown and the price paid stay equal.
 */
const PRICE = 10;

const listing = announced([
  { id: FESTIVAL, type: ActivityCMD.DW, name: '端午庆典', word: '端午', sign: 'sailboat:red' },
]);

/** Each step has a condition of its own, far from those of other tasks. */
const FIRST_CONDITION = 1101;
/**
 * Ids run from 1 and conditions from 1101, both by position, so reordering the list changes what a
 * player's stored counts refer to. `nextId` chains the steps: step 1 points to 2, and step 5 ends
 * the chain with -1.
 */
const steps = (
  [
    ['清洗粽叶', 6, 'curled-leaf:leaf', `1:1:100#${clawBadges(2)}`],
    ['淘米拌馅', 8, 'bowl-of-rice:blue', '31:5:3#2:1:50000'],
    ['包扎粽子', 10, 'bamboo:leaf', `14:5:1#${clawBadges(5)}`],
    ['上笼蒸粽', 12, 'cauldron:fire', '32:5:2#1:1:200'],
    ['装盒赠友', 14, 'present:red', '32:5:5#13:5:1#1:1:500'],
  ] as const
).map(([name, need, sign, award], i, { length }) => ({
  id: i + 1,
  name,
  need,
  sign,
  award,
  condition: FIRST_CONDITION + i,
  nextId: i + 1 < length ? i + 2 : -1,
}));
/**
 * These stay in the order of `steps`, because `rows` pairs a step with its task by index.
 */
const stageTasks = tasksOf(
  153_001,
  taskType.activity,
  steps.map(({ name, need, award, condition }): Goal => [`${name} ${need} 次`, condition, need, award]),
);

const { FRIEND_SEND, GANGS_MAKE, MAKEEQUIP_COUNT, SHOP_COUNT, SPEED_FIGHT, TOWER_COUNT, WEIPAI_COUNT, YUNYOU_COUNT } =
  TaskDataMsg;
const leaves = (num: number): string => `${reedLeaves(num)}#2:1:10000`;
/** The daily tasks of odd and of even days. */
const dayPlans: readonly (readonly Goal[])[] = [
  [
    ['快速挂机 1 次', SPEED_FIGHT, 1, leaves(20)],
    ['向云游商人购买 1 次', YUNYOU_COUNT, 1, leaves(20)],
    ['赠送 3 次友情点', FRIEND_SEND, 3, leaves(20)],
    ['打造 2 件装备', MAKEEQUIP_COUNT, 2, `${reedLeaves(20)}#${clawBadges(4)}`],
  ],
  [
    ['派遣英雄 2 次', WEIPAI_COUNT, 2, leaves(20)],
    ['挑战通天塔 2 次', TOWER_COUNT, 2, leaves(20)],
    ['在寻宝商店购买 2 件', SHOP_COUNT, 2, leaves(20)],
    ['建设公会 1 次', GANGS_MAKE, 1, `${reedLeaves(20)}#${clawBadges(4)}`],
  ],
];
const DAYS = 7;
/**
 * Each day gets its own block of ten task ids: day 1 starts at 153101 and day 7 at 153161. The
 * index counts from 0, so days 1, 3, 5 and 7 take the first plan and days 2, 4 and 6 the second.
 */
const dayTasks = Array.from({ length: DAYS }, (_, day) =>
  tasksOf(153_101 + 10 * day, taskType.activity, dayPlans[day % dayPlans.length]!),
);
/**
 * The row id carries the day, so a claimed id can't collide with one from another day: the second
 * task of day 3 has index 2 and gets 10 * 2 + 1 + 1 = 22. `version` holds the day counted from 1,
 * which `tasksToday` filters by.
 */
const dailyRows = dayTasks.flatMap((tasks, day) =>
  tasks.map((task, i) => ({ id: 10 * day + i + 1, taskId: task.id, version: day + 1, activityVersion: 1 })),
);

/**
 * Reward and weight. The weights add up to 100, so each one reads as a percentage; the same number
 * goes to the client as `pro`.
 */
const rewards = [
  ['2:1:20000', 40],
  ['2:5:5', 25],
  ['3:5:2', 15],
  ['103:5:1', 10],
  ['1:1:50', 7],
  ['31:5:1', 3],
] as const;

const deskOf = (id: number): string => `ActivityDW/desk${id}.png`;
const bubbleOf = (id: number): string => `ActivityDW/bubble${id}.png`;
export const pictures: Pictures = {
  ...listing.pictures,
  [ICON]: { sign: 'curled-leaf:leaf' },
  ...Object.fromEntries(
    steps.flatMap(({ id, sign }) => [
      [deskOf(id), { kind: 'fairDesk' as const }],
      [bubbleOf(id), { kind: 'thing' as const, sign }],
    ]),
  ),
};
export const rows: Rows = {
  ...listing.rows,
  dwActivityNameConfig: steps.map(({ id, name, nextId }, i) => ({
    id,
    name,
    taskId: stageTasks[i]!.id,
    activityVersion: 1,
    nextId,
    deskRes: deskOf(id),
    bubbleRes: bubbleOf(id),
  })),
  dwActivityTaskConfig: dailyRows,
  dwRandomRewardConfig: rewards.map(([reward, pro], i) => ({ id: i + 1, reward, pro })),
  taskConfig: [...stageTasks, ...dayTasks.flat()],
  gameConfig: [
    { name: 'dw_reward_show', value: '1:1:50#31:5:1#3:5:2' },
    { name: 'dw_consume_number', value: String(PRICE) },
    { name: 'activity_theme_dw', value: reedLeaves(PRICE) },
  ],
  currencyConfig: [
    {
      currencyId: 1,
      type: LEAF_TYPE,
      name: '粽叶',
      quality: 4,
      intro: '端午庆典中包粽子所需，活动结束后作废。',
      source: String(way.stages),
      icon: ICON,
    },
  ],
  gainWayConfig: [wayTo(way.stages, '端午庆典', { activityId: ActivityCMD.DW })],
  tipsConfig: [
    { id: 274, text: '这一步的奖励已领取' },
    { id: 275, text: '该任务的奖励已领取' },
    { id: 276, text: '粽叶不足，完成每日任务可获得' },
  ],
};

/**
 * `done` and `claimed` go by step id, `claimedTasks` by the id of a daily row. The veteran has
 * finished step 1 with 6 of 6, stands at 3 of 8 in step 2, and his 85 leaves pay for eight pieces
 * of work with 5 left over.
 */
export const fair = ofRun(FESTIVAL, ({ isVeteran }) => ({
  leaves: isVeteran ? 85 : 0,
  /** How often the player has worked on each step. */
  done: (isVeteran ? { 1: 6, 2: 3 } : {}) as Counts,
  claimed: [] as number[],
  claimedTasks: [] as number[],
}));
// Ties the leaf currency to the `leaves` field of the run's state, the same field that the login
// message reports as `count`.
runCurrency(LEAF_TYPE, FESTIVAL, fair, 'leaves');

/**
 * The target is the second part of the colon-separated condition.
 */
const needOf = ({ conditionNum }: { conditionNum: string }): number => Number(conditionNum.split(':')[1]);

const today = daily('festivalDeeds', () => ({ deeds: {} as Deeds }));
const counted = tally((player) => today(player).deeds);
/**
 * Gives no tasks outside the run. The day is capped at 7, so a longer run stays on the last day's
 * tasks instead of reading past `dayTasks`. The lookup by task id finds a match because
 * `dailyRows` was made from these very lists.
 */
function tasksToday(player: Player) {
  if (!isRunning(player, FESTIVAL)) return [];
  const day = Math.min(DAYS, dayOfRun(player, FESTIVAL));
  return dailyRows
    .filter(({ version }) => version === day)
    .map(({ id, taskId }) => ({ id, task: dayTasks[day - 1]!.find((task) => task.id === taskId)! }));
}
/**
 * Keyed by the id of the daily row, not by the task id, just as `claimedTasks` is.
 */
const progressToday = (player: Player): Counts =>
  Object.fromEntries(tasksToday(player).map(({ id, task }) => [id, counted(player, task)]));

atLogin(1000331, (player) => ({
  daysTaskMap: textEntries(progressToday(player)),
  daysTaskAwardRecord: fair(player).claimedTasks.join(':'),
  taskMap: textEntries(fair(player).done),
  taskAwardRecord: fair(player).claimed.join(':'),
  activityId: FESTIVAL,
  count: fair(player).leaves,
}));

answer(DW_DO_TASK, ({ activityNum, configId }, player) => {
  openRun(player, activityNum);
  const { done } = fair(player);
  // The first step still short of its need is the current one, so steps can't be skipped and a
  // count stops at its need.
  const current = steps.find(({ id, need }) => (done[id] ?? 0) < need);
  // With all steps finished there is no current one, and the request must carry -1, the same value
  // that ends the `nextId` chain. Work then still costs leaves and draws a reward, but no step
  // advances.
  if ((current?.id ?? -1) !== configId) refuse('请先完成当前的步骤');
  // Paid only after the step has been checked, and before any count changes or a reward is drawn.
  const cost = pay(player, reedLeaves(PRICE));
  if (current) {
    done[current.id] = (done[current.id] ?? 0) + 1;
    // Reports the work as a deed under the step's own condition, apart from the count in `done`
    // that decides on the step's award.
    did(player, current.condition);
  }
  const [reward] = player.random.weighted(rewards, ([, weight]) => weight);
  return { award: grant(player, reward), cost };
});

const DAILY_TASK = 1;
// `type` picks the list: 1 means a daily task, any other value a step. The two keep separate claim
// records because their ids overlap.
answer(DW_GET_ST_AWARD, ({ activityNum, configId, type }, player) => {
  openRun(player, activityNum);
  const { claimed, claimedTasks, done } = fair(player);
  if (type === DAILY_TASK) {
    // Searches today's tasks only, so the id of another day's task finds nothing and `isDone`
    // stays false.
    const due = tasksToday(player).find(({ id }) => id === configId);
    const isDone = due !== undefined && counted(player, due.task) >= needOf(due.task);
    // The claim is recorded under the row id, while the award comes from the task, hence the
    // object put together here.
    claim(player, claimedTasks, due && { id: due.id, award: due.task.award }, isDone);
  } else {
    const step = steps.find(({ id }) => id === configId);
    // Steps can be claimed in any order once their count reaches the need, whichever step is
    // current.
    claim(player, claimed, step, step !== undefined && (done[step.id] ?? 0) >= step.need);
  }
  return {};
});

/** How far the player is in each task of the day, and in the steps. */
book('festivalStages', (player) =>
  isRunning(player, FESTIVAL)
    ? {
        tasks: tasksToday(player).map(({ id, task }) => [id, Math.min(counted(player, task), needOf(task))]),
        stages: steps.map(({ id }) => [id, fair(player).done[id] ?? 0]),
      }
    : { tasks: [], stages: [] },
);
