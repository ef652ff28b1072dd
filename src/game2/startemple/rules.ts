/** The three temples are numbered 1 to 3, and the three endless bosses 4 to 6. */
import { ParseData1 } from '../../core/parse.ts';
import type { MapStringInfo, Row } from '../../schema/types.ts';

export const TEMPLES = [1, 2, 3] as const;
export const BOSSES = [4, 5, 6] as const;

export type Floor = Readonly<Row<'zwsdCheckpointConfig'>>;
export type BossLevel = Readonly<Row<'zwsdBossAwardConfig'>>;

/** The weekdays on which each temple or boss is open; 1 is Monday, 7 is Sunday. */
const DAYS: Readonly<Record<number, readonly number[]>> = {
  1: [2, 5, 7],
  2: [1, 4, 7],
  3: [3, 6, 7],
  4: [2, 5, 7],
  5: [1, 4, 7],
  6: [3, 6, 7],
};
export const daysOf = (type: number): readonly number[] => DAYS[type] ?? [];
export const isDayOf = (type: number, weekday: number): boolean => daysOf(type).includes(weekday);

/** 1 is the best grade, 5 the worst. */
export const WORST_GRADE = 5;
/** A victory in rounds 1 to 3 brings grade 1, in rounds 4 to 6 grade 2, and so on. */
const ROUNDS = 3;
export const gradeOfRounds = (rounds: number): number => Math.min(Math.max(Math.ceil(rounds / ROUNDS), 1), WORST_GRADE);
/** The last round in which a victory still brings a grade. */
export const lastRoundOf = (grade: number): number => grade * ROUNDS;

/** The player's grade on a floor; undefined if he has none. */
export function gradeOf(grades: readonly MapStringInfo[], floorId: number): number | undefined {
  const entry = grades.find(({ key }) => Number.parseInt(key, 10) === floorId);
  return entry && Number.parseInt(entry.value, 10);
}

/** `condition` is "0" for an open floor, or "floor:grade" for a grade that another floor has to bring first. */
export function isOpenFloor(condition: string, grades: readonly MapStringInfo[]): boolean {
  if (condition === '0') return true;
  const [floorId, needed] = ParseData1(condition, ':');
  const grade = floorId && gradeOf(grades, floorId);
  return Boolean(needed && grade && grade <= needed);
}

type Awards = Pick<Floor, 'award' | 'award1' | 'award2' | 'award3' | 'award4'>;
/** What a floor may give for a grade: groups of awards, as text. */
export const groupsFor = ({ award, award1, award2, award3, award4 }: Awards, grade: number): string =>
  [award, award1, award2, award3, award4][grade - 1] ?? '';

/** The attempts in a pool after so many days. It holds at most what two days bring. */
export const refilled = (held: number, perDay: number, days = 1): number => Math.min(held + days * perDay, 2 * perDay);
