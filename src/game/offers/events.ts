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

  /** The state of the gifts for the first payments has changed, or what was paid; one of the gifts was claimed. */
  'FIRSTCHARGE_REFRESH',
  'FIRSTCHARGE_RECEIVE',
  /** The week cards have changed; another day of one was chosen. */
  'WEEKSCARD_MSG',
  'WEEKSCARD_SELECT',
  /** A seven-day fund has changed; a day of one was claimed. */
  'SEVEN_FUND_GETMSG',
  'SEVEN_FUND_DRAW',
  'GOLDOFFERING_REFRESH',
  'GOLDTREE_MSG',
  /** The server has told what everybody has drawn from the gold tree. */
  'ZHAOCAIJULUSHUAXIN',
  /** A hero-gain activity has changed, or another round of it was chosen. */
  'HERO_AGIN_GETMSG',
  /** An award for the number of offerings was claimed; a page of the ranking has come. */
  'SACRIFICE_NUM_DRAW',
  'SACRIFICE_NUM_RANK',
  /** The level sprint has changed. */
  'DENGJICHONGCI',
  /** Treasure store: its state has come, it has sold something, its vault's state has come, an award was claimed. */
  'TREASURESTORE_GET_MSG',
  'TREASURESTORE_BUY',
  'TREASURESTORE_BACK_GET_MSG',
  'TREASURESTORE_BACK_BUY',
];
