/** Texts of the tips table. */
export const tip = {
  tooFew: 21,
  nothingTyped: 142,
  bannedWords: 143,
  noKind: 144,
  noText: 145,
  enoughToday: 157,
  renamed: 159,
  sameName: 160,
} as const;
