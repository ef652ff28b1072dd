export const events = [
  // ---- jigsaw
  /** The board of the jigsaw has come or has changed: a piece, a prize, or the chosen grand prize. */
  'LEXINAGPINTU_REFRESH',

  // ---- card flop and its gifts
  /** The state of the card flop has come, its next round has begun, or its grand prize was chosen. */
  'LUCKY_CARD_GETMSG',
  /** Cards were turned, a turned one was tapped, or the flips for ingots have begun anew with the day. */
  'LUCKY_CARD_FLOP',
  /** The gifts for turned cards have changed. */
  'LUCKYCARDGIFT_RED',

  // ---- capsules
  /** The pool of the capsule machine has come, or its stock was counted anew. */
  'LUCKYGASHAPON_MSG',
  /** Somebody has drawn capsules. */
  'LUCKYGASHAPON_DRAW',

  // ---- praise
  /** The state of the praise draw has come. */
  'LUCKYPRAISE_MSG',
  /** The player has chosen another prize for a place of the board. */
  'LUCKYPRAISE_CHAN',
  'LUCKYPRAISE_CHOUQU',
  'LUCKYPRAISE_NEXTLUN',
  'LUCKYPRAISE_RESET',

  // ---- wheel
  /** The state of the wheel has come, or a payment was counted, which may have earned spins. */
  'LUCKYGUY_MSG',
  /** The wheel was spun. */
  'LUCKYGUY_AWARD',
  'LUCKYGUY_RECORD',

  // ---- treasure map
  /** The player has followed another map from the open board: what it has led to. */
  'TREASUREMAP_AGAIN',

  // ---- hidden-treasure chests
  'TREASURE_MSG',
  /** A chest begins to unlock. The datum is its slot, from 0. */
  'TREASURE_JIESUO',

  // ---- wish hero
  /** The player has drawn: the pearls fly together. */
  'START_WISHHERO_TWEEN',
  /** The player has tapped the button in the list of awards that leads back to drawing. */
  'WISHHERO_TASK_CLOSE',

  // ---- wishing lantern
  'XUYANDENG_REFRESH',
  /** Chosen awards were claimed. */
  'XUYANDENG_RECEIVE',
  /** The player has changed how often he wants one of the awards. */
  'XUYUANDENG_SET_SELECT',

  // ---- treasure hunts
  /** The state of a hunt has come. */
  'XUNBAO_MSG',
  /** A hunt has a new board. */
  'XUNBAO_REFRESH',
  /** The player has hunted: the frame runs. */
  'XUNBAO_BRGIN',
  /** An award for points was claimed. */
  'XUNBAO_INTEGRAL',
];
