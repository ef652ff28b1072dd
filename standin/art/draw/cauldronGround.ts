/** The championship: the bronze cauldron that rulers fight for, on a terrace between war banners at dusk. */
import { cloud, MOODS, mistBand, peaks, sky } from './land.ts';
import { both, C, dark, flat, hangingCloth, light, line, mix, n, oval, ovalLine, Pic, rect, times } from './paint.ts';
import { written } from './words.ts';

/**
 * The axis of the scene. It is fixed, as are the places of the banners around it, so they are
 * centred only when the picture is 720 wide; the floor, steps and ridges follow the width that is
 * passed in.
 */
const X = 360;
/** The rim of the cauldron, and where its feet stand. */
const [RIM, FOOT] = [262, 560];
const FLOOR = 620;
const BRONZE = '#a9823f';

function cauldron(pic: Pic): string {
  const metal = pic.lin({ 0: light(BRONZE, 0.35), 0.5: BRONZE, 1: dark(BRONZE, 0.4) });
  const shade = dark(BRONZE, 0.45);
  const glow = pic.rad({ 0: ['#fff0b8', 0.9], 0.5: ['#ffd98a', 0.35], 1: ['#ffd98a', 0] });
  // `dx` is the distance from the axis and `foot` the height where the leg ends. The top is fixed
  // at 430.
  const leg = (dx: number, foot: number): string =>
    flat(
      `M${X + dx - 26},430H${X + dx + 26}L${X + dx + 15},${foot - 18}L${X + dx + 24},${foot}H${X + dx - 24}L${X + dx - 15},${foot - 18}Z`,
      metal,
    );
  // Only the left ear is drawn, in fixed numbers; `both` supplies the right one by mirroring at X.
  // Moving X alone would therefore change the gap between them.
  const ear = flat(`M208,${RIM + 4}V182Q208,166 224,166H262Q278,166 278,182V${RIM + 4}H256V190H230V${RIM + 4}Z`, metal);
  const band = (y: number, r: number): string => line(`M${X - r},${y}Q${X},${y + 20} ${X + r},${y}`, shade, 5, 0.7);
  const scroll = (i: number): string => {
    const x = X - 132 + i * 66;
    return line(`M${x - 20},352V322H${x + 20}V346H${x - 6}V334`, shade, 5, 0.6);
  };
  // The middle leg is painted before the bowl and ends 26 higher than the others, which puts it at
  // the back. The rim comes last and hides the lower ends of the ears.
  return (
    oval(X, RIM - 50, 250, 170, glow) +
    leg(0, FOOT - 26) +
    both(ear, X) +
    flat(
      `M${X - 188},${RIM}H${X + 188}Q${X + 186},400 ${X + 92},446Q${X},474 ${X - 92},446Q${X - 186},400 ${X - 188},${RIM}Z`,
      metal,
    ) +
    both(leg(-112, FOOT), X) +
    band(302, 180) +
    band(370, 166) +
    times(5, scroll) +
    rect(X - 204, RIM - 12, 408, 28, light(BRONZE, 0.25)) +
    rect(X - 204, RIM + 10, 408, 6, shade)
  );
}

const WORDS = ['争', '霸', '天', '下'];

function banner(pic: Pic, i: number): string {
  // One place for each of the four words, so a fifth word needs a fifth number here. Banners 0 and
  // 3 are the outer ones: larger, red and hung higher.
  const x = [58, 150, 570, 662][i]!;
  const isOuter = i % 3 === 0;
  const [top, k] = isOuter ? [250, 1] : [300, 0.8];
  const tone = isOuter ? C.red3 : C.azure3;
  const cloth = pic.lin({ 0: light(tone, 0.15), 1: dark(tone, 0.25) });
  const half = 32 * k;
  return (
    rect(x - 3, top - 40, 6, FLOOR - top + 40, '#6d5238') +
    oval(x, top - 44, 7, 10, C.gold2) +
    flat(hangingCloth(x, top, 64 * k, 230 * k, -26 * k), cloth) +
    line(`M${n(x - half - 6)},${top}H${n(x + half + 6)}`, C.gold2, 5) +
    written(WORDS[i]!, x, top + 76 * k, {
      face: 'title',
      size: 38 * k,
      fill: C.gold0,
      edge: dark(tone, 0.5),
      weight: 3,
    })
  );
}

export function cauldronGround(w: number, h: number): string {
  const pic = new Pic();
  const mood = MOODS.dusk;
  const floor = pic.lin({
    0: light(mood.ground[0]!, 0.2),
    0.12: mood.ground[0]!,
    0.4: mood.ground[1]!,
    1: mood.ground[2]!,
  });
  // Painted from back to front, with the cauldron after the banners. The three steps lie 16 apart
  // but are 18 high, so each overlaps the one before by 2 and no floor shows between them.
  return pic.end(
    w,
    h,
    sky(pic, mood, w, 700, X, 210, 96) +
      cloud(-40, 150, 240, mood.mist, 0.5) +
      cloud(520, 120, 240, mood.mist, 0.5) +
      peaks(pic, 'cauldron', w, 620, 130, 290, 200, mood.far, mood.mist) +
      mistBand(pic, 470, 170, w, mood.mist, 0.8) +
      rect(0, FLOOR - 30, w, h - FLOOR + 30, floor) +
      times(3, (i) =>
        rect(40 - 20 * i, FLOOR - 44 + 16 * i, w - 80 + 40 * i, 18, mix('#f3e3c2', '#a59b86', i * 0.25)),
      ) +
      times(WORDS.length, (i) => banner(pic, i)) +
      oval(X, FOOT + 6, 210, 34, '#7c6a5e', 0.5) +
      cauldron(pic) +
      ovalLine(X, FLOOR + 120, 330, 70, mood.ground[2]!, 4, 0.3) +
      ovalLine(X, FLOOR + 120, 210, 44, mood.ground[2]!, 3, 0.3),
  );
}
