/** Blows and spells. The figure whom they strike or help stands at 0, 0. */
import { fire, heal, ice, lightning, shield, slash } from '../draw/effect.ts';
import { inTurn, type Pic } from '../draw/paint.ts';
import { cross, embedded, glow, hoop, rays, spark, TONES, type ToneName, toneNumber } from './light.ts';
import { burstOf, flash, type MakeShow, type Piece, rising, type Show, show, size } from './show.ts';

/**
 * Negative y is up, so this is 160 units above the figure's feet. Without "as const" it would
 * widen to number[] and no longer fit where a pair is required.
 */
const HIT = [0, -160] as const;

/**
 * Two crossing strokes, the second 140 ms after the first. The later one ends at 140 + 300 = 440
 * and the sparks' start and ms add up to 540, both inside the 560 ms of the show. Keep that margin
 * when changing a time.
 */
const cut: MakeShow = (pic, name) => {
  const arc = embedded(slash(toneNumber(name), 0.3));
  // Keys are flat pairs of time and value. A mirror of -1 negates turn and scaleX but not scaleY,
  // so the stroke flips left to right and stays upright: it turns from 80 to -38 instead of from
  // -80 to 38. The alpha pair at 0 keeps a late stroke hidden until its start.
  const sweep = (at: readonly [number, number], start: number, mirror: 1 | -1): Piece => ({
    body: arc,
    joint: [170, 175],
    at,
    moves: {
      turn: [start, -80 * mirror, start + 70, -30 * mirror, start + 150, 26 * mirror, start + 300, 38 * mirror],
      scaleX: [start, 0.7 * mirror, start + 130, 1.12 * mirror, start + 300, 1.2 * mirror],
      scaleY: [start, 0.7, start + 130, 1.12, start + 300, 1.2],
      alpha: [0, 0, start, 0, start + 40, 1, start + 170, 1, start + 300, 0],
    },
  });
  return show(
    560,
    [
      { body: glow(pic, TONES[name], 90), at: HIT, moves: { alpha: flash(90, 140, 420), ...size(90, 0.4, 420, 1.6) } },
      sweep([-6, HIT[1]], 0, 1),
      sweep([6, HIT[1]], 140, -1),
      {
        body: hoop(TONES[name], 90, 90, 7),
        at: HIT,
        moves: { alpha: flash(120, 150, 420), ...size(120, 0.3, 420, 1.5) },
      },
      ...burstOf(spark(TONES[name], 17), { at: HIT, start: 120, ms: 420, radius: 170, count: 9 }),
    ],
    [[130, 'eatk1']],
  );
};

/**
 * The flame is stretched tallest, 1.3, at 130 ms, the same moment as the 'eatk1' entry, so move
 * both together. Lean changes sign from key to key to make it flicker, and comes back to 0 at the
 * end.
 */
const blaze: MakeShow = (pic, name) =>
  show(
    860,
    [
      {
        body: hoop(TONES[name], 120, 34, 8),
        at: [0, 0],
        moves: { alpha: flash(20, 60, 420), ...size(20, 0.4, 420, 1.7) },
      },
      {
        body: embedded(fire(0.3, toneNumber(name))),
        joint: [150, 286],
        at: [0, 6],
        moves: {
          scaleY: [0, 0.1, 130, 1.3, 210, 1, 300, 1.18, 400, 1, 500, 1.14, 620, 0.96, 860, 0.3],
          scaleX: [0, 0.7, 130, 0.96, 210, 1.1, 620, 1.04, 860, 0.8],
          lean: [0, 0, 150, 5, 270, -6, 390, 5, 520, -5, 700, 3, 860, 0],
          alpha: [0, 0, 40, 1, 600, 1, 860, 0],
        },
      },
      ...burstOf(glow(pic, TONES[name], 20), { at: [0, -90], start: 100, ms: 700, radius: 130, count: 10, rise: 150 }),
    ],
    [[130, 'eatk1']],
  );

/**
 * The ice shoots up to 1.16 at 100 ms, together with 'eatk1', then settles and stands still from
 * 260 to 600. The second burst starts at 580, just before the ice begins to fade, so that it seems
 * to shatter; 580 + 280 fills the 860 ms exactly.
 */
const frost: MakeShow = (_pic, name) =>
  show(
    860,
    [
      {
        body: hoop(TONES[name], 120, 34, 8),
        at: [0, 0],
        moves: { alpha: flash(0, 40, 400), ...size(0, 0.4, 400, 1.6) },
      },
      {
        body: embedded(ice(0.6, toneNumber(name))),
        joint: [170, 286],
        at: [0, 6],
        moves: {
          scaleY: [0, 0.05, 100, 1.16, 160, 0.96, 210, 1.02, 260, 1, 600, 1, 860, 1.04],
          scaleX: [0, 0.6, 100, 0.94, 160, 1.05, 220, 1],
          alpha: [0, 0, 20, 1, 600, 1, 800, 0],
        },
      },
      ...burstOf(spark(TONES[name], 16), { at: [0, -110], start: 80, ms: 420, radius: 150, count: 6, rise: 40 }),
      ...burstOf(spark(TONES[name], 20), { at: [0, -130], start: 580, ms: 280, radius: 170, count: 8 }),
    ],
    [[100, 'eatk1']],
  );

/**
 * One bolt serves as two strikes. It dims to 0.1 from 104 to 130 ms, and scaleX flips from 1 to -1
 * between 116 and 117, inside that dim gap, so the mirroring isn't noticed. Shift these keys
 * together, along with the glow's dip at 110.
 */
const thunder: MakeShow = (pic, name) =>
  show(
    640,
    [
      {
        body: glow(pic, TONES[name], 120),
        at: [0, -20],
        moves: { alpha: [0, 0, 30, 1, 110, 0.3, 140, 1, 500, 0], ...size(0, 0.6, 500, 1.5) },
      },
      {
        body: embedded(lightning(0.25, toneNumber(name))),
        joint: [130, 388],
        at: [0, 4],
        moves: {
          alpha: [0, 0, 16, 1, 80, 1, 104, 0.1, 130, 0.1, 146, 1, 260, 0.9, 420, 0],
          scaleX: [0, 1, 116, 1, 117, -1, 640, -1],
          scaleY: [0, 1.1, 80, 1, 130, 1.12, 260, 1],
        },
      },
      {
        body: hoop(TONES[name], 120, 34, 8),
        at: [0, 0],
        moves: { alpha: flash(130, 160, 560), ...size(130, 0.3, 560, 1.7) },
      },
      ...burstOf(spark(TONES[name], 17), { at: [0, -10], start: 140, ms: 420, radius: 150, count: 8, rise: 60 }),
    ],
    [[140, 'eatk1']],
  );

/**
 * The two hoops are alike but start 100 ms apart, and the later one grows wider, 1.8 against 1.5,
 * so they read as successive waves. The glow is at its largest at 100 ms, when 'eatk1' falls.
 */
const palm: MakeShow = (pic, name) =>
  show(
    600,
    [
      {
        body: rays(pic, TONES[name], 190, 12),
        at: HIT,
        moves: { alpha: flash(60, 110, 420), turn: [0, 0, 600, 50], ...size(60, 0.3, 200, 1, 420, 1.2) },
      },
      {
        body: glow(pic, TONES[name], 120),
        at: HIT,
        moves: { alpha: flash(0, 90, 480), ...size(0, 0.2, 100, 1.1, 480, 0.8) },
      },
      {
        body: hoop(TONES[name], 90, 90, 9),
        at: HIT,
        moves: { alpha: flash(70, 110, 400), ...size(70, 0.2, 400, 1.5) },
      },
      {
        body: hoop(TONES[name], 90, 90, 9),
        at: HIT,
        moves: { alpha: flash(170, 210, 520), ...size(170, 0.2, 520, 1.8) },
      },
      ...burstOf(spark(TONES[name], 18), { at: HIT, start: 80, ms: 460, radius: 190, count: 10 }),
    ],
    [[100, 'eatk1']],
  );

/**
 * Alpha and size end on the values they began with, so the show can repeat without a jump. The
 * rising sparks are given the same 1600 ms; change both lengths together.
 */
const dome: MakeShow = (_pic, name) =>
  show(1600, [
    {
      body: embedded(shield(0.4, toneNumber(name))),
      joint: [150, 288],
      at: [0, 8],
      moves: { alpha: [0, 0.75, 800, 1, 1600, 0.75], ...size(0, 1, 800, 1.025, 1600, 1) },
    },
    ...rising(spark(TONES[name], 11), 4, 1600, 220, 240),
  ]);

const blessing: MakeShow = (pic, name) =>
  show(1400, [
    {
      body: embedded(heal(0.35, toneNumber(name))),
      joint: [140, 288],
      at: [0, 8],
      moves: { alpha: [0, 0.6, 700, 0.95, 1400, 0.6], scaleY: [0, 0.98, 700, 1.03, 1400, 0.98] },
    },
    ...rising(cross(TONES[name], 15), 5, 1400, 210, 260),
    ...rising(glow(pic, TONES[name], 14), 4, 1400, 180, 220),
  ]);

/**
 * The round glow is flattened to 0.32 of its height to lie on the ground like the 104 by 38 hoops.
 * The spreading hoop ends far larger than it began, but its alpha is 0 at both ends, which hides
 * the jump on a repeat.
 */
const circle: MakeShow = (pic, name) =>
  show(1400, [
    {
      body: glow(pic, TONES[name], 120),
      at: [0, 0],
      moves: { alpha: [0, 0.5, 700, 0.85, 1400, 0.5], scaleX: [0, 1], scaleY: [0, 0.32] },
    },
    { body: hoop(TONES[name], 104, 38, 5), at: [0, 0], moves: size(0, 0.94, 700, 1.04, 1400, 0.94) },
    {
      body: hoop(TONES[name], 104, 38, 4),
      at: [0, 0],
      moves: { alpha: [0, 0, 200, 0.9, 1400, 0], ...size(0, 0.3, 1400, 1.05) },
    },
    ...rising(spark(TONES[name], 13), 6, 1400, 190, 190),
  ]);

/** Small enough to circle a figure. */
const wisp: MakeShow = (pic, name) =>
  show(800, [
    { body: glow(pic, TONES[name], 46), at: [0, 0], moves: size(0, 0.9, 400, 1.15, 800, 0.9) },
    { body: spark(TONES[name], 24), at: [0, 0], moves: { turn: [0, 0, 800, 90], ...size(0, 0.8, 400, 1, 800, 0.8) } },
  ]);

/** Effects in the order of their numbers, each with the tones that suit it. */
type Repertoire = readonly (readonly [make: MakeShow, ...tones: ToneName[]])[];

/**
 * Row order is part of the numbering: inserting or moving a row changes what existing numbers
 * show, and the row count also sets when the tone changes.
 */
const BLOWS: Repertoire = [
  [cut, 'gold', 'blue', 'violet'],
  [blaze, 'red', 'violet', 'green'],
  [frost, 'blue', 'green'],
  [thunder, 'violet', 'gold', 'blue'],
  [palm, 'gold', 'green', 'red'],
];
const HELPS: Repertoire = [
  [dome, 'gold', 'blue'],
  [blessing, 'green', 'gold'],
  [circle, 'blue', 'violet', 'red'],
  [wisp, 'blue', 'red', 'violet'],
];
/**
 * The tone number rises by one per full pass through the rows: with five rows, 0 to 4 give tone 0
 * and 5 to 9 give tone 1. Both numbers can run past their list, as 8 does among four rows with
 * tone number 2 for a two-tone row, so this relies on inTurn to bring them back into range.
 */
function oneOf(shows: Repertoire, pic: Pic, number: number): Show {
  const [make, ...tones] = inTurn(shows, number);
  return make(pic, inTurn(tones, Math.floor(number / shows.length)));
}
export const blow = (pic: Pic, number: number): Show => oneOf(BLOWS, pic, number);
/**
 * With four rows here against five blows, the same number can differ in tone step: 4 is already on
 * tone 1 here, but still on tone 0 in blow.
 */
export const help = (pic: Pic, number: number): Show => oneOf(HELPS, pic, number);
