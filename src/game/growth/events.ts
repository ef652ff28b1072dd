export const events = [
  /** The talismans or their fragments are new; 1: their order stays. */
  'TALISMAN_MSG',
  /** 1: the selected talisman was improved; -1: it was composed. */
  'TALISMAN_UP',
];
