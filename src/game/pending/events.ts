/** Events of features that aren't there yet. Whoever builds one takes its events along. */
export const events = [
  /** One of the wedding's red packets has changed: its number. */
  'RMARRIAGE_REDCHANGE',
  /** All of them are gone. */
  'MARRIAGE_REDPACK',
  /** The ranked league has told the player's division. */
  'RANK_MATCH_GET_MSG',
  /** The daily battle pass has changed. */
  'TYWARMAK_RSH',
];
