/** Rows of `tipsConfig`. */
export const tip = {
  tooFewItems: 21,
  noPiece: 22,
  topLevel: 23,
  tooFewForLevel: 24,
  nothingToWear: 25,
  notDeployed: 30,
  topClass: 87,
  notWashed: 88,
  nothingToRecycle: 137,
  wearsNothing: 181,
  realmTooLow: 299,
  noMainPiece: 302,
  bagFull: 303,
} as const;
