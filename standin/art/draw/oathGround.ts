/** The team arena: three banners of sworn friends over a court in the clouds, with the morning behind them. */
import { cloud, MOODS, mistBand, peaks, pine, sky } from './land.ts';
import { C, dark, flat, hangingCloth, ink, light, line, mix, oval, ovalLine, Pic, rect, times } from './paint.ts';

/**
 * Paints the arena from back to front: sky, peaks, mist, ground, court, banners and the nearest
 * clouds. Sky, peaks, mist and ground follow the given width, but court, pines and banners keep
 * fixed places about this middle, which suits a width of 720. Gradients gather in one `Pic`, which
 * must be closed last.
 */
const MIDDLE = 360;
/** From the middle of one banner to the next. */
const STEP = 232;
const [TOP, WIDTH, LENGTH] = [236, 132, 300];
/**
 * The count of banners follows this list, but their places are centred for three: a fourth would
 * stand at 360 + 2 * 232 = 824.
 */
const BANNERS = ['#2f6a88', '#b0453a', '#2d7a66'] as const;
const FLOOR = 770;
/** Where the poles end, behind the players who stand there. */
const FOOT = 664;

function banner(pic: Pic, i: number): string {
  const tone = BANNERS[i]!;
  const x = MIDDLE + (i - 1) * STEP;
  // The middle banner hangs 12 lower, at 248. The pole's height is reckoned from `top`, so all
  // poles still end at `FOOT`.
  const top = TOP + (i === 1 ? 12 : 0);
  const cloth = hangingCloth(x, top, WIDTH, LENGTH, -44);
  // The gold hem: 11 in from each side, starting 10 lower and ending 22 above the cloth's lower
  // corners.
  const inner = hangingCloth(x, top + 10, WIDTH - 22, LENGTH - 32, -36);
  const pole = pic.lin({ 0: C.gold1, 0.5: C.gold2, 1: C.gold4 });
  return (
    rect(x - 5, top - 26, 10, FOOT - top + 26, pole) +
    flat(cloth, pic.lin({ 0: light(tone, 0.2), 0.55: tone, 1: dark(tone, 0.32) })) +
    line(cloth, mix(tone, C.azure6, 0.55), 3, 0.7) +
    line(inner, C.gold1, 2.4, 0.85) +
    ink(`M${x - WIDTH / 2 - 16} ${top - 9} h${WIDTH + 32} v16 h${-WIDTH - 32} Z`, pole, 2.6, C.gold4)
  );
}

/**
 * Reads the first three entries of `ground`, so a shorter list breaks it.
 */
function court(pic: Pic, ground: readonly string[]): string {
  const stone = pic.lin({ 0: light(ground[0]!, 0.45), 1: ground[1]! });
  return (
    oval(MIDDLE, FLOOR + 26, 470, 152, ground[2]!, 0.55) +
    oval(MIDDLE, FLOOR, 464, 146, stone) +
    ovalLine(MIDDLE, FLOOR, 400, 118, ground[2]!, 4, 0.35) +
    ovalLine(MIDDLE, FLOOR, 388, 112, '#fff6d8', 2, 0.6) +
    ovalLine(MIDDLE, FLOOR, 180, 48, ground[2]!, 3, 0.3)
  );
}

export function oathGround(w: number, h: number): string {
  const pic = new Pic();
  const mood = MOODS.day;
  // Starts transparent so that the ground has no hard edge against the peaks. With h = 1110 the
  // ground is 500 high and opaque from 610 + 30 = 640 on.
  const fall = pic.lin({ 0: [mood.ground[0], 0], 0.06: mood.ground[0], 0.3: mood.ground[1], 1: mood.ground[2] });
  return pic.end(
    w,
    h,
    sky(pic, mood, w, 800, MIDDLE, 300, 150) +
      cloud(-30, 210, 250, mood.mist, 0.6) +
      cloud(500, 170, 260, mood.mist, 0.6) +
      peaks(pic, 'oath', w, 640, 110, 260, 200, mood.far, mood.mist) +
      peaks(pic, 'sworn', w, 690, 60, 150, 170, mood.mid, mood.mist) +
      mistBand(pic, 520, 170, w, mood.mist, 0.75) +
      rect(0, 610, w, h - 610, fall) +
      pine(pic, 26, 690, 1.1, mood.near) +
      pine(pic, 694, 690, 1.1, mood.near, -1) +
      court(pic, mood.ground) +
      times(BANNERS.length, (i) => banner(pic, i)) +
      cloud(-80, 700, 240, mood.mist, 0.75) +
      cloud(560, 710, 250, mood.mist, 0.75),
  );
}
