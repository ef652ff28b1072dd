import { numberSetting, textSetting } from '../../../core/settings.ts';

/** The draft relay's settings. */
export const relay = {
  /** How many wins complete a run. */
  get winNum() {
    return numberSetting('win_num');
  },
  /** A new day adds a ticket only if the player has fewer than this. */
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
  /** How often other spoils can be drawn for free after a match, and the price from then on. */
  get heroNum() {
    return numberSetting('hero_num');
  },
  get heroCost() {
    return textSetting('hero_cost');
  },
};
