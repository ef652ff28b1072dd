interface Threshold {
  /** What the goods have to cost together. */
  needNum: number;
  /** What is taken off then. */
  cutNum: number;
}

/** The highest threshold that the goods reach holds, and only that one. */
export function priceOf(prices: readonly number[], thresholds: readonly Threshold[]): { cut: number; price: number } {
  const total = prices.reduce((sum, price) => sum + price, 0);
  const reached = thresholds.filter(({ needNum }) => needNum <= total).sort((a, b) => b.needNum - a.needNum)[0];
  const cut = Math.min(total, reached?.cutNum ?? 0);
  return { cut, price: total - cut };
}
