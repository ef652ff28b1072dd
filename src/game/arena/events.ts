export const events = [
  /** The season, the day's counts or the tickets have changed. */
  'ARENA_GET_MSG',
  /** New rivals. */
  'ARENA_ENEMY_MSG',
  /** A page of the ranking, also of that across servers. */
  'ARENA_RANK_MSG',
  /** The player has liked somebody: his user id. */
  'ARENA_ADMIRE',
  /** Somebody has liked the player. */
  'ARENA_MY_BELIKE',
  'ARENA_BUY_PROP',
  'ARENA_BOX_AWARD',
  /** The player has chosen to skip fights, or not to. */
  'ARENA_RUSH_CHECK',
  /** The fight records, the latest first. */
  'ARENA_GAME_RECORD',
  'RUSH_ARENA_RECORD_RED',
  'RUSH_ARENA_RED',
  /** A contest has something for the player, or no longer: the hub and the city ask it anew. */
  'ARENA_SHOP_RED',
  /** The details of the servers that play together. */
  'CHALLENGE_KFXQMSG',
  /** First places or a page of a leaderboard. */
  'RANK_MSG',
  /** A page of a leaderboard. */
  'RANK_HERO',
  'RANK_RED',
  /** The awards for being first on the server have changed. */
  'RANK_AWARD',
  /** The players who reached a goal first. */
  'RANK_AWARD_MSG',
  /** The holders of the official posts, or the day's counts. */
  'OFFICEPOST_GETMSG',
  'OFFICEPOST_FIGHT',
  'OFFICEPOST_ZAN',
  'OFFICEPOST_BUYFIGHTCOUNT',
  'OFFICEPOST_GET_AWARD',
  /** The player's division in the ranked league, and whether he has signed up. */
  'RANK_MATCH_GET_MSG',
  /** His group and his results. */
  'RANK_MATCH_GET_MY_MSG',
  /** The standings of his group. */
  'RANK_MATCH_GET_RANK_MSG',
  'RANK_MATCH_GET_AWARD',
];
