/** A land seen from above: river, roads, peaks and woods between clouds. Cities are placed on it by the game. */
import { blossom, grove, pond, quarter, road } from './countryside.ts';
import { cloud, moodOf, peaks } from './land.ts';
import { dark, flat, group, light, line, mix, Pic, rect, scatter } from './paint.ts';

/**
 * Each entry is x, y and width. The river widens from 26 to 60 on its way down, and both ends lie
 * outside the 720 by 1280 land, so neither shows.
 */
const RIVER = [
  [760, 180, 26],
  [610, 250, 28],
  [430, 300, 30],
  [350, 430, 32],
  [440, 570, 34],
  [420, 720, 36],
  [250, 830, 40],
  [190, 980, 44],
  [330, 1120, 50],
  [360, 1320, 60],
] as const;
/**
 * The third road starts at (520, 760), a point of the second with the same width, so the two join
 * without a step.
 */
const ROADS = [
  [
    [-20, 340, 9],
    [150, 370, 10],
    [300, 400, 11],
    [520, 430, 11],
    [740, 400, 12],
  ],
  [
    [120, 360, 10],
    [140, 560, 12],
    [260, 700, 13],
    [520, 760, 14],
    [740, 860, 16],
  ],
  [
    [520, 760, 14],
    [560, 960, 16],
    [470, 1130, 18],
    [520, 1300, 22],
  ],
] as const;

export function realmMap(name: string, w = 720, h = 1280): string {
  const pic = new Pic();
  const mood = moodOf(name);
  const [pale, middle, deep] = mood.ground;
  const land = mix(pale, middle, 0.5);
  // Repeats the ground gradient of the body at one height, with middle at 640, so that each range
  // fades into the land at its own foot. At y 960 it is halfway from middle to deep. A change to
  // one needs the same change to the other.
  const landAt = (y: number) => (y < 640 ? mix(light(pale, 0.2), middle, y / 640) : mix(middle, deep, (y - 640) / 640));
  const water = pic.lin({ 0: '#bfe6ea', 1: '#4f9fb8' });
  const ranges = scatter(
    '-10 330 170 0.8, 500 215 230 0.7, -30 770 150 0.75, 560 650 150 0.75, -10 1180 90 0.8',
    (x, y, width, k) =>
      group(
        peaks(pic, `${name}${x}`, width, 0, 90, 190, 110, mix(mood.mid, middle, 0.3), landAt(y)),
        `translate(${x} ${y}) scale(${k})`,
      ),
  );
  const woods = scatter(
    '210 300 0.8, 560 540 0.9, 120 640 0.8, 330 640 0.7, 640 1010 1, 80 1010 1, 440 1010 0.8, 620 330 0.7, 240 1200 1.1, 660 1220 1.2',
    (x, y, k) => grove(x, y, k, mix(mood.near, deep, 0.3)),
  );
  const living =
    quarter(pic, 200, 470, 0.8, land, 4) + quarter(pic, 610, 800, 0.9, land, 4) + quarter(pic, 440, 1210, 1, land, 3);
  // The river crosses the ranges and the roads cross the river, so this order matters; the clouds
  // come last and may cover anything. The whole is drawn in 720 by 1280 units, and w and h only
  // set the size of the result.
  const body =
    rect(0, 0, 720, 1280, pic.lin({ 0: light(pale, 0.2), 0.5: middle, 1: deep })) +
    ranges +
    flat(road(RIVER, 7), dark(middle, 0.3), 0.3) +
    flat(road(RIVER, 0), water) +
    ROADS.map((way) => flat(road(way, 0), '#fdf0cc', 0.85)).join('') +
    woods +
    living +
    pond(pic, 610, 1130, 0.6) +
    blossom(330, 520, 0.9) +
    blossom(540, 1010, 1) +
    line('M0,1H720', '#ffffff', 2, 0.3) +
    scatter('-70 60 300, 470 40 320, -110 560 220, 600 600 240, -80 1090 260, 560 1240 300', (x, y, width) =>
      cloud(x, y, width, mood.mist, 0.85),
    );
  return pic.end(w, h, body, '0 0 720 1280');
}
