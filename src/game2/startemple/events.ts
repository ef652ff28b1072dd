export const events = [
  /** The state of a temple: its grades and who leads. */
  'ZWSD_MSG',
  /** Attempts of the star temple were spent or gained. */
  'ZWSD_CHALLENGE',
  /** The day's chests of the star temple, with the list. */
  'ZWSD_BOXMSG',
  /** First clears of the star temple, or an award for one was claimed. */
  'ZWSD_FIRSTRECIVE',
];
