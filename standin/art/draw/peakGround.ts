/** The peak arena: pillars of rock that rise out of the clouds, and a banner on the highest of them. */
import { cloud, MOODS, mistBand, peaks, pine, sky } from './land.ts';
import { C, dark, flat, hangingCloth, light, line, mix, n, oval, Pic, rect } from './paint.ts';
import { written } from './words.ts';

/**
 * Stacks the scene from back to front, so the order of the parts in `peakGround` decides what
 * hides what. Each `Spot` gives the middle and radius of a pillar's top, and `pillar` derives the
 * rest of the rock from it. Clouds between the far and the near row separate the two depths.
 */
type Spot = readonly [x: number, y: number, radius: number];
/** The middles of the tops on which the players of the arena stand. */
const FAR: readonly Spot[] = [
  [242, 382, 84],
  [478, 382, 84],
];
const NEAR: readonly Spot[] = [
  [124, 690, 96],
  [360, 690, 96],
  [596, 690, 96],
];
/**
 * Carries both the highest pillar and the foot of the banner's staff, so the two move together.
 */
const SUMMIT: Spot = [360, 318, 58];

/** A pillar that dissolves in mist after its first 400 units. */
function pillar(pic: Pic, [x, y, r]: Spot, far: number): string {
  const { near, mist } = MOODS.dusk;
  // `far` is the share of mist in the stone: 0 for the near row, 0.18 for the far one and 0.4 for
  // the summit.
  const stone = mix(mix(near, '#8d7f86', 0.45), mist, far);
  // The shape is 400 high, so the stone is still nearly solid at y + 320 and gone at y + 400.
  const body = pic.lin({ 0: light(stone, 0.22), 0.45: stone, 0.8: [mix(stone, mist, 0.5), 0.9], 1: [mist, 0] });
  // One edge of the rock, with `dx` in radii. For x = 360, r = 96 and dx = -1 it starts at 264, is
  // drawn in to 273.6 at y + 190 and returns to 264 at the foot. The outline uses it on the left
  // and closes with a straight edge on the right.
  const side = (dx: number, sway: number) =>
    `C${n(x + dx * r)},${y + 70} ${n(x + (dx - sway) * r)},${y + 110} ${n(x + dx * 0.9 * r)},${y + 190}S${n(x + dx * 1.1 * r)},${y + 300} ${n(x + dx * r)},${y + 400}`;
  const crack = (dx: number, from: number, to: number) =>
    line(
      `M${n(x + dx * r)},${y + from}q${n(r * 0.1)},${(to - from) / 2} ${n(r * -0.05)},${to - from}`,
      dark(stone, 0.4),
      3,
      0.25,
    );
  // The three ovals come last because they cover the body's straight upper edge and turn it into a
  // round top.
  return (
    flat(`M${x - r},${y}${side(-1, -0.16)}H${n(x + r)}V${y + 400}L${x + r},${y}Z`, body) +
    flat(
      `M${n(x + r * 0.35)},${y + 10}L${x + r},${y}V${y + 230}C${n(x + r * 0.7)},${y + 150} ${n(x + r * 0.5)},${y + 90} ${n(x + r * 0.35)},${y + 10}Z`,
      '#fff0c8',
      0.2,
    ) +
    crack(-0.6, 30, 150) +
    crack(-0.15, 50, 120) +
    crack(0.3, 36, 190) +
    oval(x, y + 5, r + 4, r * 0.27, dark(stone, 0.25)) +
    oval(x, y, r + 4, r * 0.25, mix('#a9c08a', mist, far)) +
    oval(x, y - 2, r * 0.78, r * 0.17, mix('#cddaa4', mist, far), 0.8)
  );
}

/**
 * Must be drawn after the summit's pillar, whose top would otherwise cover the foot of the staff.
 */
function banner(pic: Pic): string {
  const [x, y] = SUMMIT;
  return (
    line(`M${x},${y}V${y - 118}`, '#7a5542', 7) +
    line(`M${x - 34},${y - 112}H${x + 34}`, '#7a5542', 5) +
    flat(hangingCloth(x, y - 110, 58, 82, 14), pic.lit(C.red2)) +
    written('巅', x, y - 70, { face: 'title', size: 42, fill: '#ffe9a6', edge: '#7c2a2a', weight: 3 })
  );
}

export function peakGround(w: number, h: number): string {
  const pic = new Pic();
  const mood = MOODS.dusk;
  // Near pillars reach down to 690 + 400 = 1090, past the ground's start at 860. The transparent
  // start lets them sink into it gradually. The height must exceed 860, or the ground's rectangle
  // gets no height.
  const fall = pic.lin({ 0: [mood.mist, 0], 0.25: mix(mood.mist, mood.ground[1], 0.5), 1: mood.ground[2] });
  return pic.end(
    w,
    h,
    sky(pic, mood, w, 900, 360, 250, 96) +
      cloud(20, 236, 200, mood.mist, 0.7) +
      cloud(520, 270, 220, mood.mist, 0.7) +
      peaks(pic, 'peak', w, 640, 150, 320, 170, mood.far, mood.mist) +
      mistBand(pic, 430, 240, w, mood.mist, 0.7) +
      pillar(pic, SUMMIT, 0.4) +
      banner(pic) +
      FAR.map((it) => pillar(pic, it, 0.18)).join('') +
      pine(pic, 168, 380, 0.3, mood.near) +
      pine(pic, 552, 380, 0.3, mood.near, -1) +
      cloud(-70, 560, 260, mood.mist, 0.95) +
      cloud(270, 590, 220, mood.mist, 0.9) +
      cloud(540, 550, 260, mood.mist, 0.95) +
      NEAR.map((it) => pillar(pic, it, 0)).join('') +
      rect(0, 860, w, h - 860, fall) +
      cloud(-60, 880, 280, mood.mist, 0.9) +
      cloud(230, 920, 270, mood.mist, 0.9) +
      cloud(520, 870, 280, mood.mist, 0.9),
  );
}
