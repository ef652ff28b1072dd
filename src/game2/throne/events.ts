export const events = [
  /** The betting level of the throne contests or its awards have changed. */
  'WZJINGCAI_AWARD_MSG',
  /** The season of the throne peak has changed. */
  'WZDFS_GETMSG_SUCCESS',
  /** A page of the throne peak's ranking has come. */
  'WZDFS_RANK_SUCCESS',
  /** The player's duel on the throne peak, or who has won it. */
  'WZDFS_CONTEST_RUSH',
  /** The power of one of both sides. */
  'WZDFS_RUSHEMENYMYPOWER',
  /** The player's duels have come. */
  'WZDFS_BISAI_MSG',
  /** The duel to bet on, its bets, or who has won it. */
  'WZDFS_CAIMSG_CHANGE',
  /** The player's bets have come. */
  'WZDFS_JINGCAI_MSG',
  /** Tasks for bets on the throne peak have moved or were claimed. */
  'WZDFS_CAITASK_REDPOINT',
  'WZDFS_CHAT_REFRESH',
  /** The bracket of the throne peak has come or changed. */
  'WZDFS_COURSEGETMSG',
];
