/** Which experience items a number of levels takes. */

export interface Stock {
  id: number;
  /** The experience that one unit gives. */
  exp: number;
  held: number;
}
export interface Taken extends Stock {
  num: number;
}

/** Each item is used up before the next is touched. Those after the one that covers the need are taken 0 times. */
export function chooseMaterials(stocks: readonly Stock[], exp: number): Taken[] {
  let needed = exp;
  return stocks.map((stock) => {
    const num = needed > 0 && stock.exp > 0 ? Math.min(Math.ceil(needed / stock.exp), stock.held) : 0;
    needed -= num * stock.exp;
    return { ...stock, num };
  });
}

/** The experience of the amounts, as far as the player holds them. */
export const getAllExp = (taken: readonly Taken[]): number =>
  taken.reduce((sum, { exp, held, num }) => sum + exp * Math.min(num, held), 0);
