/** Awards and costs of many goods or affairs together. */
import { costItems } from '../../../game/common/cost.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

export const joinAwards = (awards: readonly string[]): string => awards.filter(Boolean).join('#');

/** When the player can't pay, he reads the name of the first thing that he lacks with these words, and sees its tip. */
export function checkTotal(cost: string, words: string): boolean {
  const short = costItems(cost).find((it) => !it.isCanAdd());
  if (!short) return true;
  TipsControl.show(short.name + words);
  short.addTip();
  return false;
}
