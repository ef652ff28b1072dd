/** Plans which test tries which requests. As entering the game takes long, each request is tried in only one test. */
import type { Outcome } from './Trial.ts';

/** The first request of a command in a test. */
export interface Sighting {
  command: number;
  /** The call of a service that made it, and whether a timer or a reply made that call. */
  sender: string;
  /** How many frames the test had played by then. */
  frame: number;
}

/** The commands to trouble, by the id of the test. */
export type Plan = Record<string, number[]>;

declare module 'vitest' {
  interface TaskMeta {
    sightings?: Sighting[];
    outcomes?: Outcome[];
  }
  interface ProvidedContext {
    plan?: Plan;
  }
}

/** Plans each command once for each method that sends it, in the test that gets there soonest. */
export function planOf(sightings: readonly (Sighting & { testId: string })[]): Plan {
  const plan: Plan = {};
  const planned = new Set<string>();
  const soonestFirst = sightings.toSorted((a, b) => a.frame - b.frame || a.testId.localeCompare(b.testId));
  for (const { command, sender, testId } of soonestFirst) {
    const request = `${command} ${sender}`;
    if (!planned.has(request)) plan[testId] = [...(plan[testId] ?? []), command];
    planned.add(request);
  }
  return plan;
}
