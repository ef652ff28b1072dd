/** The boss challenge: a burning mountain, and before it a ring of stone between the ribs of an old beast. */
import { cloud, MOODS, mistBand, peaks } from './land.ts';
import { both, C, dark, dot, flat, ink, light, line, mix, oval, ovalLine, Pic, rect, scatter } from './paint.ts';

/**
 * Paths further down hold plain numbers drawn for a width of 684, so another size here would leave
 * the mountain and its lava off centre.
 */
const [WIDTH, HEIGHT] = [684, 920];
const X = WIDTH / 2;
/**
 * Level of the mountain's base. The floor starts 10 higher, at 690, to cover the seam, and the
 * ribs reach down to 760 so that they stand on the stone.
 */
const FOOT = 700;

/**
 * The glow comes first so that the slope hides its lower half. The slope runs from -40 to 724,
 * past both edges, which keeps its corners out of sight. The left lava stream is drawn again,
 * thinner and paler, as a hot core.
 */
const mountain = (pic: Pic): string =>
  dot(X, 250, 250, pic.rad({ 0: ['#ffd27a', 0.9], 0.5: ['#f58f4a', 0.4], 1: ['#f58f4a', 0] })) +
  flat(
    `M-40,${FOOT}C90,640 190,430 262,286C290,262 322,276 ${X},270C370,264 398,262 424,288C500,440 600,640 724,${FOOT}Z`,
    pic.lin({ 0: '#6a4058', 0.5: '#4d3a5c', 1: '#3a3a5c' }),
  ) +
  flat(
    `M276,286C300,300 318,292 ${X},296C372,300 396,288 410,286C396,262 300,258 276,286Z`,
    pic.lin({ 0: '#fff0a8', 1: '#f9a13a' }),
  ) +
  line(
    `M318,294C316,360 356,380 338,450C326,506 372,540 352,620M386,290C392,350 372,370 398,430C410,470 398,500 420,540`,
    '#f9a13a',
    13,
  ) +
  line(`M318,294C316,360 356,380 338,450C326,506 372,540 352,620`, '#fff0a8', 5);

/** A rib on the left. Those on the right are its mirror picture. */
const rib = (pic: Pic, foot: number, reach: number, top: number): string =>
  ink(
    `M${foot - 16},${FOOT + 60}C${foot - reach},${FOOT - 120} ${foot - reach + 10},${top + 60} ${foot + 74},${top}C${foot - reach + 70},${top + 96} ${foot - reach + 56},${FOOT - 110} ${foot + 16},${FOOT + 60}Z`,
    pic.lin({ 0: '#fff6e0', 0.5: '#e0cfb0', 1: '#a08f86' }),
    3,
    dark('#a08f86', 0.4),
  );

export function beastLair(): string {
  const pic = new Pic();
  const mood = MOODS.dusk;
  const floor = pic.lin({ 0: '#8a6a70', 0.4: '#665468', 1: '#3d3a56' });
  // Each tip lies 74 to the right of its foot, so these two end at 148,400 and 100,500. Mirrored
  // about X, the first tip comes out at 536.
  const ribs = rib(pic, 74, 96, 400) + rib(pic, 26, 70, 500);
  // Later strings paint over earlier ones: the mist must follow the mountain, and the floor must
  // precede the ribs and the ring.
  return pic.end(
    WIDTH,
    HEIGHT,
    rect(0, 0, WIDTH, HEIGHT, pic.lin({ 0: '#2b2b52', 0.35: '#7a4a66', 0.7: '#e08a5a' })) +
      cloud(-30, 130, 250, '#5a4468', 0.8) +
      cloud(460, 90, 260, '#5a4468', 0.8) +
      peaks(pic, 'lair', WIDTH, FOOT, 120, 280, 190, '#7a5a78', mood.mist) +
      mountain(pic) +
      mistBand(pic, 560, 170, WIDTH, '#f3b486', 0.6) +
      rect(0, FOOT - 10, WIDTH, HEIGHT - FOOT + 10, floor) +
      both(ribs, X) +
      oval(X, FOOT + 110, 300, 66, mix(C.silk3, '#8a6a70', 0.4), 0.6) +
      ovalLine(X, FOOT + 110, 268, 54, '#3d3a56', 4, 0.5) +
      ovalLine(X, FOOT + 110, 180, 34, '#f9a13a', 3, 0.55) +
      scatter('90 300 4, 210 210 3, 480 200 4, 600 330 5, 150 460 4, 540 470 4, 300 180 3, 400 150 4', (x, y, r) =>
        dot(x, y, r, light('#f9a13a', 0.3), 0.8),
      ),
  );
}
