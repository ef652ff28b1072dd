/*
 * Pairs three pop-ups with the live objects they draw, each fetched only when its function is
 * called.
 */
import { getInstance } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  LianYuBuffSelect: () => getInstance('LianYuTrialBuffService'),
  LianYuInfernalRank: () => getInstance('LianYuTrialService').board,
  LianYuSupport: () => getInstance('LianYuTrialService').support,
};
