/** The two columns in which pop-ups list all attributes of a hero. */
import { TxtContents as T } from '../../../core/texts.ts';
import { type AttributeKey, type Bonus, getPercenByName } from './attributes.ts';

/** Names and values, a line for each. */
export interface AttributeColumn {
  text: string;
  att: string;
}

/** Room for the title of the special attributes. */
const GAP = [undefined, undefined] as const;
const LEFT = ['hp', 'atk', ...GAP, 'crit', 'icrit', 'effectDodge', 'dodge', 'damage'] as const;
const RIGHT = ['def', 'sp', ...GAP, 'critiDamage', 'effectHit', 'hit', 'trueDamage', 'mitigation'] as const;

function column(keys: readonly (AttributeKey | undefined)[], record: Bonus): AttributeColumn {
  const value = (key: AttributeKey) => `${Math.floor(record[key] ?? 0)}${getPercenByName(key) ? '%' : ''}`;
  return {
    text: keys.map((key) => (key ? T[key] : '')).join('\n'),
    att: keys.map((key) => (key ? value(key) : '')).join('\n'),
  };
}

export const getLeftAttLab = (record: Bonus): AttributeColumn => column(LEFT, record);
export const getRightAttLab = (record: Bonus): AttributeColumn => column(RIGHT, record);
