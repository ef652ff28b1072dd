/** The draft relay: an old plum tree in the drill court, on which a blossom opens for each victory. */
import { cloud, MOODS, mistBand, peaks, sky } from './land.ts';
import {
  both,
  C,
  chance,
  dark,
  dot,
  flat,
  group,
  hangingCloth,
  ink,
  light,
  line,
  mix,
  n,
  oval,
  ovalLine,
  Pic,
  rect,
  times,
} from './paint.ts';
import { written } from './words.ts';

/**
 * Draws the court at one fixed size and, apart from it, the large blossoms as square pictures of
 * their own; `plumCourt` does not paint those. `tree` grows one branch to each tip and strews
 * small blossoms about them. Places that look random come from `chance` with fixed names, so each
 * call gives the same picture.
 */
export const COURT = { width: 684, height: 920 } as const;
export const BLOSSOM = 96;

const X = 342;
/**
 * The foot of the trunk and the banner poles follow this value, but tips, forks and the trunk's
 * crown are plain numbers, so a change stretches the trunk.
 */
const FLOOR = 800;
const BARK = '#6b4a45';
const PINK = ['#fff0f2', '#f59ab4', '#d85a82'] as const;

/**
 * One petal points up from (0, 0) and is repeated every 72 degrees. `draw` decides how the outline
 * is painted, so open, closed and tiny blossoms share one shape.
 */
const petals = (r: number, draw: (d: string) => string): string =>
  times(5, (i) => {
    const d = `M0,0C${n(-r * 0.62)},${n(-r * 0.3)} ${n(-r * 0.56)},${n(-r)} 0,${n(-r * 0.94)}C${n(r * 0.56)},${n(-r)} ${n(r * 0.62)},${n(-r * 0.3)} 0,0Z`;
    return group(draw(d), `rotate(${72 * i})`);
  });

/** An open blossom, or the place on the branch where one will open. */
export function plumBlossom(isOpen: boolean): string {
  const pic = new Pic();
  const middle = BLOSSOM / 2;
  if (!isOpen) {
    const closed = petals(34, (d) => flat(d, C.azure5, 0.5) + line(d, '#f6d8e0', 2.4, 0.75));
    return pic.end(BLOSSOM, BLOSSOM, group(closed + dot(0, 0, 6, '#f6d8e0', 0.8), `translate(${middle} ${middle})`));
  }
  // Measured on each petal before it is turned, so every petal goes from a pale tip to a deep pink
  // at the heart.
  const cloth = pic.lin({ 0: PINK[0], 0.55: PINK[1], 1: PINK[2] });
  // Ten threads, 36 degrees apart. They start 4 from the middle, under the golden dot of radius 6
  // that is drawn after them.
  const stamens = times(10, (i) => {
    const angle = (i / 10) * 2 * Math.PI;
    const [x, y] = [Math.sin(angle), Math.cos(angle)];
    return line(`M${n(4 * x)},${n(4 * y)}L${n(15 * x)},${n(15 * y)}`, C.gold1, 2) + dot(16 * x, 16 * y, 2.6, C.gold2);
  });
  const flower = petals(42, (d) => ink(d, cloth, 3)) + stamens + dot(0, 0, 6, C.gold1);
  // The glow's radius of 47 stays just inside the half width of 48, so the picture's edge does not
  // cut it.
  return pic.end(
    BLOSSOM,
    BLOSSOM,
    dot(middle, middle, 47, pic.rad({ 0: ['#fff0b8', 0.8], 1: ['#fff0b8', 0] })) +
      group(flower, `translate(${middle} ${middle})`),
  );
}

/** Where the seven blossoms grow, from left to right. */
const TIPS = [
  [132, 582],
  [178, 490],
  [256, 424],
  [342, 396],
  [428, 424],
  [506, 490],
  [552, 582],
] as const;

function tree(): string {
  // Height at which each branch leaves the trunk, in the order of `TIPS`; both lists need the same
  // length.
  const forks = [660, 640, 620, 600, 620, 640, 660];
  const branch = ([x, y]: readonly [number, number], i: number): string => {
    const from = forks[i]!;
    const d = `M${X + (i - 3) * 5},${from}C${n(X + (x - X) * 0.2)},${from - 60} ${n(X + (x - X) * 0.72)},${n(y + 90)} ${x},${y}`;
    // The middle branch is 19 wide and each step outwards takes 2 away, down to 13 for the
    // outermost. The thin second stroke is the light on the bark.
    return line(d, dark(BARK, 0.25), 19 - 2 * Math.abs(i - 3)) + line(d, light(BARK, 0.12), 6, 0.5);
  };
  // Blossom i belongs to tip i % 7 and lies near the straight way from the crown at (342, 640) to
  // that tip. For the tip (132, 582) and `along` 0.5 the place is (237, 611), then shifted by up
  // to 30 across and 35 up or down.
  const small = (i: number): string => {
    const at = (feature: string) => chance(`plum${i}`, feature);
    const [x, y] = TIPS[i % TIPS.length]!;
    const along = 0.35 + 0.6 * at('along');
    const place = [
      x + (X - x) * (1 - along) + 60 * (at('x') - 0.5),
      y + (640 - y) * (1 - along) + 70 * (at('y') - 0.5),
    ];
    const r = 7 + 7 * at('r');
    const bloom = petals(r, (d) => flat(d, mix(PINK[0], PINK[1], at('tone')))) + dot(0, 0, r / 4, C.gold2);
    return group(bloom, `translate(${place.map(n).join(' ')})`);
  };
  const trunk = `M${X - 58},${FLOOR + 34}C${X - 26},${FLOOR - 20} ${X - 44},${FLOOR - 90} ${X - 26},640C${X - 20},610 ${X + 20},610 ${X + 26},640C${X + 22},${FLOOR - 90} ${X + 40},${FLOOR - 20} ${X + 66},${FLOOR + 34}Z`;
  const grain = `M${X - 14},660C${X - 24},720 ${X - 6},760 ${X - 24},${FLOOR + 18}M${X + 10},670C${X + 2},730 ${X + 18},770 ${X + 22},${FLOOR + 16}`;
  return (
    TIPS.map(branch).join('') + flat(trunk, dark(BARK, 0.2)) + line(grain, light(BARK, 0.2), 5, 0.45) + times(64, small)
  );
}

/**
 * Draws only the left banner. `plumCourt` mirrors it about `X`, which puts the cloth's middle at
 * 65 and at 684 - 65 = 619.
 */
function banner(pic: Pic): string {
  const [x, top] = [62, 640];
  const cloth = pic.lin({ 0: C.red2, 1: C.red4 });
  return (
    rect(x - 34, top - 26, 7, FLOOR - top + 40, dark(BARK, 0.3)) +
    flat(hangingCloth(x + 3, top - 12, 62, 162, -18), cloth) +
    line(`M${x - 21},${top - 5}V${top + 136}M${x + 27},${top - 5}V${top + 136}`, C.gold1, 2.5, 0.7)
  );
}

export function plumCourt(): string {
  const pic = new Pic();
  const { width, height } = COURT;
  const mood = MOODS.dawn;
  const floor = pic.lin({ 0: '#cfc6d2', 0.5: '#9c98b2', 1: '#5d6488' });
  // Written after the banners and not as part of them, because the mirroring would turn the right
  // character back to front.
  const word = (text: string, x: number): string =>
    written(text, x, 722, { face: 'title', size: 42, fill: '#fff6d6', edge: C.red4, weight: 4 });
  return pic.end(
    width,
    height,
    sky(pic, mood, width, 780, X, 420, 150) +
      cloud(10, 210, 220, mood.mist, 0.7) +
      cloud(440, 150, 230, mood.mist, 0.7) +
      peaks(pic, 'plum', width, 740, 130, 300, 170, mood.far, mood.mist) +
      mistBand(pic, 600, 200, width, mood.mist, 0.85) +
      rect(0, FLOOR - 30, width, height - FLOOR + 30, floor) +
      both(banner(pic), X) +
      word('布', 65) +
      word('武', width - 65) +
      oval(X, FLOOR + 30, 190, 38, '#e9e2ea', 0.7) +
      ovalLine(X, FLOOR + 30, 168, 31, '#6f6a88', 3, 0.5) +
      tree() +
      times(22, (i) => {
        // The fallen petals come last and may lie over the trunk and banners. Their middles stay
        // within 40 to 640 across and 792 to 882 down.
        const at = (feature: string) => chance(`fallen${i}`, feature);
        return oval(40 + 600 * at('x'), FLOOR - 8 + 90 * at('y'), 7, 3.6, PINK[1], 0.75);
      }),
  );
}
