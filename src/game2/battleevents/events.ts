export const events = [
  // Draft relay
  /** The state of the draft relay has changed: a run, its tickets, its points. */
  'TXBW_GETMSG',
  /** The run was settled. */
  'TXBW_FINISH_SUCCESS',
  'TXBWTICKETBUYSUCCESS',
  /** An opponent was found, with his record. */
  'TXBW_MATEEMENY_SUCCESS',
  /** A page of the ranking. */
  'TXBW_RANK_SUCCESS',
  /** Other booty heroes are offered, with them. */
  'TXBWRUSHBOOTYSUCCESS',
  /** Other heroes are chosen in the draft. */
  'TXBW_TEMP_HERO',

  // Wave event
];
