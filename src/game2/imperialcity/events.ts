export const events = [
  /** Another city was chosen, or the player's state or the holders of places have changed. */
  'HUANGCHENGZB_SELECT',
  /** The number of challenges for the imperial city has changed. */
  'HUANGCHENGZB_BUYCOUNT',
  /** A chest of the imperial city was claimed. */
  'HCZBDT_AWARD',
  'HUANGCHENGZB_RANKMSG',
  'HUANGCHENGZB_REPORTMSG',
  /** The fights for a place have ended, whatever came of them. */
  'HUANGCHENGZB_OVER',
  /** Another defence team is to be hidden in the imperial city. */
  'HUANGCHENGZB_CONCEAL',
];
