/*
 * Looks up dungeon layers in the config table and lists the plots of a layer that hold anything.
 */
import { Table } from '../../core/Table.ts';
import { type LayerRow, mapOf, plotType } from './map.ts';

export const layerOf = (levelNum: number): LayerRow | null => Table.findByObj('palaceLatticeConfig', { levelNum });

/**
 * The leading 0 keeps an empty table from giving -Infinity.
 */
export const getMaxLayer = (): number => Math.max(0, ...Table.getAll('palaceLatticeConfig').map((row) => row.levelNum));

export function plotsWithContent(levelNum: number): number[] {
  const row = layerOf(levelNum);
  const plots = row ? mapOf(row, []) : [];
  return plots.filter(({ type }) => type !== plotType.nothing).map(({ plot }) => plot);
}
