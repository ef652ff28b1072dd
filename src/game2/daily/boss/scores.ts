/** What the player has reached against the bosses, by row of `activityChallengeConfig`. */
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

/** Scores travel as "damage:points" by row. */
export const readScores = (hurtMap: readonly MapStringInfo[]): Score[] =>
  hurtMap.map(({ key, value }) => {
    const [hurtVal = 0, grade = 0] = ParseData1(value, ':');
    return { id: Number(key), hurtVal, grade };
  });

export const sumOf = (scores: readonly Score[], what: 'hurtVal' | 'grade'): number =>
  scores.reduce((sum, score) => sum + score[what], 0);

/** Ranks win by the percentage of all who are ranked. */
export const shareOf = (rank: number, count: number): number => Math.ceil((100 * rank) / count);

/** The scores of one boss, in all difficulties. */
export const scoresOf = (scores: readonly Score[], type: number): (Score & { difficulty: number })[] =>
  scores.flatMap((score) => {
    const row = Table.get('activityChallengeConfig', score.id);
    return row?.type === type ? [{ ...score, difficulty: row.difficulty }] : [];
  });

/** Where a row has several, the last one counts. */
export const gradeOf = (scores: readonly Score[], { id }: BossRow): number =>
  scores.findLast((score) => score.id === id)?.grade ?? 0;

/** The score of a fight takes the place of a lower one. */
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
/** Points against one boss: those below a difficulty, and those up to another one with what a fight has added. */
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
