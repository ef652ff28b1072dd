/** A state from above, with the roads between its cities. The game places the cities on it. */
import { getPosArr, HALF_CITY } from '../../../src/game/guild/citywar/positions.ts';
import { blossom, flowers, grove, type Leg, pond, road, sunPatch, tufts } from './countryside.ts';
import { cloud, MOODS, peaks } from './land.ts';
import { dark, flat, group, light, mix, oval, Pic, rect, scatter } from './paint.ts';

export const STATE_LAND = { width: 1200, height: 1280 } as const;

/** By the level of a state, which of its cities a road joins. */
const ROADS: Readonly<Record<number, readonly (readonly [from: number, to: number])[]>> = {
  1: [
    [0, 2],
    [1, 2],
    [0, 3],
    [1, 4],
    [2, 3],
    [2, 4],
    [3, 6],
    [4, 6],
    [5, 6],
  ],
  2: [
    [0, 1],
    [0, 2],
    [1, 3],
    [2, 3],
    [3, 4],
    [3, 5],
    [3, 7],
    [4, 6],
    [6, 7],
  ],
  3: [
    [0, 2],
    [1, 2],
    [0, 3],
    [1, 4],
    [2, 3],
    [2, 4],
    [3, 5],
    [4, 6],
    [5, 8],
    [6, 8],
    [7, 8],
  ],
};
/**
 * A level without an entry gets an empty list, so its land is simply drawn without roads.
 */
export const roadsOf = (lv: number): readonly (readonly [from: number, to: number])[] => ROADS[lv] ?? [];

/** Where a city's walls stand below its button's corner. */
const FOOT = 150;
/**
 * Turns a city's number into the point on the ground where it stands. Roads and courts both ask
 * here, which keeps the road ends under the courts. A city without a position is taken to be at
 * 0,0 before the shift.
 */
const spot = (lv: number, city: number): readonly [number, number] => {
  const [x, y] = getPosArr(lv)[city] ?? [0, 0];
  return [x + HALF_CITY, y + FOOT];
};

/**
 * Bends a road by moving its middle 26 sideways, at right angles to the straight line. The sum of
 * the two city numbers picks the side: 0 and 2 give -26, 1 and 2 give 26. From 0,0 to 100,0 a bend
 * of 26 puts the middle at 50,26. The two cities must stand apart, since a length of 0 would make
 * the middle NaN.
 */
function way(lv: number, [from, to]: readonly [number, number]): Leg[] {
  const [[ax, ay], [bx, by]] = [spot(lv, from), spot(lv, to)];
  const bend = (from + to) % 2 ? 26 : -26;
  const length = Math.hypot(bx - ax, by - ay);
  const middle = [(ax + bx) / 2 - ((by - ay) / length) * bend, (ay + by) / 2 + ((bx - ax) / length) * bend] as const;
  return [
    [ax, ay, 13],
    [middle[0], middle[1], 11],
    [bx, by, 13],
  ];
}

export function stateLand(lv: number): string {
  const { width, height } = STATE_LAND;
  const pic = new Pic();
  // Levels count from 1, the list from 0; a level outside 1 to 3 falls back to spring.
  const mood = [MOODS.spring, MOODS.day, MOODS.dusk][lv - 1] ?? MOODS.spring;
  const [pale, middle] = mood.ground;
  const grass = mix(pale, middle, 0.45);
  const wood = mix(mood.near, grass, 0.2);
  const [sand, edge] = ['#fbeec8', mix('#c9a96a', grass, 0.35)];
  // Kept in a list because the body draws it twice: first each road in the edge colour, then each
  // in sand. Where roads meet, no edge then runs across the sand of another.
  const ways = roadsOf(lv).map((it) => way(lv, it));
  // One court for each position, painted after the roads so that it covers their ends. The sand is
  // smaller and sits 2 higher than the edge below it, so the rim shows 7 at the front but only 3
  // at the back.
  const courts = getPosArr(lv).map((_, i) => {
    const [x, y] = spot(lv, i);
    return oval(x, y, 96, 38, edge, 0.8) + oval(x, y - 2, 88, 33, sand, 0.95);
  });
  const body =
    rect(0, 0, width, height, pic.lin({ 0: light(grass, 0.18), 1: mix(grass, dark(grass, 0.3), 0.5) })) +
    scatter('60 250 1, 470 236 0.9, 900 252 1.1', (x, y, k) =>
      group(
        peaks(pic, `land${lv}${x}`, 260, 0, 90, 150, 110, mix(mood.mid, middle, 0.35), light(grass, 0.14)),
        `translate(${x - 100} ${y}) scale(${k})`,
      ),
    ) +
    sunPatch(pic, 300, 560, 260, 120, 0.35) +
    sunPatch(pic, 860, 700, 260, 130, 0.35) +
    tufts(`land${lv}`, 20, 300, width - 40, 900, 150, dark(grass, 0.3), 1.4) +
    ways.map((it) => flat(road(it, 5), edge, 0.8)).join('') +
    ways.map((it) => flat(road(it, 0), sand)).join('') +
    courts.join('') +
    pond(pic, lv === 2 ? 980 : 600, lv === 2 ? 790 : 640, 0.9) +
    scatter(
      '60 470 1, 380 420 0.8, 700 420 0.8, 1140 560 1.1, 40 640 0.8, 330 760 0.8, 980 960 1.2, 440 1000 1, 80 1060 1.2, 760 1060 1.2, 1120 1120 1.3, 300 1180 1.3',
      (x, y, k) => grove(x, y, k, wood),
    ) +
    scatter('520 470 0.8, 200 1000 1, 900 470 0.8, 640 980 1', (x, y, k) => blossom(x, y, k)) +
    flowers(`land${lv}a`, 560, 900, 60, 9, 1.3) +
    flowers(`land${lv}b`, 1060, 760, 50, 8, 1.2) +
    scatter('-70 130 300, 460 110 300, 900 140 320, -90 1230 300, 700 1240 340', (x, y, w) =>
      cloud(x, y, w, mood.mist, 0.9),
    );
  return pic.end(width, height, body);
}
