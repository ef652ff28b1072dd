export const events = [
  /** What the bag shows may have changed. */
  'PACK_UPDATA',
  /** Counts of things held may have changed. */
  'GOOD_NUM_REFRESH',
  /** The red dots of the bag may have changed. */
  'PACK_RED',

  /** The player has risen to a new level. */
  'LEVEL_RISEN',
  /** The player's name, sex, fashion or title has changed. */
  'USERNAME_CHANGE',
  /** Feedback has reached those who run the game. */
  'FEEDBACK_SENT',
  /** The answer to the player's feedback has come, or he may send more because a new day has begun. */
  'FEEDBACK_ANSWER',

  /** The list of owned avatar frames has come. */
  'SELFAVATERBORDER_GET_MSG',
  'SELFAVATERBORDER_UNLOCK',
  /** Another frame is worn. */
  'SELFAVATERBORDER_DRESS',
  /** A frame has run out. */
  'SELFAVATERBORDER_REFRESHUPDATE',
  /** Frames may have become affordable. */
  'SELFAVATERBORDER_REFRESHADD',
  /** The player has tapped a frame in the panel, or one of its tabs. */
  'SELFAVATERBORDER_SELECT',
  'SELFAVATERBORDER_BTN_SELECT',
  /** The chat bubbles that the player owns or wears have changed. */
  'CHATBUBBLE_GET_MSG',
  'CHATBUBBLE_SELECT',
  /** Bubbles may have become affordable. */
  'CHATBUBBLE_REFRESHADD',
];
