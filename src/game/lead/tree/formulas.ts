/** The bonuses of a method's levels and talents, and their combat power. */
import type { Row } from '../../../schema/types.ts';
import { coefficientSettings } from '../../hero/power/formulas.ts';
import { type AttributeKey, type BonusRow, bonusKeys } from '../../player/frames/AttributeService.ts';
import { type Bonuses, sumBonuses } from '../bonuses.ts';

export type TalentRow = Readonly<Row<'talentConfig'>>;
type Talent = BonusRow & { readonly [Key in AttributeKey as `${Key}_persent`]?: number };

/** What a level adds to the one before. The rows of levels hold totals. */
export const gainOf = (row: BonusRow, before: BonusRow = {}): Bonuses =>
  sumBonuses([row, Object.fromEntries(bonusKeys.map((key) => [key, -(before[key] ?? 0)]))]);

/** The bonuses of talents together. A talent's ratio raises what it and all talents before it have added. */
export function talentBonus(talents: readonly Talent[]): Bonuses {
  const total = (key: AttributeKey) =>
    talents.reduce((sum, talent) => (sum + (talent[key] ?? 0)) * (1 + (talent[`${key}_persent`] ?? 0)), 0);
  return sumBonuses([Object.fromEntries(bonusKeys.map((key) => [key, total(key)]))]);
}

const settings: Readonly<Partial<Record<AttributeKey, string>>> = {
  ...coefficientSettings,
  leadingAtk: 'lead_atk_coefficient',
  leadingSp: 'lead_sp_coefficient',
};

/** Attributes that count double here. The power of heroes squares them instead. */
const doubled: ReadonlySet<AttributeKey> = new Set([
  ...(['leadingSp', 'talismanDamage', 'talismanCritiDamage', 'talismanCrit', 'talismanEffectHit'] as const),
  ...(['sp', 'crit', 'critiDamage', 'icrit', 'effectHit', 'effectDodge'] as const),
]);

/** The combat power of a row's bonuses, not rounded. A coefficient that is missing or 0 counts as 1. */
export function freshPower(row: BonusRow, settingOf: (name: string) => number): number {
  return bonusKeys.reduce((sum, key) => {
    const [value, setting] = [row[key], settings[key]];
    if (!value) return sum;
    return sum + value * (doubled.has(key) ? 2 : 1) * ((setting && settingOf(setting)) || 1);
  }, 0);
}
