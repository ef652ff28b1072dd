/** Key poses of the puppet: [moment 0..1, pose]. Between two moments every value runs evenly. */
import type { PartName, Pose } from './figure.ts';

/**
 * Moments must rise from 0 to 1, because poseAt takes the first key at or after the wanted moment
 * and blends it with the key before.
 */
export type Track = readonly (readonly [number, Pose])[];
export interface Action {
  ms: number;
  loop: boolean;
  keys: Track /** Moment at which the blow lands. */;
  /**
   * On the same 0..1 scale as the keys, and equal to the moment of one of them, so the blow falls
   * on an exact key pose: 0.5 of 620 ms is 310 ms for atk.
   */
  hit?: number;
}

/**
 * A field left out of a key means its rest value, not the value of the key before: in move the
 * legs pass through 0 at 0.25. Looping actions end in the pose they start with, so the wrap shows
 * no jump. Of the others, die alone does not return to rest.
 */
export const ACTIONS: Record<'stand' | 'move' | 'atk' | 'skill' | 'hit' | 'die', Action> = {
  stand: {
    ms: 1600,
    loop: true,
    keys: [
      [0, {}],
      [0.5, { y: 0, squash: 0.985, head: 1.5, armFront: 3, armBack: -3, back: 1.5 }],
      [1, {}],
    ],
  },
  move: {
    ms: 560,
    loop: true,
    keys: [
      [0, { turn: 4, legFront: -24, legBack: 24, armFront: 12, armBack: -20, back: 6 }],
      [0.25, { turn: 4, y: -14, back: 9 }],
      [0.5, { turn: 4, legFront: 24, legBack: -24, armFront: -10, armBack: 20, back: 6 }],
      [0.75, { turn: 4, y: -14, back: 9 }],
      [1, { turn: 4, legFront: -24, legBack: 24, armFront: 12, armBack: -20, back: 6 }],
    ],
  },
  atk: {
    ms: 620,
    loop: false,
    hit: 0.5,
    keys: [
      [0, {}],
      [0.3, { x: -26, turn: -5, body: -8, head: 4, armFront: -54, weapon: 34, armBack: 24, legBack: 8, back: -6 }],
      [
        0.5,
        {
          x: 54,
          turn: 5,
          body: 12,
          head: -6,
          armFront: 34,
          weapon: 30,
          armBack: -34,
          legFront: -18,
          legBack: 16,
          back: 12,
        },
      ],
      [
        0.72,
        {
          x: 46,
          turn: 4,
          body: 9,
          head: -4,
          armFront: 28,
          weapon: 24,
          armBack: -26,
          legFront: -14,
          legBack: 12,
          back: 6,
        },
      ],
      [1, {}],
    ],
  },
  skill: {
    ms: 1100,
    loop: false,
    hit: 0.62,
    keys: [
      [0, {}],
      [0.2, { squash: 0.9, head: 6, armFront: 16, armBack: -16 }],
      [
        0.42,
        { y: -64, body: -6, head: -8, armFront: -76, weapon: 62, armBack: 58, legFront: 14, legBack: -10, back: 10 },
      ],
      [
        0.62,
        {
          y: -6,
          x: 40,
          turn: 5,
          body: 14,
          armFront: 36,
          weapon: 34,
          armBack: -40,
          legFront: -20,
          legBack: 18,
          back: 16,
        },
      ],
      [0.8, { x: 34, turn: 3, body: 10, armFront: 30, weapon: 26, armBack: -30, legFront: -14, legBack: 12 }],
      [1, {}],
    ],
  },
  hit: {
    ms: 320,
    loop: false,
    keys: [
      [0, {}],
      [0.3, { x: -34, turn: -9, body: -6, head: -10, armFront: -22, armBack: 26, back: -10 }],
      [1, {}],
    ],
  },
  die: {
    ms: 760,
    loop: false,
    keys: [
      [0, {}],
      [0.25, { x: 10, turn: -14, head: -12, armFront: -26, armBack: 26, weapon: 20 }],
      [0.7, { x: 250, y: -84, turn: -82, head: -4, armFront: -30, armBack: 24, legFront: 8, weapon: 60 }],
      [0.82, { x: 250, y: -112, turn: -80, head: -8, armFront: -34, armBack: 28, legFront: 12, weapon: 60 }],
      [1, { x: 250, y: -88, turn: -86, armFront: -26, armBack: 20, legFront: 6, weapon: 60 }],
    ],
  },
};

/**
 * Types are gone at run time, so poseAt walks this list. The satisfies clause rejects unknown
 * names but does not notice a missing one, and a field not listed here would never reach the
 * result.
 */
const FIELDS = [
  'x',
  'y',
  'turn',
  'squash',
  'back',
  'armBack',
  'legBack',
  'legFront',
  'body',
  'head',
  'weapon',
  'armFront',
] as const satisfies readonly (PartName | 'x' | 'y' | 'turn' | 'squash')[];

export function poseAt(a: Action, t: number): Pose {
  // A loop wraps, so 2.25 becomes 0.25; a single action holds its first or last pose outside 0..1.
  const u = a.loop ? t % 1 : Math.min(1, Math.max(0, t));
  let i = a.keys.findIndex(([m]) => m >= u);
  // At moment 0 the first key itself is found; index 1 is used instead so that there is a key
  // before it.
  if (i <= 0) i = 1;
  const [m0, p0] = a.keys[i - 1]!;
  const [m1, p1] = a.keys[i]!;
  // The fallback to 1 avoids a division by zero when two keys share a moment.
  const k = (u - m0) / (m1 - m0 || 1);
  const out: Pose = {};
  for (const f of FIELDS) {
    const rest = f === 'squash' ? 1 : 0;
    // For atk at 0.4, halfway between the keys at 0.3 and 0.5, x is -26 + 80 * 0.5 = 14. Since
    // squash rests at 1, stand at 0.25 gives 0.9925, rounded to 0.99.
    const v = (p0[f] ?? rest) + ((p1[f] ?? rest) - (p0[f] ?? rest)) * k;
    if (v !== rest) out[f] = Math.round(v * 100) / 100;
  }
  return out;
}
