export const events = [
  /** The treasure dungeon's map, its layer or what the player carries there has changed. */
  'ASGARD_REFRESH_MAP',
  /** The health of the heroes in the treasure dungeon has changed, or who of them fights next. */
  'ASGARD_REFRESH_HERO',
  /** The player has reached another layer. */
  'ASGARD_REFRESH_REMOVE',
  /** Buffs, elixirs and runes were picked up. */
  'ASGARD_PROP_SELECT',
  'ASGARD_AWARD_REC',
  'ASGARD_RANK_MSG',
  /** Another hero was picked for the round, or one was taken out. */
  'ASGARD_SET_SELECT_HERO',
  /** A merchant of the treasure dungeon has shown his goods. */
  'ASGARD_SHOP_MSG',
  'ASGARD_STORE_BUY',
  /** The round of the treasure dungeon is over, and with it all that the player has gathered there. */
  'ASGARD_ROUND_OVER',
];
