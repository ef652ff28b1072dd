import { expect, test } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { totemDraws } from '../../../../standin/areas/totem/recruit.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { allComes, comeIn, enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { cellOf, getHot, getMaxDay, getShowProbaByType, getStep, pool, sharedChance } from './pools.ts';

const DRAW = 31024;
/**
 * The same numbers as `recruitCost` in the service.
 */
const [FREE, INGOTS, ITEMS] = [1, 2, 3];
const TICKET = 2663;
const recruit = () => getInstance2('TotemRecruitService');

test('the free draw goes first and comes back after a day, then tickets are taken, then ingots after a question', async () => {
  const game = await enterGame({ has: `1:1:9000#${TICKET}:5:10` });
  await game.open('TotemRecruitService');
  const draw = async (...taps: string[]) => {
    for (const it of taps) await game.tap(it);
    await game.sees('恭喜获得');
    getInstance('ViewControl').removeSmallPanel();
    // Outlasts the 300 ms for which the board rests before it refreshes.
    await game.passTime(400);
  };
  await draw('x_oneBtn');
  await draw('x_tenBtn');
  await draw('x_oneBtn', '确定');
  // The ten tickets go with the draw of ten, so the third draw has to ask before it takes ingots.
  expect(game.asked(DRAW).map(({ recruitNum, recruitCost }) => [recruitNum, recruitCost])).toEqual([
    [1, FREE],
    [10, ITEMS],
    [1, INGOTS],
  ]);
  // Only the ingot draw counts as paid. The luck rises by 1 + 10 + 1 = 12, so it began at 38.
  expect([recruit().getGoldCount(pool.high), recruit().getLuckyValue(pool.high)]).toEqual([1, 50]);
  await game.passTime(DAY);
  expect([recruit().isFree(pool.high), recruit().isFree(pool.low)]).toEqual([true, false]);
  expect(recruit().getGoldCount(pool.high)).toBe(0);
});

// Luck starts over at 60: (59 + 1) % 60 = 0 and (59 + 10) % 60 = 9.
test.each([
  [1, 0],
  [10, 9],
])('with 59 of 60 luck, %d draws bring a whole totem, and leave %d luck', async (count, left) => {
  const game = await enterGame({
    has: '2662:5:10',
    prepare: (player) => void Object.assign(totemDraws(player).lucky, { [pool.low]: 59 }),
  });
  await game.open('TotemRecruitService');
  await game.tap('x_btn1');
  await game.sees('59/60');
  await game.tap(count === 1 ? 'x_oneBtn' : 'x_tenBtn');
  await game.sees('恭喜获得');
  // The service appends new records, so this drops the oldest one and keeps those of the draw.
  const won = recruit().getDrawRecord(pool.low).slice(1);
  expect(won.map(({ award }) => award)).toContain(`8:${itemType.totem}:1`);
  await game.sees(`${left}/60`);
});

test('full luck brings a totem that the player lacks, as long as the pool has one', async () => {
  const game = await enterGame({
    prepare: (player) => void Object.assign(totemDraws(player).lucky, { [pool.high]: 59 }),
  });
  const before = game.holds(`6:${itemType.totem}`);
  await game.open('TotemRecruitService');
  await game.tap('x_oneBtn');
  await game.sees('九尾图腾');
  expect([before, game.holds(`6:${itemType.totem}`)]).toEqual([0, 1]);
});

test('right after the login, the free draw also goes first', async () => {
  const game = await enterGame();
  await comeIn(game, 200);
  await game.open('TotemRecruitService');
  // Until the service has its first reply, `isFree` is false, so a draw sent at once would not go
  // out as the free one.
  await game.tap('x_oneBtn');
  await allComes(game);
  expect(game.asked(DRAW)).toMatchObject([{ recruitCost: FREE }]);
});

test('while the frame runs, nobody draws or changes the pool; closing the board loses nothing', async () => {
  const game = await enterGame();
  await game.open('TotemRecruitService');
  await game.tap('x_btn1');
  await game.seesNo('热门图腾');
  // The player changes the pool before the reply comes.
  recruit().recruit(pool.high, 10);
  await game.settle();
  await game.sees('热门图腾');
  await game.tap('x_btn1');
  await game.sees('正在召唤，请稍候');
  expect(game.asked(DRAW)).toHaveLength(1);
  // `recruitCall` credited the award before the frame set off, so nothing that the player holds
  // depends on the end of the run.
  getInstance('PanelControl').removeAll();
  // At its end, every test compares what client and stand-in say the player holds.
});

test('a tap on the next hot prizes leaves them open, one beside them closes them', async () => {
  const game = await enterGame();
  await game.open('TotemRecruitService');
  const { x_nextBox } = await game.view('TotemRecruit');
  const isOpen: boolean[] = [];
  // The high pool is already chosen, so the tap on `x_btn2` does nothing but close the box.
  for (const it of ['x_nextLook', 'x_nextBox', 'x_btn2']) {
    await game.tap(it);
    isOpen.push(x_nextBox.visible);
  }
  expect(isOpen).toEqual([true, true, false]);
});

test('a board that another window covers while the frame runs can be used again', async () => {
  const game = await enterGame();
  await game.open('TotemRecruitService');
  await game.tap('x_oneBtn');
  await coverWindow(game);
  await game.closePopUp();
  // If the covered run still counted as running, `#mayAct` would refuse this tap and the hot
  // prizes would stay on view.
  await game.tap('x_btn1');
  await game.seesNo('热门图腾');
});

test('a free draw that falls due while the frame runs lets it go on to its prize', async () => {
  const game = await enterGame();
  await game.open('TotemRecruitService');
  await game.tap('x_oneBtn');
  await game.sees('恭喜获得');
  getInstance('ViewControl').removeSmallPanel();
  // The draw starts 600 ms before the free one is due, and then 800 ms pass. Even the shortest
  // run, 18 steps, takes 14 * 25 + 3 * 300 = 1250 ms, so the countdown refreshes the board in
  // mid-run.
  await game.passTime(recruit().getFreeTimeByType(pool.high) - TimeUtil.now() - 600);
  await game.tap('x_tenBtn');
  await game.passTime(800);
  expect(recruit().isFree(pool.high)).toBe(true);
  await game.sees('恭喜获得');
});

test.each([
  [5, 0, 37],
  [2, 21, 29],
  [16, 15, 33],
])('to cell %d, when the next step leads to place %d, the frame takes %d steps', (cell, next, steps) => {
  expect(getStep(cell, next)).toBe(steps);
  // The first step lands on `next` itself, hence the - 1. For the second row, 21 + 29 - 1 = 49,
  // and 49 % 16 + 1 = 2.
  expect(((next + steps - 1) % 16) + 1).toBe(cell);
});

test('the frame stops on the first prize of the board that was won, in its very amount', async () => {
  await enterGame();
  const shards = (id: number, num: number) => `${id}:${itemType.totemShard}:${num}`;
  expect(cellOf(`${shards(7, 3)}#${shards(5, 3)}`, pool.high)).toBe(2);
  // No cell holds four of these, so chance decides: floor(0.99 * 16) + 1 = 16.
  expect(cellOf(shards(5, 4), pool.high, () => 0.99)).toBe(16);
});

test('hot prizes share the chance of their place, rounded up to three decimals', async () => {
  await enterGame();
  // 10 / 3 = 3.3333 goes up to 3.334, while 5 / 2 = 2.5 needs no rounding.
  expect([sharedChance('10%', 3), sharedChance('5%', 2)]).toEqual(['3.334%', '2.5%']);
  const chances = getShowProbaByType(pool.high).map(({ words }) => Number.parseFloat(words));
  expect(chances.reduce((sum, it) => sum + it)).toBe(100);
});

test('every day of the cycle has hot prizes, and the last period leads to the first', async () => {
  await enterGame();
  // As many days in a row as the cycle is long touch each of its days once, wherever today lies in
  // it.
  const days = Array.from({ length: getMaxDay() }, (_, i) => getHot(TimeUtil.now() + i * DAY)!);
  expect(new Set(days.map(({ hot, next }) => `${hot.id}>${next.id}`))).toEqual(new Set(['1>2', '2>3', '3>4', '4>1']));
  // Today lies within a period. Its first days come again at the end of the cycle, with other dates.
  expect(new Set(days.map(({ period }) => period)).size).toBeLessThanOrEqual(5);
});
