/** Rows of `tipsConfig`. */
export const TIP = {
  tooFast: 7,
  topLevel: 9,
  tooFewShards: 44,
  noHeroChosen: 134,
  needsOtherHeroes: 169,
  notHalfImmortal: 267,
} as const;
