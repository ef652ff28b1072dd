/** Pictures of offers and events: a place of the game, dark where text will stand, and a hero in front of it. */
import { C, clipped, hash, ink, line, numberOf, Pic, plate } from './paint.ts';
import { wholeFigure } from './portrait.ts';
import { pasted, placeShownBy, viewBeside } from './views.ts';
import { emsOf, written } from './words.ts';

/** From the left edge to the words, as on the offers whose scenes write the words themselves. */
const MARGIN = 26;

interface Poster {
  folder: string;
  name: string;
  word: string;
  width: number;
  height: number;
}

/** Text on the left, and the upper half of a hero on the right, unless the scene shows one of its own there. */
export function poster({ folder, name, word, width: w, height: h }: Poster, hasHero = true): string {
  const pic = new Pic();
  const scale = (h / 190) * 0.42;
  const person = /\d/.test(name) ? numberOf(name) : hash(`${folder}/${name}`) % 40;
  const hero = hasHero
    ? pasted(wholeFigure(`hero${person + 7}`, 600, 800), w * 0.84 - 300 * scale, h * 0.04, 600 * scale)
    : '';
  const body = viewBeside(pic, placeShownBy(folder, name, word), w, h, 0.24, 0.64) + hero;
  const length = emsOf(word);
  const size = Math.min(h * 0.24, (w * 0.44) / Math.max(1, length));
  const slogan = { face: 'title', size, fill: C.gold0, edge: C.azure6, weight: 5 } as const;
  const frame = plate(2, 2, w - 4, h - 4, 12);
  return pic.end(
    w,
    h,
    clipped(body + written(word, MARGIN + (size * length) / 2, h * 0.45, slogan), pic.clip(`<path d="${frame}"/>`)) +
      ink(frame, 'none', 4) +
      line(plate(5, 5, w - 10, h - 10, 10), C.gold2, 2),
  );
}
