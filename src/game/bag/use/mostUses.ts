import { TxtContents as T } from '../../../core/texts.ts';
import type { PropsModule } from '../../player/PropsModule.ts';
import { itemType } from '../items/itemType.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import { propCategory } from '../items/propCategory.ts';

/** How many times the player can use a prop, or make something of it, with what he has. */
export function mostUses({ prop_id, prop_num, cost, type }: PropsModule): number {
  // The cost of a map is what it is made of, not what using it takes.
  if (type === propCategory.treasureMap) return prop_num;
  const needs = PropParsingTools.PropParsing(cost);
  const isSpent = needs.some(({ id, type }) => id === prop_id && type === itemType.prop);
  const times = needs.filter(({ num }) => num > 0).map(({ myNum, num }) => Math.floor(myNum / num));
  return Math.min(...times, ...(isSpent ? [] : [prop_num]));
}

/** The words that tell the player why he can't use a prop even once. */
export function lackOf({ cost }: PropsModule): string {
  const short = PropParsingTools.PropParsing(cost).find(({ myNum, num }) => myNum < num);
  return short ? T.HAICHA.replace('{0}', short.name).replace('{1}', String(short.num - short.myNum)) : T.SUIPIANBUZU;
}
