/** Frame animations: a `Show`, drawn at even distances of time. */
import type { FrameFile } from '../../../src/engine/FrameAnimation.ts';
import { readSkeleton } from '../../../src/engine/skeletonFile.ts';
import { applyAction, PLACE, placeParts } from '../../../src/engine/skeletonPose.ts';
import { faded, group, type Pic } from '../draw/paint.ts';
import { makeSheet, type Sheet } from './sheet.ts';
import type { Show } from './show.ts';

export interface Film {
  /** In design units. */
  width: number;
  height: number;
  /** Where the show's point 0, 0 lies in the film; in the middle when left out. */
  ground?: readonly [x: number, y: number];
  /** Design units for each unit of the show. */
  scale: number;
  frames: number;
}

/** Pixels of all frames together. Light may be soft, but it has to fit into a phone. */
const MOST_PIXELS = 800_000;
const densityOf = ({ width, height, frames }: Film): number =>
  Math.min(1.5, Math.round(10 * Math.sqrt(MOST_PIXELS / (width * height * frames))) / 10);

/** What the show looks like after so many ms. */
function momentOf({ parts, action }: Show, ms: number): string {
  const skeleton = readSkeleton({ parts: parts.map(({ name, at }) => ({ name, at })), actions: { action } });
  const pose = skeleton.rest.slice();
  applyAction(pose, skeleton.actions[0]!, ms);
  const places = new Float64Array(parts.length * PLACE);
  placeParts(skeleton, pose, places);
  return parts
    .map(({ body, at, joint = at }, i) => {
      const [a, b, c, d, x, y, alpha] = places.subarray(i * PLACE);
      if (!alpha || alpha < 0.01) return '';
      const placed = `matrix(${[a, b, c, d, x, y].join(' ')}) translate(${-joint[0]} ${-joint[1]})`;
      return faded(group(String(body), placed), alpha);
    })
    .join('');
}

/** The last frame of a loop comes just before its first one. */
export function filmOf(pic: Pic, show: Show, film: Film): { sheet: Sheet; file: FrameFile } {
  const { width, height, scale, frames, ground = [width / 2, height / 2] } = film;
  const step = show.action.ms / frames;
  const joint = [-ground[0] / scale, -ground[1] / scale] as const;
  const pieces = Array.from({ length: frames }, (_, i) => ({ body: momentOf(show, (i + 0.5) * step), joint }));
  const sheet = makeSheet(pic, pieces, scale, densityOf(film));
  return { sheet, file: { size: [width, height], interval: Math.round(step), frames: sheet.cuts } };
}
