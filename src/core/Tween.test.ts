/*
 * Runs sequences through `TweenManager` on plain objects and nodes and reads the properties after
 * a known time. `passTime` lets frames go by, whereas `timer.step` makes a single frame of any
 * length. The manager is shared between tests, so a sequence has to end or be removed before its
 * test is over, which is checked by comparing the count with the one taken at the start.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node } from '../engine/Node.ts';
import { passTime, timer } from '../engine/timer.ts';
import { getInstance } from './registry.ts';
import { TweenManager } from './TweenManager.ts';

let before: number;
beforeEach(() => {
  before = TweenManager.count;
});
afterEach(() => {
  vi.restoreAllMocks();
});

test('steps follow each other without losing time between them', () => {
  const box = { scale: 0, alpha: 1 };
  const told: string[] = [];
  TweenManager.get(box)
    .to({ scale: 1.1 }, 150)
    .to({ scale: 1 }, 90)
    .wait(10)
    .call(() => told.push('done'));
  passTime(75);
  expect(box.scale).toBeCloseTo(0.55);
  // 195 ms in all: 150 for the first step and 45 of the 90 in the second, halfway from 1.1 to 1.
  passTime(75 + 45);
  expect(box.scale).toBeCloseTo(1.05);
  passTime(54);
  // At 249 ms the wait has run for 9 of its 10 ms, so the call is still to come.
  expect([box.scale, told]).toEqual([1, []]);
  passTime(2);
  expect([told, TweenManager.count]).toEqual([['done'], before]);
});

test('a target that refuses its values stops nobody else', () => {
  const told = vi.spyOn(console, 'error').mockImplementation(() => {});
  const stubborn = {
    // Without a getter `x` reads as undefined, so there is no number to start from. The one write,
    // and so the one error, comes when the time is over.
    set x(_: number) {
      throw new Error('no');
    },
  };
  const box = { x: 0 };
  TweenManager.get(stubborn).to({ x: 1 }, 100);
  TweenManager.get(box).to({ x: 1 }, 100);
  passTime(200);
  expect([box.x, told.mock.calls.length, TweenManager.count]).toEqual([1, 1, before]);
});

test('the long frame in which a window is first drawn leaves its motion whole', () => {
  const box = { scale: 0 };
  TweenManager.get(box).to({ scale: 1 }, 100);
  // A first frame counts as 1000 / 60 ms at most, which gives about 0.17 here instead of the end
  // value.
  timer.step(timer.now + 500);
  expect(box.scale).toBeLessThan(0.2);
  timer.step(timer.now + 500);
  expect(box.scale).toBe(1);
});

test('a loop turns on evenly, and one that takes no time holds up nothing', () => {
  const wheel = { rotation: 0 };
  const told: number[] = [];
  const turning = TweenManager.get(wheel, { loop: true }).to({ rotation: 360 }, 1000);
  const idle = TweenManager.get({}, { loop: true }).call(() => told.push(1));
  passTime(2250);
  // Two full rounds and a quarter of the third.
  expect(wheel.rotation).toBeCloseTo(90);
  // An empty round restarts at most once a frame, so the count grows with the frames instead of
  // hanging the first one.
  expect(told.length).toBeGreaterThan(100);
  turning.speed = 2;
  passTime(250);
  // At double speed 250 ms count as 500, half a turn on top of 90.
  expect(wheel.rotation).toBeCloseTo(270);
  // Loops do not end by themselves while their target lives.
  getInstance('TweenManager').remove(turning);
  getInstance('TweenManager').remove(idle);
  expect(TweenManager.count).toBe(before);
});

test('a step of no time sets its values in the next frame, and other values wait for the end of their step', () => {
  const picture = { alpha: 1, skin: 'a.png' };
  TweenManager.get(picture).to({ alpha: 0 }).to({ alpha: 1, skin: 'b.png' }, 100);
  passTime(16);
  // The second step reads its start when it begins, so it climbs from 0, not from the 1 of before.
  expect(picture.alpha).toBeLessThan(0.5);
  expect(picture.skin).toBe('a.png');
  passTime(100);
  expect(picture).toEqual({ alpha: 1, skin: 'b.png' });
});

test('a call may end its own sequence and begin another, which starts from the beginning', () => {
  const box = { x: 0, y: 0 };
  TweenManager.get(box)
    .wait(10)
    .call(() => {
      // Ends both sequences on the box, including the one that is making this call. Its last step
      // must not run afterwards, even if the pool hands the same object out again for the new
      // sequence.
      TweenManager.removeByTarget(box);
      TweenManager.get(box).to({ y: 100 }, 100);
    })
    .to({ x: 100 });
  TweenManager.get(box).to({ x: 50 }, 1000);
  passTime(20);
  expect(box.y).toBeLessThan(20);
  passTime(100);
  expect(box.y).toBe(100);
  // The jump to 100 would show here, as would more than 40 ms of the slow sequence, which moves 50
  // in 1000 ms.
  expect(box.x).toBeLessThan(2);
  expect(TweenManager.count).toBe(before);
});

test('a call that fails or destroys the target ends in peace', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const told: string[] = [];
  const node = new Node();
  TweenManager.get(node)
    .call(() => {
      throw new Error('on purpose');
    })
    .call(node.destroy, node, [true])
    .call(() => told.push('never'));
  passTime(50);
  expect([node.destroyed, told, TweenManager.count]).toEqual([true, [], before]);
});

test('with a destroyed target only calls are made, at once', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const node = new Node();
  node.destroy();
  const told: unknown[] = [];
  TweenManager.get(node)
    .to({ x: 10 }, 100)
    .wait(5)
    .call((text: string) => told.push(text), undefined, ['now']);
  expect(told).toEqual(['now']);
  // One warning each for the change, the wait and the call.
  expect(warn).toHaveBeenCalledTimes(3);
  passTime(20);
  expect([node.x, TweenManager.count]).toEqual([0, before]);
});

test('onChange is told of every change', () => {
  const bar = { width: 0, drawn: 0 };
  TweenManager.get(bar, {
    onChange() {
      // Runs after the values of a frame are written, the last one included, so it ends on 90.
      bar.drawn = bar.width;
    },
  }).to({ width: 90 }, 30);
  passTime(40);
  expect(bar.drawn).toBe(90);
});
