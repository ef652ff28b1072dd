/*
 * Plays the wishing lanterns from drawing to picking awards, and checks holdings, wish values and
 * the requests sent. Most steps go through the page by tapping; where a rare state is needed, a
 * test hands a made-up push or reply straight to the service. Each test enters a game of its own,
 * through enterRiver unless the player must be below the unlocking level.
 */
import { expect, test } from 'vitest';
import { WISHING_LANTERN } from '../../../../standin/areas/activity/ids.ts';
import { DAY } from '../../../../standin/server/clock.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';

const DRAW = 33130;
const CLAIM = 33131;
const lanterns = () => getInstance('XuYuanDengService');

/**
 * The default of 11 papers pays for one draw of ten and leaves one for a single draw.
 */
async function enterRiver(has = '64:5:11') {
  const game = await enterGame({ has });
  getInstance('ActivityControl').openByAcitvityId(WISHING_LANTERN);
  await game.settle();
  return game;
}
const shownWishes = () => [1, 2, 3, 4].map((type) => lanterns().getWish(type));
const sum = (numbers: number[]) => numbers.reduce((all, it) => all + it, 0);

test('lanterns bring prizes and raise the wish values, as long as there is paper', async () => {
  const game = await enterRiver();
  const [before, records] = [sum(shownWishes()), lanterns().recordArr().length];
  await game.tap('x_tenBtn');
  await game.sees('恭喜获得');
  await game.closePopUp();
  // Ten of the 11 papers are gone, and the four wish values together rise by 100.
  expect([game.holds('64:5'), sum(shownWishes()) - before]).toEqual([1, 100]);
  expect(lanterns().recordArr().length).toBeGreaterThan(records);
  await game.tap('x_wins');
  await game.sees('放灯记录');
  await game.closePopUp();
  // Two lanterns with one paper left are refused before anything is sent, which is why the request
  // list below holds just 10 and 1.
  lanterns().recruit(2);
  await game.sees('数量不足');
  getInstance('ViewControl').removeSmallPanel();
  await game.tap('x_oneBtn');
  await game.sees('恭喜获得');
  expect(game.asked(DRAW).map(({ takeNum }) => takeNum)).toEqual([10, 1]);
});

test('without news the list of wins stays where the player has pulled it', async () => {
  const game = await enterRiver();
  const { x_wins: wins } = await game.view('XuYuanDeng');
  // The list opens scrolled down to the newest wins. It is then pulled to the top, where messages
  // that bring no new win must leave it.
  expect(wins.scrollBar.value).toBeGreaterThan(0);
  wins.scrollTo(0);
  Message.send(MsgCMD.GOOD_NUM_REFRESH, -1);
  Message.send(MsgCMD.ACTIVITY_STATE, WISHING_LANTERN);
  expect(wins.scrollBar.value).toBe(0);
});

test('who wins while the player has not unlocked the lanterns is told once he has', async () => {
  await enterGame({ level: 19 });
  expect(lanterns().openIds()).toEqual([]);
  const wins = () =>
    lanterns()
      .stateOf(WISHING_LANTERN)
      ?.xuYuanTakeOutRecord.map(({ name }) => name) ?? [];
  const before = wins();
  // No run is open to this player, yet the push must still be added to the run's kept record.
  lanterns().recordRefresh({ list: [{ name: '赵六', awardId: 1, type: 0 }] });
  expect(wins()).toEqual([...before, '赵六']);
});

test('once the run is over, no lantern is sent off', async () => {
  const game = await enterRiver();
  await game.passTime(7 * DAY);
  await game.tap('x_oneBtn');
  await game.sees('活动已结束');
  expect([game.asked(DRAW), getInstance('ActivityControl').redInfo.get(WISHING_LANTERN)]).toEqual([[], false]);
});

test('a full lantern lets the player pick as many awards as its value allows', async () => {
  const game = await enterRiver();
  expect([1, 2, 3, 4].map((type) => [lanterns().getPicks(type), lanterns().getRedByType(type)])).toEqual([
    [2, true],
    [0, false],
    [0, false],
    [0, false],
  ]);
  await game.tap('x_lantern1');
  await game.tap('领取');
  await game.sees('请选择奖励数量');
  // The three refusals and limits in turn: taking away from zero, using up both picks, then adding
  // a third. None of them changes the choice, so one award each of 10 and 12 is claimed.
  await game.tap('x_subBtn');
  await game.sees('还没有选择该奖励');
  await game.tap('x_addBtn');
  await game.tap('x_addBtn', { nth: 2 });
  await game.sees('还可选择 0 份');
  await game.tap('x_addBtn');
  await game.sees('可选次数已用完');
  await game.tap('领取');
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.seesNo('蓝莲灯心愿单');
  expect(game.asked(CLAIM).map(({ awardId }) => awardId)).toEqual(['10:1#12:1']);
  expect([lanterns().getWish(1), lanterns().redHandler()]).toEqual([50, false]);
});

test('an award can be taken only so often, and the wishes of other grades stay', async () => {
  playServer();
  const game = await enterRiver();
  const [, , rare] = lanterns().getAwardXuanArr(1);
  lanterns().choose(1);
  const taken = (count: number) => ({ key: String(rare!.id), value: String(count) });
  // Calls the reply handler directly, so no claim is sent. The reply names grades 1 and 9; grades
  // 2 to 4 must keep their values.
  lanterns().receiveAwardCall(
    {
      award: '',
      xuYuanAward: [taken(4)],
      xuyuanValue: [
        { key: '1', value: '900' },
        { key: '9', value: '5' },
      ],
    },
    { activityNum: WISHING_LANTERN, awardId: '' },
  );
  // The award may be had 5 times and 4 are taken, which leaves 1.
  expect([lanterns().getNumByModel(rare!), shownWishes()]).toEqual([1, [900, 120, 90, 45]]);
  lanterns().choose(1);
  lanterns().setSelectAward(1, rare!);
  lanterns().setSelectAward(1, rare!);
  await game.sees('已达到该奖励的可领次数');
  // The second plus is refused since 1 + 1 exceeds the one left, so just one of the nine picks is
  // used.
  expect([lanterns().getSelected(rare!), lanterns().choiceNum]).toEqual([1, 8]);
  const all = lanterns().getAwardXuanArr(1);
  const xuYuanAward = all.map(({ id, num }) => ({ key: String(id), value: String(num) }));
  lanterns().receiveAwardCall(
    { award: '', xuYuanAward, xuyuanValue: [] },
    { activityNum: WISHING_LANTERN, awardId: '' },
  );
  // An empty list of values keeps the 900 and its nine picks, but with all awards taken there is
  // nothing to pick and the dot goes out.
  expect([lanterns().getPicks(1), lanterns().getRedByType(1)]).toEqual([9, false]);
  // Picks remain, so the refusal is about the award: none left is told apart from having reached
  // the limit in this choice.
  lanterns().setSelectAward(1, rare!);
  await game.sees('该奖励已领完');
});
