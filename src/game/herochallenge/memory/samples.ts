/*
 * Maps names of views to functions that build sample data for them, so tables are read only on a
 * call.
 */
import { Table } from '../../../core/Table.ts';
import type { Samples } from '../../../ui/views/samples.ts';

export const samples: Samples = {
  HeroMemoryPlotUi: () => ({ plotId: 1 }),
  DreamWithRobChallengeSmall: () => Table.getAll('dreamChapterConfig')[0]!,
  DreamWithRobChallengeRecord: () => [{ time: 1_700_000_000_000, passId: 1 }],
  DreamWithRobWishSuccess: () => ({ from: 1, to: 2 }),
};
