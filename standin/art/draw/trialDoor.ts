/** The door to a mode: its name on the left, room for awards below that, and its emblem in a moon on the right. */
import { skyline } from './grounds.ts';
import { C, clipped, dot, ink, line, loop, numberOf, Pic, plate, rect } from './paint.ts';
import { object } from './tile.ts';
import { written } from './words.ts';

const TITLE = 34;

export function trialDoor(name: string, word: string, sign: string, w: number, h: number): string {
  const pic = new Pic();
  const frame = plate(2, 2, w - 4, h - 4, 14);
  const [x, y, radius] = [w - 96, h / 2, h * 0.4];
  const shade = pic.lin({ 0: [C.azure6, 0.9], 0.5: [C.azure6, 0.62], 0.8: [C.azure6, 0.1] }, 0, 0, 1, 0);
  const moon = pic.rad({ 0: '#fffdf0', 0.7: '#f8e7b4', 1: '#efcf86' });
  const title = { face: 'title', size: TITLE, fill: C.gold0, edge: C.azure6, weight: 6 } as const;
  const body =
    // Its own moon lies behind the emblem.
    skyline(pic, `door${numberOf(name)}`, w * 1.2, h) +
    rect(0, 0, w, h, shade) +
    dot(x, y, radius * 1.5, pic.rad({ 0: ['#fff4cf', 0.7], 1: ['#fff4cf', 0] })) +
    dot(x, y, radius, moon) +
    loop(x, y, radius - 5, C.gold2, 2, 0.8) +
    object(pic, sign, x, y, h * 0.62) +
    written(word, 26 + ([...word].length * TITLE) / 2, 36, title);
  return pic.end(
    w,
    h,
    clipped(body, pic.clip(`<path d="${frame}"/>`)) +
      ink(frame, 'none', 4) +
      line(plate(5.5, 5.5, w - 11, h - 11, 11), C.gold2, 2),
  );
}
