/** Rows of `tipsConfig`. */
export const TIP = {
  talismansSaved: 18,
  noFreeSlot: 19,
  tooFew: 21,
  tooFewMaterials: 68,
  realmTasksOpen: 70,
} as const;
