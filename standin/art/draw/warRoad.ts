/** A stretch of the road along which the cities of a guild stand. Its foot goes on in the head of the next one. */
import { blossom, flowers, grove, type Leg, road, sunPatch, tufts } from './countryside.ts';
import { MOODS } from './land.ts';
import { chance, dark, flat, group, light, line, mix, numberOf, oval, Pic, rect, scatter, times } from './paint.ts';

/**
 * The size is tied to the road below: its legs at y 0 and 250 share x 360 and the third number 19,
 * so that stacked stretches join. A new height needs new legs at the lower edge.
 */
const [WIDTH, HEIGHT] = [720, 250];

/** The road comes in and leaves in the middle, straight down. */
const ROAD: readonly Leg[] = [
  [360, -40, 19],
  [360, 0, 19],
  [336, 62, 18],
  [362, 125, 19],
  [384, 188, 20],
  [360, 250, 19],
  [360, 290, 19],
];
/**
 * Both side roads start close to the middle line of the main road, at x 352 and 380, so that their
 * sand merges with its sand. They end in the open ground on either side, at (190, 160) and (540,
 * 188).
 */
const TO_CITIES: readonly (readonly Leg[])[] = [
  [
    [352, 112, 11],
    [290, 142, 11],
    [190, 160, 12],
  ],
  [
    [380, 168, 11],
    [440, 186, 11],
    [540, 188, 12],
  ],
];

/**
 * Drawn around the middle of its foot, so that `k` shrinks it towards the ground and it still
 * stands at (x, y).
 */
const rock = (x: number, y: number, k: number): string =>
  group(
    oval(4, 1, 40, 7, '#1f4c46', 0.25) +
      flat('M-34,0L-26,-24L-4,-34L20,-22L34,0Z', '#b9c4c0') +
      flat('M-4,-34L20,-22L34,0H8L4,-16Z', '#94a3a6'),
    `translate(${x} ${y}) scale(${k})`,
  );

/** Banners beside the road. */
const banner = (x: number, y: number, tone: string): string =>
  group(
    oval(0, 1, 9, 3, '#1f4c46', 0.3) +
      line('M0,0V-62', '#7a5542', 4) +
      flat('M2,-60C14,-66 22,-54 36,-60V-34C22,-28 14,-40 2,-34Z', tone) +
      flat('M2,-60C14,-66 22,-54 36,-60V-54C22,-48 14,-60 2,-54Z', light(tone, 0.45), 0.8),
    `translate(${x} ${y})`,
  );

/** "warRoad1" runs through green land, "warRoad2" through that of the enemy; 3 and 4 are the bare ground of both. */
export function warRoad(name: string): string {
  const isEnemy = numberOf(name) % 2 === 0;
  const { ground, near } = isEnemy ? MOODS.dusk : MOODS.spring;
  const pic = new Pic();
  const grass = mix(ground[0], ground[1], isEnemy ? 0.35 : 0.62);
  // The bare pieces leave here with the same `grass` as the stretches with a road, so both match
  // side by side. "warRoad4" is even, hence dusk, and above 2, hence plain.
  if (numberOf(name) > 2) return pic.end(WIDTH, HEIGHT, rect(0, 0, WIDTH, HEIGHT, grass));
  const sand = isEnemy ? '#f6dfb4' : '#fbeec8';
  const [edge, shade] = [mix('#c9a96a', grass, 0.35), dark(grass, 0.35)];
  const ways = [ROAD, ...TO_CITIES];
  const tone = isEnemy ? '#c8503e' : '#3f86b4';
  const stones = times(12, (i) => {
    const [x, y] = [330 + chance(`${name}${i}`, 'x') * 60, 8 + i * 20];
    return oval(x, y, 6, 2.4, dark(sand, 0.18), 0.5);
  });
  const woods = scatter('26 62 0.9, 694 74 0.85, 20 214 1, 704 226 0.95, 300 36 0.5, 446 44 0.55', (x, y, k) =>
    grove(x, y, k, mix(near, grass, isEnemy ? 0.2 : 0.12)),
  );
  // Later parts cover earlier ones. The edges of all ways come before the sand of any, or the edge
  // of a side road would cut across the main road.
  const body =
    rect(0, 0, WIDTH, HEIGHT, grass) +
    sunPatch(pic, 180, 130, 170, 60, 0.35) +
    sunPatch(pic, 560, 150, 170, 60, 0.3) +
    tufts(name, 10, 16, WIDTH - 20, HEIGHT - 32, 46, shade, 1.3) +
    ways.map((way) => flat(road(way, 5), edge, 0.8)).join('') +
    ways.map((way) => flat(road(way, 0), sand)).join('') +
    stones +
    flowers(`${name}a`, 96, 230, 40, 7, 1.2) +
    flowers(`${name}b`, 628, 30, 36, 6, 1.2) +
    woods +
    rock(430, 236, 0.5) +
    rock(296, 214, 0.42) +
    blossom(64, 118, 0.8, isEnemy ? '#e8794a' : '#f2a9b4') +
    blossom(666, 158, 0.75, isEnemy ? '#e8794a' : '#f2a9b4') +
    banner(402, 128, tone) +
    banner(312, 170, tone);
  return pic.end(WIDTH, HEIGHT, body);
}
