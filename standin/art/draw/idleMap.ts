/** The layers of the land through which the idle adventure runs. All but the sky can be repeated without a seam. */
import { blossom, flowers, grove, pagoda, stoneLamp, sunPatch, tufts } from './countryside.ts';
import { cloud, MOODS, type Mood, mistBand, peaks, pine } from './land.ts';
import {
  both,
  C,
  chance,
  dark,
  dot,
  flat,
  group,
  ink,
  light,
  line,
  mix,
  n,
  numberOf,
  oval,
  Pic,
  plate,
  rect,
  scatter,
  times,
} from './paint.ts';

/**
 * The length after which a layer repeats. The curves of meadow and road are written out for 720,
 * so this number can't change alone.
 */
const WIDTH = 720;

/**
 * Draws one tree with its foot at x, y. Kinds that need no gradient or mood ignore those
 * arguments.
 */
type Tree = (pic: Pic, x: number, y: number, k: number, mood: Mood) => string;

/**
 * The leaf's root is at 0,0, so turning it swings it about the twig.
 */
const LEAF = 'M0,0Q16,-7 38,2Q16,7 0,0Z';
/**
 * Drawn upwards from 0,0, then leaned and moved last, so the stalk tilts about its foot.
 */
function stalk(x: number, height: number, lean: number, tone: string): string {
  // A ring every 36 units from 30 above the ground: a stalk of 230 gets six, the highest at 210,
  // and the count keeps them below the tip.
  const knots = times(Math.floor(height / 36), (i) => line(`M-5,${-30 - i * 36}h10`, light(tone, 0.55), 2.4));
  // Four fans of leaves, 30 apart from the tip down, with every other one mirrored to the left.
  // The lower ones are paler.
  const sprays = times(4, (i) => {
    const fan = scatter('-34, 4, 40', (turn) => group(flat(LEAF, light(tone, 0.1 + i * 0.07)), `rotate(${turn})`));
    return group(fan, `translate(0 ${-height + i * 30}) scale(${i % 2 ? -1 : 1} 1)`);
  });
  return group(line(`M0,0V${-height}`, tone, 8) + knots + sprays, `translate(${x} 0) rotate(${lean})`);
}
/**
 * The tallest stalk is painted last and so stands in front of the other two.
 */
const bamboo: Tree = (_, x, y, k, { near }) =>
  group(
    stalk(-26, 190, -7, dark(near, 0.1)) + stalk(24, 170, 8, light(near, 0.12)) + stalk(0, 230, 1, light(near, 0.25)),
    `translate(${x} ${y}) scale(${k})`,
  );
/**
 * Makes a tree for a given blossom colour. The factor 2.3, like the 0.72 of the pine, lets
 * treeLayer use the same sizes for every kind.
 */
const inFlower =
  (tone: string): Tree =>
  (_, x, y, k) =>
    blossom(x, y, k * 2.3, tone);
const oldPine: Tree = (pic, x, y, k, { near }) => pine(pic, x, y, k * 0.72, light(near, 0.12));

/** The light and the trees of each land, by its number. */
const LANDS: Readonly<Record<number, { mood: Mood; tree: Tree }>> = {
  1: { mood: MOODS.spring, tree: bamboo },
  2: { mood: MOODS.dusk, tree: inFlower('#e8794a') },
  3: { mood: MOODS.day, tree: inFlower('#f2a9b4') },
  4: { mood: MOODS.night, tree: oldPine },
  101: { mood: MOODS.dawn, tree: inFlower('#c9a6e8') },
};
/**
 * A number without an entry gets land 1. The exclamation mark relies on that entry, so it must not
 * be removed.
 */
const landOf = (name: string) => LANDS[numberOf(name)] ?? LANDS[1]!;

/** Makes a layer repeat without a seam: what sticks out on one side comes in on the other. */
const endless = (body: string): string =>
  group(body, `translate(${-WIDTH} 0)`) + body + group(body, `translate(${WIDTH} 0)`);

/** 1440 x 900. */
export function skyLayer(name: string): string {
  const pic = new Pic();
  const { sky, sun, mist } = landOf(name).mood;
  // The top tone holds down to y = 315, and the last stop is the mist's colour, which the far
  // layers also use.
  const ground = rect(0, 0, 2 * WIDTH, 900, pic.lin({ 0: sky[0], 0.35: sky[0], 0.66: sky[1], 0.86: sky[2], 1: mist }));
  // A glow that fades out at 150, with the solid disc of 56 laid on the same centre.
  const disc = dot(790, 560, 150, pic.rad({ 0: [sun, 0.6], 1: [sun, 0] })) + dot(790, 560, 56, sun, 0.94);
  const clouds = scatter('90 470 240, 430 250 220, 800 130 180, 930 440 200, 1180 300 230', (x, y, w) =>
    cloud(x, y, w, mist, 0.55),
  );
  return pic.end(2 * WIDTH, 900, ground + disc + clouds);
}

/** Far peaks, 720 x 400. */
export function peakLayer(name: string): string {
  const pic = new Pic();
  const { far, mist } = landOf(name).mood;
  // A peak that overruns one edge comes back at the other through endless: what lies at 740 also
  // appears at 20. The mist spans the full width, so it is added after and not repeated.
  const range = peaks(pic, name, WIDTH - 360, 380, 200, 340, 180, far, mist);
  return pic.end(WIDTH, 400, endless(range) + mistBand(pic, 230, 200, WIDTH, mist, 0.7));
}

/** Nearer hills, one with a pagoda, 720 x 300. */
export function hillLayer(name: string): string {
  const pic = new Pic();
  const { mid, mist } = landOf(name).mood;
  const hills = peaks(pic, name, WIDTH - 480, 290, 110, 200, 240, mid, mist);
  // The pagoda is drawn once, outside endless, so it must stay clear of both edges. It comes after
  // the hills to stand before them, and the mist then veils its foot.
  return pic.end(WIDTH, 300, endless(hills) + pagoda(pic, 470, 250, 0.95, mid) + mistBand(pic, 200, 130, WIDTH, mist));
}

/** The meadow and the trees behind the road, 720 x 300. */
export function treeLayer(name: string): string {
  const pic = new Pic();
  const { mood, tree } = landOf(name);
  // The ground needs no copies: it starts and ends at y = 236, and with the same slope, since both
  // outer control points lie 120 across and 22 up or down from their ends.
  const meadow = flat(
    'M0,236C120,214 240,214 360,232S600,258 720,236V300H0Z',
    pic.lin({ 0: light(mood.near, 0.42), 1: light(mood.near, 0.1) }),
  );
  const groves = scatter('40 240 0.9, 250 226 0.7, 430 246 1, 650 250 0.8', (x, y, k) => grove(x, y, k, mood.near));
  // Trees are painted over the groves. They are built once and the finished string is repeated, so
  // the copies match at the seam.
  const trees = scatter('140 262 1, 345 256 0.72, 560 268 0.9', (x, y, k) => tree(pic, x, y, k, mood));
  return pic.end(WIDTH, 300, meadow + endless(groves + trees));
}

/**
 * Starts and ends at the same height and slope, so copies join smoothly. The path is left open:
 * callers add the lower edge and close it.
 */
const wave = (y: number, by: number): string => `M0,${y}C120,${y - by} 240,${y - by} 360,${y}S600,${y + by} 720,${y}`;

/** The road, wide enough for six lanes, and the grass down to the foot of the screen, 720 x 820. */
export function roadLayer(name: string): string {
  const pic = new Pic();
  const { ground, mist } = landOf(name).mood;
  const [pale, middle, deep] = ground;
  const sand = mix('#f3e3b9', mist, 0.45);
  const grass = pic.lin({ 0: pale, 0.4: middle, 0.8: deep, 1: dark(deep, 0.2) });
  // The lower edge runs back from right to left and also meets itself at 292 with one slope. A new
  // curve here must keep both.
  const road = `${wave(44, 9)}V292C600,304 480,304 360,292S120,280 0,292Z`;
  // One stone for each 45 units, which fills 720, pushed along by up to 30. With draws from 0 to
  // 1, y stays between 72 and 268, so even the largest stone lies inside the road. The darker oval
  // 2 lower is its shadow.
  const slabs = times(16, (i) => {
    const [x, y] = [i * 45 + chance(`slab${i}`, 'x') * 30, 72 + chance(`slab${i}`, 'y') * 196];
    const reach = 10 + chance(`slab${i}`, 'reach') * 22;
    return oval(x, y + 2, reach, reach * 0.3, dark(sand, 0.16), 0.6) + oval(x, y, reach, reach * 0.3, light(sand, 0.6));
  });
  const patches = scatter('130 150 150 44, 500 220 190 50', (x, y, rx, ry) => sunPatch(pic, x, y, rx, ry, 0.45));
  // The x of a bed is also its seed, so moving a bed sideways may change its flowers.
  const beds = scatter('90 334, 400 350, 610 326, 250 470, 560 560, 60 610', (x, y) =>
    flowers(`${x}`, x, y, 44, 7, 1.5),
  );
  // The road's shadow is the road itself, moved down 6 and painted first. What may cross an edge
  // goes through endless; the tufts along the verge start 14 in from either side, and the lamp
  // stands well inside, so they are drawn once.
  return pic.end(
    WIDTH,
    820,
    flat(`${wave(14, 8)}V820H0Z`, grass) +
      group(flat(road, dark(middle, 0.15), 0.5), 'translate(0 6)') +
      flat(road, pic.lin({ 0: mix(sand, middle, 0.18), 0.25: sand, 1: mix(sand, '#d9b77c', 0.4) })) +
      line(wave(44, 9), '#fffbe0', 3, 0.55) +
      endless(patches + slabs + beds + tufts(name, 0, 312, WIDTH, 380, 46, dark(middle, 0.3), 1.7)) +
      tufts(name, 14, 28, WIDTH - 28, 10, 14, dark(middle, 0.2), 1.2) +
      stoneLamp(pic, 250, 44, 0.9),
  );
}

/** Bushes and rocks before the road, 720 x 120. */
export function bushLayer(name: string): string {
  const pic = new Pic();
  const { near, ground } = landOf(name).mood;
  const leaves = pic.lin({ 0: light(near, 0.3), 1: mix(near, ground[1], 0.3) });
  // Not wrapped by endless, so they must keep off the edges: the leaves and shadows now lie
  // between about 40 and 587.
  const bushes = scatter('110 96 1, 470 102 0.8, 540 108 0.6', (x, y, k) =>
    group(
      oval(4, 2, 74, 10, dark(near, 0.3), 0.3) +
        flat('M-66,0C-80,-24 -52,-44 -36,-34C-34,-66 14,-70 20,-40C44,-56 78,-28 64,0Z', leaves) +
        flowers(`bush${x}`, -2, -26, 42, 6, 1.4),
      `translate(${x} ${y}) scale(${n(k)})`,
    ),
  );
  const rock = flat('M290,104L300,76L326,66L350,80L358,104Z', pic.lin({ 0: '#d8dcd6', 1: mix('#8794a3', near, 0.3) }));
  return pic.end(WIDTH, 120, bushes + oval(326, 104, 42, 6, dark(near, 0.3), 0.3) + rock);
}

/** The gate to the next checkpoint, 320 x 320. A portal turns in it, round the point 160, 206. */
export function gate(): string {
  const pic = new Pic();
  const [red, tiles] = [pic.lit(C.red2, 0.15, 0.25), pic.lit(C.azure3, 0.3, 0.2)];
  // The left post with its hanging lantern. Mirrored about 160, the foot from 40 to 84 gives
  // another from 236 to 280.
  const post =
    ink(plate(50, 96, 24, 200, 4), red, 3) +
    ink(plate(40, 284, 44, 28, 6), pic.lit('#c9cdc6', 0.4, 0.2), 3) +
    line('M28,100V122', C.gold3, 3) +
    ink(plate(14, 120, 28, 36, 13), pic.lit('#f58f70', 0.4, 0.2), 3) +
    line('M28,158V172', C.gold2, 3);
  // Here y is the line of the eaves, reach half the full width and rise the height of the ridge.
  // For 94, 154, 34 the tips are at 6 and 314, and the ridge runs from 52 to 268 at y = 60. The
  // paired numbers add up to 320, which keeps the roof even.
  const roof = (y: number, reach: number, rise: number) =>
    ink(
      `M${160 - reach},${y - 16}Q${184 - reach},${y - 8} ${206 - reach},${y - rise}H${114 + reach}Q${136 + reach},${y - 8} ${160 + reach},${y - 16}Q${152 + reach},${y} ${128 + reach},${y}H${192 - reach}Q${168 - reach},${y} ${160 - reach},${y - 16}Z`,
      tiles,
      3,
    ) + line(`M${206 - reach},${y - rise}H${114 + reach}`, C.gold2, 5);
  // Built from the ground up, so each roof covers the top of the beam below it. The name plate
  // comes near the end because it hangs over the lower roof.
  return pic.end(
    320,
    320,
    both(post, 160) +
      ink(plate(36, 90, 248, 22, 4), red, 3) +
      roof(94, 154, 34) +
      ink(plate(104, 38, 112, 24, 3), red, 3) +
      roof(42, 96, 32) +
      ink(plate(128, 76, 64, 36, 6), pic.lit(C.gold2, 0.4, 0.2), 3) +
      dot(160, 94, 8, C.red2),
  );
}
