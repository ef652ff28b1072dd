import type { SetUp } from '../../standin/server/setUp.ts';
import type { Tourist } from './Tourist.ts';
import type { BrowserWindow } from './Visit.ts';

export type { Tourist };

export interface Tour extends SetUp {
  /** What the clocks show at first, in ms; by default a Wednesday morning. */
  time?: number;
  /** The sizes of window in which the tour is played, each by its name. Only the frame's tours need several. */
  windows?: Record<string, BrowserWindow>;
  /**
   * The tour begins at the first screen, with the page on a host of its own. It may end on another server, so the books
   * aren't compared.
   */
  isFromOutside?: boolean;
  play(tourist: Tourist): Promise<void>;
}

/**
 * What a file in `test/tours/` exports: a player, and his way from the city through an area's screens.
 *
 *     export default tour({ has: '1:1:500' }, async (tourist) => {
 *       await tourist.tap('x_packBtn');
 *       await tourist.sees('材料');
 *       await tourist.picture('bag');
 *     });
 *
 * It fails on any error in the page or the stand-in, and when the two don't hold the same in the end.
 *
 * The tours of an area are chapters of one visit: they come to the same page, one after the other, each with a player of
 * his own, who finds nothing of what the others have done.
 */
export const tour = (who: Omit<Tour, 'play'>, play: Tour['play']): Tour => ({ ...who, play });
