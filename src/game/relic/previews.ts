/** What a relic will be after a step, and what a kind of relic can become. */
import { getInstance } from '../../core/registry.ts';
import { Tools } from '../../ui/Tools.ts';
import { type MainAttributes, mainKeys } from '../hero/power/attributes.ts';
import type { ArtifactInfo } from './ArtifactInfo.ts';
import { type AttributeTexts, forEachAttribute, gainTexts, sumOf } from './attributes.ts';
import {
  type ClassRow,
  classesOf,
  type LevelRow,
  levelsOf,
  type RelicRow,
  type SkillRow,
  type StarRow,
  skillRowOf,
  starSkillsOf,
  starsOf,
} from './tables.ts';

export const getAttAddData1 = (relic: ArtifactInfo, level: LevelRow | null): AttributeTexts =>
  gainTexts(relic.withTalents, relic.withTalentsAt({ level }));
export const getAttAddData2 = (relic: ArtifactInfo, star: StarRow | null): AttributeTexts =>
  gainTexts(relic.withTalents, relic.withTalentsAt({ star }));
export const getAttAddData3 = (relic: ArtifactInfo, stage: ClassRow | null): AttributeTexts =>
  gainTexts(relic.withTalents, relic.withTalentsAt({ stage }));

/** A kind of relic with so many stars, at its top level and class or at the first ones. */
export function getMaxAttData(row: RelicRow, starLv: number, isMax = true): MainAttributes & { power: string } {
  const [levels, classes] = [levelsOf(row.quality), classesOf(row.quality)];
  const steps = isMax ? [levels.top, classes.top] : [levels.at(0), classes.at(0)];
  const values = sumOf(row, starsOf(row.quality).at(starLv), ...steps) ?? forEachAttribute(() => 0);
  const { coefficient } = getInstance('PowerUtil');
  const power = mainKeys.reduce((sum, key) => sum + values[key] * (coefficient[key] ?? 0), 0);
  return { ...values, power: Tools.digitalConversion(power) };
}

/** The skill that a kind of relic has at its highest star, or its first one. */
export function getMaxSkillData(row: RelicRow, isMax = true): SkillRow | null {
  const skills = starSkillsOf(row);
  return skillRowOf((isMax ? skills.sort((a, b) => b.star - a.star) : skills)[0]);
}

export const getSkillData = (row: RelicRow | null, step: StarRow | null): SkillRow | null =>
  skillRowOf(starSkillsOf(row).find(({ star }) => star === step?.lv));
