export const events = [
  /** The ladder's state has changed, or the rivals whom the player can challenge there. */
  'KFSPORTS_MSG',
  /** The number of the player's challenges on the ladder has changed. */
  'KFSPORTS_BUYCOUNT',
  /** The server has told of the players on the ladder. */
  'KFSPORTS_RANKMSG',
  /** The player's fights on the ladder have come. */
  'KFSPORTS_RECORD',
  /** Somebody has challenged the player on the ladder, or the player has read the reports of that. */
  'KFSPORTS_NEWS',
  /** A page of the six-ring arena's ranking has come. */
  'LDLT_RANK',
  /** The player's reports of the six-ring arena have come. */
  'LDLT_RECORD',
  /** The player has liked one of the best three of the six-ring arena's last season. */
  'LDLT_ZAN',
  /** The season of the six-ring arena has come or changed. */
  'LDLT_MSG',
  /** New targets for challenges in the six-ring arena have come, or were refused. */
  'LDLT_RESH_TAR',
  /** The best three of the six-ring arena's last season have come. */
  'LDLT_TOPTHREE',
  /** Two of the player's attack teams in the six-ring arena have changed places. */
  'LDLT_SWITCHPLACE',
  /** A box for a day's challenges in the six-ring arena was claimed. */
  'LDLT_RECBOX',
  /** Another defence team is hidden in the six-ring arena. */
  'LDLT_HIDE_SELFTEAM',
  /** The number of the player's tickets for the six-ring arena has changed. */
  'LDLT_BUY_PROP',
  /** The peak arena's round, its ranks or the player's fights in it have changed. */
  'JUEZHANDIANFENG_RED',
  /** The player's defence in the peak arena has changed, or the health of his heroes there. */
  'JUZHANDIANFENGHP',
  /** A ranking of the peak arena has come. */
  'JUEZHANDIANFENG_RANK',
  /** Reports of the peak arena have come. */
  'JUEZHANDIANFENG_LOG',
];
