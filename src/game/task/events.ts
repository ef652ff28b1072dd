export const events = [
  /** A list of tasks is new, or a task was claimed. */
  'TASK_UPDATA',
  /** The progress of a task has grown, or tasks have begun anew with the day. */
  'TASK_ACHIEVE',
  /** The activeness or its claimed chests have changed. */
  'TASK_ACTIVEBOX',

  /** The seven-day targets: their state has changed, a target or a score award was claimed, another day is shown. */
  'TARGET_SEVEN_MSG',
  'TARGET_SEVEN_DAYUPDATA',
  'TARGET_SEVEN_AWARD',
  'TARGET_SEVEN_DAYTAB',

  /** The state of the invitations has changed. */
  'INVITATION_FRIEND',

  /** The growth path: its progress has changed, a task was claimed, the final award was claimed. */
  'QIANLONGLIYING_GET_MSG',
  'QIANLONGLIYING_GET',
  'QIANLONGLIYING_GET_FINAL',

  /** Online awards: some were claimed, a second has passed. */
  'ONLINE_REWARDS',
  'ONLINE_REWARDS_TIME',

  /** Retrieval: the server has told its state, its button may have to change, a kind was retrieved. */
  'RETRIEVE_MSG',
  'RETRIEVE_REFRESH',
  'RETRIEVE_AWARD',

  /** The player has signed in, or a new day has begun. */
  'MONTH_SIGN',

  /** The awards for the first ten days: the server has told of them, or one was claimed. */
  'TEN_DAY_LOGIN',

  /** The travel level: its state has changed, the award of a level was claimed. */
  'TRAVELSLV_MSG',
  'TRAVELSVL_AWARD',
] as const;
