/** Frames, buttons, tabs, rows, bars and small signs. Light falls from above, every usable thing has an ink line. */

import type { Motif } from './motifs.ts';
import {
  bead,
  both,
  C,
  dark,
  dot,
  flat,
  group,
  INK,
  ink,
  light,
  line,
  loop,
  mix,
  n,
  notched,
  oval,
  Pic,
  plate,
  rect,
} from './paint.ts';
import { object } from './tile.ts';

/** Cloud scroll: the one ornament of the house. Drawn to the right and up from (0, 0). */
const scroll = 'M0,0H22C32,0 35,-11 27,-14C20,-16 17,-7 23,-5M8,0C-2,-4 0,-17 10,-17C18,-17 20,-10 16,-7';

/** Pop-up frame, nine-slice 56 on every side. */
export function popup(w = 200, h = 200): string {
  const pic = new Pic();
  const rim = pic.lin({ 0: C.azure2, 0.12: C.azure3, 1: C.azure5 });
  // Drawn once for the upper left and mirrored for the other three. It stays within 44 of the
  // corner and so inside the slice of 56, where stretching does not reach it.
  const corner =
    ink(
      'M6,44V24Q6,6 24,6H44Q36,13 27,13Q33,21 27,27Q21,33 13,27Q13,36 6,44Z',
      pic.lin({ 0: C.gold0, 0.5: C.gold1, 1: C.gold2 }),
      2.6,
    ) + bead(19, 19, 3.4, C.red2, 1.8);
  // The frame spans y 4 to h - 10, leaving room for the shadow below. The lower corners are
  // therefore mirrored with h - 6, which takes 4 to h - 10; with plain h they would hang too low.
  // The radii 24, 19 and 14 shrink with the inset to keep the curves nearly parallel.
  return pic.end(
    w,
    h,
    flat(plate(5, 9, w - 10, h - 12, 26), INK, 0.28) +
      ink(plate(4, 4, w - 8, h - 14, 24), rim, 3) +
      line(plate(9, 9, w - 18, h - 24, 19), C.gold2, 2) +
      ink(plate(15, 15, w - 30, h - 36, 14), C.silk1, 2.4, C.azure6) +
      line(`M29,18.5H${w - 29}`, C.silk3, 3, 0.7) +
      line(`M29,${h - 24.5}H${w - 29}`, '#ffffff', 2.4, 0.8) +
      corner +
      group(corner, `translate(${w} 0) scale(-1 1)`) +
      group(corner, `translate(0 ${h - 6}) scale(1 -1)`) +
      group(corner, `translate(${w} ${h - 6}) scale(-1 -1)`),
  );
}

/** Title plaque, 400 x 72, nine-slice 0 90 0 90. */
export function ribbon(w = 400, h = 72): string {
  const pic = new Pic();
  const gold = pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 });
  // The wing reaches in to x 62 while the gold plate starts at 48, so it has to be painted before
  // the plate, which hides its inner end. The right wing is the same drawing mirrored across w.
  const wing =
    ink('M62,18C40,10 22,16 10,30C2,40 10,52 22,48C18,58 34,64 62,56Z', pic.lin({ 0: C.azure2, 1: C.azure4 }), 3) +
    line('M22,48C32,46 34,34 26,31M18,30C26,22 42,20 56,24', C.gold1, 2.6, 0.9);
  return pic.end(
    w,
    h,
    flat(plate(54, 12, w - 108, 56, 16), INK, 0.25) +
      wing +
      group(wing, `translate(${w} 0) scale(-1 1)`) +
      ink(plate(48, 5, w - 96, 58, 16), gold, 3) +
      ink(plate(54, 11, w - 108, 46, 11), pic.lin({ 0: C.azure3, 0.5: C.azure4, 1: C.azure5 }), 2) +
      line(notched(59, 16, w - 118, 36, 6), C.gold2, 1.6, 0.8) +
      line(`M66,13.5H${w - 66}`, C.azure1, 2, 0.5),
  );
}

/** Inset ground for lists, nine-slice 16. */
export function inset(w = 64, h = 64): string {
  // The shade runs along the top and round both upper corners, and the light lies at the bottom.
  // With light from above this makes the ground look sunk; swapping the two lines would make it
  // look raised.
  return new Pic().end(
    w,
    h,
    ink(plate(1, 1, w - 2, h - 2, 12), C.silk2, 2, C.silk4) +
      line(`M4,14Q4,4.5 14,4.5H${w - 14}Q${w - 4},4.5 ${w - 4},14`, C.silk4, 3, 0.45) +
      line(`M12,${h - 3.4}H${w - 12}`, '#fff', 1.8, 0.45),
  );
}

/** Raised row ground, nine-slice 20. `on` marks the player's own or the chosen row. */
export function row(w = 636, h = 116, on = false): string {
  // The lower plate ends at h - 1.5 and the upper one at h - 5.5, so a lip of 4 shows at the foot.
  // The state changes colours and no measures, which lets both kinds share the same slices.
  const pic = new Pic();
  const edge = on ? C.gold3 : C.silk4;
  return pic.end(
    w,
    h,
    ink(plate(1.5, 3, w - 3, h - 4.5, 14), on ? C.gold2 : C.silk3, 2, edge) +
      ink(
        plate(1.5, 1.5, w - 3, h - 7, 14),
        pic.lin(on ? { 0: '#fffbe6', 1: '#fdeebb' } : { 0: C.silk0, 1: C.silk1 }),
        2,
        edge,
      ) +
      line(notched(7, 7, w - 14, h - 18, 7), on ? C.gold2 : C.silk3, 1.6, 0.75),
  );
}

/**
 * The three face colours are gradient stops from top to bottom, lip is both the edge and the strip
 * under the face, and line is the thin inner frame. button() does not read label, the colour meant
 * for text on top. A new entry also becomes a valid ButtonColour.
 */
export const BUTTON = {
  yellow: { face: ['#fff0ae', '#fbcd5b', '#f0a83a'], lip: '#b4691f', label: '#7e4819', line: '#fffbe2' },
  blue: { face: ['#a3dcea', '#4ba3c3', '#2f7fa6'], lip: '#1c4f70', label: '#ffffff', line: '#d9f6fb' },
  red: { face: ['#ffb596', '#e8604a', '#cb3f38'], lip: '#85232b', label: '#ffffff', line: '#ffe3d4' },
  green: { face: ['#bdeabc', '#58b487', '#33916f'], lip: '#1c5c4c', label: '#ffffff', line: '#e9fbe6' },
  grey: { face: ['#d6dbe0', '#a5aeb8', '#87919d'], lip: '#5a6472', label: '#ffffff', line: '#f2f5f7' },
} as const;
export type ButtonColour = keyof typeof BUTTON;

/** Button of any size; all sizes share lip 5, radius 15 and line 3. Nine-slice 20 24 20 24. */
export function button(colour: ButtonColour, w = 158, h = 54): string {
  // The face ends at h - 8 and the inner side of the outline lies at h - 3, which leaves the lip
  // of 5. At the default height of 54 that is the strip from 46 to 51.
  const b = BUTTON[colour];
  const pic = new Pic();
  const r = 15;
  return pic.end(
    w,
    h,
    ink(plate(1.5, 1.5, w - 3, h - 3, r), b.lip, 3) +
      flat(plate(3, 3, w - 6, h - 11, r - 2), pic.lin({ 0: b.face[0], 0.42: b.face[1], 1: b.face[2] })) +
      line(notched(7.5, 7.5, w - 15, h - 20, 6), b.line, 1.6, 0.7) +
      line(`M${r + 2},4.5H${w - r - 2}`, '#fff', 2, 0.85),
  );
}

/** Tab 127 x 46; the open one stands on the inset ground, the others lie behind. Nine-slice 18 18 10 18. */
export function tab(on: boolean, w = 127, h = 46): string {
  const pic = new Pic();
  // A closed tab starts 4 lower, so the open one stands out above its neighbours in the same
  // picture size.
  const top = on ? 1.5 : 5.5;
  // The outline runs on to h + 3, below the picture. Its bottom stroke is cut off there, so the
  // tab has no closing line of its own at the foot; the line at h - 1.5 takes that place.
  const d = `M1.5,${h + 3}V${top + 14}Q1.5,${top} 15.5,${top}H${w - 15.5}Q${w - 1.5},${top} ${w - 1.5},${top + 14}V${h + 3}Z`;
  return on
    ? pic.end(
        w,
        h,
        ink(d, pic.lin({ 0: C.azure2, 0.5: C.azure3, 1: C.azure4 }), 3) +
          line(`M6,${h}V17Q6,6 17,6H${w - 17}Q${w - 6},6 ${w - 6},17V${h}`, C.gold1, 1.8) +
          line(`M3,${h - 1.5}H${w - 3}`, C.gold2, 3),
      )
    : pic.end(
        w,
        h,
        ink(d, pic.lin({ 0: C.silk2, 1: C.silk3 }), 2.4, mix(C.silk4, INK, 0.25)) +
          line(`M16,9.5H${w - 16}`, '#fff', 2, 0.6) +
          line(`M3,${h - 1.5}H${w - 3}`, C.silk4, 3, 0.8),
      );
}

/** Dark plate under light text, nine-slice 14: name plates, counters, captions. */
export function darkPlate(w = 60, h = 34, alpha = 0.78, r = Math.min(14, h / 2 - 1)): string {
  // The default radius is held to half the inner height: h 34 gives 14, while h 20 gives 9, a
  // fully rounded end. The alpha applies to the fill alone, so the gold edge keeps its strength on
  // a faint plate.
  return new Pic().end(
    w,
    h,
    `<path d="${plate(1, 1, w - 2, h - 2, r)}" fill="${C.azure6}" fill-opacity="${alpha}" stroke="${C.gold2}" stroke-width="1.6" stroke-opacity=".75"/>`,
  );
}
/** Hanging sign of a building, 132 x 38, nine-slice 0 26 0 26. */
export function namePlate(w = 132, h = 38): string {
  // The pointed ends reach in to x 20 and the plate starts at 13, so they are painted first and
  // the plate covers their bases. The second end is the first one mirrored around w / 2.
  const pic = new Pic();
  return pic.end(
    w,
    h,
    both(ink(`M20,6L4,${h / 2}L20,${h - 7}Z`, pic.lin({ 0: C.gold1, 1: C.gold3 }), 2.4), w / 2) +
      ink(plate(13, 2, w - 26, h - 6, 9), pic.lin({ 0: C.azure4, 1: C.azure6 }), 2.6) +
      line(plate(16.5, 5.5, w - 33, h - 13, 6), C.gold2, 1.5, 0.9),
  );
}

/** Progress ground, nine-slice 0 12 0 12, and fill of any width. */
export function barGround(w = 200, h = 20): string {
  // The radius is half the inner height, which makes the ends full half circles. In the default
  // sizes barFill is 8 smaller both ways and so leaves a margin of 4 all round.
  return new Pic().end(
    w,
    h,
    ink(plate(1.2, 1.2, w - 2.4, h - 2.4, h / 2 - 1.2), '#33465a', 2.4) +
      line(`M${h / 2},5H${w - h / 2}`, INK, 3, 0.35),
  );
}
export function barFill(w = 192, h = 12, c: string = C.jade2): string {
  // The radius is also held to half the width, so a nearly empty bar stays a proper shape: w 6 and
  // h 12 give 3 instead of 6. The gloss is left out up to w 16, because it starts and ends h / 2
  // from the sides and would have almost no length.
  const pic = new Pic();
  return pic.end(
    w,
    h,
    flat(plate(0, 0, w, h, Math.min(h / 2, w / 2)), pic.lin({ 0: light(c, 0.45), 0.45: c, 1: dark(c, 0.25) })) +
      (w > 16 ? line(`M${h / 2},${n(h * 0.28)}H${w - h / 2}`, '#fff', h * 0.16, 0.6) : ''),
  );
}

export function redDot(size = 30): string {
  // The drawing uses a fixed space of 30 by 30, given as the last argument of end(), so size
  // scales the whole sign and no coordinate depends on it. The other signs that pass such a box
  // work the same way.
  const pic = new Pic();
  return pic.end(
    size,
    size,
    `${bead(15, 15, 11, pic.lin({ 0: '#ff9a7d', 0.5: '#ee3f35', 1: '#b8202b' }), 2.6, '#fff6e6') + loop(15, 15, 13, INK, 1.6)}<ellipse cx="12" cy="10.5" rx="4.5" ry="2.6" fill="#fff" opacity=".75" transform="rotate(-24 12 10)"/>`,
    '0 0 30 30',
  );
}
export function lock(size = 44, open = false): string {
  // The shackle is drawn twice on one path: a stroke of 9 in ink, then 4.2 in metal, which leaves
  // an outline of 2.4 on each side. The body follows and hides the ends. When open, the right leg
  // stops at y 12, clear of the body's top at 19.
  const pic = new Pic();
  return pic.end(
    size,
    size,
    line(open ? 'M14,22V13C14,4 30,4 30,12' : 'M14,22V14C14,4 30,4 30,14V22', INK, 9) +
      line(open ? 'M14,22V13C14,4 30,4 30,12' : 'M14,22V14C14,4 30,4 30,14V22', '#cbd7e2', 4.2) +
      ink(plate(8, 19, 28, 21, 6), pic.lin({ 0: C.gold0, 0.4: C.gold1, 1: C.gold3 }), 2.8) +
      dot(22, 28, 3.4, INK) +
      line('M22,29V34', INK, 3),
    '0 0 44 44',
  );
}
/**
 * The points are set for the box of 36 that star() uses, and the glint there is fitted to them, so
 * both have to be changed together.
 */
const STAR = 'M18,2.5L22.6,12.1L33,13.5L25.4,20.8L27.3,31.2L18,26.2L8.7,31.2L10.6,20.8L3,13.5L13.4,12.1Z';
/** Single star; colour 0 gold, 1 red, 2 violet as in a star row. */
export function star(full: boolean, size = 36, colour = 0): string {
  const pic = new Pic();
  // The colour wraps round, so 4 gives the red set again; it has to be a whole number of zero or
  // more. An empty star is grey whatever the colour.
  const c = full
    ? [
        ['#fff7c0', '#f9c440', '#cf7a1e'],
        ['#ffd9c4', '#f0604a', '#a12533'],
        ['#f7e6ff', '#b27be6', '#5f3aa6'],
      ][colour % 3]!
    : ['#a4abb8', '#767f90', '#525a6b'];
  return pic.end(
    size,
    size,
    ink(STAR, pic.lin({ 0: c[0]!, 0.5: c[1]!, 1: c[2]! }), 2.8) +
      (full ? flat('M18,6.5L21.2,13.6L18,18.5L10.5,15.2L15,14.2Z', '#fff', 0.75) : ''),
    '0 0 36 36',
  );
}

/** Passing message, nine-slice 4 76 4 78: a dark band that fades out at both ends. */
export function toast(w = 200, h = 44): string {
  const pic = new Pic();
  // Gradient stops are shares of the width, so the 78 of the end slice is turned into one: w 200
  // gives 0.39 and 0.61. The width has to stay above 156, or the two stops would cross.
  const end = 78 / w;
  // The four numbers at the end turn the gradient from left to right. The colour stays the same
  // along the band and the alpha alone changes.
  const fade = (c: string, a: number) =>
    pic.lin({ 0: [c, 0], [end]: [c, a], [1 - end]: [c, a], 1: [c, 0] }, 0, 0, 1, 0);
  return pic.end(
    w,
    h,
    rect(0, 0, w, h, fade(C.azure6, 0.86)) + flat(`M0,1H${w}V3H0ZM0,${h - 3}H${w}V${h - 1}H0Z`, fade(C.gold2, 0.9)),
  );
}

/** "Tap an empty place to close": a band that fades out to both sides. 427 x 33. */
export function closeStrip(w = 427, h = 33): string {
  const pic = new Pic();
  // Draws a line from a to b with a diamond centred on b. The right side passes its outer end
  // first as well, so both diamonds point to the middle, where x 108 to 319 stays free at the
  // default width.
  const side = (a: number, b: number) =>
    line(`M${a},${h / 2}H${b}`, C.gold1, 1.6, 0.7) + flat(`M${b},${h / 2 - 4}l4,4l-4,4l-4,-4z`, C.gold1, 0.9);
  return pic.end(
    w,
    h,
    rect(
      0,
      0,
      w,
      h,
      pic.lin({ 0: [C.azure6, 0], 0.25: [C.azure6, 0.75], 0.75: [C.azure6, 0.75], 1: [C.azure6, 0] }, 0, 0, 1, 0),
    ) +
      side(34, 104) +
      side(w - 34, w - 104),
  );
}

/** Arrow to the right; `turn` in degrees. */
export function arrow(size = 48, turn = 0, c: string = C.gold2): string {
  // The turn goes round the middle of the box, so the arrow stays in place: 90 points down and 180
  // left. The gradient turns with the shape, as the whole group is rotated.
  const pic = new Pic();
  return pic.end(
    size,
    size,
    group(
      ink('M16,6L38,24L16,42L20,24Z', pic.lin({ 0: light(c, 0.7), 0.5: light(c, 0.25), 1: dark(c, 0.2) }), 3),
      `rotate(${turn} 24 24)`,
    ),
    '0 0 48 48',
  );
}
export function checkBox(on: boolean, size = 40): string {
  // tickMark is declared further down as a constant. That works because it is read when the
  // function is called, so checkBox must not be called while this module is still loading.
  const pic = new Pic();
  return pic.end(
    size,
    size,
    ink(plate(3, 3, 34, 34, 8), pic.lin({ 0: C.silk3, 0.3: C.silk1, 1: C.silk0 }), 2.8) +
      line(plate(6.5, 6.5, 27, 27, 5), C.gold2, 1.6) +
      (on ? tickMark : ''),
    '0 0 40 40',
  );
}
/**
 * Dark, green and pale strokes lie over each other, the last one thin and shifted up as a gloss.
 * They use plain colours and no gradient, so one string can serve in both checkBox and tick.
 */
const tickMark =
  line('M9,20L18,30L35,7', INK, 10.5) +
  line('M9,20L18,30L35,7', '#4fb06b', 5.6) +
  line('M10,18.5L18,27.5L33,8', '#c9f5b0', 1.8, 0.9);
export const tick = (size = 40): string => new Pic().end(size, size, tickMark, '0 0 40 40');

export function bubble(w = 60, h = 40): string {
  // The tail reaches down to h + 9, so the picture is 12 higher than the h asked for. It sits at x
  // 19 to 30 whatever the width, and w has to be at least 44 for the lower edge to reach it
  // without turning back.
  return new Pic().end(
    w,
    h + 12,
    ink(
      `M14,1.5H${w - 14}Q${w - 1.5},1.5 ${w - 1.5},14V${h - 14}Q${w - 1.5},${h - 1.5} ${w - 14},${h - 1.5}H30L20,${h + 9}L19,${h - 1.5}H14Q1.5,${h - 1.5} 1.5,${h - 14}V14Q1.5,1.5 14,1.5Z`,
      C.silk0,
      2.6,
    ),
  );
}

/**
 * One row for each rank, first to third: the light, middle and dark metal, then the colour of the
 * leaves.
 */
const MEDAL = [
  ['#fff3b8', '#f3b843', '#a8651f', '#d94a3c'],
  ['#ffffff', '#b7c6d6', '#5f7690', '#3f83b4'],
  ['#ffdcb8', '#d98a52', '#84452a', '#4b9a7c'],
] as const;
export function medal(rank: 1 | 2 | 3): string {
  const [a, b, c, cloth] = MEDAL[rank - 1]!;
  const pic = new Pic();
  // The digits are drawn around (0, 0) and moved to (38, 37), the middle of the disc.
  const digit = {
    1: 'M-5,-6L1,-10V10',
    2: 'M-6,-5C-6,-12 7,-12 6,-4C5,1 -2,5 -7,10H7',
    3: 'M-6,-8C-2,-12 7,-11 6,-5C5,-1 0,-1 -1,-1C3,-1 8,1 7,6C5,12 -4,11 -7,7',
  }[rank];
  // Four leaves climb in steps of 11 while each turns 16 degrees further, from -34 to 14. They
  // drift outwards by 1.5 a step, and the last moves back in by 4, so the branch bends round the
  // disc. This is the left branch; both() adds the right one.
  const leaf = [0, 1, 2, 3]
    .map((i) =>
      group(
        ink('M0,0C-7,-4 -8,-12 -3,-18C4,-14 5,-6 0,0Z', cloth, 2),
        `translate(${14 - i * 1.5 + (i === 3 ? 4 : 0)} ${50 - i * 11}) rotate(${-34 + i * 16})`,
      ),
    )
    .join('');
  // Leaves and crown come before the disc, which covers their inner ends. The inner disc runs from
  // dark to light, against the outer one, and so looks hollowed.
  return pic.end(
    76,
    66,
    both(leaf, 38) +
      ink('M24,14L26,2L32,8L38,0L44,8L50,2L52,14Z', pic.lin({ 0: a, 1: b }), 2.4) +
      bead(38, 37, 24, pic.lin({ 0: a, 0.5: b, 1: c }), 2.8) +
      bead(38, 37, 17.5, pic.lin({ 0: c, 1: b }), 1.6, a) +
      group(line(digit, INK, 9.5) + line(digit, '#fffdf2', 5), 'translate(38 37)'),
  );
}
/** Ribbon beside a row for ranks without a medal; the number is written by the game. */
export function rankRibbon(w = 76, h = 44): string {
  const pic = new Pic();
  return pic.end(
    w,
    h,
    ink(
      `M4,6H${w - 4}L${w - 14},${h / 2}L${w - 4},${h - 6}H4L14,${h / 2}Z`,
      pic.lin({ 0: C.azure1, 0.5: C.azure2, 1: C.azure3 }),
      2.6,
    ) + line(`M18,11H${w - 18}M18,${h - 11}H${w - 18}`, C.azure0, 1.6, 0.7),
  );
}

/** Currency signs, drawn for 36 px. */
export function currency(kind: 'ingot' | 'copper' | 'voucher' | 'exp' | 'soul', size = 36): string {
  const pic = new Pic();
  // The entries are functions and just the chosen one is called, so the gradients of the other
  // four are not made on this picture. With plain strings all five would be built each time.
  const b = {
    ingot: () =>
      ink(
        'M3,16C6,25 10,31 18,31C26,31 30,25 33,16C28,19 25,20 23,19C22,10 14,10 13,19C11,20 8,19 3,16Z',
        pic.lin({ 0: '#fff6c4', 0.5: '#f7bd48', 1: '#bb6a20' }),
        2.4,
      ) +
      oval(18, 16.5, 5.5, 5, '#ffe79a') +
      line('M9,23C11,27 14,28 17,28', '#fff', 1.8, 0.8),
    copper: () =>
      bead(18, 18, 14, pic.lin({ 0: '#ffe0b4', 0.5: '#d98d4e', 1: '#8a4a28' }), 2.4) +
      loop(18, 18, 10.6, '#ffe6c0', 1.4, 0.8) +
      ink('M13.5,13.5H22.5V22.5H13.5Z', '#5e3324', 2),
    // Drawn around (0, 0), because it is tilted: the group turns it by 18 degrees and then sets
    // its middle at (18, 18). The arcs of radius 4 cut the notches in its short sides.
    voucher: () =>
      group(
        ink(
          'M-15,-9H15V-4A4 4 0 0 0 15,4V9H-15V4A4 4 0 0 0 -15,-4Z',
          pic.lin({ 0: '#ffd0bf', 0.5: '#e9604c', 1: '#a82e38' }),
          2.4,
        ) +
          line('M-6,-6V6', '#fff1e0', 1.6, 0.8) +
          flat('M5,-5L6.5,-1.5L10,-1L7.5,1.5L8,5L5,3.5L2,5L2.5,1.5L0,-1L3.5,-1.5Z', '#ffe79a'),
        'translate(18 18) rotate(-18)',
      ),
    exp: () =>
      ink(
        'M18,2L22,13L33,18L22,23L18,34L14,23L3,18L14,13Z',
        pic.lin({ 0: '#d9fbff', 0.5: '#5fc0e6', 1: '#2a62a8' }),
        2.4,
      ) + flat('M18,8L20,15L27,18L18,18Z', '#fff', 0.7),
    soul: () =>
      ink(
        'M18,2C27,11 31,17 31,23A13 11 0 0 1 5,23C5,17 9,11 18,2Z',
        pic.lin({ 0: '#f7e2ff', 0.5: '#ac74e2', 1: '#5a3a9a' }),
        2.4,
      ) + line('M11,22C11,26 14,28.5 17,29', '#fff', 2, 0.8),
  }[kind]();
  return pic.end(size, size, b, '0 0 36 36');
}

/** Attribute signs: one shape and one colour each. */
export function attribute(kind: 'hp' | 'atk' | 'def' | 'sp', size = 36): string {
  const pic = new Pic();
  // The table is keyed by string, so the compiler does not notice a missing entry. A new kind
  // needs a line here as well as in the parameter's type.
  const m: Record<string, Motif> = {
    hp: { icon: 'hearts', a: 'red' },
    atk: { icon: 'sword-brandish', a: 'fire' },
    def: { icon: 'checked-shield', a: 'blue' },
    sp: { icon: 'wingfoot', a: 'leaf' },
  };
  return pic.end(size, size, object(pic, m[kind]!, 18, 18, 28, 42), '0 0 36 36');
}

const HUES = ['#d9503f', '#e89a35', '#4b9f7f', '#3f86b4', '#8a62c2', '#d0668c'];
/** Activity icon 88 x 88: round lacquer plate with a motif; the caption plate at its foot stays free for text. */
export function activity(k: number, motif: Motif): string {
  // The hue follows k and starts again after six: k 7 gets the same as k 1. Two activities whose
  // numbers differ by six look alike but for the motif.
  const c = HUES[k % HUES.length]!;
  const pic = new Pic();
  return pic.end(
    88,
    88,
    bead(44, 41, 36, pic.lin({ 0: C.gold0, 0.45: C.gold2, 1: C.gold3 }), 2.8) +
      bead(44, 41, 30.5, pic.rad({ 0: light(c, 0.35), 0.7: c, 1: dark(c, 0.35) }, 0.5, 0.4, 0.6), 2) +
      line('M21,31A25 25 0 0 1 67,31', '#fff', 2.2, 0.5) +
      object(pic, motif, 44, 41, 46, 30),
  );
}

/** Discount flag on the corner of a ware, 60 x 34. */
export function flag(w = 60, h = 34): string {
  const pic = new Pic();
  return pic.end(
    w,
    h,
    ink(
      `M3,2H${w - 3}L${w - 12},${h / 2 - 1}L${w - 3},${h - 4}H3Z`,
      pic.lin({ 0: C.red1, 0.5: C.red2, 1: C.red3 }),
      2.6,
    ) + line(`M7,5.5H${w - 12}`, '#fff', 1.6, 0.6),
  );
}
/** Thin sign beside a list that goes on: ground, and the part that is seen. Nine-slice 3 0 3 0. */
export const scrollBar = (on = false): string =>
  new Pic().end(
    6,
    20,
    `<rect width="6" height="20" rx="3" fill="${on ? C.azure2 : C.silk4}" opacity="${on ? 1 : 0.45}"/>`,
  );
/** Calls for attention over a person: new "!" or seen "?". */
export function mark(sign: '!' | '?', size = 40): string {
  const pic = new Pic();
  // The dot under each sign is a stroke just 0.6 long, so its size comes from the line widths of
  // 8.5 and 5 below.
  const d = sign === '!' ? 'M20,9V22M20,30V30.6' : 'M14,14C14,7 26,7 26,14C26,19 20,19 20,24M20,31V31.6';
  const c = sign === '!' ? C.red2 : C.azure2;
  return pic.end(
    size,
    size,
    bead(20, 20, 17, pic.lit(c, 0.3, 0.3), 2.6) + line(d, dark(c, 0.5), 8.5) + line(d, '#fffaf0', 5),
    '0 0 40 40',
  );
}
/** Small round button at the edge of the city, 64 x 64. */
export function round(m: Motif, size = 64): string {
  // The discs are centred at y 29 and not 32, which leaves more room under the button than above
  // it.
  const pic = new Pic();
  return pic.end(
    size,
    size,
    bead(32, 29, 26, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 2.6) +
      bead(32, 29, 21, pic.rad({ 0: C.azure2, 0.7: C.azure4, 1: C.azure5 }, 0.5, 0.4, 0.6), 1.8) +
      object(pic, m, 32, 29, 32, 30),
    '0 0 64 64',
  );
}

/** Bars of the navigation, of any width: the upper one 104 high, the lower one 88, of which the upper 12 stay free for the chosen button. */
export function topGround(w = 720, h = 104): string {
  // The ground ends at h - 5, under the dark stroke that spans h - 8 to h - 1, so its lower edge
  // does not show. The gold on the same path leaves 1.9 of ink on either side.
  const pic = new Pic();
  return pic.end(
    w,
    h,
    flat(`M0,0H${w}V${h - 5}H0Z`, pic.lin({ 0: C.azure6, 0.55: C.azure5, 1: C.azure4 })) +
      scrolls(w, 30) +
      line(`M0,${h - 10}H${w}`, C.azure2, 1.6, 0.5) +
      line(`M0,${h - 4.5}H${w}`, INK, 7) +
      line(`M0,${h - 4.5}H${w}`, C.gold2, 3.2),
  );
}
export function navGround(w = 720, h = 88): string {
  // The dark stroke of 7 around y 16 starts at 12.5, which keeps the upper 12 clear. Moving the
  // bar's top means moving all its lines with it.
  const pic = new Pic();
  return pic.end(
    w,
    h,
    flat(`M0,16H${w}V${h}H0Z`, pic.lin({ 0: C.azure4, 0.4: C.azure5, 1: C.azure6 })) +
      scrolls(w, h - 30) +
      line(`M0,16H${w}`, INK, 7) +
      line(`M0,16H${w}`, C.gold2, 3.2) +
      line(`M0,21.5H${w}`, C.azure2, 1.6, 0.6),
  );
}
const scrolls = (w: number, y: number): string => {
  let s = '';
  // A scroll every 103.3 from x 26 gives seven on a width of 720, the last at 645.8. Other widths
  // get more or fewer scrolls, not stretched ones. The scale also widens the stroke, from 2 to
  // 3.4.
  for (let x = 26; x < w; x += 103.3) s += group(line(scroll, C.azure2, 2, 0.13), `translate(${n(x)} ${y}) scale(1.7)`);
  return s;
};
/** Niche behind the chosen main button, 104 x 88: it rises above the bar. */
export function navSelected(w = 104, h = 88): string {
  const pic = new Pic();
  // A larger i gives a smaller arch inside the first: 4 has its top at y 2 and 9 at y 7. The path
  // is left open at the foot; the niche closes it with Z for its outline, while the gold line
  // stays open there.
  const arch = (i: number) =>
    `M${i},${h}V${26 + i * 0.4}C${i},${12 + i * 0.7} ${n(w * 0.24)},${7 + i * 0.6} ${w / 2},${i - 2}C${n(w * 0.76)},${7 + i * 0.6} ${w - i},${12 + i * 0.7} ${w - i},${26 + i * 0.4}V${h}`;
  return pic.end(
    w,
    h,
    ink(`${arch(4)}Z`, pic.lin({ 0: '#6db9d0', 0.5: C.azure3, 1: C.azure5 }), 3) + line(arch(9), C.gold1, 2),
  );
}
/** Opens and closes the column of activity icons. */
export function toggle(open: boolean, size = 44): string {
  const pic = new Pic();
  // The arrow shows what a press will do: it points up while the column is open and down while it
  // is closed.
  return pic.end(
    size,
    size,
    bead(22, 22, 19, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 2.6) +
      bead(22, 22, 14, pic.lin({ 0: C.azure2, 1: C.azure4 }), 2) +
      line(open ? 'M15.5,25L22,18.5L28.5,25' : 'M15.5,19.5L22,26L28.5,19.5', '#ffe9a6', 3.6),
    '0 0 44 44',
  );
}
export function sign(m: Motif, size = 64, weight = 28): string {
  const pic = new Pic();
  return pic.end(size, size, object(pic, m, 32, 32, 54, weight), '0 0 64 64');
}
/** Helmet with plume: the sign of the heroes. */
export function helmetSign(size = 64): string {
  const pic = new Pic();
  const gold = pic.lin({ 0: C.gold0, 0.5: C.gold1, 1: C.gold3 });
  const metal = pic.lin({ 0: '#ffffff', 0.5: '#b9c9d8', 1: '#6c829a' });
  // The plume comes first so that the helmet covers its root, and the crest near the end so that
  // it lies over the brow band. One eye is drawn and mirrored around x 32.
  return pic.end(
    size,
    size,
    ink('M33,12C40,-2 56,2 58,14C50,10 42,12 37,18Z', pic.lin({ 0: '#f58f70', 1: '#b03030' }), 2.8) +
      ink('M10,40C8,20 20,10 32,10C44,10 56,20 54,40L52,58L40,62L24,62L12,58Z', metal, 3.2) +
      ink('M19,36Q32,26 45,36L43,50Q32,62 21,50Z', '#2b2440', 2.6) +
      both(line('M25,42L30,44', '#ffe27a', 3), 32) +
      line('M12,34Q32,18 52,34', INK, 8) +
      line('M12,34Q32,18 52,34', C.gold2, 3.6) +
      bead(32, 26, 5, C.red2, 2.4) +
      ink('M28,12Q32,2 36,12V18H28Z', gold, 2.4) +
      line('M18,22Q22,16 28,15', '#fff', 2.4, 0.8),
  );
}
/** Back: a tag that hangs on the left edge of the screen. */
export function backButton(w = 100, h = 90): string {
  // The tag starts at x -6, outside the picture, so its left outline is cut off and it seems to
  // come out of the screen's edge. The paths do not use w or h, so they have to be redrawn for
  // another size.
  const pic = new Pic();
  return pic.end(
    w,
    h,
    flat('M0,14H62C84,14 97,28 97,48S84,82 62,82H0Z', INK, 0.3) +
      ink('M-6,9H60C82,9 95,23 95,43S82,77 60,77H-6Z', pic.lin({ 0: C.azure2, 0.5: C.azure3, 1: C.azure5 }), 3) +
      line('M-6,15H60C78,15 89,27 89,43S78,71 60,71H-6', C.gold1, 1.8) +
      line('M0,11.5H58', '#fff', 1.8, 0.4) +
      ink(
        'M13,42L37,21V33H50C64,33 75,43 75,55C75,60 73,64 69,66C69,57 63,52 53,52H37V63Z',
        pic.lin({ 0: C.gold0, 0.5: C.gold1, 1: C.gold2 }),
        2.8,
      ),
  );
}
/** Tab of a panel, 100 x 100: a sign with its word. The chosen one is lit and gets the selection frame. */
export function panelTab(on: boolean, m: Motif, word = ''): string {
  const pic = new Pic();
  // The glow of a chosen tab lies over the face but under the sign. The word's outline is painted
  // before its fill, so the stroke of 4.4 does not eat into the letters. Words of more than three
  // characters are set in 18 instead of 20, and an empty word adds no text.
  return pic.end(
    100,
    100,
    ink(plate(2, 4, 96, 94, 17), on ? C.azure4 : C.azure6, 3) +
      flat(
        plate(3.5, 3.5, 93, 89, 16),
        pic.lin(on ? { 0: '#a9dde6', 0.45: C.azure2, 1: C.azure3 } : { 0: C.azure3, 0.5: C.azure4, 1: C.azure5 }),
      ) +
      line(notched(8, 8, 84, 80, 8), on ? C.gold0 : C.gold2, 1.8, on ? 1 : 0.65) +
      line('M20,5H80', '#fff', 2, on ? 0.8 : 0.25) +
      (on ? dot(50, 42, 34, pic.rad({ 0: ['#ffffff', 0.6], 1: ['#ffffff', 0] })) : '') +
      object(pic, m, 50, 40, on ? 52 : 48, 30) +
      (word
        ? `<text x="50" y="85" text-anchor="middle" font-family="'PingFang SC','Microsoft YaHei','Noto Sans CJK SC',sans-serif" font-weight="700" font-size="${word.length > 3 ? 18 : 20}" fill="${on ? '#fff6d6' : '#dcecef'}" stroke="${C.azure6}" stroke-width="4.4" paint-order="stroke">${word}</text>`
        : ''),
  );
}
/** Button of the sub-tab row, 127 x 46: it stands free on the ground. */
export function subTab(on: boolean, w = 127, h = 46): string {
  // Unlike tab(), the shape closes inside the picture on all four sides. Both states share every
  // measure and differ in colour and strength of line.
  const pic = new Pic();
  return pic.end(
    w,
    h,
    ink(
      plate(2, 2, w - 4, h - 4, 14),
      pic.lin(on ? { 0: '#a9dde6', 0.4: C.azure2, 1: C.azure3 } : { 0: C.azure4, 1: C.azure6 }),
      3,
    ) +
      line(notched(6.5, 6.5, w - 13, h - 13, 6), on ? C.gold0 : C.gold2, 1.6, on ? 1 : 0.6) +
      line(`M17,5H${w - 17}`, '#fff', 1.8, on ? 0.75 : 0.2),
  );
}
/** Selection: a gold frame with a soft light, drawn over a tile. */
export function selection(w = 114, h = 114): string {
  // Three strokes on one path and no fill, so the tile stays visible. The widest is 10 around an
  // inset of 6 and thus ends 1 inside the picture; the ink of 7 leaves 1.5 of the glow showing on
  // each side.
  return new Pic().end(
    w,
    h,
    line(plate(6, 6, w - 12, h - 12, 20), '#ffe27a', 10, 0.35) +
      line(plate(6, 6, w - 12, h - 12, 20), INK, 7) +
      line(plate(6, 6, w - 12, h - 12, 20), '#ffd75e', 3.6),
  );
}
/** Empty cell of a grid, the ground "img_quality_00", with an optional sign in the middle. */
export function emptySlot(mark: '' | 'plus' | 'lock' | 'question' = ''): string {
  const pic = new Pic();
  // The signs are centred on 47, half of the cell's 94. Each is stroked in ink first and then more
  // thinly in colour, which leaves an outline of 3.25.
  const sign =
    mark === 'plus'
      ? line('M47,32V62M32,47H62', INK, 14) + line('M47,32V62M32,47H62', C.gold1, 7.5)
      : mark === 'question'
        ? line('M36,38C36,24 58,24 58,38C58,47 47,46 47,56M47,67V67.5', INK, 14) +
          line('M36,38C36,24 58,24 58,38C58,47 47,46 47,56M47,67V67.5', C.silk0, 7.5)
        : '';
  return pic.end(
    94,
    94,
    ink(
      plate(2, 2, 90, 90, 13),
      pic.lin({ 0: '#c5b08a', 0.12: '#d3c09b', 1: '#dfcfae' }),
      2.4,
      mix(C.silk4, INK, 0.2),
    ) +
      line(notched(10, 10, 74, 74, 8), '#fff8e4', 2, 0.55) +
      sign,
  );
}

const RACE: readonly [Motif, string][] = [
  [{ icon: 'lotus', a: 'pink' }, '#8a62c2'],
  [{ icon: 'crossed-swords', a: 'steel' }, '#b0453a'],
  [{ icon: 'yin-yang', a: 'steel' }, '#2f6a88'],
  [{ icon: 'dragon-head', a: 'gold' }, '#2d7a66'],
  [{ icon: 'sunrise', a: 'fire' }, '#a5652c'],
];
/** Race and class signs: small round seals. */
export function raceSign(k: number, size = 44): string {
  // The number wraps round after the five pairs, so k 6 gives the second one. It has to be a whole
  // number of zero or more, or there is no pair to take apart.
  const [m, c] = RACE[k % RACE.length]!;
  const pic = new Pic();
  return pic.end(
    size,
    size,
    bead(22, 22, 20, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 2.4) +
      bead(22, 22, 16, pic.rad({ 0: light(c, 0.25), 1: dark(c, 0.3) }), 1.6) +
      object(pic, m, 22, 22, 24, 34),
    '0 0 44 44',
  );
}
/** Stamp over a finished row ("claimed", "sold out"): the game or the picture's name gives the word. */
export function stamp(w = 100, h = 60, c: string = C.jade3): string {
  // The fill lets three tenths of the row show through. The colour c is used for both frames and
  // leaves the pale ground as it is.
  return new Pic().end(
    w,
    h,
    group(
      `<path d="${notched(4, 6, w - 8, h - 12, 9)}" fill="${C.jade0}" fill-opacity=".7" stroke="${c}" stroke-width="3.4"/>${line(notched(10, 12, w - 20, h - 24, 6), c, 1.4)}`,
      '',
    ),
  );
}
/** Closed skill place: a dark disc with a lock. */
export function skillSlot(size = 106): string {
  const pic = new Pic();
  // The lock keeps the coordinates of the closed one in lock(), with its middle at x 22; moving it
  // by 31 puts that at 53, the middle of the disc. Its body is plain grey instead of gold.
  return pic.end(
    size,
    size,
    bead(53, 53, 50, pic.lin({ 0: '#c9d0d8', 1: '#6d7887' }), 3.4) +
      bead(53, 53, 43, pic.lin({ 0: '#4b5766', 1: '#2c3746' }), 2.6) +
      group(
        line('M14,22V14C14,4 30,4 30,14V22', INK, 9) +
          line('M14,22V14C14,4 30,4 30,14V22', '#cbd7e2', 4.2) +
          ink(plate(8, 19, 28, 21, 6), '#aeb8c4', 2.8) +
          dot(22, 29, 3.6, INK),
        'translate(31 28)',
      ),
    '0 0 106 106',
  );
}
