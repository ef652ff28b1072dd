export const events = [
  /** The state of the team arena has come, or has changed after a match or at midnight. */
  'TEAMARENA_MSG',
  /** The player has bought challenges. */
  'TEAMARENA_BUYFIGHTCOUNT',
  'TEAMARENA_CREATETEAM',
  /** The player's team was dissolved, or he was moved out. */
  'TEAMARENA_DISTEAM',
  /** The player has left his team. */
  'TEAMARENA_EXITTEAM',
  /** The captain has moved a member out. */
  'TEAMARENA_RSH',
  /** The team has another name. */
  'TEAMARENA_NAME',
  /** Who may start a match has changed. */
  'TEAMARENA_PLAYERFIGHT',
  /** An opposing team was drawn. */
  'TEAMARENA_FIGHT',
  /** The teams of the match that was drawn have come anew. */
  'TEAMARENA_AGAINP',
  /** Two members of the player's team have changed places in the coming match. */
  'TEAMARENA_SWITCHPLACE',
  /** A list of the hall has come: players without a team, teams, or invitations and applications. */
  'TEAMARENA_HALLMSG',
  'TEAMARENA_HALL1MSG',
  'TEAMARENA_HALL2MSG',
  /** The invitations and applications that the player can answer have changed. */
  'TEAMARENA_ASKING',
  /** The list of friends without a team has come, or that of the friends' teams. */
  'TEAMARENA_FIGHTHALLMSG',
  'TEAMARENA_FIGHTTEAMMSG',
  /** The team's chat has a new line. */
  'TEAMARENA_CHAT',
  /** A page of the ranking has come. */
  'TEAMARENA_RANK',
  /** The awards for ranks have changed. */
  'TEAMARENA_AWARD',
  /** The team's past matches have come. */
  'TEAMARENA_WARMSG',
];
