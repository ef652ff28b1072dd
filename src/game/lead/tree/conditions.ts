/** The conditions for comprehending a method of cultivation. */
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Row } from '../../../schema/types.ts';
import { pairOf, TaskDataMsg } from '../../common/conditions.ts';
import { TO_HEROES } from '../../hero/limits.ts';
import { leadWay } from '../features.ts';

/** Two kinds of conditions that tasks don't have. Methods can have those of tasks as well. */
export const conditionKind = { realm: 201, method: 301 } as const;
export const NO_LINK = -1;

export interface Condition {
  type: number;
  intro: string;
  selfHave: number;
  selfNeed2: number;
  isGet: boolean;
  /** Where a tap leads: the id of another method, or a skip id. */
  skip_Id: number;
}

const places = new Map<number, number>([
  [conditionKind.realm, leadWay.realm],
  [TaskDataMsg.MAOXIAN_LEVEL, 1],
  [TaskDataMsg.TOWEER_LV, 4],
  [TaskDataMsg.HERO_LV, TO_HEROES],
  [TaskDataMsg.HERO_STAR, TO_HEROES],
]);

/** How far a condition is met. `a` and `b` are the two numbers in its row: for another method, its id and level. */
function countOf(type: number, a: number, b: number): { have: number; isGet: boolean } {
  if (type === conditionKind.method) {
    const other = getInstance('LeadingRoleService').getRoleArrById(a);
    return other?.isActive ? { have: other.nowLv, isGet: other.nowLv >= b } : { have: 0, isGet: false };
  }
  const realm = getInstance('LeadRealmService');
  const have = type === conditionKind.realm ? realm.getRealmLv() : realm.getNumByType(type, a, b);
  return { have, isGet: have >= b };
}

function conditionOf({ taskCondition: type, conditionNum, text }: Readonly<Row<'xinfaLimitConfig'>>): Condition {
  const [a, b] = pairOf(conditionNum);
  const { have, isGet } = countOf(type, a, b);
  const realmWords = () => `${T.LEADINGROLE_21}${Table.get('leadingRealmConfig', b)?.realmName ?? ''}${T.JIE}`;
  return {
    type,
    intro: type === conditionKind.realm ? realmWords() : text,
    selfHave: have,
    selfNeed2: b,
    isGet,
    skip_Id: type === conditionKind.method ? a : (places.get(type) ?? NO_LINK),
  };
}

export const conditionsOf = (need: string): Condition[] =>
  ParseData1(need)
    .flatMap((id) => Table.get('xinfaLimitConfig', id) ?? [])
    .map(conditionOf);
