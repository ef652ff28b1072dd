/** The infernal trial: a gate of dark stone above a river of fire, and the steps that lead up to it. */
import { cloud, type Mood, mistBand, peaks, sky } from './land.ts';
import { C, chance, dark, dot, flat, light, line, mix, n, oval, Pic, rect, times } from './paint.ts';

const [WIDTH, HEIGHT] = [720, 1560];
const X = 360;
/** Where the gate stands. */
const FOOT = 880;

const DUSK: Mood = {
  sky: ['#2b2350', '#8f4265', '#f4a468'],
  sun: '#ffe3b0',
  far: '#8d5878',
  mid: '#62406c',
  near: '#43305a',
  mist: '#e58f6d',
  ground: ['#7a4a62', '#4b3458', '#251f40'],
};
/**
 * From the pale heart to the red edge; flame reads it backwards because its largest layer is
 * painted first.
 */
const FIRE = ['#fff2b0', '#ffb84d', '#e8572f'] as const;

/** A tongue of fire, by its foot. */
const flame = (x: number, y: number, k: number): string =>
  [1, 0.66, 0.34]
    .map((share, i) => {
      // Offsets shrink with the share but are taken from the same foot, so the three layers stand
      // on one point. At k 0.9 the outer one is 70.2 high and the inner one about 23.9.
      const at = (dx: number, dy: number) => `${n(x + dx * k * share)},${n(y + dy * k * share)}`;
      const shape = `M${at(0, 0)}C${at(-30, -4)} ${at(-26, -36)} ${at(-10, -52)}C${at(-10, -40)} ${at(-2, -40)} ${at(2, -78)}C${at(22, -56)} ${at(34, -10)} ${at(0, 0)}Z`;
      return flat(shape, FIRE[2 - i]!, 0.92);
    })
    .join('');

function gate(pic: Pic): string {
  const stone = pic.lin({ 0: light('#5b4674', 0.12), 0.5: '#46355f', 1: '#2c2347' });
  const roof = pic.lin({ 0: '#a4414a', 1: '#5e2a48' });
  // Takes the middle of the pillar, not its left edge. The base is 8 wider on either side and
  // reaches 4 below FOOT, so it overlaps the ground.
  const pillar = (x: number, w: number, top: number) =>
    rect(x - w / 2, top, w, FOOT - top, stone) + rect(x - w / 2 - 8, FOOT - 26, w + 16, 30, '#2a2144');
  // y is the line of the eave tips, r half the width there, and tall the rise to a ridge half as
  // wide. The lower roof, with r 236, runs from 124 to 596.
  const eaves = (y: number, r: number, tall: number) =>
    flat(
      `M${X - r},${y}C${X - r + 34},${y - 6} ${X - r * 0.6},${y - tall * 0.5} ${X - r * 0.5},${y - tall}H${X + r * 0.5}C${X + r * 0.6},${y - tall * 0.5} ${X + r - 34},${y - 6} ${X + r},${y}L${X + r - 12},${y + 16}H${X - r + 12}Z`,
      roof,
    ) +
    line(
      `M${X - r + 6},${y + 4}C${X - r * 0.5},${y + 12} ${X + r * 0.5},${y + 12} ${X + r - 6},${y + 4}`,
      C.gold1,
      3,
      0.75,
    );
  const glow = pic.rad({ 0: ['#ffe7a0', 0.95], 0.5: ['#ff9a45', 0.75], 1: ['#d8402f', 0.2] });
  // The dark opening and its glow come first, so that the inner pillars cover their side edges by
  // 5 units. The glow reaches 90 below FOOT and falls on the upper steps, which works because the
  // steps are painted before the gate.
  return (
    rect(X - 78, FOOT - 212, 156, 212, '#1d1734') +
    oval(X, FOOT - 60, 76, 150, glow) +
    pillar(X - 168, 30, FOOT - 150) +
    pillar(X + 168, 30, FOOT - 150) +
    pillar(X - 92, 38, FOOT - 226) +
    pillar(X + 92, 38, FOOT - 226) +
    rect(X - 190, FOOT - 166, 380, 24, stone) +
    rect(X - 124, FOOT - 240, 248, 30, stone) +
    eaves(FOOT - 166, 236, 34) +
    eaves(FOOT - 238, 158, 52) +
    rect(X - 22, FOOT - 222, 44, 50, '#2a2144') +
    flame(X, FOOT - 176, 0.5)
  );
}

/** The river runs from the left of the gate round the steps to the foot of the picture. */
function river(pic: Pic): string {
  const fire = pic.lin({ 0: FIRE[1], 0.5: FIRE[2], 1: '#9c2c3e' });
  // Both banks start beyond the picture's edge, so no shore shows there, and their curves stay
  // clear of the widest step, which spans 160 to 560.
  const bank = `M-20,${FOOT + 66}C90,${FOOT + 40} 150,${FOOT + 70} 128,${FOOT + 128}C104,${FOOT + 186} -10,${FOOT + 190} -20,${FOOT + 250}Z`;
  const other = `M740,${FOOT + 40}C640,${FOOT + 40} 560,${FOOT + 84} 590,${FOOT + 150}C616,${FOOT + 206} 720,${FOOT + 214} 740,${FOOT + 270}Z`;
  const glints = times(14, (i) => {
    // Even glints fall on the left bank and odd ones on the right, so both get seven.
    const x = i % 2 ? 620 + chance(`glint${i}`, 'x') * 84 : 12 + chance(`glint${i}`, 'x') * 96;
    return oval(x, FOOT + 76 + i * 9, 18, 3, FIRE[0], 0.6);
  });
  return flat(bank, fire) + flat(other, fire) + line(bank + other, FIRE[0], 5, 0.55) + glints;
}

const steps = (): string =>
  times(9, (i) => {
    // Each step is 22 lower and 13 wider on either side than the last: the first is 192 wide at y
    // 880, the ninth 400 wide and ends at 1078.
    const [y, r] = [FOOT + i * 22, 96 + i * 13];
    return (
      rect(X - r, y, 2 * r, 22, mix('#8a6a8c', '#3a2c52', i / 9)) +
      rect(X - r, y, 2 * r, 4, light('#8a6a8c', 0.3 - i * 0.03))
    );
  });

const embers = (): string =>
  times(44, (i) => {
    const at = (feature: string) => chance(`ember${i}`, feature);
    return dot(at('x') * WIDTH, 380 + at('y') * 640, 1.5 + at('r') * 3, FIRE[i % 3]!, 0.35 + at('o') * 0.5);
  });

/** The picture's lowest part is plain, for buttons and awards. */
export function purgatoryGround(): string {
  const pic = new Pic();
  const { far, mid, near, mist, ground } = DUSK;
  const deep = pic.lin({ 0: ground[0], 0.35: ground[1], 1: ground[2] });
  // Painted from far to near. The ground starts 30 above FOOT, under the end of the 900 high sky,
  // so no gap opens between them. The closing veil begins at 1030, below the embers, and fades in
  // over 159 units, so the last steps sink into the dark instead of ending at a hard edge.
  return pic.end(
    WIDTH,
    HEIGHT,
    sky(pic, DUSK, WIDTH, 900, X, 560, 150) +
      cloud(-40, 420, 260, mist, 0.45) +
      cloud(500, 500, 270, mist, 0.4) +
      peaks(pic, 'fire1', WIDTH, 800, 220, 420, 150, far, mist) +
      mistBand(pic, 640, 170, WIDTH, mist, 0.55) +
      peaks(pic, 'fire2', WIDTH, 880, 120, 300, 190, mid, mist) +
      rect(0, FOOT - 30, WIDTH, HEIGHT - FOOT + 30, deep) +
      peaks(pic, 'fire3', WIDTH, FOOT + 20, 40, 110, 210, near, ground[0]) +
      river(pic) +
      steps() +
      gate(pic) +
      [
        [150, FOOT + 6, 0.9],
        [570, FOOT + 6, 0.9],
        [40, FOOT + 96, 1.1],
        [676, FOOT + 92, 1.15],
      ]
        .map(([x, y, k]) => flame(x!, y!, k!))
        .join('') +
      embers() +
      rect(
        0,
        FOOT + 150,
        WIDTH,
        HEIGHT - FOOT - 150,
        pic.lin({ 0: [dark(ground[2], 0.2), 0], 0.3: [dark(ground[2], 0.2), 0.85], 1: dark(ground[2], 0.35) }),
      ),
  );
}
