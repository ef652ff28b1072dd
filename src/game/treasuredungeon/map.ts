/**
 * The rules of the dungeon's map. A layer has 5 x 5 plots: a boss in the middle, and round him four zones with a guard
 * each. The plots of a zone show once its guard is beaten, and the boss can be challenged once all four guards are.
 */
import { ParseData } from '../../core/parse.ts';
import type { Row } from '../../schema/types.ts';

/** What lies on a plot, as the server numbers it. */
export const plotType = {
  nothing: 0,
  guard: 1,
  chest: 2,
  turntable: 3,
  buff: 4,
  drug: 5,
  rune: 6,
  boss: 7,
  merchant: 8,
} as const;
export type PlotType = (typeof plotType)[keyof typeof plotType];

export type LayerRow = Readonly<Row<'palaceLatticeConfig'>>;

export interface Plot {
  /** 1 to 25, row by row. */
  plot: number;
  levelNum: number;
  type: PlotType;
  /** What stands there: a team of guards, a chest, a talent and so on. 0: nothing. */
  id: number;
  zone: number;
  /** 1 once the player has taken or beaten what was there; also 1 on an empty plot. */
  stage: 0 | 1;
  isShow: boolean;
  /** A guard or boss who can be challenged. */
  isFight: boolean;
}

export const COLUMNS = 5;
const PLOTS = COLUMNS * COLUMNS;
export const BOSS_PLOT = 13;

/** The zone of each guard, by his plot. */
const guardZones: Readonly<Record<number, number>> = { 7: 2, 9: 3, 17: 1, 19: 4 };
const zones: readonly (readonly number[])[] = [
  [16, 17, 18, 21, 22, 23],
  [1, 2, 6, 7, 11, 12],
  [3, 4, 5, 8, 9, 10],
  [14, 15, 19, 20, 24, 25],
  [BOSS_PLOT],
];
const getZone = (plot: number): number => zones.findIndex((it) => it.includes(plot)) + 1;

/** The zones whose guards are among the plots done, in the order of the guards' plots. */
export const getOpenZone = (done: readonly number[]): number[] =>
  Object.entries(guardZones).flatMap(([plot, zone]) => (done.includes(Number(plot)) ? zone : []));

const columns = [
  ['npc', plotType.guard],
  ['box', plotType.chest],
  ['turntable', plotType.turntable],
  ['buff', plotType.buff],
  ['drug', plotType.drug],
  ['runes', plotType.rune],
  ['store', plotType.merchant],
] as const;

function contentOf(row: LayerRow): Map<number, { type: PlotType; id: number }> {
  const content = new Map<number, { type: PlotType; id: number }>();
  for (const [column, type] of columns) {
    for (const [id = 0, plot = 0] of ParseData(row[column])) {
      if (plot) content.set(plot, { id, type: plot === BOSS_PLOT ? plotType.boss : type });
    }
  }
  return content;
}

/** All 25 plots of a layer as they are when the player is done with some of them. */
export function mapOf(row: LayerRow, done: readonly number[]): Plot[] {
  const content = contentOf(row);
  const open = getOpenZone(done);
  const guards = [...content.values()].filter(({ type }) => type === plotType.guard).length;
  return Array.from({ length: PLOTS }, (_, i) => {
    const plot = i + 1;
    const { type, id } = content.get(plot) ?? { type: plotType.nothing, id: 0 };
    const zone = getZone(plot);
    const isDone = type === plotType.nothing || done.includes(plot);
    const isGuard = type === plotType.guard;
    const isBoss = type === plotType.boss;
    return {
      plot,
      levelNum: row.levelNum,
      type,
      id,
      zone,
      stage: isDone ? 1 : 0,
      // A beaten boss's plot stays in sight, because it is the gate to the next layer.
      isShow: isBoss || (!isDone && (isGuard || open.includes(zone))),
      isFight: !isDone && (isGuard || (isBoss && open.length >= guards)),
    };
  });
}

const isFind = ({ type }: Plot): boolean => type >= plotType.chest && type <= plotType.rune;
const isPickUp = ({ type }: Plot): boolean => type >= plotType.buff && type <= plotType.rune;
const isWaiting = ({ stage, isShow }: Plot): boolean => stage === 0 && isShow;

/** Chests, turntables, buffs, elixirs and runes that the player could take. */
export const findsOn = (map: readonly Plot[]): Plot[] => map.filter((plot) => isWaiting(plot) && isFind(plot));
/** Those of the plots with buffs, elixirs and runes, which the player picks up and keeps. */
export const pickUpsAmong = (plots: readonly Plot[]): Plot[] => plots.filter(isPickUp);
export const merchantsOn = (map: readonly Plot[]): Plot[] =>
  map.filter((plot) => isWaiting(plot) && plot.type === plotType.merchant);

/** Guards and bosses beaten, on all layers together. */
export const getShouWeiNum = (done: Iterable<readonly number[]>): number =>
  [...done].flat().filter((plot) => plot in guardZones || plot === BOSS_PLOT).length;
