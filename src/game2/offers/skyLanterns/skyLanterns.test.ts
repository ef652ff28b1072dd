import { expect, test } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { SKY_LANTERNS } from '../../../../standin/areas/activity/ids.ts';
import { endRun } from '../../../../standin/areas/activity/runs.ts';
import { openActivity } from '../../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { riseTo } from '../../../../test/support/riseTo.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { LoadUtil } from '../../../ui/LoadUtil.ts';

/**
 * The states come as a function, so that each call reads the service anew; a list taken here would
 * stay as it was on entering.
 */
async function enterNight() {
  const game = await enterGame();
  await openActivity(game, SKY_LANTERNS);
  const lanterns = getInstance2('VotiveSkyLanternService');
  const states = () => lanterns.getTaskArr().map(({ id }) => lanterns.getStateByDL(id));
  return { game, lanterns, states };
}

test('done tasks light their lanterns, one after the other, and the player wishes on each once', async () => {
  const { game, lanterns, states } = await enterNight();
  // Opening the page is enough to light lanterns 1 and 2, in this order, with one request for
  // each.
  expect([states(), game.asked(33548).map(({ lampId }) => lampId)]).toEqual([
    [0, 0, -1, -1, -1],
    [1, 2],
  ]);
  // Nothing has been wished on yet, so the reset is refused with a message.
  lanterns.reset();
  await game.sees('还没有许愿的天灯');
  await game.tap('x_xuyuan3');
  await game.sees('完成任务即可点亮');
  await game.sees('赠送 3 次友情点');
  await game.tap('x_xuyuan1');
  await game.tap('x_yes');
  await game.seesNo('再想想');
  expect(states()).toEqual([1, 0, -1, -1, -1]);
  // Lantern 1 is already wished on, so a second try ends in a message.
  lanterns.dianLiang(1);
  await game.sees('这盏天灯已许愿');
  await game.tap('重置天灯');
  await game.sees(/^本轮还可许愿2盏天灯/);
  await game.tap('取消');
  // Cancelling the question must send no reset; the single request counted at the end comes from
  // the confirmed one.
  expect(game.asked(33549)).toEqual([]);
  await game.tap('重置天灯');
  await game.tap('确定');
  expect([states(), lanterns.getSurplusXuYuanNum()]).toEqual([[0, 0, -1, -1, -1], 0]);
  // A new wish is needed before the next reset. Without it the refusal would be the one for a
  // round without wishes, not the one for the used-up daily reset.
  lanterns.dianLiang(1);
  await game.settle();
  lanterns.reset();
  await game.sees('今日重置次数已用完');
  expect(game.asked(33549)).toHaveLength(1);
});

test('a question that has stood over midnight resets nothing', async () => {
  const { game } = await enterNight();
  await game.tap('x_xuyuan1');
  await game.tap('x_yes');
  await game.seesNo('再想想');
  await game.tap('重置天灯');
  await game.sees(/^本轮还可许愿/);
  // The day passes while the question is still open, so the confirmation answers for a round that
  // is over.
  await game.passTime(DAY);
  await game.tap('确定');
  expect(game.asked(33549)).toEqual([]);
});

test('once the activity has ended, a reset asks nothing', async () => {
  const { game } = await enterNight();
  await game.tap('x_xuyuan1');
  await game.tap('x_yes');
  await game.seesNo('再想想');
  // Ends the run behind an open page: the button is still there, and it is the tap that has to
  // notice.
  endRun(game.player, SKY_LANTERNS);
  await game.settle();
  await game.tap('重置天灯');
  await game.sees('活动已结束');
  await game.seesNo(/^本轮还可许愿/);
});

test('what was due before the unlocking is lit when the page opens', async () => {
  playServer();
  // Level 19 is one short of the unlocking: no request goes out until the player has risen to 20.
  const game = await enterGame({ level: 19 });
  expect(game.asked(33548)).toEqual([]);
  await riseTo(game, 20);
  await openActivity(game, SKY_LANTERNS);
  expect(game.asked(33548).map(({ lampId }) => lampId)).toEqual([1, 2]);
});

test('the player does not wait for the lantern that his deed lights, and reads all that he has done', async () => {
  playServer();
  const { game, lanterns } = await enterNight();
  // Four gifts at once take the task past its need, and the label then reads 5 of 3: the count is
  // not cut off at the need.
  lanterns.setTaskSpeed(TaskDataMsg.FRIEND_SEND, 4);
  const { isWaiting } = LoadUtil;
  await game.settle();
  expect([game.asked(33548).at(-1)?.lampId, isWaiting]).toEqual([3, false]);
  await game.tap('x_xuyuan3');
  await game.sees('(5/3)');
});

test('a lantern that the server lights late is not wished on by the next try', async () => {
  playServer();
  const game = await enterGame({ level: 19 });
  // With the reply delayed, the client asks again while the first request may already have lit the
  // lantern. As the same command also makes wishes, a blind repeat could turn state 0 into 1.
  game.player.world.misbehave({ command: 33548, mishap: 'lateReply' });
  await riseTo(game, 20);
  const lanterns = getInstance2('VotiveSkyLanternService');
  lanterns.getMsg();
  await game.passTime(11_000);
  lanterns.getMsg();
  await game.passTime(4000);
  // The page is not opened in this test, so the activity is named in the call.
  expect([1, 2].map((id) => lanterns.getStateByDL(id, SKY_LANTERNS))).toEqual([0, 0]);
});

test.each([
  ['an empty reply', []],
  ['a reply without the lantern', [{ key: '2', value: '0' }]],
])('%s lights nothing, and the server is not asked again at once', async (_, skyLanternRecord) => {
  playServer();
  const { game, lanterns, states } = await enterNight();
  const asked = game.asked(33548).length;
  // Hands the reply straight to the handler, as if it answered a request for lantern 1, to try
  // contents that lack this lantern.
  lanterns.dianLiangCall({ skyLanternRecord }, { activityNum: SKY_LANTERNS, lampId: 1 });
  expect(states()[1]).toBe(0);
  await game.settle();
  expect(game.asked(33548)).toHaveLength(asked);
});

test('whether one more lantern that is lit can be wished on after three wishes, the server says', async () => {
  playServer();
  const { game } = await enterNight();
  const record = Object.entries({ 1: '1', 2: '0', 3: '1', 4: '1' }).map(([key, value]) => ({ key, value }));
  // Lanterns 1, 3 and 4 are wished on and 2 is lit, so this would be a fourth wish. The client
  // sends it all the same: the third request, after the two from the opening.
  getInstance('AllActivityService').setActivityMsg(SKY_LANTERNS, { skyLanternRecord: record });
  await game.tap('x_xuyuan2');
  await game.tap('x_yes');
  expect(game.asked(33548).at(-1)?.lampId).toBe(2);
  expect(game.asked(33548)).toHaveLength(3);
});

test('three wishes are the most, and midnight begins anew with the login', async () => {
  playServer();
  const { game, lanterns, states } = await enterNight();
  // Three wishes are set by a push, with lantern 2 lit and lantern 5 absent from the record, thus
  // unlit.
  game.player.push(33547, {
    taskMap: [],
    skyLanternRecord: [1, 3, 4].map((id) => ({ key: String(id), value: '1' })).concat({ key: '2', value: '0' }),
    resetNum: 0,
    activityId: SKY_LANTERNS,
  });
  await game.settle();
  const asked = game.asked(33548).length;
  lanterns.dianLiang(5);
  await game.sees('每轮最多可许愿三盏');
  lanterns.setTaskSpeed(TaskDataMsg.SHOP_COUNT, 1);
  lanterns.setTaskSpeed(TaskDataMsg.SHOP_COUNT, 1);
  await game.settle();
  // Two purchases complete the task of the fifth lantern, yet no request to light it follows,
  // since the round has its three wishes.
  expect([lanterns.isCompleteTask(lanterns.getTaskArr()[4]!), game.asked(33548).length]).toEqual([true, asked]);
  await game.passTime(DAY);
  // After midnight the wishes are gone and lantern 2 alone is lit.
  expect([states(), lanterns.redHandler()]).toEqual([[-1, 0, -1, -1, -1], false]);
});
