export const events = [
  /** The lead button's red dot may have changed. */
  'RUSH_LEAD_RED',
  /** Fashion, mount and main talisman set of the lead are new. */
  'LEAD_GETMSG_SUCCESS',
  /** The arena defence has its talisman set. */
  'SAVE_BATTLE_SUCCESS',
  /** 1: the main talisman set was saved. */
  'TALISMAN_UP',
  /** A talisman was put on or taken off, and is not saved yet. */
  'RUSH_LEAD_SKILL',
  /** The choice of talisman skills has closed. */
  'RUSH_LEAD_SKILL_VIEW',

  /** What is known of a fashion has changed: its row. */
  'FASHION_RSH',
  /** The player looks at another fashion: its row. */
  'FASHION_SEL',
  'FASHION_REDRSH',

  /** The realm is new. True: as the server told it; false: after a breakthrough. */
  'LEAD_REALM_MSG',
  /** A task was claimed, or could not be: its id. */
  'LEAD_REALM_RUSH_TASK',
  /** A claim of a task, or a breakthrough, is about to be sent. */
  'LEAD_REALM_AGAIN_TASK',
  'RUSH_REALM_BREALK_RED',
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
