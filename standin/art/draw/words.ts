/** Pictures that hold words, and seals. */
import { fontFiles } from '../fonts.ts';
import { bead, both, C, dark, flat, INK, ink, light, line, loop, n, notched, Pic, plate } from './paint.ts';

/** Families of the fonts that are looked for; a title takes a caption's font where there is no other. */
const CAPTION =
  "'PingFang SC','Microsoft YaHei','Noto Sans CJK SC','Noto Sans SC','WenQuanYi Micro Hei','WenQuanYi Zen Hei'";
const FACES = {
  title: `'Songti SC','STSong','Noto Serif CJK SC','Noto Serif SC','SimSun',${CAPTION}`,
  caption: CAPTION,
} as const;

interface Ink {
  face: keyof typeof FACES;
  size: number;
  fill: string;
  edge: string;
  /** Width of the edge. */
  weight: number;
}

const escaped = (word: string): string =>
  word.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`).replace(/\s*\n\s*/g, '');

/** Words around the middle (x, y). Without a font on the machine there is nothing to see. */
export function written(word: string, x: number, y: number, { face, size, fill, edge, weight }: Ink): string {
  if (!word || fontFiles().length === 0) return '';
  const font = `font-family="${FACES[face]}" font-weight="700" font-size="${n(size)}"`;
  const place = `x="${n(x)}" y="${n(y + size * 0.36)}" text-anchor="middle"`;
  const outline = `stroke="${edge}" stroke-width="${n(weight)}" paint-order="stroke"`;
  return `<text ${place} ${font} fill="${fill}" ${outline}>${escaped(word)}</text>`;
}

/** Width of a word in ems. */
export const emsOf = (word: string): number =>
  [...word].reduce((sum, character) => sum + (character.charCodeAt(0) > 255 ? 1 : 0.6), 0);

const fitting = (word: string, w: number, h: number): number => Math.min(h * 0.74, (w - 12) / emsOf(word));

export const LETTERING = {
  gold: { fill: { 0: C.gold0, 1: C.gold2 }, edge: '#5c3312' },
  red: { fill: { 0: '#ffe3d2', 1: '#f2604a' }, edge: '#6d1624' },
  jade: { fill: { 0: '#f4ffe8', 1: '#6fd0a0' }, edge: '#174d45' },
  white: { fill: { 0: '#ffffff', 1: '#dfe9f2' }, edge: C.azure6 },
} as const;

/** A gem between two lines: stands where the words aren't known. */
function ornament(pic: Pic, w: number, h: number): string {
  const [middle, left] = [w / 2, w * 0.14];
  const arm =
    line(`M${middle - 16},${h / 2}H${n(left)}`, C.gold2, 2.4) +
    flat(`M${n(left)},${h / 2 - 5}l5,5l-5,5l-5,-5z`, C.gold1);
  return both(arm, middle) + ink(`M${middle},${h / 2 - 11}l11,11l-11,11l-11,-11z`, pic.lit(C.gold2), 2.6);
}

/** Below this size a full outline would swallow the strokes. */
const SMALL = 28;

/** Where the title of a page begins: the same for short and long ones, since the player goes from one to the next. */
const TITLE_START = 8;

export function lettering(
  word: string,
  w: number,
  h: number,
  tone: keyof typeof LETTERING,
  align: 'middle' | 'left' = 'middle',
): string {
  const pic = new Pic();
  const { fill, edge } = LETTERING[tone];
  const size = fitting(word, w, h);
  const middle = align === 'left' ? Math.min(TITLE_START + (size * emsOf(word)) / 2, w / 2) : w / 2;
  const text = written(word, middle, h / 2, {
    face: 'title',
    size,
    fill: pic.lin(fill),
    edge,
    weight: size * (size < SMALL ? 0.12 : 0.2),
  });
  return pic.end(w, h, text || ornament(pic, w, h));
}

/** Round seal with one character: won, lost, passed. */
export function seal(word: string, tone: string): string {
  const pic = new Pic();
  const disc =
    bead(40, 40, 36, pic.lin({ 0: light(tone, 0.3), 1: dark(tone, 0.25) }), 3) + loop(40, 40, 29.5, C.gold1, 2);
  const size = [...word].length > 1 ? 26 : 40;
  const style = { face: 'title', size, fill: '#fffaf0', edge: dark(tone, 0.5), weight: 5 } as const;
  return pic.end(80, 80, disc + written(word, 40, 40, style));
}

/** Stamp over a finished row: "claimed", "sold out". */
export function stamp(word: string, w: number, h: number): string {
  const pic = new Pic();
  const paper = pic.lin({ 0: [C.jade0, 0.8], 1: [C.jade0, 0.8] });
  const frame =
    ink(notched(4, 6, w - 8, h - 12, 9), paper, 3.4, C.jade3) + line(notched(10, 12, w - 20, h - 24, 6), C.jade3, 1.4);
  const size = fitting(word || '一', w - 18, h - 16);
  return pic.end(
    w,
    h,
    frame + written(word, w / 2, h / 2, { face: 'title', size, fill: C.jade3, edge: C.jade0, weight: 0 }),
  );
}

/** Word mark: a name on a board of clouds, with a small red seal. 520 x 190. */
export function wordMark(word: string): string {
  const pic = new Pic();
  const curl = 'M40,150C10,150 6,112 34,108C30,74 76,62 96,86';
  const rail = (d: string) => line(d, INK, 15) + line(d, C.gold1, 7);
  const name = {
    face: 'title',
    size: Math.min(112, 400 / emsOf(word)),
    fill: C.gold0,
    edge: C.azure5,
    weight: 17,
  } as const;
  const small = { face: 'title', size: 22, fill: C.gold0, edge: C.red3, weight: 0 } as const;
  const seal =
    ink(plate(437, 101, 42, 60, 6), '#cf3f34', 3) + written('群', 458, 119, small) + written('英', 458, 143, small);
  return pic.end(520, 190, both(rail(curl), 260) + rail('M44,150H476') + written(word, 260, 72, name) + seal);
}
