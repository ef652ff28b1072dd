import { anchorOf, type Ground, type Part } from './part.ts';

/** A line across what holds a part: `share` of its size, and `at` more. */
interface Line {
  share: number;
  at: number;
}

/** Where a part begins and ends along one axis. `hold` is the point of it that stays when its content grows. */
export interface Span {
  start: Line;
  end: Line;
  hold: number;
}

/** A part without the groups around it, placed in the node that will hold it. */
export interface Solved {
  it: Part;
  x: Span;
  y: Span;
  /** What the texts in it stand on. */
  ground: Ground;
  /** What it stands on itself. */
  below: Ground;
}

export type Axis = 'x' | 'y';
export const namesOf = {
  x: { size: 'w', near: 'left', far: 'right', middle: 'centerX', length: 'width', anchor: 'anchorX' },
  y: { size: 'h', near: 'top', far: 'bottom', middle: 'centerY', length: 'height', anchor: 'anchorY' },
} as const;

const WHOLE: Span = { start: { share: 0, at: 0 }, end: { share: 1, at: 0 }, hold: 0 };

function spanOf(it: Part, axis: Axis): Span {
  const names = namesOf[axis];
  const { [axis]: point, [names.near]: near, [names.far]: far, [names.middle]: middle, scale = 1 } = it.place;
  const length = it[names.size] * scale;
  const from = (share: number, at: number, hold: number): Span => ({
    start: { share, at },
    end: { share, at: at + length },
    hold,
  });
  if (point !== undefined) return from(0, point - anchorOf(it, axis) * length, anchorOf(it, axis));
  if (middle !== undefined) return from(0.5, middle - length / 2, 0.5);
  const stretches = length === 0 && !it.free[names.size];
  if (stretches || (near !== undefined && far !== undefined)) {
    return { start: { share: 0, at: near ?? 0 }, end: { share: 1, at: -(far ?? 0) }, hold: 0 };
  }
  return far === undefined ? from(0, near ?? 0, 0) : from(1, -far - length, 1);
}

function within(holder: Span, { start, end, hold }: Span): Span {
  const along = ({ share, at }: Line): Line => ({
    share: holder.start.share + share * (holder.end.share - holder.start.share),
    at: holder.start.at + share * (holder.end.at - holder.start.at) + at,
  });
  return { start: along(start), end: along(end), hold };
}

/**
 * Leaves the groups out and gives their parts the places that they had inside them. If a holder without a picture says
 * that it is azure, its first part makes it so, and that part itself stands on what is `under` the holder.
 */
export function solve(parts: readonly Part[], ground: Ground, under = ground, across = WHOLE, down = WHOLE): Solved[] {
  return parts.flatMap((it, i) => {
    const x = within(across, spanOf(it, 'x'));
    const y = within(down, spanOf(it, 'y'));
    const on = it.ground ?? ground;
    const below = i === 0 && ground === 'azure' ? under : ground;
    return it.is === 'Group' ? solve(it.parts, on, below, x, y) : [{ it, x, y, ground: on, below }];
  });
}

export const pointIn = (room: number, { share, at }: Line): number => share * room + at;
