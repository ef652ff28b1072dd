export const events = [
  /** The list of relics, or one of them, has changed. */
  'ARTIFACT_GET_MSG',
  /** A hero has put on a relic. */
  'ARTIFACT_DRESS_MSG',
  /** A hero has taken his relic off. */
  'ARTIFACT_REMOVE_MSG',
  /** The picker has put a material into the slots or taken one out. */
  'ARTIFACT_SELECT_WON',
  /** The picker of materials has closed, or the slots were filled or emptied without it. */
  'ARTIFACT_SELECT_OVER',
  /** An exclusive artifact was activated. */
  'EXCLUSIVEARTIFACT_UNLOCK',
  /** An exclusive artifact was enhanced. */
  'EXCLUSIVEARTIFACT_BUILD',
  /** An exclusive artifact was reset. */
  'EXCLUSIVEARTIFACT_RECOVER',
];
