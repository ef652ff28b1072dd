/** The hall of the throne war: red pillars and banners around an empty golden throne on its steps. */
import {
  both,
  C,
  dark,
  dot,
  flat,
  hangingCloth,
  light,
  line,
  loop,
  mix,
  n,
  oval,
  Pic,
  plate,
  rect,
  times,
} from './paint.ts';

/**
 * The axis on which throne, steps, carpet and the mirrored sides are built. It doesn't follow the
 * width handed to throneHall, so the hall is centred only at a width of 720.
 */
const X = 360;
/** The front edge of the lowest step. Behind the steps the floor begins 60 higher. */
const FLOOR = 612;
const STEPS = 4;

/** One pillar with its golden rings; the far ones are smaller and paler. */
function pillar(pic: Pic, x: number, top: number, foot: number, w: number, haze: number): string {
  // A haze of 0 leaves the pillar in plain red and gold; higher values draw both towards blue. The
  // far pillars use 0.35, the near ones 0.08.
  const tone = mix(C.red3, C.azure3, haze);
  const gold = mix(C.gold2, C.azure2, haze);
  const body = pic.lin({ 0: dark(tone, 0.3), 0.35: light(tone, 0.25), 1: dark(tone, 0.4) }, 0, 0, 1, 0);
  const ringAt = (y: number, h: number): string => rect(x - w / 2 - 3, y, w + 6, h, gold);
  return (
    rect(x - w / 2, top, w, foot - top, body) +
    ringAt(top + w * 0.9, w * 0.16) +
    ringAt(top + w * 1.3, w * 0.3) +
    ringAt(foot - w * 0.6, w * 0.3) +
    oval(x, foot, w * 0.78, w * 0.2, dark(C.azure4, 0.2), 0.7) +
    rect(x - w * 0.66, foot - w * 0.26, w * 1.32, w * 0.26, mix('#d9d2bd', C.azure2, haze))
  );
}

/**
 * The cloth hangs h down at its sides and another 0.4 of its width at the point. The golden trim
 * repeats that same share, so both must change together. A banner at 96 with width 62 and height
 * 200 has its point near 321.
 */
function banner(pic: Pic, x: number, y: number, w: number, h: number): string {
  const cloth = pic.lin({ 0: C.azure3, 1: C.azure4 });
  const [left, right, foot] = [n(x - w / 2), n(x + w / 2), n(y + h)];
  return (
    flat(hangingCloth(x, y, w, h, w * 0.4), cloth) +
    line(`M${left},${foot}L${n(x)},${n(y + h + w * 0.4)}L${right},${foot}`, C.gold2, 3, 0.9) +
    loop(x, y + h * 0.48, w * 0.28, C.gold1, 3, 0.85) +
    dot(x, y + h * 0.48, w * 0.12, C.gold1, 0.85)
  );
}

/**
 * Only the right half is drawn, beginning exactly on the axis so that its mirror image closes up
 * with it. The upper parts hang from top and the feet stand on FLOOR, so moving just one of them
 * stretches the back.
 */
function throne(pic: Pic): string {
  const gold = pic.lin({ 0: C.gold1, 0.5: C.gold2, 1: C.gold3 });
  const cushion = pic.lin({ 0: C.red2, 1: C.red4 });
  const top = 264;
  const half =
    // The back with its horn, the arm and the foot of one side.
    flat(
      `M${X},${top}C${X + 34},${top + 6} ${X + 52},${top + 34} ${X + 96},${top + 18}C${X + 90},${top + 54} ${X + 76},${top + 64} ${X + 78},${top + 104}V${FLOOR - 80}H${X}Z`,
      gold,
    ) +
    flat(`M${X + 66},${top + 176}h56q14,0 14,16v20h-18V${FLOOR - 76}h-52Z`, gold) +
    dot(X + 124, top + 190, 15, light(C.gold1, 0.4));
  // Nine rays fan over the upper half circle, from the left through the top to the right, as y
  // grows downwards. They start at 52, clear of the round cushion of 44, and every second one is
  // shorter.
  const rays = times(9, (i) => {
    const angle = Math.PI * (1 + i / 8);
    const at = (r: number): string => `${n(X + Math.cos(angle) * r)},${n(top + 96 + Math.sin(angle) * r)}`;
    return line(`M${at(52)}L${at(i % 2 ? 62 : 70)}`, C.gold4, 4, 0.5);
  });
  return (
    dot(X, top + 90, 300, pic.rad({ 0: ['#ffe9a6', 0.75], 0.5: ['#fbdf94', 0.25], 1: ['#fbdf94', 0] })) +
    both(half, X) +
    rays +
    dot(X, top + 96, 44, cushion) +
    loop(X, top + 96, 44, C.gold1, 4) +
    dot(X, top + 96, 16, C.gold1) +
    flat(plate(X - 58, top + 150, 116, 92, 16), cushion) +
    flat(plate(X - 74, FLOOR - 138, 148, 34, 14), light(C.red2, 0.2))
  );
}

function steps(pic: Pic): string {
  const tread = pic.lin({ 0: '#f4ead0', 1: '#c7d0cb' });
  return times(STEPS, (i) => {
    // Half widths of 176, 218, 260 and 302 from the top step to the lowest.
    const half = 176 + 42 * i;
    // The treads begin at 528, 552, 576 and 600. A step is 26 high but the next comes after 24, so
    // each covers the last 2 of the one above and no gap opens.
    const y = FLOOR - 84 + 24 * i;
    return (
      rect(X - half, y, 2 * half, 12, tread) + rect(X - half, y + 12, 2 * half, 14, mix(C.azure2, C.azure3, i / 4))
    );
  });
}

export function throneHall(w: number, h: number): string {
  const pic = new Pic();
  const wall = pic.lin({ 0: C.azure5, 0.55: C.azure3, 1: C.azure2 });
  const floor = pic.lin({ 0: mix(C.azure1, C.azure2, 0.4), 0.3: C.azure3, 1: C.azure5 });
  const carpet = pic.lin({ 0: C.red2, 0.4: C.red3, 1: C.red4 });
  // The left side only, from the far things to the near ones, so that the near pillar lies over
  // what it touches.
  const side =
    banner(pic, 196, 96, 62, 200) +
    pillar(pic, 138, 60, 566, 44, 0.35) +
    banner(pic, 82, 60, 74, 270) +
    pillar(pic, 22, 0, 660, 66, 0.08);
  // Painted from back to front: the carpet has to follow the steps, since it runs down over them
  // from the top tread. The lines on the wall get their opacity by replacing the end of the tag
  // that rect returns, so they depend on how rect closes it.
  return pic.end(
    w,
    h,
    rect(0, 0, w, FLOOR, wall) +
      times(7, (i) => rect(0, 70 + i * 70, w, 2, light(C.azure2, 0.2)).replace('/>', ' opacity="0.16"/>')) +
      rect(0, 0, w, 60, pic.lin({ 0: C.azure6, 1: [C.azure6, 0] })) +
      rect(0, FLOOR - 60, w, h - FLOOR + 60, floor) +
      both(side, X) +
      throne(pic) +
      steps(pic) +
      flat(`M${X - 56},${FLOOR - 84}H${X + 56}L${X + 190},${h}H${X - 190}Z`, carpet) +
      line(`M${X - 50},${FLOOR - 84}L${X - 176},${h}M${X + 50},${FLOOR - 84}L${X + 176},${h}`, C.gold2, 4, 0.8) +
      rect(0, 860, w, h - 860, pic.lin({ 0: [C.azure5, 0], 0.6: C.azure5 })),
  );
}
