import type { ActionFile, SkeletonFile } from '../../../src/engine/skeletonFile.ts';

/** The names by which the game asks an effect for its one action. */
const NAMES =
  'atk1 atk stand stand1 skill move hit entrance arise dztx buff1 buff2 buff3 buff4 buff5 buff6 buff7 buff8 buff9';

/** The same action under every name. */
export function underAllNames(action: ActionFile): SkeletonFile['actions'] {
  const [first = '', ...others] = NAMES.split(' ');
  return { [first]: action, ...Object.fromEntries(others.map((name) => [name, first])) };
}
