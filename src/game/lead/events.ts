export const events = [
  /** The lead button's red dot may have changed. */
  'RUSH_LEAD_RED',
  /** The lead's fashion, mount or main talisman set has changed. */
  'LEAD_GETMSG_SUCCESS',
  /** 1: the main talisman set was saved, or a talisman was improved; -1: talismans were composed. */
  'TALISMAN_UP',

  /** A fashion was unlocked, put on or has ended, with its row. */
  'FASHION_RSH',
  /** The player looks at another fashion, with its row. */
  'FASHION_SEL',

  /** The realm has changed; true: the server has told it; false: after a breakthrough. */
  'LEAD_REALM_MSG',
  /** A realm task has progressed, was claimed, or couldn't be claimed, with its id. */
  'LEAD_REALM_RUSH_TASK',
  'RUSH_REALM_RED',
  /** A realm award was claimed, or couldn't be, with its id. */
  'LEAD_REALM_DRAW_AWARD',
  /** The server has granted a breakthrough. */
  'LEADREALTUPOSUCCESSPLAY',
  /** The animation of a breakthrough is over, or the realm's screen wasn't open to show it. */
  'REALM_BREAK_SUCCESS',

  'TITLE_MSG',

  'LEADINGROLE_GET_MSG',
  'LEADINGROLE_ICON_ACTIVATION',
  'LEADINGROLE_ICON_XIULIAN',
  /** The comprehension of a method has ended. */
  'LEADINGROLE_TIME_OVER',
  /** A completion bonus was activated, with its id. */
  'LEADINGROLE_OVER_ACTIVATION',
];
