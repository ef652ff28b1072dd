/** The lead's features, by their `type` in `systemOpenConfig`. Ours: the numbers of `realm` and `tree`. */
export const leadFeature = { realm: 16, fashions: 20, titles: 33, tree: 39, realmPass: 282 } as const;

/** The skip ids of the lead's screens. */
export const leadWay = { realm: 31, fashions: 2202, titles: 2203, tree: 2204 } as const;
