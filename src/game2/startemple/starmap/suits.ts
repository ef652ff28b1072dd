/** Suits of star maps: enough worn pieces of one tier or better. */
import type { Row } from '../../../schema/types.ts';

export type SuitRow = Readonly<Row<'zwsdEquipSuitConfig'>>;

/** The sizes of suits: three pieces, six, or a whole map. */
const sizes: readonly ((num: number) => boolean)[] = [
  (num) => num === 3,
  (num) => num === 6,
  (num) => num !== 3 && num !== 6,
];

/** At most one suit of each size is active: the best. `tiers` are those of the worn pieces. */
export function activeSuits(rows: readonly SuitRow[], tiers: readonly number[]): SuitRow[] {
  const reached = rows.filter(
    ({ num, classLv }) => tiers.includes(classLv) && tiers.filter((tier) => tier >= classLv).length >= num,
  );
  return sizes.flatMap((isSize) => {
    const ofSize = reached.filter(({ num }) => isSize(num));
    return ofSize.sort((a, b) => b.classLv - a.classLv).slice(0, 1);
  });
}

/** The suits that the player is shown: the active ones, the next tier of each, and other sizes of the same tiers. */
export function suitsToShow(rows: readonly SuitRow[], active: readonly SuitRow[]): SuitRow[] {
  if (!active.length) return [3, 6, 7].flatMap((size) => rows.filter(({ num }) => num === size).slice(0, 2));
  const next = active.flatMap(
    ({ num, classLv }) => rows.find((it) => it.num === num && it.classLv === classLv + 1) ?? [],
  );
  const others = rows.filter(
    (row) => active.every(({ num }) => num !== row.num) && active.some(({ classLv }) => classLv === row.classLv),
  );
  return [...active, ...next, ...others];
}
