/** Rows and pictures that contests have in common. */
import type { Pictures } from '../../area.ts';

/** One task for each of `needs`, which replaces `{0}` in its name. */
type Task = readonly [name: string, counted: number, needs: readonly number[]];

interface TaskKind {
  firstId: number;
  type: number;
  /** The id of the currency that the contest's own shop takes. */
  currency?: number;
}

/** The rows of the tasks for players who bet. */
export const contestTasks = ({ firstId, type, currency }: TaskKind, tasks: readonly Task[]) =>
  tasks.flatMap(([name, taskCondition, needs], kind) =>
    needs.map((need, i) => ({
      id: firstId + 10 * kind + i,
      type,
      name: name.replace('{0}', String(need)),
      taskCondition,
      conditionNum: `0:${need}`,
      award: `1:1:${20 * (i + 1)}#2:1:${10_000 * (i + 1)}${currency ? `#${currency}:1:${20 * (i + 1)}` : ''}`,
      skip: 0,
      nextId: 0,
    })),
  );

/** The tabs of a window, each open and closed: "Arena/arena_tab1_0.png" and so on for the path "Arena/arena_tab". */
export const tabPictures = (path: string, tabs: readonly (readonly [word: string, sign: string])[]): Pictures =>
  Object.fromEntries(
    tabs.flatMap(([word, sign], i) => [0, 1].map((state) => [`${path}${i + 1}_${state}.png`, { word, sign }])),
  );
