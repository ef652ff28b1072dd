/** The mountain of a guild: three terraces above the clouds, joined by stairs. Its buildings are placed by the game. */
import { blossom, grove, palace, pond, road, steps, stoneLamp } from './countryside.ts';
import { cloud, MOODS, mistBand, peaks, pine, sky } from './land.ts';
import { dark, flat, light, mix, n, Pic, rect, scatter } from './paint.ts';

/** A ledge of the mountain: its edge hangs over the rock below it. */
function ledge(pic: Pic, y: number, depth: number, grass: string, rock: string): string {
  // The wave runs from -20 to 740, beyond both sides of the 720 wide picture, so that its ends
  // never show.
  const rim = `M-20,${y}C120,${y - 22} 250,${y + 12} 360,${y - 6}S620,${y - 24} 740,${y + 4}`;
  const face = `${rim}V${y + depth}H-20Z`;
  // The rock is painted over the grass, from about 34 above the ledge's straight lower edge to
  // some 22 below it, and so hides that edge.
  return (
    flat(face, pic.lin({ 0: light(grass, 0.24), 0.4: grass, 1: dark(grass, 0.12) })) +
    flat(
      `M-20,${y + depth - 34}C140,${y + depth - 12} 300,${y + depth - 44} 430,${y + depth - 22}S660,${y + depth - 30} 740,${y + depth - 20}V${y + depth + 22}C600,${n(y + depth + 6)} 420,${y + depth + 30} 280,${y + depth + 8}S60,${y + depth + 22} -20,${y + depth + 10}Z`,
      pic.lin({ 0: light(rock, 0.2), 1: dark(rock, 0.2) }),
    )
  );
}

/** How far the ground goes on above and below a phone of usual height. */
const BEYOND = 140;

export function guildGround(): string {
  const pic = new Pic();
  const mood = MOODS.day;
  const [pale, middle, deep] = mood.ground;
  const rock = mix(mood.mid, '#8a9a90', 0.45);
  // The plain strip on top carries the sky's first colour up to -140 and overlaps the sky by one
  // unit against a seam. Ledges go from the highest to the lowest, each rim covering the rock
  // above it; the last is 620 deep, so its lower edge falls outside the picture. The road lies on
  // all three, with the stairs over it where the ledges meet, and its third numbers grow from 16
  // to 70 as it nears the viewer.
  const body =
    rect(0, -BEYOND, 720, BEYOND + 1, mood.sky[0]) +
    sky(pic, mood, 720, 700, 560, 190, 54) +
    peaks(pic, 'guild far', 720, 430, 120, 250, 190, mood.far, mood.mist) +
    mistBand(pic, 300, 150, 720, mood.mist) +
    palace(pic, 150, 268, 0.8) +
    ledge(pic, 360, 220, mix(pale, middle, 0.4), rock) +
    ledge(pic, 610, 230, middle, rock) +
    ledge(pic, 850, 620, mix(middle, deep, 0.45), rock) +
    flat(
      road(
        [
          [360, 420, 16],
          [350, 540, 20],
          [366, 660, 24],
          [352, 800, 28],
          [372, 930, 32],
          [350, 1100, 42],
          [360, 1320, 58],
          [348, 1460, 70],
        ],
        0,
      ),
      '#f3e7c2',
      0.9,
    ) +
    steps(352, 566, 46, 5) +
    steps(356, 808, 58, 5) +
    scatter(
      '40 470 0.7, 690 480 0.7, 30 730 0.9, 700 760 0.9, 236 640 0.6, 486 650 0.6, 60 1010 1.1, 690 1180 1.2, 230 1190 1',
      (x, y, k) => grove(x, y, k, mix(mood.near, deep, 0.3)),
    ) +
    blossom(258, 456, 0.9) +
    blossom(470, 900, 1.1) +
    blossom(86, 1150, 1.2) +
    pond(pic, 610, 1090, 0.62) +
    stoneLamp(pic, 292, 1010, 0.8) +
    stoneLamp(pic, 428, 1010, 0.8) +
    pine(pic, 20, 1270, 1, mood.near) +
    grove(620, 1370, 1.3, mix(mood.near, deep, 0.3)) +
    blossom(200, 1390, 1.4) +
    scatter('-90 350 300, 520 336 320, -80 596 210, 620 600 200, 600 846 220, -100 852 240', (x, y, w) =>
      cloud(x, y, w, mood.mist, 0.8),
    );
  // The view starts at y -140 and is 1560 high. Points drawn for a phone of 1280 keep their
  // coordinates, with 140 units to spare at either end.
  return pic.end(720, 1280 + 2 * BEYOND, body, `0 ${-BEYOND} 720 ${1280 + 2 * BEYOND}`);
}
