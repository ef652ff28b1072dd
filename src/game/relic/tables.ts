import { fromTables } from '../../core/fromTables.ts';
import { ParseData, ParseData1 } from '../../core/parse.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';
import { type RowChain, rowChain } from '../common/rowChain.ts';

export type RelicRow = Readonly<Row<'artifactConfig'>>;
export type LevelRow = Readonly<Row<'artifactLvConfig'>>;
export type StarRow = Readonly<Row<'artifactStarConfig'>>;
export type ClassRow = Readonly<Row<'artifactClassConfig'>>;
export type SkillRow = Readonly<Row<'skillConfig'>>;
export type TalentRow = Readonly<Row<'talentConfig'>>;

export const feature = { relics: 12, exclusiveArtifacts: 62 } as const;

/** The way from a relic's sources to their summon. */
export const TO_RELIC_SUMMON = 2501;

export const tip = {
  tooFast: 7,
  nothingToDecompose: 20,
  tooFew: 21,
  tooFewFragments: 44,
  trained: 75,
  tooLittleExp: 77,
  playerLevel: 79,
  relicLevel: 80,
  topLevel: 81,
  topStar: 90,
  enoughChosen: 91,
  levelled: 93,
  nothingToRecycle: 138,
  slotsFull: 215,
  allChosen: 216,
} as const;

export const levelsOf = fromTables((quality: number): RowChain<LevelRow> => rowChain('artifactLvConfig', { quality }));
export const starsOf = fromTables((quality: number): RowChain<StarRow> => rowChain('artifactStarConfig', { quality }));
export const classesOf = fromTables(
  (quality: number): RowChain<ClassRow> => rowChain('artifactClassConfig', { quality }),
);

export interface StarSkill {
  star: number;
  /** A row of `skillConfig`, and so a skill with its level. */
  skillId: number;
}

export const starSkillsOf = (row: RelicRow | null): StarSkill[] =>
  ParseData(row?.starSkill).flatMap(([star = 0, skillId]) => (skillId === undefined ? [] : { star, skillId }));

export const skillRowOf = (skill: StarSkill | undefined): SkillRow | null =>
  skill ? Table.get('skillConfig', skill.skillId) : null;

/** What it costs to feed a relic so much experience, besides the items. */
export const expCost = fromTables((exp: number): string => {
  const [id, type, each] = ParseData1(getInstance('GameConfigControl').getVal('artifact_lv_extra'), ':');
  return each === undefined ? '' : `${id}:${type}:${each * exp}`;
});

/** The low-grade enhancement stone. */
export const SMALL_STONE = 23;

/** The items that give a relic experience, in the order in which they are spent. Ours: the setting. */
export const materialIds = fromTables((): readonly number[] => {
  const listed = ParseData1(getInstance('GameConfigControl').getVal('artifact_lv_props')).filter(Boolean);
  return listed.length ? listed : [SMALL_STONE];
});

export const expOfItem = (propId: number): number => Number(Table.get('propsConfig', propId)?.award) || 0;
