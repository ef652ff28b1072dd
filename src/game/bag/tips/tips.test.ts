/*
 * Tests the bag's tips and use panels against a fake bag that is set up before each test and taken
 * down after it. Panels are opened through the view registry, and taps are handed straight to
 * their touch handlers. The results are read from the open popups, the label texts, the services
 * and the messages sent. The counts expected here rest on what the fake bag holds at the start,
 * such as five peaches and two chests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  BELL,
  beginBag,
  CHEST,
  DRUM,
  endBag,
  heldOf,
  INGOT,
  open,
  PEACH,
  popups,
  SILK,
  settle,
} from '../../../../test/support/FakeBag.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { List } from '../../../engine/List.ts';
import type { Node } from '../../../engine/Node.ts';
import { MaterilDataManager, SILENT } from '../gains/MaterilDataManager.ts';
import type { PackSouceListUi } from '../sources/PackSouceListUi.ts';
import { PackSourceUI } from '../sources/PackSourceUI.ts';
import type { PackChooseListUi } from '../use/PackChooseListUi.ts';
import type { ArtifactTips } from './ArtifactTips.ts';

const topmost = () => popups().at(-1)!;
/**
 * Calls the handler with nothing but a target, which is all that the handlers read, then lets
 * pending work settle before the test looks at the outcome.
 */
function tap(popup: { touchTapHandler(touch: never): void }, target: Node): void {
  popup.touchTapHandler({ target } as never);
  settle();
}
/**
 * Goes by the data and not by the children, so the cells come in the order of the list's array.
 */
const cellsOf = <C>(list: List) => list.array.map((_, i) => list.cellAt(i) as C);
const prop = (id: number) => getInstance('PropsConfig').getPropsConfigByProp_id(id)!;

beforeEach(() => {
  beginBag();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  endBag();
  vi.restoreAllMocks();
});

test('a tip makes way for the sources, which lead to places that are open', () => {
  // Replaced so that the jump is only recorded and no other view opens.
  const jump = vi.spyOn(getInstance('PackService'), 'jumpView').mockReturnValue(undefined as never);
  const tip = open(makeView('PackPropTipUi', prop(PEACH)));
  tap(tip, tip.x_btn1);
  // The list must hold the source panel alone, which shows that the tip closed itself before
  // opening it.
  expect(popups()).toEqual([expect.any(PackSourceUI)]);
  const places = cellsOf<PackSouceListUi>((topmost() as PackSourceUI).x_list);
  expect(places.map(({ x_name }) => x_name.text)).toEqual(['way 1', 'way 2']);
  // The second place is still listed, but without a button to go there.
  expect(places.map(({ x_btn }) => x_btn.visible)).toEqual([true, false]);
  tap(places[0]!, places[0]!.x_btn);
  expect(jump).toHaveBeenCalledWith(1, 0, true);
});

test('a thing without sources has no button for them', () => {
  expect(open(makeView('PackPropTipUi', prop(SILK))).x_btn1.visible).toBe(false);
});

test.each([
  ['in the bag', () => makeView('PackPropTipUi', prop(PEACH))],
  ['anywhere', () => makeView('TipProp', { id: PEACH, type: 5 })],
  ['that asks how many to use', () => makeView('PackComposePropUi', prop(PEACH))],
])('a tip %s counts what comes meanwhile', (_, make) => {
  const tip = open<ReturnType<typeof make>>(make());
  expect(tip.x_num.text).toBe('5');
  // The string reads id, type and count, so three peaches join the five while the tip is open.
  MaterilDataManager.add(`${PEACH}:5:3`, 0, SILENT);
  expect(tip.x_num.text).toBe('8');
});

test('choosing from a box: picks are shared, typed ones kept to what is left, and sent by their place', () => {
  const send = vi.spyOn(SocketControl, 'send').mockImplementation(() => {});
  const bag = getInstance('PackService');
  const box = open(makeView('PackChoosePropUi', prop(CHEST)));
  const [ingots, peaches] = cellsOf<PackChooseListUi>(box.x_list);
  const left = () => [bag.selNum, box.x_left.text];
  const type = ({ x_input }: PackChooseListUi, text: string) => {
    x_input.text = text;
    for (const event of ['typed', 'blur'] as const) x_input.emit(event, x_input);
  };
  // With nothing picked, one less is refused. The next call takes one of the two picks, which
  // leaves one.
  ingots!.pickMore(-1);
  ingots!.pickMore(1);
  expect([left(), ingots!.x_input.text]).toEqual([[1, '1'], '1']);
  // Seven is cut to the one pick left plus the none already held by this cell, so the field shows
  // 1 after the blur.
  type(peaches!, '7');
  expect([left(), peaches!.x_input.text]).toEqual([[0, '0'], '1']);
  // No picks are left, so the count stays at 1.
  ingots!.pickMore(1);
  expect(ingots!.proptNum).toBe(1);
  // An emptied field counts as zero and gives the pick back.
  type(ingots!, '');
  expect(left()).toEqual([1, '1']);
  // One more chest arrives, yet the message below still names one: the number sent is the sum of
  // the picks, not of the boxes. The picks read 2:1 because peaches are the second offer and
  // places start at 1.
  prop(CHEST).change(1);
  tap(box, box.x_btn2);
  expect(send.mock.lastCall!.slice(0, 2)).toEqual([20802, { propId: CHEST, propNum: 1, optionalAward: '2:1' }]);
  expect(popups()).toEqual([]);
});

test('using a prop takes its cost, gives what is in it and shows that', () => {
  // Called as if the server had answered. One of two chests goes, three peaches make eight, and
  // 200 ingots arrive as currency.
  getInstance('PackService').propComposeCall({ cost: `${CHEST}:5:1`, award: `${PEACH}:5:3#${INGOT}:1:200` } as never);
  expect([heldOf(CHEST), heldOf(PEACH), getInstance('UserDataModel').getCurrencyNum(INGOT)]).toEqual([1, 8, 200]);
  expect(popups()).toHaveLength(1);
});

test('chances stand from the rarest on', () => {
  const odds = open(makeView('PackSeeOddsUi', { awardStr: `1:5:1:9000#2:5:1:250#1:1:5:750`, type: 3 }));
  // The last number of each award is its weight, and 250, 750 and 9000 come out as 2.5, 7.5 and
  // 90, sorted upwards.
  expect((odds.x_list.array as { gl: number }[]).map(({ gl }) => gl)).toEqual([2.5, 7.5, 90]);
});

test('a relic of the tables: only its source can be asked for, and the list of classes goes where it is wanted', () => {
  const relics = getInstance('ArtifactService');
  const lines = Array.from({ length: 12 }, (_, i) => ({ name: `class ${i}`, intro: 'more', introColor: '#ffffff' }));
  const classes = vi.spyOn(relics, 'getClassConfigArr');
  // Opens the tip with a given current class and returns each index that the list was told to go
  // to. The spy is set before opening, since the setter is used while the tip fills itself.
  const shownAt = (nowDataIndex: number) => {
    classes.mockReturnValue({ data: lines, nowDataIndex });
    const tip: ArtifactTips = makeView('ArtifactTips', { artifactId: DRUM, type: 1 });
    const asked = vi.spyOn(tip.x_classList, 'nowDataIndex', 'set');
    open(tip);
    expect([tip.x_btn1, tip.x_btn2, tip.x_btn3].map(({ visible }) => visible)).toEqual([false, true, false]);
    expect(tip.x_skillName.text).toBe('thunder');
    tip.removeSelf();
    return asked.mock.calls.flat();
  };
  // With twelve classes, 3 leaves the list where it is, 6 moves it to 5, and 9 moves it to 7 and
  // not to 8.
  expect([3, 6, 9].map(shownAt)).toEqual([[], [5], [7]]);
  const tip = open(makeView('ArtifactTips', { artifactId: BELL, type: 2 }));
  tap(tip, tip.x_btn2);
  expect((topmost() as PackSourceUI).x_name.text).toBe(`relic ${BELL}`);
});
