/*
 * Checks how Timer replaces, defers, repeats and clears calls, and how it deals with one that
 * throws. Time is moved by hand through step(), so no test waits for the real clock.
 */
import { expect, test, vi } from 'vitest';
import { Timer } from './timer.ts';

function running() {
  const timer = new Timer();
  return { timer, pass: (ms: number) => timer.step(timer.now + ms) };
}

test('asking again replaces the pending call, but closures are calls of their own', () => {
  const { timer, pass } = running();
  const owner = { call: vi.fn() };
  timer.once(100, owner, owner.call);
  pass(60);
  // Asked again at 60, the call is due at 160. At 120 it must still be silent, though the first
  // request would have run at 100.
  timer.once(100, owner, owner.call);
  pass(60);
  expect(owner.call).not.toHaveBeenCalled();
  const typed: string[] = [];
  // Each turn makes a new function, so none of the three replaces another although the owner is
  // the same.
  for (const letter of '云中君') timer.once(10, owner, () => typed.push(letter));
  pass(100);
  expect(owner.call).toHaveBeenCalledOnce();
  expect(typed.join('')).toBe('云中君');
});

test('calls put off to the end of the frame may put off more', () => {
  const { timer, pass } = running();
  const heard: number[] = [];
  const owner = {};
  timer.callLater(owner, () => {
    heard.push(1);
    timer.callLater(owner, () => heard.push(2));
  });
  // A single step has to run both, including the call added while the first one runs.
  pass(16);
  expect(heard).toEqual([1, 2]);
});

test('a repeated call stops when its owner is cleared, also from within another one', () => {
  const { timer, pass } = running();
  const [first, second] = [{ call: vi.fn() }, { call: vi.fn() }];
  // Both are due in the same step, and the first clears the second just before its turn.
  first.call.mockImplementation(() => timer.clearAll(second));
  timer.every(20, first, first.call);
  timer.every(20, second, second.call);
  pass(20);
  pass(20);
  expect(first.call).toHaveBeenCalledTimes(2);
  expect(second.call).not.toHaveBeenCalled();
  timer.clearAll(first);
  expect(timer.pending).toBe(0);
});

test('a failing call keeps nobody else waiting', () => {
  const { timer, pass } = running();
  // Keeps the expected error out of the test output and counts that it was reported once.
  const told = vi.spyOn(console, 'error').mockImplementation(() => {});
  const after = vi.fn();
  timer.once(1, {}, () => {
    throw new Error('broken');
  });
  timer.once(2, {}, after);
  pass(10);
  expect(after).toHaveBeenCalledOnce();
  expect(told).toHaveBeenCalledOnce();
  told.mockRestore();
});
