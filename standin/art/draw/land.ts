/** Landscapes in blue and green: no ink lines, every layer ends in mist. */
import { C, chance, dark, dot, flat, group, inTurn, light, line, mix, n, numberOf, type Pic, rect } from './paint.ts';

/**
 * Colours of one time of day or season. The three sky colours run from the top of the picture to
 * the bottom, as sky() sets them at 0, 0.5 and 1.
 */
export interface Mood {
  sky: readonly [string, string, string];
  sun: string;
  far: string;
  mid: string;
  near: string;
  mist: string;
  ground: readonly [string, string, string];
}

/**
 * With satisfies each entry is checked against Mood while the keys stay known, so MOODS.day needs
 * no test for undefined. The order of entries matters too: moodOf picks by position, and adding or
 * moving one can change the mood a name gets.
 */
export const MOODS = {
  day: {
    sky: ['#6fb3c6', '#c4e0dc', '#fbeccb'],
    sun: '#fff3cf',
    far: '#8fbfc8',
    mid: '#4f9aa6',
    near: '#2f8272',
    mist: '#f7ecd2',
    ground: ['#cfdcae', '#8fbf95', '#3d8a78'],
  },
  dusk: {
    sky: ['#3d6f93', '#d99c7c', '#fbdca0'],
    sun: '#fff0b8',
    far: '#a98a98',
    mid: '#6a7696',
    near: '#3f6c80',
    mist: '#f8d9b0',
    ground: ['#e0c79a', '#a59b86', '#546f78'],
  },
  night: {
    sky: ['#1d3a5f', '#3f6d8f', '#9cc0c4'],
    sun: '#f3f0d8',
    far: '#4f7f9c',
    mid: '#2f6283',
    near: '#1f4c66',
    mist: '#a9c9cc',
    ground: ['#86aeb2', '#4d8593', '#234f69'],
  },
  dawn: {
    sky: ['#7a9cc4', '#cfd5ea', '#fbe6e2'],
    sun: '#fffaf0',
    far: '#a9b4d6',
    mid: '#7a8dbb',
    near: '#4f6f9c',
    mist: '#f6ecee',
    ground: ['#d9dcea', '#a3b2cc', '#5a7399'],
  },
  spring: {
    sky: ['#79b59a', '#d5e8c4', '#fdf3cf'],
    sun: '#fffbe0',
    far: '#9ac9a6',
    mid: '#5fa383',
    near: '#35785f',
    mist: '#f6f2d2',
    ground: ['#dfe3ac', '#9cc48a', '#4b8d68'],
  },
} satisfies Record<string, Mood>;

export const moodOf = (name: string): Mood => inTurn(Object.values(MOODS), numberOf(name));

/** A row of peaks standing on `base`; tops carry the colour, feet dissolve. */
export function peaks(
  pic: Pic,
  seed: string,
  width: number,
  base: number,
  low: number,
  high: number,
  span: number,
  tone: string,
  mist: string,
): string {
  // The last stop is the mist colour at opacity 0, so the feet have no hard lower edge and
  // whatever is painted behind shows through.
  const body = pic.lin({
    0: light(mix(tone, C.azure3, 0.12), 0.06),
    0.45: tone,
    0.8: [mix(tone, mist, 0.55), 0.85],
    1: [mist, 0],
  });
  const lit = pic.lin({ 0: ['#fff6d8', 0.5], 0.6: ['#fff6d8', 0] });
  let s = '';
  // Two peaks more than the width needs, so that the row runs past both edges. For width 720 and
  // span 180 there are six, with middles from -90 to 810 before they are shifted.
  const count = Math.ceil(width / span) + 2;
  // Even numbers first, then odd: six peaks are painted 0, 2, 4, 1, 3, 5. Odd peaks thus stand in
  // front of both neighbours, and the row does not look like tiles laid one way.
  const order = [...Array(count).keys()].sort((a, b) => (a % 2) - (b % 2));
  for (const i of order) {
    // Draws are keyed by seed, peak number and feature, not by the painting order, so the sort can
    // change without giving a peak another shape.
    const r = (f: string) => chance(seed + i, f);
    const cx = (i - 0.5) * span + (r('x') - 0.5) * span * 0.5;
    const h = low + (high - low) * r('h');
    const w = span * (0.62 + r('w') * 0.4);
    // Maps a unit shape to the picture: x counts in peak widths from the middle, y runs upwards
    // from 0 at the base to 1 at the top. With base 500 and h 200, a y of 1 lands at 300.
    const at = (x: number, y: number) => `${n(cx + x * w)},${n(base - y * h)}`;
    s += flat(
      `M${at(-1.1, 0)}C${at(-0.75, 0.1)} ${at(-0.6, 0.5)} ${at(-0.42, 0.66)}C${at(-0.32, 0.72)} ${at(-0.26, 0.98)} ${at(-0.04, 1)}C${at(0.14, 1.01)} ${at(0.18, 0.82)} ${at(0.34, 0.74)}C${at(0.5, 0.66)} ${at(0.62, 0.14)} ${at(1.1, 0)}Z`,
      body,
    );
    // The sunlit right slope. Its first two curves repeat those of the body from the top to the
    // shoulder, so a change to that outline has to be made here as well.
    s += flat(
      `M${at(-0.04, 1)}C${at(0.14, 1.01)} ${at(0.18, 0.82)} ${at(0.34, 0.74)}C${at(0.44, 0.7)} ${at(0.5, 0.5)} ${at(0.56, 0.36)}C${at(0.36, 0.44)} ${at(0.2, 0.5)} ${at(0.12, 0.66)}C${at(0.06, 0.78)} ${at(0.1, 0.9)} ${at(-0.04, 1)}Z`,
      lit,
    );
    s += line(
      `M${at(-0.3, 0.68)}C${at(-0.2, 0.6)} ${at(-0.22, 0.46)} ${at(-0.34, 0.34)}M${at(-0.08, 0.8)}C${at(0, 0.66)} ${at(-0.06, 0.5)} ${at(-0.1, 0.4)}`,
      dark(tone, 0.35),
      3,
      0.16,
    );
  }
  return s;
}

/** Flat bar cloud with a curl, the sign of the heavenly court. */
export function cloud(x: number, y: number, w: number, tone = '#ffffff', opacity = 0.85): string {
  const h = w * 0.13;
  // A bar with round ends: left edge a, top b, full length c and thickness d. The ends take d out
  // of the length, so c must not be smaller than d.
  const r = (a: number, b: number, c: number, d: number) =>
    `M${n(a + d / 2)},${n(b)}h${n(c - d)}a${n(d / 2)},${n(d / 2)} 0 0 1 0,${n(d)}h${n(-(c - d))}a${n(d / 2)},${n(d / 2)} 0 0 1 0,${n(-d)}z`;
  // Bars start 0.92 h apart and so overlap slightly. They form one path, which lays the opacity on
  // once; separate shapes would show darker seams. The point (x, y) is the upper left corner of
  // the middle bar's box: for w = 240 the cloud reaches from about 29 above y to 54 below it.
  const bars = r(w * 0.22, -h * 0.92, w * 0.42, h) + r(0, 0, w, h) + r(w * 0.3, h * 0.92, w * 0.5, h * 0.8);
  const curl = `M${n(w * 0.62)},${n(h * 0.3)}H${n(w * 0.36)}C${n(w * 0.25)},${n(h * 0.3)} ${n(w * 0.25)},${n(-h * 0.55)} ${n(w * 0.34)},${n(-h * 0.55)}C${n(w * 0.41)},${n(-h * 0.55)} ${n(w * 0.41)},${n(h * -0.02)} ${n(w * 0.35)},${n(-h * 0.05)}`;
  const body = flat(bars, tone, opacity) + line(curl, dark(tone, 0.16), Math.max(1.6, h * 0.13), 0.35 * opacity);
  return group(body, `translate(${n(x)} ${n(y)})`);
}

/**
 * Here y is the upper edge; the mist is densest at y + h / 2 and fades out to both sides.
 */
export function mistBand(pic: Pic, y: number, h: number, w: number, tone: string, opacity = 0.8): string {
  return rect(0, y, w, h, pic.lin({ 0: [tone, 0], 0.5: [tone, opacity], 1: [tone, 0] }));
}

/** Old pine for the edges of a scene. */
export function pine(pic: Pic, x: number, y: number, k: number, tone: string, flip = 1): string {
  const pad = pic.lin({ 0: light(tone, 0.34), 0.5: tone, 1: dark(tone, 0.3) });
  // The point (cx, cy) is the middle of the cushion's underside, and w is half its width.
  const cushion = (cx: number, cy: number, w: number) =>
    flat(
      `M${cx - w},${cy}C${cx - w},${cy - w * 0.24} ${cx - w * 0.7},${n(cy - w * 0.34)} ${n(cx - w * 0.5)},${n(cy - w * 0.3)}C${n(cx - w * 0.3)},${n(cy - w * 0.54)} ${n(cx + w * 0.2)},${n(cy - w * 0.56)} ${n(cx + w * 0.38)},${n(cy - w * 0.32)}C${n(cx + w * 0.7)},${n(cy - w * 0.4)} ${cx + w},${n(cy - w * 0.2)} ${cx + w},${cy}C${n(cx + w * 0.5)},${n(cy + w * 0.16)} ${n(cx - w * 0.5)},${n(cy + w * 0.16)} ${cx - w},${cy}Z`,
      pad,
    );
  const bark = dark(mix('#7a5542', tone, 0.25), 0.2);
  // The trunk starts at the origin and grows upwards, so x and y give the foot of the tree. A flip
  // of -1 mirrors it without moving the foot. Cushions follow the trunk because they hide the ends
  // of its branches.
  return group(
    line(
      'M0,0C-14,-60 26,-96 2,-160C-10,-196 10,-226 30,-250M6,-96C40,-112 66,-112 92,-130M2,-160C-26,-170 -48,-172 -70,-190',
      bark,
      13,
    ) +
      cushion(94, -132, 58) +
      cushion(-72, -190, 54) +
      cushion(30, -250, 66) +
      cushion(18, -206, 40),
    `translate(${x} ${y}) scale(${k * flip} ${k})`,
  );
}

/**
 * The halo reaches 2.4 times the sun's radius and is painted before the disc, so it does not veil
 * it.
 */
export function sky(pic: Pic, mood: Mood, w: number, h: number, sunX: number, sunY: number, r: number): string {
  const stops = { 0: mood.sky[0], 0.5: mood.sky[1], 1: mood.sky[2] };
  return (
    rect(0, 0, w, h, pic.lin(stops)) +
    dot(sunX, sunY, r * 2.4, pic.rad({ 0: [mood.sun, 0.55], 1: [mood.sun, 0] })) +
    dot(sunX, sunY, r, mood.sun, 0.92)
  );
}
