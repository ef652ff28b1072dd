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
  /** The player has looked at an event of the city. */
  'MAIN_EVENT_SETSUCCESS',
  /** The question of a city event was answered. */
  'MAIN_CITY_QUESTION',
  /** Goods were bought in the store of a city event. */
  'MAIN_EVENT_BUY',
  /** The city event whose pop-up is open has ended. */
  'MAIN_CITY_REMOVE',
];
