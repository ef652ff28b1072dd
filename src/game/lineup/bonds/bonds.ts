/** Bonds: bonuses for a line-up whose heroes share a race, span many races, or bring certain classes. */
import { ParseData, ParseData1 } from '../../../core/parse.ts';
import type { Row } from '../../../schema/types.ts';

/** One step of a bond. */
export type BondRow = Readonly<Row<'heroRaceEffectConfig'>>;
export interface BondHero {
  getRace(): number;
  getClasses(): number;
}
export type Bonus = Pick<BondRow, 'hpPercent' | 'atkPercent' | 'defPercent' | 'spPercent'>;

/** A condition with this race asks for heroes of so many different races. */
const ANY_RACE = 0;

const isGiven = (condition: string): boolean => condition !== '' && condition !== '-1';
const isRaceRow = (row: BondRow): boolean => isGiven(row.race);
const classPairs = (row: BondRow): number[][] => ParseData(row.classes).filter((pair) => pair.length >= 2);

function getRaceTrigger(heroes: readonly BondHero[], row: BondRow): boolean {
  const [race, needed] = ParseData1(row.race, ':');
  const races = heroes.map((hero) => hero.getRace());
  const count = race === ANY_RACE ? new Set(races).size : races.filter((it) => it === race).length;
  return needed !== undefined && count > 0 && count >= needed;
}

function getClassNum(heroes: readonly BondHero[], row: BondRow): boolean {
  const pairs = classPairs(row);
  const countOf = (kind?: number) => heroes.filter((hero) => hero.getClasses() === kind).length;
  return pairs.length > 0 && pairs.every(([kind, needed = 0]) => countOf(kind) >= Math.max(1, needed));
}

/** How many heroes a step asks for. */
export const getNeedTraNum = (row: BondRow): number =>
  isRaceRow(row) ? (ParseData1(row.race, ':')[1] ?? 0) : classPairs(row).reduce((sum, [, count = 0]) => sum + count, 0);

/** The steps of each bond, in the order of the table. */
export function groupsOf(rows: readonly BondRow[]): BondRow[][] {
  const ids = new Set(rows.map((row) => row.groupId));
  return [...ids].map((id) => rows.filter((row) => row.groupId === id));
}

/** The highest step that is met by race and the highest by class. A step with both conditions can be both. */
export function getActivateConfig(steps: readonly BondRow[], heroes: readonly BondHero[]): BondRow[] {
  const active: BondRow[] = [];
  let [hasRace, hasClass] = [false, false];
  for (const row of [...steps].reverse()) {
    if (!hasRace && isRaceRow(row)) {
      hasRace = getRaceTrigger(heroes, row);
      if (!hasRace) continue;
      active.push(row);
    }
    if (!hasClass && getClassNum(heroes, row)) {
      hasClass = true;
      active.push(row);
    }
  }
  return active;
}

export function totalBonus(rows: readonly BondRow[]): Bonus {
  // In hundredths, so that 0.1 and 0.2 make 0.3.
  const sum = (key: keyof Bonus) => rows.reduce((total, row) => total + Math.round(row[key] * 100), 0) / 100;
  return {
    hpPercent: sum('hpPercent'),
    atkPercent: sum('atkPercent'),
    defPercent: sum('defPercent'),
    spPercent: sum('spPercent'),
  };
}
