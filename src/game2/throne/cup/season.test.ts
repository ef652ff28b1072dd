/*
 * Checks how a moment is mapped to the cup's stage and round, at the edges where one stage gives
 * way to the next. The sample season lasts seven days, so its rounds run from 0 to 6.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR, MINUTE } from '../../../core/calendar.ts';
import { roundAt, stage, stageAt } from './season.ts';

const season = { start: 1000 * DAY, end: 1007 * DAY };

// A stage includes its first millisecond and excludes its end: just before noon is still
// preparation, noon is betting. The closing stage after the last match has no round.
test.each([
  [-1, undefined, undefined],
  [0, stage.preparation, 0],
  [12 * HOUR - 1, stage.preparation, 0],
  [12 * HOUR, stage.betting, 0],
  [21 * HOUR, stage.match, 0],
  // The next round is prepared as soon as a match has ended.
  [21 * HOUR + 5 * MINUTE, stage.preparation, 1],
  [6 * DAY + 21 * HOUR, stage.match, 6],
  [6 * DAY + 21 * HOUR + 5 * MINUTE, stage.closing, undefined],
  [7 * DAY, undefined, undefined],
])('%d ms after the start, stage and round are %s and %s', (passed, expected, round) => {
  const now = season.start + passed;
  expect([stageAt(season, now)?.stage, roundAt(season, now)]).toEqual([expected, round]);
});

// A season whose start and end are both 0 stands for none.
test('without a season there is no stage', () => {
  expect(stageAt({ start: 0, end: 0 }, season.start)).toBeUndefined();
});
