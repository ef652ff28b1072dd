/*
 * Tests that numbers are compared as numbers, so x_box10 follows x_box2, and that x_boxRed1 drops
 * out.
 */
import { expect, test } from 'vitest';
import { family } from './family.ts';

test('a family has its nodes in the order of their numbers, and no others', () => {
  const view = { x_box10: 'ten', x_box2: 'two', x_box1: 'one', x_boxRed1: 'red', x_box: 'all' };
  expect(family(view, 'x_box')).toEqual(['one', 'two', 'ten']);
});
