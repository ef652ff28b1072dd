export const events = [
  /** The guide's state has changed, so a story or a guide may have started. */
  'RUSH_GUIDEFORCE',
  /** A story has ended. */
  'COST_PLOT_GUID',
  /** Taps are to be blocked until the hand has been placed again. */
  'RUSHGUIDFORCEMASK',
  /** The hand has been placed, or has no target. */
  'RUSH_GUID_POS',
];
