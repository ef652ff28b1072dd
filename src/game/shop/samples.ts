import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  ShopPanelUi: () => ({ type: 2, selectId: 7 }),
};
