/** Light for great and small moments. */
import { dart, glow, hoop, pillar, rays, spark, TONES } from './light.ts';
import { burstOf, flash, type MakeShow, type Piece, rising, show, size } from './show.ts';

/** Light over the whole height of a figure: somebody arrives, goes, or grows. */
export const ascent: MakeShow = (pic, name) =>
  show(900, [
    {
      body: pillar(pic, TONES[name], 200, 420),
      at: [0, 0],
      moves: { alpha: [0, 0, 120, 1, 460, 1, 820, 0], scaleX: [0, 0.1, 160, 1.1, 460, 0.9, 820, 0.2] },
    },
    {
      body: hoop(TONES[name], 120, 36, 8),
      at: [0, 0],
      moves: { alpha: flash(60, 120, 520), ...size(60, 0.3, 520, 1.5) },
    },
    {
      body: hoop(TONES[name], 120, 36, 8),
      at: [0, 0],
      moves: { alpha: flash(260, 320, 760), ...size(260, 0.3, 760, 1.5) },
    },
    ...burstOf(spark(TONES[name], 18), { at: [0, -80], start: 100, ms: 760, radius: 110, count: 9, rise: 190 }),
  ]);

/** Only the sparks of an arrival, to lie over who arrives. */
export const welcome: MakeShow = (_pic, name) =>
  show(900, burstOf(spark(TONES[name], 18), { at: [0, -60], start: 160, ms: 700, radius: 120, count: 10, rise: 170 }));

/** Smoke and sparks where somebody was. */
export const puff: MakeShow = (pic, name) =>
  show(620, [
    ...burstOf(glow(pic, TONES[name], 64), { at: [0, -90], start: 0, ms: 600, radius: 90, count: 8, rise: 30 }),
    { body: glow(pic, TONES[name], 110), at: [0, -90], moves: { alpha: flash(0, 60, 380), ...size(0, 0.3, 380, 1.2) } },
    ...burstOf(spark(TONES[name], 17), { at: [0, -90], start: 40, ms: 520, radius: 150, count: 8, rise: 20 }),
  ]);

/** A bolt that flies upwards; whoever shoots it turns it. */
export const bolt: MakeShow = (pic, name) =>
  show(480, [
    {
      body: dart(pic, TONES[name], 30),
      at: [0, 0],
      moves: { scaleY: [0, 1, 240, 1.14, 480, 1], scaleX: [0, 1, 240, 0.92, 480, 1] },
    },
    { body: spark(TONES[name], 22), at: [0, 0], moves: { turn: [0, 0, 480, 90] } },
    ...rising(spark(TONES[name], 8), 4, 480, 50, -130),
  ]);

/** Something great is about to happen: fills the screen from its middle. */
export const ceremony: MakeShow = (pic, name) =>
  show(
    1700,
    [
      {
        body: rays(pic, TONES[name], 420, 16),
        at: [0, 0],
        moves: {
          alpha: [0, 0, 500, 0.5, 1100, 1, 1400, 1, 1700, 0],
          turn: [0, 0, 1700, 80],
          ...size(0, 0.2, 900, 0.8, 1150, 1.25, 1700, 1.4),
        },
      },
      {
        body: glow(pic, TONES[name], 200),
        at: [0, 0],
        moves: { alpha: [0, 0, 300, 0.8, 1700, 0], ...size(0, 0.1, 700, 0.55, 960, 0.4, 1120, 2, 1700, 2.4) },
      },
      ...[150, 420, 1080].map(
        (start): Piece => ({
          body: hoop(TONES[name], 150, 150, 9),
          at: [0, 0],
          moves: {
            alpha: flash(start, start + 80, start + 560),
            ...size(start, start > 1000 ? 0.4 : 2, start + 560, start > 1000 ? 2.4 : 0.3),
          },
        }),
      ),
      ...burstOf(spark(TONES[name], 26), { at: [0, 0], start: 1080, ms: 620, radius: 380, count: 16 }),
      {
        body: spark(TONES[name], 90),
        at: [0, 0],
        moves: {
          turn: [0, 0, 1700, 180],
          alpha: [0, 0, 200, 1, 1400, 1, 1700, 0],
          ...size(0, 0.2, 900, 0.9, 1000, 0.6, 1120, 1.9, 1300, 1.2, 1700, 0.8),
        },
      },
    ],
    [[1100, 'playSkill']],
  );

/** The glint of a weapon before a great blow. */
export const glint: MakeShow = (pic, name) =>
  show(700, [
    {
      body: rays(pic, TONES[name], 170, 10),
      at: [0, 0],
      moves: { alpha: flash(80, 220, 600), turn: [0, -20, 700, 40], ...size(80, 0.2, 260, 1.1, 600, 0.6) },
    },
    {
      body: glow(pic, TONES[name], 90),
      at: [0, 0],
      moves: { alpha: flash(0, 220, 640), ...size(0, 0.2, 240, 1.2, 640, 0.5) },
    },
    {
      body: spark(TONES[name], 86),
      at: [0, 0],
      moves: { turn: [0, 0, 700, 120], alpha: flash(0, 180, 660), ...size(0, 0.1, 240, 1.2, 660, 0.2) },
    },
    {
      body: hoop(TONES[name], 80, 80, 6),
      at: [0, 0],
      moves: { alpha: flash(200, 240, 560), ...size(200, 0.3, 560, 1.6) },
    },
  ]);

/** A ring that calls for a tap, round its middle. */
export const halo: MakeShow = (pic, name) =>
  show(1200, [
    { body: glow(pic, TONES[name], 86), at: [0, 0], moves: { alpha: [0, 0.4, 600, 0.9, 1200, 0.4] } },
    ...[0, 400].map(
      (start): Piece => ({
        body: hoop(TONES[name], 70, 70, 6),
        at: [0, 0],
        moves: { alpha: flash(start, start + 160, start + 800), ...size(start, 0.62, start + 800, 1.3) },
      }),
    ),
  ]);

/** The answer to a tap. */
export const ripple: MakeShow = (_pic, name) =>
  show(360, [
    { body: hoop(TONES[name], 34, 34, 5), at: [0, 0], moves: { alpha: flash(0, 40, 340), ...size(0, 0.3, 340, 1.5) } },
    ...burstOf(spark(TONES[name], 9), { at: [0, 0], start: 20, ms: 330, radius: 58, count: 7 }),
  ]);

/** Glints that come and go over a picture of 94, one after the other. */
export const glitter: MakeShow = (_pic, name) =>
  show(
    1200,
    ['-26 -20', '24 -30', '8 16', '30 24', '-22 28'].map((place, i): Piece => {
      // The five glints start at 0, 200, 400, 600 and 800. Each lasts 400 ms, twice the distance
      // between two starts, so the next one is already growing while the last one fades, and the
      // picture is not left dark between them. The fifth ends at 1200, exactly the length of the
      // show. A sixth place would start at 1000 and run on to 1400, past the end, so more places
      // need either a shorter distance or a longer show, and the turn below ends at 1200 as well.
      const start = i * 200;
      // Each place is written as x and y with one space between: '-26 -20' becomes -26 and -20,
      // left of the middle and above it, since a negative y is up. The defaults put 0 where a
      // number is left out, but they don't help against a word that isn't a number, which would
      // become NaN and pass through into `at`. The point 0, 0 is the middle of the picture, which
      // reaches 47 to each side, so the places have to stay well inside that to leave room for the
      // star.
      const [x = 0, y = 0] = place.split(' ').map(Number);
      // The star grows from 0.3 to 1.1 and shrinks back within its own 400 ms, and its size peaks
      // 20 ms after the time given to `flash` as the brightest. The turn is different: it runs
      // over the whole 1200 ms for all five, at a tenth of a degree for each ms. The first glint
      // is therefore seen between 0 and 40 degrees and the last between 80 and 120, so they don't
      // all stand at the same angle. At its largest the rim reaches 15 * 1.2 * 1.1, nearly 20,
      // from its place.
      return {
        body: spark(TONES[name], 15),
        at: [x, y],
        moves: {
          alpha: flash(start, start + 160, start + 400),
          turn: [0, 0, 1200, 120],
          ...size(start, 0.3, start + 180, 1.1, start + 400, 0.3),
        },
      };
    }),
  );

/** A thing is revealed in its cell. */
export const reveal: MakeShow = (pic, name) =>
  show(460, [
    {
      body: rays(pic, TONES[name], 74, 10),
      at: [0, 0],
      moves: { alpha: flash(0, 120, 440), turn: [0, 0, 460, 40], ...size(0, 0.4, 200, 1.1, 440, 1.2) },
    },
    {
      body: glow(pic, TONES[name], 66),
      at: [0, 0],
      moves: { alpha: flash(0, 90, 400), ...size(0, 0.3, 160, 1.1, 400, 0.7) },
    },
    ...burstOf(spark(TONES[name], 11), { at: [0, 0], start: 70, ms: 380, radius: 74, count: 8 }),
  ]);

/** A gate of turning light. */
export const gate: MakeShow = (pic, name) =>
  show(1600, [
    { body: glow(pic, TONES[name], 92), at: [0, 0], moves: { alpha: [0, 0.7, 800, 1, 1600, 0.7] } },
    { body: rays(pic, TONES[name], 88, 9), at: [0, 0], moves: { turn: [0, 0, 1600, 80] } },
    { body: hoop(TONES[name], 74, 74, 7), at: [0, 0], moves: size(0, 0.97, 800, 1.03, 1600, 0.97) },
    {
      body: hoop(TONES[name], 74, 74, 4),
      at: [0, 0],
      moves: { alpha: [0, 0, 200, 0.9, 1500, 0, 1600, 0], ...size(0, 1, 1600, 0.1) },
    },
  ]);
