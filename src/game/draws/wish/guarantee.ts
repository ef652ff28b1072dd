/** After how many draws the wished hero is certain, and which hero the page shows. Settings list "value:version". */

type Pairs = readonly (readonly number[])[];

/** Runs whose version a setting doesn't name take the value for this version. */
const FALLBACK = 2;
export const USUAL_CYCLE = 45;

/** The number of draws in which the wished hero comes at least once; undefined if the setting doesn't tell. */
export function cycleOf(pairs: Pairs, version: number): number | undefined {
  const usable = pairs.filter(([count = 0, of = 0]) => count > 0 && of > 0);
  const lastOf = (wanted: number) => usable.findLast(([, of]) => of === wanted)?.[0];
  return lastOf(version) ?? lastOf(FALLBACK);
}

/** After how many more draws the wished hero is certain. With the last one of a cycle, the next cycle begins. */
export const drawsLeft = (drawn: number, cycle: number): number => cycle - (drawn % cycle);

/** The hero that a setting names for a version, or else for `FALLBACK`. `find` looks him up. */
export function shownOf<Hero>(pairs: Pairs, version: number, find: (heroId: number) => Hero | undefined) {
  for (const wanted of [version, FALLBACK]) {
    const heroId = pairs.find(([, of]) => of === wanted)?.[0];
    const hero = heroId ? find(heroId) : undefined;
    if (hero) return hero;
  }
  return undefined;
}
