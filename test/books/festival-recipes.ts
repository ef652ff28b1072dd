/*
 * Reports the first running recipe event as five lists, the first four in ascending order so that
 * the order of arrival doesn't matter.
 */
import { idsIn } from '../../src/core/parse.ts';
import { getInstance2 } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

/**
 * Sorts a copy, which leaves the service's own array alone, and compares as numbers, so 9 comes
 * before 10.
 */
const inOrder = (ids: readonly number[]): number[] => ids.toSorted((one, other) => one - other);

export const books: ClientBooks = {
  recipes() {
    const service = getInstance2('FourFoodService');
    const [run] = service.runningIds();
    if (!run) return [];
    const { awardMap, giveNum, recordMap, beGiveNum } = service.stateOf(run) ?? {};
    return [
      inOrder(service.getStudyArr(run)),
      inOrder((awardMap ?? []).flatMap(({ value }) => idsIn(value))),
      inOrder(idsIn(giveNum)),
      inOrder((recordMap ?? []).map(({ key }) => Number(key))),
      [beGiveNum ?? 0],
    ];
  },
};
