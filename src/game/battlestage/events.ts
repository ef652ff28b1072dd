export const events = [
  /** A checkpoint's fight has begun, auto mode was switched, or a win pop-up has opened after any fight. */
  'MAOXIAN_AUTO_SWITCH',
  /** After a lost fight, the player has tapped one of the ways to grow stronger: its skip id. */
  'LOSE_CLOSE',
  /** A boss's skill is pressed: its text and where to show it. Nothing when it is released. */
  'SHOW_SKILL_TEXT',
  /** A round of a star temple's fight begins: its number. */
  'ZWSD_FIGHT_REFRESH',
];
