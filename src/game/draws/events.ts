export const events = [
  // ---- jigsaw
  /** The board of the jigsaw has changed: a piece, a prize, or the chosen grand prize. */
  'LEXINAGPINTU_REFRESH',

  // ---- card flop and its gifts
  /** The state of the card flop has come, or its next round. */
  'LUCKY_CARD_GETMSG',
  /** Cards were turned. */
  'LUCKY_CARD_FLOP',
  /** The gifts for turned cards: their state has come, one was claimed, their red dot may have changed. */
  'LUCKYCARDGIFT_GET_MSG',
  'LUCKYCARDGIFT_DRAW',
  'LUCKYCARDGIFT_RED',
];
