export const events = [
  /** The state of the camp trial has come or changed: its camp, or how far the player has come. */
  'LIANYUTRIAL_CAMP_GETMSG',
  /** A first-clear award of the camp trial was claimed. */
  'LIANYUTRIAL_CAMP_GET_AWARD',
  /** The camp trial: a fight is ready, maybe with buffs to choose from. */
  'LIANYUTRIAL_CAMP_BUFF_GETMSG',
  /** The camp trial: the choice of a buff is over, whatever came of it. */
  'LIANYUTRIAL_CAMP_BUFFSELECT_GETMSG',
];
