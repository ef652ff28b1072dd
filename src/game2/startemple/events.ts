export const events = [
  /** The state of a temple has come or changed: its grades and who leads. */
  'ZWSD_MSG',
  /** Attempts of the star temple were spent or gained. */
  'ZWSD_CHALLENGE',
  /** The day's chests of the star temple have come. The event carries their list. */
  'ZWSD_BOXMSG',
  /** First clears of the star temple have come, or an award for one was claimed. */
  'ZWSD_FIRSTRECIVE',
  /** The records of a temple's floors have come. */
  'ZWSD_RECORD',
  /** The ranking of a temple boss has come. */
  'WJSD_RANK',
  /** Pieces of the star maps were worn, taken off or gained. */
  'HYXPBATTLECHANGE',
  /** A star map was strengthened. */
  'ZWSD_LUNPAN_UPLV',
  /** The player has changed what he gives for strengthening a star map. */
  'ZWSD_LUNPAN_CHANGE',
  /** A piece of the star maps has reached its next tier. The event carries the piece. */
  'ZWSD_EQUIP_UPLV',
  /** Pieces of the star maps were converted. */
  'ZWSD_CONVER',
  /** The player has chosen what he wants for the pieces that he converts. */
  'ZWSD_CONVER_SECECT_AWARD',
  /** The player has chosen which kind of pieces he converts. */
  'ZWSD_CONVER_SECECT_COST',
  /** A site of a star map was refined. */
  'ZWSD_REFINE',
];
