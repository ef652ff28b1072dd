/** Skeletons and frame animations for unknown paths: the picture that the path would have, moving as a whole. */
import type { FrameFile } from '../../../src/engine/FrameAnimation.ts';
import type { SkeletonFile } from '../../../src/engine/skeletonFile.ts';
import { drawingFor } from '../choose.ts';
import { underAllNames } from './names.ts';
import { action } from './poses.ts';

export function stillSkeleton(path: string): SkeletonFile {
  const { width, height } = drawingFor(path);
  // The course returns to 0 at 2000 ms, so the hover can repeat without a jump.
  const hover = { ms: 2000, keys: { 'all.y': [0, 0, 1000, -8, 2000, 0] } };
  // A `press` above 1 stretches: 1.06 makes the figure 0.94 wide in `courses`.
  const strike = action(
    [
      [0, { press: 0.9 }],
      [180, { y: -30, press: 1.06 }],
      [320, { press: 0.9 }],
      [440, { press: 1.03 }],
      [600, {}],
    ],
    [
      [200, 'playSkill'],
      [320, 'eatk1'],
    ],
  );
  // The last two numbers are the joint. Half the width and height put it in the middle, so the
  // picture is pressed and stretched about its centre.
  const parts = [{ name: 'all', at: [0, 0], frames: [[0, 0, width, height, width / 2, height / 2]] }] as const;
  // The hovering names have to follow the spread, since `underAllNames` has already given them the
  // strike.
  return { parts: [...parts], actions: { ...underAllNames(strike), stand: hover, stand1: hover, move: hover } };
}

export function stillFrames(path: string): FrameFile {
  const { width, height } = drawingFor(path);
  return { size: [width, height], interval: 600, frames: [[0, 0, width, height, 0, 0]] };
}
