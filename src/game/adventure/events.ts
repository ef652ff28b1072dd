export const events = [
  /** The checkpoint, the idle income or the day's count of quick idles may have changed. */
  'AD_REFRESH',
  /** Each second: how long the income has gathered. */
  'AD_TIME_REFRESH',
  /** Each second while the lane runs: the wait for the next challenge. */
  'AD_TIME',
  /** A checkpoint was cleared. */
  'AD_NEXT_LEVEL',
  /** The lane has stopped, or runs again. */
  'ONHOOK_PAUSE',
  /** What a walker dropped has reached the chest. */
  'AD_AWARD_CHANGE',
  /** The award of a quiz or a chest is shown, or was held back by the guide. */
  'ADPANEL_BTN_VIS',
  /** A checkpoint's fight has begun, auto mode was switched, or a win pop-up has opened after any fight. */
  'MAOXIAN_AUTO_SWITCH',
  /** The idle income was claimed. */
  'RECEIVE_ADAWARD',
  /** The idle income was claimed during a forced guide: its pop-up closes. */
  'COST_ARAW_GUAJIPANEL',
  /** A quick idle went through. */
  'MOPUP_SUCCESS',
  /** The claimed clearance awards are known. */
  'ADCLEARANCE_MSG',
  /** A clearance award was claimed. */
  'ADCLEARANCE_RECEIVE',
  /** A clearance award was claimed during a forced guide: the panel of these awards closes. */
  'COST_TONGGUANPANEL',
];
