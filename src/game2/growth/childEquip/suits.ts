/** Suits of children's equipment. Each has a bonus for every star that enough of its worn pieces have. */
import { ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import type { PieceRow } from './records.ts';

export type SuitRow = Readonly<Row<'childrenEquipSuitConfig'>>;

const suitIdsOf = (piece: PieceRow): number[] => ParseData1(piece.suitId).filter(Boolean);

/** The rows of a piece's suits at its star. */
export const getSuitConfig = (piece: PieceRow | null): SuitRow[] =>
  piece
    ? suitIdsOf(piece).flatMap(
        (suitId) => Table.findByObj('childrenEquipSuitConfig', { suitId, star: piece.starLv }) ?? [],
      )
    : [];

/** Whether a suit's bonus counts. `needCondition` is the number of pieces that it takes. */
export const isMet = ({ suitId, star, needCondition }: SuitRow, worn: readonly PieceRow[]): boolean =>
  worn.filter((it) => it.starLv >= star && suitIdsOf(it).includes(suitId)).length >=
  (Number(needCondition) || Infinity);

/** The bonuses that count: of each suit, only the one for the highest star. */
export function suitsInForce(worn: readonly PieceRow[]): SuitRow[] {
  const met = Table.getAll('childrenEquipSuitConfig').filter((row) => isMet(row, worn));
  return met.filter((row) => !met.some((other) => other.suitId === row.suitId && other.star > row.star));
}
