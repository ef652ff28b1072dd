import type { PictureHint } from '../../standin/art/index.ts';

/** Where a part stands in what holds it. Left out, the row, column or panel that holds it decides. */
export interface Place {
  x?: number;
  y?: number;
  w?: number;
  h?: number;
  /** Distances to the edges of the parent; they follow a parent that changes its size. */
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  /** Distance of the middle from the parent's middle. */
  centerX?: number;
  centerY?: number;
  /** The point that x and y mean, as a share of the size: 0.5 is the middle. */
  anchor?: number | readonly [x: number, y: number];
  scale?: number;
  rotation?: number;
  alpha?: number;
  hidden?: boolean;
  /** Takes taps. Only what a tap does something with, and grounds that must block. */
  touch?: boolean;
  /** The name by which the tutorial finds the node. */
  name?: string;
  /** Takes the room that the others in the column leave. */
  grow?: boolean;
}

/** A node of a scene while it is being laid out. */
export interface Part {
  /** Its class; a "Group" only places its parts and leaves no node behind. */
  is: string;
  as: string;
  place: Place;
  /** Size that it takes up. */
  w: number;
  h: number;
  /** The size is written into the scene; otherwise the node's own content decides at run time. */
  sized: boolean;
  set: Record<string, unknown>;
  scripts: string[];
  parts: Part[];
  hints: Record<string, PictureHint>;
  /** The scene of a list's cells, for pictures of the scene. */
  cell?: string;
}

export function part(is: string, as: string, place: Place, more: Partial<Part> = {}): Part {
  const { w = 0, h = 0 } = place;
  return { is, as, place, w, h, sized: true, set: {}, scripts: [], parts: [], hints: {}, ...more };
}

/** The same part in another place. */
export const at = (x: number, y: number, it: Part): Part => ({ ...it, place: { ...it.place, x, y } });
export const placed = (place: Place, it: Part): Part => ({ ...it, place: { ...it.place, ...place } });

const anchorOf = ({ place: { anchor = 0 } }: Part): readonly [number, number] =>
  typeof anchor === 'number' ? [anchor, anchor] : anchor;

/** Puts the upper left corner of a part's box at a point. */
export function corner(x: number, y: number, it: Part): Part {
  const [ax, ay] = anchorOf(it);
  return at(x + ax * it.w, y + ay * it.h, it);
}

export function group(parts: readonly Part[], place: Place = {}): Part {
  const w = place.w ?? Math.max(0, ...parts.map((it) => (it.place.x ?? 0) - anchorOf(it)[0] * it.w + it.w));
  const h = place.h ?? Math.max(0, ...parts.map((it) => (it.place.y ?? 0) - anchorOf(it)[1] * it.h + it.h));
  return part('Group', '', place, { w, h, parts: [...parts] });
}

/** Every part, also those inside others. */
export const allParts = (parts: readonly Part[]): Part[] => parts.flatMap((it) => [it, ...allParts(it.parts)]);
