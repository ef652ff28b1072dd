/** The board of a treasure map: what was won lies among other prizes. */
import type { Row } from '../../../schema/types.ts';

export type MapPrize = Readonly<Row<'sunvoFigureConfig'>>;

export const PLACES = 24;
/** The `type` of prizes that may lie on the board more than once. */
const ORDINARY = 1;

/** Draws `num` rows by their weight. A row may come more than once, and one without weight never. */
export function drawByWeight(rows: readonly MapPrize[], num: number, random = Math.random): MapPrize[] {
  const total = rows.reduce((sum, { probilityShow }) => sum + probilityShow, 0);
  if (total <= 0) return [];
  return Array.from({ length: num }, () => {
    let left = Math.floor(random() * total + 1);
    return rows.find(({ probilityShow }) => {
      left -= probilityShow;
      return left <= 0;
    })!;
  });
}

/** The showpieces and ordinary prizes, mixed. `muBiao` is the place of the prize that was won, from 0. */
export function boardWith(won: { award: string }, rows: readonly MapPrize[]) {
  const showpieces = rows.filter(({ probilityShow1 }) => probilityShow1 === 1).slice(0, PLACES - 1);
  const ordinary = rows.filter(({ type }) => type === ORDINARY);
  const awardShowArr: { award: string }[] = [];
  for (const prize of [...showpieces, ...drawByWeight(ordinary, PLACES - 1 - showpieces.length)]) {
    awardShowArr.splice(Math.floor(Math.random() * (awardShowArr.length + 1)), 0, prize);
  }
  const muBiao = Math.floor(Math.random() * (awardShowArr.length + 1));
  awardShowArr.splice(muBiao, 0, won);
  return { awardShowArr, muBiao };
}
