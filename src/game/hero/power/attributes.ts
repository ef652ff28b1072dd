/** The attributes of everything that fights or is worn. */

/** The columns in which design rows grant attributes. */
export const attributeKeys = [
  'hp',
  'def',
  'atk',
  'sp',
  'crit',
  'critiDamage',
  'icrit',
  'effectHit',
  'effectDodge',
  'hit',
  'dodge',
  'trueDamage',
  'damage',
  'mitigation',
  'pvpDamage',
  'pvpMitigation',
] as const;
export type AttributeKey = (typeof attributeKeys)[number];

/** The attributes that percentages raise; each has its percentage under its name with "Percent". */
export const mainKeys = ['hp', 'atk', 'def', 'sp'] as const;
export type MainKey = (typeof mainKeys)[number];
export const percentKeys = mainKeys.map((key) => `${key}Percent` as const);
export type PercentKey = (typeof percentKeys)[number];

/** The keys that `addProperty` adds; it leaves all others of a record alone. */
export const powStrs: readonly (AttributeKey | PercentKey)[] = [...attributeKeys, ...percentKeys];

export type Attributes = Record<AttributeKey, number>;
export type MainAttributes = Readonly<Record<MainKey, number>>;
/** A design row or a record with some of the keys. */
export type Bonus = Readonly<Partial<AttributeRecord>>;

export class AttributeRecord implements Attributes {
  hp = 0;
  def = 0;
  atk = 0;
  sp = 0;
  crit = 0;
  critiDamage = 0;
  icrit = 0;
  effectHit = 0;
  effectDodge = 0;
  hit = 0;
  dodge = 0;
  trueDamage = 0;
  damage = 0;
  mitigation = 0;
  pvpDamage = 0;
  pvpMitigation = 0;
  hpPercent = 0;
  atkPercent = 0;
  defPercent = 0;
  spPercent = 0;
}

export const getInitPercentage = (): AttributeRecord => ({ ...new AttributeRecord() });

/** Zero for each attribute, without the percentages. */
export function noAttributes(): Attributes {
  const { hpPercent, atkPercent, defPercent, spPercent, ...attributes } = new AttributeRecord();
  return attributes;
}

type Source = Bonus | null | undefined;
interface Adder {
  <Target extends Partial<AttributeRecord>>(target: Target, source: Source, factor?: number): Target;
  (target: null | undefined, source: Source, factor?: number): AttributeRecord;
}

function adder(sum: (old: number, value: number, factor: number) => number): Adder {
  return <Target extends Partial<AttributeRecord>>(given: Target | null | undefined, source: Source, factor = 1) => {
    const target: Partial<AttributeRecord> = given ?? getInitPercentage();
    for (const key of source ? powStrs : []) {
      const value = source?.[key];
      if (value && target[key] !== undefined) target[key] = sum(target[key], value, factor);
    }
    return target as Target & AttributeRecord;
  };
}

/** Adds a source into those keys that the target has. Sums in hundredths, so that 0.1 and 0.2 make 0.3. */
export const addProperty = adder((old, value, factor) => (old * 100 + value * 100 * factor) / 100);
/** Like `addProperty`, with plain sums. */
export const addProperty1 = adder((old, value, factor) => old + value * factor);

/** Lists show these attributes with "%". The effect hit of the lead character's talismans has none. */
export const percentage: readonly string[] = [
  'crit',
  'critiDamage',
  'icrit',
  'effectHit',
  'effectDodge',
  'hit',
  'dodge',
  'pvpDamage',
  'pvpMitigation',
  'talismanDamage',
  'talismanMitigation',
  'talismanCritiDamage',
  'talismanCrit',
  'talismanIcrit',
  ...percentKeys,
];
export const getPercenByName = (key: string): boolean => percentage.includes(key);
