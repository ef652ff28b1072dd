/** Lanterns that tasks light. A wish on one brings its award by mail. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, daily, type Player, type Rows, refuse, textEntries } from '../../area.ts';
import { SKY_LANTERNS } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { openRun } from '../activity/runs.ts';
import { sendMail } from '../social/mail.ts';
import { type Deeds, TaskDataMsg, tally } from '../task/deeds.ts';
import { tasksOf, taskType } from '../task/taskRows.ts';

const [LIGHT, RESET] = [33548, 33549] as const;

/**
 * The states of a lantern in the order it goes through them. UNLIT is not stored: a lantern
 * without an entry in the record is unlit.
 */
const [UNLIT, LIT, WISHED] = [-1, 0, 1];
/**
 * Wishes are counted in the current record, which a reset empties. With one reset, a player can
 * make up to 6 wishes a day.
 */
const [MOST_WISHES, MOST_RESETS] = [3, 1];
const { ARENA_COUNT, DAY_LOGIN, FRIEND_SEND, MAKEEQUIP_COUNT, SHOP_COUNT } = TaskDataMsg;

const listing = announced([
  {
    id: SKY_LANTERNS,
    type: ActivityCMD.XUYUANTIANDENG,
    name: '祈愿天灯',
    word: '天灯',
    sign: 'asian-lantern:gold',
  },
]);
export const { pictures } = listing;

/** The tasks. Their ids are far from those of all others. */
const tasks = tasksOf(152_001, taskType.activity, [
  ['挑战擂台 3 次', ARENA_COUNT, 3, ''],
  ['今日登录游戏', DAY_LOGIN, 1, ''],
  ['赠送 3 次友情点', FRIEND_SEND, 3, ''],
  ['打造 3 件装备', MAKEEQUIP_COUNT, 3, ''],
  ['在寻宝商店购买 2 件', SHOP_COUNT, 2, ''],
]);
/**
 * Lanterns and tasks are paired by place, so each lantern needs a task at the same place in the
 * list above.
 */
const lanterns = ['31:5:2', '1:1:100', '32:5:1', '103:5:10', '102:5:20'].map((award, i) => ({
  id: i + 1,
  site: i + 1,
  award,
  taskId: tasks[i]!.id,
  version: 1,
}));

export const rows: Rows = {
  ...listing.rows,
  activityLanternConfig: lanterns,
  taskConfig: tasks,
  gameConfig: [{ name: 'activity_lantern_reset', value: String(MOST_RESETS) }],
  tipsConfig: [{ id: 264, text: '完成任务即可点亮天灯' }],
};

const today = daily('skyLanterns', ({ isMidway }) => ({
  deeds: (isMidway ? { [ARENA_COUNT]: 3, [FRIEND_SEND]: 1 } : {}) as Deeds,
  record: {} as Record<number, number>,
  resets: 0,
}));
const counted = tally((player) => today(player).deeds);
/** How far a task is. The one for logging in is always done: otherwise the player couldn't ask. */
const progressOf = (player: Player, task: (typeof tasks)[number]): number =>
  task.taskCondition === DAY_LOGIN ? 1 : counted(player, task);

atLogin(33547, (player) => ({
  taskMap: tasks.map((task) => ({ key: String(task.id), value: String(progressOf(player, task)) })),
  skyLanternRecord: textEntries(today(player).record),
  resetNum: today(player).resets,
  activityId: SKY_LANTERNS,
}));

// One command serves both steps. The first request for a lantern lights it if its task is done,
// and the second makes the wish and sends the award.
answer(LIGHT, ({ activityNum, lampId }, player) => {
  openRun(player, activityNum);
  const { record } = today(player);
  const lantern = lanterns.find(({ id }) => id === lampId) ?? refuse('天灯不存在');
  const task = tasks.find(({ id }) => id === lantern.taskId)!;
  // This has to be ??, since LIT is 0: with || a lit lantern would be taken for an unlit one and
  // could never get its wish.
  const state = record[lampId] ?? UNLIT;
  // Stands before the other checks, so after three wishes the remaining lanterns can't even be lit
  // until a reset or the next day.
  if (Object.values(record).filter((it) => it === WISHED).length >= MOST_WISHES) refuse('许愿次数已用完');
  if (state === WISHED) refuse('这盏天灯已许愿');
  // The needed number is the second part of conditionNum. Only lighting asks for the task; a lit
  // lantern is not checked again.
  if (state === UNLIT && progressOf(player, task) < Number(task.conditionNum.split(':')[1])) refuse('任务未完成');
  record[lampId] = state === UNLIT ? LIT : WISHED;
  // state still holds the value from before the change, so the mail goes out with the wish and not
  // with the lighting.
  if (state === LIT) sendMail(player, { title: '天灯许愿', message: '愿望已随天灯升空。', reward: lantern.award });
  return { skyLanternRecord: textEntries(record) };
});

answer(RESET, ({ activityNum }, player) => {
  openRun(player, activityNum);
  const state = today(player);
  // Lanterns that are merely lit are no reason for a reset; at least one wish must have been made.
  if (!Object.values(state.record).includes(WISHED)) refuse('没有可重置的天灯');
  if (state.resets >= MOST_RESETS) refuse('重置次数已用完');
  // Puts out all lanterns, the lit ones included. The deeds stay, so finished tasks let the player
  // light them again at once.
  state.record = {};
  return { resetNum: ++state.resets };
});
