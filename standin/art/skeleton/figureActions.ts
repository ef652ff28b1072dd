/** How figures stand, walk, ride and fall. Lengths are units of the figure's drawing. */
import type { ActionFile, SkeletonFile } from '../../../src/engine/skeletonFile.ts';
import type { Look } from '../draw/look.ts';
import { fightingActions } from './fights.ts';
import { ORBITS } from './figureRig.ts';
import { action, courses } from './poses.ts';

/** Under a long skirt only the shoes show: they take small steps. */
function inSkirt(file: ActionFile): ActionFile {
  // A course is one flat list of time, value, time, value, so the odd places hold the values. A
  // leg at -27 comes to -9.45 while its time stays as it was.
  const shorter = (course: readonly number[]) => course.map((value, i) => (i % 2 ? value * 0.35 : value));
  // Only the turning of the legs is meant: 'legFront.turn' matches, but 'legFront.frame' and
  // 'legBack.alpha' from `SEAT` must pass unchanged.
  const keys = Object.entries(file.keys).map(([key, course]) =>
    /^leg.*turn$/.test(key) ? [key, shorter(course)] : [key, course],
  );
  // A new object, since `MOVE`, `HIT` and the others are shared by all figures and must keep their
  // full steps.
  return { ...file, keys: Object.fromEntries(keys) };
}

/**
 * The times are shares of `ms`, so a longer stand is a slower one: with 2000 the body is tallest
 * at 900. Each course ends on the value it began with, so the loop closes without a jump.
 */
function standing(ms: number): ActionFile {
  return {
    ms,
    keys: {
      'body.scaleY': [0, 1, ms * 0.45, 1.022, ms, 1],
      'body.turn': [0, 0, ms * 0.3, 0.8, ms * 0.8, -0.8, ms, 0],
      'head.turn': [0, 0.6, ms * 0.4, -1.6, ms * 0.9, 1, ms, 0.6],
      'armFront.turn': [0, -1, ms * 0.2, 0, ms * 0.6, 3.4, ms, -1],
      'armBack.turn': [0, 1, ms * 0.25, 0, ms * 0.65, -3.6, ms, 1],
    },
  };
}
/**
 * The first and last pose are the same, and the one at 280 has the legs exchanged, so 560 ms are
 * two steps. The body is highest at 140 and 420, between the strides. The head has its own course,
 * written after the spread so that it wins, and nods once in each step.
 */
const MOVE: ActionFile = {
  ms: 560,
  keys: {
    ...courses([
      [0, { turn: 4, legFront: -27, legBack: 27, armFront: 14, armBack: -26, body: 2 }],
      [140, { turn: 4, y: -16, body: 0 }],
      [280, { turn: 4, legFront: 27, legBack: -27, armFront: -12, armBack: 26, body: 2 }],
      [420, { turn: 4, y: -16, body: 0 }],
      [560, { turn: 4, legFront: -27, legBack: 27, armFront: 14, armBack: -26, body: 2 }],
    ]),
    'head.turn': [0, -2, 70, -4, 210, 0, 350, -4, 490, 0, 560, -2],
  },
};
const HIT = action([
  [0, {}],
  [70, { x: -34, turn: -9, body: -8, head: -6, armFront: -30, armBack: 24, legFront: -10 }],
  [140, { x: -38, turn: -8, body: -6, head: -14, armFront: -36, armBack: 30, legFront: -10 }],
  [320, {}],
]);
/**
 * The figure doesn't come back to rest as it does after `HIT`. The lying pose is held from 760 to
 * 800 and written out again at 1000, so that nothing but `alpha` changes while it fades.
 */
const DIE = action([
  [0, {}],
  [190, { x: 10, turn: -14, head: -12, armFront: -26, armBack: 26, weapon: 20 }],
  [530, { x: 250, y: -84, turn: -82, head: -4, armFront: -30, armBack: 24, legFront: 8, weapon: 60 }],
  [620, { x: 250, y: -112, turn: -80, head: -8, armFront: -34, armBack: 28, legFront: 12, weapon: 60 }],
  [760, { x: 250, y: -88, turn: -86, armFront: -26, armBack: 20, legFront: 6, weapon: 60 }],
  [800, { x: 250, y: -88, turn: -86, armFront: -26, armBack: 20, legFront: 6, weapon: 60 }],
  [1000, { x: 250, y: -88, turn: -86, armFront: -26, armBack: 20, legFront: 6, weapon: 60, alpha: 0 }],
]);
/** The figure comes down from above. */
const ARRIVE = action([
  [0, { y: -220, alpha: 0, armFront: -50, armBack: 50, legFront: -10, legBack: 12 }],
  [180, { y: -60, armFront: -60, armBack: 60, legFront: -10, legBack: 12 }],
  [260, { press: 0.84, body: 8, head: 8, armFront: 16, armBack: 22 }],
  [380, { press: 1.03, body: -2, head: -3, armFront: -6, armBack: -4 }],
  [520, {}],
]);
const RALLY = action(
  [
    [0, {}],
    [180, { press: 0.94, body: 6, head: 8, armFront: 22, armBack: 10 }],
    [420, { press: 1.02, body: -8, head: -10, armFront: -62, weapon: 66, armBack: 30, legFront: -8, legBack: 8 }],
    [760, { press: 1.01, body: -9, head: -11, armFront: -66, weapon: 70, armBack: 34, legFront: -8, legBack: 8 }],
    [1000, {}],
  ],
  [[420, 'playSkill']],
);

/**
 * Courses of a single key, which hold one value throughout. Frame 1 is the second drawing that
 * `figureRig` gives to these parts, the rider's leg and lap; the back leg is made invisible.
 */
const SEAT: Record<string, number[]> = {
  'legFront.frame': [0, 1],
  'skirt.frame': [0, 1],
  // A long cape would hide the mount.
  'cape.scaleY': [0, 0.55],
  'legBack.alpha': [0, 0],
};
/** The weapon is held low, out of the mount's face. */
const RESTING: Record<string, number> = { 'armFront.turn': 34, 'weapon.turn': -50 };

/** On a mount the legs hold still and nobody leaps. */
function seated({ ms, keys, events }: ActionFile): ActionFile {
  // Drops the moves of the whole figure and of both legs. `SEAT` has to be spread after this,
  // because its own leg keys would be filtered out too.
  const upper = Object.entries(keys).filter(([key]) => !/^(all|leg)/.test(key));
  return { ms, keys: { ...Object.fromEntries(upper), ...SEAT }, ...(events && { events }) };
}
function atRest(file: ActionFile): ActionFile {
  const lowered = Object.entries(RESTING).map(([key, by]) => {
    // A part without a course gets one key of 0 at time 0, so that it can be lowered too:
    // `standing` says nothing of 'weapon.turn', which becomes [0, -50].
    const course = file.keys[key] ?? [0, 0];
    return [key, course.map((value, i) => (i % 2 ? value + by : value))];
  });
  return { ...file, keys: { ...file.keys, ...Object.fromEntries(lowered) } };
}

export function figureActions(look: Look, standMs: number): SkeletonFile['actions'] {
  const stand = standing(standMs);
  const { atk, atk2, skill, skill2 } = fightingActions(look.weapon);
  const actions = {
    stand,
    move: MOVE,
    atk,
    atk2,
    skill,
    skill2,
    hit: HIT,
    die: DIE,
    arise: RALLY,
    entrance: ARRIVE,
    m_stand: atRest(seated(stand)),
    m_move: atRest(seated(MOVE)),
    m_atk: seated(atk),
  };
  // The mounted actions pass through `inSkirt` as well, but nothing changes there, since `seated`
  // has already taken away the turns of the legs.
  const long = look.body === 'robe' || look.body === 'gown';
  const finished = Object.entries(actions).map(([name, file]) => [name, long ? inSkirt(file) : file]);
  return { ...Object.fromEntries(finished), stand1: 'stand', move1: 'move', atk1: 'atk', skill1: 'skill' };
}

const ROUND_MS = 3600;

/** Eyes that blink, and places that circle the figure: what flies round it stands on them. */
export function figureAlways(seed: number): ActionFile {
  // From 900 to 3200 for whole seeds from 0 up, so the blink, 120 ms long, is over before the
  // round ends. A seed of 30 leaves 6 and blinks at 1500.
  const blink = 900 + (seed % 24) * 100;
  const keys: Record<string, number[]> = {
    'lids.alpha': [0, 0, blink, 0, blink + 10, 1, blink + 110, 1, blink + 120, 0, ROUND_MS, 0],
  };
  for (const [i, name] of ORBITS.entries()) {
    // Thirteen times make twelve steps of 300 ms. The last one, at 3600, is a full turn and meets
    // the first again.
    const times = Array.from({ length: 13 }, (_, k) => Math.round((k * ROUND_MS) / 12));
    const angle = (ms: number) => (ms / ROUND_MS + i / ORBITS.length) * 2 * Math.PI;
    keys[`${name}.x`] = times.flatMap((ms) => [ms, Math.round(Math.sin(angle(ms)) * 230)]);
    keys[`${name}.y`] = times.flatMap((ms) => [ms, Math.round(Math.cos(angle(ms)) * 44)]);
  }
  return { ms: ROUND_MS, keys };
}
