/** Attributes as the screens of the totems list them. */
import { getInstance } from '../../core/registry.ts';
import { type Bonus, mainKeys } from '../../game/hero/power/attributes.ts';
import type { AttributeEntry } from '../../game/player/frames/AttributeService.ts';
import { Tools } from '../../ui/Tools.ts';

/** What a line shows: one value, or the values before and after a star. */
export const shownAs = { value: 1, change: 2 } as const;
type ShownAs = (typeof shownAs)[keyof typeof shownAs];

export interface TotemAttribute extends Pick<AttributeEntry, 'id' | 'icon' | 'name' | 'val' | 'bfh'> {
  type: ShownAs;
}

/** Added to the id of an attribute, for the entry that raises this attribute by percent. */
const PERCENT = 100;

/** The attributes of any row, without those that are 0: first the numbers, then the percentages. */
export function getAttInfo(row: Bonus | null | undefined, type: ShownAs = shownAs.value): TotemAttribute[] {
  const entriesOf = (bonus: Bonus) =>
    getInstance('AttributeService')
      .getShowArrByConfig(bonus)
      .map(({ id, icon, name, val, bfh }) => ({ id, icon, name, val, bfh, type }));
  if (!row) return [];
  const percentages = mainKeys.flatMap((key) =>
    entriesOf({ [key]: row[`${key}Percent`] ?? 0 }).map((entry) => ({ ...entry, id: entry.id + PERCENT, bfh: '%' })),
  );
  return [...entriesOf(row), ...percentages];
}

/** Adds the second list into the first. */
export function getAttHe(sum: TotemAttribute[], added: readonly TotemAttribute[]): void {
  for (const entry of added) {
    const same = sum.find(({ id }) => id === entry.id);
    if (same) same.val += entry.val;
    else sum.push({ ...entry });
  }
}

/** From this value on, numbers are shortened. Smaller ones show their fractions. */
const LONG = 10_000;
export const valueWords = ({ val, bfh }: Pick<TotemAttribute, 'val' | 'bfh'>): string =>
  (val < LONG ? String(Number(val.toFixed(2))) : Tools.digitalConversion(val)) + bfh;

export const wordsOf = (attribute: Pick<TotemAttribute, 'name' | 'val' | 'bfh'>): string =>
  `${attribute.name}:${valueWords(attribute)}`;

/** One line for each attribute, with its percentage behind it: "生命:3428  +3%". */
export function attributeLines(attributes: readonly TotemAttribute[]): string[] {
  const numbers = attributes.filter(({ id }) => id < PERCENT);
  const percentages = attributes.filter(({ id }) => id >= PERCENT);
  const alone = percentages.filter((it) => !numbers.some(({ id }) => id === it.id - PERCENT));
  const both = numbers.map((it) => {
    const percentage = percentages.find(({ id }) => id === it.id + PERCENT);
    return wordsOf(it) + (percentage ? `  +${valueWords(percentage)}` : '');
  });
  return [...both, ...alone.map(wordsOf)];
}
