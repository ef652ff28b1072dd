/** The growth path: five goals, and a hero for all of them. */
import { isReached } from '../../../src/game/common/conditions.ts';
import { answer, atLogin, grant, type Rows, refuse } from '../../area.ts';
import { GROWTH_PATH } from '../activity/ids.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { TaskDataMsg as C, type Deeds, tally } from './deeds.ts';
import { tasksOf, taskType } from './taskRows.ts';

const [GET, GET_FINAL] = [33175, 33176] as const;

/**
 * Sent to the client in `gameConfig` and granted by GET_FINAL, so what is shown and what is given
 * come from one value.
 */
const FINAL_AWARD = '405:7:1';

/**
 * Each goal has its words, condition, need and award. A need such as '30:5' puts the parameter
 * first: measures.ts counts the heroes of at least level 30, and five of them are wanted.
 */
const tasks = tasksOf(18_401, taskType.activity, [
  ['主角达到 25 级', C.USER_LV, 25, '1:1:100#2:1:30000'],
  ['5 名英雄达到 30 级', C.HERO_LV, '30:5', '31:5:2#2:5:20'],
  ['穿戴 8 件装备', C.EQUIP_DRESS, 8, '1:1:80#121:5:30'],
  ['打造 3 件装备', C.MAKEEQUIP_COUNT, 3, '1:1:80#104:5:2'],
  ['踏入仙途满 3 天', C.CHUANGJUESHIJIAN, 3, '1:1:150#31:5:3'],
]);

export const rows: Rows = {
  taskConfig: tasks,
  gameConfig: [
    { name: 'olng_task', value: tasks.map(({ id }) => id).join('#') },
    { name: 'olng_task_award', value: FINAL_AWARD },
  ],
};

/**
 * The veteran has already made two of the three pieces of equipment, so one more deed reaches that
 * goal.
 */
export const growthPath = ofRun(GROWTH_PATH, ({ isVeteran }) => ({
  deeds: (isVeteran ? { [C.MAKEEQUIP_COUNT]: 2 } : {}) as Deeds,
  claimed: [] as number[],
  sign: '',
}));
/**
 * Only the equipment made is looked up in `deeds` if its condition is a deed; goals about a state
 * are read afresh through `measure`. A state for which no measure has been entered gives 0, so
 * measures.ts has to be loaded for those goals to advance.
 */
const progressOf = tally((player) => growthPath(player).deeds);

atLogin(33174, (player) => ({
  dragonRaiderMsg: tasks.map((task) => ({ key: String(task.id), value: String(progressOf(player, task)) })),
  dragonRaiderAwardMsg: growthPath(player).claimed.join('#'),
  sign: growthPath(player).sign,
  activityId: GROWTH_PATH,
}));

answer(GET, ({ activityNum, taskId }, player) => {
  openRun(player, activityNum);
  const { claimed } = growthPath(player);
  const task = tasks.find(({ id }) => id === taskId) ?? refuse('任务不存在');
  // `claimed` is the array of the state itself, not a copy, and is joined only after `claim` has
  // worked with it.
  const award = claim(player, claimed, task, isReached(task, progressOf(player, task)));
  return { award, dragonRaiderAwardMsg: claimed.join('#') };
});

answer(GET_FINAL, ({ activityNum }, player) => {
  openRun(player, activityNum);
  const state = growthPath(player);
  // `sign` is empty until the final award is taken and '1' from then on, which keeps it from being
  // granted twice.
  if (state.sign) refuse('奖励已领取');
  // Reaching the goals is not enough: the awards of all five must have been claimed first.
  if (state.claimed.length < tasks.length) refuse('条件未达成');
  state.sign = '1';
  return { sign: state.sign, award: grant(player, FINAL_AWARD) };
});
