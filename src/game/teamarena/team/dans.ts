/** The ranks of teams by their points. */
import { clamp } from '../../../core/clamp.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';

export type Dan = Readonly<Row<'teamArenaDanConfig'>>;

/** The rank of a team with these points. `dans` are in the order of their points. The first one has no lower limit. */
export function danOf(points: number, dans: readonly Dan[] = Table.getAll('teamArenaDanConfig')): Dan | undefined {
  return dans.findLast(({ exp }) => exp <= points) ?? dans[0];
}
/** The next rank, or the same one if it is the highest. */
export function danAfter(dan: Dan, dans: readonly Dan[] = Table.getAll('teamArenaDanConfig')): Dan {
  return dans[dans.indexOf(dan) + 1] ?? dan;
}

/** How far a team has come in its rank. The first rank begins with the points of a new team. */
export function danProgress(points: number, dan: Dan, next: Dan, firstPoints: number) {
  const from = dan.id === 1 ? firstPoints : dan.exp;
  const [have, need] = [points - from, next.exp - from];
  const isFull = points < 0 || next === dan;
  return {
    have: Math.max(have, 0),
    need: Math.max(need, 0),
    share: isFull ? 1 : clamp(need > 0 ? have / need : 1, 0, 1),
  };
}
