/** The team cup: an open arena at nightfall, with tiers of seats, pennants over them and a ring for the fights. */
import { cloud, MOODS, mistBand, peaks, sky } from './land.ts';
import { C, dark, flat, inTurn, line, mix, n, oval, ovalLine, Pic, rect, times } from './paint.ts';

/**
 * The arena is fixed about this x, while masts and ropes take their places from w. The two agree
 * at a width of 720.
 */
const MIDDLE = 360;
const RING = 690;
const TIERS = 6;
const PENNANTS = ['#b03030', '#2f6a88', '#e9b44f', '#2d7a66'] as const;

/** The upper half of the tiers, from the outermost to the ring. */
function seats(pic: Pic, stone: string, shade: string): string {
  // The outermost tier is painted first and each further one lies lower and smaller on top of it,
  // so a rim of each stays in view. The upper edges go down by 44 a tier, from 310 to 530.
  return times(TIERS, (i) => {
    const [rx, ry, y] = [560 - 58 * i, 250 - 24 * i, 560 + 20 * i];
    const tier = pic.lin({ 0: mix(shade, C.azure4, 0.25), 0.5: mix(shade, C.azure5, 0.55 + i / 24), 1: C.azure5 });
    const crowd = times(26, (k) => {
      // With y growing downwards, angles between 1.08 and 1.92 pi lie on the upper half. Dividing
      // by 25 puts the last of the 26 heads exactly at the end.
      const angle = Math.PI * (1.08 + (0.84 * k) / 25);
      const [x, top] = [MIDDLE + Math.cos(angle) * (rx - 26), y + Math.sin(angle) * (ry - 10)];
      return oval(x, top, 7, 9, inTurn(PENNANTS, k * 5 + i * 3), 0.42);
    });
    return oval(MIDDLE, y, rx, ry, tier) + ovalLine(MIDDLE, y, rx, ry, stone, 3, 0.5) + crowd;
  });
}

/** A rope from one mast to the other, hanging through, with its pennants. */
function rope(from: number, to: number, top: number, sag: number, first: number): string {
  // About one pennant to every 44 units: from 44 to 676 that is 632 / 44, rounded to 14.
  const count = Math.round((to - from) / 44);
  // The product is 0 at both masts and reaches the full sag at a share of 0.5.
  const at = (share: number): [number, number] => [from + (to - from) * share, top + sag * 4 * share * (1 - share)];
  const flags = times(count, (i) => {
    // Using 0.14 to 0.86 of each place leaves a gap between neighbours, and taking both corners
    // from the curve tilts the cloth with the rope.
    const [[x1, y1], [x2, y2]] = [at((i + 0.14) / count), at((i + 0.86) / count)];
    const tone = inTurn(PENNANTS, i + first);
    return flat(`M${n(x1)},${n(y1)}L${n(x2)},${n(y2)}L${n((x1 + x2) / 2)},${n((y1 + y2) / 2 + 38)}Z`, tone, 0.92);
  });
  // A quadratic curve passes its middle at half the depth of its control point, so twice the sag
  // makes the line match the points the pennants hang on.
  return flags + line(`M${from},${top}Q${n((from + to) / 2)},${top + 2 * sag} ${to},${top}`, C.gold4, 3);
}

/**
 * The foot ends at 616, below the start of the ground at 560, so the mast stands in the arena.
 */
const mast = (pic: Pic, x: number): string =>
  rect(x - 6, 196, 12, 420, pic.lin({ 0: C.gold1, 0.5: C.gold2, 1: C.gold4 })) + oval(x, 192, 13, 13, C.gold2);

export function cupGround(w: number, h: number): string {
  const pic = new Pic();
  const mood = MOODS.night;
  const [stone, shade, deep] = mood.ground;
  const fall = pic.lin({ 0: [C.azure5, 0], 0.5: C.azure5 });
  return pic.end(
    w,
    h,
    sky(pic, mood, w, 760, MIDDLE, 250, 120) +
      cloud(-40, 150, 230, mood.mist, 0.55) +
      cloud(540, 190, 240, mood.mist, 0.55) +
      peaks(pic, 'cup', w, 480, 90, 220, 190, mood.far, mood.mist) +
      mistBand(pic, 380, 130, w, mood.mist, 0.7) +
      rect(0, 560, w, h - 560, deep!) +
      seats(pic, stone!, shade!) +
      oval(MIDDLE, RING + 14, 236, 88, dark(deep!, 0.35)) +
      oval(MIDDLE, RING, 236, 88, pic.lin({ 0: shade!, 1: mix(shade!, C.azure4, 0.5) })) +
      ovalLine(MIDDLE, RING, 208, 74, C.gold3, 4, 0.7) +
      ovalLine(MIDDLE, RING, 70, 24, C.gold3, 3, 0.5) +
      mast(pic, 44) +
      mast(pic, w - 44) +
      rope(44, w - 44, 214, 46, 0) +
      rope(44, w - 44, 292, 62, 2) +
      rect(0, 800, w, h - 800, fall),
  );
}
