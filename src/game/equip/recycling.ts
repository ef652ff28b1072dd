/** Which pieces are recycled, and what they give back. */

import { isGiven } from '../../core/parse.ts';
import type { EquipInfoModel } from './EquipInfoModel.ts';
import { highest } from './order.ts';
import { equipKind } from './tables.ts';

const MOST_AT_ONCE = 99;

/** The award for pieces: each one's own, and that for its levels. */
export const refundOf = (pieces: readonly EquipInfoModel[]): string =>
  pieces
    .flatMap((piece) => [piece.config?.recover, piece.lv > 0 ? piece.getLvConfig()?.recover : undefined])
    .filter(isGiven)
    .join('#');

const isSpare = (piece: EquipInfoModel): boolean => !piece.is_lock && piece.equipType === equipKind.ordinary;

/** `ticked` has one entry for each quality, the lowest first. */
export const ofQualities = (unworn: readonly EquipInfoModel[], ticked: readonly boolean[]): EquipInfoModel[] =>
  unworn
    .filter((piece) => isSpare(piece) && ticked[piece.quality - 1] && isGiven(piece.config?.recover))
    .slice(0, MOST_AT_ONCE);

/** What the player will miss least comes first: untouched pieces of the first class, the lowest quality first. */
export const spareOnes = (unworn: readonly EquipInfoModel[]): EquipInfoModel[] =>
  unworn.filter(isSpare).sort(
    highest(
      ({ lv, classLv }) => Number(lv === 0 && classLv === 1),
      ({ quality }) => -quality,
    ),
  );
