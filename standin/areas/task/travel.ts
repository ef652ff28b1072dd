/** The travel level: each claimed task of a day brings points. */
import { isReached } from '../../../src/game/common/conditions.ts';
import { answer, atLogin, daily, type Player, type Rows, refuse } from '../../area.ts';
import { TRAVELS } from '../activity/ids.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { TaskDataMsg as C, type Deeds, tally } from './deeds.ts';
import { tasksOf, taskType } from './taskRows.ts';

/**
 * Runs a track of twelve levels fed by five tasks that renew each day. Claiming a task pays its
 * award and adds points to the run's `track`, while `today` keeps the deeds and the claimed tasks
 * of the day. A level is claimed by comparing those points with its `cantoNum`; points aren't
 * spent, so a level left unclaimed stays open during the run. Both claims open the run before they
 * read its state.
 */
const [GETMSG, GETLVAWARD, TASKAWARD] = [33178, 33179, 33180] as const;

/**
 * All five tasks bring 100 points a day. The last level asks for 1800, which is 90 claims or 18
 * full days.
 */
const POINTS_PER_TASK = 20;
const LEVELS = 12;

const tasks = tasksOf(18_501, taskType.activity, [
  ['快速挂机 1 次', C.SPEED_FIGHT, 1, '2:1:10000#1:5:2'],
  ['获得 60 点活跃度', C.RICHANGHUOYUE, 60, '1:1:20#2:1:5000'],
  ['打造 1 件装备', C.MAKEEQUIP_COUNT, 1, '121:5:10#2:1:5000'],
  ['赠送 5 次友情点', C.FRIEND_SEND, 5, '6:1:20#2:1:5000'],
  ['挑战通天塔 2 次', C.TOWER_COUNT, 2, '2:5:5#2:1:5000'],
]);

/**
 * The thresholds grow faster than the level: 40, 100, 180 and so on. The third element of the
 * award alternates: level 1 gives 2:5:10 and level 2 gives 31:5:1. The division by two stays whole
 * because it is done for odd `i` alone.
 */
const levels = Array.from({ length: LEVELS }, (_, i) => ({
  id: i + 1,
  lv: i + 1,
  nextLv: i + 1 < LEVELS ? i + 2 : -1,
  cantoNum: 10 * (i + 1) * (i + 4),
  award: `1:1:${30 + 10 * i}#2:1:${20_000 * (i + 1)}#${i % 2 ? `31:5:${(i + 1) / 2}` : `2:5:${10 + 5 * i}`}`,
}));

export const rows: Rows = {
  taskConfig: tasks,
  travelsLvConfig: levels,
  gameConfig: [{ name: 'travels_task', value: tasks.map(({ id }) => id).join('#') }],
};

/**
 * The veteran's 160 points lie between level 2 at 100 and level 3 at 180. With level 1 claimed,
 * level 2 is his to claim.
 */
const track = ofRun(TRAVELS, ({ isVeteran }) => ({ points: isVeteran ? 160 : 0, claimed: isVeteran ? [1] : [] }));
const today = daily('travelToday', ({ isMidway }) => ({
  deeds: (isMidway ? { [C.SPEED_FIGHT]: 1, [C.RICHANGHUOYUE]: 20, [C.FRIEND_SEND]: 1 } : {}) as Deeds,
  claimed: [] as number[],
}));
const progressOf = tally((player) => today(player).deeds);

const recordOf = (player: Player) => ({
  awardMsg: track(player).claimed.join('#'),
  taskMsg: today(player).claimed.join('#'),
  num: track(player).points,
  taskMap: tasks.map((task) => ({ key: String(task.id), value: progressOf(player, task) })),
  activityId: TRAVELS,
});
atLogin(GETMSG, recordOf);
answer(GETMSG, ({ activityNum }, player) => openRun(player, activityNum) && recordOf(player));

answer(GETLVAWARD, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const { claimed, points } = track(player);
  const level = levels.find(({ id }) => id === awardId) ?? refuse('奖励不存在');
  // `claimed` is the list in the state itself, and the text is made after the claim, in the order
  // of the properties.
  return { award: claim(player, claimed, level, points >= level.cantoNum), awardMsg: claimed.join('#') };
});

answer(TASKAWARD, ({ activityNum, taskId }, player) => {
  openRun(player, activityNum);
  const { claimed } = today(player);
  const task = tasks.find(({ id }) => id === taskId) ?? refuse('任务不存在');
  const award = claim(player, claimed, task, isReached(task, progressOf(player, task)));
  // Stands after `claim`, so that a refused claim brings no points.
  track(player).points += POINTS_PER_TASK;
  return { award, taskMsg: claimed.join('#') };
});
