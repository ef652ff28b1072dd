/*
 * Reports two hero events, each with its own way of saying that there is nothing to report.
 */
import { idsIn } from '../../src/core/parse.ts';
import { getInstance } from '../../src/core/registry.ts';
import { ActivityCMD } from '../../src/ui/activity/ActivityCMD.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  heroTrial() {
    const activities = getInstance('AllActivityService');
    const [id] = activities.getActivityIdArr(ActivityCMD.HERO_TRIAL);
    // With no activity id the service isn't asked, and the result is an empty array.
    const state = id && getInstance('HeroTrialService').stateOf(id);
    return state ? [state.day, idsIn(state.openPass), idsIn(state.awardMsg)] : [];
  },
  heroesTried() {
    const { told, progress } = getInstance('HeroesTriedService');
    // Undefined means that progress isn't known yet, while an empty object means known and empty.
    return told.isKnown ? Object.fromEntries(progress) : undefined;
  },
};
