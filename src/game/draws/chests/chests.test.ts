/*
 * Checks the rules of price, kind and bar as plain functions, then plays the chest page by tapping
 * nodes and waiting for texts. The command numbers serve to look up which requests the game has
 * sent, so a test can also prove that none was. The last test skips the page and hands states
 * straight to the service.
 */
import { expect, test } from 'vitest';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { barShare, chestKind, kindOf, speedCost } from './kinds.ts';

const MINUTE = 60_000;
const INFO = 31050;
const UNLOCK = 31051;
const SPEED_UP = 31052;
const OPEN = 31053;
const chests = () => getInstance('TreasureService');

// 61 seconds reach into a second minute, so the price is 2 * 5 = 10; exactly 60 seconds cost one
// minute.
test.each([
  [61_000, '1:1:10'],
  [60_000, '1:1:5'],
  [1, '1:1:5'],
  [0, ''],
])('with %d ms left an early opening takes "%s"', (left, cost) => expect(speedCost('1:1:5', left)).toBe(cost));

test('the bar grows while opening costs something, and runs down while it is free', () => {
  const { locked, unlocking, unlocked, free } = chestKind;
  // With now at 100, a state of 100 already counts as unlocked and 101 doesn't yet.
  expect([0, 100, 101].map((state) => kindOf(state, 100, false))).toEqual([locked, unlocked, unlocking]);
  expect(kindOf(101, 100, true)).toBe(free);
  const shares = [locked, unlocking, unlocked, free].map((kind) => barShare(kind, 25, 100));
  expect(shares).toEqual([0, 0.75, 1, 0.25]);
});

test('chests open one after the other: the first early opening is free, the next costs by the minute', async () => {
  // 59 ingots are one too few for a full hour at one per minute.
  const game = await enterGame({ has: '1:1:59' });
  await game.open('TreasureService');
  const ingots = () => game.holds('1:1');
  await game.tap('x_unlockBtn');
  await game.sees('请先选择一个宝箱');
  await game.tap('x_box1');
  await game.tap('x_unlockBtn');
  await game.sees('免费解锁');
  await game.tap('x_box2');
  await game.sees('请先开启正在解锁的宝箱');
  await game.tap('x_unlockBtn');
  await game.sees('恭喜获得');
  await game.closePopUp();
  // Still 59 ingots: the first early opening took none.
  expect([game.asked(UNLOCK), game.asked(SPEED_UP), ingots()]).toEqual([[{ boxId: 1 }], [{ boxId: 1 }], 59]);

  // The chest takes an hour to unlock, and each minute costs an ingot to skip.
  await game.tap('x_box1');
  await game.tap('x_unlockBtn');
  await game.sees('提前解锁');
  await game.tap('x_unlockBtn');
  await game.sees('数量不足');
  // Still the one request from before: the refusal came without asking the server.
  expect(game.asked(SPEED_UP)).toHaveLength(1);
  getInstance('ViewControl').removeSmallPanel();
  await game.passTime(2 * MINUTE);
  await game.tap('x_unlockBtn');
  await game.sees('恭喜获得');
  // Two minutes later 58 are left to pay, which 59 ingots cover; the chest itself brings 50, so 51
  // remain.
  expect([game.asked(SPEED_UP).length, ingots()]).toEqual([2, 59 - 58 + 50]);
  await game.closePopUp();

  await game.tap('x_box1');
  await game.tap('x_unlockBtn');
  // Long enough for the chest to finish by itself, so it is opened with OPEN and not with
  // SPEED_UP.
  await game.passTime(240 * MINUTE);
  await game.tap('x_unlockBtn');
  await game.sees('恭喜获得');
  expect([game.asked(OPEN), chests().boxList.length, chests().id]).toEqual([[{ boxId: 3 }], 1, 0]);
});

test('a chest that another window covers while it opens can be opened again', async () => {
  const game = await enterGame();
  await game.open('TreasureService');
  await game.tap('x_box1');
  await game.tap('x_unlockBtn');
  await game.sees('免费解锁');
  await game.tap('x_unlockBtn');
  await coverWindow(game);
  // The window came before the opening animation was over, so the request was never sent.
  expect(game.asked(SPEED_UP)).toEqual([]);
  await game.tap('x_unlockBtn');
  await game.sees('恭喜获得');
});

test('a chest opens once, also when the server is slow to answer', async () => {
  const game = await enterGame();
  await game.open('TreasureService');
  await game.tap('x_box1');
  await game.tap('x_unlockBtn');
  await game.sees('免费解锁');
  game.loseNext(SPEED_UP);
  await game.tap('x_unlockBtn');
  // The request goes out only after the animation, so the test must wait for it before it taps
  // again.
  await game.until(() => game.asked(SPEED_UP).length > 0, 'The server is never asked');
  await game.tap('x_unlockBtn');
  // The animation node stays hidden: the second tap started nothing while the answer was
  // outstanding.
  expect((await game.view('TreasureUi')).x_mcBox.visible).toBe(false);
});

test('a chest that is being unlocked is selected again after a login', async () => {
  const game = await enterGame();
  await game.open('TreasureService');
  await game.tap('x_box4');
  await game.tap('x_unlockBtn');
  await game.sees('免费解锁');
  await game.logInAgain();
  await game.open('TreasureService');
  expect([game.asked(INFO).length > 0, chests().id, chests().redHandler()]).toEqual([true, 4, false]);
});

test('the free early opening takes no ingots, and ten are the most of a day', async () => {
  playServer();
  const game = await enterGame();
  await game.open('TreasureService');
  for (const [count, may] of [
    [9, true],
    [10, false],
  ] as const) {
    // An end time of twice the current one lies far ahead, so the chest is surely still being
    // unlocked.
    chests().getMsgCall({ first: 1, count, boxList: [{ id: 1, state: Date.now() * 2, boxQuality: 1 }] });
    expect(chests().getCount() > 0).toBe(may);
    chests().speedUnlock(1);
  }
  await game.sees('今日提前解锁次数已用完');
  expect(game.asked(SPEED_UP)).toHaveLength(0);
  // Only `first` differs from the case with count 9 above, and now the request is sent.
  chests().getMsgCall({ first: 0, count: 9, boxList: [{ id: 1, state: Date.now() * 2, boxQuality: 1 }] });
  chests().speedUnlock(1);
  await game.settle();
  expect(game.asked(SPEED_UP)).toHaveLength(1);
});
