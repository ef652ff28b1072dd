/** Rows of `tipsConfig`. */
export const TIP = {
  tooFast: 7,
  topLevel: 9,
  slotFull: 14,
  noExclusiveArtifact: 16,
  tooFewShards: 44,
  noHeroChosen: 134,
  needsOtherHeroes: 169,
  cannotAscend: 241,
  notHalfImmortal: 267,
  nothingToReset: 294,
} as const;
