/** Where the awards for plays stand on their bar: the first one, the distance between two, and the bar's end, in px. */
const FIRST = 37;
const STEP = 84;
const FULL = 534;

/** How far the bar is filled. `needs` are the plays that the awards take, in rising order. */
export function countBar(needs: readonly number[], plays: number): number {
  const reached = needs.findLastIndex((need) => need <= plays);
  const [last, next] = [needs[reached], needs[reached + 1]];
  if (next === undefined) return needs.length ? FULL : 0;
  if (last === undefined) return (FIRST * plays) / next;
  return FIRST + STEP * (reached + (plays - last) / (next - last));
}
