/** Ids of texts in `tipsConfig`. */
export const tip = { dayHasPassed: 315, allPassed: 320 } as const;
