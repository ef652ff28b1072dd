import { TipsControl } from '../../ui/TipsControl.ts';
import { PropParsingTools } from '../bag/items/PropParsingTools.ts';

/** Some words, and then each thing of an award in a message of its own. */
export function awardTishi(award: string, words = ''): void {
  if (words) TipsControl.show(words);
  for (const { icon, name, num } of PropParsingTools.PropParsing(award)) {
    TipsControl.showThing(`${name} x${num}`, icon);
  }
}
