/** When the league's matches are played, and between whom. */

/** A weekday, 1 for Monday, and an hour. */
export interface Slot {
  day: number;
  h: number;
}

export const MATCH_DAYS = [2, 3, 4, 5, 6, 7] as const;
export const MATCH_HOURS = [12, 16, 20] as const;
export const GROUP_SIZE = 10;
export const matchResult = { win: 1, loss: 2, draw: 3 } as const;

/** The week's matches in their order: the first has the number 1. */
export const MATCHES: readonly Slot[] = MATCH_DAYS.flatMap((day) => MATCH_HOURS.map((h) => ({ day, h })));

/** For each match, the opponents of the members 1 to 10. After the last row, the pairings begin anew. */
const PAIRINGS = [
  [10, 9, 8, 7, 6, 5, 4, 3, 2, 1],
  [2, 1, 9, 8, 7, 10, 5, 4, 3, 6],
  [3, 10, 1, 9, 8, 7, 6, 5, 4, 2],
  [4, 3, 2, 1, 9, 8, 10, 6, 5, 7],
  [5, 4, 10, 2, 1, 9, 8, 7, 6, 3],
  [6, 5, 4, 3, 2, 1, 9, 10, 7, 8],
  [7, 6, 5, 10, 3, 2, 1, 9, 8, 4],
  [8, 7, 6, 5, 4, 3, 2, 1, 10, 9],
  [9, 8, 7, 6, 10, 4, 3, 2, 1, 5],
];

/** The number of the match; -1 when none is played then. */
export function getLS({ day, h }: Slot): number {
  const index = MATCHES.findIndex((it) => it.day === day && it.h === h);
  return index < 0 ? -1 : index + 1;
}

/** The opponent of a group's member; undefined for a bye, when no match is played, or if he isn't a member. */
export function opponentIn(group: readonly number[], userId: number, slot: Slot): number | undefined {
  const seat = PAIRINGS[(getLS(slot) - 1) % PAIRINGS.length]?.[group.indexOf(userId)];
  return seat && group[seat - 1];
}

export const isFought = (match: Slot, now: Slot): boolean =>
  match.day < now.day || (match.day === now.day && match.h <= now.h);

/** The next match; undefined after the week's last one. */
export const nextMatch = (now: Slot): Slot | undefined => MATCHES.find((match) => !isFought(match, now));

export type Zone = 'promotion' | 'stay' | 'relegation';

/** The last places of a full group are relegated. In a smaller group, some or all of them don't exist. */
export function zoneOf(rank: number, division: { promotionNum: number; dropNum: number } | undefined): Zone {
  if (!division) return 'stay';
  if (rank <= division.promotionNum) return 'promotion';
  return rank > GROUP_SIZE - division.dropNum ? 'relegation' : 'stay';
}
