/** Which prizes the praise draw offers. */
import { ParseData } from '../../../core/parse.ts';
import type { Row } from '../../../schema/types.ts';

export type PraisePrize = Readonly<Row<'activityLizanConfig'>>;

/** Places on the board. The first three hold what the player has chosen. */
export const place = { ultimate: 1, grand: 3, last: 10 } as const;

/** Whether a prize may lie on a place. All ordinary places share the same prizes. */
export const fits = (prize: PraisePrize, position: number): boolean =>
  position > place.grand ? prize.place > place.grand : prize.place === position;

/**
 * The rows that can be had in a round. `staged` lists, for each version, the prizes that are only on offer in the
 * round that their row names: "version:id:id#…". Ultimate prizes are always on offer.
 */
export function offeredIn(round: number, rows: readonly PraisePrize[], staged: string): PraisePrize[] {
  const groups = ParseData(staged);
  const isStaged = ({ id, version }: PraisePrize) =>
    groups.some(([itsVersion, ...ids]) => itsVersion === version && ids.includes(id));
  return rows.filter((row) => row.place === place.ultimate || !isStaged(row) || row.isStage === round);
}
