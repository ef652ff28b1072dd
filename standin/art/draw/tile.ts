/** The square tile under items, heads and skills: its rim and corners tell the quality. */
import { type Motif, SURFACE } from './motifs.ts';
import { OWN_BOX, OWN_THINGS } from './ownThings.ts';
import { C, clipped, flat, group, INK, ink, light, line, mix, type Pic, plate, qualityTone, times } from './paint.ts';
import { shape } from './shapes.ts';

const RAINBOW = { 0: '#fff3b0', 0.28: '#f7a8c8', 0.55: '#a58ff0', 0.8: '#6fd0e6', 1: '#fbe79a' } as const;

/** Fill of a rim; from quality 7 on it is a rainbow. */
export function rimOf(pic: Pic, quality: number): string {
  if (quality >= 7) return pic.lin(RAINBOW, 0, 0, 1, 1);
  const tone = qualityTone(quality);
  return pic.lin({ 0: light(tone.light, 0.3), 0.2: tone.light, 0.55: tone.base, 1: tone.dark });
}

const WINDOW = plate(7, 7, 80, 80, 8);
const CURL = 'M0,0c-9,0 -12,-12 -3,-14c7,-1 9,8 3,9M0,0h14c9,0 11,-11 3,-13';

function colouredGround(pic: Pic, quality: number): string {
  const { light: pale, base, dark: deep } = qualityTone(quality);
  const glow = { 0: mix(pale, base, 0.25), 0.62: mix(base, deep, 0.22), 1: mix(base, deep, 0.7) };
  const curl = line(CURL, pale, 2.4, 0.28);
  return (
    flat(WINDOW, pic.rad(glow, 0.5, 0.42, 0.68)) +
    group(curl, 'translate(21 80)') +
    group(curl, 'translate(73 20) scale(-1 1)')
  );
}

/** Lilac corners from 3 on, golden ones from 4 on, a gem on top from 5 on. */
function ornaments(pic: Pic, quality: number): string {
  if (quality < 3) return '';
  const metal = quality === 3 ? qualityTone(3).light : pic.lin({ 0: C.gold0, 1: C.gold2 });
  const corner = ink('M1.5,18V15.5Q1.5,1.5 15.5,1.5H18L16,8H15Q8,8 8,15V16Z', metal, 2);
  const corners = times(4, (i) => group(corner, `rotate(${i * 90} 47 47)`));
  if (quality < 5) return corners;
  const gem = quality >= 7 ? '#8fe6f0' : quality === 6 ? C.red2 : C.gold1;
  return corners + ink('M47,-0.5L55,6L47,13L39,6Z', gem, 2) + flat('M47,2L51,6H43Z', '#fff', 0.8);
}

/** Rim, ground, body, ornaments; 94 x 94. The body shows only inside the rim, which is 7 wide. */
export function tile(pic: Pic, quality: number, body: string, ground?: { top: string; foot: string }): string {
  const filled = ground ? flat(WINDOW, pic.lin({ 0: ground.top, 1: ground.foot })) : colouredGround(pic, quality);
  return (
    ink(plate(1.5, 1.5, 91, 91, 14), rimOf(pic, quality), 3) +
    filled +
    clipped(body, pic.clip(`<path d="${WINDOW}"/>`)) +
    line(WINDOW, mix(qualityTone(quality).dark, INK, 0.35), 2.4) +
    line('M15,4.5H79', '#ffffff', 2, quality ? 0.75 : 0.5) +
    ornaments(pic, quality)
  );
}

/** Where a thing's second surface begins: the gradient's ends in a box of 512, and how far along it that is. */
const SIDES = {
  bl: [512, 0, 0, 512, 0.62],
  br: [0, 0, 512, 512, 0.62],
  tl: [512, 512, 0, 0, 0.62],
  tr: [0, 512, 512, 0, 0.62],
  b: [0, 0, 0, 512, 0.55],
  t: [0, 512, 0, 0, 0.52],
} as const;

const isIn = <T extends object>(table: T, key: string | undefined): key is string & keyof T =>
  key !== undefined && key in table;

/** Light, middle and deep tone of a motif; a surface that nobody knows is golden. */
export function toneOf(motif: Motif): readonly [string, string, string] {
  const surface = motif.split(':')[1];
  return SURFACE[isIn(SURFACE, surface) ? surface : 'gold'];
}

function fillOf(pic: Pic, motif: Motif): string {
  const [pale, middle, deep] = toneOf(motif);
  const [, , second, side] = motif.split(':');
  if (!isIn(SURFACE, second)) return pic.lin({ 0: pale, 0.5: middle, 1: deep }, 90, 20, 300, 500, true);
  const [x1, y1, x2, y2, at] = SIDES[isIn(SIDES, side) ? side : 'b'];
  const [pale2, middle2, deep2] = SURFACE[second];
  const seam = { [at - 0.01]: mix(middle, deep, 0.4), [at]: pale2, [at + 0.16]: middle2 };
  return pic.lin({ 0: pale, ...seam, 1: deep2 }, x1, y1, x2, y2, true);
}

/** By how much our own things are drawn larger: their box includes the ink line, that of icons doesn't. */
const WITH_LINE = 1.2;

/** Larger things keep the line that they have at this size, and get a bright and a deep edge. */
const LARGE = 90;
const weightAt = (size: number): number => 30 * Math.min(1, LARGE / size);

function edges(pic: Pic, outline: string, motif: Motif): string {
  const edge = (colour: string, width: number, shift: string) =>
    `${outline} fill="none" stroke="${colour}" stroke-width="${width}" opacity=".5" transform="translate(${shift})"/>`;
  return clipped(edge(toneOf(motif)[2], 22, '-6 -11') + edge('#fffaf0', 9, '4 7'), pic.clip(`${outline}/>`));
}

/** An icon as a lit object, drawn to `size` around (x, y). `weight` is that of its ink line in a box of 512. */
export function object(pic: Pic, motif: Motif, x: number, y: number, size: number, weight = weightAt(size)): string {
  const [icon = ''] = motif.split(':');
  const own = OWN_THINGS[icon];
  if (own) {
    const side = size * WITH_LINE;
    return group(
      own(pic, toneOf(motif)),
      `translate(${x - side / 2} ${y - side / 2}) scale(${(side / OWN_BOX).toFixed(4)})`,
    );
  }
  const outline = `<use href="#${pic.hold(shape(icon))}"`;
  const body =
    `${outline} fill="${INK}" stroke="${INK}" stroke-width="${weight * 2}"/>` +
    `${outline} fill="${fillOf(pic, motif)}"/>` +
    (size > LARGE ? edges(pic, outline, motif) : '');
  return group(body, `translate(${x - size / 2} ${y - size / 2}) scale(${(size / 512).toFixed(4)})`);
}
