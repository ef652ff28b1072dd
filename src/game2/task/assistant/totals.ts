/** Sums of awards and costs. */
import { costItems } from '../../../game/common/cost.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

export const joinAwards = (awards: readonly string[]): string => awards.filter(Boolean).join('#');

/** Whether the player can pay. If not, a toast names the first thing that he lacks, with `words`, and its tip opens. */
export function checkTotal(cost: string, words: string): boolean {
  const short = costItems(cost).find((it) => !it.isCanAdd());
  if (!short) return true;
  TipsControl.show(short.name + words);
  short.addTip();
  return false;
}
