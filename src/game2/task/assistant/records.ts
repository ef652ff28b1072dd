/** The rows of `maidTaskConfig` as the assistant lists them. */
import { ParseData, ParseData3 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { totalOf } from '../../../game/common/cost.ts';
import { affairType } from '../../../game/task/assistant/affairs.ts';
import type { Row } from '../../../schema/types.ts';

export type AffairRow = Readonly<Row<'maidTaskConfig'>>;

/** One option of an affair. */
export interface AffairRecord {
  readonly config: AffairRow;
  isChose: boolean;
  /** Whether the affair is ticked for the next run. */
  isSelect: boolean;
  /** Whether the affair was done today. */
  isOK: boolean;
  award: string;
}

/** What a pair in `taskOn` requires, by its first number. Pairs with other numbers are parameters of the affair. */
const condition = { level: 1, feature: 2, vip: 3 } as const;
const OPTION_MARK = -1;

export const hasOptions = ({ chose }: AffairRow): boolean => chose !== '0';
export const optionOf = ({ chose }: AffairRow): number => Number(ParseData3(chose)[0]) || 1;
export const optionWords = ({ chose }: AffairRow): string => ParseData3(chose)[1] ?? '';
/** Whether several options of an affair can be chosen at once. */
export const isMultiChoice = (type: number): boolean => type === affairType.dailyDungeon;

/** Whether the player meets a row's `taskOn`, so that it is offered to him. */
export function isTransShow(taskOn: string): boolean {
  const user = getInstance('UserDataModel');
  return ParseData(taskOn).every(([kind, value = 0]) => {
    if (kind === condition.level) return user.userLv >= value;
    if (kind === condition.vip) return user.vip >= value;
    return kind !== condition.feature || getInstance('OpenService').isCanOpen(value, false);
  });
}

/** Makes the record of a row. `result` is what the server keeps of its affair, if that was done today. */
export function recordOf(config: AffairRow, result: string | undefined): AffairRecord {
  const record = { config, isChose: optionOf(config) === 1, isSelect: false, isOK: result !== undefined };
  if (config.type !== affairType.guildAffairs) return { ...record, award: result ?? '' };
  const doneId = ParseData(result)[0]?.[1];
  return { ...record, isChose: doneId ? doneId === config.id : record.isChose, award: '' };
}

/** What the server shall keep of a finished affair: its award, or for guild affairs the option; "" for nothing. */
export function resultOf({ award, config }: AffairRecord): string {
  if (award) return totalOf(award);
  return config.type === affairType.guildAffairs ? `${OPTION_MARK}:${config.id}` : '';
}
