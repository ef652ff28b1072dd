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
  /** The state of the wave event has changed, or is told again. */
  'XJMZ_MSG',
  /** A page of its ranking. */
  'XJMZ_RANK_MSG',
  /** An award for waves was claimed. */
  'XJMZ_BOSHUAWARD_REC',
  'XJMZ_REC_DAYAWARD',
  /** A backer has joined. */
  'XJMZ_ZHUZHEN_REFRESH',
  /** Somebody was asked for help. */
  'XJMZ_FRIEND_SUCC',
  /** Who has asked whom for help. */
  'XJMZ_FIREND',
  /** The player has answered somebody who asks for help. */
  'XJMZ_FRIEND_CHULI',
  /** A backer was bought. */
  'BUY_XTZZ_XJMZ',
  /** The award for having all backers was claimed. */
  'XJMZ_REC_ZHUZHEN',
];
