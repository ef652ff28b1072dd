/** Hair, capes and tails that hang on a moving body and come after it. */
import { type ActionFile, readSkeleton, type Skeleton, type SkeletonFile } from '../../../src/engine/skeletonFile.ts';
import { applyAction, PLACE, type Places, placeParts } from '../../../src/engine/skeletonPose.ts';

export interface Hanging {
  part: string;
  /** The part that it hangs on. */
  on: string;
  /** Cloth keeps its upper edge and leans; hair turns. */
  by: 'turn' | 'lean';
  /** How far below the joint the part is heaviest. */
  length: number;
  /** The share of the carrier's turn that the part follows at rest: 0 hangs straight down, 1 is stiff. */
  stiff: number;
  /** How many degrees the wind moves the part while nothing else happens. */
  wind: number;
  /** How many degrees the part swings at most. */
  most: number;
}

const STEP_MS = 8;
/** The angular frequency of 1.7 swings a second, and how soon they die away. */
const RATE = 2 * Math.PI * 1.7;
const DAMPING = 0.42;
const KEY_MS = 56;

/** Where every part is at each step of the only action. */
function courseOf(skeleton: Skeleton): Places[] {
  const action = skeleton.actions[0]!;
  const pose = skeleton.rest.slice();
  return Array.from({ length: Math.ceil(action.ms / STEP_MS) + 1 }, (_, i) => {
    const places = new Float64Array(skeleton.parts.length * PLACE);
    applyAction(pose, action, Math.min(i * STEP_MS, action.ms));
    placeParts(skeleton, pose, places);
    return places;
  });
}

interface Joint {
  x: number;
  turn: number;
}
function jointIn(course: readonly Places[], part: number, carrier: number): Joint[] {
  const [joint, on] = [part * PLACE, carrier * PLACE];
  return course.map((places) => ({ x: places[joint + 4]!, turn: Math.atan2(places[on + 1]!, places[on]!) }));
}

/** The angle against the carrier at each step, in degrees. */
function swing(joints: readonly Joint[], { length, stiff, wind, most }: Hanging, loops: boolean): number[] {
  const seconds = STEP_MS / 1000;
  const count = joints.length - 1;
  const at = (i: number): Joint => joints[loops ? (i + 3 * count) % count : Math.min(count, Math.max(0, i))]!;
  const breeze = (i: number) => (loops ? (wind * Math.PI * Math.sin((i / count) * 2 * Math.PI)) / 180 : 0);
  let [angle, speed] = [0, 0];
  const angles: number[] = [];
  // The first two rounds of a loop are left out: only then does its end swing on into its start.
  for (let i = loops ? -2 * count : 0; i <= count; i++) {
    const push = (at(i + 1).x - 2 * at(i).x + at(i - 1).x) / seconds ** 2 / length;
    const home = at(i).turn * stiff + breeze(i);
    speed += (push * Math.cos(angle) + (home - angle) * RATE ** 2 - 2 * DAMPING * RATE * speed) * seconds;
    angle += speed * seconds;
    if (i >= 0) angles.push(((angle - at(i).turn) * 180) / Math.PI);
  }
  return angles.map((it) => Math.max(-most, Math.min(most, it)));
}

/** Adds the courses of what hangs on the skeleton to an action that moves the rest. */
export function withSway(
  parts: SkeletonFile['parts'],
  action: ActionFile,
  hanging: readonly Hanging[],
  loops: boolean,
): ActionFile {
  const indexOf = (part: string) => parts.findIndex(({ name }) => name === part);
  const there = hanging.filter((it) => indexOf(it.part) >= 0);
  if (!there.length) return action;
  const course = courseOf(readSkeleton({ parts, actions: { action } }));
  const keys: Record<string, readonly number[]> = { ...action.keys };
  for (const it of there) {
    const angles = swing(jointIn(course, indexOf(it.part), indexOf(it.on)), it, loops);
    const count = Math.max(2, Math.round(action.ms / KEY_MS));
    keys[`${it.part}.${it.by}`] = Array.from({ length: count + 1 }, (_, i) => {
      const angle = angles[Math.round((i / count) * (angles.length - 1))]!;
      return [Math.round((i / count) * action.ms), Math.round(it.by === 'lean' ? -angle : angle)];
    }).flat();
  }
  return { ...action, keys };
}
