/** What can be tapped: an ink line outside, light on the upper edge, a lip below. */
import type { Motif } from './motifs.ts';
import { bead, C, dark, dot, flat, group, INK, ink, inTurn, light, line, mix, notched, Pic, plate } from './paint.ts';
import { object } from './tile.ts';
import { written } from './words.ts';

/**
 * `face` holds three shades from light to deep. `lip` colours the lower edge and the outline of
 * the letters, `label` the letters and `line` the thin inner border.
 */
const BUTTON = {
  yellow: { face: ['#fff0ae', '#fbcd5b', '#f0a83a'], lip: '#b4691f', label: '#7e4819', line: '#fffbe2' },
  blue: { face: ['#a3dcea', '#4ba3c3', '#2f7fa6'], lip: '#1c4f70', label: '#ffffff', line: '#d9f6fb' },
  red: { face: ['#ffb596', '#e8604a', '#cb3f38'], lip: '#85232b', label: '#ffffff', line: '#ffe3d4' },
  green: { face: ['#bdeabc', '#58b487', '#33916f'], lip: '#1c5c4c', label: '#ffffff', line: '#e9fbe6' },
  grey: { face: ['#d6dbe0', '#a5aeb8', '#87919d'], lip: '#5a6472', label: '#ffffff', line: '#f2f5f7' },
} as const;

/**
 * Taken from the table, so a new entry there is accepted as a colour at once.
 */
export type ButtonColour = keyof typeof BUTTON;

/** Button of any size; all sizes share lip 5, radius 15 and line 3. Nine-slice 20 24 20 24. */
export function button(colour: ButtonColour, w: number, h: number, word = ''): string {
  const { face, lip, label, line: edge } = BUTTON[colour];
  const [pale, middle, deep] = face;
  const pic = new Pic();
  // Buttons lower than 50 get the smaller letters. Yellow is the one face with dark letters and
  // gives them an outline of weight 0; the others have white letters with an outline in the lip's
  // colour.
  const caption = {
    face: 'caption',
    size: h < 50 ? 21 : 24,
    fill: label,
    edge: lip,
    weight: colour === 'yellow' ? 0 : 4,
  } as const;
  // The lip is a full plate underneath, and the face on top ends 8 above the lower edge. With the
  // ink line taking the last 3, a lip of 5 stays visible: at height 60 the face runs from 3 to 52
  // and the lip shows from 52 to 57. The inner border is `h - 20` high, so a button must be higher
  // than that.
  const body =
    ink(plate(1.5, 1.5, w - 3, h - 3, 15), lip, 3) +
    flat(plate(3, 3, w - 6, h - 11, 13), pic.lin({ 0: pale, 0.42: middle, 1: deep })) +
    line(notched(7.5, 7.5, w - 15, h - 20, 6), edge, 1.6, 0.7) +
    line(`M17,4.5H${w - 17}`, '#fff', 2, 0.85);
  // Half the lip, 2.5, is taken off, which centres the word on the face and not on the whole
  // button.
  return pic.end(w, h, body + written(word, w / 2, h / 2 - 2.5, caption));
}

/** Tab 127 x 46; the open one stands on the inset ground, the others lie behind. Nine-slice 18 18 10 18. */
export function tab(on: boolean, w: number, h: number): string {
  const pic = new Pic();
  // A closed tab starts 4 lower than the open one.
  const top = on ? 1.5 : 5.5;
  // The outline runs to 3 below the picture, so its lower stroke falls outside and the tab stays
  // open at the foot.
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

/** The open tab of an offer: gold, for captions in brown. */
export function goldTab(w: number, h: number): string {
  const pic = new Pic();
  // The same outline as an open `tab`, with its top at 1.5 written out; a change to one shape is
  // needed in the other as well.
  const d = `M1.5,${h + 3}V15.5Q1.5,1.5 15.5,1.5H${w - 15.5}Q${w - 1.5},1.5 ${w - 1.5},15.5V${h + 3}Z`;
  return pic.end(
    w,
    h,
    ink(d, pic.lin({ 0: C.gold0, 0.5: C.gold1, 1: C.gold2 }), 3) +
      line(`M6,${h}V17Q6,6 17,6H${w - 17}Q${w - 6},6 ${w - 6},17V${h}`, '#ffffff', 1.8, 0.8) +
      line(`M3,${h - 1.5}H${w - 3}`, C.gold3, 3),
  );
}

/** Button of the sub-tab row, 127 x 46: it stands free on the ground. */
export function subTab(on: boolean, w: number, h: number): string {
  const pic = new Pic();
  // Unlike the tabs above, this is a closed plate with 2 free all round, so no side may be cut
  // off.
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

/** Tab of a panel, 100 x 100: a sign with its word. The chosen one is lit and gets the selection frame. */
export function panelTab(on: boolean, motif: Motif, word: string): string {
  const pic = new Pic();
  const face = on ? { 0: '#a9dde6', 0.45: C.azure2, 1: C.azure3 } : { 0: C.azure3, 0.5: C.azure4, 1: C.azure5 };
  // Nothing is added for a tab that is not chosen; for the chosen one the light lies behind the
  // motif, since it comes first in the body.
  const glow = on ? dot(50, 42, 34, pic.rad({ 0: ['#ffffff', 0.6], 1: ['#ffffff', 0] })) : '';
  // Words of four or more characters drop from size 20 to 18 so that they keep within the fixed
  // width of 100.
  const caption = {
    face: 'caption',
    size: word.length > 3 ? 18 : 20,
    fill: on ? '#fff6d6' : '#dcecef',
    edge: C.azure6,
    weight: 4.4,
  } as const;
  const body =
    ink(plate(2, 4, 96, 94, 17), on ? C.azure4 : C.azure6, 3) +
    flat(plate(3.5, 3.5, 93, 89, 16), pic.lin(face)) +
    line(notched(8, 8, 84, 80, 8), on ? C.gold0 : C.gold2, 1.8, on ? 1 : 0.65) +
    line('M20,5H80', '#fff', 2, on ? 0.8 : 0.25) +
    glow +
    object(pic, motif, 50, 40, on ? 52 : 48, 30);
  return pic.end(100, 100, body + written(word, 50, 78, caption));
}

/** Back: a tag that hangs on the left edge of the screen. */
export function backButton(): string {
  const pic = new Pic();
  // The shape begins at x -6, outside the picture, so no outline shows on the left. The shadow is
  // the same tag, 5 lower and 2 further right, and has to be painted first.
  return pic.end(
    100,
    90,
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

/** Opens and closes the column of activity icons. */
export function toggle(open: boolean): string {
  const pic = new Pic();
  // The sign shows what a tap will do: it points up while the column is open and down while it is
  // closed.
  return pic.end(
    44,
    44,
    bead(22, 22, 19, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 2.6) +
      bead(22, 22, 14, pic.lin({ 0: C.azure2, 1: C.azure4 }), 2) +
      line(open ? 'M15.5,25L22,18.5L28.5,25' : 'M15.5,19.5L22,26L28.5,19.5', '#ffe9a6', 3.6),
  );
}

/** Small round button at the edge of the city, 64 x 64. */
export function round(motif: Motif): string {
  const pic = new Pic();
  // The plate's centre is at y 29, not 32, so more room is left below it than above.
  return pic.end(
    64,
    64,
    bead(32, 29, 26, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 2.6) +
      bead(32, 29, 21, pic.rad({ 0: C.azure2, 0.7: C.azure4, 1: C.azure5 }, 0.5, 0.4, 0.6), 1.8) +
      object(pic, motif, 32, 29, 32, 30),
  );
}

const HUES = ['#d9503f', '#e89a35', '#4b9f7f', '#3f86b4', '#8a62c2', '#d0668c'];

/** Activity icon 88 x 88: round lacquer plate with a motif. Where the game writes no caption, the word stands at its foot. */
export function activity(number: number, motif: Motif, word = ''): string {
  // The number is used as it is, counted from 0: 0 gives '#d9503f' and 2 gives '#4b9f7f'.
  const c = inTurn(HUES, number);
  const pic = new Pic();
  return pic.end(
    88,
    88,
    bead(44, 41, 36, pic.lin({ 0: C.gold0, 0.45: C.gold2, 1: C.gold3 }), 2.8) +
      bead(44, 41, 30.5, pic.rad({ 0: light(c, 0.35), 0.7: c, 1: dark(c, 0.35) }, 0.5, 0.4, 0.6), 2) +
      line('M21,31A25 25 0 0 1 67,31', '#fff', 2.2, 0.5) +
      object(pic, motif, 44, 41, 46, 30) +
      written(word, 44, 75, { face: 'caption', size: 19, fill: '#ffffff', edge: C.azure6, weight: 5 }),
  );
}

const YELLOW = '#ffe9a6';
/**
 * Each stroke is drawn twice, first in ink and 5.5 wider, which leaves an edge of 2.75 on both
 * sides of the yellow.
 */
const pen = (d: string, width = 5.5): string => line(d, INK, width + 5.5) + line(d, YELLOW, width);
/**
 * The multiplication sign shared by the three speeds, a little thinner than the digits.
 */
const TIMES = pen('M20,36L30,50M30,36L20,50', 4.6);

/**
 * These strings are built once, while the module loads, so `pen`, `TIMES` and `YELLOW` have to
 * stand above them. They use fixed colours and no fill from a `Pic`, which is why every drawing
 * can reuse them. The signs are laid out round 42,42, the middle of `control`.
 */
export const CONTROLS = {
  x1: TIMES + pen('M42,34L50,28V56'),
  x2: TIMES + pen('M40,34C42,24 58,26 56,37C54,45 44,49 40,56H58'),
  x4: TIMES + pen('M54,56V27L40,47H60'),
  auto: pen('M58,34A18 18 0 1 0 60,46M60,24V36H48'),
  manual: pen('M30,58V28M42,58V22M54,58V32'),
  skip: ink('M24,26L42,42L24,58ZM42,26L60,42L42,58Z', YELLOW, 3),
  leave: pen('M46,26H28V58H46M40,42H62M54,33L63,42L54,51', 4.6),
  state: pen('M28,30H56M28,42H56M28,54H46', 4.6),
  rules: pen('M34,34C34,22 52,22 52,34C52,43 43,42 43,50M43,59V59.5'),
} as const;

/** Round control of the battle. */
export function control(sign: keyof typeof CONTROLS): string {
  const pic = new Pic();
  // Only 'auto' gets the jade face; the other signs share the blue one.
  const face = pic.lin(sign === 'auto' ? { 0: C.jade1, 1: C.jade4 } : { 0: C.azure2, 1: C.azure5 });
  const rim = pic.lin({ 0: C.gold0, 0.45: C.gold2, 1: C.gold3 });
  return pic.end(84, 84, bead(42, 42, 39, rim, 3) + bead(42, 42, 32, face, 2.4) + CONTROLS[sign]);
}

/**
 * `tickMark` is declared further down, which works because it is read when the function is called,
 * after the module has loaded.
 */
export function checkBox(on: boolean): string {
  const pic = new Pic();
  return pic.end(
    40,
    40,
    ink(plate(3, 3, 34, 34, 8), pic.lin({ 0: C.silk3, 0.3: C.silk1, 1: C.silk0 }), 2.8) +
      line(plate(6.5, 6.5, 27, 27, 5), C.gold2, 1.6) +
      (on ? tickMark : ''),
  );
}

/**
 * Three strokes along one path: ink, green and a light line set slightly higher. The coordinates
 * fit a picture of 40 x 40, the size used both by the box and by the tick alone.
 */
const tickMark =
  line('M9,20L18,30L35,7', INK, 10.5) +
  line('M9,20L18,30L35,7', '#4fb06b', 5.6) +
  line('M10,18.5L18,27.5L33,8', '#c9f5b0', 1.8, 0.9);

export const tick = (): string => new Pic().end(40, 40, tickMark);

/** Arrow to the right; `turn` in degrees. */
export function arrow(turn = 0, c: string = C.gold2): string {
  const pic = new Pic();
  // The turn is about 24,24, the middle of the picture, so the arrow stays inside it. Positive
  // angles go clockwise: 90 points down, 180 to the left. The shading turns with it.
  return pic.end(
    48,
    48,
    group(
      ink('M16,6L38,24L16,42L20,24Z', pic.lin({ 0: light(c, 0.7), 0.5: light(c, 0.25), 1: dark(c, 0.2) }), 3),
      `rotate(${turn} 24 24)`,
    ),
  );
}

/** The guide's hand, 96 x 96. The tip of its finger lies at the upper left corner. */
export function guideHand(): string {
  const pic = new Pic();
  const outline =
    'M-7,8C-7,-2 7,-2 7,8V32C10,27 18,28 19,34C22,30 30,31 30,38C34,34 41,36 41,43V58C41,67 37,71 35,77H-3C-7,69 -17,62 -25,50C-29,43 -21,37 -15,42L-7,50Z';
  // The cuff is painted after the hand, so it covers the open wrist that ends at y 77.
  const hand =
    ink(outline, pic.lin({ 0: '#fffaf0', 0.6: '#ffe3c4', 1: '#f2b98f' }), 3.4) +
    line('M7,32V44M19,34V45M30,38V47', '#b97a5a', 2.4) +
    ink(plate(-8, 73, 48, 15, 5), pic.lin({ 0: C.azure2, 1: C.azure4 }), 3.4) +
    line('M-3,78H35', C.gold1, 2);
  // The hand is scaled first, then turned, then moved. The finger's tip lies close to 0,0 in its
  // own coordinates, so scale and turn barely shift it, and it ends near 8,6 while the cuff points
  // to the lower right. In another order the tip would leave the corner.
  return pic.end(96, 96, group(hand, 'translate(8 6) rotate(-32) scale(0.92)'));
}

/** The wave that spreads where the guide's hand taps, 120 x 120. */
export function guideRing(): string {
  // The circle is made of two half arcs, because an arc that ends where it starts is not drawn.
  const ring = (colour: string, width: number, opacity: number) =>
    line('M60,10A50,50 0 1 0 60,110A50,50 0 1 0 60,10', colour, width, opacity);
  // The widest and faintest ring goes underneath. With radius 50 and a width of 16 it reaches 58
  // from the middle, so it just fits into the 60 available.
  return new Pic().end(120, 120, ring(C.gold2, 16, 0.35) + ring(C.gold1, 8, 0.9) + ring('#fff', 3, 1));
}
