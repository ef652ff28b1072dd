/** The shura battlefield: a red moon over dunes, on which spears and torn banners have stayed. */
import { cloud, type Mood, mistBand, peaks, sky } from './land.ts';
import { C, chance, dark, flat, group, light, line, mix, n, oval, Pic, rect, times } from './paint.ts';

/**
 * Every position in the picture is counted in these units. The ground below PLAIN is therefore a
 * strip of 1560 - 640 = 920.
 */
const [WIDTH, HEIGHT] = [720, 1560];
/** Where the dunes begin. */
const PLAIN = 640;

/**
 * Handed whole to sky. shuraGround also takes single tones out of it for the peaks, the mist, the
 * dunes and the dark strip at the bottom, so a change here shifts all of these together.
 */
const DUSK: Mood = {
  sky: ['#2a2547', '#7c3f58', '#d98a6a'],
  sun: '#f2a27c',
  far: '#7b5068',
  mid: '#5c4060',
  near: '#453454',
  mist: '#c98a78',
  ground: ['#8a5f60', '#5d4556', '#332a45'],
};

/**
 * The foot stands at 0,0 and the shaft grows towards negative y, so a turn in leftovers pivots
 * where the spear meets the sand. With height 150 the shaft ends at -150, the tip is at -184, and
 * the blade reaches down to -142 to cover the shaft's end. The second blade shape darkens its
 * right half.
 */
const spear = (height: number): string =>
  line(`M0,0V${-height}`, '#2f2740', 7) +
  line(`M-1.5,0V${-height}`, '#8b6a62', 3) +
  flat(`M0,${-height - 34}L9,${-height - 6}L0,${-height + 8}L-9,${-height - 6}Z`, '#b9c3cf') +
  flat(`M0,${-height - 34}L9,${-height - 6}L0,${-height + 8}Z`, '#77839a');

/** A banner whose cloth is torn off below. */
function banner(height: number, tone: string): string {
  // The cloth hangs from 6 below the shaft's end, at -144 for height 150. Its lower edge jumps
  // between top + 50 and top + 82, which makes the tear.
  const top = -height + 6;
  const cloth = `M4,${top}C34,${top - 8} 48,${top + 10} 74,${top + 2}L70,${top + 62}L58,${top + 50}L48,${top + 74}L34,${top + 54}L22,${top + 82}L4,${top + 64}Z`;
  return (
    spear(height) +
    flat(cloth, tone) +
    line(`M10,${top + 8}C34,${top + 2} 48,${top + 18} 68,${top + 12}`, C.gold1, 2.5, 0.6) +
    flat(`M4,${top}C14,${top - 3} 20,${top - 2} 26,${top}L20,${top + 74}L4,${top + 64}Z`, dark(tone, 0.3), 0.5)
  );
}

/** A crest of sand from one side to the other. */
function dune(pic: Pic, y: number, rise: number, tone: string): string {
  // The last stop is the same tone at opacity 0, so a dune melts into the ground and its straight
  // lower edge at y + 220 does not show.
  const body = pic.lin({ 0: light(tone, 0.14), 0.25: tone, 1: [tone, 0] });
  // Runs from -10 to 730, past both sides of the picture, so the ends of the bright crest line
  // stay out of sight. With y 660 and rise 30 the first bend pulls to 630 and then 678, and meets
  // the second at 654.
  const crest = `M-10,${y}C140,${n(y - rise)} 250,${n(y + rise * 0.6)} 380,${n(y - rise * 0.2)}C520,${n(y - rise)} 620,${n(y + rise * 0.3)} 730,${n(y - rise * 0.4)}`;
  return flat(`${crest}V${y + 220}H-10Z`, body) + line(crest, '#f2b490', 2.5, 0.28);
}

/**
 * Foot x and y, height, scale, turn in degrees, and 1 for a banner or 0 for a bare spear. Later
 * entries are painted over earlier ones.
 */
const STANDING = [
  [44, 700, 150, 0.9, -8, 1],
  [676, 690, 170, 0.8, 7, 0],
  [610, 752, 120, 0.7, -14, 0],
  [96, 806, 130, 0.8, 12, 0],
  [30, 940, 190, 1.1, -5, 1],
  [690, 1010, 200, 1.1, 9, 1],
  [150, 1090, 140, 1, 16, 0],
  [590, 1150, 150, 1, -18, 0],
] as const;

/**
 * SVG applies the transforms from right to left: scale, turn, then move. The foot at the origin
 * therefore lands exactly on x and y. The first entry, 150 high at scale 0.9, has a shaft of 135
 * in the picture.
 */
const leftovers = (): string =>
  STANDING.map(([x, y, height, scale, turn, hasCloth]) =>
    group(
      oval(0, 2, 26, 6, '#241d36', 0.4) + (hasCloth ? banner(height, '#a33a45') : spear(height)),
      `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
    ),
  ).join('');

const ashes = (): string =>
  times(36, (i) => {
    // The key holds the fleck's index and the feature is passed beside it, so place, size and
    // opacity are each asked for on their own. A value of 0.5 for y puts a fleck at 260 + 450 =
    // 710.
    const at = (feature: string) => chance(`ash${i}`, feature);
    return oval(
      at('x') * WIDTH,
      260 + at('y') * 900,
      1.5 + at('r') * 2.5,
      1.2 + at('r') * 2,
      '#ffc48f',
      0.2 + at('o') * 0.4,
    );
  });

/** The picture's lowest part is plain, for the chosen level. */
export function shuraGround(): string {
  // Each gradient is made through this one pic, and the same pic closes the picture. Later shapes
  // cover earlier ones: the ground hides the feet of the peaks, and the dark strip goes over
  // everything else. That strip starts at opacity 0 at y 1180, so it has no visible edge, and
  // reaches 0.85 at 1180 + 0.4 * 380 = 1332.
  const pic = new Pic();
  const { far, mid, near, mist, ground } = DUSK;
  const moon = pic.rad({ 0: '#ffd9b0', 0.7: '#ee8d6a', 1: '#c95a52' });
  const deep = pic.lin({ 0: ground[0], 0.4: ground[1], 1: ground[2] });
  return pic.end(
    WIDTH,
    HEIGHT,
    sky(pic, DUSK, WIDTH, PLAIN + 60, 210, 400, 1) +
      oval(210, 400, 118, 118, moon) +
      oval(178, 372, 22, 14, '#c95a52', 0.25) +
      oval(240, 440, 30, 18, '#c95a52', 0.22) +
      cloud(30, 440, 240, mist, 0.5) +
      cloud(430, 350, 270, mist, 0.35) +
      peaks(pic, 'shura1', WIDTH, PLAIN, 60, 190, 170, far, mist) +
      mistBand(pic, PLAIN - 120, 150, WIDTH, mist, 0.5) +
      peaks(pic, 'shura2', WIDTH, PLAIN + 30, 30, 110, 220, mid, mist) +
      rect(0, PLAIN, WIDTH, HEIGHT - PLAIN, deep) +
      dune(pic, PLAIN + 20, 30, mix(ground[0], near, 0.1)) +
      dune(pic, PLAIN + 150, 44, mix(ground[0], near, 0.35)) +
      dune(pic, PLAIN + 320, 54, mix(ground[1], near, 0.3)) +
      dune(pic, PLAIN + 500, 50, near) +
      leftovers() +
      ashes() +
      rect(
        0,
        1180,
        WIDTH,
        HEIGHT - 1180,
        pic.lin({ 0: [dark(ground[2], 0.2), 0], 0.4: [dark(ground[2], 0.2), 0.85], 1: dark(ground[2], 0.35) }),
      ),
  );
}
