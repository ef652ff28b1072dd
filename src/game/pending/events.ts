/** Events of features that aren't there yet. Whoever builds one takes its events along. */
export const events = {
  RUSH_PLAYER_POWER: 9000,
  RUSH_HERO_RED: 9001,
  RUSH_LEAD_RED: 9002,
  RUSH_MAIL_RED: 9003,
  /** One of the wedding's red packets has changed: its number. */
  RMARRIAGE_REDCHANGE: 9004,
  /** All of them are gone. */
  MARRIAGE_REDPACK: 9005,
  /** The ranked league has told the player's division. */
  RANK_MATCH_GET_MSG: 9006,
  /** The attributes of a hero are new. */
  RUSH_HERO_POWER: 9007,
  /** A channel of the chat has a new line. */
  CHAT_ADD_DATA: 9008,
} as const;
