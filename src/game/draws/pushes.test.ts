/*
 * Checks that what the server says about a draw reaches the screen, whether it comes as a push or
 * as the answer to a request for the activity's state.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../standin/area.ts';
import * as running from '../../../standin/areas/activity/ids.ts';
import { openActivity } from '../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { findAll, shownNodes } from '../../../test/support/finder.ts';
import { getInstance } from '../../core/registry.ts';
import { NavStuffBarItem } from '../city/bars/NavStuffBarItem.ts';

test('cards that a push has turned lie face up', async () => {
  playServer();
  const game = await enterGame();
  await openActivity(game, running.CARD_FLOP);
  // One pair of place and prize, so exactly one card may lie face up below.
  const locationAward = [{ key: '1', value: '3' }];
  getInstance('AllActivityService').stateCall(Object.assign({ activityId: running.CARD_FLOP }, { locationAward }));
  await game.settle();
  expect(findAll('x_card')).toHaveLength(1);
});

// The currencies of these activities aren't in the bag: only the activity's state tells how many the player holds.
test.each([
  ['jigsaw', running.JIGSAW, '1:266', () => getInstance('LeXiangPinTuService').getMsg()],
  ['card flop', running.CARD_FLOP, '1:267', () => getInstance('LuckyCardService').getMsg()],
  ['praise draw', running.PRAISE_DRAW, '1:268', () => getInstance('LuckyPraiseService').getMsg()],
  ['treasure store', running.TREASURE_STORE, '1:265', () => getInstance('TreasureStoreService').getMsg()],
])('the strip of the %s counts what the server says', async (_, activityId, thing, ask) => {
  const game = await enterGame({ has: `${thing}:3` });
  await openActivity(game, activityId);
  // Raises the count on the server's side from 3 to 7. The client learns of it only through the
  // state that `ask` requests next.
  grant(game.player, `${thing}:4`);
  ask();
  await game.settle();
  // Only items of the strip are read, so a 7 elsewhere on the screen can't make the test pass.
  const counts = shownNodes().flatMap((node) => (node instanceof NavStuffBarItem ? [node.x_myNum.text] : []));
  expect(counts).toContain('7');
});
