/** Where each slot of the wheel begins, in degrees from the top, and how wide it is. */
export const SLOT_ANGLES: readonly number[] = [10, 60, 110, 160, 220, 270, 320];
export const SLOT_SPREAD = 30;
