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

const MIDDLE = 360;
/** By this share of its distance from the middle, a text below a marker moves outwards, clear of the next one. */
const OUTWARDS = 0.15;

/** Where the gain of a marker stands: below it, but above the two ends of the arc, which have no room. */
export const gainPoint = ({ x, y }: { x: number; y: number }, distance: number): { x: number; y: number } =>
  y === wdPoint[0].y ? { x, y: y - distance } : { x: x + (x - MIDDLE) * OUTWARDS, y: y + distance };
