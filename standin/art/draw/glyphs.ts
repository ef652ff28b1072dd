/** Own digits as pen strokes, so that no font file is needed. Each glyph: width and stroke, 14 high. */
import { INK, n, Pic } from './paint.ts';

const GLYPH: Record<string, readonly [number, string]> = {
  0: [9, 'M4.5,0C7.9,0 9,3 9,7C9,11 7.9,14 4.5,14C1.1,14 0,11 0,7C0,3 1.1,0 4.5,0Z'],
  1: [6, 'M.5,3L4.5,0V14'],
  2: [9, 'M.4,3.6C.6,1.2 2.3,0 4.5,0C7,0 8.6,1.5 8.6,3.9C8.6,7.3 4,10 .3,14H9'],
  3: [
    9,
    'M.6,1.8C1.6,.6 3,0 4.5,0C7,0 8.5,1.3 8.5,3.4C8.5,5.5 6.6,6.6 4,6.6C7,6.6 9,8 9,10.3C9,12.7 7,14 4.4,14C2.5,14 1,13.3 0,12',
  ],
  4: [9.5, 'M6.7,14V0L0,9.7H9.5'],
  5: [9, 'M8.3,0H1.5L1,6C2,5.2 3.2,5 4.5,5C7.3,5 9,6.8 9,9.4C9,12.2 7.2,14 4.3,14C2.4,14 1,13.4 0,12.2'],
  6: [
    9,
    'M7.9,1.3C7.1,.4 6,0 4.9,0C1.5,0 0,3 0,8C0,12 1.8,14 4.6,14C7.2,14 9,12.2 9,9.6C9,7 7.3,5.4 4.8,5.4C2.5,5.4 .6,6.8 0,9',
  ],
  7: [9, 'M0,0H9C6,4.5 4,9 3.5,14'],
  8: [
    9,
    'M4.5,6.5C2,6.5 .6,5.2 .6,3.3C.6,1.3 2.2,0 4.5,0C6.8,0 8.4,1.3 8.4,3.3C8.4,5.2 7,6.5 4.5,6.5C7.3,6.5 9,8 9,10.2C9,12.5 7.2,14 4.5,14C1.8,14 0,12.5 0,10.2C0,8 1.7,6.5 4.5,6.5Z',
  ],
  9: [
    9,
    'M1.1,12.7C1.9,13.6 3,14 4.1,14C7.5,14 9,11 9,6C9,2 7.2,0 4.4,0C1.8,0 0,1.8 0,4.4C0,7 1.7,8.6 4.2,8.6C6.5,8.6 8.4,7.2 9,5',
  ],
  '+': [9, 'M4.5,3V12M0,7.5H9'],
  '-': [8, 'M.5,7.5H7.5'],
  x: [7, 'M0,14.5L7,-.5'],
  '*': [8, 'M.5,4.5L7.5,12M7.5,4.5L.5,12'],
  '.': [2, 'M1,13.6V13.8'],
  m: [2, 'M1,4.5V4.7M1,12V12.2'],
  '%': [
    12,
    'M10,0L2,14M2.5,0C4,0 5,1.2 5,3C5,4.8 4,6 2.5,6C1,6 0,4.8 0,3C0,1.2 1,0 2.5,0ZM9.5,8C11,8 12,9.2 12,11C12,12.8 11,14 9.5,14C8,14 7,12.8 7,11C7,9.2 8,8 9.5,8Z',
  ],
  w: [12, 'M0,.8H12M4.6,.8C4.6,6 3.6,11 .4,14M4.4,5.6H10.6C10.6,10.5 10.2,13 9,13.6C8.4,13.8 7.4,13.4 6.6,12.8'],
  y: [
    12.5,
    'M3.6,0C2.8,2.8 1.6,5 0,6.6M2.3,4.2V14M5.4,1.6H11L5.6,10.8C5,13 6.2,13.7 8.5,13.7C11.3,13.7 12.2,13 12.3,10.6',
  ],
};

/** Ink and two fill colours by the number of the font. */
export const DIGIT_STYLE = [
  ['#ffffff', '#dfe9f2', INK],
  ['#fffbe0', '#ffc23c', '#7a2a1a'],
  ['#f4ffd8', '#7ed957', '#174d35'],
  ['#ffe3d2', '#ff6a4a', '#6d1624'],
  ['#e9fbff', '#62c4f2', '#173e6b'],
  ['#f9ebff', '#c58af5', '#452370'],
  ['#fff3c2', '#f0a93a', '#5c3312'],
  ['#ffffff', '#ffe27a', '#8a1f2a'],
  ['#ffffff', '#ffffff', INK],
  ['#fff6c8', '#ffd24d', '#5a3414'],
] as const;

/** One run of glyphs at the given height; returns the fragment and its width. */
export function digits(pic: Pic, text: string, height: number, font = 0): { body: string; width: number } {
  const [a, b, edge] = DIGIT_STYLE[font % DIGIT_STYLE.length]!;
  const k = height / 20;
  let x = 3;
  let d = '';
  for (const c of text) {
    const g = GLYPH[c === '/' ? 'x' : c === ':' ? 'm' : c];
    if (!g) {
      x += 5;
      continue;
    }
    d += `<path transform="translate(${n(x)} 3)" d="${g[1]}"/>`;
    x += g[0] + 4.2;
  }
  const width = (x - 1.2) * k;
  const fill = pic.lin({ 0.1: a, 0.75: b }, 0, 0, 0, 20, true);
  return {
    width,
    body: `<g transform="scale(${k.toFixed(3)})" fill="none"><g stroke="${edge}" stroke-width="6.8">${d}</g><g stroke="${fill}" stroke-width="3.3">${d}</g></g>`,
  };
}
export function glyphPicture(char: string, font: number, height = 20): string {
  const pic = new Pic();
  const g = digits(pic, char, height, font);
  return pic.end(Math.ceil(g.width), height, g.body);
}
