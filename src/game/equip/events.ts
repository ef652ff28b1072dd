export const events = [
  /** The list of owned pieces is known, or has changed. */
  'EQUIP_MSG',
  /** A hero wears other pieces. */
  'EQUIP_HERO',
  /** A piece or its wearer has changed. */
  'EQUIP_LV',
  /** Pieces were locked or unlocked. */
  'EQUIP_LOCK',
  /** On the equipment panel or the relic screen another hero was picked. */
  'EQUIP_HEROSEL',
  /** On the equipment panel another piece, or other material, was picked. */
  'EQUIP_UPDATA',
  /** The choice of a piece is filtered by another suit. */
  'EQUIP_SUIT',
  /** The choice of a piece is sorted by another attribute. */
  'EQUIP_SELATT',
  /** On the compose screen another divine weapon was picked. */
  'EQUIP_ARTSEL',
  /** On the compose screen the piece to raise or its material has changed. */
  'EQUIP_CLASS_SEL',
  /** A class-up on the compose screen lacks material. */
  'EQUIP_BUZU_TIP',

  /** The recipes are new, or a job was collected. */
  'EQUIP_FORGING_MSG',
  /** A recipe was picked, or its job has started or was stopped. */
  'EQUIP_FORGING_SELECT',
  /** An ingredient slot has changed. */
  'EQUIP_FORGING_SELECT_MATER',
  /** Another class of recipes was picked. */
  'EQFG_BTN_SELECT',
  /** Other materials are marked to be taken apart. */
  'CAILITAO_SELECT',
  /** Materials were taken apart. */
  'FENJIE_REFRESH',
];
