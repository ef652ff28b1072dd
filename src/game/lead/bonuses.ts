/**
 * What the growth systems add to the lead character. Each enters its share in its `start.ts`:
 *
 *     shareWithLead('realm', () => [getInstance('LeadRealmService').getConfig()]);
 */
import { getInstance } from '../../core/registry.ts';
import { type AttributeKey, type BonusRow, bonusKeys } from '../player/frames/AttributeService.ts';

const talismanKeys = [
  'talismanDamage',
  'talismanMitigation',
  'talismanCritiDamage',
  'talismanCrit',
  'talismanIcrit',
  'talismanEffectHit',
] as const;
export const leadKeys = ['hp', 'atk', 'sp', ...talismanKeys] as const;

/** A bonus in the form of the rows of realms and fashions, where `hp`, `atk` and `sp` are the lead's own. */
export type LeadBonus = { readonly [Key in (typeof leadKeys)[number] | 'atkPercent']?: number };

const shares = new Map<string, () => readonly (LeadBonus | null | undefined)[]>();

export function shareWithLead(source: string, share: () => readonly (LeadBonus | null | undefined)[]): void {
  if (shares.has(source)) throw new Error(`Two shares of the lead's attributes are called "${source}"`);
  shares.set(source, share);
}

export const leadShares = (): LeadBonus[] => [...shares.values()].flatMap((share) => share().flatMap((it) => it ?? []));

/** Adds up some columns of rows. Fractions are kept to four places, so that 0.1 and 0.2 make 0.3. */
export function sumOf<Key extends string>(
  keys: readonly Key[],
  rows: readonly { readonly [K in NoInfer<Key>]?: number }[],
): Record<Key, number> {
  const total = (key: Key) => Number(rows.reduce((sum, row) => sum + (row[key] ?? 0), 0).toFixed(4));
  return Object.fromEntries(keys.map((key) => [key, total(key)])) as Record<Key, number>;
}

export type Bonuses = Record<AttributeKey, number>;
export const sumBonuses = (rows: readonly BonusRow[]): Bonuses => sumOf(bonusKeys, rows);

/** The lead's part of a row that also raises heroes, as those of titles, frames and methods do. */
export const leadPartOf = ({ leadingHp = 0, leadingAtk = 0, leadingSp = 0, ...row }: BonusRow): LeadBonus => ({
  ...sumOf(talismanKeys, [row]),
  hp: leadingHp,
  atk: leadingAtk,
  sp: leadingSp,
});

/** The lead's bonus in the form of rows that also raise heroes, for lists that name the attributes. */
export const asBonusRow = ({ hp = 0, atk = 0, sp = 0, ...bonus }: LeadBonus): BonusRow => ({
  ...sumOf(talismanKeys, [bonus]),
  leadingHp: hp,
  leadingAtk: atk,
  leadingSp: sp,
});

/** A bonus, as the pop-up of attribute bonuses lists it. */
export interface BonusLine {
  icon: string;
  iconName: string;
  iconValue: number;
  /** The unit: "%" or "". */
  danWei: string;
}

export const linesOf = (row: BonusRow): BonusLine[] =>
  getInstance('AttributeService')
    .getShowArrByConfig(row)
    .map(({ icon, name, val, bfh }) => ({ icon, iconName: name, iconValue: val, danWei: bfh }));
