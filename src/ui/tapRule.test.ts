/*
 * Plays fingers on the stage and lets time pass on the engine's timer, then compares which taps
 * have reached a handler. The stage, the timer, the pending request and the last tap are shared by
 * all tests, so what one leaves behind has to be cleared before the next. The pauses lie close to
 * the limits in `tapRule.ts`, so a changed limit there can turn a case around.
 */
import { afterEach, beforeAll, expect, test } from 'vitest';
import { Button } from '../engine/Button.ts';
import { List } from '../engine/List.ts';
import { Node } from '../engine/Node.ts';
import { passTime, timer } from '../engine/timer.ts';
import { LoadUtil } from './LoadUtil.ts';
import { stage } from './stage.ts';
import { hookTaps } from './tapHook.ts';

const REQUEST = 20102;

beforeAll(hookTaps);
afterEach(() => {
  for (let taps = 0; taps < 2; taps++) LoadUtil.remove(REQUEST);
  stage.removeChildren();
  // `tapRule.ts` keeps the last tap in a module variable. Without this second, the next test's
  // first tap, often at the same place, could be refused.
  passTime(1000);
});

function button(label: string, tapped: (it: Button) => void, y = 0): Button {
  // A later button lies over an earlier one at the same `y`.
  const it = stage.addChild(new Button()).size(100, 50).pos(0, y);
  it.label = label;
  return it.on('tap', () => tapped(it));
}
function tap(y = 25): void {
  stage.fingerDown(50, y);
  stage.fingerUp(50, y);
}
/** Taps a button twice, `pause` ms apart, and returns how many of the taps count. */
function tapsTaken(act: (it: Button) => void, pause: number, change = (_: Button) => {}): number {
  let taken = 0;
  const it = button('挑战', () => {
    taken++;
    act(it);
  });
  // Has to come before the first tap, whose series and caption are what the second one is compared
  // with.
  change(it);
  tap();
  passTime(pause);
  tap();
  return taken;
}
const ask = () => LoadUtil.add(REQUEST);
const askQuickly = () => {
  ask();
  LoadUtil.remove(REQUEST);
};

// A double tap lasts up to 260 ms, so 250 is too soon and 400 is enough. The awaited reply gets
// 900, so that a mere double tap can't be what holds the second tap up.
test.each<[what: string, act: (it: Button) => void, pause: number, taken: number]>([
  ['nothing has followed', () => {}, 100, 2],
  ['a reply is awaited', ask, 900, 1],
  ['a reply has just come', askQuickly, 250, 1],
  ['the reply has been there for a moment', askQuickly, 400, 2],
  ['it has turned into another button', (it) => void Object.assign(it, { label: '开战' }), 250, 1],
])('a button takes the second tap only when what the first has set off stands: %s', (_, act, pause, taken) => {
  expect(tapsTaken(act, pause)).toBe(taken);
});

// At 200 ms, each refused tap starts the 260 ms anew: at 400, the reply is old enough, but the
// vain tap at 200 isn't. Only `INSISTENCE` (1000 ms) lets one more through before the last tap at
// 1200.
test.each([
  [200, 2],
  [400, 7],
])('of seven taps %d ms apart on what answers each, %d count', (pause, taken) => {
  let count = 0;
  button('刷新', () => {
    count++;
    askQuickly();
  });
  for (let taps = 0; taps < 7; taps++) {
    tap();
    passTime(pause);
  }
  expect(count).toBe(taken);
});

test('a reply that something else awaits holds up no tap', () => {
  ask();
  passTime(100);
  expect(tapsTaken(() => {}, 100)).toBe(2);
});

test('what is meant to be tapped fast waits for no reply', () => {
  const raisesLevels = (it: Button) => void Object.assign(it, { tapSeries: 'level' });
  expect(tapsTaken(ask, 100, raisesLevels)).toBe(2);
});

// Digits and spaces are dropped before captions are compared, so the first pair is "升级" twice and
// the series goes on. In the second pair the words differ, and the usual wait applies.
test.each([
  ['升5级', '升 级', 2],
  ['升级', '突破', 1],
])('levels are raised fast, but nothing else that the button comes to do: %s, then %s', (before, after, taken) => {
  const turns = (it: Button) => {
    ask();
    it.label = after;
  };
  expect(tapsTaken(turns, 100, (it) => void Object.assign(it, { tapSeries: 'level', label: before }))).toBe(taken);
});

test.each([
  ['at once', [100], 0],
  ['after a moment', [400], 1],
  ['after a moment in which a slow machine has drawn nothing', [0, 400], 0],
  ['after a moment in which it has drawn it', [0, 200, 400], 1],
])('a button that goes uncovers another one, which takes a tap %s', (_, frames, taken) => {
  let taps = 0;
  button('购买', () => taps++);
  button('确定', (it) => it.destroy());
  tap();
  if (frames.length === 1) passTime(frames[0]!);
  else for (const ms of frames) timer.step(timer.now + ms);
  tap();
  expect(taps).toBe(taken);
});

test('different buttons are tapped as fast as the player can, whatever is awaited', () => {
  const tapped: string[] = [];
  for (const [i, label] of ['一', '二', '三'].entries()) {
    button(label, () => tapped.push(label) && ask(), 60 * i);
  }
  // The places are 60 pixels apart, more than `SAME_PLACE` (40), and the nodes differ, so neither
  // test for a repeated tap applies.
  for (const y of [25, 85, 145]) {
    tap(y);
    passTime(50);
  }
  expect(tapped).toEqual(['一', '二', '三']);
});

/** A list with rows of 50 pixels. Returns what fills it anew. */
function listOf(taken: unknown[]): (ids: readonly number[]) => void {
  const list = stage.addChild(new List()).size(100, 200);
  const make = () => new Node().size(100, 50);
  // Every filling makes new row objects, so a row can't be known again by the identity of its
  // object.
  return (ids) =>
    list.show(
      ids.map((id) => ({ id })),
      make,
      (cell, row) => void cell.on('tap', () => taken.push((row as { id: number }).id)),
    );
}

test('a tap on a row is for its thing, though the list is filled anew under the finger', () => {
  const taken: unknown[] = [];
  const show = listOf(taken);
  show([1, 2, 3]);
  passTime(500);
  stage.fingerDown(50, 75);
  show([1, 2, 3]);
  stage.fingerUp(50, 75);
  // Row 3 lies at 100 to 150 when the finger goes down, then moves up to 50. Nothing at 125 shows
  // it any more, so only the first tap counts.
  stage.fingerDown(50, 125);
  show([1, 3]);
  stage.fingerUp(50, 125);
  expect(taken).toEqual([2]);
});

test('a row that has just taken the place of another one takes no tap, the others do', () => {
  const taken: unknown[] = [];
  const show = listOf(taken);
  show([1, 2, 3, 4]);
  passTime(500);
  show([1, 3, 4, 2]);
  passTime(50);
  // At 75, row 3 has replaced row 2 just 50 ms ago, less than `GLANCE` (150). Row 1 at 25 hasn't
  // moved. The later tap at 75 comes after 250 ms and counts.
  for (const y of [75, 25]) tap(y);
  passTime(200);
  tap(75);
  expect(taken).toEqual([1, 3]);
});
