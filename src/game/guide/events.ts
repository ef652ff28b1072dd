export const events = [
  /** A story or a guide has started. */
  'RUSH_GUIDEFORCE',
  /** A story has ended. */
  'COST_PLOT_GUID',
  /** No tap is to land until the pointer has been placed again. */
  'RUSHGUIDFORCEMASK',
  /** The pointer has been placed, or has no target. */
  'RUSH_GUID_POS',
];
