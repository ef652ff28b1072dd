/** The player has two sets of teams. The request for a machine names them by these numbers. */
export const setType = { defence: 1, attack: 2 } as const;
export type SetType = (typeof setType)[keyof typeof setType];
