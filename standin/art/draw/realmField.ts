/** The open land of a secret realm, from above: an army wanders over it, so its middle stays calm. 1440 x 2000. */
import { blossom, flowers, grove, type Leg, pond, road, stoneLamp, sunPatch, tufts } from './countryside.ts';
import { moodOf } from './land.ts';
import { chance, dark, flat, group, light, mix, n, oval, Pic, rect, times } from './paint.ts';

export const FIELD = { width: 1440, height: 2000 } as const;
const { width: W, height: H } = FIELD;

/** Two paths that cross where the army begins. */
const PATHS: readonly (readonly Leg[])[] = [
  [
    [-40, 620, 26],
    [300, 760, 30],
    [720, 980, 34],
    [1130, 1180, 36],
    [1490, 1300, 38],
  ],
  [
    [900, -40, 20],
    [760, 420, 26],
    [720, 980, 34],
    [560, 1500, 40],
    [620, 2060, 46],
  ],
];

/** Rocks with a lit top. */
const rock = (x: number, y: number, k: number, tone: string): string =>
  group(
    oval(4, 4, 44, 12, '#1f4a52', 0.25) +
      flat('M-40,2C-44,-22 -22,-42 4,-40C30,-38 44,-18 40,2Z', tone) +
      flat('M-30,-14C-22,-34 8,-42 26,-28C10,-30 -14,-24 -30,-14Z', light(tone, 0.5), 0.8),
    `translate(${n(x)} ${n(y)}) scale(${k})`,
  );

export function realmField(name: string): string {
  const pic = new Pic();
  const { ground, near, mid } = moodOf(name);
  const [pale, middle, deep] = ground;
  const grass = mix(pale, middle, 0.55);
  const trees = mix(near, deep, 0.25);
  // Index and feature together key the draw, so each property of each thing gets its own; a chance
  // of 0.5 between 90 and 1350 gives 720.
  const at = (i: number, what: string, from: number, to: number) => from + chance(`${name}${i}`, what) * (to - from);
  /** Woods stand round the land, thinner towards its middle. */
  const woods = times(46, (i) => {
    // Trees go round the four edges in turn: top, right, bottom, left.
    const side = i % 4;
    const along = chance(`${name}${i}`, 'along');
    // Squaring pulls the trees to the rim: a chance of 0.5 gives 47.5 units inwards, not 95, and a
    // chance up to 1 stays within 190.
    const inwards = chance(`${name}${i}`, 'in') ** 2 * 190;
    const [x, y] = [
      [along * W, 60 + inwards],
      [W - inwards - 10, along * H],
      [along * W, H - inwards + 20],
      [inwards + 10, along * H],
    ][side]!;
    return grove(Math.round(x!), Math.round(y!), 1.25 + chance(`${name}${i}`, 'size') * 0.6, trees);
  });
  // Both paths get their dark edges, 10 wider, before either gets its pale surface; otherwise the
  // edge of one would cut across the other where they meet at (720, 980). The woods are made early
  // but laid last, so they overlap whatever reaches the rim, including the path ends, which run
  // past the picture.
  return pic.end(
    W,
    H,
    rect(0, 0, W, H, pic.lin({ 0: light(grass, 0.12), 0.5: grass, 1: mix(grass, deep, 0.3) })) +
      times(9, (i) => oval(at(i, 'px', 0, W), at(i, 'py', 0, H), 210, 96, i % 2 ? light(grass, 0.3) : middle, 0.35)) +
      PATHS.map((path) => flat(road(path, 10), dark(grass, 0.2), 0.35)).join('') +
      PATHS.map((path) => flat(road(path, 0), mix('#f6e8c4', grass, 0.25))).join('') +
      sunPatch(pic, 720, 960, 420, 240, 0.35) +
      tufts(name, 0, 0, W, H, 190, mix(near, middle, 0.4), 1.5) +
      times(14, (i) => flowers(`${name}${i}`, at(i, 'fx', 90, W - 90), at(i, 'fy', 140, H - 120), 60, 9, 1.5)) +
      pond(pic, 330, 1260, 1.25) +
      pond(pic, 1110, 520, 1.05) +
      times(10, (i) =>
        rock(at(i, 'rx', 80, W - 80), at(i, 'ry', 160, H - 120), at(i, 'rk', 0.6, 1.1), mix(mid, '#c9c6b4', 0.6)),
      ) +
      blossom(440, 520, 1.8) +
      blossom(1040, 1490, 2) +
      stoneLamp(pic, 640, 900, 1.3) +
      stoneLamp(pic, 830, 1090, 1.3) +
      woods,
  );
}
