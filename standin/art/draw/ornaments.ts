/** Discs, orbs, lights and rings: grounds and marks without a motif of their own. */
import {
  bead,
  C,
  dark,
  dot,
  flat,
  group,
  INK,
  ink,
  inTurn,
  light,
  line,
  loop,
  notched,
  Pic,
  plate,
  qualityTone,
  times,
} from './paint.ts';
import { emptyStar, starRow } from './stars.ts';
import { object } from './tile.ts';

/** Round golden ground for a head, a thing or a word, 84 x 84. */
export function disc(): string {
  const pic = new Pic();
  const face = pic.rad({ 0: C.azure2, 0.7: C.azure4, 1: C.azure5 }, 0.5, 0.4, 0.6);
  return pic.end(
    84,
    84,
    bead(42, 42, 39, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 3) + bead(42, 42, 32, face, 2.4),
  );
}

/** Ring round a round head of 94: blue for one's own side, red for the other. */
export function rim(tone: string): string {
  const pic = new Pic();
  return pic.end(94, 94, loop(47, 47, 42.5, INK, 8) + loop(47, 47, 42.5, pic.lit(tone, 0.4, 0.3), 4.6));
}

const ORBS = ['#62c79d', '#e5553f', '#e0b060', '#56b2de', '#b07ae4', '#e4ebf2'] as const;

/** Glass ball with a light inside, 60 x 60. */
export function orb(number: number): string {
  const pic = new Pic();
  const tone = inTurn(ORBS, number);
  const glass = pic.rad({ 0: '#ffffff', 0.45: tone, 1: dark(tone, 0.4) }, 0.42, 0.36, 0.68);
  const glint = group(flat('M0,-8Q3,0 0,8Q-3,0 0,-8Z', '#fff', 0.85), 'translate(20 21) rotate(42)');
  return pic.end(
    60,
    60,
    dot(30, 30, 29, pic.rad({ 0.6: [tone, 0.5], 1: [tone, 0] })) + bead(30, 30, 22, glass, 2.8) + glint,
  );
}

/** Small signal, 22 x 22: green flows, red is crowded, grey rests; gold marks the page that is seen. */
export function signal(tone: string): string {
  const pic = new Pic();
  return pic.end(22, 22, bead(11, 11, 8, pic.lin({ 0: '#ffffff', 0.4: tone, 1: tone }), 2.4));
}

/** The sign of a star stage, 110 x 26: a single star between two lines, because its colour tells the stage. */
export function starStage(stage: number): string {
  const pic = new Pic();
  const lines = line('M10,13H36M74,13H100', C.gold2, 2.4) + flat('M36,9l4,4l-4,4l-4,-4zM74,9l4,4l-4,4l-4,-4z', C.gold1);
  return pic.end(110, 26, lines + (starRow(5 * stage - 4, 55, 13, 11, 0) || emptyStar(55, 13, 11)));
}

/** Back of a card that waits to be turned, 196 x 277. */
export function cardBack(): string {
  const pic = new Pic();
  const window = plate(9, 9, 178, 259, 10);
  const scroll = line(
    'M0,0H22C32,0 35,-11 27,-14C20,-16 17,-7 23,-5M8,0C-2,-4 0,-17 10,-17C18,-17 20,-10 16,-7',
    C.azure1,
    2.4,
    0.35,
  );
  const scrolls = times(8, (i) =>
    group(scroll, `translate(${30 + (i % 2) * 92} ${52 + Math.floor(i / 2) * 62}) scale(1.5)`),
  );
  return pic.end(
    196,
    277,
    ink(plate(1.5, 1.5, 193, 274, 15), pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 3) +
      ink(window, pic.lin({ 0: C.azure3, 0.5: C.azure4, 1: C.azure5 }), 2.4) +
      scrolls +
      line(notched(17, 17, 162, 243, 10), C.gold2, 2) +
      bead(98, 138, 44, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 3) +
      bead(98, 138, 36, C.azure5, 2.4) +
      object(pic, 'yin-yang:steel', 98, 138, 58, 20),
  );
}

/** Light round a tile of 94, in the colour of its quality; `phase` from 0 to 1 lets it breathe. 140 x 140. */
export function tileGlow(quality: number, phase: number): string {
  const pic = new Pic();
  const { light: pale, base } = qualityTone(quality);
  const strength = 0.55 + 0.45 * Math.sin(phase * Math.PI);
  // It stays outside the tile's ink line, and within the gap between two tiles.
  const ring = (out: number) => plate(23 - out, 23 - out, 94 + 2 * out, 94 + 2 * out, 14 + out);
  const halo = times(3, (i) => line(ring(1 + i), base, 2 + i * 2, 0.22 * strength));
  return pic.end(140, 140, halo + line(ring(-4.5), light(pale, 0.5), 2, strength));
}

/** Beams of golden light round a bright middle, 380 x 380: it turns behind what was won. */
export function rays(): string {
  const pic = new Pic();
  const fading = pic.lin({ 0: [C.gold1, 0], 0.6: [C.gold1, 0.5], 1: [C.gold0, 0.9] });
  const beam = (i: number) => (i % 2 ? 'M0,0L-8,-150H8Z' : 'M0,0L-19,-188H19Z');
  const beams = times(24, (i) => group(flat(beam(i), fading), `translate(190 190) rotate(${i * 15})`));
  return pic.end(
    380,
    380,
    beams + dot(190, 190, 150, pic.rad({ 0: [C.gold0, 0.9], 0.4: [C.gold2, 0.4], 1: [C.gold2, 0] })),
  );
}

/** A star of light with four points, 40 x 40. */
export function spark(): string {
  const pic = new Pic();
  const star = flat('M20,1Q22,18 39,20Q22,22 20,39Q18,22 1,20Q18,18 20,1Z', C.gold0);
  return pic.end(40, 40, dot(20, 20, 14, pic.rad({ 0: [C.gold1, 0.9], 1: [C.gold2, 0] })) + star);
}
