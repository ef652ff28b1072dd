/** Key poses written down as an animator thinks of them, made into the courses of a skeleton file. */
import type { ActionFile } from '../../../src/engine/skeletonFile.ts';

/** `x`, `y`, `turn`, `press` (1 is upright) and `alpha` are the whole figure's; a part's name alone is its turn. */
export type Pose = Record<string, number>;
export type Poses = readonly (readonly [ms: number, pose: Pose])[];

const WHOLE: Record<string, string> = {
  x: 'all.x',
  y: 'all.y',
  turn: 'all.turn',
  press: 'all.scaleY',
  alpha: 'all.alpha',
};
const channelOf = (name: string): string => WHOLE[name] ?? (name.includes('.') ? name : `${name}.turn`);
const restOf = (channel: string): number => (/\.(scale[XY]|alpha)$/.test(channel) ? 1 : 0);

/** What a pose doesn't name is at rest in it. */
export function courses(poses: Poses): Record<string, number[]> {
  const names = new Set(poses.flatMap(([, pose]) => Object.keys(pose)));
  const keys: Record<string, number[]> = {};
  for (const name of names) {
    const channel = channelOf(name);
    keys[channel] = poses.flatMap(([ms, pose]) => [ms, pose[name] ?? restOf(channel)]);
  }
  // What is pressed down grows wider.
  if (keys['all.scaleY']) keys['all.scaleX'] = keys['all.scaleY'].map((value, i) => (i % 2 ? 2 - value : value));
  return keys;
}

/** An action from its first pose to its last. */
export function action(poses: Poses, events: ActionFile['events'] = []): ActionFile {
  return { ms: poses.at(-1)![0], keys: courses(poses), ...(events.length && { events }) };
}
