import { expect, test, vi } from 'vitest';
import { getInstance, makeView } from '../../src/core/registry.ts';
import { TimeUtil } from '../../src/core/TimeUtil.ts';
import { changeHeld } from '../../src/game/bag/items/holdings.ts';
import { DAY, daily, HOUR, rowsOf, weekly } from '../../standin/area.ts';
import { booksOf } from '../../standin/server/books.ts';
import { differences } from './books.ts';
import { enterGame, type Game, START } from './enterGame.ts';

const USE_PROP = 20802;
/**
 * Id, then type, as in the subjects of `differences`; `has` takes a count after another colon.
 */
const CASKETS = '11:5';
const INGOTS = '1:1';

/** Taps the button that opens all of the player's caskets. */
async function openCaskets(game: Game): Promise<void> {
  await game.show(makeView('PackComposePropUi', getInstance('PropsConfig').getPropsConfigByProp_id(11)!));
  await game.tap('确定');
}

test.each(['veteran', 'beginner'] as const)('the %s arrives with what the stand-in says that he holds', async (as) => {
  const game = await enterGame({ as });
  expect(getInstance('UserDataModel').userLv).toBe(as === 'veteran' ? 80 : 1);
  expect(await differences(booksOf(game.player))).toEqual([]);
});

test('an award that is credited on one side only shows in the books', async () => {
  const game = await enterGame({ level: 12, has: `${INGOTS}:40` });
  // This moves the client's count alone: 40 + 5 = 45, against 40 in the books.
  changeHeld(1, 1, 5);
  expect(await differences(booksOf(game.player))).toContainEqual({
    subject: 'item 1:1',
    text: 'item 1:1: the client has 45, the stand-in 40',
  });
  // Without a new login, the closing check of `enterGame` would find the same difference and fail
  // the test.
  await game.logInAgain();
});

test('days pass on both sides, and what is daily or weekly begins anew', async () => {
  const [today, thisWeek] = [daily('test day', () => ({ tries: 3 })), weekly('test week', () => ({ tries: 3 }))];
  const game = await enterGame();
  const { player } = game;
  const midnight = vi.fn();
  TimeUtil.pushZeroPointFunction(midnight, midnight);
  // With the tries used up, a return to 3 shows that a new record was begun.
  today(player).tries = thisWeek(player).tries = 0;
  await game.passTime(13 * HOUR);
  expect([today(player).tries, midnight.mock.calls.length]).toEqual([0, 0]);
  // Midnight falls between 13 and 15 hours after the start, so the daily record is renewed while
  // the weekly one stays at 0.
  await game.passTime(2 * HOUR);
  expect([today(player).tries, thisWeek(player).tries, midnight.mock.calls.length]).toEqual([3, 0, 1]);
  await game.passTime(4 * DAY);
  expect(thisWeek(player).tries).toBe(3);
  expect(TimeUtil.now()).toBe(player.now);
  expect(player.now).toBeGreaterThan(START + 4 * DAY);
  TimeUtil.zeroPointArr.delete(midnight);
});

test.each([
  ['refuseNext', '操作失败', 3],
  ['loseNext', `${USE_PROP}`, 3],
  ['cutNext', '重新连接', 0],
] as const)('%s: the player reads "%s", and %i caskets are left', async (trouble, words, left) => {
  const game = await enterGame({ has: `${CASKETS}:3` });
  game[trouble](USE_PROP);
  await openCaskets(game);
  if (trouble === 'loseNext') await game.passTime(9000);
  await game.sees(words);
  // The array must match in length too, so a request sent twice would fail here.
  expect(game.asked(USE_PROP)).toMatchObject([{ propId: 11, propNum: 3 }]);
  // A refused or lost request leaves all 3 caskets; after a cut connection they are gone.
  expect(game.holds(CASKETS)).toBe(left);
});

test('every feature is open for the veteran', async () => {
  await enterGame();
  const locked = rowsOf('systemOpenConfig').filter(({ type }) => !getInstance('OpenService').isCanOpen(type));
  // Comparing names makes a failure list the locked features.
  expect(locked.map(({ name }) => name)).toEqual([]);
});
