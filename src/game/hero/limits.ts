/** Numbers that the design tables of heroes are built around. */

/** The support hero's position in a line-up. Positions 1 to 9 are the grid. */
export const SUPPORT_POSITION = 10;

/** The highest star level. */
export const heroMaxStar = 20;
const STARS_IN_STAGE = 5;
/** Heroes up to this quality have no stars. */
export const noSatrQua = 2;

export const getIsSatr = (quality: number): boolean => quality > noSatrQua;

/** How many stars stand for a star level within its stage: 1 to 5, and none for level 0. */
export const getStarNum = (starLv: number): number => (starLv > 0 ? ((starLv - 1) % STARS_IN_STAGE) + 1 : 0);

/** The prop that stands in for any hero shard. */
export const UNIVERSAL_SHARD = 90001;

/** The skip id that leads to the heroes. */
export const TO_HEROES = 208;

/** `nextId` of the last row of a chain. */
export const TOP = -1;
