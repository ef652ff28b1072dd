/*
 * Checks that an eleven-digit sum of ingots is made to fit its plate.
 */
import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { shownNodes } from '../../../../test/support/finder.ts';
import { goTo } from '../places.ts';
import { NavStuffBarItem } from './NavStuffBarItem.ts';

test('a sum of ingots is never wider than its plate', async () => {
  const game = await enterGame({ has: '1:1:98765432109' });
  goTo('curioShop');
  await game.sees('98765432109');
  const counts = shownNodes().flatMap((node) => (node instanceof NavStuffBarItem ? [node.x_myNum] : []));
  const [ingots, copper] = counts;
  expect(ingots!.textWidth).toBeLessThanOrEqual(ingots!.width);
  // The copper count beside it keeps the larger font, so only the long sum was shrunk, not the
  // whole strip.
  expect(copper!.fontSize).toBeGreaterThan(ingots!.fontSize);
});
