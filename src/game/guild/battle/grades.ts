/** The grades that guilds reach in the guild battle, from the points they have gathered. */
import type { Row } from '../../../schema/types.ts';

type Grade = Readonly<Row<'factionGradingLvConfig'>>;
type FeatsAward = Readonly<Row<'factionAwardConfig'>>;

/** A tier of several grades, with what its guilds' members win for their feats. */
export interface Tier {
  lv: number;
  name: string;
  data: FeatsAward[];
}

/** How far a guild is on the way to its next grade. */
export interface GradeProgress {
  /** Width of the bar. */
  wid: number;
  exp: string;
  /** The name and the award of the next grade, or at the top of the present one. */
  name: string;
  award: string;
  /** The pictures of the present grade. */
  image: string;
  icon: string;
  isMax: boolean;
}

/** Width of the full bar. */
export const BAR_WIDTH = 324;

/** The highest grade that the points reach. `grades` begins with the lowest. */
export const gradeAt = (grades: readonly Grade[], integral: number): Grade | undefined =>
  grades.findLast(({ exp }) => exp <= integral);

/** The name of a grade's tier, which is the grade's without its number. */
function tierName(gradeName: string): string {
  const digit = [...'12345678'].find((it) => gradeName.includes(it));
  return digit ? gradeName.slice(0, gradeName.indexOf(digit)) : gradeName;
}

export function tiersOf(grades: readonly Grade[], awards: readonly FeatsAward[]): Tier[] {
  const lowest = grades.filter(({ lv }, i) => grades.findIndex((it) => it.lv === lv) === i);
  return lowest.map(({ lv, name }) => ({
    lv,
    name: tierName(name),
    data: awards.filter(({ gradingType }) => gradingType === lv),
  }));
}

export function progressAt(grades: readonly Grade[], integral: number): GradeProgress {
  const grade = gradeAt(grades, integral);
  if (!grade) return { wid: BAR_WIDTH, exp: '0/0', name: '', image: '', award: '', icon: '', isMax: false };
  const stepAt = (danLv: number) => grades.find((it) => it.danLv === danLv);
  const next = stepAt(grade.danLv + 1);
  const { image, icon } = grade;
  if (!next) {
    const span = grade.exp - (stepAt(grade.danLv - 1)?.exp ?? 0);
    const { name, awardFirst: award } = grade;
    return { wid: BAR_WIDTH, exp: `${span}/${span}`, name, image, icon, award, isMax: true };
  }
  const [gained, span] = [integral - grade.exp, next.exp - grade.exp];
  const wid = Math.min((BAR_WIDTH / span) * gained, BAR_WIDTH);
  const { name, awardFirst: award } = next;
  return { wid, exp: `${gained}/${span}`, name, image, icon, award, isMax: false };
}
