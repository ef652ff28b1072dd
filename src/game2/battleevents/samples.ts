/*
 * Supplies the ranking view with example data, read from its service on demand.
 */
import { getInstance2 } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  XianJieMiZongRank: () => ({ ranking: getInstance2('XianJieMiZongService').ranking }),
};
