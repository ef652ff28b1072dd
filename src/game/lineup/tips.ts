/** Rows of `tipsConfig`. */
export const TIP = {
  teamIsFull: 4,
  saved: 5,
  tooFast: 7,
  nobodyPlaced: 15,
  defenceSaved: 37,
  noCandidates: 149,
  noSupportHero: 261,
} as const;
