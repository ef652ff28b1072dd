/*
 * Plays through the lead's realms in a simulated game: entering with prepared data, tapping or
 * calling services, and then reading screen texts, requests, power and counts. Most tests begin in
 * inRealm, which places the player in a realm with its task list emptied; the others prepare the
 * player themselves. Services are fetched through small functions at the moment of use. Replies
 * and messages arrive later than the call that causes them, so the tests wait with settle or
 * passTime before they check a result.
 */
import { expect, test, vi } from 'vitest';
import type { Player } from '../../../../standin/area.ts';
import { realm as realmOf } from '../../../../standin/areas/lead/realm.ts';
import { rows } from '../../../../standin/areas/lead/realmRows.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { riseTo } from '../../../../test/support/riseTo.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { family } from '../../../engine/family.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { TaskOkTip } from '../../task/TaskOkTip.ts';

const realm = () => getInstance('LeadRealmService');
const power = () => getInstance('PowerUtil').getPlayerPower();
const BREAK = 30302;
/**
 * An item without its amount. The amount follows as a third part, so `${PILLS}:12` is twelve of
 * them, and game.holds takes the form without it.
 */
const PILLS = '2200:5';

/**
 * Returns a function that changes the player's realm data before the game is entered. The task
 * list is emptied so that nothing claimed earlier counts, and awards lists what is already taken.
 */
const reach =
  (lv: number, awards: number[] = []) =>
  (player: Player) =>
    Object.assign(realmOf(player), { lv, tasks: [], awards });
const inRealm = (lv: number, awards?: number[], has = `${PILLS}:50`) => enterGame({ has, prepare: reach(lv, awards) });

test('with every task claimed, the lead breaks through for its price', async () => {
  const game = await enterGame({ has: `${PILLS}:12` });
  await game.open('LeadRealmControl');
  // Called directly, before the tasks are claimed, to prove that the service itself refuses and
  // doesn't rely on the button.
  realm().realmBreak();
  await game.sees('请先完成并领取全部境界任务');
  await game.tap('领取');
  await game.closePopUp();
  // Read after the claim, so that only the breakthrough can account for the rise checked below.
  const before = power();
  await game.tap('x_breakBtn');
  await game.passTime(5000);
  await game.sees('突破成功');
  // 12 pills at the start and 2 at the end: claim and breakthrough together take 10. The task list
  // must be empty again in the new realm.
  expect([realm().getRealmLv(), game.holds(PILLS), realm().realmTask]).toEqual([11, 2, []]);
  expect(power()).toBeGreaterThan(before);

  await game.closePopUp();
  await game.tap('x_ordRT1');
  await game.seesNo('突破消耗');
});

test('what the first breakthrough promises can be taken at once', async () => {
  // The column joins task ids with colons; the player's data holds them as numbers.
  const tasks = rows.leadingRealmConfig![0]!.task!.split(':').map(Number);
  const game = await enterGame({
    as: 'beginner',
    level: 5,
    greeted: true,
    has: `${PILLS}:1`,
    prepare: (player) => Object.assign(realmOf(player), { tasks }),
  });
  await game.open('LeadRealmControl');
  await game.tap('x_breakBtn');
  await game.passTime(5000);
  await game.tap('前往领取');
  await game.tap('领取');
  await game.sees('恭喜获得');
});

// Keeps a running balance over the realms in table order. If the tasks of one realm give 6 pills
// and its breakthrough takes 4, the 2 left over may help to pay for the next.
test('the tasks of the realms pay for every breakthrough', () => {
  // Reads the third part of the text, so '2200:5:12' gives 12. A text that begins with another
  // item gives 0.
  const pillsIn = (text = '') => (text.startsWith(PILLS) ? Number(text.split(':')[2]) : 0);
  let held = 0;
  for (const { lv, task = '', cost } of rows.leadingRealmConfig!) {
    for (const id of task.split(':')) held += pillsIn(rows.taskConfig!.find((it) => it.id === Number(id))?.award);
    // Taken off after the awards are added, because a breakthrough requires that the tasks of its
    // realm are claimed first.
    held -= pillsIn(cost);
    expect(held, `after realm ${lv}`).toBeGreaterThanOrEqual(0);
  }
});

test('a fight in the arena moves its task without a new login', async () => {
  const game = await inRealm(7);
  const duels = () => realm().progressOf(realm().getTaskData().at(-1)!).count;
  const before = duels();
  await game.open('ArenaControl');
  getInstance('ArenaService').challenge(1, '', game.player.userId, -5);
  await game.settle();
  expect(duels()).toBe(before + 1);
});

test('a task on view counts what a fight in the background adds', async () => {
  playServer();
  const game = await inRealm(7);
  await game.open('LeadRealmControl');
  // Picks a task that is still open after one more step: 3 of 5 fits, as 4 is below 5, but 4 of 5
  // doesn't.
  const row = realm()
    .getTaskData()
    .find((it) => realm().progressOf(it).count + 1 < realm().progressOf(it).need)!;
  const { count, need } = realm().progressOf(row);
  await game.sees(`(${count}/${need})`);
  // Goes straight to the service while the panel stays open, so the new count can appear only if
  // the panel follows the change itself.
  realm().setTaskSpeed(row.taskCondition, 1);
  await game.sees(`(${count + 1}/${need})`);
});

test('who joins a guild has done the task for it without a new login', async () => {
  const game = await enterGame({
    as: 'beginner',
    level: 20,
    has: '1:1:1000',
    prepare: (player) => Object.assign(realmOf(player), { lv: 9 }),
  });
  const guilds = () => realm().progressOf(realm().getTaskData().at(-1)!);
  expect(guilds()).toEqual({ count: 0, need: 1 });
  getInstance('GuildService').found('云外天', '云', 1);
  await game.settle();
  expect(guilds()).toEqual({ count: 1, need: 1 });
});

test('heroes given away still count as the server has told, those in the hall as they sit there', async () => {
  await enterGame();
  // Borrows a real task row and swaps its condition, so that any condition can be counted without
  // a task for it in the table.
  const count = (taskCondition: number, conditionNum: string) =>
    realm().progressOf({ ...Table.get('taskConfig', 22100)!, taskCondition, conditionNum }).count;
  expect(count(TaskDataMsg.WUSHENDIANNUM, '0:2')).toBe(1);
  expect(count(TaskDataMsg.HEROQUALITY_NUM, '5:99')).toBeLessThan(99);
  // Stands for the server's word on two tasks. The count before it must be below 99, or the 99
  // after it would prove nothing.
  realm().handleTask([22100, 22101].map((taskId) => ({ taskId, nowNum: 99, isGet: 1 })));
  expect(count(TaskDataMsg.HEROQUALITY_NUM, '5:99')).toBe(99);
});

test('a task that a new level completes is announced', async () => {
  const game = await enterGame({
    as: 'beginner',
    level: 9,
    prepare: (player) => Object.assign(realmOf(player), { lv: 2 }),
  });
  expect(realm().overTaskArr).toEqual([]);
  await riseTo(game, 10);
  expect(realm().overTaskArr).toContain(realm().getTaskData()[0]!.id);
});

test('a power that the player had before he came is not announced as a task done', async () => {
  // The spy is set before the game is entered, so that an announcement during login is caught too.
  const announce = vi.spyOn(TaskOkTip, 'refresh');
  const game = await inRealm(6);
  await game.passTime(1000);
  expect(announce).not.toHaveBeenCalled();
  getInstance('PowerUtil').refreshPower();
  expect(announce).not.toHaveBeenCalled();
});

test('a realm without tasks can be left, and power rises though the panel closes during the animation', async () => {
  const game = await inRealm(4);
  await game.open('LeadRealmControl');
  const before = power();
  await game.tap('x_breakBtn');
  // No time passes between the tap and the checks, so the new level and the power must not depend
  // on the animation reaching its end.
  getInstance('LeadRealmControl').cost();
  expect(realm().getRealmLv()).toBe(5);
  expect(power()).toBeGreaterThan(before);
});

// Each case breaks one condition: realm 4 has no open tasks but too few pills, realm 20 has plenty
// of pills but no realm after it.
test.each([
  ['without the pills', 4, `${PILLS}:3`],
  ['in the last realm', 20, `${PILLS}:99`],
])('there is no breakthrough %s', async (_, lv, has) => {
  const game = await inRealm(lv, [], has);
  realm().realmBreak();
  await game.settle();
  expect([realm().getBreakRedPoint(), game.asked(BREAK).length]).toEqual([false, 0]);
});

test('a task is announced once, when its count is reached', async () => {
  playServer();
  const game = await inRealm(1);
  const notices = () => game.texts().filter((text) => text.includes('领取1次历练收益')).length;
  // Kept from before the steps, so the last check measures the change and not a fixed number.
  const { speed } = realm().getTaskSpeed();
  realm().setTaskSpeed(TaskDataMsg.ADD_FRIEND, 1);
  expect(notices()).toBe(0);
  realm().setTaskSpeed(TaskDataMsg.HANGUP_AWARD, 1);
  realm().setTaskSpeed(TaskDataMsg.HANGUP_AWARD, 1);
  await game.settle();
  expect(notices()).toBe(1);
  // Of three calls only one finishes a task: the friend doesn't matter in this realm, and the
  // second idle award comes after the task is full.
  expect(realm().getTaskSpeed()).toEqual({ speed: speed + 1, maxNum: 3 });
});

test('the lead’s screen shows when a task is done meanwhile', async () => {
  playServer();
  const game = await inRealm(1, [1, 2, 3, 4]);
  // Puts the dot out first; if it were lit already, the last check would pass without the new
  // step.
  for (const task of realm().getTaskData()) {
    realm().overTask(task);
    await game.settle();
  }
  await game.open('LeadActorControl');
  const { x_realmRed } = await game.view('LeadActorUi');
  expect(x_realmRed.visible).toBe(false);
  realm().setTaskSpeed(TaskDataMsg.HANGUP_AWARD, 1);
  expect(x_realmRed.visible).toBe(true);
});

test('awards are claimed once, up to the realm that is reached', async () => {
  const game = await inRealm(4, [1]);
  const [, reached, ahead] = realm().getAwardData();
  expect(realm().getAwardPos()).toBe(1);
  // The award ahead is beyond the realm reached and the third call repeats the second, so one
  // request out of three may leave.
  for (const row of [ahead, reached, reached]) {
    realm().drwaAward(row!);
    await game.settle();
  }
  expect([game.asked(30303).length, realm().getAwardPos(), realm().getLeadDataByLv()]).toEqual([1, 1, ahead]);
});

test.each([
  [9, 0, 0],
  [11, 2, 1],
  [12, 3, 2],
])('in realm %d, %d points of the path are lit and %d lines', async (lv, points, lines) => {
  // The test writes into a table row, so it asks for tables of its own.
  const game = await enterGame({ prepare: reach(lv), hasOwnTables: true });
  const [row, next] = [realm().getConfig()!, realm().getConfig(1)!];
  const { hp } = next;
  // With equal hp the next realm raises two attributes, so two boxes are filled and the third is
  // hidden.
  Object.assign(next, { hp: row.hp });
  await game.open('LeadRealmControl');
  const view = await game.view('LeadRealm');
  const lit = (name: string) => family(view, name as 'x_point').filter(({ visible }) => visible).length;
  expect([lit('x_point'), lit('x_line')]).toEqual([points, lines]);
  // Only the attributes that the next realm raises are listed.
  expect(family(view, 'x_attBox').map(({ visible }) => visible)).toEqual([true, true, false]);
  Object.assign(next, { hp });
});
