export const events = [
  // ---- dispatch
  /** The missions, or the refreshes that are left, have changed. */
  'BOUNTY_MSG',
  /** Heroes were put into a mission's places or taken out. */
  'BOUNTY_SET_SELECT_HERO',
  /** A mission can't start because a place is empty. The event brings the words that say which hero it needs. */
  'BOUNTY_TIP',
  'BOUNTY_START',

  // ---- daily dungeons
  /** The levels or tries of the daily dungeons have changed. */
  'DAYCOPY_MSG',
  'DAYCOPY_SELECTTYPE',
  'DAYCOPY_CHANGE_ONCE',
  'DAYCOPY_ONCEMOPUP',
];
