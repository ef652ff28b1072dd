/** The dream chapters: a chain of fights for damage, which need progress in the past chapters too. */
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Row } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { LAST, pastLevel } from './past.ts';

export type DreamChapter = Readonly<Row<'dreamChapterConfig'>>;
export type WishRow = Readonly<Row<'dreamBlessConfig'>>;
export type DamageAwardRow = Readonly<Row<'dreamFinalAwardConfig'>>;

export const dreamChapter = (id: number): DreamChapter | null => (id > 0 ? Table.get('dreamChapterConfig', id) : null);
export const isLastChapter = (id: number): boolean => dreamChapter(id)?.nextChapter === LAST;

/** The chapter to clear next, or `LAST`. */
export const nextAfter = (cleared: number): number => (cleared > 0 ? (dreamChapter(cleared)?.nextChapter ?? 1) : 1);
/** The chapter of the next fight. When all are cleared, the last one is fought again, for damage. */
export const chapterToFight = (cleared: number): number => (nextAfter(cleared) === LAST ? cleared : nextAfter(cleared));

/** Why a chapter is locked, in words; "" if it is open. */
export function dreamLockOf({ id, unlockPast }: DreamChapter, cleared: number, pastCleared: number): string {
  const needed = pastLevel(unlockPast);
  if (needed && needed.id > pastCleared) return fillIn(T.MEMORY_AFTER_LEVEL, [needed.chapterId]);
  const next = nextAfter(cleared);
  if (next === LAST || id <= next) return '';
  return id === next + 1 ? T.MEMORY_AFTER_LAST_DREAM : fillIn(T.MEMORY_AFTER_DREAM, [id - 1]);
}

export const wishRow = (lv: number): WishRow | undefined => Table.findArrByObj('dreamBlessConfig', { lv })[0];
