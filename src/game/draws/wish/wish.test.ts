/*
 * Checks the arithmetic of cycles and settings directly, and the page in a simulated game, by
 * taps, visible texts and the requests that were sent. Page tests go through `openPage`, which
 * puts the given wish state into the player, enters the game, opens the activity and lets it
 * settle. `game.asked` tells a refused tap from an accepted one.
 */
import { describe, expect, test, vi } from 'vitest';
import * as running from '../../../../standin/areas/activity/ids.ts';
import { wishes } from '../../../../standin/areas/draws/wish.ts';
import { DAY } from '../../../../standin/server/clock.ts';
import type { SetUp } from '../../../../standin/server/setUp.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { cycleOf, drawsLeft, shownOf } from './guarantee.ts';

const WISH = 31941;
const CLAIM = 31942;
const DRAW = 31943;
/**
 * Items are written as this prefix and a count: `60:5:11` hands the player eleven.
 */
const LAMP = '60:5';
/** Until the pearls have met and the light is over, in ms. */
const CEREMONY = 4000;

const service = () => getInstance('WishHeroService');

async function openPage({ state = {}, ...who }: SetUp & { state?: object } = {}) {
  const game = await enterGame({ ...who, prepare: (player) => Object.assign(wishes(player), state) });
  getInstance('ActivityControl').openByAcitvityId(running.WISH_HERO);
  await game.view('WishHeroUi');
  await game.settle();
  return game;
}

// At 45 of 45 the remainder is 0, so a whole new cycle of 45 is left, not 0; draw 46 is the first
// of that cycle, hence 44.
test.each([
  [44, 45, 1],
  [45, 45, 45],
  [46, 45, 44],
  [0, 30, 30],
])('after %d draws of a cycle of %d, %d are left', (drawn, cycle, left) => {
  expect(drawsLeft(drawn, cycle)).toBe(left);
});

test('settings name their version, and those without one take the second', () => {
  // Version 3 has its own 30 draws. Version 5 has a count of 0, which `cycleOf` drops, so it takes
  // the 40 of version 2. `known` doesn't find hero 30, so `shownOf` falls back to 40 for version 3
  // too.
  const pairs = [
    [30, 3],
    [40, 2],
    [0, 5],
  ] as const;
  expect([3, 5, 2].map((version) => cycleOf(pairs, version))).toEqual([30, 40, 40]);
  expect(cycleOf([[30, 3]], 1)).toBeUndefined();
  const known = (heroId: number) => (heroId === 30 ? undefined : heroId);
  expect([3, 5].map((version) => shownOf(pairs, version, known))).toEqual([40, 40]);
});

test('a tap on the next award opens the tasks once', async () => {
  const game = await openPage();
  const tell = vi.spyOn(TipsControl, 'show');
  await game.tap('x_taskIcon');
  await game.view('WishHeroTaskUi');
  expect(tell).not.toHaveBeenCalled();
});

describe('a draw', () => {
  test('without a wish the player chooses one first', async () => {
    const game = await openPage();
    await game.tap('招募一次');
    await game.sees('请选择心愿英雄');
    await game.view('WishHeroSelectUi');
    expect(
      service()
        .getSelectArr()
        .map(({ id }) => id),
    ).toEqual([1, 2, 7, 8, 9, 10]);
    // Choosing a hero doesn't make up for the refused tap: no draw is asked for afterwards.
    service().select(2);
    await game.settle();
    expect([game.asked(DRAW), service().getSelectInfo()?.id]).toEqual([[], 2]);
  });

  test.each([
    [9, 0],
    [10, 1],
  ])('with %d lamps, ten draws are asked for %d times', async (lamps, times) => {
    const game = await openPage({ has: `${LAMP}:${lamps}`, state: { optionalId: 1 } });
    await game.tap('招募十次');
    expect(game.asked(DRAW)).toHaveLength(times);
  });

  test('its things are there at once; taps wait until they show, and the next draw starts from there', async () => {
    const game = await openPage({ has: `${LAMP}:11`, state: { optionalId: 1, wishCount: 38 } });
    await game.tap('招募十次');
    expect([game.holds(LAMP), service().getRecuitNum()]).toEqual([1, 48]);
    await game.tap('招募一次');
    await game.sees('正在抽取');
    await game.passTime(CEREMONY);
    await game.sees('恭喜获得');
    // The tap during the ceremony is dropped, not kept for later: the count is still 1 after the
    // result has shown.
    expect(game.asked(DRAW)).toHaveLength(1);
  });

  test('a page that is closed before still shows them, without "again"', async () => {
    const game = await openPage({ state: { optionalId: 1 } });
    await game.tap('招募一次');
    service().cost();
    await game.sees('恭喜获得');
    const result = await game.view('WishHeroAwardUi');
    expect(result.result.again.visible).toBe(false);
    result.cost();
    await game.settle();
    await game.seesNo('恭喜获得');
  });

  test('a page that another window covers meanwhile draws again', async () => {
    const game = await openPage({ has: `${LAMP}:2`, state: { optionalId: 1 } });
    await game.tap('招募一次');
    await coverWindow(game);
    getInstance('ViewControl').removeSmallPanel();
    // This tap comes without `passTime(CEREMONY)` before it; if the covered page still waited for
    // its light, the count would stay at 1.
    await game.tap('招募一次');
    expect(game.asked(DRAW)).toHaveLength(2);
  });

  test('one whose answer comes while another window covers the page is shown there', async () => {
    const game = await openPage({ state: { optionalId: 1 } });
    // Not awaited, so the other panel lies over the page before the answer comes.
    service().recruit(0);
    getInstance('ViewControl').addPanel('PackControl');
    await game.sees('恭喜获得');
  });

  test('once the run is over, nothing is asked for', async () => {
    const game = await openPage({ state: { optionalId: 1 } });
    await game.passTime(7 * DAY);
    await game.tap('招募一次');
    // The array is filled from left to right: `select` runs before the `WISH` requests are read,
    // so the empty list covers that call.
    expect([game.asked(DRAW), service().select(2), game.asked(WISH)]).toEqual([[], false, []]);
  });
});

// Prize 3 floats on the page, but isn't a hero to be wished for, so it has no mark.
test.each([
  [2, '205:7:1', true],
  [2, '405:7:1', false],
  [3, '32:5:5', false],
])('with wish %d, %s has its mark: %s', async (optionalId, award, isMarked) => {
  await openPage({ state: { optionalId } });
  expect(service().isWish(new PropParsingTools(award))).toBe(isMarked);
});

test.each([
  [29, false, '再招募1次可得'],
  [30, true, '有奖励可领取'],
])('after %d draws an award is due: %s', async (wishCount, isDue, words) => {
  const game = await openPage({ state: { wishCount, claimed: [1] } });
  expect(service().redHandler()).toBe(isDue);
  await game.sees(words);
  // With award 1 claimed, the next is due at 30 draws. At 29 the claim sends nothing and award 1
  // stays last; at 30 it sends one request, and award 2 moves to the end, behind award 1.
  const [next] = service().getArr();
  service().claimTaskAward(next!);
  await game.settle();
  expect(game.asked(CLAIM)).toHaveLength(Number(isDue));
  expect([service().redHandler(), service().getArr().at(-1)?.id]).toEqual([false, isDue ? 2 : 1]);
});
