import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  YingJieBuyExp: () => ({ costProp: '1:1:80', lv: 12, canNum: 5, fun: () => {} }),
};
