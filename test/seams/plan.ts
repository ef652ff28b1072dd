/** The first round surveys the tests. From that, this plans in which test the second round troubles which requests. */

/** The first request of a command in a test that changes the server's state. */
export interface Deed {
  command: number;
  /** How many requests of the command came before it. */
  after: number;
  /** How many frames the test had played by then. */
  frame: number;
  /** The server has given something for it, and the game has shown it. */
  isRewarding: boolean;
}

export interface Survey {
  deeds: Deed[];
  /** How many windows the test has opened. */
  windows: number;
  /** The test tells the client by itself what no server has told it. */
  playsServer: boolean;
}

export type Trial = { check: 'cut' | 'late'; deed: Deed; playsServer: boolean } | { check: 'night'; area: string };
export type CheckName = 'fresh page' | 'early' | Trial['check'];

/** What one check has found, a line each. */
export interface Outcome {
  check: CheckName;
  command?: number;
  findings: string[];
}

/** By the id of the test. */
export type Plan = Record<string, Trial[]>;

declare module 'vitest' {
  interface TaskMeta {
    survey?: Survey;
    seams?: Outcome[];
  }
  interface ProvidedContext {
    trials?: Plan;
  }
}

interface Surveyed extends Survey {
  testId: string;
  /** The name of its folder; empty for tests of the frame. */
  area: string;
}

/**
 * Plans each command in the test that gets there soonest, if possible in one that doesn't play the server, and the
 * nights of an area in the test that has opened and done the most there.
 */
export function planOf(surveys: readonly Surveyed[], isWanted: (command: number) => boolean): Plan {
  const plan: Plan = {};
  const add = (testId: string, trial: Trial) => {
    plan[testId] ??= [];
    plan[testId].push(trial);
  };
  const planned = new Set<string>();
  const deeds = surveys.flatMap(({ testId, playsServer, deeds }) =>
    deeds.map((deed) => ({ testId, playsServer, deed })),
  );
  const soonestFirst = deeds.toSorted(
    (a, b) => Number(a.playsServer) - Number(b.playsServer) || a.deed.frame - b.deed.frame,
  );
  for (const { testId, playsServer, deed } of soonestFirst) {
    for (const check of deed.isRewarding ? (['cut', 'late'] as const) : (['cut'] as const)) {
      const name = `${check} ${deed.command}`;
      if (isWanted(deed.command) && !planned.has(name)) add(testId, { check, deed, playsServer });
      planned.add(name);
    }
  }
  const richestFirst = surveys.toSorted((a, b) => b.windows + b.deeds.length - a.windows - a.deeds.length);
  for (const { testId, area, playsServer } of richestFirst) {
    if (!area || playsServer || planned.has(area)) continue;
    add(testId, { check: 'night', area });
    planned.add(area);
  }
  return plan;
}
