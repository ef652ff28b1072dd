import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  TokensPanel: () => ({ price: 30, order: () => {} }),
};
