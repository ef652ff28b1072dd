export const events = [
  /** The season, the day's counts or the tickets have changed. */
  'ARENA_GET_MSG',
  /** The rivals to choose from have changed. */
  'ARENA_ENEMY_MSG',
  /** A page of the arena's ranking has come, or of the one across servers. */
  'ARENA_RANK_MSG',
  /** The player has liked somebody. The event tells whom, by user id. */
  'ARENA_ADMIRE',
  /** Somebody has liked the player. */
  'ARENA_MY_BELIKE',
  'ARENA_BUY_PROP',
  'ARENA_BOX_AWARD',
  /** The player has chosen to skip fights, or not to. */
  'ARENA_RUSH_CHECK',
  /** The fight records have come. The event brings them, the latest first. */
  'ARENA_GAME_RECORD',
  'RUSH_ARENA_RECORD_RED',
  'RUSH_ARENA_RED',
  /** A contest's red dot may have changed, so the hub and the city ask all contests anew. */
  'ARENA_SHOP_RED',
  /** The list of the servers that play together has come. */
  'CHALLENGE_KFXQMSG',
  /** The first places of a tab, or a page of a leaderboard, have come or couldn't be loaded. */
  'RANK_MSG',
  /** A page of a leaderboard has come. */
  'RANK_HERO',
  'RANK_RED',
  /** The server-wide awards have changed. */
  'RANK_AWARD',
  /** The list of players who reached a goal first has come. The event brings it. */
  'RANK_AWARD_MSG',
  /** The holders of the official posts, or the day's tries and likes, have changed. */
  'OFFICEPOST_GETMSG',
  'OFFICEPOST_FIGHT',
  'OFFICEPOST_ZAN',
  'OFFICEPOST_BUYFIGHTCOUNT',
  'OFFICEPOST_GET_AWARD',
  /** The player's division in the ranked league has come, or whether he has signed up. */
  'RANK_MATCH_GET_MSG',
  /** The player's group in the league and his results have come. */
  'RANK_MATCH_GET_MY_MSG',
  /** The standings of the player's group in the league have come. */
  'RANK_MATCH_GET_RANK_MSG',
  'RANK_MATCH_GET_AWARD',
];
