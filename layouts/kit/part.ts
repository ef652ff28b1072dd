import type { PictureHint } from '../../standin/art/index.ts';
import type { Tone } from './colors.ts';

/** Where a part stands in what holds it. Left out, the row, column or pattern that holds it decides. */
export interface Spot {
  x?: number;
  y?: number;
  /** Distances to the edges of what holds it. With both of a pair it is stretched. */
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  /** Distance of its middle from the middle of what holds it. */
  centerX?: number;
  centerY?: number;
  /** Left out, the part has its own size, or takes the room that there is. */
  w?: number;
  h?: number;
}

export interface Place extends Spot {
  /** The point that x and y mean, as a share of the size: 0.5 is the middle. */
  anchor?: number | readonly [x: number, y: number];
  scale?: number;
  /** Left and right exchanged; its middle stays where it is. */
  mirrored?: boolean;
  rotation?: number;
  alpha?: number;
  hidden?: boolean;
  /** Takes taps. Only for parts on which a tap does something, and for grounds that must block taps. */
  touch?: boolean;
  /** The node's own name, beside its field: the tutorial finds by it what it points at. */
  name?: string;
  /** What the texts inside it stand on, where that changes. */
  ground?: Ground;
  /** Why the part may reach out of what holds it. */
  outside?: string;
  /** What pictures of the scene show here in place of what code will set. The game never gets it. */
  sample?: Sample;
}

/**
 * A text or a picture's path, whether it shows, any properties, the parts that code puts in, or for a list what each
 * cell shows by field.
 */
export type Sample =
  string | boolean | Part | readonly Part[] | readonly Cell[] | { readonly [property: string]: unknown };
export type Cell = { readonly [field: string]: Sample };

/** What text stands on. It decides the colour of texts that state none. */
export type Ground = 'silk' | 'azure' | 'scenery';

/** A node of a scene while it is being laid out. */
export interface Part {
  /** Its class; a "Group" only places its parts and leaves no node behind. */
  is: string;
  /** The field of the view that holds it. */
  as: string;
  /** A second field, by which a shared piece finds it whatever the scene calls it: "claim.title". */
  role?: string;
  place: Place;
  /** Own size; 0 takes the room that there is. */
  w: number;
  h: number;
  /** Sizes that the content decides at run time. */
  free: { w: boolean; h: boolean };
  set: Record<string, unknown>;
  tone?: Tone;
  ground?: Ground;
  scripts: string[];
  parts: readonly Part[];
  hints: Record<string, PictureHint>;
  /** The scene of a list's cells. */
  cell?: string;
}

export function part(is: string, as: string, place: Place, more: Partial<Part> = {}): Part {
  const { w = 0, h = 0, ground } = place;
  const grounded = ground && { ground };
  return {
    is,
    as,
    place,
    w,
    h,
    free: { w: false, h: false },
    set: {},
    scripts: [],
    parts: [],
    hints: {},
    ...grounded,
    ...more,
  };
}

/** The same part in another place. */
export const placed = (place: Place, it: Part): Part => ({
  ...it,
  place: { ...it.place, ...place },
  w: place.w ?? it.w,
  h: place.h ?? it.h,
});

/**
 * Text or a picture that code sets late, or not in every state: it keeps its place, but the game begins without it. Only
 * pictures of the scene show what it says here.
 */
export function awaited(it: Part): Part {
  const field = 'text' in it.set ? 'text' : 'skin';
  return { ...it, set: { ...it.set, [field]: '' }, place: { sample: String(it.set[field]), ...it.place } };
}

/** Parts that keep their places to each other. It leaves no node; code moves or hides a `box`. */
export function group(parts: readonly Part[], place: Spot & { ground?: Ground } = {}): Part {
  const { w = reach(parts, 'x'), h = reach(parts, 'y') } = place;
  return part('Group', '', place, { w, h, parts });
}

/** How far parts reach from the corner. Those that take whatever room there is don't count. */
export function reach(parts: readonly Part[], axis: 'x' | 'y'): number {
  const [size, near, far] = axis === 'x' ? (['w', 'left', 'right'] as const) : (['h', 'top', 'bottom'] as const);
  const ends = parts.map((it) => {
    const { place } = it;
    if (place[far] !== undefined) return 0;
    const start = place[axis] ?? place[near] ?? 0;
    const length = it[size] * (place.scale ?? 1);
    return start + length * (1 - (place[axis] === undefined ? 0 : anchorOf(it, axis)));
  });
  return Math.max(0, ...ends);
}

export function anchorOf({ place: { anchor = 0 } }: Part, axis: 'x' | 'y'): number {
  return typeof anchor === 'number' ? anchor : anchor[axis === 'x' ? 0 : 1];
}

/** Whether the part itself says where it stands along an axis. */
export function hasSpot({ place }: Part, axis: 'x' | 'y'): boolean {
  const names =
    axis === 'x' ? (['x', 'left', 'right', 'centerX'] as const) : (['y', 'top', 'bottom', 'centerY'] as const);
  return names.some((name) => place[name] !== undefined);
}

/** The fields by which a view reaches the part. */
export const fieldsOf = ({ as, role }: Part): string[] => [as, role ?? ''].filter(Boolean);

/** Every part, also those inside others. */
export const allParts = (parts: readonly Part[]): Part[] => parts.flatMap((it) => [it, ...allParts(it.parts)]);

const isPart = (value: unknown): value is Part => typeof value === 'object' && value !== null && 'hints' in value;
/** The parts that code puts into this one, as its sample shows them; nothing when the sample is another. */
export function partsIn(sample: Sample | undefined): readonly Part[] | undefined {
  if (isPart(sample)) return [sample];
  return Array.isArray(sample) && isPart(sample[0]) ? (sample as readonly Part[]) : undefined;
}
