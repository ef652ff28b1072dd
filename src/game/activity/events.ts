export const events = [
  /** Runs of activities were announced, or have begun. */
  'ACTIVITY_RUNS',
  /** The server has pushed the state of an activity. */
  'ACTIVITY_STATE',
  /** Somebody on the server has won a big prize in a draw. */
  'DRAW_NEWS',

  /** The treasure lottery: its state has come, a draw is done, an award for points was claimed. */
  'ACTIV_TREA_GETMSG',
  'ACTIV_TREA_LUCK',
  'ACTIV_TREA_INT_AWARD',
  /** The tasks of the treasure lottery or the jigsaw have come; one of them was claimed or has got further. */
  'ACTIV_TREA_TASK_GETMSG',
  'ACTIV_TREA_TASK',
  /** The counts of the treasure shop have changed. */
  'ACTIV_TREA_SHOP_GETMSG',

  /** The list of a ranking race is there. */
  'ACTIVITY_RANK_GETMSG',
  /** The packs of a race: they can be listed, one was bought, a new day's are on sale. */
  'ACTIVITY_GIFT_GETMSG',
  'ACTIVITY_GIFT_BUY_SUCC',
  'ACTIVITY_GIFT_LIST_RUSH',

  /** The two-week gift: its claims have come, or a tier was bought. */
  'SHUANGZHOU_BOX',
  /** An award of the two-week gift was claimed, or the page shows the other tier. */
  'SHUANGZHOU_AWARD',

  /** The tasks of an activity have come; one of them was claimed or has got further. */
  'ACTIV_TASK_GETMSG',
  'ACTIV_TASK_DRAW',

  /** The awards for days of login are ready to show, or have changed. */
  'DENGLU_JIANGLI',

  /** The custom recruit's state is ready to show, or has changed. */
  'YINGXIONGXIADING',
  /** Heroes were drawn in the custom or the wish-hero recruit, or the state of the latter may be new. */
  'WISHHERO',
  /** The number of draws in the custom or the wish-hero recruit may be new, or an award for it was claimed. */
  'WISHHERO_TASK',
  /** The hero that the custom or the wish-hero recruit favours may be new. */
  'WISHHERO_SELECT',
] as const;
