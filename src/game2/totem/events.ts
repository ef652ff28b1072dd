export const events = [
  /** The player has a new totem; fragments have come or gone. */
  'TOTEMADD',
  'TOTEMDRADD',
  'TOTEMUPLV',
  'TOTEMUPSTAR',
  /** Another type or quality was chosen. */
  'TOTEMTYPER',
  'TOTEMTQUALITY',
  /** The list was scrolled to another quality. */
  'TOTEMTQUALITY1',
  'TOTEMHUISHOU',
  /** The alchemy boost was fed; other props are planned for it, or may be used; its red dot was switched on or off. */
  'TOTEMLIANJIN',
  'TOTEMLIANJIN_SELNUM',
  'TOTEMLIANJIN_SEL',
  'TOTEMLIANJIN_RED',
  /** The state of the recruit board has come; a draw was answered. */
  'TOTEMRECRUIT_MSG',
  'TOTEMRECRUIT_RECR',
  /** The pass: its state has come, awards were claimed, it was bought, its experience has changed. */
  'TTZL_GETMSG',
  'TTZL_GETAWARD',
  'TTZL_BUY',
  'TTZL_GETEXP',
];
