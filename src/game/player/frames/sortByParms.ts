/**
 * Sorts records in place by a number that each has under the field: 1 up, 2 down. It compares every place with every
 * other one, so equal records come out in an order of their own, which lists rely on.
 */
export function sortByParms<T extends object>(list: T[] = [], field = 'id', order = 1): T[] | undefined {
  if (!list.length) {
    console.log('sortByParms: nothing to sort');
    return undefined;
  }
  const valueAt = (index: number) => (list[index] as Record<string, unknown>)[field || 'id'];
  for (let i = 0; i < list.length && (order === 1 || order === 2); i++) {
    for (let j = 0; j < list.length; j++) {
      if (valueAt(i) === undefined) {
        console.log(`sortByParms: a record has no "${field}"`);
        return undefined;
      }
      const [one, other] = [Number(valueAt(i)), Number(valueAt(j))];
      if (order === 1 ? one < other : one > other) [list[i], list[j]] = [list[j]!, list[i]!];
    }
  }
  return list;
}
