/** A prize table's `showRecruit`, in which 100,000 is 1%, with at most two decimals. */
export const chanceWords = (showRecruit: number): string => `${Math.floor(showRecruit / 1000) / 100}%`;
