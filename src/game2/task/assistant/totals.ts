/** Awards and costs of many goods or affairs together. */
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { readCost } from '../../../game/common/cost.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

export const joinAwards = (awards: readonly string[]): string => awards.filter(Boolean).join('#');

/** Each thing once, with its whole amount. */
export const totalOf = (award: string, times = 1): string =>
  readCost(award, times, (items) => joinAwards(items.map(({ id, type, num }) => `${id}:${type}:${num}`)));

/** When the player can't pay, he reads the name of the first thing that he lacks with these words, and sees its tip. */
export function checkTotal(cost: string, words: string): boolean {
  const short = readCost(cost, 1, (items) => items.find((it) => !it.isCanAdd())?.getStr());
  if (!short) return true;
  const item = new PropParsingTools(short);
  TipsControl.show(item.name + words);
  item.addTip();
  return false;
}
