export const events = [
  /** The player has closed the pop-up that showed what he had gained. */
  'GONGXI_CLOSE',
  /** Relics were locked or unlocked. */
  'ARTIFACT_LOCK',
  /** The player has picked something in a box that offers a choice. */
  'PACK_CHOOSE',
  /** The player is sure that pieces of this quality are to be recycled. */
  'EQUIP_RESEL',
  /** Other relics are ticked for recycling. */
  'ARTIFACT_RE_SELECT_WON',
];
