/** Where the markers of the stages 1 to 8 stand. The scene draws them from the same numbers. */
export const wdPoint = [
  { x: 78, y: 628 },
  { x: 136, y: 692 },
  { x: 219, y: 731 },
  { x: 314, y: 752 },
  { x: 409, y: 752 },
  { x: 502, y: 731 },
  { x: 586, y: 692 },
  { x: 644, y: 628 },
] as const;
