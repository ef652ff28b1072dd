/*
 * Reports two daily trials as positional arrays, and gives an empty array when a service or its
 * state is absent.
 */
import { getGameObj } from '../../src/core/registry.ts';
import { ActivityCMD } from '../../src/ui/activity/ActivityCMD.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  stagedTrial() {
    const trial = getGameObj('DunJiaService');
    if (!trial) return [];
    const { difficulty, count, shopOpen } = trial;
    return [difficulty, count, shopOpen];
  },
  bossChallenge() {
    // A missing service falls back to an empty list, so id is undefined and the state lookup is
    // skipped.
    const [id] = getGameObj('AllActivityService')?.getActivityIdArr(ActivityCMD.CHALLENGE_TRIAL) ?? [];
    const trial = getGameObj('ChallengeTrialService');
    const state = id && trial?.stateOf(id);
    if (!trial || !state) return [];
    const { dayChallengeCount, challengeCount, difficultyMap, getTaskSet } = state;
    // Adds up the grades from 0: grades 3, 2 and 1 give 6, and no scores give 0.
    const points = trial.scores(id).reduce((sum, { grade }) => sum + grade, 0);
    return [
      dayChallengeCount,
      challengeCount,
      difficultyMap.map(({ key }) => Number(key)).sort((a, b) => a - b),
      getTaskSet.map(Number),
      points,
    ];
  },
};
