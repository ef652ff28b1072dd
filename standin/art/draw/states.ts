/** The land of the city war: an isle of thirteen states, whose borders fit together. */
import { blossom, grove, pagoda, quarter, sunPatch } from './countryside.ts';
import { cloud, MOODS } from './land.ts';
import { C, chance, clipped, dark, flat, group, light, line, mix, oval, Pic, rect, scatter } from './paint.ts';

type Point = readonly [x: number, y: number];

export const WAR_LAND = { width: 1600, height: 1280 } as const;

/** States from the west to the east, in three rows. */
const ROWS = [4, 5, 4];
/**
 * Row r lies between lines r and r + 1, so there must be one line more than there are rows.
 */
const LINES = [236, 470, 714, 950];
const [WEST, EAST] = [90, 1510];
/** How far corners and borders stray from the grid. */
const [CORNER, BORDER] = [26, 9];
/**
 * A border of five pieces has four inner points that may stray, and two ends that stay on the
 * corners.
 */
const PIECES = 5;
/**
 * Room around each outline within its box. The border line that warState draws lies half outside
 * the shape, and without this margin the picture's edge would cut it.
 */
const EDGE = 6;

/**
 * Turns a chance between 0 and 1 into a shift between -by and by: 0.75 with 26 gives 13. The fit
 * of the states rests on the same name and feature giving the same chance each time.
 */
const stray = (name: string, feature: string, by: number): number => (chance(name, feature) * 2 - 1) * by;
/**
 * Four states split the width at 90, 445, 800, 1155 and 1510; five at 90, 374, 658, 942, 1226 and
 * 1510. Rounding keeps these whole, so they can be compared exactly and used in names.
 */
const splits = (count: number): number[] =>
  Array.from({ length: count + 1 }, (_, i) => Math.round(WEST + ((EAST - WEST) * i) / count));

/**
 * The name comes from the place on the grid before it strays, so each state that touches this
 * corner gets the very same point.
 */
const corner = (x: number, row: number): Point => {
  const name = `${x}/${row}`;
  return [x + stray(name, 'x', CORNER), LINES[row]! + stray(name, 'y', CORNER)];
};
/** The points of a border without the last one. Both neighbours draw the same border, from either end. */
function border(from: Point, to: Point): Point[] {
  // Puts the western end first, or the upper one when both have the same x. The name of the border
  // and the side of its bends then don't depend on which neighbour asks.
  const isTurned = from[0] > to[0] || (from[0] === to[0] && from[1] > to[1]);
  const [[ax, ay], [bx, by]] = isTurned ? [to, from] : [from, to];
  const length = Math.hypot(bx - ax, by - ay);
  const points = Array.from({ length: PIECES + 1 }, (_, i): Point => {
    // The first and last points get no shift, so borders meet exactly at their corners. Dividing
    // by the length here makes the shift below at most 9, however long the border is.
    const off = i % PIECES ? stray(`${ax},${ay}-${bx},${by}`, `bend${i}`, BORDER) / length : 0;
    return [ax + ((bx - ax) * i) / PIECES - (by - ay) * off, ay + ((by - ay) * i) / PIECES + (bx - ax) * off];
  });
  // Turned back to the direction asked for. The last point is left out because the next border of
  // the outline begins with it.
  return (isTurned ? points.reverse() : points).slice(0, -1);
}

/**
 * Goes along the upper line from left to right and back along the lower one. Corners of the rows
 * above and below that fall between the two ends are taken in too, otherwise the neighbours'
 * borders wouldn't match. The first state, from 90 to 445, gets 374 on its lower line from the row
 * of five. Beyond the outer rows a count of 1 stands in and adds no corner.
 */
function outlineOf(row: number, left: number, right: number): Point[] {
  const along = (line: number): Point[] => {
    const beside = [...splits(ROWS[line - 1] ?? 1), ...splits(ROWS[line] ?? 1)];
    const between = [...new Set(beside)].filter((x) => x > left && x < right);
    return [left, ...between.sort((a, b) => a - b), right].map((x) => corner(x, line));
  };
  const corners = [...along(row), ...along(row + 1).reverse()];
  return corners.flatMap((from, i) => border(from, corners[(i + 1) % corners.length]!));
}

/** The states: the box of each on the map, and its outline within that box. */
export const states = ROWS.flatMap((count, row) =>
  splits(count)
    .slice(1)
    .map((right, i) => outlineOf(row, splits(count)[i]!, right)),
).map((outline, i) => {
  const [xs, ys] = [outline.map(([x]) => x), outline.map(([, y]) => y)];
  // Rounding outwards keeps the box in whole numbers and the outline inside it. Adding x and y to
  // a point of the outline leads back to the map, as neighboursOf and warSea do.
  const [x, y] = [Math.floor(Math.min(...xs)) - EDGE, Math.floor(Math.min(...ys)) - EDGE];
  const [w, h] = [Math.ceil(Math.max(...xs)) + EDGE - x, Math.ceil(Math.max(...ys)) + EDGE - y];
  return { id: i + 1, x, y, w, h, outline: outline.map(([px, py]): Point => [px - x, py - y]) };
});

/** States that share a border. */
export const neighboursOf = (id: number): number[] => {
  // Ids count from 1. The id must belong to a state, as the result is used without a check.
  const own = states[id - 1]!;
  const points = (it: typeof own) => it.outline.map(([x, y]) => `${Math.round(x + it.x)}/${Math.round(y + it.y)}`);
  const mine = new Set(points(own));
  // One common point is only a corner where states touch; a common border has at least six.
  // Rounded map coordinates are compared, so tiny differences from moving points into their boxes
  // don't matter.
  return states
    .filter((it) => it !== own && points(it).filter((point) => mine.has(point)).length > 1)
    .map((it) => it.id);
};

const TONES = ['#8fce9f', '#a9d58c', '#7fc6ae', '#c2d98f', '#93cfbf'] as const;
const HELD = '#f3d489';

/** A state of the land; in gold when the player's guild holds it. */
export function warState(id: number, isHeld: boolean): string {
  const { w, h, outline } = states[id - 1] ?? states[0]!;
  const pic = new Pic();
  const name = `state${id}`;
  // Steps of two through five tones give neighbouring ids different ones: ids 1 to 5 take the
  // places 2, 4, 1, 3 and 0.
  const tone = isHeld ? HELD : TONES[(id * 2) % TONES.length]!;
  const shape = `M${outline.map(([x, y]) => `${x.toFixed(1)},${y.toFixed(1)}`).join('L')}Z`;
  const wood = mix(dark(tone, 0.35), '#2f8272', 0.45);
  const living =
    id % 3 === 0
      ? pagoda(pic, w * 0.74, h * 0.4, 0.8, isHeld ? C.red2 : C.azure2)
      : quarter(pic, w * 0.3, h * 0.34, 0.8, tone, 4);
  const inside =
    rect(0, 0, w, h, pic.lin({ 0: light(tone, 0.28), 1: mix(tone, dark(tone, 0.3), 0.45) })) +
    sunPatch(pic, w * 0.45, h * 0.4, w * 0.34, h * 0.24, 0.45) +
    grove(w * (0.16 + 0.1 * chance(name, 'a')), h * 0.76, 0.8, wood) +
    grove(w * 0.82, h * (0.66 + 0.12 * chance(name, 'b')), 0.9, wood) +
    grove(w * 0.62, h * 0.2, 0.6, wood) +
    blossom(w * 0.36, h * 0.84, 0.7, isHeld ? '#e8794a' : '#f2a9b4') +
    living;
  // Only the scenery is clipped to the shape. The two border lines come after it and unclipped, so
  // they keep their full width and hide the cut edge.
  const body =
    clipped(inside, pic.clip(`<path d="${shape}"/>`)) +
    line(shape, isHeld ? C.gold3 : '#fffbe9', 5, 0.95) +
    line(shape, isHeld ? C.gold1 : dark(tone, 0.45), 1.8, 0.8);
  return pic.end(w, h, body);
}

const wave = (x: number, y: number, k: number): string =>
  group(
    line('M0,0C10,-12 26,-12 34,0M30,0C40,-10 54,-10 62,0', '#ffffff', 3, 0.34),
    `translate(${x} ${y}) scale(${k})`,
  );

/** The sea around the land, with the shadow of the coast. */
export function warSea(): string {
  const { width, height } = WAR_LAND;
  const pic = new Pic();
  // Joins the outlines into a single path in map coordinates. The half transparent shadow is thus
  // filled in one go, and doesn't add up where neighbours meet.
  const coast = states
    .map(
      ({ x, y, outline }) =>
        `M${outline.map(([px, py]) => `${(x + px).toFixed(0)},${(y + py).toFixed(0)}`).join('L')}Z`,
    )
    .join('');
  return pic.end(
    width,
    height,
    rect(0, 0, width, height, pic.lin({ 0: '#8fd0d6', 0.5: '#4a9db4', 1: '#25708f' })) +
      oval(width / 2, height / 2, 840, 470, '#c9efe4', 0.28) +
      scatter(
        '30 190 1, 420 150 0.9, 760 190 1.1, 1180 140 1, 1500 190 0.9, 20 560 0.9, 1530 600 1, 40 1020 1.1, 300 1060 1, 640 1080 1.1, 980 1050 1, 1260 1090 1.1, 1480 1040 0.9, 160 1190 1.2, 820 1200 1.2, 1380 1210 1.1',
        wave,
      ) +
      group(flat(coast, '#123f57', 0.45) + line(coast, '#123f57', 22, 0.25), 'translate(6 20)') +
      line(coast, '#eaf8ee', 16, 0.5) +
      scatter('-60 120 260, 640 110 240, 1300 130 280, -80 1130 260, 560 1150 240, 1240 1150 300', (x, y, w) =>
        cloud(x, y, w, MOODS.day.mist, 0.8),
      ),
  );
}
