export const events = [
  /** A purchase for money is complete, and everybody has counted it. */
  'TOP_UP_OK',
  /** The server has told what the player paid on each day. */
  'VIP_MSG',
] as const;
