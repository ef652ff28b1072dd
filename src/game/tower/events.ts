export const events = [
  /** Sent every second, for the countdown of the automatic climb. */
  'TOWER_TIME_REFRESH',
  /** The server has told the state of a tower, or a new day has begun. */
  'TOWER_MSG',
  /** A floor of the main tower or of a camp tower was won or lost. */
  'TOWER_CHELLENGE',
  /** A fight in any of the towers has begun or ended, or one in the treasure dungeon has ended. */
  'FIGHT_OVER',
  'TOWER_MOPUP',
  'TOWER_RECEIVEAWARD',
  /** A camp tower's awards for the first to clear a floor may have changed. */
  'TOWER_RECEIVERANKAWARD',
];
