export const events = [
  /** The state of the infernal trial has changed: its levels, its awards, or a run has ended. */
  'LIANYUTRIAL_REFRESH_VIEW',
  /** A page of the infernal or the camp trial's ranking has come, or has failed to. */
  'LIANYUTRIAL_GETRANKMSG',
  /** The heroes that friends lend each other have changed, in the trials or the imperial city. */
  'LIANYUTRIAL_GETSUPPORTMSG',
  /** The infernal trial: a fight is ready, maybe with buffs to choose from. */
  'LIANYUTRIAL_BUFF_GETMSG',
  /** The infernal trial: the choice of a buff is over, whether or not one was taken. */
  'LIANYUTRIAL_BUFFSELECT_GETMSG',
];
