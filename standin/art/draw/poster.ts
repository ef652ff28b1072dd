/** Pictures of offers and events: a landscape that is dark where text will stand, and a hero beside it. */
import { figure } from './figure.ts';
import { skyline } from './grounds.ts';
import { lookOf } from './look.ts';
import { C, clipped, group, ink, line, n, numberOf, Pic, plate, rect } from './paint.ts';
import { written } from './words.ts';

/** Lies across: text on the left, the hero's upper half on the right, unless the scene has one of its own there. */
export function poster(name: string, word: string, w: number, h: number, hasHero = true): string {
  const pic = new Pic();
  const scale = (h / 190) * 0.42;
  const place = `translate(${n(w * 0.82 - 300 * scale)} ${n(h * 0.04)}) scale(${scale.toFixed(3)})`;
  const shade = pic.lin({ 0: [C.azure6, 0.85], 0.46: [C.azure6, 0.6], 0.72: [C.azure6, 0] }, 0, 0, 1, 0);
  const hero = hasHero ? group(figure(lookOf(`${numberOf(name) + 7}`), pic), place) : '';
  const body = skyline(pic, name, w, h) + rect(0, 0, w, h, shade) + hero;
  const title = { face: 'title', size: h * 0.24, fill: C.gold0, edge: C.azure6, weight: 5 } as const;
  const frame = plate(2, 2, w - 4, h - 4, 12);
  return pic.end(
    w,
    h,
    clipped(body + written(word, w * 0.27, h * 0.5, title), pic.clip(`<path d="${frame}"/>`)) +
      ink(frame, 'none', 4) +
      line(plate(5, 5, w - 10, h - 10, 10), C.gold2, 2),
  );
}
