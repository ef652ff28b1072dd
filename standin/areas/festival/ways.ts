/** Where the things of the festivals come from. A way's id is also its skip id. */

export const way = { stages: 4301, board: 4302, beacons: 4303, recipes: 4304, claw: 4305 } as const;
