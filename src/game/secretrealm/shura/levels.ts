/** The levels of the shura battlefield: ten in each chapter, numbered through. */
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';

export type Chapter = Readonly<Row<'shuraChapterConfig'>>;
export type Level = Readonly<Row<'shuraLevelConfig'>>;

export const LEVELS = 10;

export const chapterOf = (level: number): number => Math.ceil(level / LEVELS);
export const firstOf = (chapter: number): number => (chapter - 1) * LEVELS + 1;
export const lastOf = (chapter: number): number => chapter * LEVELS;

/** A level's name, as in "2-10"; "0-10" for level 0, which stands for none. */
export const levelWords = (level: number): string => `${chapterOf(level)}-${level % LEVELS || LEVELS}`;

export const chapterRow = (chapter: number): Chapter | null => Table.find('shuraChapterConfig', 'chapter', chapter);
export const levelRow = (level: number): Level | null => Table.find('shuraLevelConfig', 'level', level);
/** Null after the last chapter. */
export function chapterAfter(chapter: number): Chapter | null {
  const next = chapterRow(chapter)?.nextChapter ?? -1;
  return next > 0 ? chapterRow(next) : null;
}
