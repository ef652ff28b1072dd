export const events = [
  /** The state of the staged-trial pass has come; it has changed. */
  'PLWARMAK_MSG',
  'PLWARMAK_RSH',
  /** A new day of the hero pass; its experience or its advanced tier; an award, or the progress of a task. */
  'YJWARMAK_MSG',
  'YJWARMAK_RSH',
  'YJWARMAK_REC',
  /** The packs of materials: counts or tabs, another tab chosen, a free pack taken, no tab left. */
  'MATERIALGIFT_GETMSG',
  'MATERIALGIFT_SELECT',
  'MATERIALGIFT_BUYFREE',
  'MATERRIALGIFT_REMOVE',
  'MATERIALGIFTKIT_MSG',
  'MATERIALGIFTKIT_BUY',
  /** The gifts for money: counts or the day, an extra award claimed, another group chosen. */
  'PURCHASEGIFT_MSG',
  'PURCHASEGIFT_REC',
  'PURCHASEGIFT_GROUP',

  /** The 128 and the 328 fund: the state has come or changed; a day was claimed. */
  'OTE_FUND_GETMSG',
  'OTE_FUND_DRAW',
  'STE_FUND_GETMSG',
  'STE_FUND_DRAW',
  /** An award for a single payment was claimed or earned. */
  'DBCZ_GET_AWARD',
  /** The lifetime packs: one was bought or taken, another tier was chosen. */
  'LIFELONG_BUYSUCCESS',
  'ACTIVITY_LIFELONG_SELECT',
  /** The wish gifts, or the count of recruits for them, have changed. */
  'WISHGIFT_REFRESH',
  /** The exchange store has sold something; its currency has changed. */
  'EXCHARGE_STORE_BUY',
  'EXCHARGE_STORE_PROP',
  /** An award for reaching a target was claimed, or a task has moved. */
  'ACTIV_REACH_TASK_SUCC',
  /** The player has bought or gained a skin. */
  'FASHIONSHOP_REFRESH',
  /** A gift after a merge of servers was claimed. */
  'SERVER_INTEGRATE_SIGN',
  /** The discount cart: its lists have come, a cart was settled; all or one of the goods were put in, one was taken out. */
  'SUBTRACTIONDISCOUNTS_GETMSG',
  'SUBTRACTIONDISCOUNTS_BUY',
  'SUBTRACTIONDISCOUNTS_UPLIST_ADD',
  'SUBTRACTIONDISCOUNTS_UPLIST_TOUCH_ADD',
  'SUBTRACTIONDISCOUNTS_UPLIST_SUB',
  /** Another page was chosen. */
  'SUBTRACTIONDISCOUNTS_REFRESH',
  /** The sky lanterns: their state has come or a task has moved; one was lit or wished on; they were reset. */
  'SKYLANTERN_MSG',
  'SKYLANTERN_DIANLIANG',
  'SKYLANTERN_RESET',
];
