/** Look-ups in the design tables of equipment. */
import { isGiven, ParseData } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

export type EquipRow = Readonly<Row<'equipConfig'>>;
export type ClassRow = Readonly<Row<'equipMagicalClassConfig'>>;
export type SuitRow = Readonly<Row<'equipSuitConfig'>>;

/** `equipType` of a row. */
export const equipKind = { ordinary: 1, divine: 2 } as const;
/** `nextId` and `nextEquipId` of the last step. */
export const TOP = -1;
/** Ids of `systemOpenConfig`. */
export const feature = { equipment: 8, compose: 14, smithing: 18, levelUp: 72 } as const;

export const EquipLvConfig = {
  /** The level that brings the next minor attribute; 0 after the last, none for a kind that never gains one. */
  getNextNewAttLv(equipId: number, lv: number): number | undefined {
    const levels = Table.findArrByObj('equipLvConfig', { equipId })[0]?.isAddition;
    if (!isGiven(levels)) return undefined;
    const [last] = ParseData(levels).find(([level = 0]) => level >= lv) ?? [];
    return last === undefined ? 0 : last + 1;
  },
};

export const EquipSuitConfig = {
  /** Every suit's id, once. */
  getAllArr: (): number[] => [...new Set(Table.getAll('equipSuitConfig').map(({ suitId }) => suitId))],
  /** The bonuses of a suit, by the number of pieces worn. */
  getSteps: (suitId: number): readonly SuitRow[] => Table.findArrByObj('equipSuitConfig', { suitId }),
  getBadge: (suitId: number): string => EquipSuitConfig.getSteps(suitId)[0]?.image ?? '',
};

export const classStepOf = (equipId: number): ClassRow | undefined =>
  Table.findArrByObj('equipMagicalClassConfig', { equipId })[0];
export const classStepTo = (nextEquipId: number): ClassRow | undefined =>
  Table.findArrByObj('equipMagicalClassConfig', { nextEquipId })[0];

/** The pieces that a class-up uses up. */
export interface Material {
  classLv: number;
  count: number;
}
/** Reads "class:count". */
export function materialOf(cost: string | undefined): Material | undefined {
  const [classLv, count] = ParseData(cost)[0] ?? [];
  return classLv === undefined || count === undefined ? undefined : { classLv, count };
}

/** The kinds of divine weapons of one class. */
export const getClassEquipArr = (classLv: number): readonly EquipRow[] =>
  Table.findArrByObj('equipConfig', { equipType: equipKind.divine, classLv });
