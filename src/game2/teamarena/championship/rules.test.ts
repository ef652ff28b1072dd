/*
 * Pins down the championship's arithmetic and text formats with tables of inputs and expected
 * results. The clock rows go through `stageAt` and `partAt` together, while odds, payouts and
 * player strings are each checked alone.
 */
import { expect, test } from 'vitest';
import { START } from '../../../../test/support/start.ts';
import { HOUR } from '../../../core/calendar.ts';
import { readCandidate, readRanking } from './contenders.ts';
import { oddsIn, payoutOf } from './odds.ts';
import { partAt, stageAt } from './schedule.ts';

/**
 * `startOn` begins the evening at 21:00, so this sum is right only while `START` lies at 10:00.
 */
const NINE = START + 11 * HOUR;
const lengths = { prepare: 60_000, bets: 60_000, fights: 180_000 };

// A stage lasts 300,000 ms here. At 660,000 ms, 2.2 stages round up to 3 and the remainder is
// 60,000, still within prepare because ends are inclusive; one ms later the bets begin.
test.each([
  [-1, -1, undefined],
  [0, 0, 'prepare'],
  [1, 1, 'prepare'],
  [660_000, 3, 'prepare'],
  [660_001, 3, 'bets'],
  [750_000, 3, 'fights'],
  [11 * 300_000, 11, 'prepare'],
  [11 * 300_000 + 1, -1, undefined],
])('%d ms after nine, stage %d is in its part %s', (ms, stage, part) => {
  expect([stageAt(NINE + ms, lengths), partAt(NINE + ms, lengths)?.part]).toEqual([stage, part]);
});

test.each([
  ['7:3#8:7', [3.3, 1.4]],
  ['7:5#8:5', [1, 1]],
  ['7:0#8:0', [1, 1]],
  ['7:0#8:4', [5, 1.2]],
  ['7:5', [1, 1]],
  [undefined, [0, 0]],
])('bets of %s pay %j', (counts, odds) => {
  expect([7, 8].map((userId) => oddsIn(counts, userId))).toEqual(odds);
});

// In floating point 100 * 2.3 is slightly below 230, so merely cutting off the decimals would give
// 229. The second row still wants 9.1 cut to 9.
test.each([
  [100, 2.3, 230],
  [7, 1.3, 9],
  [100, 1, 100],
])('a stake of %d at %d brings %d', (stake, odds, payout) => expect(payoutOf(stake, odds)).toBe(payout));

test('players are read with and without their server, and not with too few fields', () => {
  const candidate = '7:青萝:0:1:2:60:12000:3:1:0:5';
  expect(readCandidate(candidate)).toMatchObject({ userId: 7, name: '青萝', userLv: 60, mount: 3, title: 5 });
  expect(readCandidate(`${candidate}:12`)?.name).toBe('S12.青萝');
  expect(readCandidate('7:青萝:0:1:2:60:12000:3:1:0')).toBeUndefined();
  // The second entry has ten fields and is dropped, yet the third keeps its told rank 3 instead of
  // moving up.
  const ranking = readRanking(
    '1:青萝:0:1:2:60:12000:7:3:1:0:4#2:墨染:1:1:2:60:12000:8:3:1#3:听雨:1:1:2:60:12000:9:3:1:0',
  );
  expect(ranking.map(({ rank, name, userId }) => [rank, name, userId])).toEqual([
    [1, 'S4.青萝', 7],
    [3, '听雨', 9],
  ]);
});
