export const events = [
  /** The sect tournament's times or the ranking of the player's zone have changed. */
  'GUILD_YANWU_REFRESH',
  /** The ranking of the chosen zone has come. */
  'GUILD_YANWU_MSG',
  /** The sect tournament has ended. */
  'GUILDYANWU_END',
  /** The teams of the player's guild have come, or their order has changed. */
  'GUILDYANWU_ZRMSG',
  /** A team of the player's guild was hidden or shown. */
  'GUILDYANWU_SET',
  /** A bracket has come, another of its groups was chosen, or matches were decided. */
  'GUILDYANWU_MSG',
  /** All matches of a stage are over, or another tournament begins. */
  'GUILDYANWU_STAGE',
  /** The fights of a match have come. */
  'GUILDYANWU_LX',
  /** The match to bet on has come, or was decided. */
  'GUILDYANWU_JC_MSG',
  /** The bets on the match have changed. */
  'GUILDYANWU_JC_JC',
  /** The player has sent a line that runs across the screen. The event brings it. */
  'GUILDYANWU_JC_DM',
  /** The player's past bets have come. */
  'GUILDYANWU_JC_RECORD',
  /** The latest prizes of the tournament's wheel have come. */
  'GUILDYANWUZP_MSG',
  /** Tokens for the wheel were bought. */
  'GUILDYANWUZP_BUY',
  /** The wheel was spun. */
  'GUILDYANWUZP_RECRUIT',
] as const;
