/** What stays on a figure while a buff lasts. The ground 0, 0 is between its feet; its head ends near -300. */
import { fire, shield } from '../draw/effect.ts';
import { bead, flat, ink, line, type Pic } from '../draw/paint.ts';
import { object } from '../draw/tile.ts';
import { cross, embedded, glow, hoop, spark, TONES, type Tone, type ToneName, toneNumber } from './light.ts';
import { flash, type Piece, rising, type Show, show, size } from './show.ts';

const { gold, blue, red, violet, green } = TONES;
const BROW = -262;

/** A pool of light on the ground. */
const pool = (pic: Pic, tone: Tone, ms: number): Piece => ({
  body: glow(pic, tone, 110),
  at: [0, 0],
  moves: { alpha: [0, 0.6, ms / 2, 1, ms, 0.6], scaleY: [0, 0.34] },
});

/** A sign that bobs beside the head. */
const bobbing = (pic: Pic, motif: string, tone: Tone, ms: number, x: number): Piece => ({
  body: glow(pic, tone, 58) + object(pic, motif, 0, 0, 66),
  at: [x, BROW + 30],
  moves: { y: [0, 0, ms / 2, -12, ms, 0] },
});

/** Things that circle the head. */
function circling(body: string, count: number, ms: number): Piece[] {
  // Thirteen moments make twelve equal steps with both ends included. The last angle is one full
  // turn past the first, so the course ends where it began and the loop has no seam.
  const moments = Array.from({ length: 13 }, (_, k) => (k * ms) / 12);
  return Array.from({ length: count }, (_, i) => {
    // Gives a flat list of time and value in turn, as courses are written. `i / count` spreads the
    // things evenly: of four, the second starts a quarter turn ahead, at x 72 and y 0.
    const along = (value: (angle: number) => number) =>
      moments.flatMap((at) => [at, value((at / ms + i / count) * 2 * Math.PI)]);
    // Size follows the same cosine as `y`: at the lowest point, y 18, a thing is 1.1 large and
    // seems near; at the highest, y -18, it is 0.6 and seems to pass behind the head.
    const nearness = along((angle) => 0.85 + 0.25 * Math.cos(angle));
    const moves = { x: along((angle) => 72 * Math.sin(angle)), y: along((angle) => 18 * Math.cos(angle)) };
    return { body, at: [0, BROW], moves: { ...moves, ...size(...nearness) } };
  });
}

const STAR = 'M0,-22L6.5,-8L21,-7L10,4L13,19L0,11L-13,19L-10,4L-21,-7L-6.5,-8Z';
/**
 * The hoop repeats the 72 and 18 of the path in `circling`, so that the stars run along it; change
 * them together.
 */
const stun = (): Show =>
  show(1100, [
    { body: hoop(gold, 72, 18, 3), at: [0, BROW], moves: {} },
    ...circling(ink(STAR, '#ffe14a', 4, gold.rim), 4, 1100),
  ]);

function freeze(pic: Pic): Show {
  const block = 'M-86,6L-100,-150L-66,-286L6,-326L74,-280L100,-140L84,8L0,24Z';
  const body =
    flat(block, pic.lin({ 0: [blue.pale, 0.6], 1: [blue.colour, 0.66] })) +
    flat('M-100,-150L-66,-286L6,-326L-34,-200L-40,14L-86,6Z', '#ffffff', 0.34) +
    line('M6,-326L-34,-200L-40,14M74,-280L46,-170L50,14M-34,-200L46,-170', '#ffffff', 3, 0.7) +
    line(block, blue.rim, 7) +
    line(block, blue.pale, 3);
  // One glint lasts 700 ms. The two start at 0 and 800, so the second is out at 1500, before the
  // loop of 1600 begins again.
  const glint = (at: Piece['at'], start: number): Piece => ({
    body: spark(blue, 20),
    at,
    moves: { alpha: flash(start, start + 250, start + 700) },
  });
  return show(1600, [{ body, at: [0, 0], moves: {} }, glint([-60, -270], 0), glint([80, -110], 800)]);
}

function sleep(pic: Pic): Show {
  const z = 'M-14,-15H14L-14,15H14';
  // Each letter needs 1000 ms from its start. The last one starts at 700 and is gone at 1700,
  // exactly the length of the show; a later start would need a longer show.
  const snore = (start: number): Piece => ({
    body: line(z, violet.rim, 14) + line(z, violet.pale, 7),
    at: [40, -220],
    moves: {
      x: [start, 0, start + 1000, 64],
      y: [start, 0, start + 1000, -86],
      alpha: [0, 0, start, 0, start + 100, 1, start + 760, 1, start + 1000, 0],
      ...size(start, 0.6, start + 1000, 1.4),
    },
  });
  return show(1700, [bobbing(pic, 'moon:gold', violet, 1700, -66), ...[0, 350, 700].map(snore)]);
}

/**
 * Eleven things rise here but only two drawings are made for them, since `makeSheet` keeps equal
 * bodies once.
 */
const poison = (pic: Pic): Show =>
  show(1500, [
    pool(pic, green, 1500),
    bobbing(pic, 'poison-bottle:leaf', green, 1500, -70),
    ...rising(glow(pic, green, 52), 4, 1500, 110, 190),
    ...rising(bead(0, 0, 13, '#9be03c', 4, green.rim) + bead(-4, -4, 4, '#ffffff', 0), 7, 1500, 160, 250),
  ]);

function burn(pic: Pic): Show {
  // `turn` is a shift in ms, not an angle: it moves the peak of the height later and that of the
  // lean earlier, so that two flames don't flicker alike. With 200 they fall at 400 and 250 ms. It
  // must stay below 450, or the times in `lean` no longer ascend from 0. The joint is placed at
  // `at`, and the flame stretches from there.
  const flame = (x: number, scale: number, turn: number): Piece => ({
    body: embedded(fire(0.3, toneNumber('red'))),
    joint: [150, 286],
    at: [x, 12],
    moves: {
      scaleX: [0, scale],
      scaleY: [0, scale, 200 + turn, scale * 1.3, 700, scale],
      lean: [0, -5, 450 - turn, 6, 700, -5],
    },
  });
  return show(700, [flame(-46, 0.32, 0), flame(48, 0.36, 200), ...rising(glow(pic, red, 16), 4, 700, 130, 220)]);
}

/**
 * Both `alpha` and `scaleY` return to their first value at 1600 ms, while `scaleX` has one key and
 * keeps its width. Thus the dome swells upwards from its joint only, by 0.03.
 */
const dome = (tone: ToneName) => (): Show =>
  show(1600, [
    {
      body: embedded(shield(0.4, toneNumber(tone))),
      joint: [150, 288],
      at: [0, 14],
      moves: { alpha: [0, 0.6, 800, 0.85, 1600, 0.6], scaleX: [0, 0.8], scaleY: [0, 1.14, 800, 1.17, 1600, 1.14] },
    },
  ]);

/**
 * The sign is at the right, 74 from the middle; `sleep` and `poison` put theirs at the left.
 */
const badge =
  (motif: string, tone: Tone) =>
  (pic: Pic): Show =>
    show(1200, [bobbing(pic, motif, tone, 1200, 74)]);

/**
 * `mote` is a finished drawing, made once when the table below is built, whereas the pool needs
 * the `pic` of the picture at hand. The five motes start 150 ms apart and rise for 750 ms, so the
 * last is out at 1350 of 1500 ms.
 */
const aura =
  (tone: Tone, mote: string) =>
  (pic: Pic): Show =>
    show(1500, [
      pool(pic, tone, 1500),
      { body: hoop(tone, 88, 28, 4), at: [0, 0], moves: size(0, 0.94, 750, 1.06, 1500, 0.94) },
      ...rising(mote, 5, 1500, 160, 220),
    ]);

/** For buffs that add up: there is one ember for each of them, and they circle the figure. */
const ember = (pic: Pic): Show =>
  show(800, [{ body: glow(pic, red, 40) + spark(red, 20), at: [0, 0], moves: size(0, 0.85, 400, 1.15, 800, 0.85) }]);

/**
 * The keys are what remains of a file's name without "state_": "state_stun" finds `stun`. A name
 * that isn't here gets the ember, the same show as `rage`.
 */
const STATES: Record<string, (pic: Pic) => Show> = {
  stun,
  freeze,
  sleep,
  poison,
  burn,
  rage: ember,
  shield: dome('blue'),
  bell: dome('gold'),
  silence: badge('silenced:violet', violet),
  taunt: badge('enrage:fire', red),
  // Three sparks keep a third of a turn between them. Unlike `stun` there is no hoop, so the time
  // of the circle and of the show are all that must agree.
  confusion: () => show(1400, circling(spark(violet, 22), 3, 1400)),
  curse: aura(violet, spark(violet, 15)),
  regrowth: aura(green, cross(green, 13)),
};

/** `name` is "state_" and the state. */
export const state = (pic: Pic, name: string): Show => (STATES[name.replace('state_', '')] ?? ember)(pic);
