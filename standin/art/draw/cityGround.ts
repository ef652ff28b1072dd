/** Ground of the city. Above the first terrace it is clear: sky and peaks lie behind. */
import {
  BRIDGE,
  COURTS,
  EAST,
  FLOWERS,
  LAMPS,
  LANES,
  LILIES,
  ROADS,
  STEPS,
  STREAM,
  SUN_PATCHES,
  TERRACES,
  type Terrace,
  WEST,
} from './cityMap.ts';
import {
  blossom,
  bridge,
  curve,
  flowers,
  grove,
  type Leg,
  lilies,
  pagoda,
  palace,
  pond,
  quarter,
  road,
  steps,
  stoneLamp,
  stream,
  sunPatch,
  tufts,
} from './countryside.ts';
import { chance, dark, flat, group, light, line, n, oval, ovalLine, Pic, scatter, times } from './paint.ts';

const HEIGHT = 1560;
const TOP = -140;
const SHADE = '#2f7a66';
const RIM = '#cbb78a';
const JOINT = '#d9c49b';

/** The upper edge of a terrace from west to east. */
function crest(y: number): string {
  const every = 180;
  const points = Array.from({ length: Math.ceil((EAST - WEST) / every) + 1 }, (_, i) => {
    const rise = (chance(`crest${y}/${i}`, 'rise') - 0.5) * (y / 26);
    return [WEST + i * every, y + rise] as const;
  });
  return `M${WEST},${n(points[0]![1])}${curve(points)}`;
}

const sheet = (y: number, foot: number): string => `${crest(y)}V${foot}H${WEST}Z`;

/** A sheet of cut paper; the next one covers its foot. */
function terrace(pic: Pic, { y, tone, deep }: Terrace): string {
  const edge = crest(y);
  return (
    flat(sheet(y, y + 290), pic.lin({ 0: light(tone, 0.34), 0.16: tone, 0.86: deep, 1: deep })) +
    group(line(edge, dark(tone, 0.3), 4, 0.22), 'translate(0 4)') +
    line(edge, '#fffbe0', 3.5, 0.6) +
    tufts(`terrace${y}`, WEST, y + 30, EAST - WEST, 160, 64, light(tone, 0.5), 0.3 + y / 1800)
  );
}
/** The shade that a terrace throws on the one behind it. */
const shadeOf = (pic: Pic, { y }: Terrace): string =>
  group(
    flat(sheet(y, y + 106), pic.lin({ 0: ['#1f6a62', 0], 0.13: ['#1f6a62', 0.18], 0.32: ['#1f6a62', 0] })),
    'translate(0 -16)',
  );

/** Draws once for each group of numbers in a list. The first is x. */
type Strew = (places: string | undefined, draw: (...numbers: number[]) => string) => string;

function growth(pic: Pic, strew: Strew, { tone, wood, houses, pagodas, woods, peaches, ponds }: Terrace): string {
  return (
    strew(houses, (x, y, k, many) => quarter(pic, x!, y!, k!, tone, many)) +
    strew(pagodas, (x, y, k) => pagoda(pic, x!, y!, k!, tone)) +
    strew(ponds, (x, y, k) => pond(pic, x!, y!, k!)) +
    strew(woods, (x, y, k) => grove(x!, y!, k!, wood)) +
    strew(peaches, (x, y, k) => blossom(x!, y!, k!, x! % 4 ? '#f2a9b4' : '#f6c0c4'))
  );
}

/** Paved ground in front of a door. */
const court = (x: number, y: number, reach: number, stone: string): string =>
  oval(x, y + 5, reach + 5, reach * 0.21 + 5, SHADE, 0.3) +
  oval(x, y + 3, reach, reach * 0.21, RIM) +
  oval(x, y, reach, reach * 0.21, stone) +
  ovalLine(x, y, reach * 0.88, reach * 0.16, JOINT, 2, 0.8);

/** Round square in front of the palace, with a lotus of inlaid stone. */
function square(stone: string): string {
  const turned = (count: number, draw: (turn: number) => string) => times(count, (i) => draw((i * 360) / count));
  const petal = 'M0,-26C-22,-50 -20,-84 0,-104C20,-84 22,-50 0,-26Z';
  const inlay =
    turned(8, (a) => group(flat(petal, '#e6cf98', 0.55), `rotate(${a})`)) +
    turned(8, (a) => group(flat(petal, '#fffaf0', 0.9), `rotate(${a + 22.5}) scale(0.8)`)) +
    turned(24, (a) => group(line('M0,-142V-186', JOINT, 2.4, 0.8), `rotate(${a})`));
  return (
    oval(440, 560, 216, 74, SHADE, 0.3) +
    oval(440, 555, 209, 70, '#b59d6c') +
    oval(440, 551, 208, 69, RIM) +
    oval(440, 546, 206, 66, stone) +
    ovalLine(440, 544, 190, 58, JOINT, 3, 0.9) +
    group(inlay, 'translate(440 544) scale(1 0.3)') +
    ovalLine(440, 544, 140, 42, JOINT, 2.4, 0.9) +
    ovalLine(440, 544, 112, 34, '#e9b44f', 2, 0.55) +
    oval(440, 544, 22, 6.6, '#e9b44f', 0.5)
  );
}

/** Things whose middle lies this far beside the picture are still drawn, because they may reach into it. */
const MARGIN = 240;

/** A stretch of the land, by its left edge and its width. */
export function cityGround(left: number, width: number): string {
  const pic = new Pic();
  const stone = pic.lin({ 0: '#fdf5dc', 1: '#ecdcb4' });
  const paving = pic.lin({ 0: '#f6ecd0', 1: '#e2d3a8' });
  const narrower = (way: readonly Leg[]): Leg[] => way.map(([x, y, w]) => [x, y, w * 0.45]);
  const isNear = (x: number) => x > left - MARGIN && x < left + width + MARGIN;
  const each = (ways: readonly (readonly Leg[])[], draw: (way: readonly Leg[]) => string) =>
    ways
      .filter((way) => way.some(([x]) => isNear(x)))
      .map(draw)
      .join('');
  const strew: Strew = (places, draw) =>
    places ? scatter(places, (...numbers) => (isNear(numbers[0]!) ? draw(...numbers) : '')) : '';
  return pic.end(
    width,
    HEIGHT,
    // Behind the first terrace there is only sky.
    TERRACES.map((it, i) => (i > 0 ? shadeOf(pic, it) : '') + terrace(pic, it)).join('') +
      strew(SUN_PATCHES, (x, y, rx, ry, opacity) => sunPatch(pic, x!, y!, rx!, ry!, opacity)) +
      each([...ROADS, ...LANES], (way) => flat(road(way, 4), SHADE, 0.28)) +
      stream(pic, STREAM) +
      strew(LILIES, (x, y) => lilies(x!, y!)) +
      each(LANES, (way) => flat(road(way, 0), paving)) +
      each(ROADS, (way) => flat(road(way, 0), stone)) +
      each(ROADS, (way) => flat(road(narrower(way), 0), '#fffaf0', 0.5)) +
      strew(STEPS, (x, y, reach, count) => steps(x!, y!, reach!, count!)) +
      (isNear(440) ? bridge(pic, BRIDGE) + square(stone) + palace(pic, 420, 294, 1.34) : '') +
      TERRACES.map((it) => growth(pic, strew, it)).join('') +
      strew(COURTS, (x, y, reach) => court(x!, y!, reach!, paving)) +
      strew(LAMPS, (x, y, k) => stoneLamp(pic, x!, y!, k!)) +
      strew(FLOWERS, (x, y, reach, size) => flowers(`bed${x}`, x!, y!, reach!, 10, size!)),
    `${left} ${TOP} ${width} ${HEIGHT}`,
  );
}
