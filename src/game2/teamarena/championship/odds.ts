import { ParseData } from '../../../core/parse.ts';

/** The odds of two candidates: all bets divided by their own, to one decimal; 1 for both if their bets are equal. */
export function oddsOf(one: number, other: number): readonly [number, number] {
  const [a, b] = [Math.max(one, 1), Math.max(other, 1)];
  const [first, second] = [a, b].map((bets) => Math.floor((10 * (a + b)) / bets) / 10) as [number, number];
  return first === second ? [1, 1] : [first, second];
}

/** What a won bet pays. Computed in tenths, because a product of floats may fall just below: 100 at 2.3 pays 230. */
export const payoutOf = (stake: number, odds: number): number => Math.floor((stake * Math.round(odds * 10)) / 10);

/** The odds of a candidate of a stage, from "user:bets#user:bets"; 0 while nothing is known. */
export function oddsIn(counts: string | undefined, userId: number): number {
  if (!counts) return 0;
  const [first, second] = ParseData(counts);
  if (!first || !second || first.length < 2 || second.length < 2) return 1;
  return oddsOf(first[1]!, second[1]!)[userId === first[0] ? 0 : 1];
}
