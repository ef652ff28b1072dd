/*
 * Drives both hunts and the treasure shop through an entered game with a simulated server. A case
 * gives the player items and a prepared state, taps buttons by label or node name, moves the
 * clock, and then compares the requests recorded for a command with those expected. The order of
 * settle, passTime and closePopUp matters, because replies, the running frame and pop-ups follow
 * one another. Labels and pop-up texts are matched literally, so a changed text breaks the cases
 * that use it.
 */
import { describe, expect, test } from 'vitest';
import { hunts } from '../../../../standin/areas/draws/hunts.ts';
import { weeklyTasks } from '../../../../standin/areas/task/taskRows.ts';
import { HOUR } from '../../../../standin/server/clock.ts';
import type { Player } from '../../../../standin/server/players.ts';
import type { SetUp } from '../../../../standin/server/setUp.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { allComes, comeIn, enterGame } from '../../../../test/support/enterGame.ts';
import { riseTo } from '../../../../test/support/riseTo.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { huntKind } from './kinds.ts';
import { openHuntShop, TREASURE_SHOP } from './XunBaoShopService.ts';

const HUNT = 33032;
const REFRESH = 33033;
const CLAIM = 33034;
const SHOP_STATE = 33036;
const SHOP_REFRESH = 33037;
const SHOP_BUY = 33038;

/**
 * Used as a prefix: a count is appended for the starting items, as in '4251:5:14', while holds()
 * takes it without one.
 */
const COMPASS = '4251:5';
const CHARM = '4253:5';
/** The longest time, in ms, for which the frame runs over the prizes. */
const LONGEST_RUN = 800;

const hunt = () => getInstance('XunBaoService');
const shop = () => getInstance('XunBaoShopService');

type State = ReturnType<typeof hunts>[1];

/**
 * Lays the given fields over the player's ordinary hunt before the game is entered, so the first
 * state that the page fetches already has them. The high hunt keeps its own state.
 */
async function openHunt({ state = {}, ...setUp }: SetUp & { state?: Partial<State> } = {}) {
  const prepare = (player: Player) => Object.assign(hunts(player)[huntKind.ordinary], state);
  const game = await enterGame({ ...setUp, prepare });
  getInstance('ActivityControl').openByAcitvityId(ActivityCMD.XUNBAO);
  await game.view('XunBao');
  await game.settle();
  return game;
}

describe('a hunt', () => {
  // Each row is the button, the compasses held and those taken. With 14 held, the button for 15
  // must send nothing and leave all 14, which is why a taken count of 0 expects an empty list of
  // requests.
  test.each([
    ['寻宝1次', 0, 0],
    ['寻宝1次', 1, 1],
    ['寻宝15次', 14, 0],
    ['寻宝15次', 15, 15],
  ])('%s with %d compasses takes %d of them', async (button, held, taken) => {
    const game = await openHunt({ has: `${COMPASS}:${held}` });
    await game.tap(button);
    expect(game.asked(HUNT)).toEqual(taken ? [{ classify: 1, recruitNum: taken }] : []);
    expect(game.holds(COMPASS)).toBe(held - taken);
  });

  test('the frame runs to what was hit, and then a board without grand prizes may be changed', async () => {
    const game = await openHunt({ state: { luck: 100, taken: [1] } });
    // The second tap falls into the run that the first has started, so one request is all that may
    // be recorded.
    await game.tap('寻宝1次');
    await game.tap('寻宝1次');
    expect(game.asked(HUNT)).toHaveLength(1);
    await game.passTime(LONGEST_RUN);
    await game.sees('恭喜获得');
    const view = await game.view('XunBao');
    // Place 1 was taken from the start and place 5 has just been hit, so both carry a stamp, while
    // place 2 shows that the others stay open.
    expect([view.x_awardGet1, view.x_awardGet5, view.x_awardGet2].map((it) => it.visible)).toEqual([true, true, false]);
    // The offer of a new board lies under the pop-up with the award and can be used only after
    // that is closed.
    await game.closePopUp();
    await game.sees('大奖已全部取走');
    await game.tap('x_okBtn');
    expect(game.asked(REFRESH)).toEqual([{ classify: 1, costType: 0 }]);
    expect(hunt().board.some((it) => it.isTaken)).toBe(false);
  });

  test('a grand prize that is left keeps the question away', async () => {
    // The state differs from the case before only in that place 1 is not taken yet, and this alone
    // must hold back the offer.
    const game = await openHunt({ state: { luck: 100 } });
    await game.tap('寻宝1次');
    await game.passTime(LONGEST_RUN);
    await game.closePopUp();
    await game.seesNo('大奖已全部取走');
  });

  test('a board that another window covers while the frame runs can be used again', async () => {
    const game = await openHunt({ state: { luck: 100 } });
    const { x_pointBox } = await game.view('XunBao');
    // Counted before the page is covered, because a page that is set up again has to replace its
    // goals and not add a second set.
    const goals = x_pointBox.numChildren;
    await game.tap('寻宝1次');
    await coverWindow(game);
    await game.closePopUp();
    expect(x_pointBox.numChildren).toBe(goals);
    await game.tap('寻宝1次');
    await game.passTime(LONGEST_RUN);
    await game.sees('恭喜获得');
    expect(game.asked(HUNT)).toHaveLength(2);
  });

  test('a board that changes again while its prizes grow in keeps the size of their counts', async () => {
    const game = await openHunt();
    const prizes = family(await game.view('XunBao'), 'x_award');
    const sizes = () => prizes.map(({ x_numBox }) => x_numBox.scaleX);
    const before = sizes();
    // Prizes need 50 ms more each to unfold, so after 100 ms the third, which takes 150 ms, is
    // still growing when the second refresh arrives. A size read from a half-grown prize would
    // show up in the comparison.
    for (const _ of [1, 2]) {
      Message.send(MsgCMD.XUNBAO_REFRESH);
      await game.passTime(100);
    }
    expect(sizes()).toEqual(before);
  });

  test('what a closed page had found is kept', async () => {
    const game = await openHunt({ state: { luck: 100 } });
    await game.tap('寻宝15次');
    // Comes while the frame should still be running. The points are then read from the service, so
    // they must not depend on the page reaching the end of its run.
    getInstance('XunBaoService').cost();
    await game.passTime(LONGEST_RUN);
    expect(hunt().integral).toBe(50);
  });
});

test('the high hunt has its own compass and price, and only its hunting waits for the frame', async () => {
  // After ten of the 11 compasses are spent, one is left that could pay for the single hunt. So it
  // is the running frame, not the price, that refuses the second tap, and the last check finds
  // that compass unspent.
  const game = await enterGame({ has: `4252:5:11#${COMPASS}:0` });
  getInstance('ActivityControl').openByAcitvityId(ActivityCMD.XUNBAOHIGH);
  await game.view('XunBaoHigh');
  await game.settle();
  await game.tap('寻宝10次');
  await game.tap('寻宝1次');
  await game.sees('正在寻宝');
  await game.tap('刷新');
  expect(game.asked(HUNT)).toEqual([{ classify: 2, recruitNum: 10 }]);
  expect(game.asked(REFRESH)).toEqual([{ classify: 2, costType: 0 }]);
  await game.passTime(LONGEST_RUN);
  await game.sees('恭喜获得');
  expect(game.holds('4252:5')).toBe(1);
});

describe('a new board', () => {
  // The first tap uses the free refresh, with costType 0. The second finds it used: one charm pays
  // with costType 1, and without a charm no request goes out but a pop-up opens, which has to be
  // closed before the next tap.
  test.each([
    [0, []],
    [1, [{ classify: 1, costType: 1 }]],
  ])('before its time, with %d charms', async (charms, asked) => {
    const game = await openHunt({ has: `${CHARM}:${charms}` });
    await game.tap('刷新');
    await game.tap('刷新');
    expect(game.asked(REFRESH)).toEqual([{ classify: 1, costType: 0 }, ...asked]);
    expect(hunt().freeIn).toBeGreaterThan(0);
    if (!charms) await game.closePopUp();
    await game.passTime(8 * HOUR);
    await game.tap('刷新');
    expect(game.asked(REFRESH).at(-1)).toEqual({ classify: 1, costType: 0 });
  });
});

test.each([
  ['a board', () => getInstance('ActivityControl').openByAcitvityId(ActivityCMD.XUNBAO), REFRESH, [0, 1]],
  ['the shop', openHuntShop, SHOP_REFRESH, [1, 2]],
] as const)(
  'right after a login, %s is refreshed for a charm when the free refresh is used',
  async (_, open, command, means) => {
    const game = await enterGame({ has: `${CHARM}:9` });
    // The first round uses up the free refresh. In the second, the tap after 200 ms falls within
    // the lag of 300, so it has to wait for the server's word; a page that guessed would ask for a
    // free refresh again.
    for (const lag of [0, 300]) {
      await comeIn(game, lag);
      open();
      await game.passTime(200);
      await game.tap('刷新');
      await allComes(game);
    }
    expect(game.asked(command).map(({ costType }) => costType)).toEqual(means);
  },
);

test('who can neither pay for a new board nor for goods asks for none, and the offer stays', async () => {
  const game = await openHunt({ has: `${CHARM}:0#20:1:24` });
  await game.tap('刷新');
  // Opened directly, so that no hunt has to take the last grand prize first.
  getInstance('ViewControl').addSmallPanel(makeView('XunBaoTip', hunt()));
  await game.tap('x_okBtn');
  await game.closePopUp();
  await game.sees('大奖已全部取走');
  await game.closePopUp();
  openHuntShop();
  await game.settle();
  shop().buy(1);
  await game.settle();
  // The single refresh is the free one from the first tap. Neither the confirmed offer without
  // charms nor the purchase with 24 coins has sent anything.
  expect([game.asked(REFRESH).length, game.asked(SHOP_BUY)]).toEqual([1, []]);
});

test('an award for points lights the red dot from its number on, until it is claimed', async () => {
  // At 29 points one hunt is enough to reach the first award, so the dot is checked on both sides
  // of that step.
  const game = await openHunt({ state: { points: 29 } });
  expect(hunt().redHandler()).toBe(false);
  await game.tap('寻宝1次');
  await game.passTime(LONGEST_RUN);
  await game.closePopUp();
  expect(hunt().redHandler()).toBe(true);
  await game.tap('x_selImg');
  expect([game.asked(CLAIM), hunt().redHandler()]).toEqual([[{ classify: 1, configId: 1 }], false]);
});

test('news of other draws and of the other hunt stay out of the list', async () => {
  const game = await openHunt();
  const before = hunt().getListArr().length;
  // The pushes vary the award and the type, and exactly one of the four may lengthen the list.
  for (const [awardId, type] of [
    [5010, 1],
    [5010, 2],
    [1501, 1],
    [1501, 0],
  ] as const) {
    game.player.push(600601, { model: { name: '云中君', awardId, type } });
  }
  await game.settle();
  expect(hunt().getListArr()).toHaveLength(before + 1);
});

test('the task for this shop leads there once it is open, and counts what is bought', async () => {
  const game = await enterGame({ level: 19, has: '20:1:1000' });
  // The row is looked up by its condition, so the case follows the table when ids or targets
  // change.
  const { id, skip } = weeklyTasks.find(({ taskCondition }) => taskCondition === TaskDataMsg.SHOP_COUNT)!;
  getInstance('PackService').jumpView(skip);
  await game.sees(`${T.NEEDPLAYERLV}20`);
  await riseTo(game, 20);
  getInstance('PackService').jumpView(skip);
  await game.view('ShopPanelUi');
  shop().buy(1);
  await game.settle();
  expect(getInstance('TaskService').weekArr.find((task) => task.id === id)?.now_num).toBe(1);
});

test('the shop: a free refresh, a paid one, and free again after its time; goods are sold one by one', async () => {
  const game = await enterGame({ has: `${CHARM}:1#20:1:1000` });
  openHuntShop();
  // The shop counts its means from 1, free, and 2, for a charm, whereas a board uses 0 and 1.
  for (const costType of [1, 2]) {
    await game.tap('刷新');
    expect(game.asked(SHOP_REFRESH).at(-1)).toEqual({ costType });
  }
  await game.tap('刷新');
  // The third tap finds neither a free refresh nor a charm, so the count stays at two.
  expect([game.asked(SHOP_REFRESH).length, game.holds(CHARM)]).toEqual([2, 0]);
  getInstance('ShopService').buy(TREASURE_SHOP, 1, 1);
  await game.settle();
  expect(shop().boughtOf(1)).toBe(1);
  await game.passTime(8 * HOUR);
  expect([shop().isFree(), shop().getTimeLab()]).toEqual([true, '00:00:00']);
  // Counted first, because the state was asked for earlier, too. The refresh must fetch it exactly
  // once more and then go out as free, with costType 1 after the paid 2.
  const asked = game.asked(SHOP_STATE).length;
  shop().refresh();
  await game.settle();
  expect([game.asked(SHOP_STATE).length - asked, game.asked(SHOP_REFRESH).at(-1)]).toEqual([1, { costType: 1 }]);
});
