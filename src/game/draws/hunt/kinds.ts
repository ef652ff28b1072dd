/** What the server calls the hunts, in requests, rows and news. */
export const huntKind = { ordinary: 1, high: 2 } as const;
export type HuntKind = (typeof huntKind)[keyof typeof huntKind];

/** The features that open the hunts. Ours: that of the ordinary one. */
export const huntFeature = { ordinary: 292, high: 19 } as const;
