export const events = [
  /** The player has closed the pop-up that showed what he had gained, or the guide has held it back. */
  'GONGXI_CLOSE',
  /** Relics were locked or unlocked. */
  'ARTIFACT_LOCK',
  /** The player has picked more or fewer of something in a box that offers a choice. */
  'PACK_CHOOSE',
  /** The player is sure that pieces of this quality are to be recycled. */
  'EQUIP_RESEL',
  /** Other relics are ticked for recycling. */
  'ARTIFACT_RE_SELECT_WON',
];
