export const events = [
  /** A new level, a cleared checkpoint or a new day of the server has opened a feature. */
  'FEATURE_OPENED',
  /** All icons of the activities have come to rest after they were folded away or out. */
  'ACTIVITY_SHOUZHAN',
  /** The realm may have something new, for the button in the top bar. */
  'RUSH_REALM_RED_NAV',
  /** Buttons of the idle adventure came or went beside the activity icons. */
  'RUSH_MAOXIAN_BTNSHOW',
  /** The city's events have changed. */
  'MAIN_EVENT_GET_MSG',
  /** The player has looked at one. */
  'MAIN_EVENT_SETSUCCESS',
  /** A question has been answered. */
  'MAIN_CITY_QUESTION',
  /** Goods of a store have been bought. */
  'MAIN_EVENT_BUY',
  /** The event whose pop-up is open is over. */
  'MAIN_CITY_REMOVE',
];
