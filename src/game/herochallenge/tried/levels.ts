/** The heroes-tried chapters and their levels. */
import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';

export type ChapterRow = Readonly<Row<'heroTrialsChapterConfig'>>;
export type LevelRow = Readonly<Row<'heroTrialsConfig'>>;

/** Stands for the next level if all are passed. */
export const COMPLETE = -1;
/** By chapter, the level that is to be fought next, or `COMPLETE`. */
export type Progress = ReadonlyMap<number, number>;

/** Reads "chapter:level" pairs, joined by "#". */
export const readProgress = (text: string): Progress =>
  new Map(ParseData(text).map(([chapter = 0, level = 0]) => [chapter, level]));

export const levelsOf = (chapterId: number): readonly LevelRow[] =>
  Table.findArrByObj('heroTrialsConfig', { chapterId });
export const levelAt = (chapterId: number, chapterLevel: number): LevelRow | undefined =>
  Table.findArrByObj('heroTrialsConfig', { chapterId, chapterLevel })[0];

/** The enemy teams of a level, in the order of its fights. */
export function wavesOf({ npc, npc1, npc2 }: Pick<LevelRow, 'npc' | 'npc1' | 'npc2'>): string[] {
  const teams = [npc, npc1, npc2];
  const end = teams.findIndex((team) => !team || team === '-1');
  return end < 0 ? teams : teams.slice(0, end);
}
