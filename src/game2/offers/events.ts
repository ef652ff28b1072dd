export const events = [
  /** The state of the staged-trial pass has come. */
  'PLWARMAK_MSG',
  /** The staged-trial pass has changed. */
  'PLWARMAK_RSH',
  /** A new day of the hero pass has begun. */
  'YJWARMAK_MSG',
  /** The hero pass has more experience, or its advanced tier was bought. */
  'YJWARMAK_RSH',
  /** An award of the hero pass was claimed, or one of its tasks has progressed. */
  'YJWARMAK_REC',
  /** The counts or the tabs of the material packs have changed. */
  'MATERIALGIFT_GETMSG',
  /** The player has chosen another tab of the material packs. */
  'MATERIALGIFT_SELECT',
  'MATERIALGIFT_BUYFREE',
  /** The material packs have no open tab any more. */
  'MATERRIALGIFT_REMOVE',
  'MATERIALGIFTKIT_MSG',
  'MATERIALGIFTKIT_BUY',
  /** The counts of the direct gifts have changed, or a new day has begun for them. */
  'PURCHASEGIFT_MSG',
  /** The extra award of a group of direct gifts was claimed. */
  'PURCHASEGIFT_REC',
  /** The player has chosen another group of direct gifts. */
  'PURCHASEGIFT_GROUP',

  /** The state of the 128 fund has changed. */
  'OTE_FUND_GETMSG',
  /** A day of the 128 fund was claimed. */
  'OTE_FUND_DRAW',
  /** The state of the 328 fund has changed. */
  'STE_FUND_GETMSG',
  /** A day of the 328 fund was claimed. */
  'STE_FUND_DRAW',
  /** An award for a single payment was claimed or earned. */
  'DBCZ_GET_AWARD',
  /** A lifetime pack was bought, or a free one taken. */
  'LIFELONG_BUYSUCCESS',
  /** The player has chosen another tier of the lifetime packs. */
  'ACTIVITY_LIFELONG_SELECT',
  /** The wish gifts, or the count of recruits for them, have changed. */
  'WISHGIFT_REFRESH',
  'EXCHARGE_STORE_BUY',
  /** The player has more or less of the exchange store's currency. */
  'EXCHARGE_STORE_PROP',
  /** An award for reaching a target was claimed, or a task has progressed. */
  'ACTIV_REACH_TASK_SUCC',
  /** The player has bought or gained a skin. */
  'FASHIONSHOP_REFRESH',
  /** A gift after a merge of servers was claimed, or a new day has another one. */
  'SERVER_INTEGRATE_SIGN',
  /** The lists of the discount cart have come. */
  'SUBTRACTIONDISCOUNTS_GETMSG',
  'SUBTRACTIONDISCOUNTS_BUY',
  /** The button for all goods of a page has put them into the cart. */
  'SUBTRACTIONDISCOUNTS_UPLIST_ADD',
  /** A tap on a card has put its goods into the cart. */
  'SUBTRACTIONDISCOUNTS_UPLIST_TOUCH_ADD',
  /** Goods were taken out of the cart. */
  'SUBTRACTIONDISCOUNTS_UPLIST_SUB',
  /** The player has chosen another page of the discount cart. */
  'SUBTRACTIONDISCOUNTS_REFRESH',
  /** The state of the sky lanterns has come, or one of their tasks has progressed. */
  'SKYLANTERN_MSG',
  /** A sky lantern was lit, or the player has made a wish on it. */
  'SKYLANTERN_DIANLIANG',
  'SKYLANTERN_RESET',
];
