import { TxtContents as T } from '../../../core/texts.ts';
import {
  type AttributeKey,
  attributeKeys,
  type Bonus,
  getPercenByName,
  mainKeys,
} from '../../hero/power/attributes.ts';

export interface BonusLine {
  key: AttributeKey;
  words: string;
}

const line = (key: AttributeKey, value: number | undefined, isPercent: boolean): BonusLine[] =>
  value ? [{ key, words: `${T[key]} +${value}${isPercent ? '%' : ''}` }] : [];

/** What a row adds, in words. Some skins state their percentages in the plain columns. */
export const bonusLines = (bonus: Bonus, isAllPercent = false): BonusLine[] => [
  ...attributeKeys.flatMap((key) => line(key, bonus[key], isAllPercent || getPercenByName(key))),
  ...mainKeys.flatMap((key) => line(key, bonus[`${key}Percent`], true)),
];
