/** An old map on parchment: coast and hills, and a dotted way to a red cross. */
import { curve } from './countryside.ts';
import { C, chance, flat, group, ink, line, n, oval, Pic, scatter } from './paint.ts';

export const CHART = { width: 700, height: 1040 } as const;
const BROWN = '#8a6236';

/** Torn all round: each point lies a little off the edge. */
function torn(name: string): string {
  const { width, height } = CHART;
  // Between 8 and 20 from the edge. The name and number decide the value, so the number must
  // differ from point to point or tears would repeat.
  const off = (i: number) => 8 + 12 * chance(`${name}${i}`, 'torn');
  // Steps towards `to` in either direction and stops before reaching it: from 16 to 684 by 42 it
  // gives 15 places, the last at 604.
  const along = (from: number, to: number, step: number) =>
    Array.from({ length: Math.floor(Math.abs(to - from) / step) }, (_, i) => from + Math.sign(to - from) * step * i);
  // Clockwise from the upper left. The long sides have 24 points each, so numbers set 50 apart
  // never overlap between sides.
  const points = [
    ...along(16, width - 16, 42).map((x, i) => [x, off(i)]),
    ...along(16, height - 16, 42).map((y, i) => [width - off(i + 50), y]),
    ...along(width - 16, 16, 42).map((x, i) => [x, height - off(i + 100)]),
    ...along(height - 16, 16, 42).map((y, i) => [off(i + 150), y]),
  ];
  return `M${points.map(([x, y]) => `${n(x!)},${n(y!)}`).join('L')}Z`;
}

const peak = (x: number, y: number, k: number): string =>
  group(
    line('M-44,0L-12,-52L2,-34L16,-60L50,0M-12,-52L-20,-18M16,-60L24,-20', BROWN, 4, 0.5),
    `translate(${x} ${y}) scale(${k})`,
  );
const wave = (x: number, y: number, k: number): string =>
  group(line('M-36,0q9,-10 18,0t18,0t18,0t18,0', '#5694ae', 4, 0.5), `translate(${x} ${y}) scale(${k})`);

export function treasureChart(): string {
  const pic = new Pic();
  const { width, height } = CHART;
  const paper = pic.lin({ 0: '#f6e3b4', 0.5: '#efd59a', 1: '#dfbb78' });
  const shade = pic.rad({ 0: ['#fff4d0', 0.6], 0.7: ['#fff4d0', 0], 1: [C.gold4, 0.28] }, 0.5, 0.5, 0.72);
  // Paper and shade share this one outline, so the shade ends exactly at the torn edge.
  const edge = torn('chart');
  const route = curve([
    [70, 990],
    [180, 900],
    [120, 720],
    [350, 640],
    [590, 560],
    [520, 360],
    [330, 300],
    [350, 130],
    [600, 96],
  ]);
  // The path must begin at the first point of the route, so a change there belongs here too.
  // Dashes of 3 with gaps of 19 make the dots, and the route ends in the middle of the red cross.
  const dots = `<path d="M70,990${route}" fill="none" stroke="${C.red3}" stroke-width="7" stroke-dasharray="3 19" opacity="0.7"/>`;
  // Starts at 686,700, the first point of its curve, just inside the right edge of the paper.
  const coast = line(
    `M${width - 14},700${curve([
      [686, 700],
      [560, 760],
      [600, 880],
      [470, 940],
      [440, 1030],
    ])}`,
    '#5694ae',
    5,
    0.55,
  );
  return pic.end(
    width,
    height,
    ink(edge, paper, 5) +
      flat(edge, shade) +
      oval(150, 260, 110, 60, '#c79a55', 0.16) +
      oval(520, 470, 130, 70, '#c79a55', 0.14) +
      scatter('130 250 1, 210 290 0.7, 560 250 0.8, 90 560 0.8, 400 480 1, 330 820 0.9', peak) +
      scatter('620 800 1, 560 960 0.9, 650 920 0.8, 640 1000 0.7', wave) +
      coast +
      dots +
      line('M580,78L618,114M618,78L580,114', C.red2, 11),
  );
}
