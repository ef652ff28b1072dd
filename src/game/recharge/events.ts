export const events = [
  /** A purchase for money is complete, and everybody has counted it: its order, or nothing for vouchers. */
  'TOP_UP_OK',
  /** The server has told which ingots no longer pay double. */
  'INGOT_BONUS',
  /** The server has told what the player paid on each day, or the VIP gifts have changed. */
  'VIP_MSG',
  /** The player has chosen a VIP level to look at: the level. */
  'VIP_INFO',
  'MONTHCARD_MSG',
  /** A card's daily award was claimed: its type. */
  'MONTHCARD_REC',
  'DAILY_GIFT',
  'WEEK_GIFT',
  'MONTH_GIFT',
  'DAY_GIFT',
  'FOSTER_GIFT',
  'LEVEL_GET_MSG',
  'LEVEL_DRAW',
  'HIGHT_LEVEL_GET_MSG',
  'HIGHT_LEVEL_DRAW',
  /** A checkpoint was cleared for which a fund would have paid. */
  'SHOW_LEVEL_FUND_PANEL',
  'JINGJIEORDER_BUY',
  /** Claims of the realm or the throne pass have changed, or the throne pass has got experience. */
  'DAILYWAR_RSH',
  /** The entrance to a kind of server-wide awards may have opened. */
  'REFRESH_QUANMIN',
  'HeavenWar_ALL_GET_MSG',
  /** A server-wide award was claimed: its row. */
  'HeavenWar_ALL_GET',
  /** The server has told new counts for its server-wide awards, or the player has bought the tower pass. */
  'HeavenWar_BUY',
  'QIRIBAOZANG_MSG',
  /** The wheel of the seven-day treasure has to turn to a prize. */
  'QIRIBAOZANG_AWARD',
  /** The free award of the seven-day treasure was claimed. */
  'QIRIBAOZANG_DAY',
  'CUMULATIVERECHARGE_MSG',
  'CUMULATIVERECHARGE_RECEIVE',
  'ACTIVITY_CONTINU_GET_MSG',
  'ACTIVITY_CONTINU_GET_AWARD',
  'ACTIVITY_DAY_CUMULATIVE_GET_MSG',
  'ACTIVITY_DAY_CUMULATIVE_GET_AWARD',
  'ACTIVITY_PAY_GIFT_GET_MSG',
  'ACTIVITY_PAY_GIFT_GET_AWARD',
] as const;
