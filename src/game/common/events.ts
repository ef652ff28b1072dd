export const events = [
  /** A fight of a series has ended: the strip with its marks is drawn anew. */
  'WANGZUO_FIGHT_REFRESH',
];
