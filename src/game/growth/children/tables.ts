/** The design tables of children. */
import { fromTables } from '../../../core/fromTables.ts';
import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { rowChain } from '../../common/rowChain.ts';

export type ChildRow = Readonly<Row<'childrenConfig'>>;
export type TalentRow = Readonly<Row<'talentConfig'>>;

export const CHILDREN_FEATURE = 45;
/** The skip id of the child summon. */
export const TO_CHILD_SUMMON = 2641;
/** By how much screens multiply a child's score: it counts once for each hero of a line-up. */
export const SHOWN_POWER = 5;

export const levelsOf = fromTables((quality: number) => rowChain('childrenLvConfig', { quality }));
export const starsOf = fromTables((quality: number) => rowChain('childrenStarConfig', { quality }));

/** A child's talents, each with the star that unlocks it. */
export const talentsOf = (row: ChildRow | null): { star: number; talent: TalentRow }[] =>
  ParseData(row?.starSkill).flatMap(([star = 0, id = 0]) => {
    const talent = Table.get('talentConfig', id);
    return talent ? [{ star, talent }] : [];
  });
