import { sayClosed } from '../../city/places.ts';

/**
 * Where the numbers lead that tables have in their columns `skip` and `skipId`.
 * Ours: those of all calls of `addWay`, except 6, 15, 22, 31, 50 and 126.
 */
const ways = new Map<number, () => void>();

/** For the `start.ts` of the area that the number leads to: `addWay(4, () => goTo('tower'))`. */
export function addWay(skipId: number, open: () => void): void {
  if (ways.has(skipId)) throw new Error(`Skip id ${skipId} leads somewhere already: search for "addWay(${skipId},"`);
  ways.set(skipId, open);
}

export const followWay = (skipId: number): void => (ways.get(skipId) ?? sayClosed)();
