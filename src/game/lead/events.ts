export const events = [
  /** The lead button's red dot may have changed. */
  'RUSH_LEAD_RED',
  /** Fashion, mount and main talisman set of the lead are new. */
  'LEAD_GETMSG_SUCCESS',
  /** 1: the main talisman set was saved. */
  'TALISMAN_UP',

  /** What is known of a fashion has changed: its row. */
  'FASHION_RSH',
  /** The player looks at another fashion: its row. */
  'FASHION_SEL',

  /** The realm is new. True: as the server told it; false: after a breakthrough. */
  'LEAD_REALM_MSG',
  /** A task was claimed, or could not be: its id. */
  'LEAD_REALM_RUSH_TASK',
  'RUSH_REALM_RED',
  /** An award was claimed, or could not be: its id. */
  'LEAD_REALM_DRAW_AWARD',
  /** The server has granted a breakthrough. */
  'LEADREALTUPOSUCCESSPLAY',
  /** Its animation is over. */
  'REALM_BREAK_SUCCESS',

  'TITLE_MSG',

  'LEADINGROLE_GET_MSG',
  'LEADINGROLE_ICON_ACTIVATION',
  'LEADINGROLE_ICON_XIULIAN',
  /** The comprehension of a method has ended. */
  'LEADINGROLE_TIME_OVER',
  /** A completion bonus was activated: its id. */
  'LEADINGROLE_OVER_ACTIVATION',
];
