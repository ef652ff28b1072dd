/** The design tables of mounts. */
import { fromTables } from '../../../core/fromTables.ts';
import { idsIn, ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { rowChain, unlockedAt } from '../../common/rowChain.ts';

export type MountRow = Readonly<Row<'mountConfig'>>;
export type BloodRow = Readonly<Row<'mountBloodConfig'>>;
export type FormRow = Readonly<Row<'mountHxConfig'>>;
export type SkinRow = Readonly<Row<'mountSkinConfig'>>;

export const MOUNT_FEATURE = 10;
/** The skip id that leads to the summon of mounts. */
export const TO_MOUNT_SUMMON = 2701;
export const FIRST_STAGE = 1;
/** The three types that are levelled inside a transformation stage. */
export const hxTypes = [1, 2, 3] as const;

export const levelsOf = fromTables((quality: number) => rowChain('mountLvConfig', { quality }));
export const starsOf = fromTables((mountId: number) => rowChain('mountStarConfig', { mountId }));
export const bloodLevelsOf = fromTables((bloodId: number) => rowChain('mountBloodLvConfig', { bloodId }));
export const hxLevelsOf = (mountId: number, type: number) => rowChain('mountHxLvConfig', { mountId, type });

export const formsOf = (mountId: number): readonly FormRow[] => Table.findArrByObj('mountHxConfig', { mountId });
export const formOf = (mountId: number, stage: number): FormRow | undefined =>
  formsOf(mountId).find(({ hxId }) => hxId === stage);

/** The ids of a list in which "0" stands for none. */
export const idsOf = (list: string | undefined): number[] => idsIn(list).filter(Boolean);

/** The level of an id in a text like "id:level#id:level". The last pair with the id counts. */
export const levelIn = (pairs: string | undefined, id: number): number | undefined =>
  ParseData(pairs).findLast(([it]) => it === id)?.[1];

/** The skill that a mount has at a star: that of the last entry of `starSkill` which the star reaches. */
export const skillAt = (row: MountRow | null, star: number): Readonly<Row<'skillConfig'>> | null =>
  Table.get('skillConfig', unlockedAt(row?.starSkill, star).at(-1) ?? 0);

/** The five levels of a transformation type that the screen shows. */
export function getGroups(lv: number, mountId: number, type: number): { lv1: number; lv2: number } {
  if (hxLevelsOf(mountId, type).top?.lv === lv) return { lv1: lv - 5, lv2: lv };
  const passed = lv - (lv % 5);
  return { lv1: passed + 1, lv2: passed + 5 };
}
