export const events = {
  /** All icons of the activities have come to rest after they were folded away or out. */
  ACTIVITY_SHOUZHAN: 3000,
  /** The realm may have something new, for the button in the top bar. */
  RUSH_REALM_RED_NAV: 3001,
  /** Buttons of the idle adventure came or went beside the activity icons. */
  RUSH_MAOXIAN_BTNSHOW: 3002,
  /** The city's events have changed. */
  MAIN_EVENT_GET_MSG: 3003,
} as const;
