import { type ClaimState, claimState } from '../../common/claimState.ts';

/** An award for a number of draws. */
export interface CountAward {
  id: number;
  num: number;
  award: string;
  state: ClaimState;
}

export const countAwards = (
  rows: readonly Omit<CountAward, 'state'>[],
  count: number,
  claimed: readonly number[],
): CountAward[] =>
  rows.map(({ id, num, award }) => ({ id, num, award, state: claimState(count >= num, claimed.includes(id)) }));

export const isClaimable = ({ state }: CountAward): boolean => state === 'claimable';

/** How full a bar is on which the awards stand at equal distances, the last one at its end. */
export function barShare(steps: readonly number[], count: number): number {
  const next = steps.findIndex((step) => step > count);
  if (next < 0) return 1;
  const from = steps[next - 1] ?? 0;
  return (next + (count - from) / (steps[next]! - from)) / steps.length;
}
