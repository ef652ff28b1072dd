export const events = {
  /** The props held have changed. */
  PACK_UPDATA: 1000,
  /** Counts of things held have changed. */
  GOOD_NUM_REFRESH: 1001,
  /** The red dots of the bag may have changed. */
  PACK_RED: 1002,

  /** The player's name or sex has changed. */
  USERNAME_CHANGE: 1100,
  /** Feedback has reached the team. */
  FEEDBACK_SENT: 1101,
  FEEDBACK_ANSWER: 1102,

  /** The list of owned avatar frames has come. */
  SELFAVATERBORDER_GET_MSG: 1110,
  SELFAVATERBORDER_UNLOCK: 1111,
  /** Another frame is worn. */
  SELFAVATERBORDER_DRESS: 1112,
  /** A frame has run out. */
  SELFAVATERBORDER_REFRESHUPDATE: 1113,
  /** Frames may have become affordable. */
  SELFAVATERBORDER_REFRESHADD: 1114,
  /** The player has tapped a frame in the panel, or one of its tabs. */
  SELFAVATERBORDER_SELECT: 1115,
  SELFAVATERBORDER_BTN_SELECT: 1116,
  /** The chat bubbles that the player owns or wears have changed. */
  CHATBUBBLE_GET_MSG: 1120,
  CHATBUBBLE_SELECT: 1121,
  /** Bubbles may have become affordable. */
  CHATBUBBLE_REFRESHADD: 1122,
} as const;
