export const events = {
  /** The player has closed what showed an award. */
  GONGXI_CLOSE: 1200,
  /** Pieces of equipment were locked or unlocked. */
  EQUIP_LOCK: 1201,
  /** Relics were locked or unlocked. */
  ARTIFACT_LOCK: 1202,
  /** The player has picked something in a box that offers a choice. */
  PACK_CHOOSE: 1203,
  /** The player is sure that pieces of this quality are to be recycled. */
  EQUIP_RESEL: 1204,
  /** Other relics are ticked for recycling. */
  ARTIFACT_RE_SELECT_WON: 1205,
} as const;
