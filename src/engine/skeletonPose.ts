import { type Action, CHANNELS, type Skeleton, type Track } from './skeletonFile.ts';

/** Every channel of every part, one after the other. */
export type Pose = Float64Array;
/** For each part a matrix (a, b, c, d, x, y) in the units of the skeleton, and its alpha. */
export type Places = Float64Array;

export const STEP = CHANNELS.length;
export const PLACE = 7;
const [X, Y, TURN, SCALE_X, SCALE_Y, LEAN] = CHANNELS.map((_, i) => i) as [
  number,
  number,
  number,
  number,
  number,
  number,
];
const ALPHA = CHANNELS.indexOf('alpha');
export const FRAME = CHANNELS.indexOf('frame');
const RADIANS = Math.PI / 180;
/** What parts without a carrier stand on. */
const GROUND: Places = Float64Array.of(1, 0, 0, 1, 0, 0, 1);

export function valueAt({ times, values, slopes }: Track, ms: number): number {
  const last = times.length - 1;
  if (ms <= times[0]!) return values[0]!;
  if (ms >= times[last]!) return values[last]!;
  let next = 1;
  while (times[next]! <= ms) next++;
  const before = next - 1;
  const from = values[before]!;
  if (!slopes) return from;
  const length = times[next]! - times[before]!;
  const way = values[next]! - from;
  const t = (ms - times[before]!) / length;
  const leave = slopes[before]! * length;
  const reach = slopes[next]! * length;
  return from + t * (leave + t * (3 * way - 2 * leave - reach + t * (leave + reach - 2 * way)));
}

/** Writes what the action moves; the rest of the pose stays. */
export function applyAction(pose: Pose, action: Action, ms: number): void {
  for (const track of action.tracks) pose[track.into] = valueAt(track, ms);
}

/** Moves the pose back towards an earlier one; `share` 0 is wholly the earlier. Frames don't mix. */
export function blendFrom(pose: Pose, earlier: Pose, share: number): void {
  for (let i = 0; i < pose.length; i++) {
    if (i % STEP !== FRAME) pose[i] = earlier[i]! + (pose[i]! - earlier[i]!) * share;
  }
}

/** Works out the place and the alpha of each part, which depend on those of the part that carries it. */
export function placeParts({ parts, order }: Skeleton, pose: Pose, places: Places): void {
  for (const index of order) {
    const { carrier, x: jointX, y: jointY } = parts[index]!;
    const from = index * STEP;
    const turn = pose[from + TURN]! * RADIANS;
    const cos = Math.cos(turn);
    const sin = Math.sin(turn);
    const lean = Math.tan(pose[from + LEAN]! * RADIANS);
    const scaleX = pose[from + SCALE_X]!;
    const scaleY = pose[from + SCALE_Y]!;
    const a = cos * scaleX;
    const b = sin * scaleX;
    const c = (cos * lean - sin) * scaleY;
    const d = (sin * lean + cos) * scaleY;
    const x = jointX + pose[from + X]!;
    const y = jointY + pose[from + Y]!;
    const base = carrier === undefined ? GROUND : places;
    const on = (carrier ?? 0) * PLACE;
    const to = index * PLACE;
    places[to] = base[on]! * a + base[on + 2]! * b;
    places[to + 1] = base[on + 1]! * a + base[on + 3]! * b;
    places[to + 2] = base[on]! * c + base[on + 2]! * d;
    places[to + 3] = base[on + 1]! * c + base[on + 3]! * d;
    places[to + 4] = base[on]! * x + base[on + 2]! * y + base[on + 4]!;
    places[to + 5] = base[on + 1]! * x + base[on + 3]! * y + base[on + 5]!;
    places[to + 6] = base[on + 6]! * pose[from + ALPHA]!;
  }
}

/** Corners of the box round the resting skeleton. */
export function outlineOf(skeleton: Skeleton): number[] {
  const places: Places = new Float64Array(skeleton.parts.length * PLACE);
  placeParts(skeleton, skeleton.rest, places);
  let [left, top, right, bottom] = [0, 0, 0, 0];
  for (const [index, { frames }] of skeleton.parts.entries()) {
    const [, , width, height, jointX, jointY] = frames[0] ?? [0, 0, 0, 0, 0, 0];
    const x = places[index * PLACE + 4]! - jointX;
    const y = places[index * PLACE + 5]! - jointY;
    left = Math.min(left, x);
    top = Math.min(top, y);
    right = Math.max(right, x + width);
    bottom = Math.max(bottom, y + height);
  }
  return [left, top, right, top, right, bottom, left, bottom];
}
