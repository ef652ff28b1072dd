export const events = [
  /** The server has sent the player's machines. */
  'APPLIANCE_GETMSG',
  /** Another machine is on the screen. */
  'APPLIANCE_RUSH_SELECT',
  /** Machines wear other parts. */
  'APPLIANCE_EQUIP_RUSH',
  /** A request to wear parts was answered. */
  'APPLIANCEEQUIP_WEAR',
  'APPLIANCE_HERO_RUSH',
  'APPLIANCE_OPEN',
  'APPLIANCE_SLIT_OPEN',
  /** The player has more or fewer parts, or an award of the pass was claimed. */
  'APPLIANCE_YCRED',
  /** A finger lies on a talent or a skill. */
  'APPLIANCE_CLICK_TALENT',
  /** The finger on a talent or a skill was lifted. */
  'APPLIANCE_UP_TALENT',
  'APPLIANCENUCLEUSCLASSUP',
  'APPLIANCENUCLEUSSKILLUP',
  /** Other parts were chosen for a compound. */
  'APPLIANCEHCRUSSLECTPANEL',
  /** The choice of parts for a compound has closed, or another part is to be made. */
  'APPLIANCEHCRUSHCAILIAO',
  'APPLIANCEHCSUCCESS',
  /** The player has chosen other parts to recycle. */
  'APPLIANCEEQUIPREPROPRUSH',
  'APPLIANCEEQUIPRESUCCESS',
  /** The recycling pop-up has closed after parts were recycled, so the bag has to be drawn anew. */
  'APPLIANCEEQUIPBACKRUSH',
];
