/** Light that appears, moves and goes. */
import type { ActionFile } from '../../../src/engine/skeletonFile.ts';
import { chance, type Pic } from '../draw/paint.ts';
import type { ToneName } from './light.ts';
import type { RigPart } from './rig.ts';

export interface Show {
  parts: RigPart[];
  action: ActionFile;
}
/** One thing of a show and its courses, which are named without the part. */
export interface Piece {
  body: string;
  joint?: readonly [x: number, y: number];
  at: readonly [x: number, y: number];
  moves: Record<string, readonly number[]>;
}

type Course = readonly number[];
/** The same course for both directions. */
export const size = (...course: number[]): Record<string, Course> => ({ scaleX: course, scaleY: course });

export function show(ms: number, pieces: readonly Piece[], events: ActionFile['events'] = []): Show {
  const keys = pieces.flatMap(({ moves }, i) =>
    Object.entries(moves).map(([channel, course]): [string, Course] => [`p${i}.${channel}`, course]),
  );
  return {
    parts: pieces.map(({ body, at, joint = [0, 0] }, i) => ({ name: `p${i}`, at, joint, body })),
    action: { ms, keys: Object.fromEntries(keys), ...(events.length && { events }) },
  };
}

/** Shows itself quickly and fades away. */
export const flash = (start: number, full: number, end: number): Course => [0, 0, start, 0, full, 1, end, 0];

interface Flight {
  at: readonly [x: number, y: number];
  start: number;
  ms: number;
  radius: number;
  count: number;
  /** How far the sparks rise besides flying to all sides. */
  rise?: number;
}
/** Sparks that fly to all sides and go out. */
export function burstOf(body: string, { at, start, ms, radius, count, rise = 0 }: Flight): Piece[] {
  return Array.from({ length: count }, (_, i) => {
    const angle = ((i + 0.35 * (i % 3)) / count) * 2 * Math.PI;
    const reach = radius * (0.7 + 0.3 * chance(String(i), 'reach'));
    const end = start + ms * (0.75 + 0.25 * chance(String(i), 'time'));
    const last = 0.4 + 0.3 * (i % 2);
    return {
      body,
      at,
      moves: {
        x: [start, 0, (start + end) / 2, Math.cos(angle) * reach * 0.78, end, Math.cos(angle) * reach],
        y: [
          start,
          0,
          (start + end) / 2,
          Math.sin(angle) * reach * 0.78 - rise,
          end,
          Math.sin(angle) * reach - rise * 0.6,
        ],
        alpha: flash(start, start + 30, end),
        ...size(start, 1.2, end, last),
      },
    };
  });
}
/** Things that rise one after the other, for actions that go on without end. */
export function rising(body: string, count: number, ms: number, width: number, height: number): Piece[] {
  return Array.from({ length: count }, (_, i) => {
    const start = (i / count) * ms * 0.5;
    const end = start + ms * 0.5;
    const x = (((i * 0.618) % 1) - 0.5) * width;
    return { body, at: [x, 0], moves: { y: [start, 0, end, -height], alpha: flash(start, start + ms * 0.12, end) } };
  });
}

export type MakeShow = (pic: Pic, tone: ToneName) => Show;
