/** The main task, the achievements, and the daily and weekly tasks with their chests. */
import { pairOf } from '../../../src/game/common/conditions.ts';
import {
  answer,
  atLogin,
  book,
  daily,
  elementsOf,
  grant,
  itemType,
  joined,
  type Player,
  part,
  refuse,
  rowOf,
  weekly,
} from '../../area.ts';
import { claim } from '../common/deals.ts';
import { TaskDataMsg as C, type Deeds, did, isDeed, onDeed, tally } from './deeds.ts';
import { branchChains, dailyTasks, mainTasks, type Task, weeklyTasks } from './taskRows.ts';

/**
 * Keeps how far each player is with his tasks, tells the client, and pays the claims. The main
 * task and the achievements are chains: `chains` holds the ids of the open steps, and a claim puts
 * the next step in place of the claimed one. Daily and weekly tasks are fixed lists with a record
 * of claimed ids, and their deeds, points and chests are renewed together by `period`. Claiming
 * one of them adds activeness, which opens the chests and is itself a deed that other tasks count.
 * Deeds reported elsewhere come in through `onDeed` and lead to pushes.
 */
const [WANCHENGMIJING, TASK_INIT, TASK_AWARD, TASKLOGIN, TASK_BOXAWARD] = [20410, 30801, 30802, 30803, 30804] as const;

/**
 * Must match the type of the first four chests in taskRows.ts. A chest of another type is checked
 * against the week.
 */
const DAILY_BOX = 1;

/** What the veteran has done before he comes in. */
const doneBefore =
  (deeds: Deeds) =>
  ({ isVeteran }: Player): Deeds =>
    isVeteran ? { ...deeds } : {};

/**
 * Counts for the chains, kept in a plain part and not in a daily or weekly one, so a step
 * continues from what was done for the step before. The veteran's 24 for HERO_TUPO shows as 24 of
 * 30 in the step he starts on. `doneBefore` copies the object, so that players don't count into
 * the same one.
 */
const progressEver = tally(
  part('deeds', doneBefore({ [C.HERO_TUPO]: 24, [C.MAKEEQUIP_COUNT]: 36, [C.FRIEND_SEND]: 31, [C.SPEED_FIGHT]: 60 })),
);

/**
 * A new player starts on the first row of each chain. The veteran starts on the tenth main task,
 * 18010, and on the third step of each branch. A finished branch leaves the list, whereas a
 * finished main chain leaves -1.
 */
export const chains = part('taskChains', ({ isVeteran }) => ({
  /** -1: all are claimed. */
  main: mainTasks[isVeteran ? 9 : 0]!.id,
  branches: branchChains.map((chain) => chain[isVeteran ? 2 : 0]!.id),
}));

/**
 * `renewed` is either `daily` or `weekly`, and both stores come from it, so deeds and claims start
 * afresh at the same rhythm. `name` keeps the stores of the two periods apart.
 */
function period(
  name: string,
  renewed: typeof daily,
  tasks: Task[],
  midway: { deeds: Deeds; claimed: number; points: number },
) {
  return {
    tasks,
    progressOf: tally(renewed(`${name}Deeds`, ({ isMidway }) => (isMidway ? { ...midway.deeds } : {}))),
    state: renewed(`${name}Tasks`, ({ isMidway }) => ({
      claimed: isMidway ? [midway.claimed] : [],
      points: isMidway ? midway.points : 0,
      boxes: [] as number[],
    })),
  };
}
type Period = ReturnType<typeof period>;

/**
 * The three values belong together: the third daily task needs one SPEED_FIGHT, which is done, and
 * it brought the 20 points. HANGUP_AWARD has also reached its target but is unclaimed, so there is
 * something to claim at once.
 */
const day = period('daily', daily, dailyTasks, {
  deeds: { [C.HANGUP_AWARD]: 1, [C.SPEED_FIGHT]: 1, [C.ARENA_COUNT]: 1, [C.FRIEND_SEND]: 1 },
  claimed: dailyTasks[2]!.id,
  points: 20,
});
/**
 * The third weekly task needs 7 of SPEED_FIGHT and brought 100 points, which is enough for the
 * first weekly chest, still unclaimed. `countVisit` reports one more day of login on top of the 2
 * given here.
 */
const week = period('weekly', weekly, weeklyTasks, {
  deeds: {
    [C.DAY_LOGIN]: 2,
    [C.RICHANGHUOYUE]: 220,
    [C.SPEED_FIGHT]: 7,
    [C.MAKEEQUIP_COUNT]: 6,
    [C.ARENA_COUNT]: 8,
    [C.FRIEND_SEND]: 7,
  },
  claimed: weeklyTasks[2]!.id,
  points: 100,
});

const visit = daily('taskVisit', () => ({ isCounted: false }));
/** Counts a day of login: at the login itself, and when the client asks for the tasks after midnight. */
function countVisit(player: Player): void {
  // Both the login and TASK_INIT come through here, so without this check each opening of the list
  // would report another day.
  if (visit(player).isCounted) return;
  visit(player).isCounted = true;
  did(player, C.DAY_LOGIN);
}

// ---- what the client is told

const targetOf = (task: Task): number => pairOf(task.conditionNum)[1];
/**
 * After the last main task the id is -1, for which there is no row, and the progress is 0.
 */
const progressIn = (player: Player, id: number): number => {
  const task = rowOf('taskConfig', id);
  return task ? progressEver(player, task) : 0;
};

const mainOf = (player: Player) => ({
  taskNowId: chains(player).main,
  nowNum: progressIn(player, chains(player).main),
});
const branchOf = (player: Player, taskId: number) => ({ taskId, nowNum: progressIn(player, taskId) });
const branchesOf = (player: Player) => chains(player).branches.map((id) => branchOf(player, id));
/**
 * Claimed tasks stay in the list with `isAward` set, unlike the steps of a chain. The progress
 * isn't capped at the target.
 */
const listOf = (player: Player, { tasks, progressOf, state }: Period) =>
  tasks.map((task) => ({
    id: task.id,
    currentNum: progressOf(player, task),
    isAward: state(player).claimed.includes(task.id),
  }));

atLogin(1000282, (player) => {
  countVisit(player);
  return mainOf(player);
});
atLogin(1000214, (player) => ({ userAchievementTask: branchesOf(player) }));
atLogin(1000283, (player) => ({ taskProgress: listOf(player, day) }));
atLogin(1000284, (player) => ({ taskProgress: listOf(player, week) }));

answer(TASK_INIT, (_, player) => {
  // Comes before the lists are built, so that the reply already has today's login in it.
  countVisit(player);
  return {
    mainTask: mainOf(player),
    branchTask: branchesOf(player),
    dailyTask: listOf(player, day),
    weekTask: listOf(player, week),
  };
});
answer(TASKLOGIN, (_, player) => ({
  userGetBox: day.state(player).boxes.join('#'),
  userLiveness: day.state(player).points,
  userWeekGetBox: week.state(player).boxes.join('#'),
  userWeekLiveness: week.state(player).points,
  mainTaskNowId: chains(player).main,
}));

/** Deeds that only the server counts, so pushes tell them. The client counts all others, and the books compare both. */
const countedHereOnly: ReadonlySet<number> = new Set([C.ARENA_COUNT, C.HANGUP_AWARD, C.WORDINFO]);

onDeed((player, condition) =>
  // In a microtask, so that the pushes come after the reply and have all the deeds of its request.
  queueMicrotask(() => {
    // Once the main chain is finished no row is found, the comparison fails and nothing is pushed.
    if (rowOf('taskConfig', chains(player).main)?.taskCondition === condition) player.push(1000282, mainOf(player));
    if (!countedHereOnly.has(condition)) return;
    player.push(1000283, { taskProgress: listOf(player, day) });
    player.push(1000284, { taskProgress: listOf(player, week) });
  }),
);

// ---- claims

type Claimer = (player: Player, taskId: number) => string | undefined;
/**
 * Asked in the order of registration and before the tasks of this area. The first result other
 * than undefined ends the search.
 */
const otherClaimers: Claimer[] = [];

/** For an area whose tasks are claimed with the same command. `claimer` returns undefined for a task of others. */
export function claimTasksWith(claimer: Claimer): void {
  otherClaimers.push(claimer);
}

function claimInPeriod(player: Player, { progressOf, state }: Period, task: Task): string {
  const award = claim(player, state(player).claimed, task, progressOf(player, task) >= targetOf(task));
  // The points are read from the award that was claimed: an element of 20 adds 20 to the points of
  // this period and reports 20 to RICHANGHUOYUE, not one. A daily claim therefore moves the weekly
  // task for activeness, but not the weekly points, which come from weekly claims.
  for (const { type, num } of elementsOf(award)) {
    if (type !== itemType.activeness) continue;
    state(player).points += num;
    did(player, C.RICHANGHUOYUE, num);
  }
  return award;
}

function claimInChain(player: Player, task: Task): string {
  const state = chains(player);
  // A step that is claimed or not yet open is in neither place, so this check also stops a second
  // claim.
  if (state.main !== task.id && !state.branches.includes(task.id)) refuse('任务不存在');
  if (progressEver(player, task) < targetOf(task)) refuse('条件未达成');
  // In the branches the next step goes to the end: claiming 18101 turns [18101, 18111] into
  // [18111, 18102]. At the end of a chain `nextId` is -1, which the filter drops.
  if (state.main === task.id) state.main = task.nextId;
  else state.branches = [...state.branches, task.nextId].filter((id) => id > 0 && id !== task.id);
  return grant(player, task.award);
}

answer(TASK_AWARD, ({ taskId }, player) => {
  for (const claimer of otherClaimers) {
    const award = claimer(player, taskId);
    if (award !== undefined) return { award };
  }
  const task = rowOf('taskConfig', taskId) ?? refuse('任务不存在');
  const inPeriod = [day, week].find(({ tasks }) => tasks.some(({ id }) => id === taskId));
  // Has to be read before the claim, which takes this id out of the list.
  const isBranch = chains(player).branches.includes(taskId);
  const award = inPeriod ? claimInPeriod(player, inPeriod, task) : claimInChain(player, task);
  return { award, mainTask: mainOf(player), ...(isBranch && { branchTask: branchOf(player, task.nextId) }) };
});

answer(TASK_BOXAWARD, ({ boxId }, player) => {
  const box = rowOf('taskDayConfig', boxId) ?? refuse('奖励不存在');
  const { boxes, points } = (box.type === DAILY_BOX ? day : week).state(player);
  // One text for both awards, so that a single claim pays them together. It goes into a copy of
  // the row, and the configuration stays as it is. The points aren't spent: 50 points open the
  // chests for 25 and for 50.
  const award = joined([box.award, box.awardWar]);
  return { award: claim(player, boxes, { ...box, award }, points >= box.activeness) };
});

// No task here asks for a secret realm.
answer(WANCHENGMIJING, () => ({}));

/** Compares only deeds: levels and states have books of their own, and days of login only the server counts. */
book('tasks', (player) => {
  // Progress is capped at the target, so 9 of 7 is written as 7 and counts beyond the target make
  // no difference. What isn't compared, or has no row, is written as 'open'.
  const lineOf = (id: number, progress: number, isClaimed = false) => {
    const task = rowOf('taskConfig', id);
    const isCompared = task && isDeed(task.taskCondition) && task.taskCondition !== C.DAY_LOGIN;
    return [id, isClaimed ? 'claimed' : isCompared ? Math.min(progress, targetOf(task)) : 'open'];
  };
  const { taskNowId, nowNum } = mainOf(player);
  return Object.fromEntries([
    lineOf(taskNowId, nowNum),
    ...branchesOf(player).map((it) => lineOf(it.taskId, it.nowNum)),
    ...[day, week].flatMap((it) => listOf(player, it)).map((it) => lineOf(it.id, it.currentNum, it.isAward)),
  ]);
});
book('activeness', (player) => {
  const [today, thisWeek] = [day.state(player), week.state(player)];
  // The ids of daily and weekly chests don't overlap, so one list can hold both. They have one
  // digit, so sorting them as text gives the order of the numbers.
  return [today.points, thisWeek.points, [...today.boxes, ...thisWeek.boxes].sort()];
});
