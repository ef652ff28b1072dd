/** How often something may be bought, and when the count of purchases begins anew. */
import type { Begun } from '../../core/calendar.ts';
import { TxtContents as T } from '../../core/texts.ts';

/** The time after which a limit is renewed. Each table has numbers of its own for this, which its reader translates. */
export type Period = 'day' | 'week' | 'month' | 'ever';

export const limitWords = (period: Period): string =>
  ({ ever: T.SHOP_LIMIT_LAB1, day: T.SHOP_LIMIT_LAB2, week: T.SHOP_LIMIT_LAB3, month: T.SHOP_LIMIT_LAB4 })[period];

/** How often a limit is renewed when so many days, weeks and months have begun. */
export const renewals = (period: Period, { days, weeks, months }: Begun): number =>
  ({ ever: 0, day: days, week: weeks, month: months })[period];

export interface Limit {
  bought: number;
  /** `Infinity` without a limit, whatever the table writes for that. */
  most: number;
  /** "每日限购" and the like. */
  words?: string;
}
/** For tables with a column for the kind of limit: kind 0 is no limit, whatever number stands beside it. */
export const mostOf = (kind: number, num: number): number => (kind === 0 ? Number.POSITIVE_INFINITY : num);

/** How many more may be bought; `Infinity` without a limit. */
export const purchasesLeft = ({ bought, most }: Limit): number => Math.max(0, most - bought);
