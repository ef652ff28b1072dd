export const events = [
  /** Hero memory: progress, awards, challenges or line-ups have changed. */
  'HEROMEMORY_GETMSG',
  /** The player's fights in the past chapters have arrived. */
  'PASTWITHSHADOW_GET_RECORD',
  /** A page of the damage ranking. */
  'DREAMWITHROB_GET_RANK',
];
