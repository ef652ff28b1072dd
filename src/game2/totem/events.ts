export const events = [
  /** The player has a new totem. */
  'TOTEMADD',
  /** Fragments of totems have come or gone. */
  'TOTEMDRADD',
  'TOTEMUPLV',
  'TOTEMUPSTAR',
  /** Another type or quality was chosen. */
  'TOTEMTYPER',
  'TOTEMTQUALITY',
  /** The list was scrolled to another quality. */
  'TOTEMTQUALITY1',
  'TOTEMHUISHOU',
  /** The alchemy boost was fed. */
  'TOTEMLIANJIN',
  /** Other props are planned for the boost. */
  'TOTEMLIANJIN_SELNUM',
  /** Quick selection may use a prop for the boost, or no longer may. */
  'TOTEMLIANJIN_SEL',
  /** The red dot of the boost was switched on or off. */
  'TOTEMLIANJIN_RED',
  /** The state of the recruit board has come. */
  'TOTEMRECRUIT_MSG',
  /** A draw of the recruit board was answered. */
  'TOTEMRECRUIT_RECR',
  /** The state of the totem pass has come. The next three events tell what has changed in it. */
  'TTZL_GETMSG',
  'TTZL_GETAWARD',
  'TTZL_BUY',
  'TTZL_GETEXP',
];
