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
/** A text below a marker moves outwards by this share of its distance from the middle, away from the next text. */
const OUTWARDS = 0.15;

/** Where a marker's gained attribute stands: below it, but above it at the arc's two ends, which have no room below. */
export const gainPoint = ({ x, y }: { x: number; y: number }, distance: number): { x: number; y: number } =>
  y === wdPoint[0].y ? { x, y: y - distance } : { x: x + (x - MIDDLE) * OUTWARDS, y: y + distance };
