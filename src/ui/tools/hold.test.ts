/*
 * Plays a finger that goes down, moves, stays or vanishes, and checks how often the node under it
 * acts, and whether it still takes a tap at the end. Holds advance only in frames of the timer, so
 * time has to pass between touching and checking. The stage and the present hold are shared by all
 * tests, so a finger that a test leaves down must be taken away afterwards.
 */
import { afterEach, expect, test } from 'vitest';
import { Fingers } from '../../engine/Fingers.ts';
import { List } from '../../engine/List.ts';
import { Node } from '../../engine/Node.ts';
import { passTime, timer } from '../../engine/timer.ts';
import { stage } from '../stage.ts';
import { tapOrHold, whileHeld, whilePressed } from './hold.ts';

afterEach(() => {
  // Ends the present hold with its timer and listener, which `hold.ts` keeps outside any node.
  stage.fingerGone();
  stage.removeChildren();
});

/** A list that scrolls, with rows of 50 pixels. Holding the right half of a row counts, and fills the list anew. */
function counters(): { counts: Record<number, number>; show(ids: readonly number[]): void } {
  // Four of the rows fit in, so ten of them can scroll.
  const list = stage.addChild(new List()).size(100, 200);
  const counts: Record<number, number> = {};
  const make = () => {
    const cell = new Node().size(100, 50);
    cell.addChild(new Node()).size(50, 50).pos(50, 0);
    return cell;
  };
  const show = (ids: readonly number[]) => {
    const rows = ids.map((id) => ({ id }));
    list.show(rows, make, (cell, row) => {
      const { id } = row as { id: number };
      // Only the right half, from x = 50, is held, which is why the fingers go down at 75. The
      // callback returns nothing rather than `false`, so the hold goes on.
      whileHeld(cell.children[0]!, () => {
        counts[id] = (counts[id] ?? 0) + 1;
        // Fills the list while the finger is down, so each further count depends on finding the
        // same row again.
        show(ids);
      });
    });
  };
  return { counts, show };
}

/**
 * With ids from 0, the row at y = 75 is the one with id 1.
 */
const TEN = Array.from({ length: 10 }, (_, i) => i);
// What a finger does, and what happens while it is down.
const to =
  (...ys: number[]) =>
  () => {
    for (const y of ys) {
      stage.fingerMove(75, y);
      passTime(30);
    }
  };
/**
 * Long enough for three steps: counted from the first frame, they come after about 400, 460 and
 * 520 ms. A fourth would need 580.
 */
const stays = () => passTime(560);
const up = () => stage.fingerUp(75, 75);
const taken = () => stage.fingerGone();
const closes = () => stage.removeChildren();
/**
 * The button is still there, but the finger's place now belongs to the node on top, which ends the
 * hold.
 */
const isCovered = () => void stage.addChild(new Node()).size(500, 500);

// A count of 3 also shows that the finger taps nothing when it goes up after a hold. The slow
// scroll takes seven moves of 30 ms, 210 in all, so it is a drag before the first step is due at
// 400.
test.each<[what: string, course: (() => void)[], counts: Record<number, number>]>([
  ['goes up at once', [up], { 1: 1 }],
  ['slips a little and goes up', [to(85), up], { 1: 1 }],
  ['scrolls', [to(60, 40, 20), stays, up], {}],
  ['scrolls slowly', [to(70, 65, 60, 55, 50, 45, 40), stays, up], {}],
  ['stays, and goes up', [stays, up, stays], { 1: 3 }],
  ['stays, and scrolls', [stays, to(40), stays, up], { 1: 3 }],
  ['stays, and is taken away', [stays, taken, stays], { 1: 3 }],
  ['stays, and the window closes', [stays, closes, stays], { 1: 3 }],
  ['stays, and something covers it', [stays, isCovered, stays], { 1: 3 }],
])('a finger on a button in a list %s', (_, course, counts) => {
  const rows = counters();
  rows.show(TEN);
  stage.fingerDown(75, 75);
  for (const step of course) step();
  expect(rows.counts).toEqual(counts);
});

test('a held thing that moves to another place is let go', () => {
  const { counts, show } = counters();
  show(TEN);
  stage.fingerDown(75, 75);
  stays();
  // Puts id 2 under the finger and id 1 below it. The hold must neither follow id 1 nor pass to id
  // 2.
  show([0, 2, 1]);
  stays();
  expect(counts).toEqual({ 1: 3 });
});

test('a tap that begins in a long frame is no hold', () => {
  const rows = counters();
  rows.show(TEN);
  stage.fingerDown(75, 75);
  // One frame of 600 ms, more than the 400 before the first step. The delay is counted from this
  // frame on, so nothing is due yet and the finger can still tap.
  timer.step(timer.now + 600);
  expect(rows.counts).toEqual({});
  up();
  expect(rows.counts).toEqual({ 1: 1 });
});

// Both calls use the same node. If handlers piled up, "old" would be in the list too, or "new"
// twice.
test('a node that is told anew what it does, as when its window comes back, does only that, and once', () => {
  const done: string[] = [];
  const node = stage.addChild(new Node()).size(50, 50);
  for (const act of ['old', 'new'])
    tapOrHold(
      node,
      () => done.push(act),
      () => {},
    );
  stage.fingerDown(20, 20);
  stage.fingerUp(20, 20);
  expect(done).toEqual(['new']);
});

test('another finger neither ends a hold nor taps anything meanwhile', () => {
  const done: string[] = [];
  // With `Infinity`, the hold acts just once. An ended hold would leave the list empty, and a tap
  // by the other finger would add to it.
  whileHeld(stage.addChild(new Node()).size(50, 50), () => done.push('step'), { every: Infinity });
  stage
    .addChild(new Node())
    .pos(0, 50)
    .size(50, 50)
    .on('tap', () => done.push('tap'));
  const fingers = new Fingers(stage);
  const first = { pointerId: 1, isPrimary: true, timeStamp: 1 };
  const other = { ...first, pointerId: 2, isPrimary: false, timeStamp: 350 };
  fingers.down(first, 20, 20);
  fingers.down(other, 20, 70);
  fingers.up(other, 20, 70);
  passTime(500);
  expect(done).toEqual(['step']);
});

test('a refusal ends the hold', () => {
  let left = 2;
  // The first step leaves 1 and goes on, the second leaves 0 and returns `false`. Over twenty
  // steps would fit into the 2000 ms. A tap at the end would make it -1.
  whileHeld(stage.addChild(new Node()).size(50, 50), () => --left > 0);
  stage.fingerDown(20, 20);
  passTime(2000);
  stage.fingerUp(20, 20);
  expect(left).toBe(0);
});

// The limit is `LONG_PRESS`, 500 ms. Once the hold has acted, the tap is skipped, so the two never
// come together.
test.each([
  [100, ['tap']],
  [600, ['hold']],
])('after %d ms, a finger that goes up means one thing', (ms, expected) => {
  const done: string[] = [];
  const node = stage.addChild(new Node()).size(50, 50);
  tapOrHold(
    node,
    () => done.push('tap'),
    () => done.push('hold'),
  );
  stage.fingerDown(20, 20);
  passTime(ms);
  stage.fingerUp(20, 20);
  expect(done).toEqual(expected);
});

// The node is 100 wide, so x = 90 is on it and 300 is not. What counts is where the finger goes
// up, and that this happens within 500 ms: staying for 560 is too long. A claimed drag or a finger
// taken away rules out the tap even at a good place.
test.each<[what: string, course: (() => void)[], ends: [x: number, y: number], taps: number]>([
  ['slides on it', [], [90, 20], 1],
  ['slides off it and back', [() => stage.fingerMove(300, 20)], [90, 20], 1],
  ['slides off it', [], [300, 20], 0],
  ['slides on it, and stays', [() => stage.fingerMove(90, 20), stays], [90, 20], 0],
  ['drags something', [() => stage.claimDrag(stage)], [90, 20], 0],
  ['slides on it, and is taken away', [() => stage.fingerMove(90, 20), taken], [90, 20], 0],
])('a finger on what is tapped or held %s', (_, course, ends, taps) => {
  let count = 0;
  const node = stage.addChild(new Node()).size(100, 50);
  tapOrHold(
    node,
    () => count++,
    () => {},
  );
  stage.fingerDown(20, 20);
  for (const step of course) step();
  stage.fingerMove(...ends);
  stage.fingerUp(...ends);
  expect(count).toBe(taps);
});

test.each<[string, () => void]>([
  ['goes up', () => stage.fingerUp(20, 20)],
  ['slides off', () => stage.fingerMove(20, 300)],
  ['finds its node gone', () => stage.removeChildren()],
])('what shows under a finger goes when that %s', (_, end) => {
  let isShown = false;
  const show = (on: boolean) => () => {
    isShown = on;
  };
  whilePressed(stage.addChild(new Node()).size(50, 50), show(true), show(false));
  stage.fingerDown(20, 20);
  // Even with a delay of 0, `show` waits for the first frame after the touch.
  passTime(50);
  expect(isShown).toBe(true);
  end();
  // Going up hides at once, but a missing node is only noticed in the next frame.
  passTime(50);
  expect(isShown).toBe(false);
});
