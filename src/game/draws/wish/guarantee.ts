/** When the wished hero is certain, and who stands on the page. Settings have pairs of value and version. */

type Pairs = readonly (readonly number[])[];

/** Runs whose version a setting doesn't name take the values of this one. */
const FALLBACK = 2;
export const USUAL_CYCLE = 45;

/** In so many draws the wished hero comes at least once; undefined when the setting doesn't tell. */
export function cycleOf(pairs: Pairs, version: number): number | undefined {
  const usable = pairs.filter(([count = 0, of = 0]) => count > 0 && of > 0);
  const lastOf = (wanted: number) => usable.findLast(([, of]) => of === wanted)?.[0];
  return lastOf(version) ?? lastOf(FALLBACK);
}

/** Draws until he comes: the whole cycle again as soon as one is over. */
export const drawsLeft = (drawn: number, cycle: number): number => cycle - (drawn % cycle);

/** The first hero of the version whom `find` knows. */
export function shownOf<Hero>(pairs: Pairs, version: number, find: (heroId: number) => Hero | undefined) {
  for (const wanted of [version, FALLBACK]) {
    const heroId = pairs.find(([, of]) => of === wanted)?.[0];
    const hero = heroId ? find(heroId) : undefined;
    if (hero) return hero;
  }
  return undefined;
}
