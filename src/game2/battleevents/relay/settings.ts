import { numberSetting, textSetting } from '../../../core/settings.ts';

/** The draft relay's settings. */
export const relay = {
  /** Wins that complete a run. */
  get winNum() {
    return numberSetting('win_num');
  },
  /** Tickets up to which a new day adds one. */
  get challengeMax() {
    return numberSetting('challenge_max');
  },
  /** The most tickets that the player may buy, and the price of one. */
  get challengeNum() {
    return numberSetting('challenge_num');
  },
  get challengeCost() {
    return textSetting('challenge_cost');
  },
  /** How often the spoils of a match are drawn again for free, and the price from then on. */
  get heroNum() {
    return numberSetting('hero_num');
  },
  get heroCost() {
    return textSetting('hero_cost');
  },
};
