/** With a `most` of 0 it may be bought any number of times. `words` are "每日限购" and the like. */
export interface Limit {
  bought: number;
  most: number;
  words?: string;
}
/** How many more may be bought; endless without a limit. */
export const purchasesLeft = ({ bought, most }: Limit): number =>
  most > 0 ? Math.max(0, most - bought) : Number.POSITIVE_INFINITY;
