/** The treasure dungeon: a heavenly palace above the clouds, and the terrace in front of it that players explore. */
import { cloud, mistBand, peaks, sky } from './land.ts';
import { C, dark, flat, inTurn, light, line, mix, n, numberOf, Pic, plate, rect, times } from './paint.ts';

const [WIDTH, HEIGHT] = [720, 1560];
const X = WIDTH / 2;
/** Where the palace stands: its terrace begins here. */
const FOOT = 600;

/** The palace stands in the morning, evening or night, from layer to layer. */
const HOURS = [
  {
    sky: ['#5f9fc0', '#b9dbe0', '#fdeccb'],
    sun: '#fff6d6',
    mist: '#fbf0da',
    far: '#8bb9c9',
    roof: C.azure3,
    floor: '#2f6a7d',
  },
  {
    sky: ['#43507f', '#c98a86', '#fbd9a0'],
    sun: '#ffe7b0',
    mist: '#f3cda8',
    far: '#97809e',
    roof: '#9a4250',
    floor: '#51486f',
  },
  {
    sky: ['#101f40', '#2b4d78', '#7fa5b8'],
    sun: '#f4f1dc',
    mist: '#86a9bd',
    far: '#3a6185',
    roof: '#2d7a66',
    floor: '#213f5e',
  },
] as const;

/**
 * The storeys are painted from the top one down, because each roof has to cover the foot of the
 * wall above it: the middle ridge lies at 402, while the top wall ends at 410.
 */
function hall(pic: Pic, roof: string): string {
  const wall = pic.lin({ 0: '#fbeed2', 1: '#c99f78' });
  const pillar = pic.lin({ 0: '#c9483c', 1: '#7d2733' });
  const tiles = pic.lin({ 0: light(roof, 0.12), 1: dark(roof, 0.35) });
  /** A storey: its wall with pillars, and the roof above with tips that rise. */
  const storey = (foot: number, r: number, tall: number, high: number): string => {
    const top = foot - tall;
    // One gap for about every 34 of half width: r 92 gives a count of 3 and so four pillars. The
    // last one starts at X + r - 12, which puts its right side flush with the wall.
    const count = Math.round(r / 34);
    const eaves = `M${X - r - 58},${top - 12}C${X - r},${top - 6} ${X - r + 30},${top - high * 0.4} ${X - r * 0.62},${top - high}H${X + r * 0.62}C${X + r - 30},${top - high * 0.4} ${X + r},${top - 6} ${X + r + 58},${top - 12}L${X + r + 14},${top + 12}H${X - r - 14}Z`;
    return (
      rect(X - r, top, 2 * r, tall, wall) +
      times(count + 1, (i) => rect(X - r + (i * (2 * r - 12)) / count, top, 12, tall, pillar)) +
      flat(eaves, tiles) +
      line(
        `M${X - r - 48},${top - 6}C${X - r * 0.4},${top + 8} ${X + r * 0.4},${top + 8} ${X + r + 48},${top - 6}`,
        C.gold1,
        4,
        0.9,
      ) +
      line(`M${X - r * 0.62},${top - high}H${X + r * 0.62}`, C.gold1, 5)
    );
  };
  // The curve peaks at FOOT - 77, above the wall's top at FOOT - 60. The door is therefore painted
  // after the storeys, or the eaves would hide its crown.
  const door = `M${X - 34},${FOOT}V${FOOT - 62}Q${X},${FOOT - 92} ${X + 34},${FOOT - 62}V${FOOT}Z`;
  return (
    storey(FOOT - 190, 92, 46, 60) +
    storey(FOOT - 96, 164, 52, 50) +
    storey(FOOT, 236, 60, 44) +
    flat(door, pic.lin({ 0: '#fff2b8', 1: '#e9a33f' })) +
    line(door, C.gold3, 4)
  );
}

/** The picture's lowest part is plain, for heroes and buttons. */
export function palaceGround(name: string): string {
  const pic = new Pic();
  // palaceFloor picks its hour by the same call, so the ground and the plots match in colour when
  // both get the same name.
  const hour = inTurn(HOURS, numberOf(name));
  const { mist, far, floor } = hour;
  // An hour has fewer layers than the mood given to sky(), so mid and near repeat the far tone and
  // ground repeats the floor.
  const mood = { ...hour, mid: far, near: far, ground: [floor, floor, floor] as const };
  const terrace = pic.lin({ 0: light(floor, 0.42), 0.12: light(floor, 0.2), 0.6: floor, 1: dark(floor, 0.45) });
  // The shaft runs from y 630 to 1190. Cap and base overlap its ends by 6 and 4, so they have to
  // come after it.
  const column = (x: number): string =>
    rect(x - 17, FOOT + 30, 34, 560, pic.lin({ 0: '#c9483c', 1: dark('#7d2733', 0.3) })) +
    rect(x - 24, FOOT + 20, 48, 16, C.gold2) +
    rect(x - 24, FOOT + 586, 48, 20, C.gold3) +
    times(6, (i) =>
      line(
        `M${x - 17},${FOOT + 80 + i * 88}Q${x},${FOOT + 100 + i * 88} ${x + 17},${FOOT + 70 + i * 88}`,
        C.gold1,
        5,
        0.75,
      ),
    );
  // Later parts cover earlier ones, from the sky forward to the columns. The sky reaches 40 below
  // FOOT, so no gap can show where the terrace begins.
  return pic.end(
    WIDTH,
    HEIGHT,
    sky(pic, mood, WIDTH, FOOT + 40, X, 250, 130) +
      cloud(-30, 130, 250, mist, 0.7) +
      cloud(470, 70, 260, mist, 0.75) +
      peaks(pic, 'palace', WIDTH, FOOT - 20, 120, 300, 170, far, mist) +
      cloud(-60, 400, 300, mist, 0.85) +
      cloud(500, 380, 290, mist, 0.85) +
      mistBand(pic, FOOT - 130, 150, WIDTH, mist, 0.8) +
      hall(pic, hour.roof) +
      rect(0, FOOT, WIDTH, HEIGHT - FOOT, terrace) +
      rect(0, FOOT, WIDTH, 7, light(floor, 0.65)) +
      column(34) +
      column(WIDTH - 34),
  );
}

const TILE = 112;

/** The terrace with its five times five plots. */
export function palaceFloor(name: string): string {
  const pic = new Pic();
  const { floor } = inTurn(HOURS, numberOf(name));
  const size = 5 * TILE;
  const stone = [mix(floor, '#17334b', 0.45), mix(floor, '#17334b', 0.25)];
  // With five plots in a row, i % 2 gives a chequered floor: plot 4 ends the first row in stone 0
  // and plot 5 starts the next in stone 1. An even number of columns would give stripes.
  const tile = (i: number): string => {
    const [x, y] = [(i % 5) * TILE, Math.floor(i / 5) * TILE];
    const shape = plate(x + 3, y + 3, TILE - 6, TILE - 6, 12);
    return (
      flat(shape, stone[i % 2]!) + line(`M${n(x + 14)},${n(y + 6)}H${n(x + TILE - 14)}`, light(floor, 0.5), 2.5, 0.55)
    );
  };
  // This dark plate lies under the plots and shows through the gaps of 6 between them as joints.
  const edge = plate(0, 0, size, size, 16);
  return pic.end(
    size,
    size,
    flat(edge, dark(floor, 0.55)) + times(25, tile) + line(plate(2, 2, size - 4, size - 4, 15), C.gold2, 3, 0.9),
  );
}

/** Light on the plots of a zone whose guard is beaten. */
export function litFloor(width: number, height: number): string {
  const pic = new Pic();
  // The inset of 3 matches that of a plot, so a picture of 224 by 112 lights exactly the outer
  // bounds of two neighbours. The glow is half transparent and lets the stone show.
  const shape = plate(3, 3, width - 6, height - 6, 13);
  const glow = pic.lin({ 0: ['#ffeeb8', 0.5], 1: ['#f2c46a', 0.28] });
  return pic.end(width, height, flat(shape, glow) + line(shape, C.gold1, 2.5, 0.85));
}
