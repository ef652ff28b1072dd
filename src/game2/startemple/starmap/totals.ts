/*
 * Adds what star maps and suits give to a `StarTotals` of the caller, changed in place and never
 * reset, so several maps can share one object.
 */
import type { Row } from '../../../schema/types.ts';
import type { StarTotals } from './attributes.ts';
import type { SuitRow } from './suits.ts';

type PieceRow = Readonly<Row<'zwsdEquipConfig'>>;
type LevelRow = Readonly<Row<'zwsdLvConfig'>>;

/** Adds the attributes of a map's level and of its worn pieces, whose percentages raise both. Nothing is rounded. */
export function addMap(totals: StarTotals, level: LevelRow, pieces: readonly PieceRow[]): void {
  const sum = (key: keyof PieceRow & keyof StarTotals) => pieces.reduce((all, piece) => all + piece[key], 0);
  for (const key of ['hp', 'atk', 'def'] as const) {
    // These percentages work within their own map. A level's 5 and a piece's 5 make 10, which
    // turns 151 hp into 166.1.
    const percent = sum(`${key}PercentZwsd`) + level[`${key}PercentZwsd`];
    totals[key] += (sum(key) + level[key]) * (1 + percent / 100);
    // These are passed on as a sum and not applied here.
    totals[`${key}Percent`] += sum(`${key}Percent`);
  }
  // Pieces have no `sp` of their own, but their percentages raise the level's.
  totals.sp += level.sp * (1 + (sum('spPercentZwsd') + level.spPercentZwsd) / 100);
}

export function addSuits(totals: StarTotals, suits: readonly SuitRow[]): void {
  for (const suit of suits) {
    for (const key of ['hp', 'atk', 'def', 'hpPercent', 'atkPercent', 'defPercent'] as const) {
      // A negative column counts as 0, so a suit can't lower a total.
      totals[key] += Math.max(suit[key], 0);
    }
  }
}
