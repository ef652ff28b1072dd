export const events = [
  /** The server has pushed the state of an activity. */
  'ACTIVITY_STATE',
] as const;
