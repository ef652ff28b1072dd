/** Distances to the parent's box. What is not set does not take part. */
export interface Relative {
  left?: number | undefined;
  right?: number | undefined;
  top?: number | undefined;
  bottom?: number | undefined;
  centerX?: number | undefined;
  centerY?: number | undefined;
}

export interface Span {
  /** Where the box begins, in the parent's units. */
  start: number;
  /** Size in the parent's units, when the parent decides it. */
  length?: number;
}

/** Places a box of `length` inside `room` along one axis; nothing when no distance is set. */
export function placeAlong(
  room: number,
  length: number,
  near: number | undefined,
  far: number | undefined,
  middle: number | undefined,
): Span | undefined {
  if (near !== undefined && far !== undefined) return { start: near, length: Math.max(0, room - near - far) };
  if (middle !== undefined) return { start: (room - length) / 2 + middle };
  if (near !== undefined) return { start: near };
  if (far !== undefined) return { start: room - far - length };
  return undefined;
}
