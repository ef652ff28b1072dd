/** A sea with an isle for each level of the staged trial, and the way of the boats between them. */
import { curve, pagoda } from './countryside.ts';
import { cloud, MOODS, pine } from './land.ts';
import { BUILDING_INK, C, dark, flat, group, ink, light, line, mix, oval, Pic, rect, scatter, times } from './paint.ts';

export const ISLE = { w: 160, h: 130 } as const;
export const SEA = { w: 720, h: 1320 } as const;
const COLUMNS = [118, 360, 602];

/** Where the middle of each isle lies. The first is the lowest, and the way winds upwards. */
export const isleSpots = Array.from({ length: 15 }, (_, i) => {
  // Three isles to a row, and odd rows run from right to left, so a row begins above the end of
  // the one before. Isle index 2 lies at (602, 1124) and index 3 at (602, 968).
  const [row, step] = [Math.floor(i / 3), i % 3];
  return { x: COLUMNS[row % 2 ? 2 - step : step]!, y: SEA.h - 116 - 236 * row - 40 * step };
});

/**
 * Drawn at its own origin and then scaled and moved, so the stroke width grows with k as well.
 */
const wave = (x: number, y: number, k: number): string =>
  group(
    line('M0,0C10,-12 26,-12 34,0M30,0C40,-10 54,-10 62,0', '#ffffff', 3, 0.38),
    `translate(${x} ${y}) scale(${k})`,
  );

export function isleSea(): string {
  const pic = new Pic();
  const { mist } = MOODS.day;
  const [first] = isleSpots;
  // The starting point and the curve share the offset of 20, which leads the way past the lower
  // part of the isles. Change both together, or the line starts away from its curve.
  const way = `M${first!.x},${first!.y + 20}${curve(isleSpots.map(({ x, y }) => [x, y + 20] as const))}`;
  // Waves lie under the way and clouds over it. The isles are not part of this picture; they have
  // to be placed on it by isleSpots.
  return pic.end(
    SEA.w,
    SEA.h,
    rect(0, 0, SEA.w, SEA.h, pic.lin({ 0: '#a9dcdc', 0.4: '#62b4c0', 1: '#2c7f99' })) +
      oval(360, 200, 420, 170, '#d9f0e4', 0.3) +
      scatter(
        '20 180 1, 230 90 0.8, 450 300 1, 640 420 0.9, 210 430 0.8, 30 560 1.1, 470 590 0.8, 240 690 1, 630 720 1, 20 800 0.9, 470 850 1.1, 230 930 1, 640 1000 1, 40 1050 1, 440 1120 1.1, 240 1200 1.2, 620 1210 1',
        wave,
      ) +
      `<path d="${way}" fill="none" stroke="#fff6d6" stroke-width="7" stroke-dasharray="1 20" opacity="0.9"/>` +
      scatter('-60 60 240, 540 180 260, -90 610 230, 600 880 220', (x, y, w) => cloud(x, y, w, mist, 0.75)),
  );
}

const blossoms = (pic: Pic): string =>
  line('M80,66C78,52 84,44 80,30', '#7a5542', 6) +
  ink('M52,34C46,18 62,6 76,12C86,0 108,6 108,20C120,26 116,44 100,44C92,52 62,50 52,34Z', pic.lit('#f2a9b4'), 2.5);

/**
 * One closed outline for the whole gate: two legs, each 16 wide, joined by the curved top.
 */
const arch = (pic: Pic): string =>
  ink('M52,66V26C52,10 108,10 108,26V66H92V36C92,28 68,28 68,36V66Z', pic.lit('#c8b79e'), 2.5);

/**
 * Chosen by number % 4, so the pine goes to isles 4, 8 and 12, since 0 stays bare. The meadow
 * changes by number % 3, so a pair of plant and meadow comes back after twelve isles: 13 looks
 * like 1.
 */
const growths: readonly ((pic: Pic) => string)[] = [
  (pic) => pine(pic, 76, 68, 0.24, '#2f8272'),
  (pic) => pagoda(pic, 80, 66, 0.46, C.azure2),
  blossoms,
  arch,
];

/** A rock in the sea. What grows on it changes from isle to isle; 0 is bare. */
export function isle(number: number): string {
  // The number must be whole and not negative; a negative remainder would find no meadow.
  const pic = new Pic();
  const rock = pic.lin({ 0: '#d8c9ae', 0.5: '#a08f86', 1: '#5d6276' });
  const meadow = ['#8ec48a', '#9dcb97', '#a9c77c'][number % 3]!;
  const peaks = times(3, (i) => line(`M${50 + 26 * i},84L${56 + 24 * i},106`, dark('#a08f86', 0.3), 3, 0.4));
  // The meadow comes after the rock and its cracks and covers their upper ends. The plant is last,
  // with its foot at y 66 to 68, on the meadow.
  return pic.end(
    ISLE.w,
    ISLE.h,
    oval(80, 108, 78, 18, '#ffffff', 0.45) +
      ink('M14,72C20,92 34,104 52,108C66,120 98,120 110,108C128,104 142,90 146,72Z', rock, BUILDING_INK) +
      peaks +
      ink('M12,70C16,56 40,50 80,50C122,50 144,56 148,70C140,86 110,84 80,84C50,84 22,86 12,70Z', pic.lit(meadow), 3) +
      flat('M24,66C34,58 58,55 84,55C66,60 44,62 24,66Z', light(mix(meadow, '#ffffff', 0.3)), 0.7) +
      (number ? growths[number % growths.length]!(pic) : ''),
  );
}
