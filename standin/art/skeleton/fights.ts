/** How figures fight, each as its weapon asks. Lengths are units of the figure's drawing. */
import type { ActionFile } from '../../../src/engine/skeletonFile.ts';
import type { Look } from '../draw/look.ts';
import { action, type Poses } from './poses.ts';

type Key = Poses[number];
type Style = 'swing' | 'thrust' | 'cast' | 'shoot';

/** How weapons are used. Those that are missing here are waved like a wand. */
const STYLE: Partial<Record<Look['weapon'], Style>> = {
  sword: 'swing',
  sabre: 'swing',
  axe: 'swing',
  hammer: 'swing',
  glaive: 'swing',
  claws: 'swing',
  spear: 'thrust',
  trident: 'thrust',
  bow: 'shoot',
};

/**
 * The order is fixed, because `twice` and `fightingActions` take the keys by position and not by
 * their labels. In 'swing' the six times are 0, 200, 240, 310, 410 and 620, so its blow lands at
 * 310. A key put in between would shift the hit to the wrong pose.
 */
type Blow = readonly [start: Key, windUp: Key, ready: Key, blow: Key, felt: Key, end: Key];

/** The poses of one blow in each style. `weapon.scaleX` bends the bow while it is drawn. */
const BLOW: Record<Style, Blow> = {
  swing: [
    [0, {}],
    [200, { x: -34, turn: -4, body: -12, head: 6, armFront: -74, weapon: 58, armBack: -30, legFront: -8, legBack: 6 }],
    [240, { x: -38, turn: -4, body: -14, head: 7, armFront: -82, weapon: 62, armBack: -34, legFront: -8, legBack: 6 }],
    [310, { x: 86, turn: 4, body: 14, head: -8, armFront: 20, weapon: 72, armBack: 36, legFront: -24, legBack: 22 }],
    [410, { x: 90, turn: 4, body: 16, head: -8, armFront: 28, weapon: 80, armBack: 42, legFront: -25, legBack: 23 }],
    [620, {}],
  ],
  thrust: [
    [0, {}],
    [200, { x: -40, turn: -3, body: -8, head: 4, armFront: 40, weapon: 50, armBack: -40, legFront: -10, legBack: 8 }],
    [240, { x: -44, turn: -3, body: -9, head: 4, armFront: 46, weapon: 46, armBack: -44, legFront: -10, legBack: 8 }],
    [310, { x: 96, turn: 3, body: 13, head: -10, armFront: -32, weapon: 98, armBack: 34, legFront: -26, legBack: 24 }],
    [410, { x: 100, turn: 3, body: 14, head: -10, armFront: -30, weapon: 96, armBack: 38, legFront: -26, legBack: 24 }],
    [620, {}],
  ],
  cast: [
    [0, {}],
    [210, { x: -16, y: -8, body: -8, head: -4, armFront: -58, weapon: 34, armBack: 46, legFront: -4, legBack: 4 }],
    [250, { x: -18, y: -12, body: -10, head: -5, armFront: -66, weapon: 32, armBack: 54, legFront: -4, legBack: 4 }],
    [320, { x: 34, body: 10, head: -4, armFront: -22, weapon: 62, armBack: -50, legFront: -14, legBack: 12 }],
    [430, { x: 36, body: 11, head: -4, armFront: -16, weapon: 58, armBack: -56, legFront: -14, legBack: 12 }],
    [620, {}],
  ],
  shoot: [
    [0, {}],
    [210, { x: -26, body: -11, head: 7, armFront: -34, weapon: 33, armBack: -60, 'weapon.scaleX': 1.5, legFront: -18 }],
    [
      300,
      { x: -32, body: -14, head: 9, armFront: -36, weapon: 38, armBack: -30, 'weapon.scaleX': 1.75, legFront: -20 },
    ],
    [330, { x: 16, body: 3, head: -3, armFront: -24, weapon: 20, armBack: 44, 'weapon.scaleX': 0.8, legFront: -20 }],
    [410, { x: 12, body: 2, head: -2, armFront: -26, weapon: 22, armBack: 52, 'weapon.scaleX': 1.12, legFront: -18 }],
    [620, {}],
  ],
};

/**
 * Crouch until 190, in the air around 420 and 560 (a negative y is up), and down again at 680.
 * That landing is also the first hit time which `fightingActions` passes for this course, so the
 * two numbers have to change together.
 */
const LEAP: Poses = [
  [0, {}],
  [190, { press: 0.86, body: 9, head: 6, armFront: 26, armBack: 34, legFront: -6, legBack: 6 }],
  [420, { y: -128, turn: -5, body: -15, armFront: -76, weapon: 62, armBack: -46, legFront: -24, legBack: 30 }],
  [560, { x: 24, y: -138, turn: -3, body: -15, armFront: -84, weapon: 62, armBack: -50, legFront: -20, legBack: 34 }],
  [
    680,
    { x: 100, press: 0.93, body: 21, head: -10, armFront: 26, weapon: 76, armBack: 44, legFront: -28, legBack: 26 },
  ],
  [880, { x: 102, body: 18, head: -8, armFront: 30, weapon: 78, armBack: 40, legFront: -27, legBack: 25 }],
  [1100, {}],
];
/**
 * The figure gathers itself and rises until 700, then strikes down at 790. `fightingActions`
 * counts its hits from that same 790, which puts 'playSkill' at 730, while the arm is still on its
 * way down.
 */
const CALL: Poses = [
  [0, {}],
  [220, { press: 0.93, body: 6, head: 9, armFront: 18, armBack: 18 }],
  [520, { y: -44, body: -7, head: -10, armFront: -60, weapon: 62, armBack: 84, legFront: 5, legBack: -5 }],
  [700, { y: -52, body: -9, head: -12, armFront: -66, weapon: 68, armBack: 92, legFront: 6, legBack: -6 }],
  [790, { x: 40, y: -22, body: 12, head: -4, armFront: -24, weapon: 60, armBack: -64, legFront: -16, legBack: 16 }],
  [960, { x: 42, y: -16, body: 12, head: -4, armFront: -20, weapon: 58, armBack: -66, legFront: -15, legBack: 15 }],
  [1150, {}],
];

/** The blow twice, the second from where the first ended. */
function twice([start, windUp, , blow, felt, end]: Blow): Poses {
  // Only the time moves; the pose object is shared by both keys, so nobody may change it in place.
  // For 'swing' the times become 0, 200, 310, 410, 560, 670, 770 and 980. The `ready` key is left
  // out, and so is a second `start`, which would bring the figure to rest between the blows.
  const again = ([ms, pose]: Key): Key => [ms + SECOND, pose];
  return [start, windUp, blow, felt, again(windUp), again(blow), again(felt), again(end)];
}
/**
 * Shifts the poses in `twice` and the second hit of `atk2` alike, so that they stay together. It
 * has to be more than the time from `windUp` to `felt`, at most 220 (in 'cast'), or the keys would
 * no longer run forward in time.
 */
const SECOND = 360;

/** The attack effect begins a little before the first blow is felt. */
function fighting(poses: Poses, blows: readonly number[]): ActionFile {
  // Needs at least one blow, in rising order: a hit at 310 starts the effect at 250. The hits are
  // then numbered from 1, so three blows give 'eatk1', 'eatk2' and 'eatk3'.
  const start = [blows[0]! - 60, 'playSkill'] as const;
  return action(poses, [start, ...blows.map((ms, i) => [ms, `eatk${i + 1}`] as const)]);
}

export function fightingActions(weapon: Look['weapon']): Record<'atk' | 'atk2' | 'skill' | 'skill2', ActionFile> {
  const style = STYLE[weapon] ?? 'cast';
  const poses = BLOW[style];
  // The fourth key is the blow itself, and its time is the hit: 310 for 'swing' and 'thrust', 320
  // for 'cast', 330 for 'shoot'.
  const [, , , [hit]] = poses;
  const leap = fighting(LEAP, [680, 770, 860]);
  const call = fighting(CALL, [790, 880, 970]);
  // Both big actions are built for any weapon; this only decides which one comes first. A bow
  // calls in `skill` and leaps in `skill2`, a sword the other way round.
  const farOff = style === 'cast' || style === 'shoot';
  return {
    atk: fighting(poses, [hit]),
    atk2: fighting(twice(poses), [hit, hit + SECOND]),
    skill: farOff ? call : leap,
    skill2: farOff ? leap : call,
  };
}
