export const events = [
  /** The state of the cross-server boss. */
  'SERVERBOSS_MSG',
];
