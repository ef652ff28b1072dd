export const events = [
  /** A hero has taken gifts. */
  'FAVORABILITY_ZENGSONG',
  /** A hero says something about his gifts. The event carries the words. */
  'FAVORABILITY_DUIHUA',
  /** An award of an affinity level was claimed. */
  'FAVORABILITY_RECAWARD',
  /** The red dot of affinity may have changed. */
  'FAVORABILITY_RED',
  /** The support level rose; true: it is the first. */
  'HEROSUPPORTUPSUCCESS',
];
