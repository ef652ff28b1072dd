/** The realm: its tasks, its awards and the breakthrough. */
import { answer, atFirst, atLogin, book, grant, inLogin, type Player, part, pay, refuse, rowOf } from '../../area.ts';
import { claim } from '../common/deals.ts';
import { type Deeds, measure, TaskDataMsg, tally } from '../task/deeds.ts';
import { claimTasksWith } from '../task/tasks.ts';
import { pills } from './realmRows.ts';

const BREAK = 30302;
const CLAIM_AWARD = 30303;
const REALM = 1000290;

/** The veteran has one task to claim before his breakthrough, and an award. */
export const realm = part('realm', (player) =>
  player.isVeteran ? { lv: 10, tasks: [22100, 22101], awards: [1, 2, 3, 4] } : { lv: 1, tasks: [], awards: [] },
);
/**
 * The veteran stands at realm 10, whose third task, 22102, comes from breaks(10 * 2) and asks for
 * 20. His 21 therefore leaves exactly that one ready to claim.
 */
const progressOf = tally(
  part('realmDeeds', (player): Deeds => (player.isVeteran ? { [TaskDataMsg.HERO_TUPO]: 21 } : {})),
);

const realmRow = (player: Player) => rowOf('leadingRealmConfig', realm(player).lv) ?? refuse('没有这个境界');
/**
 * An id without a row in taskConfig adds nothing to the list. The '0' written for a realm without
 * tasks thus gives an empty list, as long as no task has the id 0.
 */
const tasksOf = (player: Player) =>
  realmRow(player)
    .task.split(':')
    .flatMap((id) => rowOf('taskConfig', Number(id)) ?? []);

const taskList = (player: Player) =>
  tasksOf(player).map((task) => ({
    taskId: task.id,
    nowNum: progressOf(player, task),
    isGet: Number(realm(player).tasks.includes(task.id)),
  }));

/** Claims a task of the player's realm; undefined if it isn't one. The client is trusted about combat power. */
function claimRealmTask(player: Player, taskId: number): string | undefined {
  const task = tasksOf(player).find(({ id }) => id === taskId);
  if (!task) return undefined;
  // conditionNum is "parameter:target", so '0:20' is reached at 20.
  const isReached = progressOf(player, task) >= Number(task.conditionNum.split(':')[1]);
  return claim(player, realm(player).tasks, task, isReached || task.taskCondition === TaskDataMsg.POWER_USER);
}

atFirst((player) => player.isVeteran && grant(player, pills(25)));
inLogin((player) => ({ userModel: { userRealm: realm(player).lv } }));
atLogin(REALM, (player) => ({ realmTaskList: taskList(player), realmAward: realm(player).awards.join('#') }));
measure(TaskDataMsg.STATE_LV, (player) => realm(player).lv);

claimTasksWith(claimRealmTask);

answer(CLAIM_AWARD, ({ realmId }, player) => {
  // awards is the player's own array, not a copy. The properties of the answer are evaluated in
  // order, so the string is joined after claim has run on that array.
  const { lv, awards } = realm(player);
  const row = rowOf('leadingRealmAwardConfig', realmId);
  return { award: claim(player, awards, row, lv >= (row?.lv ?? 0)), realmAward: awards.join('#') };
});

// Both refusals come before pay, and the realm changes only after it, so a refused request leaves
// level and tasks as they were. Emptying tasks starts the claims of the new realm afresh, while
// awards stay. The list in the answer is built after the change and already shows the new realm's
// tasks.
answer(BREAK, (_, player) => {
  const row = realmRow(player);
  if (row.nextId === -1) refuse('已是最高境界');
  // A realm without tasks passes, since some() is false for an empty list.
  if (taskList(player).some(({ isGet }) => !isGet)) refuse('境界任务尚未完成');
  const cost = pay(player, row.cost);
  Object.assign(realm(player), { lv: row.nextId, tasks: [] });
  return { cost, userRealm: row.nextId, realmTaskList: taskList(player) };
});

// The spread copies the array before sort(), which would otherwise reorder the player's own.
// Sorting as text is enough because the task ids all have five digits.
book('realm', (player) => ({ ...realm(player), tasks: [...realm(player).tasks].sort() }));
