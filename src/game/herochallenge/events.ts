export const events = [
  /** Hero memory: progress, awards, challenges or line-ups have changed. */
  'HEROMEMORY_GETMSG',
  /** The player's fights in the past chapters have arrived. */
  'PASTWITHSHADOW_GET_RECORD',
  /** A page of the damage ranking. */
  'DREAMWITHROB_GET_RANK',
  /** The hero trial: its state has come, or a new day. */
  'HERO_TRIAL_GET_MSG',
  /** An award was claimed. */
  'HERO_TRIAL_DRAW_SUCCESS',
  /** The recorded clears of a difficulty have come. */
  'HERO_TRIAL_GET_FIGHT',
  /** Another difficulty is selected. */
  'HERO_TRIAL_RUSH_SELECT',
  /** The trial on view has ended. */
  'HEROES_TRIAL_OVER',
  /** The progress in the heroes-tried chapters has come. */
  'HEROES_TRIED_MSG',
  /** The fights for a heroes-tried level are over, with the id of its chapter. */
  'HEROES_TRIAL_FIGHT',
  /** The recorded clears of a heroes-tried level have come. */
  'HEROES_TRIAL_GET_FIGHT',
];
