/** What the smithy works out from ingredients and times. */

import { partsOf } from '../../../core/calendar.ts';
import { TxtCoreContents as T } from '../../../core/frameTexts.ts';
import { ParseData } from '../../../core/parse.ts';
import type { Row } from '../../../schema/types.ts';

export type IngredientRow = Readonly<Row<'equipIngredientsConfig'>>;

const GRADES = [1, 2, 3, 4, 5];
/** The grade from which a piece counts as a fine one. */
const FINE = 4;

/** The chances of grades 1 to 5 in whole percent, each rounded down. */
export function gradeOdds(ingredients: readonly Pick<IngredientRow, 'probability'>[]): number[] {
  const triples = ingredients.flatMap(({ probability }) => ParseData(probability));
  const weights = GRADES.map((grade) =>
    triples.reduce((sum, [, weight = 0, of]) => sum + (of === grade ? weight : 0), 0),
  );
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  return weights.map((weight) => (total ? Math.floor((weight * 100) / total) : 0));
}

/** The share of an ingredient's own weights that goes to fine pieces, in percent. */
export const fineOdds = (ingredient: IngredientRow): number =>
  gradeOdds([ingredient])
    .slice(FINE - 1)
    .reduce((sum, odds) => sum + odds, 0);

/** The largest unit of a duration, and the next that isn't 0. Hours are never followed by seconds. */
export function durationText(ms: number): string {
  const parts = partsOf(Math.max(ms, 0));
  const unit = (count: number, name: string): string => (count ? count + name : '');
  const days = unit(parts.days, T.DAY);
  const hours = unit(parts.hours, T.HOUR);
  const minutes = unit(parts.minutes, T.FEN);
  const seconds = parts.seconds + T.SECOND;
  if (days) return days + (hours || minutes || seconds);
  if (hours) return hours + minutes;
  return minutes ? minutes + unit(parts.seconds, T.SECOND) : seconds;
}
