import { getInstance } from '../../core/registry.ts';
import type { Affair, Choice } from '../task/assistant/affairs.ts';

const adventure = () => getInstance('AdService');

/** The first option buys no quick idle, each further one buys one more. */
function pricesOf({ option }: Choice): string[] {
  const length = Math.min(option - 1, adventure().getCostNum());
  return Array.from({ length }, (_, i) => adventure().getByNum(adventure().costNum + i + 1)?.consume ?? '');
}

/** The assistant uses the free quick idles, then the bought ones. */
export const quickIdleAffair: Affair = {
  steps: (choice) => adventure().getFreeNum() + pricesOf(choice).length,
  prices: pricesOf,
  step: () => adventure().mopup(),
};
