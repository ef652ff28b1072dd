/** What the design tables say of checkpoints and chapters. */
import { ParseData, ParseData1 } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

export type Checkpoint = Readonly<Row<'checkpointConfig'>>;

/** The `type` of a checkpoint. */
export const checkpointKind = { fight: 1, quiz: 2, chest: 3 } as const;

/** Stands for the next checkpoint when there is none. */
export const ALL_CLEARED = -1;
export const IN_CHAPTER = 10;

const MAP_COLUMNS = 8;

export type MapCell = readonly [column: number, row: number];

export const chapterOf = ({ chapter }: Checkpoint): number => ParseData1(chapter, ':')[0] ?? 0;
export const placeOf = ({ chapter }: Checkpoint): number => ParseData1(chapter, ':')[1] ?? 0;

/** The last fight of a chapter. */
export const isBoss = (row: Checkpoint): boolean => row.type === checkpointKind.fight && placeOf(row) === IN_CHAPTER;

export const checkpointsOf = (chapter: number): Checkpoint[] =>
  Table.getAll('checkpointConfig').filter((row) => chapterOf(row) === chapter);

export const lastCheckpoint = (): Checkpoint | null =>
  Table.getAll('checkpointConfig').find(({ nextId }) => nextId === -1) ?? null;

export const questionOf = ({ npc }: Checkpoint): Readonly<Row<'checkpointQuestionConfig'>> | null =>
  Table.get('checkpointQuestionConfig', Number.parseInt(npc, 10));

/** Where a chapter's checkpoints lie on its map, in their order. */
export function chapterMap(chapter: number): MapCell[] {
  const pairs = ParseData(Table.find('checkpointMapConfig', 'chapter', chapter)?.map);
  return checkpointsOf(chapter).flatMap((row) =>
    pairs
      .filter(([place]) => place === placeOf(row))
      .map(([, cell = 1]): MapCell => [(cell - 1) % MAP_COLUMNS, Math.floor((cell - 1) / MAP_COLUMNS)]),
  );
}
