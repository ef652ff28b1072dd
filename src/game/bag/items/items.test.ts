/*
 * Runs the bag's item code from element strings to records, counts, tips and icons. The fake bag
 * is set up before each test and torn down after it, and the expected numbers rest on what it
 * holds, such as 5 peaches. The tip callback belongs to the class `PropParsingTools` and not to a
 * record, so it is taken away after each test along with the spies.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginBag, CHEST, endBag, HERO, INGOT, PEACH, SILK, STONE } from '../../../../test/support/FakeBag.ts';
import { getInstance } from '../../../core/registry.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { MaterilDataManager } from '../gains/MaterilDataManager.ts';
import { countOf } from '../icon/countText.ts';
import { PublicIconUi } from '../icon/PublicIconUi.ts';
import { countItem, countItems, heldCount } from './holdings.ts';
import { type NumStyle, numStyle, PropParsingTools } from './PropParsingTools.ts';

const { PropParsing, PropParsingNotGroup } = PropParsingTools;
/**
 * `getStr` gives "id:type:num" back, so whole lists can be compared as plain strings.
 */
const brief = (records: PropParsingTools[]) => records.map((it) => it.getStr());
const record = (element: string) => new PropParsingTools(element);

beforeEach(beginBag);
afterEach(() => {
  endBag();
  // Without this, a later test would still call the tip mock of an earlier one.
  PropParsingTools.setaddTipCallBack(undefined);
  vi.restoreAllMocks();
});

test('strings become records: equal things together or one by one, hidden ones not at all', () => {
  // PEACH is id 1, so its last element, with type 1, is one more of currency 1 and not a peach.
  // Grouping needs id and type to be equal: 3 + 4 = 7 peaches and 200 + 1 = 201 of the currency.
  // Type 100 is `hidden` and drops out of both lists.
  const text = `${PEACH}:5:3#1:1:200#${PEACH}:5:4#7:100:1#${PEACH}:1:1`;
  expect(brief(PropParsing(text))).toEqual(['1:5:7', '1:1:201']);
  expect(brief(PropParsingNotGroup(text))).toEqual(['1:5:3', '1:1:200', '1:5:4', '1:1:1']);
  for (const empty of ['', '0', undefined]) expect(PropParsing(empty)).toEqual([]);
  // Digits after the point are skipped, so 12.5 is read as 12 and not as 125.
  expect(brief(PropParsing('1:1:12.5#2:1:3'))).toEqual(['1:1:12', '2:1:3']);
  // The number is far beyond 32 bits: reading it with bitwise operators would cut it.
  expect(PropParsing(`${PEACH}:5:123456789012`)[0]!.num).toBe(123456789012);
});

test('a list can have a style for all and a longest length', () => {
  const records = PropParsingNotGroup('1:5:1#2:5:1#3:5:1', numStyle.held, 1, 2, 1, 2);
  // Three elements go in and two come out, in their old order.
  expect(records).toHaveLength(2);
  expect(records[1]).toMatchObject({ id: STONE, numStyle: numStyle.held, chance_id: 1, times: 2, txColor: 1 });
});

test('a record knows what the player has, also after that has changed', () => {
  const peaches = record(`${PEACH}:5:6`);
  // One peach is missing: 5 are held and the element asks for 6. At exactly 6 of 6 it is enough.
  expect([peaches.myNum, peaches.isCanAdd()]).toEqual([5, false]);
  getInstance('PropsConfig').getPropsConfigByProp_id(PEACH)!.change(1);
  peaches.refreshMynum();
  expect([peaches.myNum, peaches.isCanAdd()]).toEqual([6, true]);
});

test('an area counts things of its own: a whole type, or those that a setting or its prices name', () => {
  const own: Record<string, number> = { badges: 3, cards: 1 };
  const holding = (name: string) => ({
    count: () => own[name]!,
    // Receives the change and not the new total: `by` is negative when things are spent.
    change: (_: number, by: number) => {
      own[name]! += by;
    },
  });
  // A type that nothing else may enter, since `countItems` throws when a type is entered twice.
  const badge = 9001;
  countItems(badge, holding('badges'));
  // Names one thing of the same type, which then goes before the holding of the whole type. The
  // second element is a price in currency 1 and must stay with the player's own currency.
  countItem(() => `4:${badge}:1#1:1:50`, holding('cards'));
  const ingots = heldCount(1, 1);
  // Id 1 falls to the whole type: 3 + 5 = 8 badges. Id 4 is the named one: 1 + 7 = 8 cards, and 7
  // after the next line takes one away.
  MaterilDataManager.add(`1:${badge}:5#4:${badge}:7`, 0, -1);
  MaterilDataManager.sub(`4:${badge}:1`, 0);
  expect([own, heldCount(1, 1)]).toEqual([{ badges: 8, cards: 7 }, ingots]);
  // With 8 badges and 7 cards, 8 badges are enough and 9 are not, and 8 cards are one too many. Id
  // 41 counts as badges: an id must match as a whole, not by its first digit.
  expect([`1:${badge}:8`, `1:${badge}:9`, `4:${badge}:8`, `41:${badge}:8`].map((it) => record(it).isCanAdd())).toEqual([
    true,
    false,
    false,
    true,
  ]);
});

test('sources are named once each; a thing without any shows its tip instead', () => {
  const tip = vi.fn();
  PropParsingTools.setaddTipCallBack(tip);
  // The spy only watches; the real method still runs.
  const open = vi.spyOn(getInstance('ViewControl'), 'addSmallPanel');
  const peach = record(`${PEACH}:5:1`);
  peach.source_text = '2#3';
  // The text names just 2 and 3, so 1 has to come from the peach itself.
  expect(peach.getSource()).toEqual([1, 2, 3]);
  peach.addSource();
  expect([open.mock.calls.length, tip.mock.calls.length]).toEqual([1, 0]);
  record(`${SILK}:5:1`).addSource();
  // Calls add up over the test: the panel's count stays at 1 while the tip's goes from 0 to 1.
  expect([open.mock.calls.length, tip.mock.calls.length]).toEqual([1, 1]);
});

test('shards whose chance is their own id stand for the whole hero', () => {
  expect(record(`${HERO}:8:40`)).toMatchObject({ isWholeHero: false, name: 'hero shard' });
  // The fourth number is the chance, here equal to the id. The name becomes the hero's, and the
  // empty `debrisImg` leaves the shard mark off.
  expect(record(`${HERO}:8:40:${HERO}`)).toMatchObject({ isWholeHero: true, name: 'hero', debrisImg: '' });
});

test('counts on icons: amount, what is held, both in one line or two', () => {
  const shown = (element: string, style: NumStyle) => {
    const { text, secondLine, font } = countOf(Object.assign(record(element), { numStyle: style }));
    return [text, secondLine, font];
  };
  const { PROP_WHITE, PROP_GREEN, PROP_RED } = FntCMD;
  expect(shown(`${PEACH}:5:3`, numStyle.amount)).toEqual(['3', '', PROP_WHITE]);
  expect(shown(`${PEACH}:5:3`, numStyle.held)).toEqual(['5', '', PROP_WHITE]);
  // Green because 5 held cover the 3 asked for; 54321 of 99999 below falls short and is red.
  expect(shown(`${PEACH}:5:3`, numStyle.heldOfAmount)).toEqual(['5/3', '', PROP_GREEN]);
  getInstance('UserDataModel').getCurrencyById(INGOT).change(54321);
  // The long pair is split before the slash, while the style `heldOfAmountInLine` keeps the same
  // pair together.
  expect(shown(`${INGOT}:1:99999`, numStyle.heldOfAmount)).toEqual(['54321', '/99999', PROP_RED]);
  expect(shown(`${INGOT}:1:99999`, numStyle.heldOfAmountInLine)).toEqual(['54321/99999', '', PROP_RED]);
});

test('an icon opens the tip or calls its owner', () => {
  const tip = vi.fn();
  PropParsingTools.setaddTipCallBack(tip);
  const icon = getInstance('ViewControl').mainPanel.addChild(new PublicIconUi());
  // The cast lets an object with nothing but a target pass as a touch.
  const touch = { target: icon.x_icon } as never;
  icon.initProp(record(`${CHEST}:5:1`));
  icon.touchTapHandler(touch);
  expect(tip).toHaveBeenCalledTimes(1);
  const owner = { tapped: 0 };
  // An owner with `tap` takes the place of the tip, whose count therefore stays at 1.
  icon.initProp(record(`${PEACH}:5:1`), { tap: () => owner.tapped++ });
  icon.touchTapHandler(touch);
  expect([owner.tapped, tip.mock.calls.length]).toEqual([1, 1]);
  icon.destroy();
});
