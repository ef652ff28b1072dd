/** Prices that were too high for the player change their colour as soon as he can pay them. */
import { expect, test } from 'vitest';
import { grant } from '../../../standin/area.ts';
import * as running from '../../../standin/areas/activity/ids.ts';
import { openActivity } from '../../../test/support/activities.ts';
import { enterGame, type Game } from '../../../test/support/enterGame.ts';
import { shownNodes } from '../../../test/support/finder.ts';
import { Label } from '../../engine/Label.ts';
import { MaterilDataManager, SILENT } from '../bag/gains/MaterilDataManager.ts';
import { goTo } from '../city/places.ts';

/**
 * Joins 45 entries with '#', their first field running from 1 to 45: currencies(0) begins with
 * 1:1:0#2:1:0. Giving the same amount of all of them spares the table below from naming the
 * currency of a shop.
 */
const currencies = (num: number): string => Array.from({ length: 45 }, (_, i) => `${i + 1}:1:${num}`).join('#');

/**
 * Looks for a label whose whole text equals the words and takes the last one shown; without a
 * match the result is undefined.
 */
const colourOf = (words: string): unknown =>
  shownNodes().findLast((node): node is Label => node instanceof Label && node.text === words)?.color;

// A price must lie above 0 and not above 90,000, so that it is too high at first and can be paid
// after the gain. The highest here is 12,800.
test.each<[string, string, (game: Game) => Promise<void>]>([
  ['the treasure shop', '450', (game) => openActivity(game, running.TREASURE_SHOP)],
  ['the gifts of the race', '1200', (game) => openActivity(game, running.RACE_GIFTS)],
  ['the limited store', '188', (game) => openActivity(game, running.LIMIT_STORE)],
  ['the growth gifts', '50', (game) => openActivity(game, running.FOSTER_GIFTS)],
  ['the discount cart', '120', (game) => openActivity(game, running.DISCOUNT_CART)],
  [
    'the gifts of seven days',
    '200',
    async (game) => {
      await openActivity(game, running.SEVEN_DAYS);
      await game.tap('礼包');
    },
  ],
  ['the shops of the contests', '150', (game) => game.open('ArenaShopControl')],
  ['the merchant', '3000', (game) => game.open('MysteryStoreControl')],
  ['the privileges', '680', (game) => game.open('PrivilegedStoreService')],
  ['the fashion shop', '12800', (game) => game.open('FashionShopService')],
  ['the dispatches', '3600', (game) => game.open('BountyService')],
  ['the retrieval', '45', async () => goTo('retrieval')],
  [
    "the assistant's shops",
    '450',
    async (game) => {
      goTo('assistant');
      // The page has to be there before its second tab can be tapped.
      await game.settle();
      await game.tap('x_tab2');
    },
  ],
])('the prices of %s follow what the player gains meanwhile', async (_, price, open) => {
  const game = await enterGame({ has: currencies(0) });
  await open(game);
  await game.sees(price);
  const short = colourOf(price);
  // The gain is added while the page stays open, and nothing is tapped between the two readings of
  // the colour.
  MaterilDataManager.add(grant(game.player, currencies(90_000)), 0, SILENT);
  await game.settle();
  expect(colourOf(price)).not.toBe(short);
});
