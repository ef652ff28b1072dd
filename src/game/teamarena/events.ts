export const events = [
  /** The state of the team arena has come, or the day's counts have begun anew. */
  'TEAMARENA_MSG',
  /** The player has bought challenges. */
  'TEAMARENA_BUYFIGHTCOUNT',
  'TEAMARENA_CREATETEAM',
  /** The player's team is gone. */
  'TEAMARENA_DISTEAM',
  /** The player has left his team. */
  'TEAMARENA_EXITTEAM',
  /** A member was moved out. */
  'TEAMARENA_RSH',
  /** The team has another name. */
  'TEAMARENA_NAME',
  /** Who may start a match has changed. */
  'TEAMARENA_PLAYERFIGHT',
  /** An opposing team was drawn. */
  'TEAMARENA_FIGHT',
  /** The match that waits has come again. */
  'TEAMARENA_AGAINP',
  /** Two own members have changed places in the coming match. */
  'TEAMARENA_SWITCHPLACE',
  /** A list of the hall has come: free players, teams, and who asks or is asked to join. */
  'TEAMARENA_HALLMSG',
  'TEAMARENA_HALL1MSG',
  'TEAMARENA_HALL2MSG',
  /** Others ask the player to join, or to be let in, than before. */
  'TEAMARENA_ASKING',
  /** Friends without a team, and the teams of friends. */
  'TEAMARENA_FIGHTHALLMSG',
  'TEAMARENA_FIGHTTEAMMSG',
  /** A line of the team's chat. */
  'TEAMARENA_CHAT',
  /** A page of the ranking has come. */
  'TEAMARENA_RANK',
  /** The awards for ranks have changed. */
  'TEAMARENA_AWARD',
  /** The team's past matches have come. */
  'TEAMARENA_WARMSG',
];
