export const events = [
  /** The guild's card, its settings or its members have changed, or the player has joined or left it. */
  'GUILD_MSGALL',
  /** The log of what members have built for the guild today, or the player's count, has changed. */
  'GUILD_BUILDALL_MSG',
  /** The players to recruit have come, or the day's invitations have begun anew. */
  'GUILD_REC_MSG',
  /** A player was invited. */
  'GUILD_RECRUIT',
  /** The applications have changed. */
  'GUILD_APPLY',
  /** The guilds that a player can join, or his applications, have changed. */
  'GUILD_LIST',
  /** The ranking of the members has come. */
  'GUILD_RANK',
  /** The guild's affairs or their level have changed, or a new day has begun. */
  'GUILD_AFFAIR_GET_MSG',
  /** An affair was started. */
  'GUILD_AFFAIR_START',
  /** The player has lost his place in the guild: its screens lead back to the city. */
  'KICK_SHOW_LIST',
  /** The red dots of the guild battle or of the sect tournament may have changed. */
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
  /** The guild boss's damage ranking has come. */
  'GUILD_BOSS_RANKMSG',
  /** An award for damage to the guild boss was claimed. */
  'GUILD_BOSS_TASK',
  /** A treasure of the guild boss was drawn. */
  'GUILD_BOSS_TREA',
  /** The player presses a skill of a boss or a beast. */
  'GUILD_BOSS_SKILL_DOWN',
  /** The player has let go of such a skill. */
  'GUILD_BOSS_SKILL_UP',

  /** The season of the guild battle has come, or the clock has begun its next phase. */
  'GUILDBATTLE_GETMSG',
  /** The day's battle has ended by the clock. */
  'GUILDBATTLE_OVER',
  /** The server has named the winner of the day's battle. */
  'BATTLE_FIGHT_OVER',
  /** An attack in the guild battle has changed the stars of a city. */
  'GUILD_BATTLE_FIGHT',
  /** The guild's bonus in the battle has grown. */
  'BATTLE_RUSH_BUFF',
  /** The chests of the last battle: they have come, one was opened, they are gone. */
  'GUILDBATTLE_BOXGETMSG',
  'GUILDBATTLE_DRAWBOX',
  'REMOVE_GUILDBATTLEBOXPANEL',
  /** A page of the guild battle's ranking of guilds has come. */
  'BATTLE_RANK_GETMSG',
  /** A page of the members' feats has come, or there is none because the guild has a bye. */
  'BATTLE_FEATS_GETMSG',
  /** The attacks of the guild battle have come. */
  'BATTLE_GET_RECORD',
  /** The guild's earlier battles have come. */
  'BATTLE_FIGHT_RECORD',

  /** The city war: a state or its cities have changed. */
  'DEFENSE_UPDATA',
  /** An award of the city war was earned or claimed, or its income was collected or is complete. */
  'DEFENSE_AWARD',
  /** The server has told what the income of the city war has gathered so far. */
  'DEFENSE_AWARD_TONGBU',
  /** Details of the city on the screen have come: its defenders, the members' teams, the beasts. */
  'DEFENSE_ONECITY_MSG1',
  'DEFENSE_ONECITY_MSG2',
  'DEFENSE_ONECITY_MSG3',
  /** A garrison in the city war has changed, or whether the guild has a free beast. */
  'DEFENSE_ZHUSHOU',
  /** A garrison in the city war has changed. */
  'DEFENSE_ZHUSHOU2',
  /** The number of attacks that the player can make has changed. */
  'DEFENSE_BUY_LING_SUC',
  /** The guild's teams in the city war have come. */
  'DEFENSE_FIGHTINFO1',
  /** The guild's cities in the city war have come. */
  'DEFENSE_FIGHTINFO2',
  /** A page of the city war's ranking by feats has come. */
  'DEFENSE_RANK',
  /** The reports of the city war have come. */
  'DEFENSE_REPORT',
  /** The defence soul has risen by a level. */
  'DEFENSESOUL_LVUP',
] as const;
