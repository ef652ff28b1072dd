/** What the lead fights with: the client works it out from the same rows, which the areas enter here. */
import type { Player } from '../../area.ts';

type Key = 'atk' | 'atkPercent' | 'sp' | `talisman${'Damage' | 'Crit' | 'CritiDamage' | 'EffectHit'}`;
type Gains = { readonly [K in Key]?: number };
/** Rows that raise heroes, too, name what the lead gains apart. */
type SharedGains = Omit<Gains, 'atk' | 'sp'> & { readonly leadingAtk?: number; readonly leadingSp?: number };

const entered: ((player: Player) => readonly Gains[])[] = [];

export function raiseLead(rowsOf: (player: Player) => readonly Gains[]): void {
  entered.push(rowsOf);
}
export const raiseLeadToo = (rowsOf: (player: Player) => readonly SharedGains[]): void =>
  raiseLead((player) =>
    rowsOf(player).map(({ leadingAtk: atk = 0, leadingSp: sp = 0, ...row }) => ({ ...row, atk, sp })),
  );

export function leadAttributes(player: Player) {
  const rows = entered.flatMap((rowsOf) => rowsOf(player));
  const sum = (key: Key): number => Number(rows.reduce((total, row) => total + (row[key] ?? 0), 0).toFixed(4));
  return {
    atk: sum('atk') * (1 + sum('atkPercent') / 100),
    sp: sum('sp'),
    damage: sum('talismanDamage'),
    crit: sum('talismanCrit'),
    critiDamage: sum('talismanCritiDamage'),
    effectHit: sum('talismanEffectHit'),
  };
}
