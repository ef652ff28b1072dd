export const events = [
  /** Who can be challenged on the ladder has changed, or its state. */
  'KFSPORTS_MSG',
  /** The player has another number of challenges on the ladder. */
  'KFSPORTS_BUYCOUNT',
  /** The server has told of the players on the ladder. */
  'KFSPORTS_RANKMSG',
  /** The player's fights on the ladder have come. */
  'KFSPORTS_RECORD',
  /** Somebody has challenged the player on the ladder, or he has read of it. */
  'KFSPORTS_NEWS',
  /** A page of the six-ring arena's ranking has come. */
  'LDLT_RANK',
  /** The player's war reports have come. */
  'LDLT_RECORD',
  /** One of the last season's best three was liked. */
  'LDLT_ZAN',
  /** The season's state has come or begun anew. */
  'LDLT_MSG',
  /** New targets have come. */
  'LDLT_RESH_TAR',
  /** The last season's best three have come. */
  'LDLT_TOPTHREE',
  /** Two attack teams have changed places. */
  'LDLT_SWITCHPLACE',
  /** A box was claimed. */
  'LDLT_RECBOX',
  /** Another defence team is hidden. */
  'LDLT_HIDE_SELFTEAM',
  /** The player has another number of tickets. */
  'LDLT_BUY_PROP',
  /** The peak arena's round, its ranks or the player's fights in it have changed. */
  'JUEZHANDIANFENG_RED',
  /** The defence in the peak arena has changed, or what is left of the player's heroes there. */
  'JUZHANDIANFENGHP',
  /** A ranking of the peak arena has come. */
  'JUEZHANDIANFENG_RANK',
  /** Reports of the peak arena have come. */
  'JUEZHANDIANFENG_LOG',
];
