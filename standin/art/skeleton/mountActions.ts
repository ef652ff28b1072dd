/** How mounts stand, trot and strike. Lengths are units of the mount's drawing. */
import type { ActionFile, SkeletonFile } from '../../../src/engine/skeletonFile.ts';
import { action, courses } from './poses.ts';

/**
 * Each course ends on the value it began with, so the loop closes without a jump. The breath is on
 * `body`, from which tail, saddle, head and wing hang; the legs hang on `all` and keep their
 * length.
 */
const STAND: ActionFile = {
  ms: 1800,
  keys: {
    'body.scaleY': [0, 1, 800, 1.016, 1800, 1],
    'head.turn': [0, 0, 500, -1.6, 1300, 1.8, 1800, 0],
    'wing.turn': [0, 0, 900, 5, 1800, 0],
  },
};

/**
 * MOVE takes 1 at 0 and 560 ms and -1 at 280 ms. The poses between name no legs, so `courses` puts
 * them at 0: they pass upright just while the figure is lifted by 18.
 */
const swing = (way: number) => ({
  legsNearHind: 22 * way,
  legsFarFore: 22 * way,
  legsNearFore: -22 * way,
  legsFarHind: -22 * way,
});
/** Legs that stand across from each other step together. */
const MOVE: ActionFile = {
  ms: 560,
  keys: {
    ...courses([
      [0, { ...swing(1), body: -1.5, wing: 0 }],
      [140, { y: -18, body: 0, wing: 26 }],
      [280, { ...swing(-1), body: -1.5, wing: 0 }],
      [420, { y: -18, body: 0, wing: 26 }],
      [560, { ...swing(1), body: -1.5, wing: 0 }],
    ]),
    'head.turn': [0, 2, 80, 3, 220, -2, 360, 3, 500, -2, 560, 2],
  },
};
/** Rears up and comes down on the foe. */
const ATK = action(
  [
    [0, {}],
    [140, { press: 0.94, head: 6 }],
    [300, { x: -20, y: -38, turn: -20, head: 8, legsNearFore: -46, legsFarFore: -30, wing: 40 }],
    [360, { x: -16, y: -42, turn: -22, head: 9, legsNearFore: -50, legsFarFore: -34, wing: 44 }],
    [
      450,
      { x: 90, turn: 7, head: 8, legsNearFore: -18, legsFarFore: -12, legsNearHind: 20, legsFarHind: 24, wing: -14 },
    ],
    [
      560,
      { x: 92, turn: 5, head: 6, legsNearFore: -18, legsFarFore: -12, legsNearHind: 20, legsFarHind: 24, wing: -10 },
    ],
    [800, {}],
  ],
  [
    [390, 'playSkill'],
    [450, 'eatk1'],
    [530, 'eatk2'],
    [610, 'eatk3'],
  ],
);
const HIT = action([
  [0, {}],
  [80, { x: -30, turn: -6, head: -10 }],
  [150, { x: -32, turn: -5, head: -14 }],
  [340, {}],
]);
/**
 * `alpha` is named in the last pose alone, so `courses` fills in 1 before it and the fade runs
 * from 700 to 1000 ms. The last pose repeats `y`, `turn`, `press` and `head` because whatever it
 * left out would go back to rest during the fade.
 */
const DIE = action([
  [0, {}],
  [260, { turn: -8, head: -14 }],
  [560, { y: 30, turn: -4, press: 0.7, head: 20 }],
  [700, { y: 30, turn: -4, press: 0.7, head: 22 }],
  [1000, { y: 30, turn: -4, press: 0.7, head: 22, alpha: 0 }],
]);
/**
 * Opacity is 0 in the first pose and unnamed afterwards, which means 1 from 260 ms on. The landing
 * at 360 ms presses to 0.9, and `courses` widens the figure to 1.1 for it.
 */
const ARRIVE = action([
  [0, { x: -240, y: -80, alpha: 0, legsNearFore: -30, legsFarFore: -24, legsNearHind: 26, legsFarHind: 22, wing: 30 }],
  [260, { x: -30, y: -40, turn: -5, legsNearFore: -30, legsFarFore: -24, legsNearHind: 26, legsFarHind: 22, wing: 30 }],
  [360, { press: 0.9, turn: 3, head: 8 }],
  [600, {}],
]);

/**
 * A string names another key of this table, which has to exist; `skeletonOf` hands such strings on
 * unchanged and converts only real actions.
 */
export const MOUNT_ACTIONS: SkeletonFile['actions'] = {
  stand: STAND,
  stand1: 'stand',
  move: MOVE,
  atk: ATK,
  atk1: 'atk',
  skill: 'atk',
  hit: HIT,
  die: DIE,
  arise: ARRIVE,
  entrance: ARRIVE,
};
