import { getInstance } from '../../core/registry.ts';
import { type Change, changesOf } from '../common/attributeChange.ts';
import type { Bonus } from '../hero/power/attributes.ts';

const entriesOf = (bonus: Bonus) => getInstance('AttributeService').getShowArrByConfig(bonus);

/** The lines of attributes that are not zero, with what the next step makes of them. */
export const attributeLines = (now: Bonus, next?: Bonus | null): Change[] =>
  changesOf(entriesOf(now), next ? entriesOf(next) : undefined);

/** Of the line of a talent or a suit. */
export const bonusColour = (isInForce: boolean): string => (isInForce ? '#16702d' : '#75664f');
