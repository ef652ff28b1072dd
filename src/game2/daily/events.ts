export const events = [
  // ---- the staged trial
  /** Its state is there. */
  'QINMENDUNJIA_RED',
  /** What a level holds; without a datum, a chest's goods have changed. */
  'DUNJIA_ENEMY',
  /** A chest was opened, which passes its level. */
  'QIMENDUNJIA_UPDATA',
  'QIMENDUNJIA_TEAM',
  /** Something was bought from a chest. */
  'PENGLAI_SHOP',
  /** A new day has begun, and the trial with it. */
  'PENGLAIQIYV_LINGDIAN',

  // ---- the boss challenge
  'CHALLENGE_TRIAL_GET_MSG',
  'CHALLENGE_TRIAL_SUCCESS',
  'CHALLENGE_TRIAL_DRAW_SUCCESS',
  'CHALLENGE_TRIAL_RANK_GET_MSG',
  'CHALLENGE_TRIAL_NOW_RANK_GET_MSG',
  'CHALLENGE_TRIAL_RUSH_SELECT',
];
