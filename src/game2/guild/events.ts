export const events = [
  /** The sect tournament's times or the ranking of the player's zone have changed. */
  'GUILD_YANWU_REFRESH',
  /** The ranking of the chosen zone has come. */
  'GUILD_YANWU_MSG',
  /** The sect tournament has ended. */
  'GUILDYANWU_END',
  /** The teams of the player's guild have come, or their order has changed; a team was hidden or shown. */
  'GUILDYANWU_ZRMSG',
  'GUILDYANWU_SET',
  /** A bracket has come, or matches were decided. */
  'GUILDYANWU_MSG',
  /** All matches of a stage are over. */
  'GUILDYANWU_STAGE',
  /** The fights of a match have come. */
  'GUILDYANWU_LX',
  /** Changes of the match to bet on; of its bets; a line of chat that somebody has sent; the player's past bets. */
  'GUILDYANWU_JC_MSG',
  'GUILDYANWU_JC_JC',
  'GUILDYANWU_JC_DM',
  'GUILDYANWU_JC_RECORD',
  /** The wheel: its latest prizes, tokens were bought, it was spun. */
  'GUILDYANWUZP_MSG',
  'GUILDYANWUZP_BUY',
  'GUILDYANWUZP_RECRUIT',
] as const;
