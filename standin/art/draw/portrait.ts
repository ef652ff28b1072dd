/** Pictures cut from the standing figure: heads, cards, half-length portraits. */
import { bust, figure } from './figure.ts';
import { groundOf, type Look, lookOf } from './look.ts';
import {
  bead,
  C,
  clipped,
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
  mix,
  n,
  numberOf,
  Pic,
  plate,
  qualityTone,
  rect,
  times,
} from './paint.ts';
import { starRow } from './stars.ts';
import { rimOf, tile } from './tile.ts';

/** Signs of light behind a head, drawn into a width and a height. */
const SCENERY: readonly ((tone: string, w: number, h: number) => string)[] = [
  (tone, w, h) => dot(w / 2, h * 0.45, w * 0.42, tone, 0.5),
  (tone, w, h) => {
    // A wedge with its point at the origin; twelve turns of 30 degrees close the circle. Its
    // length of h reaches past the corners of a square ground.
    const ray = flat(`M0,0L${n(-w * 0.1)},${-h}H${n(w * 0.1)}Z`, tone, 0.28);
    return times(12, (i) => group(ray, `translate(${n(w / 2)} ${n(h / 2)}) rotate(${i * 30})`));
  },
  (tone, w, h) => {
    const hill = (x: number, y: number) => `${n(w * x)},${n(h * y)}`;
    const ridge = [hill(0, 0.55), hill(0.2, 0.22), hill(0.34, 0.42), hill(0.62, 0.12), hill(1, 0.6)];
    return flat(`M${ridge.join('L')}V${h}H0Z`, tone, 0.5);
  },
  (tone, w, h) =>
    times(3, (i) =>
      flat(plate(i % 2 ? w * 0.3 : -w * 0.1, h * (0.16 + i * 0.24), w * 0.8, h * 0.11, h * 0.05), tone, 0.5),
    ),
  (tone, w, h) => times(3, (i) => loop(w / 2, h / 2, w * (0.5 - i * 0.14), tone, w * 0.05, 0.5)),
];

function scenery(number: number, w: number, h: number): string {
  return inTurn(SCENERY, number + Math.floor(number / 7))(light(groundOf(number).top, 0.5), w, h);
}

const TALL_HATS: readonly Look['wear'][] = ['straw', 'phoenix', 'feathers', 'halo', 'helmet', 'emperor', 'pin'];
const TALL_EARS: readonly Look['ears'][] = ['rabbit', 'ox', 'fox', 'dragon'];

/** Head and shoulders in a square; the chin stands at four fifths. */
function head(look: Look, pic: Pic, size: number): string {
  // Tall wear, tall ears or anything on top needs headroom, so the span grows from 256 to 292
  // figure units: at size 80 the scale falls from 0.3125 to about 0.274.
  const isTall = TALL_HATS.includes(look.wear) || TALL_EARS.includes(look.ears) || look.top !== 'none';
  const span = isTall ? 292 : 256;
  const scale = size / span;
  // Figure point (304, 312) lands at half the width and 0.79 of the height whatever the span, as
  // 312 * scale cancels out. At size 80 that is (40, 63.2), for tall and plain heads alike.
  const place = `translate(${n(size / 2 - 304 * scale)} ${n((span * 0.79 - 312) * scale)})`;
  return group(bust(look, pic), `${place} scale(${scale.toFixed(4)})`);
}

/** What the name of a hero's picture says: who, how good, how many stars, which ascended form. */
export interface Rank {
  base: string;
  quality: number;
  stars: number;
  form: '' | 'dx' | 'bx';
}

/** "hero12_5_6" is hero 12 in quality 5 with six stars; "_dx" and "_bx" are the two ascended forms. */
export function rankOf(name: string): Rank {
  // The lazy start gives up only as many trailing parts as the pattern can hold: "hero12_5_6_7"
  // leaves "hero12_5" as base, with quality 6 and seven stars. A lone number after the base is the
  // quality.
  const [, base, quality, stars, form] = /^(.*?\d*)(?:_(\d+))?(?:_(\d+))?(?:_(dx|bx))?$/.exec(name) ?? [];
  const ascended = form === 'dx' || form === 'bx' ? form : '';
  // An ascended form means quality 7 even if the name carries another, as in "hero12_5_dx".
  // Missing numbers count as 0, and a name with an empty base, such as "_5", is kept whole as the
  // base.
  return {
    base: base || name,
    quality: ascended ? 7 : Number(quality ?? 0),
    stars: Number(stars ?? 0),
    form: ascended,
  };
}

export function heroHead({ base, quality, stars, form }: Rank): string {
  const pic = new Pic();
  const number = numberOf(base);
  // The strip darkens downwards from clear to 0.72 to carry the stars at y 79.5; with no stars it
  // is left out and the picture stays light.
  const foot = stars ? flat('M7,66H87V87H7Z', pic.lin({ 0: ['#1a1430', 0], 1: ['#1a1430', 0.72] })) : '';
  const body = scenery(number, 94, 94) + group(head(lookOf(base), pic, 80), 'translate(7 7)') + foot;
  // The bx form takes its rim from quality 6, although rankOf gives it 7; dx keeps 7.
  const framed = tile(pic, form === 'bx' ? 6 : quality, body, groundOf(number));
  return pic.end(94, 94, framed + starRow(stars, 47, 79.5, 7, 14));
}

export function roundHead({ base }: Rank): string {
  const pic = new Pic();
  const ground = groundOf(numberOf(base));
  const clip = pic.clip('<circle cx="47" cy="47" r="40"/>');
  const body =
    rect(0, 0, 94, 94, pic.lin({ 0: ground.top, 1: ground.foot })) +
    scenery(numberOf(base), 94, 94) +
    group(head(lookOf(base), pic, 80), 'translate(7 9)');
  const rim = bead(47, 47, 45, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 3);
  // The order makes the ring: the picture clipped to radius 40 covers the middle of the gold disc
  // of radius 45, and the ink line at 40 hides the seam.
  return pic.end(94, 94, rim + clipped(body, clip) + loop(47, 47, 40, INK, 2.4));
}

/** Card of a hero: landscape, figure to the knee, rim in the quality colour, dark foot for name and stars. */
export function heroCard({ base, quality, stars }: Rank, w = 196, h = 277): string {
  const pic = new Pic();
  const number = numberOf(base);
  const ground = groundOf(number);
  const window = plate(7, 7, w - 14, h - 14, 10);
  // Height alone sets the size of the figure, so a wider card only shows more ground. At h 277 the
  // 800 units become 320, and the window's clip cuts what runs past the foot.
  const scale = (h / 277) * 0.4;
  const place = `translate(${n(w / 2 - 306 * scale)} ${n(h * 0.06)}) scale(${scale.toFixed(3)})`;
  const foot = pic.lin({ 0: ['#14203a', 0], 0.45: ['#14203a', 0.78], 1: ['#14203a', 0.92] });
  const body =
    rect(0, 0, w, h, pic.lin({ 0: ground.top, 1: ground.foot })) +
    scenery(number, w, h) +
    group(figure(lookOf(base), pic), place) +
    rect(0, h * 0.7, w, h * 0.3, foot);
  // Painted from back to front. The stars at h - 26 must fall on the dark foot, which begins at
  // 0.7 of h: 251 against 193.9 on the default card.
  return pic.end(
    w,
    h,
    ink(plate(1.5, 1.5, w - 3, h - 3, 15), rimOf(pic, quality), 3) +
      clipped(body, pic.clip(`<path d="${window}"/>`)) +
      line(window, mix(qualityTone(quality).dark, INK, 0.35), 2.4) +
      line(`M18,4.5H${w - 18}`, '#ffffff', 2, 0.7) +
      starRow(stars, w / 2, h - 26, 9, 19),
  );
}

export function wholeFigure(base: string, w: number, h: number): string {
  const pic = new Pic();
  return pic.end(w, h, figure(lookOf(base), pic), '0 0 600 800');
}

/** A figure as one dark shape, which shows while its picture is loading. */
export const silhouette = (base: string): string =>
  wholeFigure(base, 600, 800).replace(/#([0-9a-f]{6}|fff)\b/gi, '#21384d');

/** Portrait to the knee without ground, for pop-ups and talk. */
export function halfFigure(base: string, w = 500, h = 700): string {
  const pic = new Pic();
  return pic.end(w, h, figure(lookOf(base), pic), '60 -4 530 742');
}

/**
 * A mood names only what it changes; where it has no brow, the brow of the base look stays.
 */
const MOODS: readonly Partial<Look>[] = [
  { eyes: 'bright', mouth: 'smile' },
  { eyes: 'shut', mouth: 'open' },
  { eyes: 'beast', brow: 'fierce', mouth: 'firm' },
  { eyes: 'calm', brow: 'drop', mouth: 'firm' },
  { eyes: 'bright', mouth: 'open' },
  { eyes: 'keen', brow: 'bold', mouth: 'smirk' },
  { eyes: 'shut', mouth: 'smile' },
  { eyes: 'glow', brow: 'flame', mouth: 'fangs' },
];

/** Chat faces: the same child in eight moods. */
export function chatFace(number: number): string {
  const pic = new Pic();
  // Later entries win, so the mood comes last to replace the eyes, mouth and perhaps brow of
  // hero4, while blush and beard stay the same in every mood.
  const look: Look = { ...lookOf('hero4'), blush: true, beard: 'none', ...inTurn(MOODS, number) };
  return pic.end(100, 100, bust(look, pic), '150 58 312 312');
}

const FRAME_TONES = ['#e9b44f', '#4ba3c3', '#58b487', '#9a62d6', '#e0523d', '#d9638c'] as const;
const FRAME_SIGNS = [
  'M0,0C-9,-6 -8,-16 0,-20C8,-16 9,-6 0,0Z',
  'M0,0L-7,-9L0,-19L7,-9Z',
  'M0,0C-11,-2 -11,-14 0,-14C11,-14 11,-2 0,0Z',
  'M0,0C-9,-9 4,-10 0,-22C11,-12 9,-5 0,0Z',
] as const;

/** Ring round a player's head, 120 x 120, open in the middle. */
export function avatarFrame(number: number): string {
  const pic = new Pic();
  const tone = inTurn(FRAME_TONES, number);
  const count = inTurn([8, 6, 12, 5], Math.floor(number / 2));
  const signs = times(count, (i) => {
    // Read from the right: the sign is lifted 41 units, turned round the origin, then moved to the
    // middle. With eight signs, sign 1 stands at 45 degrees.
    const place = `translate(60 60) rotate(${n((i * 360) / count)}) translate(0 -41)`;
    return group(ink(inTurn(FRAME_SIGNS, number), i % 2 ? light(tone, 0.4) : tone, 2.4), place);
  });
  const ring = pic.lin({ 0: light(tone, 0.6), 0.5: tone, 1: dark(tone, 0.35) });
  // Signs go first so that the ink ring, 37.5 to 48.5 from the middle, hides their feet at 41. The
  // coloured ring covers 40 to 46 and leaves 2.5 of ink on either side.
  return pic.end(120, 120, signs + loop(60, 60, 43, INK, 11) + loop(60, 60, 43, ring, 6));
}
