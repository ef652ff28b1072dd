import { getInstance2 } from '../../src/core/registry.ts';
import { FESTIVAL } from '../../standin/areas/activity/ids.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  festivalStages() {
    const festival = getInstance2('ActivityDWService');
    // The page of a fair that is over still shows its tasks and stages, but the stand-in has forgotten them.
    if (!festival.runningIds().includes(FESTIVAL)) return { tasks: [], stages: [] };
    const progress = (type: 1 | 2) =>
      festival
        .getIds(type, FESTIVAL)
        .map((id) => [
          id,
          Math.min(festival.getNumById(id, type, FESTIVAL), festival.getTaskNumById(id, type, FESTIVAL)),
        ]);
    return { tasks: progress(1), stages: progress(2) };
  },
};
