export const events = [
  // ---- dispatch
  /** The missions, or the refreshes that are left, have changed. */
  'BOUNTY_MSG',
  /** Heroes were put into a mission's places or taken out. */
  'BOUNTY_SET_SELECT_HERO',
  /** A start was refused, as a place is empty: with the words that say which hero it needs. */
  'BOUNTY_TIP',
  'BOUNTY_START',

  // ---- daily dungeons
  /** The server has told their state, or a new day has begun. */
  'DAYCOPY_MSG',
  'DAYCOPY_SELECTTYPE',
  'DAYCOPY_CHANGE_ONCE',
  'DAYCOPY_ONCEMOPUP',
];
