/** The talents that the classes of relics bring. */
import { ParseData1 } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { type ClassRow, classesOf, type TalentRow } from './tables.ts';

/** The type of the talents that multiply a relic's attributes. */
const MULTIPLIER = 4;
const ALL_CLASSES = -1;

export interface ClassTalent {
  talentId: number;
  /** The first class that has it. */
  classLv: number;
}
export interface ClassLine {
  name: string;
  intro: string;
  introColor: string;
}

export const talentIdsOf = (row: ClassRow | null): number[] => ParseData1(row?.talent).filter(Boolean);

export const multipliersAmong = (talentIds: readonly number[]): TalentRow[] =>
  talentIds.flatMap((id) => Table.get('talentConfig', id) ?? []).filter(({ type }) => type === MULTIPLIER);

function handleTalentArr(known: ClassTalent[], row: ClassRow): ClassTalent[] {
  const added = [...new Set(talentIdsOf(row))].filter((id) => !known.some(({ talentId }) => talentId === id));
  return [...known, ...added.map((talentId) => ({ talentId, classLv: row.lv }))];
}
export const classTalentsOf = (quality: number): ClassTalent[] => classesOf(quality).rows.reduce(handleTalentArr, []);

export const classCaption = (classLv: number): string => `[${T.JINJIE}${classLv}${T.JI}]`;

/** A line for each talent, green up to the class that is reached (-1: all), and where one talent stands among them. */
export function getClassConfigArr(
  quality: number,
  talentId = 0,
  reached = 0,
): { data: ClassLine[]; nowDataIndex: number } {
  const talents = classTalentsOf(quality);
  const data = talents.flatMap(({ talentId, classLv }) => {
    const row = Table.get('talentConfig', talentId);
    const isReached = reached === ALL_CLASSES || reached >= classLv;
    return row ? { name: classCaption(classLv), intro: row.intro, introColor: isReached ? '#00ff00' : '#9e9e9e' } : [];
  });
  const place = talents.findIndex((it) => it.talentId === talentId);
  return { data, nowDataIndex: Math.max(place, 0) };
}
