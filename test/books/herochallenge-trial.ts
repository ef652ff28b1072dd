import { getInstance } from '../../src/core/registry.ts';
import { ActivityCMD } from '../../src/ui/activity/ActivityCMD.ts';
import type { ClientBooks } from '../support/books.ts';

const ids = (text: string) => (text ? text.split('#').map(Number) : []);

export const books: ClientBooks = {
  heroTrial() {
    const activities = getInstance('AllActivityService');
    const [id] = activities.getActivityIdArr(ActivityCMD.HERO_TRIAL);
    const state = id && getInstance('HeroTrialService').stateOf(id);
    return state ? [state.day, ids(state.openPass), ids(state.awardMsg)] : [];
  },
  heroesTried: () => Object.fromEntries(getInstance('HeroesTriedService').progress),
};
