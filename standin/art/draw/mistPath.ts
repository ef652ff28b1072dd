/** The wave event: a path that winds up through the mist, with a lit gate at each of its turns. */
import { cloud, MOODS, mistBand, peaks, sky } from './land.ts';
import { C, dark, flat, light, line, mix, n, oval, ovalLine, Pic, rect, times } from './paint.ts';
import { written } from './words.ts';

const [WIDTH, HEIGHT] = [684, 788];
/** Where the gates stand and how large they are, from the farthest to the nearest. */
const GATES = [
  [420, 330, 0.34],
  [496, 520, 0.66],
  [318, 706, 1.1],
] as const;
const STONE = '#b9c0dc';

/** The path between two gates, broader towards the nearer one. */
function stretchOfPath(pic: Pic, i: number): string {
  // The index must be one of GATES, as nothing guards this lookup.
  const [x1, y1, k1] = GATES[i]!;
  // After the last gate the path heads for a point 60 units below the picture, so that it leaves
  // through the bottom edge and does not end in view.
  const [x2, y2, k2] = GATES[i + 1] ?? [420, HEIGHT + 60, 1.6];
  // Half widths follow the gate scale. A stretch ends as wide as the next one starts, 34.32 at the
  // middle gate, so the pieces meet without a step.
  const [r1, r2] = [52 * k1, 52 * k2];
  // Both control points of a side lie at this height, straight below and above its ends. The sides
  // therefore leave and reach the gates vertically, which keeps the joints smooth. Between the
  // first two gates it is 434.5.
  const bend = y1 + (y2 - y1) * 0.55;
  const way = pic.lin({ 0: [light(STONE, 0.5), 0.95], 1: [STONE, 0.95] });
  const steps = times(7, (k) => {
    const share = (k + 1) / 8;
    // Slow at both ends and quick in the middle, so that the steps follow the S-shape of the sides
    // while y and width change evenly. Halfway between the first two gates, share and ease are
    // both 0.5 and the step lies at x 458, y 425.
    const ease = share * share * (3 - 2 * share);
    const [x, y, r] = [x1 + (x2 - x1) * ease, y1 + (y2 - y1) * share, r1 + (r2 - r1) * share];
    return line(`M${n(x - r * 0.9)},${n(y)}H${n(x + r * 0.9)}`, dark(STONE, 0.35), 1.5 + 2 * k2, 0.35);
  });
  return (
    flat(
      `M${n(x1 - r1)},${y1}C${n(x1 - r1)},${n(bend)} ${n(x2 - r2)},${n(bend)} ${n(x2 - r2)},${y2}H${n(x2 + r2)}C${n(x2 + r2)},${n(bend)} ${n(x1 + r1)},${n(bend)} ${n(x1 + r1)},${y1}Z`,
      way,
    ) + steps
  );
}

/**
 * The point x,y is the middle of the gate's foot and k its scale. All measures inside are written
 * for k = 1 and upwards is negative, so the parts keep their proportions at the three sizes.
 */
function gate(pic: Pic, [x, y, k]: (typeof GATES)[number], sign: string): string {
  const at = (dx: number, dy: number): string => `${n(x + dx * k)},${n(y + dy * k)}`;
  const box = (dx: number, dy: number, w: number, h: number, fill: string): string =>
    rect(x + dx * k, y + dy * k, w * k, h * k, fill);
  const red = pic.lin({ 0: C.red2, 1: mix(C.red3, C.azure4, 0.25) });
  const roof = pic.lin({ 0: C.azure2, 1: C.azure4 });
  const glow = pic.lin({ 0: ['#fff3c2', 0.2], 0.6: ['#bfe9ff', 0.85], 1: ['#ffffff', 0.95] });
  // `r` is half the roof's width: with 104 the ridge spans 68 to both sides and the upturned tips
  // reach 122.
  const eaves = (top: number, r: number): string =>
    flat(
      `M${at(-r - 18, top + 8)}C${at(-r + 8, top + 4)} ${at(-r + 20, top - 14)} ${at(-r + 36, top - 26)}L${at(r - 36, top - 26)}C${at(r - 20, top - 14)} ${at(r - 8, top + 4)} ${at(r + 18, top + 8)}L${at(r, top + 18)}L${at(-r, top + 18)}Z`,
      roof,
    ) + line(`M${at(-r, top + 14)}L${at(r, top + 14)}`, C.gold1, 2.5 * k, 0.9);
  // Painted from back to front: shadow, light in the opening, posts, beam, roof, board. The blue
  // board is 4 units smaller on each side than the gold one beneath it, which leaves a gold frame.
  return (
    oval(x, y, 120 * k, 20 * k, dark(STONE, 0.4), 0.35) +
    box(-58, -140, 116, 140, glow) +
    box(-78, -156, 20, 160, red) +
    box(58, -156, 20, 160, red) +
    box(-84, -8, 32, 16, STONE) +
    box(52, -8, 32, 16, STONE) +
    box(-96, -150, 192, 14, red) +
    eaves(-164, 104) +
    box(-48, -162, 96, 42, C.gold2) +
    box(-44, -158, 88, 34, C.azure5) +
    written(sign, x, y - 141 * k, { face: 'title', size: 26 * k, fill: C.gold1, edge: C.azure6, weight: 2 * k }) +
    times(3, (i) => ovalLine(x, y - 66 * k, (40 - 12 * i) * k, (46 - 14 * i) * k, C.azure2, 2.5 * k, 0.35))
  );
}

export function mistPath(sign: string): string {
  const pic = new Pic();
  const mood = MOODS.dawn;
  // The veil hides the foot of its gate and grows with the scale, from 60.6 at the farthest gate
  // to 129 at the nearest.
  const veil = (i: number): string => {
    const [, y, k] = GATES[i]!;
    return mistBand(pic, y - 10 * k, 90 * k + 30, WIDTH, mood.mist, 0.75);
  };
  // Order is depth here. For each gate the path leading down from it comes first, then the gate,
  // then its veil; the next, nearer gate is painted over the end of that path. Reversing GATES
  // would put far gates in front of near ones.
  return pic.end(
    WIDTH,
    HEIGHT,
    sky(pic, mood, WIDTH, HEIGHT, 420, 190, 84) +
      cloud(30, 120, 210, '#ffffff', 0.75) +
      cloud(480, 90, 190, '#ffffff', 0.6) +
      peaks(pic, 'mist far', WIDTH, 430, 120, 260, 190, mood.far, mood.mist) +
      mistBand(pic, 330, 140, WIDTH, mood.mist, 0.8) +
      peaks(pic, 'mist near', WIDTH, 640, 90, 200, 250, mood.mid, mood.mist) +
      times(GATES.length, (i) => stretchOfPath(pic, i) + gate(pic, GATES[i]!, sign) + veil(i)) +
      cloud(-60, 470, 260, '#ffffff', 0.8) +
      cloud(470, 640, 280, '#ffffff', 0.85) +
      cloud(-80, 740, 300, '#ffffff', 0.85),
  );
}
