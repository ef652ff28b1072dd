import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

export type Floor = Readonly<Row<'babelConfig'>>;
export type ClearAward = Readonly<Row<'babelClearConfig'>>;

const NO_NEXT = -1;

export const isTopFloor = (floor: Floor): boolean => floor.nextId === NO_NEXT;

/** The floors of all towers. In the main tower, a floor's id is its number. */
export const BabelConfig = {
  getByIdNum: (pliesNumId: number, type: number): Floor | null => Table.findByObj('babelConfig', { pliesNumId, type }),
  getLastConfig: (type: number): Floor | null => Table.findByObj('babelConfig', { nextId: NO_NEXT, type }),
  getLastLevelNum: (type: number): number => BabelConfig.getLastConfig(type)?.pliesNumId ?? 0,
};

export const BabelClearConfig = {
  getArr: (type: number): ClearAward[] =>
    Table.findArrByObj('babelClearConfig', { type }).toSorted((a, b) => a.pliesNum - b.pliesNum),

  /** The award that the tower's screen shows: the next one, or the last if all are reached. */
  getShowConfig(type: number, cleared: number): ClearAward | undefined {
    const shown = BabelClearConfig.getArr(type).filter(({ reveal }) => reveal === 1);
    return shown.find(({ pliesNum }) => pliesNum > cleared) ?? shown.at(-1);
  },
};
