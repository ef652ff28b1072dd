export const events = [
  /** The state of the daily pass has come. */
  'TYWARMAK_MSG',
  /** The daily pass has changed. */
  'TYWARMAK_RSH',
  /** The advanced tier of the daily or the hero pass is bought. */
  'WARMAKBUY_RSH',
  /** The state of the throne pass has come; the second event closes its offer. */
  'DAILYWAR_MSG',
  'DAILYWAR_BUY',
  /** The tower pass has changed. */
  'HeavenWar_GET',

  /** The gifts for the first payments: their state, or what was paid, has changed; one was claimed. */
  'FIRSTCHARGE_REFRESH',
  'FIRSTCHARGE_RECEIVE',
  /** The week cards, or the day that is looked at, have changed. */
  'WEEKSCARD_MSG',
  /** A seven-day fund has changed; a day of one was claimed. */
  'SEVEN_FUND_GETMSG',
  'SEVEN_FUND_DRAW',
  'GOLDOFFERING_REFRESH',
  'GOLDTREE_MSG',
  /** What everybody has drawn from the gold tree. */
  'ZHAOCAIJULUSHUAXIN',
  /** The level sprint has changed. */
  'DENGJICHONGCI',
];
