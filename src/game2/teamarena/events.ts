export const events = [
  /** The championship's state has changed: its day, stage, matches, bets or line-ups. */
  'ZHENGBA_MSG',
  /** The championship's ranking has come, or one of its players was liked. */
  'ZHENGBA_RANK_MSG',
  /** Somebody has sent a line in the championship's chat. */
  'ZHENGBA_JINGCAI_SEND',
  /** Bet tasks or the bet level of the championship have changed, or an award for them was claimed. */
  'ZHENGBA_AWARD_MSG',
];
