export const events = [
  /** Anything of the championship has changed. */
  'ZHENGBA_MSG',
  /** The championship's ranking has come, or one of its players was liked. */
  'ZHENGBA_RANK_MSG',
  /** Somebody has spoken beside the championship's bets. */
  'ZHENGBA_JINGCAI_SEND',
  /** Tasks or levels of the championship's bets have moved or were claimed. */
  'ZHENGBA_AWARD_MSG',
];
