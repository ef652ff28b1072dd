/** The frontier of the beacon cities: its map, the view over the long wall, and the cities themselves. */
import { CITY_SIZE, placeOf } from '../../../src/game2/festival/beacons/positions.ts';
import { roads } from '../../areas/festival/beaconRoads.ts';
import { FOOT, flag, roof, shadow, wall, X } from './buildings/parts.ts';
import { blossom, flowers, grove, type Leg, road, stream, sunPatch, tufts } from './countryside.ts';
import { cloud, MOODS, mistBand, peaks, pine, sky } from './land.ts';
import {
  BUILDING_INK,
  C,
  dark,
  dot,
  flat,
  group,
  ink,
  light,
  line,
  mix,
  n,
  oval,
  Pic,
  plate,
  rect,
  scatter,
  times,
} from './paint.ts';

/** The map has room above and below the cities, for what lies over it. */
export const BEACON_LAND = { width: 1780, height: 1560, top: 140 } as const;

const STONE = '#cdbd9c';
const mood = MOODS.dusk;

type Point = readonly [x: number, y: number];

/** A stretch of the long wall with its battlements. */
function rampart(points: readonly Point[], h: number, tone = STONE): string {
  // The points give the top edge; the wall hangs h below it and the battlements stand 0.3 h above.
  // With h 26 a tooth rises 7.8.
  const merlon = h * 0.3;
  return points
    .slice(1)
    .map((to, i) => {
      // slice(1) shifts the index by one, so points[i] is the point before "to". Fewer than two
      // points draw nothing.
      const [from, length] = [points[i]!, Math.hypot(to[0] - points[i]![0], to[1] - points[i]![1])];
      const at = (share: number): Point => [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share];
      // A tooth is 1.1 merlon wide and takes about 2.1 with its gap. A stretch of 200 at h 26
      // gives 200 / 16.38, so 12 teeth; a very short one still gets 2.
      const count = Math.max(2, Math.floor(length / (merlon * 2.1)));
      const teeth = times(count, (tooth) => {
        const [x, y] = at((tooth + 0.25) / count);
        // Reaches 0.4 merlon below the edge, so no gap opens under a tooth where the wall slopes;
        // the face, drawn later, hides the surplus.
        return rect(x, y - merlon, merlon * 1.1, merlon * 1.4, light(tone, 0.2));
      });
      // The ends are upright, not square to the slope, so neighbouring stretches share an edge and
      // close without a gap.
      const face = `M${n(from[0])},${n(from[1])}L${n(to[0])},${n(to[1])}V${n(to[1] + h)}L${n(from[0])},${n(from[1] + h)}Z`;
      return (
        teeth +
        flat(face, tone) +
        line(`M${n(from[0])},${n(from[1] + 2)}L${n(to[0])},${n(to[1] + 2)}`, light(tone, 0.45), 3) +
        line(`M${n(from[0])},${n(from[1] + h * 0.55)}L${n(to[0])},${n(to[1] + h * 0.55)}`, dark(tone, 0.3), 1.6, 0.5)
      );
    })
    .join('');
}

const flame = (x: number, y: number, k: number): string =>
  group(
    flat('M0,-46C12,-30 24,-20 20,-4C16,10 -16,10 -20,-4C-24,-18 -8,-24 0,-46Z', '#f2703a') +
      flat('M2,-30C8,-20 14,-12 11,-2C8,6 -9,6 -12,-2C-14,-10 -2,-16 2,-30Z', '#ffc24a') +
      flat('M0,-14C4,-8 7,-5 5,0C3,4 -5,4 -6,0C-7,-5 -1,-8 0,-14Z', '#fff3b8'),
    `translate(${x} ${y}) scale(${k})`,
  );

/** A watch tower of the landscape, without ink. */
const farTower = (pic: Pic, x: number, y: number, k: number, isLit: boolean, tone = STONE): string =>
  (isLit ? dot(x, y - 84 * k, 70 * k, pic.rad({ 0: ['#ffd27a', 0.8], 1: ['#ffb14a', 0] })) : '') +
  group(
    flat('M-24,0L-17,-62H17L24,0Z', tone) +
      flat('M4,-62H17L24,0H8Z', dark(tone, 0.22)) +
      rect(-23, -72, 46, 12, light(tone, 0.25)) +
      [-23, -9, 5, 16].map((left) => rect(left, -80, 8, 9, light(tone, 0.25))).join('') +
      rect(-5, -40, 10, 14, '#6b4a3c'),
    `translate(${x} ${y}) scale(${k})`,
  ) +
  (isLit ? flame(x, y - 80 * k, 0.7 * k) : '');

/** A round tent of the garrison. */
const tent = (pic: Pic, x: number, y: number, k: number): string =>
  group(
    oval(4, 2, 44, 8, '#4a4038', 0.3) +
      flat('M-34,-22L-36,0H36L34,-22Z', pic.lin({ 0: '#fbf1dc', 1: '#d9c49b' })) +
      flat(
        'M-42,-20C-22,-28 -8,-42 0,-54C8,-42 22,-28 42,-20C24,-13 -24,-13 -42,-20Z',
        pic.lin({ 0: '#d86a4c', 1: '#a5483c' }),
      ) +
      flat('M-8,0C-8,-10 -4,-16 0,-17C4,-16 8,-10 8,0Z', '#5a3340') +
      dot(0, -55, 3.4, '#f3cf7a'),
    `translate(${n(x)} ${n(y)}) scale(${k})`,
  );

const toWall = (width: number, height: number): Leg[] => [
  [width * 0.5, height + 30, 34],
  [width * 0.56, height * 0.88, 24],
  [width * 0.46, height * 0.76, 15],
  [width * 0.53, height * 0.66, 8],
  [width * 0.5, height * 0.6, 5],
];

/** The long wall over the ridges at dusk, with its beacons lit one after the other. */
export function beaconView(width: number, height: number): string {
  const pic = new Pic();
  const ridge = height * 0.62;
  // x is a share of the width, but the steps up and down are fixed units around the ridge. Both
  // ends lie 20 outside the picture. The lit towers stand at the second, fourth and sixth point
  // with their own copies of these numbers, so change them together.
  const points: readonly Point[] = [
    [-20, ridge + 40],
    [width * 0.14, ridge - 34],
    [width * 0.3, ridge + 10],
    [width * 0.47, ridge - 66],
    [width * 0.64, ridge - 4],
    [width * 0.82, ridge - 92],
    [width + 20, ridge - 40],
  ];
  // The hillside follows the wall 10 below its top edge. The wall is 26 high and drawn later, so
  // it covers the seam.
  const slope = `M-20,${n(height)}V${n(ridge + 44)}${points.map(([x, y]) => `L${n(x)},${n(y + 10)}`).join('')}V${n(height)}Z`;
  const [top, middle, low] = mood.ground;
  // Far things first, and the road before the wall. Groves and tents are given as shares of width
  // and height, so they keep their place in a picture of another size; tents are then raised by
  // 130.
  return pic.end(
    width,
    height,
    sky(pic, mood, width, height, width * 0.66, height * 0.3, 56) +
      cloud(20, height * 0.16, 210, mood.mist, 0.7) +
      cloud(width - 250, height * 0.1, 230, mood.mist, 0.6) +
      peaks(pic, 'beaconsA', width, height * 0.6, 130, 260, 170, mood.far, mood.mist) +
      mistBand(pic, height * 0.42, 130, width, mood.mist, 0.55) +
      peaks(pic, 'beaconsB', width, height * 0.72, 90, 190, 210, mood.mid, mood.mist) +
      flat(slope, pic.lin({ 0: mix(top, middle, 0.4), 0.5: middle, 1: low })) +
      flat(road(toWall(width, height), 5), mix('#b98c52', middle, 0.3), 0.8) +
      flat(road(toWall(width, height), 0), '#f3dfae') +
      rampart(points, 26) +
      farTower(pic, width * 0.14, ridge - 20, 0.8, true) +
      farTower(pic, width * 0.47, ridge - 48, 1, true) +
      farTower(pic, width * 0.82, ridge - 74, 1.2, true) +
      scatter('0.06 0.86 0.8, 0.3 0.8 0.6, 0.62 0.84 0.7, 0.94 0.8 0.8', (x, y, k) =>
        grove(x * width, y * height, k, mix(mood.near, middle, 0.25)),
      ) +
      scatter('0.24 0.95 1, 0.36 0.99 0.85, 0.74 0.97 1, 0.84 0.92 0.8', (x, y, k) =>
        tent(pic, x * width, y * height - 130, k),
      ) +
      pine(pic, 26, height - 40, 0.7, mood.near) +
      pine(pic, width - 24, height - 30, 0.76, mood.near, -1),
  );
}

const spotOf = (city: number): Point => {
  // An unknown city counts as 0, 0 and does not fail; its spot then has y 140 + 172 = 312. Roads
  // and courts both take their places from here, which keeps them together.
  const [x, y] = placeOf(city) ?? [0, 0];
  return [x + CITY_SIZE / 2, y + BEACON_LAND.top + 172];
};

function way([from, to]: readonly [number, number]): Leg[] {
  const [[ax, ay], [bx, by]] = [spotOf(from), spotOf(to)];
  const bend = (from + to) % 2 ? 30 : -30;
  const length = Math.hypot(bx - ax, by - ay);
  // The middle is pushed 30 sideways, square to the road: from 0, 0 to 100, 0 it lies at 50, 30
  // for an odd sum of the city numbers and at 50, -30 for an even one. The two cities must lie
  // apart, since their distance is a divisor.
  return [
    [ax, ay, 13],
    [(ax + bx) / 2 - ((by - ay) / length) * bend, (ay + by) / 2 + ((bx - ax) / length) * bend, 11],
    [bx, by, 13],
  ];
}

/**
 * Starts at 262, at the foot of the long wall, which spans about 241 to 267 there, and ends at
 * 1600, below the map's 1560, so the lower end is not seen. The breadth grows from 7 to 30 on the
 * way.
 */
const RIVER: readonly Leg[] = [
  [700, 262, 7],
  [676, 420, 10],
  [604, 560, 12],
  [560, 700, 14],
  [660, 860, 16],
  [740, 1040, 18],
  [700, 1240, 21],
  [760, 1420, 25],
  [730, 1600, 30],
];

/** The map from above, with the roads along which the cities fall. */
export function beaconLand(): string {
  const { width, height } = BEACON_LAND;
  const pic = new Pic();
  const [pale, middle] = mood.ground;
  const steppe = mix(pale, '#c3cf8e', 0.6);
  const wood = mix('#5c8a55', middle, 0.15);
  const [sand, edge] = ['#fbe9bd', mix('#b98c52', steppe, 0.3)];
  const ways = roads.map(way);
  // City numbers start at 1, so i + 1 gives 1 to 14. The lighter oval lies 2 higher, which leaves
  // a thicker dark rim below than above.
  const courts = times(14, (i) => {
    const [x, y] = spotOf(i + 1);
    return oval(x, y, 104, 42, edge, 0.8) + oval(x, y - 2, 96, 37, sand, 0.95);
  });
  // x goes into the key of the peaks, so that groups at different places do not share one outline.
  const hills = (places: string, tone: string) =>
    scatter(places, (x, y, k) =>
      group(
        peaks(pic, `hills${x}`, 320, 0, 70, 150, 120, tone, light(steppe, 0.1)),
        `translate(${x} ${y}) scale(${k})`,
      ),
    );
  // The order matters for the roads: all dark borders come before all the sand, so where two roads
  // meet no border cuts across the other. The courts follow and cover the road ends; the river is
  // drawn earlier, so roads lead over it. In the list of wall towers the fourth number is 1 for a
  // burning one. Clouds come last, over everything.
  return pic.end(
    width,
    height,
    rect(0, 0, width, height, pic.lin({ 0: light(steppe, 0.12), 1: mix(steppe, dark(steppe, 0.3), 0.4) })) +
      hills('-60 190 1, 180 170 1.1, 480 200 1, 760 170 1.1, 1080 200 1, 1400 180 1.2', mix(mood.mid, middle, 0.3)) +
      rampart(
        [
          [-20, 250],
          [170, 214],
          [360, 262],
          [560, 222],
          [780, 252],
          [980, 206],
          [1200, 250],
          [1420, 214],
          [1620, 262],
          [1800, 226],
        ],
        26,
        mix(STONE, '#7d6f62', 0.3),
      ) +
      scatter('170 236 0.7 0, 560 244 0.7 1, 980 228 0.7 0, 1420 236 0.7 1', (x, y, k, lit) =>
        farTower(pic, x, y, k, lit === 1),
      ) +
      sunPatch(pic, 360, 760, 330, 150, 0.35) +
      sunPatch(pic, 1180, 900, 340, 170, 0.35) +
      tufts('beacons', 20, 320, width - 40, height - 360, 260, dark(steppe, 0.3), 1.4) +
      stream(pic, RIVER) +
      scatter('250 560 150 60, 690 1120 170 70, 1060 800 150 60, 1500 1060 170 70, 1430 560 130 50', (x, y, w, h) =>
        oval(x, y, w, h, pic.rad({ 0: ['#9cc48a', 0.75], 0.6: ['#9cc48a', 0.4], 1: ['#9cc48a', 0] })),
      ) +
      ways.map((it) => flat(road(it, 5), edge, 0.8)).join('') +
      ways.map((it) => flat(road(it, 0), sand)).join('') +
      courts +
      hills('250 1010 0.55, 1500 560 0.7, 60 1500 0.9, 1480 1440 1', mix(mood.mid, middle, 0.55)) +
      scatter(
        '330 480 0.9, 640 520 0.9, 300 980 1, 660 830 0.9, 760 1240 1.1, 1120 560 0.9, 1420 780 1, 1090 1060 1, 1640 1080 1.1, 480 1330 1.2, 1150 1370 1.2, 220 1400 1.1, 1700 460 0.9, 40 1240 1, 900 1430 1.2',
        (x, y, k) => grove(x, y, k, wood),
      ) +
      scatter('330 620 0.9, 1290 700 0.9, 880 500 0.8, 420 1180 1, 1000 1260 1, 1560 900 1', (x, y, k) =>
        tent(pic, x, y, k),
      ) +
      scatter(
        '290 700 1, 720 880 1.1, 1100 660 0.9, 380 1010 1, 820 1330 1.2, 1420 900 1, 1180 1240 1.1, 1560 1200 1.1, 60 690 0.9, 700 620 0.9',
        (x, y, k) => blossom(x, y, k, '#e59a4c'),
      ) +
      flowers('beaconsA', 520, 1180, 70, 9, 1.3) +
      flowers('beaconsB', 1380, 1000, 70, 9, 1.3) +
      scatter('-70 90 320, 520 70 340, 1180 90 360, -80 1510 340, 700 1520 360, 1350 1500 340', (x, y, w) =>
        cloud(x, y, w, mood.mist, 0.85),
      ),
  );
}

/** A tower with a fire basket, for a city that can be tapped. */
function tower(pic: Pic, x: number, y: number, k: number, isLit: boolean): string {
  const stone = pic.lin({ 0: light(STONE, 0.35), 0.5: STONE, 1: dark(STONE, 0.28) });
  // The foot is at 0, 0 and the rim of the basket at -120. For a lit tower the glow must come
  // first, behind the stone, and the flame last, above the basket.
  return group(
    (isLit ? dot(0, -128, 52, pic.rad({ 0: ['#ffd98a', 0.9], 1: ['#ffb14a', 0] })) : '') +
      ink('M-30,0L-22,-88H22L30,0Z', stone, BUILDING_INK) +
      line(
        'M-24,-24H25M-25,-48H23M-22,-70H21M-4,-24V-48M10,-48V-70M-12,-70V-88M-14,0V-24M12,0V-24',
        dark(STONE, 0.4),
        1.8,
        0.5,
      ) +
      ink(plate(-31, -104, 62, 18, 3), stone, BUILDING_INK) +
      [-31, -11, 9].map((left) => ink(`M${left},-104v-12h14v12Z`, light(STONE, 0.2), 2.4)).join('') +
      ink('M-8,-40h16v20h-16Z', '#5a3340', 2.2) +
      ink('M-16,-120H16L10,-106H-10Z', '#7a4a3c', 2.4) +
      (isLit ? flame(0, -120, 0.9) : ''),
    `translate(${x} ${y}) scale(${k})`,
  );
}

/** Battlements in front of a city. */
const curtain = (pic: Pic, w: number, h: number): string => {
  const stone = pic.lin({ 0: light(STONE, 0.3), 0.4: STONE, 1: dark(STONE, 0.3) });
  // One battlement for about every 22 units: 150 gives 7, 196 gives 9 and 214 gives 10, and w /
  // count then spaces them evenly.
  const count = Math.round(w / 22);
  return (
    times(count, (i) => ink(`M${n(X - w / 2 + (i * w) / count)},${FOOT - h}v-11h12v11Z`, light(STONE, 0.2), 2.2)) +
    ink(plate(X - w / 2, FOOT - h, w, h, 4), stone, BUILDING_INK) +
    line(`M${X - w / 2 + 6},${FOOT - h * 0.5}H${X + w / 2 - 6}`, dark(STONE, 0.4), 1.8, 0.5) +
    ink(
      `M${X - 20},${FOOT}V${FOOT - h + 16}Q${X},${FOOT - h - 6} ${X + 20},${FOOT - h + 16}V${FOOT}Z`,
      '#5a3340',
      2.6,
    ) +
    flat(`M${X - 12},${FOOT}L${X - 5},${FOOT - h + 16}H${X + 5}L${X + 12},${FOOT}Z`, '#ffd98a', 0.45)
  );
};

/** "beaconCity2_1": an outpost, a fort or a capital; with 1 its fire burns for the player. */
export function beaconCity(name: string): string {
  // "beaconCity2_1" gives size 2 and lit 1. A name without such a pair counts as 1 and 0, an
  // outpost with no fire, and a second digit other than 1 is unlit too.
  const [, size = '1', lit = '0'] = /(\d)_(\d)/.exec(name) ?? [];
  const pic = new Pic();
  const isLit = lit === '1';
  const [cloth, tiles] = isLit ? [C.azure2, '#3f86a8'] : [C.red2, '#a5584a'];
  // These are functions so that only the chosen design is drawn. Each goes from back to front and
  // ends with the curtain, which hides the feet of what stands behind it. A size other than 1 to 3
  // falls back to 1.
  const designs: Record<string, () => string> = {
    1: () =>
      shadow(pic, 150) +
      flag(pic, 52, 92, 92, cloth) +
      tower(pic, X + 14, FOOT - 12, 1.04, isLit) +
      curtain(pic, 150, 34),
    2: () =>
      shadow(pic, 196) +
      tower(pic, 42, FOOT - 14, 0.86, isLit) +
      flag(pic, 204, 70, 100, cloth, -1) +
      wall(pic, X + 14, 96, 108, 52) +
      roof(pic, X + 14, 92, 146, 40, tiles) +
      curtain(pic, 196, 50),
    3: () =>
      shadow(pic, 214) +
      tower(pic, 34, FOOT - 14, 0.94, isLit) +
      tower(pic, 206, FOOT - 14, 0.94, isLit) +
      wall(pic, X, 104, 124, 46) +
      roof(pic, X, 100, 162, 40, tiles) +
      wall(pic, X, 46, 68, 22, C.red3, 2) +
      roof(pic, X, 42, 104, 32, tiles) +
      curtain(pic, 214, 52),
  };
  // The capital's roof rises above the usual box.
  return pic.end(260, 220, (designs[size] ?? designs[1]!)(), size === '3' ? '-16 -14 272 230' : '-10 0 260 220');
}
