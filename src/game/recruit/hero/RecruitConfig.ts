import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import { HeroConfig, type HeroRow } from '../../hero/HeroConfig.ts';
import { type ItemOdds, shownOdds, sumOf } from '../draw/odds.ts';

const weightColumns = {
  1: 'recruitShow',
  2: 'friendRecruitShow',
  3: 'advancedRecruitShow',
  4: 'integralRecruit',
} as const;
const hasPool = (kind: number): kind is keyof typeof weightColumns => kind in weightColumns;

/** Each of these qualities has a line with its odds in the pool. The first line includes all higher ones. */
export const LINE_QUALITIES = [4, 3, 2] as const;

const heroOf = ({ award }: ItemOdds): HeroRow | null => HeroConfig.getByHeroId(ParseData(award)[0]?.[0] ?? 0);

/** The published pools of the hero recruit. */
export const RecruitConfig = {
  getShowArr: (kind: number): ItemOdds[] =>
    hasPool(kind) ? shownOdds(Table.getAll('heroRecruitConfig'), (row) => row[weightColumns[kind]]) : [],

  getRaceShowArr: (typeRace: number): ItemOdds[] =>
    shownOdds(Table.findArrByObj('heroRecruitRaceConfig', { typeRace }), (row) => row.recruitShow),

  /** The weight of each of `LINE_QUALITIES` in a pool. */
  getShowNum(pool: readonly ItemOdds[]): number[] {
    const lineOf = (odds: ItemOdds): number => Math.min(heroOf(odds)?.quality ?? 0, LINE_QUALITIES[0]);
    return LINE_QUALITIES.map((quality) => sumOf(pool.filter((odds) => lineOf(odds) === quality)));
  },

  /** The heroes of a pool, each once, the best first. */
  getHeroes: (pool: readonly ItemOdds[]): HeroRow[] =>
    [...new Set(pool.flatMap((odds) => heroOf(odds) ?? []))].sort((one, other) => other.quality - one.quality),
};
