/*
 * Checks on a running game that the player's card keeps its experience label current. The card
 * stays open while 5 experience are added, so its label has to go from 0 to 5 without being shown
 * again.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../../standin/area.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { makeView } from '../../../core/registry.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { itemType } from '../../bag/items/itemType.ts';

test('the open card follows the experience that comes from the adventure', async () => {
  const game = await enterGame({ as: 'beginner' });
  const card = makeView('SetUser');
  await game.show(card);
  expect(card.x_expLab.text).toMatch(/^0\//);
  MaterilDataManager.add(grant(game.player, `1:${itemType.exp}:5`), 0, SILENT);
  expect(card.x_expLab.text).toMatch(/^5\//);
});
