export const events = [
  /** The mounts or their fragments have changed. With `true`, the screen keeps them in their order. */
  'MOUNT_INFO',
  /** A mount was gained or has grown: its id. */
  'MOUNT_LVUP',
  'MOUNT_BLOOD',
  /** The player has mounted or dismounted. */
  'MOUNT_MSG_RIDE',
  /** The activated mount skins, or the worn one, have changed. */
  'MOUNTSKIN_ACTION',
  'MOUNTSKIN_SELECT',
  /** The heroes that are unlocked in the codex, or those that it lists, may have changed. */
  'ATLAS_MSG',
  /** A story's award was claimed. */
  'ATLAS_RSH',
  /** The codex's full-screen viewer has closed: the pose that it showed. */
  'ATLAS_STORY_COST',
  /** Another relic was chosen in the codex. */
  'ARTIATLAS_SELECT',
  /** Another chapter of the strategy guide was chosen, or another page. */
  'GONGLUE_SETBTN1',
  'GONGLUE_SETBTN2',
  /** A recommended line-up was unfolded or folded. */
  'RECOMMEND_SET',
  /** A hero's first page of comments and his likes have both arrived, or couldn't be loaded. */
  'REVIEWHERO_MSG',
  /** A later page of comments has arrived, or couldn't be loaded. */
  'REVIEWHERO_REVIEW1',
  /** The player has posted a comment, liked the hero, or voted on a comment. */
  'REVIEWHERO_REVIEW',
  'REVIEWHERO_LIKE',
  'REVIEWHERO_DIANZAN',
];
