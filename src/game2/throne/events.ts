export const events = [
  /** The betting level of the throne contests or its awards have changed. */
  'WZJINGCAI_AWARD_MSG',
  /** The season of the throne peak has changed, or the clock has reached its next round or phase. */
  'WZDFS_GETMSG_SUCCESS',
  /** A page of the throne peak's ranking has come. */
  'WZDFS_RANK_SUCCESS',
  /** The player's duel on the throne peak has come or was decided. */
  'WZDFS_CONTEST_RUSH',
  /** The power of one side in the player's duel has changed. */
  'WZDFS_RUSHEMENYMYPOWER',
  /** The player's past duels on the throne peak have come. */
  'WZDFS_BISAI_MSG',
  /** The throne peak's duel to bet on has come or was decided, or its bets have changed. */
  'WZDFS_CAIMSG_CHANGE',
  /** The player's bets on the throne peak have come. */
  'WZDFS_JINGCAI_MSG',
  /** Tasks for bets on the throne peak have progressed or were claimed. */
  'WZDFS_CAITASK_REDPOINT',
  'WZDFS_CHAT_REFRESH',
  /** The bracket of the throne peak has come or changed. */
  'WZDFS_COURSEGETMSG',
  /** The season of the throne war has come, or the player's standing in it has changed. */
  'WANGZUO_MSG',
  /** The number of the player's tries for the throne war has changed. */
  'WANGZUO_BUY_NUM',
  /** The award of a grade was claimed. */
  'WZDW_AWARDREC',
  /** A page of the throne war's ranking has come. */
  'WZ_RANK_MSG',
  /** The player's reports of the throne war, or past matches of the team cup, have come. */
  'WZ_ZHANBAO',
  /** The pairs to bet on in the throne war have come, or the bets on them have changed. */
  'WZJINGCAI_MSG',
  /** The player's bets on the throne war have come. */
  'WZ_JINGCAI_MSG',
  'WANGZUO_CHAT_REFRESH',
  /** The season, the teams, the matches or the bracket of the team cup have changed. */
  'TEAMZBS_MSG',
];
