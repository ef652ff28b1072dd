import { lettersOf } from './letters.ts';

/** The two faces of the game: titles in a serif, everything else without. */
export type Face = 'text' | 'title';

export interface FontStyle {
  size: number;
  face: Face;
  bold: boolean;
  italic: boolean;
}

const FAMILY: Record<Face, string> = {
  text: '"PingFang SC", "Microsoft YaHei", "Noto Sans CJK SC", "Noto Sans SC", sans-serif',
  title: '"Songti SC", STSong, "Noto Serif CJK SC", "Noto Serif SC", serif',
};

export const cssFont = (style: FontStyle, size = style.size): string =>
  `${style.italic ? 'italic ' : ''}${style.bold ? 'bold ' : ''}${size}px ${FAMILY[style.face]}`;

/** Widths of the characters from blank to tilde in hundredths of the font size, for use without a screen. */
const PLAIN =
  '22 32 47 55 55 92 68 28 34 34 47 55 28 35 28 39 55 55 55 55 55 55 55 55 55 55 28 28 55 55 55 47 95 61 66 64 69 59 55 69 73 29 53 65 54 81 72 74 63 74 63 60 60 72 57 88 57 53 60 34 39 34 55 56 61 56 62 51 62 55 32 56 61 27 27 55 28 93 61 61 62 62 39 47 38 61 52 80 50 52 47 34 27 34 55'
    .split(' ')
    .map(Number);
const BOLD_IS_WIDER = 1.06;

const tableWidth = (char: string, style: FontStyle): number => {
  const hundredths = PLAIN[(char.codePointAt(0) ?? 0) - 32] ?? (char === '\u00a0' ? 22 : 100);
  return (hundredths / 100) * (style.bold && hundredths < 100 ? BOLD_IS_WIDER : 1);
};

type Measure = (char: string, style: FontStyle) => number;

/** Measures in the fonts that the page really shows. Kerning is off there, so widths add up. */
export function browserMeasure(): Measure {
  const context = document.createElement('canvas').getContext('2d');
  if (!context) return tableWidth;
  context.fontKerning = 'none';
  return (char, style) => {
    context.font = cssFont(style, 100);
    return context.measureText(char).width / 100;
  };
}

let measure: Measure = tableWidth;
const known = new Map<string, Map<string, number>>();

export function measureWith(how: Measure): void {
  measure = how;
  known.clear();
}

/** Width of a text on one line. */
export function textWidth(text: string, style: FontStyle): number {
  const face = `${style.face}${style.bold}${style.italic}`;
  let widths = known.get(face);
  if (!widths) {
    widths = new Map();
    known.set(face, widths);
  }
  let sum = 0;
  for (const char of lettersOf(text)) {
    let width = widths.get(char);
    if (width === undefined) {
      width = measure(char, style);
      widths.set(char, width);
    }
    sum += width;
  }
  return sum * style.size;
}
