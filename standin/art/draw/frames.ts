/** Frames, plates and bars that stretch to any size. */
import {
  bead,
  both,
  C,
  dark,
  flat,
  group,
  INK,
  ink,
  inTurn,
  light,
  line,
  mix,
  n,
  notched,
  Pic,
  plate,
  qualityTone,
  rect,
} from './paint.ts';
import { rimOf } from './tile.ts';

/** Pop-up frame, nine-slice 56 on every side. */
export function popup(w: number, h: number): string {
  const pic = new Pic();
  const rim = pic.lin({ 0: C.azure2, 0.12: C.azure3, 1: C.azure5 });
  const corner =
    ink(
      'M6,44V24Q6,6 24,6H44Q36,13 27,13Q33,21 27,27Q21,33 13,27Q13,36 6,44Z',
      pic.lin({ 0: C.gold0, 0.5: C.gold1, 1: C.gold2 }),
      2.6,
    ) + bead(19, 19, 3.4, C.red2, 1.8);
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
export function ribbon(w: number, h: number): string {
  const pic = new Pic();
  const gold = pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 });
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
export function inset(w: number, h: number): string {
  return new Pic().end(
    w,
    h,
    ink(plate(1, 1, w - 2, h - 2, 12), C.silk2, 2, C.silk4) +
      line(`M4,14Q4,4.5 14,4.5H${w - 14}Q${w - 4},4.5 ${w - 4},14`, C.silk4, 3, 0.45) +
      line(`M12,${h - 3.4}H${w - 12}`, '#fff', 1.8, 0.45),
  );
}

/** Raised row ground, nine-slice 20. `on` marks the player's own or the chosen row. */
export function row(w: number, h: number, on = false): string {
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

/** Dark plate under light text, nine-slice 14: name plates, counters, captions. */
export function darkPlate(w: number, h: number): string {
  const outline = plate(1, 1, w - 2, h - 2, Math.min(14, h / 2 - 1));
  return new Pic().end(w, h, flat(outline, C.azure6, 0.78) + line(outline, C.gold2, 1.6, 0.75));
}

/** Dark plate under light text where the ground is paper: solid, with a lit upper edge and the house line. */
export function azurePlate(w: number, h: number): string {
  const pic = new Pic();
  const face = pic.lin({ 0: C.azure3, 0.3: C.azure4, 1: mix(C.azure4, C.azure5, 0.8) });
  return pic.end(
    w,
    h,
    ink(plate(1.2, 1.2, w - 2.4, h - 2.4, Math.min(12, h / 2 - 1.2)), face, 2, C.azure6) +
      line(notched(4.6, 4.6, w - 9.2, h - 9.2, Math.min(6, h / 5)), C.gold2, 1.4, 0.7),
  );
}

/** Azure band that carries a caption on paper, 624 x 38. */
export function captionBand(w: number, h: number): string {
  const pic = new Pic();
  const face = ink(plate(1.5, 1.5, w - 3, h - 3, 12), pic.lin({ 0: C.azure2, 0.3: C.azure3, 1: C.azure4 }), 2.4);
  return pic.end(w, h, face + line(plate(5, 5, w - 10, h - 10, 8), C.gold1, 1.4, 0.8));
}

/** Hanging sign of a building, 132 x 38, nine-slice 0 26 0 26. */
export function namePlate(w: number, h: number): string {
  const pic = new Pic();
  return pic.end(
    w,
    h,
    both(ink(`M20,6L4,${h / 2}L20,${h - 7}Z`, pic.lin({ 0: C.gold1, 1: C.gold3 }), 2.4), w / 2) +
      ink(plate(13, 2, w - 26, h - 6, 9), pic.lin({ 0: C.azure4, 1: C.azure6 }), 2.6) +
      line(plate(16.5, 5.5, w - 33, h - 13, 6), C.gold2, 1.5, 0.9),
  );
}

const BUBBLE_TONES = ['#dff0f3', '#dcf1e2', '#fdeec2', '#fbe0e6', '#eadff7', '#ffd9c8', '#e3ebfb'] as const;

/**
 * Speech bubble; its tail hangs below the left end. Nine-slice 14 14 26 32. One with a number is an adornment that
 * players choose and has a colour and a rim of its own.
 */
export function bubble(w: number, h: number, number = 0): string {
  const tone = number ? inTurn(BUBBLE_TONES, number) : C.silk0;
  const [right, foot] = [w - 1.5, h - 13.5];
  const top = `M14,1.5H${w - 14}Q${right},1.5 ${right},14V${foot - 12.5}Q${right},${foot} ${w - 14},${foot}`;
  const tail = `H30L20,${foot + 10.5}L19,${foot}H14Q1.5,${foot} 1.5,${foot - 12.5}V14Q1.5,1.5 14,1.5Z`;
  const rim = number ? line(notched(6.5, 6.5, w - 13, foot - 11.5, 6), dark(tone, 0.32), 1.6) : '';
  return new Pic().end(w, h, ink(top + tail, tone, 2.6) + rim);
}

/** Passing message, nine-slice 4 76 4 78: a dark band that fades out at both ends. */
export function toast(w: number, h: number): string {
  const pic = new Pic();
  const end = 78 / w;
  const fade = (c: string, a: number) =>
    pic.lin({ 0: [c, 0], [end]: [c, a], [1 - end]: [c, a], 1: [c, 0] }, 0, 0, 1, 0);
  return pic.end(
    w,
    h,
    rect(0, 0, w, h, fade(C.azure6, 0.96)) + flat(`M0,1H${w}V3H0ZM0,${h - 3}H${w}V${h - 1}H0Z`, fade(C.gold2, 0.9)),
  );
}

/** "Tap an empty place to close": a band that fades out to both sides. 427 x 33. */
export function closeStrip(w: number, h: number): string {
  const pic = new Pic();
  const side = (a: number, b: number) =>
    line(`M${a},${h / 2}H${b}`, C.gold1, 1.6, 0.7) + flat(`M${b},${h / 2 - 4}l4,4l-4,4l-4,-4z`, C.gold1, 0.9);
  return pic.end(
    w,
    h,
    rect(0, 0, w, h, pic.lin({ 0: [C.azure6, 0], 0.16: C.azure6, 0.84: C.azure6, 1: [C.azure6, 0] }, 0, 0, 1, 0)) +
      side(34, 104) +
      side(w - 34, w - 104),
  );
}

/** Selection: a gold frame with a soft light, drawn over a tile. */
export function selection(w: number, h: number): string {
  return new Pic().end(
    w,
    h,
    line(plate(6, 6, w - 12, h - 12, 20), '#ffe27a', 10, 0.35) +
      line(plate(6, 6, w - 12, h - 12, 20), INK, 7) +
      line(plate(6, 6, w - 12, h - 12, 20), '#ffd75e', 3.6),
  );
}

/** Progress ground, nine-slice 0 12 0 12, and fill of any width. */
export function barGround(w: number, h: number): string {
  return new Pic().end(
    w,
    h,
    ink(plate(1.2, 1.2, w - 2.4, h - 2.4, h / 2 - 1.2), '#33465a', 2.4) +
      line(`M${h / 2},5H${w - h / 2}`, INK, 3, 0.35),
  );
}

export function barFill(w: number, h: number, colour: string): string {
  const pic = new Pic();
  return pic.end(
    w,
    h,
    flat(
      plate(0, 0, w, h, Math.min(h / 2, w / 2)),
      pic.lin({ 0: light(colour, 0.45), 0.45: colour, 1: dark(colour, 0.25) }),
    ) + (w > 16 ? line(`M${h / 2},${n(h * 0.28)}H${w - h / 2}`, '#fff', h * 0.16, 0.6) : ''),
  );
}

/** Dims what lies behind it. */
export const cover = (w: number, h: number): string => new Pic().end(w, h, flat(`M0,0H${w}V${h}H0Z`, '#0b1726', 0.8));
/** Dims a locked tile or card, whose round corners it has; nine-slice 14. */
export const veil = (w: number, h: number): string => new Pic().end(w, h, flat(plate(0, 0, w, h, 14), '#0b1726', 0.8));
/** Straight line between two things that belong together. */
export const straight = (w: number, h: number, colour: string): string => new Pic().end(w, h, rect(0, 0, w, h, colour));
/** Mask: what it covers stays visible. It is white, because only its brightness counts. */
export const mask = (w: number, h: number): string => new Pic().end(w, h, rect(0, 0, w, h, '#ffffff'));

/** Small golden plate under a word, such as a rank of honour; nine-slice 10 14 10 14. */
export function goldTag(w: number, h: number): string {
  const pic = new Pic();
  const gold = pic.lin({ 0: C.gold0, 0.5: C.gold1, 1: C.gold2 });
  return pic.end(w, h, ink(`M8,2H${w - 8}L${w - 2},${h / 2}L${w - 8},${h - 2}H8L2,${h / 2}Z`, gold, 2.4));
}

/** Discount flag on the corner of a ware. */
export function discountFlag(w: number, h: number): string {
  const pic = new Pic();
  const red = pic.lin({ 0: C.red1, 0.5: C.red2, 1: C.red3 });
  const edge = line(`M7,5.5H${w - 12}`, '#fff', 1.6, 0.6);
  return pic.end(w, h, ink(`M3,2H${w - 3}L${w - 12},${h / 2 - 1}L${w - 3},${h - 4}H3Z`, red, 2.6) + edge);
}

/** Ribbon beside a row for ranks without a medal; the number is written by the game. */
export function rankRibbon(w: number, h: number): string {
  const pic = new Pic();
  const cloth = pic.lin({ 0: C.azure1, 0.5: C.azure2, 1: C.azure3 });
  const seams = line(`M18,11H${w - 18}M18,${h - 11}H${w - 18}`, C.azure0, 1.6, 0.7);
  return pic.end(w, h, ink(`M4,6H${w - 4}L${w - 14},${h / 2}L${w - 4},${h - 6}H4L14,${h / 2}Z`, cloth, 2.6) + seams);
}

/** Row ground in the colour of a quality: tips and cells of graded things. Nine-slice 20. */
export function qualityPlate(w: number, h: number, quality: number): string {
  const pic = new Pic();
  const { base, light: pale, dark: deep } = qualityTone(quality);
  const ground = pic.lin({ 0: mix(pale, base, 0.45), 0.5: mix(base, deep, 0.2), 1: mix(base, deep, 0.6) });
  return pic.end(
    w,
    h,
    ink(plate(1.5, 1.5, w - 3, h - 3, 14), rimOf(pic, quality), 3) +
      ink(plate(6, 6, w - 12, h - 12, 10), ground, 2, mix(deep, INK, 0.4)) +
      line(notched(11, 11, w - 22, h - 22, 6), pale, 1.6, 0.55),
  );
}
