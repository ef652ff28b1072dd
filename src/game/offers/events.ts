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
];
