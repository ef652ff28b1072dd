/** In the order in which lists show them. */
const states = ['claimable', 'unreached', 'claimed'] as const;
export type ClaimState = (typeof states)[number];

export const claimState = (isReached: boolean, isClaimed: boolean): ClaimState =>
  isClaimed ? 'claimed' : isReached ? 'claimable' : 'unreached';

/** A new list: what can be claimed, what isn't reached yet, what is claimed. Each group keeps its order. */
export function claimableFirst<Row>(rows: readonly Row[], stateOf: (row: Row) => ClaimState): Row[] {
  const groups = states.map((): Row[] => []);
  for (const row of rows) groups[states.indexOf(stateOf(row))]?.push(row);
  return ([] as Row[]).concat(...groups);
}
