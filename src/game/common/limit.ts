export interface Limit {
  bought: number;
  /** Endless without a limit. Whoever sells knows how his table writes that. */
  most: number;
  /** "每日限购" and the like. */
  words?: string;
}
/** In tables with a kind of limit 0 is none, whatever number stands beside it. */
export const mostOf = (kind: number, num: number): number => (kind === 0 ? Number.POSITIVE_INFINITY : num);

/** How many more may be bought; endless without a limit. */
export const purchasesLeft = ({ bought, most }: Limit): number => Math.max(0, most - bought);
