/*
 * Plays through the hero list in an entered game, checking the texts on screen, the class kept in
 * HeroService and what the player holds.
 */
import { expect, test } from 'vitest';
import { addHero, everOwned } from '../../../../standin/areas/hero/roster.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';

test('the list shows the heroes of the chosen class, and keeps the choice', async () => {
  const game = await enterGame();
  await game.open('HeroMainControl');
  await game.sees('英雄 20/30');
  await game.sees('后羿');
  await game.tap('x_class4');
  await game.sees('洛水仙');
  await game.seesNo('后羿');
  expect(getInstance('HeroService').selectClass).toBe(4);
});

test('the open list follows a hero who comes back to the player', async () => {
  const game = await enterGame({ prepare: (player) => everOwned(player).ids.push(405) });
  await game.open('HeroMainControl');
  // Added while the list is open, so the count must rise from 20 to 21 without reopening it.
  addHero(game.player, 405);
  await game.sees('英雄 21/30');
});

test('a tap on a hero whose shards are complete summons him', async () => {
  // One shard more than the summoning takes: of 61, one is left beside the new hero, too few for
  // the summon label to show again.
  const game = await enterGame({ as: 'beginner', has: '405:8:61' });
  await game.open('HeroMainControl');
  await game.tap('x_class5');
  await game.sees('可召唤');
  await game.tap('敖烈');
  expect([game.holds('405:7'), game.holds('405:8')]).toEqual([1, 1]);
  await game.closePopUp();
  await game.sees('英雄 4/30');
  await game.seesNo('可召唤');
});
