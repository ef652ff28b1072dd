/** Chests, dice and things without a tile. */
import type { Motif } from './motifs.ts';
import { both, C, dot, flat, INK, ink, line, Pic, plate, qualityTone, scatter } from './paint.ts';
import { object } from './tile.ts';

/** 72 x 66, in the colour of its quality. */
export function chest(open: boolean, quality: number): string {
  const pic = new Pic();
  const { base } = qualityTone(quality);
  const lid = open
    ? ink('M10,30C10,12 16,4 36,4C56,4 62,12 62,30L56,34H16Z', pic.lit(base, 0.1, 0.45), 3) +
      flat('M16,32H56V24Q36,16 16,24Z', '#fff0a8', 0.9)
    : ink('M8,34C8,16 18,10 36,10C54,10 64,16 64,34Z', pic.lit(base, 0.35, 0.1), 3);
  const body =
    ink('M8,32H64V56Q64,60 60,60H12Q8,60 8,56Z', pic.lit(base, 0.1, 0.3), 3) +
    both(line('M18,34V58', C.gold2, 5), 36) +
    line('M8,34H64', C.gold1, 4) +
    ink('M30,30H42V44L36,48L30,44Z', C.gold1, 2.4) +
    dot(36, 38, 2.6, INK);
  return pic.end(72, 66, lid + body);
}

/** Places of the pips by the number of the face. */
const PIPS = [
  '45 42',
  '23 20, 67 64',
  '23 20, 45 42, 67 64',
  '23 20, 67 20, 23 64, 67 64',
  '23 20, 67 20, 45 42, 23 64, 67 64',
  '23 20, 67 20, 23 42, 67 42, 23 64, 67 64',
] as const;

export function die(face: number): string {
  const pic = new Pic();
  const tone = face === 1 || face === 4 ? C.red2 : C.azure4;
  const cube =
    ink(plate(5, 7, 80, 80, 18), C.silk3, 3) + ink(plate(5, 4, 80, 76, 18), pic.lin({ 0: '#fffdf6', 1: C.silk1 }), 3);
  const pips = scatter(PIPS[face - 1] ?? PIPS[0], (x, y) => dot(x!, y!, face === 1 ? 13 : 8, tone));
  return pic.end(90, 90, cube + pips);
}

/** Free-standing thing for small pictures of which nothing else is known. */
export function thing(motif: Motif, w: number, h: number): string {
  const pic = new Pic();
  return pic.end(w, h, object(pic, motif, w / 2, h / 2, Math.min(w, h) * 0.74));
}
