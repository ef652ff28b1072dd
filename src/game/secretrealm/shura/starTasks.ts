/** The tasks that earn the stars of the shura battlefield. Only the server decides whether a fight has met them. */
import { ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import type { Candidates } from '../../lineup/draft/oneKey.ts';
import type { LineupHero } from '../../lineup/draft/team.ts';
import { levelRow } from './levels.ts';

export type StarTask = Readonly<Row<'shuraStarTaskConfig'>>;

interface Sorted {
  getRace(): number;
  getClasses(): number;
}

/** A task that asks for at least or at most `bound` heroes of a race, a class or both. */
interface Demand {
  race?: number | undefined;
  kind?: number | undefined;
  bound: number;
  isLeast: boolean;
}

const TEAM = 5;

/** What a task asks of the line-up; undefined if it asks for something else, such as a quick victory. */
export function demandOf({ type, conditionNum }: Pick<StarTask, 'type' | 'conditionNum'>): Demand | undefined {
  const [first = 0, second = 0, third = 0] = ParseData1(conditionNum, ':');
  const isLeast = type % 2 === 0;
  if (type === 2 || type === 3) return { race: first, bound: second, isLeast };
  if (type === 4 || type === 5) return { kind: first, bound: second, isLeast };
  if (type === 6 || type === 7) return { race: first, kind: second, bound: third, isLeast };
  return undefined;
}

const counts = (hero: Sorted, { race, kind }: Demand): boolean =>
  (race === undefined || hero.getRace() === race) && (kind === undefined || hero.getClasses() === kind);
export const countFor = (heroes: readonly Sorted[], demand: Demand): number =>
  heroes.filter((hero) => counts(hero, demand)).length;

export function isTask(heroes: readonly Sorted[], task: Pick<StarTask, 'type' | 'conditionNum'>): boolean {
  const demand = demandOf(task);
  if (!demand) return false;
  const count = countFor(heroes, demand);
  return demand.isLeast ? count >= demand.bound : count <= demand.bound;
}

/** The three star tasks of a level. Ours: the row's `starAward` lists their ids. */
export const tasksOfLevel = (level: number): StarTask[] =>
  ParseData1(levelRow(level)?.starAward).flatMap(
    (conditionId) => Table.find('shuraStarTaskConfig', 'conditionId', conditionId) ?? [],
  );

/** Picks the strongest five heroes who meet the tasks that a line-up can meet. `heroes` begins with the strongest. */
export function getFiveHero<H extends LineupHero>(
  heroes: readonly H[],
  isSupport: boolean,
  tasks: readonly Pick<StarTask, 'type' | 'conditionNum'>[],
): Candidates<H> {
  const demands = tasks.flatMap((task) => demandOf(task) ?? []);
  const [least, most] = [demands.filter(({ isLeast }) => isLeast), demands.filter(({ isLeast }) => !isLeast)];
  const taken: H[] = [];
  const isAllowed = (hero: H): boolean =>
    !taken.includes(hero) && most.every((demand) => !counts(hero, demand) || countFor(taken, demand) < demand.bound);

  for (const demand of least) {
    for (const hero of heroes) {
      if (taken.length === TEAM || countFor(taken, demand) >= demand.bound) break;
      if (counts(hero, demand) && isAllowed(hero)) taken.push(hero);
    }
  }
  for (const hero of heroes) if (taken.length < TEAM && isAllowed(hero)) taken.push(hero);
  return { heroArr: taken, hero: isSupport ? heroes.find(isAllowed) : undefined };
}
