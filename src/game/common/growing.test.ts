/*
 * Pins down three counting rules: how many levels a stock pays for, which fragments compose, and
 * which thresholds a star count has reached.
 */
import { expect, test } from 'vitest';
import { FragmentBag, FragmentStack } from './fragments.ts';
import { payableLevels } from './payableLevels.ts';
import { unlockedAt } from './rowChain.ts';

/**
 * The -1 ends the chain, so the fifth row's cost "0" is never part of a sum.
 */
const ladder = ['1:5:10#2:1:100', '1:5:20#2:1:100', '1:5:90', '1:5:1', '0'].map((cost, i) => ({
  cost,
  nextId: i < 4 ? i + 2 : -1,
}));

test.each([
  { has: 9, most: 0, lv: 0, cost: '' },
  { has: 10, most: 0, lv: 1, cost: '1:5:10#2:1:100' },
  // The cheap fourth level lies behind the dear third.
  { has: 40, most: 0, lv: 2, cost: '1:5:30#2:1:200' },
  { has: 999, most: 1, lv: 1, cost: '1:5:10#2:1:100' },
  { has: 999, most: 0, lv: 4, cost: '1:5:121#2:1:200' },
])('$has stones pay for $lv levels', ({ has, most, lv, cost }) => {
  // Only type 5 can run short: 40 covers 10 + 20, but not the 90 after them.
  expect(payableLevels(ladder, most, (_, type) => (type === 5 ? has : 1000))).toEqual({ lv, cost });
});

const compounds: Record<number, string> = { 1: '1:9:1:10', 2: '2:9:1', 3: '3:9:1:10' };
class Stack extends FragmentStack {
  get config() {
    const compound = compounds[this.id];
    return compound ? { compound } : null;
  }
  override get isOwned() {
    return this.id === 3;
  }
}

test('only fragments with a need, of a thing not owned, compose', () => {
  const bag = new FragmentBag((id, num) => new Stack(id, num));
  bag.replace([1, 2, 3, 4].map((id) => ({ id, num: 25 })));
  // 25 held at 10 apiece make 2; id 4, which has no config, is absent from the list.
  expect(bag.all.map((it) => [it.makes, it.obstacle])).toEqual([
    [2, undefined],
    [0, 'short'],
    [0, 'owned'],
  ]);
  // Leaves 9, one fewer than a composition needs.
  bag.change(1, -16);
  expect(bag.composable).toEqual([]);
});

test('a threshold counts once it is reached', () => {
  expect([0, 3, 5].map((star) => unlockedAt('1:11#3:12', star))).toEqual([[], [11, 12], [11, 12]]);
});
