/** The door to a mode: its name on the left, room for awards below that, and a view of the place on the right. */
import { C, clipped, ink, line, Pic, plate } from './paint.ts';
import { placeShownBy, viewBeside } from './views.ts';
import { written } from './words.ts';

const TITLE = 34;

export function trialDoor(word: string, w: number, h: number): string {
  const pic = new Pic();
  const frame = plate(2, 2, w - 4, h - 4, 14);
  const title = { face: 'title', size: TITLE, fill: C.gold0, edge: C.azure6, weight: 6 } as const;
  const body =
    viewBeside(pic, placeShownBy(word), w, h, 0.46, 0.8) +
    written(word, 26 + ([...word].length * TITLE) / 2, 36, title);
  return pic.end(
    w,
    h,
    clipped(body, pic.clip(`<path d="${frame}"/>`)) +
      ink(frame, 'none', 4) +
      line(plate(5.5, 5.5, w - 11, h - 11, 11), C.gold2, 2),
  );
}
