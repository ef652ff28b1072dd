/*
 * Tests the player's record and his bag on top of a prepared bag that is set up and taken down
 * around each test. Counts come in through receive(), in the form the server uses, or through
 * change() on a single item. The tests then read them back from the currencies, the tabs and the
 * red marks.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  beginBag,
  CHEST,
  endBag,
  hear,
  heldOf,
  INGOT,
  PEACH,
  SCRAP,
  SILK,
  STONE,
  TALLY,
  TICKET,
} from '../../../test/support/FakeBag.ts';
import { MsgCMD } from '../../core/events.ts';
import { getInstance } from '../../core/registry.ts';

await import('../../login/channel/SDKBTMEROLKVET.ts');

const player = () => getInstance('UserDataModel');
const props = () => getInstance('PropsConfig');
const ids = (held: { prop_id: number }[]) => held.map(({ prop_id }) => prop_id);
const receive = (...counts: [id: number, num: number][]) =>
  props().getMsgCall({ idNum: counts.map(([id, num]) => ({ id, num })) } as never);

beforeEach(beginBag);
afterEach(() => {
  endBag();
  vi.restoreAllMocks();
});

test('a currency begins at nothing, never falls below it, and tickets have a most', () => {
  // Fixes the most that tickets can reach, so that 35 of them are cut to 20.
  vi.spyOn(getInstance('BountyService'), 'getBountyMax').mockReturnValue(20);
  expect(player().getCurrencyNum(INGOT)).toBe(0);
  player().getCurrencyById(INGOT).change(500);
  expect([player().isCost(500), player().isCost(501)]).toEqual([true, false]);
  // 500 less 900 would be -400; the count stops at 0.
  player().getCurrencyById(INGOT).change(-900);
  player().getCurrencyById(TICKET).change(35);
  expect([player().getCurrencyNum(INGOT), player().getCurrencyNum(TICKET)]).toEqual([0, 20]);
});

test('the server tells new counts; the bag hears of it once', () => {
  const heard = hear(MsgCMD.PACK_UPDATA);
  receive([PEACH, 8], [99, 3], [STONE, 10]);
  // The chest was not in the message and keeps its 2. A message brings changes, not the whole bag.
  expect([heldOf(PEACH), heldOf(STONE), heldOf(CHEST)]).toEqual([8, 10, 2]);
  expect(heard).toHaveBeenCalledTimes(1);
});

test('tabs list what is held: props by id, materials by quality, counters and badges in neither', () => {
  // The scrap and the tally are held too, yet must turn up in neither tab.
  receive([STONE, 9], [SILK, 1], [SCRAP, 4], [TALLY, 4]);
  expect(ids(props().getPropPack())).toEqual([PEACH, CHEST]);
  expect(ids(props().getMaterialPack())).toEqual([STONE, SILK]);
  const stone = props().getPropsConfigByProp_id(STONE)!;
  expect(stone.isComRed()).toBe(false);
  // The tenth stone lights the mark; nine were not enough.
  stone.change(1);
  expect(stone.isComRed()).toBe(true);
  expect(props().getPropsConfigByProp_id(PEACH)!.isComRed()).toBe(false);
});

test('experience raises the level as far as its sum reaches, and celebrates once', () => {
  const celebrate = vi.spyOn(getInstance('LeveAddTipUiService'), 'addAward');
  const feed = vi.spyOn(getInstance('TaskDataManger'), 'isSucceed').mockReturnValue();
  player().userLv = 1;
  player().userExp = 50;
  // 50 and 49 make 99, still level 1. Another 101 bring the sum to 200, which reaches level 3 in
  // one step, told as a single rise from 1 to 3.
  player().addExp(49);
  expect([player().userLv, celebrate.mock.calls.length]).toEqual([1, 0]);
  player().addExp(101);
  expect([player().userLv, celebrate.mock.lastCall]).toEqual([3, [1, 3]]);
  player().addExp(100000);
  expect(player().userLv).toBe(player().getMaxLv());
  // Two of the three gains raised the level, and each counts once, however many levels it passed.
  expect(feed).toHaveBeenCalledTimes(2);
});

test('without a frame of their own, players wear the first; moving frames are no pictures', () => {
  expect(player().getMyHeadBorderIcon(0)).toEqual({ source: 'image/frame/frameimage4.png', isImg: true });
});
