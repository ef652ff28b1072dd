/** The rows of enlightenment: grades of layers, and layers of eight stages. */
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Change } from '../../../game/common/attributeChange.ts';
import { asBonusRow, sumOf } from '../../../game/lead/bonuses.ts';
import type { Row } from '../../../schema/types.ts';

export type Step = Readonly<Row<'wudaoConfig'>>;

const keys = ['atk', 'hp', 'sp', 'talismanDamage', 'talismanCritiDamage', 'talismanCrit', 'talismanEffectHit'] as const;
export type WuDaoAttributes = Record<(typeof keys)[number], number>;

export const attributesOf = (row: Step | null): WuDaoAttributes => sumOf(keys, row ? [row] : []);

export const nextOf = (row: Step | null): Step | null => row && Table.get('wudaoConfig', row.nextId);
export const previousOf = (row: Step | null): Step | null => row && Table.findByObj('wudaoConfig', { nextId: row.id });

/** Whether a row is the first of a layer, so that the step to it is a breakthrough. */
export const isBreakthrough = (row: Step | null): boolean => row?.stage === -1;
/** A row's stage, from 1 to 8; 0 before the first step. */
export const stageOf = (row: Step): number => (isBreakthrough(row) ? 1 : row.stage);

/** The stages of a row's layer. */
export const getStageConfig = ({ gradeLv, classLv }: Step): Step[] =>
  Table.findArrByObj('wudaoConfig', { gradeLv, classLv }).filter(({ lv }) => lv > 0);

/** For each layer of the row's grade, whether it is full and its star lit. */
export function layerStars(row: Step): boolean[] {
  const layers = Math.max(...Table.findArrByObj('wudaoConfig', { gradeLv: row.gradeLv }).map((it) => it.classLv));
  const next = nextOf(row);
  const full = !next || isBreakthrough(next) ? row.classLv : row.classLv - 1;
  return Array.from({ length: layers }, (_, i) => i < full);
}

/** All seven attributes of a row, also those that are still 0. */
export const linesOf = (row: Step | null, next?: Step | null): Change[] =>
  keys.flatMap((key) => {
    const values = { now: row?.[key] ?? 0, next: next?.[key], unit: key.startsWith('talisman') ? '%' : '' };
    const entries = getInstance('AttributeService').getShowArrByConfig(asBonusRow({ [key]: 1 }));
    return entries.map(({ name, icon }) => ({ name, icon, ...values }));
  });
/** The attributes that rise from one row to another. */
export const getAttInfoByConfig = (row: Step | null, next: Step | null): Change[] =>
  row ? linesOf(row, next).filter((it) => (it.next ?? 0) > it.now) : [];

interface Requirement {
  progress(): number;
  hint(value: number): string;
}
const requirements: Readonly<Record<number, Requirement>> = {
  1: {
    progress: () => getInstance('AdService').getCleared(),
    hint: (id) => T.WUDAOUPLAB1 + (Table.get('checkpointConfig', id)?.name ?? ''),
  },
  2: {
    progress: () => getInstance('UserDataModel').userLv,
    hint: (lv) => T.WUDAOUPLAB2 + lv + T.JI,
  },
  3: {
    progress: () => getInstance('LeadRealmService').getRealmLv(),
    hint: (lv) => T.WUDAOUPLAB3 + (getInstance('LeadRealmService').getConfigByLv(lv)?.realmName ?? ''),
  },
};

/** What the player still has to reach for a row's `need`, in words; "" when it is met. */
export function unmetNeed(need: string): string {
  const [type = 0, value = 0] = ParseData1(need, ':');
  const requirement = requirements[type];
  return requirement && requirement.progress() < value ? requirement.hint(value) : '';
}
