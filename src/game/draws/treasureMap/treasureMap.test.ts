/*
 * Tests the treasure maps from the bare arithmetic up to whole play. The first three tests check
 * the draw by weight, the layout of the board and the pace of the frame without a game. The others
 * enter a game with a given bag, make maps in the pop-up or follow them on the board, and compare
 * the requests sent with what the bag holds afterwards.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../../standin/area.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { placesOnTheWay } from '../../common/prizeRun.ts';
import { boardWith, drawByWeight, type MapPrize } from './mapBoard.ts';
import { paceTo } from './TreasureMapUI.ts';

const COMPOSE = 31054;
const USE = 31055;
/**
 * Item 28 of type 5, the map itself.
 */
const MAP = '28:5:1';

test('prizes are drawn by their weight, and none without one', () => {
  const rows = [1, 0, 3].map((probilityShow, id) => ({ id, probilityShow })) as MapPrize[];
  // The weights add up to 4, so the rolls become 1, 2, 3 and 4. Row 0 takes 1 and row 2 takes the
  // rest; row 1 takes nothing off and so is never chosen.
  const rolls = [0, 0.25, 0.5, 0.99];
  expect(drawByWeight(rows, 4, () => rolls.shift()!).map(({ id }) => id)).toEqual([0, 2, 2, 2]);
  expect(drawByWeight([rows[1]!], 5)).toEqual([]);
});

test('what was won lies on the board where the frame stops', () => {
  // No row is a showpiece, so 23 places are drawn from these nine prizes, with repeats, and the
  // won one makes 24.
  const rows = Array.from({ length: 9 }, (_, i) => ({ award: `${i}:5:1`, probilityShow: 1, type: 1 })) as MapPrize[];
  const { awardShowArr, muBiao } = boardWith({ award: 'won' }, rows);
  expect([awardShowArr.length, awardShowArr.findIndex(({ award }) => award === 'won')]).toEqual([24, muBiao]);
});

// One fast lap, and then a slow one up to the prize, whose last six steps are the slowest.
test.each([
  [0, 48, 240 + 24 * 100],
  [5, 29, 240 + 5 * 100],
  [6, 30, 240 + 6 * 500],
  [23, 47, 240 + 17 * 100 + 6 * 500],
])('to place %d the frame takes %d steps and %d ms', (target, steps, ms) => {
  // The frame starts on place 0, so its first step leads to place 1. At least 25 steps are asked
  // for, which is why place 0 is reached at step 48 and not at step 24.
  const places = placesOnTheWay(1, target, 24, 25);
  // Steps count from 1, so the index is raised by one; otherwise a 25th step would be fast.
  const waits = places.map((place, i) => paceTo(target)(i + 1, place));
  expect([places.length, waits.reduce((sum, wait) => sum + wait)]).toEqual([steps, ms]);
});

test('at most 99 maps are made at once', async () => {
  const game = await enterGame({ has: '25:5:9999#26:5:9999#27:5:9999' });
  await game.show(makeView('TreasureMapSynthesisUI'));
  await game.tap('x_maxBtn');
  await game.tap('x_queDingBtn');
  await game.sees('恭喜获得');
  expect(game.asked(COMPOSE)).toEqual([{ num: 99 }]);
});

test('the chosen count stays whatever comes meanwhile, and begins anew when maps were made', async () => {
  const game = await enterGame({ has: '25:5:999#26:5:999#27:5:999' });
  const popUp = makeView('TreasureMapSynthesisUI');
  await game.show(popUp);
  await game.tap('x_minBtn');
  await game.tap('x_addBtn');
  // A gain that uses up no materials only adjusts the picker's limit and must not reset the count.
  MaterilDataManager.add(grant(game.player, '1:1:50'), 0, SILENT);
  await game.settle();
  expect(popUp.picker.input.text).toBe('2');
  await game.tap('x_queDingBtn');
  await game.sees('恭喜获得');
  expect([game.asked(COMPOSE), popUp.picker.input.text]).toEqual([[{ num: 2 }], '1']);
});

test('a board that closes while its next map is followed stays closed', async () => {
  const game = await enterGame({ has: '28:5:3' });
  const maps = getInstance('TreasureMapService');
  maps.useAward(maps.map!);
  // The frame runs for up to five seconds.
  await game.passTime(5000);
  await game.sees('恭喜获得');
  await game.closePopUp();
  // The lag leaves time to close the board between the request and its reply. The prize is still
  // shown, but no board is left to take up the find.
  game.network.lag = 200;
  await game.tap('再挖一处');
  await game.closePopUp();
  await game.sees('恭喜获得');
  await game.closePopUp();
  // Far longer than the six seconds after which a board follows the next map by itself.
  await game.passTime(20_000);
  await game.seesNo('藏宝图');
  expect([game.asked(USE).length, game.holds(MAP)]).toEqual([2, 1]);
});

test('maps are made and followed until none is left', async () => {
  const game = await enterGame({ has: '25:5:5#26:5:9#27:5:50#28:5:0' });
  await game.show(makeView('TreasureMapSynthesisUI'));
  await game.tap('x_maxBtn');
  await game.tap('x_queDingBtn');
  await game.sees('恭喜获得');
  expect([game.asked(COMPOSE), game.holds(MAP), game.holds('25:5:1')]).toEqual([[{ num: 2 }], 2, 1]);
  getInstance('ViewControl').removeSmallPanel();
  // Only one of item 25 is left, too few for another map, so no second request may go out.
  getInstance('TreasureMapService').sunvoFigureCom(1);
  await game.settle();
  expect(game.asked(COMPOSE)).toHaveLength(1);
  getInstance('ViewControl').removeSmallPanel();

  const maps = getInstance('TreasureMapService');
  maps.useAward(maps.map!);
  await game.sees('藏宝图');
  await game.sees('恭喜获得');
  expect(game.holds(MAP)).toBe(1);
  await game.closePopUp();
  await game.sees('再挖一处');
  // 4.5 seconds is short of the six that the board waits; the 3.5 below take it past them.
  await game.passTime(4500);
  expect(game.asked(USE)).toHaveLength(1);
  await game.passTime(3500);
  await game.sees('恭喜获得');
  expect([game.asked(USE).length, game.holds(MAP)]).toEqual([2, 0]);
  await game.closePopUp();
  // Without a further map the board closes by itself after one second.
  await game.passTime(2000);
  await game.seesNo('藏宝图');
});
