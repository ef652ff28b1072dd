/** Hair, capes and tails that hang on a moving body and come after it. */
import { type ActionFile, readSkeleton, type Skeleton, type SkeletonFile } from '../../../src/engine/skeletonFile.ts';
import { applyAction, PLACE, placeParts } from '../../../src/engine/skeletonPose.ts';

export interface Hanging {
  part: string;
  /** The part that it hangs on. */
  on: string;
  /** Cloth keeps its upper edge and leans; hair turns. */
  by: 'turn' | 'lean';
  /** From the joint to where it is heaviest. */
  length: number;
  /** Share of the carrier's turn that it follows at rest: 0 hangs straight down, 1 is stiff. */
  stiff: number;
  /** Degrees that the wind moves it while nothing else happens. */
  wind: number;
  /** Degrees that it never swings beyond. */
  most: number;
}

const STEP_MS = 8;
/** Swings in a second, undamped, and how soon they die away. */
const RATE = 2 * Math.PI * 1.7;
const DAMPING = 0.42;
const KEY_MS = 56;

interface Joint {
  x: number;
  turn: number;
}

function jointsOf(skeleton: Skeleton, name: string, on: string): Joint[] {
  const action = skeleton.actions[0]!;
  const places = new Float64Array(skeleton.parts.length * PLACE);
  const [part, carrier] = [name, on].map((it) => skeleton.parts.findIndex(({ name }) => name === it) * PLACE);
  const pose = skeleton.rest.slice();
  return Array.from({ length: Math.ceil(action.ms / STEP_MS) + 1 }, (_, i) => {
    applyAction(pose, action, Math.min(i * STEP_MS, action.ms));
    placeParts(skeleton, pose, places);
    const turn = Math.atan2(places[carrier! + 1]!, places[carrier!]!);
    return { x: places[part! + 4]!, turn };
  });
}

/** The angle against the carrier at each step, in degrees. */
function swing(joints: readonly Joint[], { length, stiff, wind, most }: Hanging, loops: boolean): number[] {
  const seconds = STEP_MS / 1000;
  const count = joints.length - 1;
  let [angle, speed] = [0, 0];
  const angles: number[] = [];
  // A loop has run itself in when its second round begins.
  for (let i = loops ? -2 * count : 0; i <= count; i++) {
    const at = (k: number) => joints[loops ? (k + 3 * count) % count : Math.min(count, Math.max(0, k))]!;
    const push = (at(i + 1).x - 2 * at(i).x + at(i - 1).x) / seconds ** 2 / length;
    const breeze = (wind * Math.PI * Math.sin((i / count) * 2 * Math.PI)) / 180;
    const home = at(i).turn * stiff + (loops ? breeze : 0);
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
  const skeleton = readSkeleton({ parts, actions: { action } });
  const keys: Record<string, readonly number[]> = { ...action.keys };
  for (const it of hanging) {
    if (!parts.some(({ name }) => name === it.part)) continue;
    const angles = swing(jointsOf(skeleton, it.part, it.on), it, loops);
    const count = Math.max(2, Math.round(action.ms / KEY_MS));
    keys[`${it.part}.${it.by}`] = Array.from({ length: count + 1 }, (_, i) => {
      const angle = angles[Math.round((i / count) * (angles.length - 1))]!;
      return [Math.round((i / count) * action.ms), Math.round(it.by === 'lean' ? -angle : angle)];
    }).flat();
  }
  return { ...action, keys };
}
