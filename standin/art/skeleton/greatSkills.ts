/** What a big skill brings over a whole camp or one figure. The ground 0, 0 is the middle; the caster is to the left. */
import { fire, ice, lightning, slash } from '../draw/effect.ts';
import type { Pic } from '../draw/paint.ts';
import { dart, embedded, glow, hoop, pillar, rays, spark, TONES, type ToneName, toneIn, toneNumber } from './light.ts';
import { burstOf, flash, type MakeShow, type Piece, rising, type Show, show, size } from './show.ts';

/**
 * Whatever starts at a spot has to be over in time: the last spot starts at 200, which leaves its
 * piece 560 ms.
 */
const MS = 760;
/** Where things come down or break out, from far to near. */
const SPOTS = [
  [70, -120],
  [-80, -90],
  [10, -10],
  [-100, 90],
  [90, 120],
] as const;

/**
 * Steps of 3 through 5 spots give the starts 0, 150, 50, 200 and 100, so neighbours in the list
 * don't follow each other. With another number of spots the 3 must share no divisor with it, or
 * some would start together.
 */
const atSpots = (piece: (start: number) => Omit<Piece, 'at'>): Piece[] =>
  SPOTS.map((at, i) => ({ at, ...piece(((i * 3) % SPOTS.length) * 50) }));

/** A seal of light on the ground, and a wave that runs out of it. */
const seal = (pic: Pic, tone: ToneName): Piece[] => [
  {
    body: glow(pic, TONES[tone], 140),
    at: [0, 0],
    moves: { alpha: flash(0, 90, MS), scaleX: [0, 2], scaleY: [0, 1.5] },
  },
  ...[0, 160].map((start) => ({
    body: hoop(TONES[tone], 170, 120, 7),
    at: [0, 0] as const,
    moves: { alpha: flash(start, start + 60, start + 520), ...size(start, 0.3, start + 520, 1.6) },
  })),
];
const sparks = (tone: ToneName): Piece[] =>
  burstOf(spark(TONES[tone], 18), { at: [0, -110], start: 120, ms: 600, radius: 280, count: 12, rise: 50 });

/**
 * The seal comes first in the list and the sparks last, with the skill's own pieces between them.
 * `film.ts` joins the drawings in the order of the parts, so that order decides what covers what.
 */
const great =
  (pieces: (pic: Pic, tone: ToneName) => Piece[]): MakeShow =>
  (pic, tone) =>
    show(MS, [...seal(pic, tone), ...pieces(pic, tone), ...sparks(tone)]);

const blades = great((_pic, tone) =>
  [1, -1].map((mirror, i) => {
    // The second slash comes 130 ms later and 70 lower. Its `mirror` of -1 flips the drawing by a
    // negative `scaleX` and turns it from 100 to -50 instead of -100 to 50, so the two cross.
    const start = i * 130;
    return {
      body: embedded(slash(toneNumber(tone), 0.3)),
      joint: [170, 175],
      at: [0, -150 + i * 70],
      moves: {
        turn: [start, -100 * mirror, start + 140, 20 * mirror, start + 360, 50 * mirror],
        scaleX: [start, mirror, start + 360, 1.5 * mirror],
        scaleY: [start, 1, start + 360, 1.5],
        alpha: [0, 0, start, 0, start + 40, 1, start + 200, 1, start + 360, 0],
      },
    };
  }),
);

/**
 * A `dart` points upwards, so the turn of 150 aims it down to the right, along its way of 330
 * across and 570 down. The fire starts 110 ms after the dart, 20 ms before that arrives, so no gap
 * shows between them.
 */
const meteors = great((pic, tone) => [
  ...atSpots((start) => ({
    body: dart(pic, TONES[tone], 40),
    moves: {
      turn: [0, 150],
      x: [start, -330, start + 130, 0],
      y: [start, -620, start + 130, -50],
      alpha: [0, 0, start, 0, start + 20, 1, start + 130, 1, start + 170, 0],
    },
  })),
  ...atSpots((start) => ({
    body: embedded(fire(0.3, toneNumber(tone))),
    joint: [150, 286],
    moves: { alpha: flash(start + 110, start + 170, start + 540), ...size(start + 110, 0.3, start + 540, 0.95) },
  })),
]);

/**
 * The ice shoots up past its height to 1.15 and settles at 1. The joint is the point that stays on
 * the spot while it stretches.
 */
const glacier = great((_pic, tone) =>
  atSpots((start) => ({
    body: embedded(ice(0.6, toneNumber(tone))),
    joint: [170, 286],
    moves: {
      alpha: [0, 0, start, 0, start + 20, 0.9, start + 340, 0.9, start + 540, 0],
      scaleX: [0, 0.8],
      scaleY: [start, 0.1, start + 90, 1.15, start + 160, 1],
    },
  })),
);

/**
 * The light drops to 0.2 and returns, so each bolt strikes twice. Starts of 50 and 150 leave a
 * rest of 50 and are mirrored, so the five bolts don't all look alike.
 */
const storm = great((_pic, tone) =>
  atSpots((start) => ({
    body: embedded(lightning(0.25, toneNumber(tone))),
    joint: [130, 388],
    moves: {
      alpha: [0, 0, start, 0, start + 16, 1, start + 90, 0.2, start + 140, 1, start + 420, 0],
      scaleX: [0, start % 100 ? -1 : 1],
      scaleY: [0, 1.7],
    },
  })),
);

const nova = great((pic, tone) => [
  {
    body: rays(pic, TONES[tone], 300, 16),
    at: [0, -110],
    moves: { alpha: flash(0, 120, 640), turn: [0, 0, MS, 60], ...size(0, 0.2, 200, 1.2, 640, 1.5) },
  },
  {
    body: hoop(TONES[tone], 150, 150, 10),
    at: [0, -110],
    moves: { alpha: flash(60, 120, 520), ...size(60, 0.2, 520, 2.2) },
  },
]);

/**
 * Not made by `great`, because it has sparks that rise in place of the burst; it therefore has to
 * add the seal itself.
 */
const grace: MakeShow = (pic, tone) =>
  show(MS, [
    ...seal(pic, tone),
    ...atSpots((start) => ({
      body: pillar(pic, TONES[tone], 90, 460),
      moves: { alpha: [0, 0, start, 0, start + 120, 0.75, start + 540, 0], scaleX: [start, 0.2, start + 200, 1] },
    })),
    ...rising(spark(TONES[tone], 16), 8, MS, 320, 340),
  ]);

/**
 * The keys are the middle word of a skill's name. A word that isn't here falls back to `nova`, and
 * the tone is found separately, from the end of the name.
 */
const SKILLS: Record<string, MakeShow> = { blades, meteors, glacier, storm, nova, grace };

/** `name` is the size, the shape and the tone: "great_storm_gold". */
export const greatSkill = (pic: Pic, name: string): Show =>
  (SKILLS[name.split('_')[1] ?? ''] ?? nova)(pic, toneIn(name));
