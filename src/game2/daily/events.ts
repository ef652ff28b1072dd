export const events = [
  // ---- the staged trial
  /** The state of the staged trial has come, or has changed. */
  'QINMENDUNJIA_RED',
  /** The rival on a level has come with the event. Without one, the goods of a chest have come or changed. */
  'DUNJIA_ENEMY',
  /** The player has opened a chest, and so has passed its level. */
  'QIMENDUNJIA_UPDATA',
  'QIMENDUNJIA_TEAM',
  /** The player has bought something from a chest. */
  'PENGLAI_SHOP',
  /** A new day has begun, so the trial begins anew. */
  'PENGLAIQIYV_LINGDIAN',

  // ---- the boss challenge
  'CHALLENGE_TRIAL_GET_MSG',
  'CHALLENGE_TRIAL_SUCCESS',
  'CHALLENGE_TRIAL_DRAW_SUCCESS',
  'CHALLENGE_TRIAL_RANK_GET_MSG',
  'CHALLENGE_TRIAL_NOW_RANK_GET_MSG',
  'CHALLENGE_TRIAL_RUSH_SELECT',
];
