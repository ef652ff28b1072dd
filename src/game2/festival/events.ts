export const events = [
  // ---- stages
  /** The player has worked, or his tasks or festival items have changed. */
  'DW_DO_TASK',
  /** The award of a stage or of a daily task was claimed. */
  'DW_GET_STAWARD',
  /** A new day has new tasks. */
  'DW_ZERO_REFRESH',

  // ---- board
  /** The server has answered a throw. The event brings what the board has to show. */
  'BIGRISK_YTOUZI',
  /** An award of a round was claimed. */
  'BIGRISK_REC',

  // ---- beacons
  /** Noon or midnight has refilled action points. */
  'FIRECITY_TIMERUSH',
  /** An hour has ended that hasn't refilled action points. */
  'FIRECITY_TIMEINTRUSH',
  /** The state of the beacon cities has come. */
  'FIRECITY_GETMSG',
  /** A single city has changed. */
  'FIRECITY_SOCKETREFRESH',
  /** The server has counted an attack. */
  'FIRECITY_FIGHT',
  /** A chest was opened, or a city explored. */
  'FIRECITY_GETAWARD',
  /** The income was counted anew, or collected. */
  'FIRECITY_INCOME_SUCCESS',
  /** A page of a ranking has come. */
  'FIRECITY_GETRANKMSG',
  /** The store has sold something, or its limits have begun anew. */
  'FIRECITY_STORE_BUY_SUCCESS',

  // ---- recipes
  /** Fragments were drawn. */
  'FF_DWAWAWARD',
  /** A recipe was learned. */
  'FF_STUDY',
  /** Surplus fragments were broken down. */
  'FF_RECOUNT',
  /** A fragment was bought. */
  'FF_EXCHANGE',
  /** An award box was opened. */
  'FF_GETAWARDBOX',
  /** The player has given a friend a gift. */
  'FF_GIVE',
  /** The player has collected gifts. */
  'FF_GET',
  /** The player has bought gifts. */
  'FF_BUY',
  /** The counts of gifts that friends have received have changed. */
  'FF_GIVESOCKET',
  /** A friend has given the player a gift. */
  'FF_GETSOCKET',
  /** A new day has new gifts. */
  'FF_ZEROINIT',
  /** A recipe's surplus fragments were chosen, or not any more. */
  'FF_CHECKONE',
  /** All surplus fragments were chosen, or none. */
  'FF_CHECKALL',

  // ---- claw
  /** A request for plays has ended, also if it has failed. */
  'LUCKBABYMACHINE_RECRUIT',
  /** An award for the number of plays was claimed. */
  'LUCKBABYMACHINE_GETAWARD',
  /** The records of grand prizes have come. */
  'LUCKBABYMACHINE_GETRECORDMSG',
  /** A play has become free, or the state has come. */
  'LUCKBABYMACHINE_GETMSG',
];
