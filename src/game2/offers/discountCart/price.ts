interface Threshold {
  /** How much the goods have to cost together. */
  needNum: number;
  /** The discount for that. */
  cutNum: number;
}

/** The price of goods, and the discount: only that of the highest threshold that they reach. */
export function priceOf(prices: readonly number[], thresholds: readonly Threshold[]): { cut: number; price: number } {
  const total = prices.reduce((sum, price) => sum + price, 0);
  const reached = thresholds.filter(({ needNum }) => needNum <= total).sort((a, b) => b.needNum - a.needNum)[0];
  const cut = Math.min(total, reached?.cutNum ?? 0);
  return { cut, price: total - cut };
}
