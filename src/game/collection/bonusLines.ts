/** Attributes as lines of a list, the percentages of the main four included. */
import { TxtContents as T } from '../../core/texts.ts';
import type { Change } from '../common/attributeChange.ts';
import { type AttributeKey, attributeKeys, type Bonus, getPercenByName, mainKeys } from '../hero/power/attributes.ts';

const signOf = (key: AttributeKey): string => {
  const sign = mainKeys.find((it) => it === key) ?? 'damage';
  return `PublicImage/attIcon/img_icon_${sign}.png`;
};

const kinds = [
  ...[...new Set([...mainKeys, ...attributeKeys])].map((key) => ({ key, of: key, suffix: '' })),
  ...mainKeys.map((key) => ({ key: `${key}Percent` as const, of: key, suffix: T.JIACHENG })),
];

/** One line for each attribute that isn't zero, with what the next step makes of it. */
export function bonusLines(now: Bonus, next?: Bonus | null): Change[] {
  return kinds
    .filter(({ key }) => now[key] || next?.[key])
    .map(({ key, of, suffix }) => {
      const unit = getPercenByName(key) ? '%' : '';
      const shown = (value = 0) => (unit ? Number(value.toFixed(2)) : Math.round(value));
      return {
        name: T[of] + suffix,
        icon: signOf(of),
        unit,
        now: shown(now[key]),
        next: next ? shown(next[key]) : undefined,
      };
    });
}

/** "+12", "-3%" */
export const signed = ({ now, unit = '' }: Change): string => `${now > 0 ? '+' : ''}${now}${unit}`;

/** "生命+12" */
export const bonusWords = (line: Change): string => line.name + signed(line);
