export const events = [
  /** Another line-up, or another of its teams, is on the board. */
  'HERO_DMBL_GETMSG',
  /** A hero was placed or moved, or several by the one-key deploy. */
  'HERO_UP_BATTLE',
  /** A hero was taken off. */
  'HERO_LOWER_ARRAY',
  /** The edited team has another formation. */
  'UPDATA_FORMATION_DATA',
  /** The line-up may have other talisman skills. */
  'RUSH_TALIS_LOOK',
  /** The line-up may have another machine, or the star map other pieces. */
  'APPLIANCEDMBLRUSH',
];
