import { isGiven, ParseData, ParseData1 } from '../../../core/parse.ts';
import type { Row } from '../../../schema/types.ts';
import { type Attribute, allA } from './FightNpcInfo.ts';
import type { BuffRecord, Logic, MainBuff, Skill } from './vocabulary.ts';

export type FightTable =
  | 'skillConfig'
  | 'skillLogicConfig'
  | 'buffConfig'
  | 'skillBuffConfig'
  | 'skillSummonConfig'
  | 'heroConfig'
  | 'heroSkinConfig';

/** The design tables, from wherever they are kept. */
export interface FightTables {
  /** Null for the id 0, and for a row that is missing. */
  get<Name extends FightTable>(name: Name, id: number): Readonly<Row<Name>> | null;
  skillAt(skillId: number, lv: number): Skill | null;
}

/** The text columns of a logic, read. */
export interface LogicLists {
  /** Strength of each segment in percent; at least one. */
  harm: readonly number[];
  /** Alternatives, of which one is drawn. */
  mainBuffs: readonly (readonly MainBuff[])[];
  /** Kind, parameter and count; empty without a condition. */
  condition: readonly number[];
  /** Pairs of buff record and count. */
  costBuff: readonly (readonly number[])[];
}

/** The text and attribute columns of a buff record, read. */
export interface BuffLists {
  disperseNum: readonly number[];
  attributes: readonly (readonly [Attribute, number])[];
}

export const numbersIn = (text: string, separator = '#'): number[] =>
  isGiven(text) ? ParseData1(text, separator) : [];
export const groupsIn = (text: string): number[][] => (isGiven(text) ? ParseData(text) : []);

function remembered<Key, Value>(work: (key: Key) => Value): (key: Key) => Value {
  const known = new Map<Key, Value>();
  return (key) => {
    let value = known.get(key);
    if (value === undefined) {
      value = work(key);
      known.set(key, value);
    }
    return value;
  };
}

/** The design tables with their texts read once. Any number of fights may share one. Missing rows are left out. */
export class Rulebook {
  readonly tables: FightTables;

  constructor(tables: FightTables) {
    this.tables = tables;
  }

  rows<Name extends FightTable>(name: Name, ids: readonly number[]): Readonly<Row<Name>>[] {
    return ids.map((id) => this.tables.get(name, id)).filter((row) => row !== null);
  }

  /** The skills of a list whose elements are row ids or family:level pairs. */
  readonly skillsIn = remembered((text: string): readonly Skill[] =>
    groupsIn(text)
      .map(([id = 0, lv]) => (lv === undefined ? this.tables.get('skillConfig', id) : this.tables.skillAt(id, lv)))
      .filter((skill) => skill !== null),
  );

  /** The logics of a skill's `skillLogic` in the order of that text; one that is listed twice comes twice. */
  readonly getArrBySkillLogic = remembered((text: string): readonly Logic[] =>
    this.rows('skillLogicConfig', numbersIn(text)),
  );

  readonly recordsOf = remembered((mainBuff: MainBuff): readonly BuffRecord[] =>
    this.rows('skillBuffConfig', numbersIn(mainBuff.buffId)),
  );

  readonly listsOf = remembered(
    (logic: Logic): LogicLists => ({
      harm: isGiven(logic.harm) ? numbersIn(logic.harm) : [0],
      mainBuffs: groupsIn(logic.buffId).map((ids) => this.rows('buffConfig', ids)),
      condition: numbersIn(logic.scopeCondition, ':'),
      costBuff: groupsIn(logic.costBuff),
    }),
  );

  readonly listsOfBuff = remembered(
    (record: BuffRecord): BuffLists => ({
      disperseNum: record.disperseNum.split(':').map(Number),
      attributes: allA.filter((key) => record[key] !== 0).map((key) => [key, record[key]]),
    }),
  );
}
