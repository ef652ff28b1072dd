import { expect, test } from 'vitest';
import { placesOnTheWay } from './prizeRun.ts';

test.each([
  { next: 5, to: 5, count: 8, least: 17, steps: 17 },
  { next: 5, to: 2, count: 8, least: 17, steps: 22 },
  { next: 5, to: 4, count: 8, least: 17, steps: 24 },
  // A whole lap first, then on to the prize.
  { next: 1, to: 1, count: 24, least: 25, steps: 25 },
  { next: 1, to: 0, count: 24, least: 25, steps: 48 },
  // A prize that the board doesn't have still stops the frame.
  { next: 0, to: -1, count: 8, least: 17, steps: 24 },
])(
  'the frame that comes to $next next stops on $to of $count after $steps steps',
  ({ next, to, count, least, steps }) => {
    const way = placesOnTheWay(next, to, count, least);
    expect(way).toHaveLength(steps);
    expect([way[0], way[1], way.at(-1)]).toEqual([next, (next + 1) % count, (to + count) % count]);
  },
);
