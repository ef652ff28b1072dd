import { ParseData1 } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';

/** `probability` is in hundredths of a percent, the odds are in hundred-thousandths of one: see `PERCENT`. */
const ODDS = 1000;

/** What a random award may bring: a group of `crossBossAwardConfig`, ready for `showOdds`. */
export const awardGroup = (type: number): { award: string; num: number }[] =>
  Table.findArrByObj('crossBossAwardConfig', { type }).map(({ award, probability }) => ({
    award,
    num: probability * ODDS,
  }));

/** All that several groups may bring, such as "3#7", as one award. */
export const awardOfGroups = (groups: string): string =>
  ParseData1(groups)
    .flatMap((type) => Table.findArrByObj('crossBossAwardConfig', { type }))
    .map(({ award }) => award)
    .join('#');
