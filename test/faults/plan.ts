/** Entering the game is what takes time, so a request that many tests make is troubled in only one of them. */
import type { Outcome } from './Trial.ts';

/** The first request of a command in a test. */
export interface Sighting {
  command: number;
  /** The call of a service that made it, and whether a timer or a reply made that call. */
  sender: string;
  /** So many frames into the test. */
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

/** Each command once for each of its senders, in the test that gets there soonest. */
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
