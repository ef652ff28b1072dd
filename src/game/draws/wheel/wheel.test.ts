/*
 * Checks the lucky wheel in two ways: the arithmetic of thresholds and rings directly, and the
 * page by playing it in a game with a simulated server. The game tests open the wheel, tap, let
 * time pass and compare what is seen with the state of the service and the number of spin
 * requests. A spin takes a little over 9 seconds, so 10,000 ms are enough for it to end.
 */
import { expect, test } from 'vitest';
import { LUCKY_WHEEL } from '../../../../standin/areas/activity/ids.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { family } from '../../../engine/family.ts';
import { OrderType } from '../../common/orders.ts';
import { factorSegment, nextSpins, prizeSegment, ring, spinsEarned, stopWithin, travel } from './spins.ts';

const SPIN = 33119;
const wheel = () => getInstance('LuckyGuyService');

const thresholds = [
  { accumulationNum: 100, num: 2 },
  { accumulationNum: 300, num: 3 },
];
// A threshold counts when it is reached exactly, and only once: from 50 to 100 earns its 2 spins,
// from 100 to 299 nothing more. From 50 to 350 passes both and earns 2 + 3.
test.each([
  [50, 99, 0, { accumulationNum: 1, num: 2 }],
  [50, 100, 2, { accumulationNum: 200, num: 3 }],
  [100, 299, 0, { accumulationNum: 1, num: 3 }],
  [50, 350, 5, undefined],
  [350, 400, 0, undefined],
])('from %d to %d yuan %d spins are earned', (before, now, earned, next) => {
  expect([spinsEarned(before, now, thresholds), nextSpins(now, thresholds)]).toEqual([earned, next]);
});

test('the rings stop well inside the segments that were won', () => {
  // 8 and 16 leave no remainder and so belong to the last segment, not to a segment 0.
  expect([8, 9, 16, 23].map(prizeSegment)).toEqual([8, 1, 8, 7]);
  // 7 is no multiplier of the wheel and falls back to the first segment.
  expect([1, 1.5, 2, 3, 5, 10, 7].map(factorSegment)).toEqual([1, 2, 3, 4, 5, 6, 1]);
  const depths = [0, 0.9999].flatMap((chance) =>
    [ring.prizes, ring.factors].map((it) => stopWithin(it, 1, chance).depth),
  );
  // Segments of 45 and 60 degrees with margins of 5 leave 35 and 50 degrees: 0.9999 * 35 + 5 is
  // rounded down to 39, 0.9999 * 50 + 5 to 54.
  expect(depths).toEqual([5, 5, 39, 54]);
  // The stands differ by 4 degrees in depth, so 7 full turns to the same segment make 2520 + 4.
  // From 3 to 1, two segments of 45 degrees are added.
  const way = (on: typeof ring.prizes | typeof ring.factors, from: number, to: number) =>
    travel(on, { segment: from, depth: 10 }, { segment: to, depth: 14 });
  // Clockwise the numbers below the pointer fall, the other way they rise.
  expect([way(ring.prizes, 3, 3), way(ring.prizes, 3, 1)]).toEqual([2524, 2614]);
  // 8 * 360 + 4 = 2884, and one segment of 60 degrees more for the step from 3 to 4.
  expect([way(ring.factors, 3, 3), way(ring.factors, 3, 4)]).toEqual([2884, 2944]);
});

async function open(game: Game): Promise<void> {
  getInstance('ActivityControl').openByAcitvityId(LUCKY_WHEEL);
  await game.settle();
}

test('payments earn spins, and a prize is credited before the wheel has stopped', async () => {
  const game = await enterGame({ has: '1698:5:0' });
  await open(game);
  expect([wheel().getMoney(), wheel().getTurns()]).toEqual([36, 3]);
  await game.tap('x_start');
  // The second tap comes while the rings turn. It brings a message and no request, though the spin
  // is already taken off the count.
  await game.tap('x_start');
  await game.sees('还在转动');
  expect([game.asked(SPIN).length, wheel().getTurns()]).toEqual([1, 2]);
  await game.passTime(10_000);
  await game.sees('恭喜获得');
  await game.closePopUp();

  await game.tap('x_start');
  wheel().cost();
  await game.passTime(10_000);
  await open(game);
  await game.tap('x_start');
  await game.passTime(10_000);
  await game.closePopUp();
  await game.tap('x_start');
  await game.sees('是否前往充值');
  await game.closePopUp();
  // Three spins were there and three were asked for; the fourth tap led to the question about
  // paying instead.
  expect([game.asked(SPIN).length, wheel().redHandler()]).toEqual([3, false]);

  getInstance('Pay').recharge(4, OrderType.ingots, 68);
  await game.sees('恭喜获得');
  await game.closePopUp();
  // 36 + 68 = 104 yuan, and the payment earns 2 spins.
  expect([wheel().getMoney(), wheel().getTurns(), wheel().redHandler()]).toEqual([104, 2, true]);
  await game.tap('x_jilu');
  await game.tap('个人记录');
  await game.sees('倍');
});

test('a wheel that another window covers while it turns can be turned again', async () => {
  const game = await enterGame({ has: '1698:5:0' });
  await open(game);
  await game.tap('x_start');
  // Covering the page in mid-spin has to clear `#isSpinning`, or the next tap would be refused.
  await coverWindow(game);
  await game.closePopUp();
  await game.tap('x_start');
  await game.passTime(10_000);
  await game.sees('恭喜获得');
  expect(game.asked(SPIN)).toHaveLength(2);
});

test('who comes back from another window finds no light where the last prize was', async () => {
  const game = await enterGame({ has: '1698:5:0' });
  await open(game);
  await game.tap('x_start');
  await game.passTime(10_000);
  await game.closePopUp();
  const view = await game.view('LuckyGuyUi');
  const isLit = () => [...family(view, 'x_light'), ...family(view, 'x_slight')].some(({ visible }) => visible);
  expect(isLit()).toBe(true);
  await coverWindow(game);
  expect([isLit(), view.x_outerBox.rotation]).toEqual([false, 0]);
});

test('the prizes on the wheel change after the third spin and after the tenth', async () => {
  playServer();
  await open(await enterGame());
  const idsAfter = (costNum: number) => {
    getInstance('AllActivityService').setActivityMsg(LUCKY_WHEEL, { costNum });
    const ids = wheel()
      .getAwardByVersion()
      .map(({ id }) => id);
    return [ids[0], ids.length];
  };
  // The set is chosen for the coming spin: after 2 spins the third still has the first set, after
  // 3 the fourth has the second. Each set has 8 prizes, so the sets start at ids 1, 9 and 17.
  expect([0, 2, 3, 9, 10].map(idsAfter)).toEqual([1, 1, 9, 9, 17].map((first) => [first, 8]));
});

test('what a player pays before he has unlocked the wheel counts as well', async () => {
  const game = await enterGame({ level: 25, has: '1698:5:0' });
  getInstance('Pay').recharge(4, OrderType.ingots, 68);
  await game.sees('恭喜获得');
  // The run isn't open to the player, yet the 2 earned spins join the 3 he had.
  expect([wheel().openIds(), wheel().getTurns(LUCKY_WHEEL)]).toEqual([[], 5]);
});
