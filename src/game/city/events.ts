export const events = [
  /** All icons of the activities have come to rest after they were folded away or out. */
  'ACTIVITY_SHOUZHAN',
  /** The realm may have something new, for the button in the top bar. */
  'RUSH_REALM_RED_NAV',
  /** Buttons of the idle adventure came or went beside the activity icons. */
  'RUSH_MAOXIAN_BTNSHOW',
  /** The city's events have changed. */
  'MAIN_EVENT_GET_MSG',
];
