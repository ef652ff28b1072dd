/** The attributes of guild beasts, as their screens list them. */
import { TxtContents as T } from '../../../core/texts.ts';
import { type AttributeKey, type Attributes, attributeKeys, mainKeys } from '../../hero/power/attributes.ts';

const shownKeys: readonly AttributeKey[] = [...new Set<AttributeKey>([...mainKeys, ...attributeKeys])];

/** Which attributes `getAttShow` returns. */
export const attributeKind = { main: 1, raised: 2 } as const;

export const isMain = (key: AttributeKey): boolean => mainKeys.some((it) => it === key);

/** The attributes' names, by key, in the order in which every list shows them. */
export const getAttTxt = (): Map<AttributeKey, string> => new Map(shownKeys.map((key) => [key, T[key]]));

/** Name and value: "+200", "+4%". */
export type BonusLine = [name: string, value: string];

/** With `raised`, only the attributes above 0. */
export const bonusLines = (bonus: Attributes, raised = false): BonusLine[] =>
  [...getAttTxt()]
    .filter(([key]) => !raised || bonus[key] > 0)
    .map(([key, name]) => [name, `+${bonus[key]}${isMain(key) ? '' : '%'}`]);
