export const events = [
  /** One of the assistant's goods was ticked or unticked, or its count has changed. */
  'MAID_SETSHOP',
  /** Many of the assistant's goods were ticked or unticked at once. */
  'MAID_SJOPS_ONEKEYSEL',
  /** Another shop of the assistant's batch has sold. The event brings all that was bought so far. */
  'MAID_BUYSHOP1',
  /** The assistant's batch of purchases has ended. */
  'MAID_BUYSHOP',
  /** One of the assistant's affairs was ticked or unticked, or has another option. */
  'MAID_TRANS_SEL',
  /** All of the assistant's affairs were ticked or unticked. */
  'MAID_TRANS_ONEKEYSEL',
  /** The player has tapped an affair's option box, so its options have to open. */
  'MAID_TRANS_COMBO',
  /** An affair of the assistant's run is done. */
  'MAID_TRANS_OK',
  /** The assistant's run has ended, or a new day has begun, so the affairs are listed anew. */
  'MAID_TRANS_ALLOK',
];
