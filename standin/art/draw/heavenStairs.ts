/** The ladder between servers: stairs that climb above the clouds to the gate of heaven. */
import { cloud, MOODS, mistBand, peaks, sky } from './land.ts';
import { C, flat, light, line, mix, n, oval, Pic, rect, times } from './paint.ts';

/**
 * The centre line of stairs and gate. It is fixed, so they don't shift with the width given to
 * heavenStairs.
 */
const X = 300;
const [TOP, FOOT] = [366, 1010];
const STEPS = 24;

/** The edge of the step `i`, counted from the gate, and half its width. */
const edge = (i: number): readonly [y: number, half: number] => {
  // The power above 1 packs the steps near the gate, which makes them look far off. Step 0 gives y
  // = 366 and half width 62, step 12 about 586 and 164, step 24 gives 1010 and 362.
  const share = (i / STEPS) ** 1.55;
  return [TOP + (FOOT - TOP) * share, 62 + 300 * share];
};

function stairs(pic: Pic): string {
  const tread = pic.lin({ 0: '#fbf3de', 1: '#cfd9d8' });
  const step = (i: number): string => {
    const [[y, half], [next, wide]] = [edge(i), edge(i + 1)];
    // The tread takes the first 58 parts in 100 of a step and the riser the rest. The width below
    // uses the same share, so the sides run straight.
    const lip = y + (next - y) * 0.58;
    const middle = half + (wide - half) * 0.58;
    return (
      flat(`M${n(X - half)},${n(y)}H${n(X + half)}L${n(X + middle)},${n(lip)}H${n(X - middle)}Z`, tread) +
      flat(
        `M${n(X - middle)},${n(lip)}H${n(X + middle)}L${n(X + wide)},${n(next)}H${n(X - wide)}Z`,
        mix('#8fb0bb', C.azure3, 0.35 + (0.2 * i) / STEPS),
      )
    );
  };
  const rail = (side: 1 | -1): string => {
    const [, near] = edge(STEPS);
    const [, far] = edge(0);
    // Posts stand at edges 1, 4 and so on to 22; more than eight would run past the last step.
    // Their scale k grows with the stair's width, from about 0.41 to 1.2.
    const posts = times(8, (i) => {
      const [y, half] = edge(i * 3 + 1);
      const k = 0.22 + half / 330;
      const x = X + side * (half + 10 * k);
      return (
        rect(x - 8 * k, y - 54 * k, 16 * k, 60 * k, '#e9e2cc') +
        rect(x + 2 * k, y - 54 * k, 6 * k, 60 * k, '#9fb3b6') +
        oval(x, y - 58 * k, 11 * k, 9 * k, C.gold1)
      );
    });
    return (
      line(`M${X + side * (far + 4)},${TOP - 12}L${X + side * (near + 14)},${FOOT - 44}`, '#e9e2cc', 9, 0.9) + posts
    );
  };
  return times(STEPS, step) + rail(-1) + rail(1);
}

function gate(pic: Pic): string {
  const roof = pic.lin({ 0: C.azure2, 1: C.azure4 });
  const wood = pic.lin({ 0: C.red2, 1: C.red3 });
  // Here y is the line of the eaves and r half their width; the tips reach 20 further out and the
  // ridge is 40 shorter at either end.
  const eaves = (y: number, r: number): string =>
    flat(
      `M${X - r - 20},${y - 10}C${X - r + 8},${y - 10} ${X - r + 22},${y - 26} ${X - r + 40},${y - 40}H${X + r - 40}C${X + r - 22},${y - 26} ${X + r - 8},${y - 10} ${X + r + 20},${y - 10}L${X + r},${y + 6}H${X - r}Z`,
      roof,
    ) + line(`M${X - r},${y + 3}H${X + r}`, C.gold1, 3, 0.9);
  const pillar = (dx: number): string => rect(X + dx - 7, TOP - 112, 14, 118, wood);
  const glow = pic.rad({ 0: ['#fff6d6', 0.95], 0.6: ['#fff0c0', 0.45], 1: ['#fff0c0', 0] });
  return (
    oval(X, TOP - 60, 190, 150, glow) +
    [-96, -50, 50, 96].map(pillar).join('') +
    rect(X - 108, TOP - 112, 216, 18, wood) +
    eaves(TOP - 112, 124) +
    rect(X - 46, TOP - 166, 92, 22, wood) +
    eaves(TOP - 164, 66)
  );
}

export function heavenStairs(w: number, h: number): string {
  const pic = new Pic();
  const mood = MOODS.dawn;
  // Clear at its top edge and solid from 0.3 down, so the lower stairs sink into mist.
  const fall = pic.lin({ 0: [mood.mist, 0], 0.3: mix(mood.mist, mood.ground[1], 0.4), 1: mood.ground[2] });
  // Painted from far to near. The heights h - 760 and h - 880 must stay positive, so h has to be
  // more than 880.
  return pic.end(
    w,
    h,
    sky(pic, mood, w, 900, X, 290, 120) +
      peaks(pic, 'stairs', w, 760, 160, 380, 210, mood.far, mood.mist) +
      cloud(430, 236, 250, '#ffffff', 0.8) +
      cloud(-50, 300, 230, '#ffffff', 0.7) +
      mistBand(pic, 520, 300, w, mood.mist, 0.8) +
      rect(0, 760, w, h - 760, pic.lin({ 0: [mood.mist, 0], 0.2: mood.mist })) +
      gate(pic) +
      stairs(pic) +
      cloud(500, 520, 260, light(mood.mist, 0.4), 0.9) +
      cloud(-90, 640, 260, light(mood.mist, 0.4), 0.9) +
      cloud(520, 800, 280, light(mood.mist, 0.4), 0.9) +
      rect(0, 880, w, h - 880, fall),
  );
}
