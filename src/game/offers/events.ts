export const events = [
  /** The state of the daily or the machine pass has come. */
  'TYWARMAK_MSG',
  /** The daily or the machine pass has changed. */
  'TYWARMAK_RSH',
  /** The advanced tier of the daily, the machine or the hero pass is bought. */
  'WARMAKBUY_RSH',
  /** The state of the throne pass has come. */
  'DAILYWAR_MSG',
  /** The state of the throne pass has come, maybe because the player has paid for its advanced tier. */
  'DAILYWAR_BUY',
  /** The tower pass has changed. */
  'HeavenWar_GET',

  /** The gifts for the first payments have come, or a payment or a new day may have earned one. */
  'FIRSTCHARGE_REFRESH',
  /** A gift for the first payments was claimed. */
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
  /** In the activity that counts the use of a feature, the count has grown or an award was claimed. */
  'SACRIFICE_NUM_DRAW',
  /** A page of the ranking in such an activity has come. */
  'SACRIFICE_NUM_RANK',
  /** The level sprint has changed. */
  'DENGJICHONGCI',
  /** Treasure store: its state has come, it has sold something, its vault's state has come, an award was claimed. */
  'TREASURESTORE_GET_MSG',
  'TREASURESTORE_BUY',
  'TREASURESTORE_BACK_GET_MSG',
  'TREASURESTORE_BACK_BUY',
];
