import { bead, C, dot, flat, INK, line, loop, n, Pic, times } from './paint.ts';

const MIDDLE = 250;
const FIELD = 228;
const LAMPS = 28;
/** Where the seven sectors meet, in degrees from the top: halfway between the prizes of the seven-day treasure. */
const BORDERS = [0, 50, 100, 150, 205, 260, 310, 360];
const TONES = [C.silk0, C.silk2, C.silk0, C.gold1, C.silk2, C.silk0, C.silk2];
/** Eight equal sectors, the first of them in the middle at the top. */
const EIGHT = { borders: Array.from({ length: 9 }, (_, i) => 45 * i - 22.5), tones: [C.silk0, C.silk2] };

function at(degrees: number, radius: number): [x: number, y: number] {
  const angle = (degrees * Math.PI) / 180;
  return [MIDDLE + radius * Math.sin(angle), MIDDLE - radius * Math.cos(angle)];
}
const onEdge = (degrees: number): string => at(degrees, FIELD).map(n).join(',');

function sector(from: number, to: number, tone: string): string {
  const shape = `M${MIDDLE},${MIDDLE}L${onEdge(from)}A${FIELD},${FIELD} 0 0 1 ${onEdge(to)}Z`;
  return flat(shape, tone) + line(shape, C.gold2, 3);
}

export const prizeWheelOfEight = (): string => prizeWheel(EIGHT.borders, EIGHT.tones);

/** A wheel of fortune: silk sectors in a red rim with lamps. */
export function prizeWheel(borders: readonly number[] = BORDERS, tones: readonly string[] = TONES): string {
  const pic = new Pic();
  const rim = bead(MIDDLE, MIDDLE, 247, pic.lin({ 0: C.red1, 1: C.red2 }), 4);
  const edge = loop(MIDDLE, MIDDLE, FIELD, INK, 7) + loop(MIDDLE, MIDDLE, FIELD, C.gold1, 3);
  const lamps = times(LAMPS, (i) => dot(...at((360 * i) / LAMPS, 238), 4.5, i % 2 ? C.gold0 : C.gold2));
  const sectors = times(borders.length - 1, (i) => sector(borders[i]!, borders[i + 1]!, tones[i % tones.length]!));
  const hub = bead(MIDDLE, MIDDLE, 72, pic.lin({ 0: C.azure2, 1: C.azure4 }), 3) + loop(MIDDLE, MIDDLE, 65, C.gold1, 2);
  return pic.end(2 * MIDDLE, 2 * MIDDLE, rim + sectors + edge + lamps + hub);
}
