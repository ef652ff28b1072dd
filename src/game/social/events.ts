export const events = [
  /** A channel of the chat has a new line, or a private line was taken back. */
  'CHAT_ADD_DATA',
  /** The row above the bottom bar has something new to show. */
  'CHAT_TICKER',
  /** Another channel is shown, or the shown one was cleared or muted. */
  'CHAT_BTN_SELECT',
  /** Another private partner was picked, a player's lines were deleted, or older cross-server lines have come. */
  'PRIVATE_CHAT_SELECT',
  /** The partners of the private chat have changed, because one of them has written. */
  'CHAT_PRIVATE_INFO',
  /** The player has begun a private chat. */
  'CHAT_PRIVATE_ADD',
  /** A partner of the private chat was closed. */
  'REMOVE_CHAT_OBJ',
  /** Another group of emojis was picked. */
  'CHAT_EMOTYPE_SELECT',
  /** Another thing was picked to be shared. */
  'CHAT_SHARE_SELECT',

  /** Friends, applications or the black list may have changed, or love points can be given anew. */
  'FRIEND_SHUAXIN',
  /** Love points were given, offered or taken. */
  'FRIEND_AWARD',
  /** The buttons in the rows of friends have changed. */
  'SHUOXINBTN_UPDATA',
  /** Recommended or found players have arrived. */
  'FRIEND_SEARCH',
  /** Applications were sent, or one was refused. */
  'FRIEND_FLUSH',
  /** A feature has done an affair that the daily assistant may have asked for. */
  'MAID_TRANS_JKOK',

  /** The list of mails has changed. */
  'MAIL_GET_MSG',
  'RUSH_MAIL_RED',
  /** The announcements have arrived. */
  'NOTICE_GET_MSG',
  /** A mail was opened: its id. */
  'LOOK_MAIL_SUCC',
  /** The attachments of a mail were claimed: its id. */
  'MAIL_DRAW_SUCC',

  /** The player has married or parted, or the server has told how things stand. */
  'MARRIAGE_INIT',
  /** The notices on the wall have changed. */
  'MARRIAGE_WALL',
  /** The player's own notice has been published. */
  'MARRIAGE_PUBLISHED',
  /** One of the floating red packets has changed: its slot. */
  'RMARRIAGE_REDCHANGE',
  /** All floating red packets have changed. */
  'MARRIAGE_REDPACK',

  /** The couple dungeon: its state is there, the order or the tries have changed, a sweep or a challenge is done. */
  'ME_MSG',
  'ME_CHANGETHEORDER',
  'ME_BUYCOUNT',
  'ME_SAODANG',
  'ME_FIGHT',
];
