/** The past chapters: a ladder of levels, of which the player's progress is the highest that he has cleared. */

import { DAY, dayNumber, startOfDay } from '../../../core/calendar.ts';
import { fromTables } from '../../../core/fromTables.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime0 } from '../../../core/timeFormats.ts';
import type { Row } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';

export type PastChapter = Readonly<Row<'pastChapterConfig'>>;
export type PastLevel = Readonly<Row<'pastLevelConfig'>>;

/** Stands for the next level or chapter if there is none. */
export const LAST = -1;
const FIRST_LEVEL = 1;
const LEVELS_IN_CHAPTER = 3;

const rowIf = <R>(id: number, find: (id: number) => R | null): R | null => (id > 0 ? find(id) : null);
export const pastLevel = (id: number): PastLevel | null => rowIf(id, (it) => Table.get('pastLevelConfig', it));
const pastChapter = (id: number): PastChapter | null => rowIf(id, (it) => Table.get('pastChapterConfig', it));

const levelsIn = fromTables((chapterId: number): readonly PastLevel[] =>
  Table.findArrByObj('pastLevelConfig', { chapterId }),
);
export const levelsOf = ({ id }: PastChapter): readonly PastLevel[] => levelsIn(id);

/** A level's number in its chapter. */
export const numberOf = ({ id }: PastLevel): number => id % LEVELS_IN_CHAPTER || LEVELS_IN_CHAPTER;

export interface PastProgress {
  /** The highest cleared level; 0 if none is. */
  cleared: number;
  /** The level to clear next, or `LAST`. */
  next: number;
  /** The chapter of the next level, or the last chapter if all levels are cleared. */
  chapter: PastChapter | null;
}

export function progressOf(cleared: number): PastProgress {
  const next = cleared > 0 ? (pastLevel(cleared)?.nextLevel ?? FIRST_LEVEL) : FIRST_LEVEL;
  return { cleared, next, chapter: pastChapter((pastLevel(next) ?? pastLevel(cleared))?.chapterId ?? 0) };
}

export const chaptersCleared = ({ next, chapter }: PastProgress): number =>
  chapter ? chapter.id - (next === LAST ? 0 : 1) : 0;
export const isChapterCleared = (chapter: PastChapter, cleared: number): boolean =>
  cleared >= (levelsOf(chapter).at(-1)?.id ?? Infinity);

/** The id of the last open chapter. The one after the current is open, too, but its levels can't be fought yet. */
function lastOpen({ next, chapter }: PastProgress): number {
  if (!chapter) return 1;
  return next === LAST || chapter.nextChapter === LAST ? chapter.id : chapter.nextChapter;
}

/** Why a chapter is locked, in words; "" if it is open. `startTime` is when the activity's run began. */
export function lockOf(
  { id, unlockTime }: PastChapter,
  progress: PastProgress,
  startTime: number,
  now: number,
): string {
  if (dayNumber(startTime, now) < unlockTime) {
    return fillIn(T.MEMORY_OPENS_ON, [alltime0(startOfDay(startTime + (unlockTime - 1) * DAY))]);
  }
  if (id <= lastOpen(progress)) return '';
  return fillIn(T.MEMORY_AFTER_CHAPTER, [id - 1, pastChapter(id - 1)?.name ?? '']);
}
