/** The grades of the throne war, which other contests show too. */
import type { Pictures, Rows } from '../../area.ts';

/**
 * Derives each grade's id, threshold, awards and icon from its place in one ordered list, so
 * reordering the entries changes what a grade costs and pays.
 */
const GRADES = [
  ['青铜', 'medal:wood'],
  ['白银', 'checked-shield:steel'],
  ['黄金', 'medal:gold'],
  ['铂金', 'checked-shield:blue'],
  ['钻石', 'medal:jade'],
  ['王座', 'crown:gold'],
] as const;
const STEP = 300;

const iconOf = (i: number): string => `WangZuoWar/grade${i + 1}.png`;

/**
 * The third grade (i = 2) gets id 3, nextId 4 and needs 600 points. The last has nextId 0, and the
 * first has no grading award.
 */
export const rows: Rows = {
  throneGradingConfig: GRADES.map(([name], i) => ({
    id: i + 1,
    name,
    nextId: i + 1 < GRADES.length ? i + 2 : 0,
    integral: i * STEP,
    gradingAward: i ? `1:1:${60 * i}#2:1:${30_000 * i}` : '0',
    seasonAward: `1:1:${100 * (i + 1)}#2:1:${50_000 * (i + 1)}`,
    daysAward: `2:1:${10_000 * (i + 1)}`,
    icon: iconOf(i),
  })),
};

export const pictures: Pictures = Object.fromEntries(GRADES.map(([, sign], i) => [iconOf(i), { kind: 'sign', sign }]));
