export const events = [
  // ---- stages
  /** The player has worked, or a task or the number of festival items has moved. */
  'DW_DO_TASK',
  /** An award was claimed. */
  'DW_GET_STAWARD',
  /** A new day has new tasks. */
  'DW_ZERO_REFRESH',

  // ---- board
  /** A throw was answered. */
  'BIGRISK_YTOUZI',
  /** An award of a round was claimed. */
  'BIGRISK_REC',

  // ---- beacons
  /** Noon or midnight has brought action points; another hour has ended. */
  'FIRECITY_TIMERUSH',
  'FIRECITY_TIMEINTRUSH',
  /** The state has come; a single city has changed. */
  'FIRECITY_GETMSG',
  'FIRECITY_SOCKETREFRESH',
  /** An attack was answered. */
  'FIRECITY_FIGHT',
  /** A chest was opened, or a city explored. */
  'FIRECITY_GETAWARD',
  /** The income was reckoned anew, or collected. */
  'FIRECITY_INCOME_SUCCESS',
  /** A page of a ranking has come. */
  'FIRECITY_GETRANKMSG',
  /** The store has sold something. */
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
  /** The player gave, collected or bought gifts. */
  'FF_GIVE',
  'FF_GET',
  'FF_BUY',
  /** A friend has received a gift from somebody, or has given the player one. */
  'FF_GIVESOCKET',
  'FF_GETSOCKET',
  /** A new day has new gifts. */
  'FF_ZEROINIT',
  /** Other surplus fragments are chosen. */
  'FF_CHECKONE',
  'FF_CHECKALL',

  // ---- claw
  /** A play was answered. */
  'LUCKBABYMACHINE_RECRUIT',
  /** An award for plays was claimed. */
  'LUCKBABYMACHINE_GETAWARD',
  /** The records of grand prizes have come. */
  'LUCKBABYMACHINE_GETRECORDMSG',
  /** The free play is available, or the state has come. */
  'LUCKBABYMACHINE_GETMSG',
];
