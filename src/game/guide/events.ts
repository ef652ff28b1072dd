export const events = [
  /** A story or a guide has started. */
  'RUSH_GUIDEFORCE',
  /** A story has ended. */
  'COST_PLOT_GUID',
  /** Taps are to be blocked until the hand has been placed again. */
  'RUSHGUIDFORCEMASK',
  /** The hand has been placed, or has no target. */
  'RUSH_GUID_POS',
];
