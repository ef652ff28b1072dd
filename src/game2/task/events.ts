export const events = [
  /** The assistant's goods: a tick or a count has changed, or all ticks have. */
  'MAID_SETSHOP',
  'MAID_SJOPS_ONEKEYSEL',
  /** One more shop of a batch has sold: all that was bought so far. */
  'MAID_BUYSHOP1',
  /** The batch has ended. */
  'MAID_BUYSHOP',
  /** The assistant's affairs: an option or a tick has changed, or all ticks have. */
  'MAID_TRANS_SEL',
  'MAID_TRANS_ONEKEYSEL',
  /** The options of an affair are to be shown. */
  'MAID_TRANS_COMBO',
  /** An affair of the run is done. */
  'MAID_TRANS_OK',
  /** The run has ended, or a new day has made all affairs open again. */
  'MAID_TRANS_ALLOK',
];
