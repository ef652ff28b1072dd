export const events = [
  /** The player has entered a realm, its state or that of its points has come, or the idle chest holds more. */
  'SECRET_MSG',
  /** Sent every second while the idle chest is full. */
  'ONHHOOK_AWARD',
  /** The idle chest was emptied. */
  'SECRES_AWARD',
  /** The guilds' ranking in the realm has come. */
  'SECERT_RANK',
  /** Another five points of the realm are on view. */
  'SECRET_SEL',
  /** Challenges for points were bought. */
  'SECRET_COUNT',
  /** The bonus item was used. */
  'SECRET_PROP',
  /** The state of the cross-server boss has come, or has changed after a fight or at the end of the day's hunt. */
  'SERVERBOSS_MSG',
  /** The server has told the players at the cross-server boss and his hit points, or a fight against him has ended. */
  'SERVERBOSS_ENTER_MSG',
  /** A page of the cross-server boss's ranking has come. */
  'SERVERBOSS_RANKMSG',
  /** Another player has hit the cross-server boss. */
  'SERVER_BOSS_HURT',
  /** The cross-server boss was killed, and is back with a higher level. */
  'SERVER_BOSS_DEAD',

  /** The star-picking boss's tier or the player's challenges may have changed. */
  'ZHAIXINGQITAN_GETMSG',
  /** A page of the star-picking boss's ranking has come. */
  'ZHAIXINGQITAN_RANKMSG',

  /** The state of the shura battlefield has come. */
  'SHURA_MSG',
  /** A level of the shura battlefield was won. */
  'SHURA_FIGHT',
  /** Another chapter is to be shown. */
  'SHURA_CHAPTER_NEXT',
  /** A star chest was opened. */
  'SHURA_BOX_REC',
  /** A server-wide award was claimed, or others may wait to be. */
  'SHURA_SER_AWARD',
  /** The list of the server-wide awards has come. */
  'SHURA_SER_AWARDINFO',
  /** A page of the shura battlefield's ranking has come. */
  'SHURA_RANKMSG',
  /** A quick fight has brought its awards, or the day's quick fights have begun anew. */
  'SHURA_FAST_FIGHT',
];
