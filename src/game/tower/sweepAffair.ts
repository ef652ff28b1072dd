import { getInstance } from '../../core/registry.ts';
import type { Affair, Choice } from '../task/assistant/affairs.ts';

const sweeps = () => getInstance('TowerService').sweeps;

/** The first option buys no sweep, each further one buys one more. */
const pricesOf = ({ option }: Choice): string[] => sweeps().prices.slice(0, option - 1);

/** The assistant uses the free sweeps of the main tower, then the bought ones. */
export const sweepAffair: Affair = {
  isOffered: () => sweeps().floor !== null,
  steps: (choice) => sweeps().freeLeft + pricesOf(choice).length,
  prices: pricesOf,
  step: () => sweeps().saoDang(),
};
