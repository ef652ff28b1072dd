import { getInstance } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';
import { checkpointKind } from './checkpoints.ts';

const income = (): string => getInstance('AdService').onhookAward;

/** What the views of the adventure are opened with in tests. */
export const samples: Samples = {
  AdAwardTipUi: () => ({ award: income(), timeStr: '03:20:00' }),
  AdGongXiUi: income,
  AdLiuBuView: () => checkpointKind.quiz,
  CpProfitShowUi: () => ({ text: '是否前往？' }),
};
