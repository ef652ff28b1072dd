export const events = [
  /** A win pop-up has opened. */
  'MAOXIAN_AUTO_SWITCH',
  /** One of the ways to grow was tapped: its skip id. */
  'LOSE_CLOSE',
  /** A boss's skill is pressed: its text and where to show it. Nothing when it is released. */
  'SHOW_SKILL_TEXT',
  /** A round of a star temple's fight begins: its number. */
  'ZWSD_FIGHT_REFRESH',
];
