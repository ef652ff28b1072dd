export const events = [
  // Draft relay
  /** The state of the draft relay has changed: a run, its tickets, its points. */
  'TXBW_GETMSG',
  /** The player's run was settled, and its award claimed. */
  'TXBW_FINISH_SUCCESS',
  'TXBWTICKETBUYSUCCESS',
  /** The search for another opponent has ended. */
  'TXBW_MATEEMENY_SUCCESS',
  /** A page of the draft relay's ranking has come. */
  'TXBW_RANK_SUCCESS',
  /** The spoils offer other heroes, or the player has taken one. */
  'TXBWRUSHBOOTYSUCCESS',
  /** The player has chosen another hero in the draft. */
  'TXBW_TEMP_HERO',

  // Wave event
  /** The state of the wave event has changed, or a screen that has asked for it can show it. */
  'XJMZ_MSG',
  /** A page of the wave event's ranking has come. */
  'XJMZ_RANK_MSG',
  /** An award for waves was claimed. */
  'XJMZ_BOSHUAWARD_REC',
  'XJMZ_REC_DAYAWARD',
  /** A backer has joined. */
  'XJMZ_ZHUZHEN_REFRESH',
  /** The player has asked others for help. */
  'XJMZ_FRIEND_SUCC',
  /** The lists of who has asked whom for help have come. */
  'XJMZ_FIREND',
  /** The player has answered somebody who asks for help. */
  'XJMZ_FRIEND_CHULI',
  /** A backer was bought. */
  'BUY_XTZZ_XJMZ',
  /** The award for having all backers was claimed. */
  'XJMZ_REC_ZHUZHEN',
];
