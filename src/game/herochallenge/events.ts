export const events = [
  /** Hero memory: progress, awards, challenges or line-ups have changed. */
  'HEROMEMORY_GETMSG',
  /** The player's fights in the past chapters have arrived. */
  'PASTWITHSHADOW_GET_RECORD',
  /** A page of hero memory's damage ranking has come. */
  'DREAMWITHROB_GET_RANK',
  /** The state of the hero trial has come, or a new day has begun. */
  'HERO_TRIAL_GET_MSG',
  /** An award of the hero trial was claimed. */
  'HERO_TRIAL_DRAW_SUCCESS',
  /** The recorded clears of one of the hero trial's difficulties have come. */
  'HERO_TRIAL_GET_FIGHT',
  /** The player has selected another difficulty of the hero trial. */
  'HERO_TRIAL_RUSH_SELECT',
  /** The hero trial on view has ended. */
  'HEROES_TRIAL_OVER',
  /** The progress in the heroes-tried chapters has come. */
  'HEROES_TRIED_MSG',
  /** The fights for a heroes-tried level are over. The event carries the id of its chapter. */
  'HEROES_TRIAL_FIGHT',
  /** The recorded clears of a heroes-tried level have come. */
  'HEROES_TRIAL_GET_FIGHT',
];
