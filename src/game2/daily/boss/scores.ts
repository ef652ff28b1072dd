/** The player's damage and points against the bosses, by row of `activityChallengeConfig`. */
import { ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { MapStringInfo, Row } from '../../../schema/types.ts';

export type BossRow = Readonly<Row<'activityChallengeConfig'>>;

/** The best fight against a boss in one difficulty. */
export interface Score {
  id: number;
  hurtVal: number;
  /** Points. */
  grade: number;
}

/** Reads the server's scores: "damage:points" for each row. */
export const readScores = (hurtMap: readonly MapStringInfo[]): Score[] =>
  hurtMap.map(({ key, value }) => {
    const [hurtVal = 0, grade = 0] = ParseData1(value, ':');
    return { id: Number(key), hurtVal, grade };
  });

export const sumOf = (scores: readonly Score[], what: 'hurtVal' | 'grade'): number =>
  scores.reduce((sum, score) => sum + score[what], 0);

/** A rank as a percentage of all ranked players, by which awards are given. */
export const shareOf = (rank: number, count: number): number => Math.ceil((100 * rank) / count);

/** The scores of one boss, in all difficulties. */
export const scoresOf = (scores: readonly Score[], type: number): (Score & { difficulty: number })[] =>
  scores.flatMap((score) => {
    const row = Table.get('activityChallengeConfig', score.id);
    return row?.type === type ? [{ ...score, difficulty: row.difficulty }] : [];
  });

/** The points against a boss in one difficulty. If there are several scores for it, the last one counts. */
export const gradeOf = (scores: readonly Score[], { id }: BossRow): number =>
  scores.findLast((score) => score.id === id)?.grade ?? 0;

/** The scores after a fight. Its damage and points are kept only if they are higher than before. */
export function withScore(hurtMap: readonly MapStringInfo[], { id, hurtVal, grade }: Score): MapStringInfo[] {
  const before = readScores(hurtMap).findLast((score) => score.id === id);
  const best = `${Math.max(hurtVal, before?.hurtVal ?? 0)}:${Math.max(grade, before?.grade ?? 0)}`;
  return [...hurtMap.filter(({ key }) => Number(key) !== id), { key: String(id), value: best }];
}

interface GradeChange {
  gradeIsAdd: boolean;
  oldGrage: number;
  newOldGrade: number;
}
/**
 * The sum of the points against a boss before and after a fight. `oldDifficulty` and `difficulty` limit which
 * difficulties count before and after, and `backIntegral` are the points that the fight has added.
 */
export function getAllGradeIsAdd(
  scores: readonly { difficulty: number; grade: number }[],
  oldDifficulty: number,
  difficulty: number,
  backIntegral = 0,
): GradeChange {
  const sumWhere = (counts: (difficulty: number) => boolean) =>
    scores.reduce((sum, it) => sum + (counts(it.difficulty) ? it.grade : 0), 0);
  const oldGrage = sumWhere((it) => it < oldDifficulty);
  const newOldGrade = sumWhere((it) => it <= difficulty) + backIntegral;
  return { gradeIsAdd: newOldGrade > oldGrage, oldGrage, newOldGrade };
}
