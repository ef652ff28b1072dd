import { getInstance } from '../../core/registry.ts';
import { type Change, changesOf } from '../common/attributeChange.ts';
import type { Bonus } from '../hero/power/attributes.ts';

const entriesOf = (bonus: Bonus) => getInstance('AttributeService').getShowArrByConfig(bonus);

/** A line for each attribute that isn't 0, with its value after the next step, if `next` is given. */
export const attributeLines = (now: Bonus, next?: Bonus | null): Change[] =>
  changesOf(entriesOf(now), next ? entriesOf(next) : undefined);

/** The colour of a talent or of a suit's bonus, in force or not. */
export const bonusColour = (isInForce: boolean): string => (isInForce ? '#16702d' : '#75664f');
