export const events = [
  /** The player has entered a realm, or the state of the realm or of its points has come anew. */
  'SECRET_MSG',
  /** The idle chest is full; each second. */
  'ONHHOOK_AWARD',
  /** The idle chest was emptied. */
  'SECRES_AWARD',
  /** The guilds' ranking in the realm. */
  'SECERT_RANK',
  /** Another five points of the realm are on view. */
  'SECRET_SEL',
  /** Challenges for points were bought. */
  'SECRET_COUNT',
  /** The bonus item was used. */
  'SECRET_PROP',
  /** The state of the cross-server boss. */
  'SERVERBOSS_MSG',
];
