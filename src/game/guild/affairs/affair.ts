import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Row } from '../../../schema/types.ts';

export interface Affair {
  readonly config: Readonly<Row<'associationAffairConfig'>>;
  readonly id: number;
  /** One of `affairState`, or for a started affair the time at which it is done, in ms. */
  readonly time: number;
}
export const affairState = { idle: 0, collected: 1 } as const;

/** The states, in the order in which the list shows affairs. */
const states = ['collectable', 'idle', 'running', 'collected'] as const;
export type AffairState = (typeof states)[number];

export function stateOf({ time }: Pick<Affair, 'time'>): AffairState {
  if (time === affairState.idle) return 'idle';
  if (time === affairState.collected) return 'collected';
  return time <= TimeUtil.now() ? 'collectable' : 'running';
}

/** Sorts affairs by state, and those of a state by quality, the best first. */
export const inDisplayOrder = (affairs: readonly Affair[]): Affair[] =>
  affairs.toSorted(
    (a, b) => states.indexOf(stateOf(a)) - states.indexOf(stateOf(b)) || b.config.quality - a.config.quality,
  );
