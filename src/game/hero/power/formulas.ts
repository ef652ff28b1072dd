/** What attributes are worth, as one number. */

/** The global setting that holds the coefficient of each attribute. */
export const coefficientSettings = {
  hp: 'hp_coefficient',
  atk: 'atk_coefficient',
  def: 'def_coefficient',
  sp: 'sp_coefficient',
  crit: 'crit_coefficient',
  critiDamage: 'criti_damage_coefficient',
  icrit: 'icrit_coefficient',
  effectHit: 'effect_hit_coefficient',
  effectDodge: 'effect_dodge_coefficient',
  trueDamage: 'true_damage_coefficient',
  damage: 'damage_coefficient',
  mitigation: 'mitigation_coefficient',
  pvpDamage: 'pvp_damage_coefficient',
  pvpMitigation: 'pvp_mitigation_coefficient',
  talismanDamage: 'talisman_damage_coefficient',
  talismanCritiDamage: 'talisman_criti_damage_coefficient',
  talismanCrit: 'talisman_crit_coefficient',
  talismanEffectHit: 'talisman_effect_hit_coefficient',
} as const;
export type WeightedKey = keyof typeof coefficientSettings;
/** Attribute values, or their coefficients. */
export type Weighted = Readonly<Partial<Record<WeightedKey, number>>>;

const chances = ['crit', 'critiDamage', 'icrit', 'effectHit', 'effectDodge'] as const;
const talismanKeys = ['talismanDamage', 'talismanCritiDamage', 'talismanCrit', 'talismanEffectHit'] as const;
const squared: ReadonlySet<WeightedKey> = new Set(['sp', ...chances, ...talismanKeys]);

export const scoreKeys = ['hp', 'def', 'atk', 'trueDamage', 'sp', ...chances] as const;
export const powerKeys = [...scoreKeys, 'damage', 'mitigation', 'pvpDamage', 'pvpMitigation'] as const;
export const leadKeys = ['hp', 'atk', 'sp', ...talismanKeys] as const;

function terms(record: Weighted, coefficients: Weighted): number[] {
  return (Object.entries(coefficients) as [WeightedKey, number][]).map(([key, coefficient]) => {
    const value = record[key] ?? 0;
    return (squared.has(key) ? value * value : value) * coefficient;
  });
}

/** Combat power. Each term is rounded down by itself. */
export const powerOf = (record: Weighted, coefficients: Weighted): number =>
  terms(record, coefficients).reduce((sum, term) => sum + Math.floor(term), 0);

/** The score of a thing that is worn. Only the sum is rounded down. */
export const scoreOf = (record: Weighted, coefficients: Weighted): number =>
  Math.floor(terms(record, coefficients).reduce((sum, term) => sum + term, 0));
