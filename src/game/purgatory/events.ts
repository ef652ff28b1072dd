export const events = [
  /** The state of the infernal trial: levels, awards, the end of a run. */
  'LIANYUTRIAL_REFRESH_VIEW',
  /** A page of the infernal trial's ranking has come, or has failed to. */
  'LIANYUTRIAL_GETRANKMSG',
  /** Heroes lent between friends, in either trial. */
  'LIANYUTRIAL_GETSUPPORTMSG',
  /** The infernal trial: a fight is ready, maybe with buffs to choose from. */
  'LIANYUTRIAL_BUFF_GETMSG',
  /** The infernal trial: the choice of a buff is over, whatever came of it. */
  'LIANYUTRIAL_BUFFSELECT_GETMSG',
];
