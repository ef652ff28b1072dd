/** The shop that the championship's buttons open. */
export const ARENA_SHOP = { type: 1, selectId: 1 } as const;
