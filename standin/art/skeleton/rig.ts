/** From drawn parts and their motion to the two files of a skeleton. */
import { type ActionFile, type PartFile, readSkeleton, type SkeletonFile } from '../../../src/engine/skeletonFile.ts';
import { outlineOf } from '../../../src/engine/skeletonPose.ts';
import type { Pic } from '../draw/paint.ts';
import { makeSheet, type Sheet } from './sheet.ts';
import { type Hanging, withSway } from './sway.ts';

export interface RigPart {
  name: string;
  on?: string;
  /** The joint, in the units of the drawing. */
  at: readonly [x: number, y: number];
  /** The drawing; several show one at a time. A part without one is a place that others follow. */
  body?: string | readonly string[];
  /** The joint in the drawing's own coordinates, if these aren't those of the whole. */
  joint?: readonly [x: number, y: number];
}

/** Something drawn that moves. All lengths are units of its drawing. */
export interface Rig {
  pic: Pic;
  parts: readonly RigPart[];
  actions: SkeletonFile['actions'];
  always?: ActionFile;
  sway?: readonly Hanging[];
  /** One action passes softly into the next, and a health bar has its place above the head. */
  alive?: boolean;
  /** The point on which it stands. */
  ground: readonly [x: number, y: number];
  /** Design units for each unit of the drawing. */
  scale: number;
  /** Pixels for each design unit. */
  density: number;
}

const bodiesOf = ({ body }: RigPart): readonly string[] => (typeof body === 'string' ? [body] : (body ?? []));
const round = (value: number): number => Math.round(value * 100) / 100;

export function sheetOf({ pic, parts, scale, density }: Rig): Sheet {
  const pieces = parts.flatMap((part) => bodiesOf(part).map((body) => ({ body, joint: part.joint ?? part.at })));
  return makeSheet(pic, pieces, scale, density);
}

function partFiles({ parts, ground, scale }: Rig, cuts: Sheet['cuts']): PartFile[] {
  let next = 0;
  return parts.map((part) => {
    const frames = bodiesOf(part).map(() => cuts[next++]!);
    return {
      name: part.name,
      ...(part.on && { on: part.on }),
      at: [round((part.at[0] - ground[0]) * scale), round((part.at[1] - ground[1]) * scale)] as const,
      ...(frames.length && { frames }),
    };
  });
}

/** Times in whole ms, lengths in design units. */
function inDesignUnits(action: ActionFile, scale: number): ActionFile {
  const keys = Object.entries(action.keys).map(([key, course]) => {
    const unit = /\.[xy]$/.test(key) ? scale : 1;
    return [key, course.map((value, i) => (i % 2 ? round(value * unit) : Math.round(value)))];
  });
  return { ...action, ms: Math.round(action.ms), keys: Object.fromEntries(keys) };
}

/** Between the head and the health bar above it. */
const BAR_GAP = 22;

/** The top of the head with all that it wears; weapons and wings may reach higher. */
function topOf(parts: PartFile[]): number {
  const isHead = ({ name, on }: PartFile) => name === 'head' || on === 'head';
  const seen = parts.some(isHead) ? parts.map((it) => (isHead(it) ? it : { ...it, frames: [] })) : parts;
  const [, top = 0] = outlineOf(readSkeleton({ parts: seen, actions: {} }));
  return top;
}

const LOOPS = /stand|move/;

export function skeletonOf(rig: Rig, { cuts }: Sheet): SkeletonFile {
  const { actions, always, sway = [], alive, scale } = rig;
  const parts = partFiles(rig, cuts);
  const hanging = sway.map((it) => ({ ...it, length: it.length * scale }));
  const finished = Object.entries(actions).map(([name, action]) => {
    if (typeof action === 'string') return [name, action];
    return [name, withSway(parts, inDesignUnits(action, scale), hanging, LOOPS.test(name))];
  });
  return {
    parts,
    actions: Object.fromEntries(finished),
    ...(always && { always: inDesignUnits(always, scale) }),
    ...(alive && { blend: 90, bar: { tx: 0, ty: Math.round(topOf(parts)) - BAR_GAP } }),
  };
}
