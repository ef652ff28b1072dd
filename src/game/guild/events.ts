export const events = [
  /** The guild's card, its settings or its members have changed; also when the player has come in or is out. */
  'GUILD_MSGALL',
  /** Builds: their log or the player's count. */
  'GUILD_BUILDALL_MSG',
  /** The players to recruit have come. */
  'GUILD_REC_MSG',
  /** A player was invited. */
  'GUILD_RECRUIT',
  /** The applications have changed. */
  'GUILD_APPLY',
  /** The guilds that a player can join, or his applications, have changed. */
  'GUILD_LIST',
  /** The ranking of the members has come. */
  'GUILD_RANK',
  /** The affairs of the guild: they or their level have changed; one was started. */
  'GUILD_AFFAIR_GET_MSG',
  'GUILD_AFFAIR_START',
  /** The player was removed from the guild: its screens lead back to the city. */
  'KICK_SHOW_LIST',
  /** The red dots of the guild battle have to be asked anew. */
  'GUILD_BATTLE_RED',

  /** The guild's beasts are known, or known anew. */
  'GUILDDOGZ_MSG',
  /** A beast was unlocked: by anybody, by the player. */
  'GUILDDOGZ_UNLOCK',
  'GUILDDOGZ_UNLOCK_SELF',
  /** A beast was fed: by anybody, by the player. */
  'GUILDDOGZ_EAT',
  'GUILDDOGZ_EAT_SELF',
  /** Another beast was chosen. */
  'GUILDDOGZ_SELECT',

  /** The state of the guild boss has changed. */
  'GUILD_BOSS_MSG',
  /** Its damage ranking has come. */
  'GUILD_BOSS_RANKMSG',
  /** An award for damage was claimed. */
  'GUILD_BOSS_TASK',
  /** A treasure was drawn. */
  'GUILD_BOSS_TREA',
  /** A finger lies on a skill of a boss or a beast; it has gone. */
  'GUILD_BOSS_SKILL_DOWN',
  'GUILD_BOSS_SKILL_UP',

  /** The season of the guild battle has come, or a battle begins. */
  'GUILDBATTLE_GETMSG',
  /** The day's battle has ended by the clock. */
  'GUILDBATTLE_OVER',
  /** The server has named the winner of the day's battle. */
  'BATTLE_FIGHT_OVER',
  /** An attack has changed the stars. */
  'GUILD_BATTLE_FIGHT',
  /** The guild's bonus in the battle has grown. */
  'BATTLE_RUSH_BUFF',
  /** The chests of the last battle: they have come, one was opened, they are gone. */
  'GUILDBATTLE_BOXGETMSG',
  'GUILDBATTLE_DRAWBOX',
  'REMOVE_GUILDBATTLEBOXPANEL',
  /** A page of a ranking: of the guilds, of their members' feats. */
  'BATTLE_RANK_GETMSG',
  'BATTLE_FEATS_GETMSG',
  /** The attacks of the battle; the battles before. */
  'BATTLE_GET_RECORD',
  'BATTLE_FIGHT_RECORD',

  /** The city war: a state or its cities have changed. */
  'DEFENSE_UPDATA',
  /** Its awards or its income: claimed, collected, or ready. What the income has brought together. */
  'DEFENSE_AWARD',
  'DEFENSE_AWARD_TONGBU',
  /** Of the city on the screen: who defends it, the members' teams, the beasts. */
  'DEFENSE_ONECITY_MSG1',
  'DEFENSE_ONECITY_MSG2',
  'DEFENSE_ONECITY_MSG3',
  /** What could be garrisoned has changed, on the map of a state and on that of all. */
  'DEFENSE_ZHUSHOU',
  'DEFENSE_ZHUSHOU2',
  /** The number of attacks that the player can make has changed. */
  'DEFENSE_BUY_LING_SUC',
  /** The guild's teams have come; its cities. */
  'DEFENSE_FIGHTINFO1',
  'DEFENSE_FIGHTINFO2',
  /** A page of the ranking by feats; the reports. */
  'DEFENSE_RANK',
  'DEFENSE_REPORT',
  /** The defence soul has risen by a level. */
  'DEFENSESOUL_LVUP',
] as const;
