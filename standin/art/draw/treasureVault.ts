/** A vault lit by two lamps: shelves with old things, and gold on the floor. */
import { C, chance, dark, dot, flat, ink, light, line, n, oval, Pic, rect, times } from './paint.ts';

/**
 * The floor, the right lamp and the right pillar follow this size. The shelf heights and the nine
 * places on a shelf are fixed and need adjusting by hand.
 */
export const VAULT = { width: 664, height: 760 } as const;
/**
 * Each shape stands on y 0 around x 0, so moving it to a shelf's y sets it down there. The widest
 * takes 52 of the 62 between places.
 */
const THINGS = [
  'M-16,0C-26,-14 -22,-34 -9,-40V-48H9V-40C22,-34 26,-14 16,0Z',
  'M-24,0V-26C-24,-38 24,-38 24,-26V0Z',
  'M-7,0V-8C-22,-12 -24,-34 -20,-42H20C24,-34 22,-12 7,-8V0Z',
  'M-26,0V-12H26V0ZM-20,-12V-24H20V-12ZM-13,-24V-34H13V-24Z',
];
const TONES = [C.jade2, C.red2, C.azure2, C.gold2, '#9a62d6'];

export function treasureVault(): string {
  const { width, height } = VAULT;
  const pic = new Pic();
  const floor = height - 190;
  const wall = pic.lin({ 0: '#1d2c4a', 1: '#3b4a6e' });
  const shelf = (y: number) =>
    times(9, (i) => {
      // The key holds the shelf's height and the place, so moving a shelf also changes the keys by
      // which its things are drawn.
      const name = `vault${y}/${i}`;
      // A chance of 0.6 gives 2.4 and so shape 2. The value has to stay below 1, or the index
      // would run past the list.
      const shape = THINGS[Math.floor(chance(name, 'shape') * THINGS.length)]!;
      const tone = dark(TONES[Math.floor(chance(name, 'tone') * TONES.length)]!, 0.42);
      return `<g transform="translate(${86 + 62 * i} ${y})">${flat(shape, tone) + line('M-8,-8V-24', light(tone, 0.4), 4, 0.5)}</g>`;
    }) +
    rect(40, y, width - 80, 12, '#6b4a38') +
    rect(40, y + 12, width - 80, 6, '#3a2a34');
  const lamp = (x: number) =>
    dot(x, 410, 190, pic.rad({ 0: ['#ffd98a', 0.55], 1: ['#ffb34a', 0] })) +
    line(`M${x},0V366`, C.gold4, 4) +
    ink(
      `M${x - 22},366H${x + 22}L${x + 30},410L${x + 20},448H${x - 20}L${x - 30},410Z`,
      pic.lin({ 0: '#fff3b8', 1: '#e98a3c' }),
      3,
    );
  const pillar = (x: number) =>
    rect(x, 0, 40, floor + 8, dark(C.red3, 0.2)) +
    rect(x + 6, 0, 9, floor + 8, C.red2) +
    rect(x - 6, floor, 52, 18, C.gold4);
  const gold = (from: number, to: number) =>
    times(46, (i) => {
      const x = from + (to - from) * chance(`gold${from}${i}`, 'x');
      // This is 1 in the middle of the heap and 0 at its ends: between 20 and 190, x 105 gives 1
      // and x 62.5 gives 0.5. Coins can therefore lie up to 62 higher in the middle.
      const heap = 1 - Math.abs((2 * (x - from)) / (to - from) - 1);
      const y = floor + 74 - heap * 62 * chance(`gold${from}${i}`, 'y');
      return `<ellipse cx="${n(x)}" cy="${n(y)}" rx="13" ry="7" fill="${i % 3 ? C.gold2 : C.gold1}" stroke="${C.gold4}" stroke-width="2"/>`;
    });
  return pic.end(
    width,
    height,
    rect(0, 0, width, height, wall) +
      [130, 240, 350, 460].map(shelf).join('') +
      rect(0, floor, width, 190, pic.lin({ 0: '#4a4a63', 1: '#2b2f49' })) +
      oval(width / 2, floor + 96, 270, 54, '#ffe1a0', 0.16) +
      pillar(0) +
      pillar(width - 40) +
      lamp(112) +
      lamp(width - 112) +
      gold(20, 190) +
      gold(width - 190, width - 20),
  );
}
