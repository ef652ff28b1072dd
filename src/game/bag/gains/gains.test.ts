/*
 * Checks the way of an award from its text to the screen: what the player has changes first, then
 * one pop-up collects what was gained, and closing it lets the gained relics follow one by one.
 * Each test starts from a fresh fake bag and reads the open pop-ups, so a step that opens or
 * closes one has to settle before the next is judged.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  BELL,
  beginBag,
  DRUM,
  endBag,
  HERO,
  hear,
  heldOf,
  INGOT,
  PEACH,
  popups,
  STONE,
  settle,
} from '../../../../test/support/FakeBag.ts';
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { ArtifactGongXi } from './ArtifactGongXi.ts';
import { MaterilDataManager } from './MaterilDataManager.ts';
import { PropGongXiUi } from './PropGongXiUi.ts';
import { USEIngotMsg } from './USEIngotMsg.ts';

/**
 * Both can be called without their class because they are static and name MaterilDataManager
 * instead of using `this`.
 */
const { add, sub } = MaterilDataManager;
const REASON = USEIngotMsg.PACK_SY;
const close = () => {
  popups().at(-1)!.cost();
  settle();
};
const cellsOf = (popup: unknown) => (popup as PropGongXiUi).x_list.array as { num: number }[];

beforeEach(() => {
  beginBag();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  endBag();
  vi.restoreAllMocks();
});

test('awards and costs change what the player has, and every count on the screen learns of it', () => {
  const renewed = hear(MsgCMD.GOOD_NUM_REFRESH);
  // The expected 7 peaches are the 5 held before, plus 3 and 1, less 2. The -1 is SILENT, so no
  // pop-up opens.
  add(`${PEACH}:5:3#${INGOT}:1:200#${PEACH}:5:1`, REASON, -1);
  sub(`${PEACH}:5:2#${STONE}:5:9`, REASON);
  expect([heldOf(PEACH), heldOf(STONE), getInstance('UserDataModel').getCurrencyNum(INGOT)]).toEqual([7, 0, 200]);
  expect(renewed).toHaveBeenCalledTimes(2);
  // None of these yields a record, so changeAll stops before it sends a message.
  for (const nothing of ['', '0', undefined]) add(nothing, REASON);
  expect(renewed).toHaveBeenCalledTimes(2);
  expect(popups()).toEqual([]);
});

test('what was gained is shown, equal things as one when asked; what comes meanwhile joins it', () => {
  add(`${PEACH}:5:3#${PEACH}:5:1`, REASON, 1, true, true);
  settle();
  expect(popups()).toEqual([expect.any(PropGongXiUi)]);
  expect(cellsOf(popups()[0]).map(({ num }) => num)).toEqual([4]);
  // This award is not grouped, so its stones stay two cells, 3 and 1, behind the grouped 4
  // peaches.
  add(`${STONE}:5:3#${STONE}:5:1`, REASON);
  expect(popups()).toHaveLength(1);
  expect(cellsOf(popups()[0]).map(({ num }) => num)).toEqual([4, 3, 1]);
});

test('relics are greeted one after the other once the award is closed; one without a skill only ends its turn', () => {
  const closed = hear(MsgCMD.GONGXI_CLOSE);
  // Three relics are queued. Closing the first drum brings the bell, which has no skill and closes
  // itself in initData, so the second drum is already showing when the pop-ups are read again.
  add(`${DRUM}:13:1#${BELL}:13:1#${DRUM}:13:1`, REASON, 1, false);
  settle();
  close();
  expect(closed).toHaveBeenCalledTimes(1);
  expect(popups()).toEqual([expect.any(ArtifactGongXi)]);
  const { x_name, x_skillName } = popups()[0] as ArtifactGongXi;
  expect([x_name.text, x_skillName.text]).toEqual([`relic ${DRUM}`, 'thunder']);
  close();
  expect(popups()).toEqual([expect.any(ArtifactGongXi)]);
  close();
  expect(popups()).toEqual([]);
});

test('a hero who comes back shows the level that he has', () => {
  add(`${HERO}:7:1`, REASON, 1, true, false, HERO);
  settle();
  expect(cellsOf(popups()[0])).toMatchObject([{ heroReborn: 1 }]);
});

test('ParseData reads lists of numbers, and nothing from what is no text', () => {
  const manager = getInstance('MaterilDataManager');
  expect(manager.ParseData('1:5:3#2:1')).toEqual([
    [1, 5, 3],
    [2, 1],
  ]);
  for (const wrong of ['', undefined, 12]) expect(manager.ParseData(wrong)).toBeUndefined();
});
