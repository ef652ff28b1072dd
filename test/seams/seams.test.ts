/*
 * Tries the comparison with a fresh page from two sides: a gap made on purpose has to come out as
 * a finding, and a level-up whose reply is cut has to leave none. The first test goes through
 * staleness directly, the second hands its actions and a trial written by hand to tryOut.
 */
import { expect, test } from 'vitest';
import { getInstance } from '../../src/core/registry.ts';
import { grant } from '../../standin/server/items.ts';
import { enterGame } from '../support/enterGame.ts';
import { staleness } from './freshPage.ts';
import { tryOut } from './trials.ts';
import { Windows } from './Windows.ts';

const LEVEL_UP = 30101;
/**
 * The number of items is put behind it: "11:5:1" stands for one.
 */
const CASKET = '11:5';

test('an open bag that misses what the server has given is found', async () => {
  const windows = new Windows();
  const game = await enterGame({ has: `${CASKET}:1` });
  await game.open('PackControl');
  // Without a gap there must be no finding, or the next result would prove nothing. This call also
  // leaves the game as a freshly loaded page, from which the test goes on.
  expect(await staleness(game, windows.look)).toEqual([]);
  grant(game.player, `${CASKET}:4`);
  // The open bag still shows 1, while the fresh page shows 1 + 4 = 5. A second finding would fail
  // the test too, as the list has to match as a whole.
  expect(await staleness(game, windows.look)).toEqual([
    expect.stringMatching(/^PackControl shows .*1.png\] in place of .*5.png\]/),
  ]);
});

test('a level-up whose reply was lost is there after the next login', async (context) => {
  const levelUp = async () => {
    const game = await enterGame({ as: 'beginner' });
    getInstance('HeroService').heroUpLvHandle(101);
    await game.settle();
  };
  // With after at 0, no request of this command came before the one that is meant.
  const deed = { command: LEVEL_UP, after: 0, frame: 0, isRewarding: false };
  expect(await tryOut(context, levelUp, { check: 'cut', deed, playsServer: false })).toMatchObject({ findings: [] });
});
