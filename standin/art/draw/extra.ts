/** Less frequent kinds: lettering, stamps, chests, dice, posts of battle and menus. */

import { ITEMS } from './motifs.ts';
import {
  bead,
  both,
  C,
  dark,
  dot,
  flat,
  INK,
  ink,
  light,
  line,
  loop,
  mix,
  n,
  numberOf,
  oval,
  Pic,
  plate,
  QUALITY,
} from './paint.ts';
import { object } from './tile.ts';

/**
 * The font names stand in single quotes because lettering and seal put this list inside a
 * double-quoted font-family attribute; a double quote here would end that attribute early.
 */
const FACE = "'Songti SC','STSong','Noto Serif CJK SC','SimSun',serif";
/**
 * Estimates the width of a text in units of its font size: a character with a code above 255
 * counts 1, others 0.6, so "x2" gives 1.2. The spread walks by code point, so a surrogate pair
 * counts once.
 */
const cell = (t: string): number => [...t].reduce((s, c) => s + (c.charCodeAt(0) > 255 ? 1 : 0.6), 0);

/** Words as a picture. Without a word only the ornament is drawn, never the name of the file. */
export function lettering(word: string, w = 200, h = 50, tone: 'gold' | 'red' | 'jade' | 'dark' = 'gold'): string {
  const pic = new Pic();
  // Each tone holds the top of the fill, its bottom, and the outline. The dark tone turns the
  // contrast round: dark letters with a pale edge.
  const t = {
    gold: [C.gold0, C.gold2, '#5c3312'],
    red: ['#ffe3d2', '#f2604a', '#6d1624'],
    jade: ['#f4ffe8', '#6fd0a0', '#174d45'],
    dark: [C.azure4, C.azure6, C.silk0],
  }[tone];
  // An empty word must leave here, since its width of 0 would be a divisor below. The ornament is
  // gold whatever the tone; at w = 200 its line runs from x = 84 to 28, clear of the middle rhomb,
  // which reaches 11 to either side.
  if (!word)
    return pic.end(
      w,
      h,
      both(
        line(`M${w / 2 - 16},${h / 2}H${w * 0.14}`, C.gold2, 2.4) +
          flat(`M${n(w * 0.14)},${h / 2 - 5}l5,5l-5,5l-5,-5z`, C.gold1),
        w / 2,
      ) + ink(`M${w / 2},${h / 2 - 11}l11,11l-11,11l-11,-11z`, pic.lit(C.gold2), 2.6),
    );
  // The tighter of height and width decides. In 200 x 50 two Chinese characters get min(37, 94) =
  // 37, while eight get 188 / 8 = 23.5. The 12 taken off the width leaves room for the outline.
  const size = Math.min(h * 0.74, (w - 12) / cell(word));
  // The y of SVG text is its baseline, so it lies 0.36 of the size below the middle for the glyphs
  // to look centred. Painting the stroke first keeps the outline from eating into the fill.
  return pic.end(
    w,
    h,
    `<text x="${w / 2}" y="${n(h / 2 + size * 0.36)}" text-anchor="middle" font-family="${FACE}" font-weight="700" font-size="${n(size)}" fill="${pic.lin({ 0: t[0]!, 1: t[1]! })}" stroke="${t[2]}" stroke-width="${n(size * 0.2)}" paint-order="stroke">${word}</text>`,
  );
}

/** Round seal with one character: won, lost, locked, chosen. */
export function seal(word: string, c: string = C.red2, size = 80): string {
  const pic = new Pic();
  // Everything is placed in an 80 x 80 box and scaled to size by the view box. The font size is
  // fixed, without the fitting that lettering does: two Chinese characters would need about 80
  // units, more than the ring's 59.
  return pic.end(
    size,
    size,
    `${bead(40, 40, 36, pic.lin({ 0: light(c, 0.3), 1: dark(c, 0.25) }), 3) + loop(40, 40, 29.5, C.gold1, 2)}<text x="40" y="55" text-anchor="middle" font-family="${FACE}" font-weight="700" font-size="40" fill="#fffaf0" stroke="${dark(c, 0.5)}" stroke-width="5" paint-order="stroke">${word}</text>`,
    '0 0 80 80',
  );
}

export function chest(open: boolean, quality = 2, w = 72, h = 66): string {
  const pic = new Pic();
  const c = QUALITY[quality]!.base;
  // The lid is drawn before the body, which starts at y = 32 and hides the lid's lower edge at 34.
  // Opened, the lid rises to y = 4 and shows a pale glow under it.
  const lid = open
    ? ink('M10,30C10,12 16,4 36,4C56,4 62,12 62,30L56,34H16Z', pic.lit(c, 0.1, 0.45), 3) +
      flat('M16,32H56V24Q36,16 16,24Z', '#fff0a8', 0.9)
    : ink('M8,34C8,16 18,10 36,10C54,10 64,16 64,34Z', pic.lit(c, 0.35, 0.1), 3);
  return pic.end(
    w,
    h,
    lid +
      ink('M8,32H64V56Q64,60 60,60H12Q8,60 8,56Z', pic.lit(c, 0.1, 0.3), 3) +
      both(line('M18,34V58', C.gold2, 5), 36) +
      line('M8,34H64', C.gold1, 4) +
      ink('M30,30H42V44L36,48L30,44Z', C.gold1, 2.4) +
      dot(36, 38, 2.6, INK),
    '0 0 72 66',
  );
}

export function die(k: number, size = 90): string {
  const pic = new Pic();
  // Digits are cells of a 3 x 3 grid, counted row by row from 0: the remainder by 3 is the column,
  // the quotient the row. Cell 5 lands at x = 23 + 44 = 67, y = 20 + 22 = 42. A k outside 1 to 6
  // falls back to the middle cell, but with the small blue pip, as the large red one is tied to k
  // = 1.
  const at: Record<number, string> = { 1: '4', 2: '08', 3: '048', 4: '0268', 5: '02468', 6: '023568' };
  // The lower plate ends at y = 87 and the upper one at 80, so a strip of 7 shows as the die's
  // thickness.
  return pic.end(
    size,
    size,
    ink(plate(5, 7, 80, 80, 18), C.silk3, 3) +
      ink(plate(5, 4, 80, 76, 18), pic.lin({ 0: '#fffdf6', 1: C.silk1 }), 3) +
      [...(at[k] ?? '4')]
        .map((c) =>
          dot(
            23 + (Number(c) % 3) * 22,
            20 + Math.floor(Number(c) / 3) * 22,
            k === 1 ? 13 : 8,
            k === 1 || k === 4 ? C.red2 : C.azure4,
          ),
        )
        .join(''),
    '0 0 90 90',
  );
}

/** Free-standing thing without tile, for unknown small pictures: never empty, never loud. */
export const thing = (name: string, w = 94, h = 94): string => {
  const pic = new Pic();
  const s = Math.min(w, h);
  // The remainder keeps the index within ITEMS. It also depends on the length of that list, so
  // adding or removing a motif can give a name another picture.
  return pic.end(
    w,
    h,
    object(pic, ITEMS[(numberOf(name) * 37 + name.length) % ITEMS.length]!, w / 2, h / 2, s * 0.74, 30),
  );
};

/** Round control of the battle. */
export function control(
  sign: 'x1' | 'x2' | 'x4' | 'auto' | 'manual' | 'skip' | 'leave' | 'state' | 'rules',
  size = 84,
): string {
  const pic = new Pic();
  const on = sign === 'auto';
  const y = '#ffe9a6';
  // Strokes the same path twice, first in ink and 5.5 wider, which leaves a rim of 2.75 on either
  // side of the pale line.
  const two = (d: string, w = 5.5) => line(d, INK, w + 5.5) + line(d, y, w);
  const times = two('M20,36L30,50M30,36L20,50', 4.6);
  // All the signs are built on each call and one is picked by key, so a sign added to the
  // parameter's type needs an entry here to compile.
  const b = {
    x1: times + two('M42,34L50,28V56'),
    x2: times + two('M40,34C42,24 58,26 56,37C54,45 44,49 40,56H58'),
    x4: times + two('M54,56V27L40,47H60'),
    auto: two('M58,34A18 18 0 1 0 60,46M60,24V36H48'),
    manual: two('M30,58V28M42,58V22M54,58V32'),
    skip: ink('M24,26L42,42L24,58ZM42,26L60,42L42,58Z', y, 3),
    leave: two('M46,26H28V58H46M40,42H62M54,33L63,42L54,51', 4.6),
    state: two('M28,30H56M28,42H56M28,54H46', 4.6),
    rules: two('M34,34C34,22 52,22 52,34C52,43 43,42 43,50M43,59V59.5'),
  }[sign];
  return pic.end(
    size,
    size,
    bead(42, 42, 39, pic.lin({ 0: C.gold0, 0.45: C.gold2, 1: C.gold3 }), 3) +
      bead(42, 42, 32, pic.lin(on ? { 0: C.jade1, 1: C.jade4 } : { 0: C.azure2, 1: C.azure5 }), 2.4) +
      b,
    '0 0 84 84',
  );
}

export const shadow = (w = 82, h = 32): string => {
  const pic = new Pic();
  // The opacity falls to 0 at the rim, so the shadow ends without a visible edge.
  return pic.end(
    w,
    h,
    oval(
      w / 2,
      h / 2,
      w / 2 - 1,
      h / 2 - 1,
      pic.rad({ 0: ['#10303a', 0.6], 0.6: ['#10303a', 0.4], 1: ['#10303a', 0] }),
    ),
  );
};
/**
 * Takes colour and opacity from the caller, unlike the cover in frames.ts; the defaults give the
 * same dark at 0.8.
 */
export const cover = (w = 20, h = 20, c: string = '#0b1726', a = 0.8): string =>
  new Pic().end(w, h, `<rect width="${w}" height="${h}" fill="${c}" fill-opacity="${a}"/>`);
/** Place on the line-up grid, open or closed. */
export function place(open: boolean, w = 110, h = 60): string {
  const pic = new Pic();
  const c = open ? '#8fe6d0' : '#8794a3';
  // The top edge is inset by 16 and the foot by 3, which makes the tile look like ground seen at a
  // slant: at w = 110 it is 78 wide above and 104 below. A closed place gets a cross as well as
  // the greyer colour.
  return pic.end(
    w,
    h,
    ink(
      `M16,4H${w - 16}L${w - 3},${h - 10}Q${w / 2},${h - 2} 3,${h - 10}Z`,
      pic.lin({ 0: [c, 0.25], 1: [c, 0.55] }),
      2.4,
      mix(c, '#ffffff', 0.4),
    ) + (open ? '' : line(`M${w / 2 - 9},${h / 2 - 10}l18,16M${w / 2 + 9},${h / 2 - 10}l-18,16`, '#e6e9ee', 4, 0.8)),
  );
}
