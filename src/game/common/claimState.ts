/** In the order in which lists show them. */
const states = ['claimable', 'unreached', 'claimed'] as const;
export type ClaimState = (typeof states)[number];

export const claimState = (isReached: boolean, isClaimed: boolean): ClaimState =>
  isClaimed ? 'claimed' : isReached ? 'claimable' : 'unreached';

/** A new list: what can be claimed, what isn't reached yet, what is claimed. Each group keeps its order. */
export const claimableFirst = <Row>(rows: readonly Row[], stateOf: (row: Row) => ClaimState): Row[] =>
  states.flatMap((state) => rows.filter((row) => stateOf(row) === state));
