import { ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import { type Feature, lockOf } from '../../city/OpenService.ts';
import type { LevelRow } from '../../player/UserLvConfig.ts';

/** The feature that the level's row names; else the next that players are told of, from this level on. */
export function featureToShow({ lv, open }: LevelRow): Feature | undefined {
  const features = Table.getAll('systemOpenConfig');
  const [named] = ParseData1(open);
  const ahead = features.filter((it) => it.isShow === 1 && it.lv >= lv).sort((a, b) => a.lv - b.lv);
  return (named ? features.find(({ type }) => type === named) : undefined) ?? ahead[0];
}

/** The level has opened the feature that it shows: no day or checkpoint is still to come. */
export function opensFeature(row: LevelRow): boolean {
  const feature = featureToShow(row);
  return feature !== undefined && feature.lv <= row.lv && !lockOf(feature);
}
