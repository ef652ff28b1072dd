import { type FontStyle, textWidth } from './font.ts';
import { lettersOf } from './letters.ts';

export interface TextStyle extends FontStyle {
  color: string;
  /** Width of the outline; half of it lies outside the letters. */
  stroke: number;
  strokeColor: string;
  underline: boolean;
}

/** A piece of text in one style. `link` is reported when the piece is tapped. */
export interface Run {
  text: string;
  style: TextStyle;
  link?: string | undefined;
}

/** A piece of one line, placed: x and y are the corner of its letters' box. */
export interface Piece extends Run {
  x: number;
  y: number;
  width: number;
}

export interface Typeset {
  pieces: Piece[];
  width: number;
  height: number;
  lines: number;
}

export interface Paragraph {
  /** Width to wrap at; without one only line breaks end a line. */
  wrapAt?: number | undefined;
  leading: number;
  align: 'left' | 'center' | 'right';
  /** Width in which lines are aligned; their own widest when left out. */
  room?: number | undefined;
}

const SHARE = { left: 0, center: 0.5, right: 1 } as const;
const OF_WORDS = /^[\w'+\-/]/;
/** No line begins with these. */
const CLOSING = '，。！？：；、）》」』】”’…%,.!?:;)]}';

interface Line {
  runs: (Run & { width: number })[];
  width: number;
  height: number;
}

/** Breaks runs into lines and places every piece. */
export function typeset(runs: readonly Run[], { wrapAt, leading, align, room }: Paragraph): Typeset {
  const lines = breakLines(runs, wrapAt ?? Number.POSITIVE_INFINITY);
  const width = Math.max(0, ...lines.map((line) => line.width));
  const pieces: Piece[] = [];
  let y = 0;
  for (const line of lines) {
    let x = ((room ?? width) - line.width) * SHARE[align];
    for (const run of line.runs) {
      if (run.text) pieces.push({ ...run, x, y: y + line.height - run.style.size });
      x += run.width;
    }
    y += line.height + leading;
  }
  return { pieces, width: Math.ceil(width), height: lines.length ? y - leading : 0, lines: lines.length };
}

/** Letters that are written smaller keep at least this share of their size. */
const SMALLEST = 0.5;

/** A line in smaller letters, where it is longer than its room. */
export function fitted(line: Piece, room: number, align: Paragraph['align']): Piece {
  const { y, width, style } = line;
  if (width < room + 1) return line;
  const by = Math.max(room / width, SMALLEST);
  return {
    ...line,
    x: (room - width * by) * SHARE[align],
    y: y + (style.size * (1 - by)) / 2,
    width: width * by,
    style: { ...style, size: style.size * by, stroke: style.stroke * by },
  };
}

function breakLines(runs: readonly Run[], wrapAt: number): Line[] {
  const lines: Line[] = [];
  let line: Line | undefined;
  const nextLine = (size: number): Line => {
    line = { runs: [], width: 0, height: size };
    lines.push(line);
    return line;
  };
  for (const run of runs) {
    for (const [index, part] of run.text.split('\n').entries()) {
      if (index > 0 || !line) nextLine(run.style.size);
      for (const piece of wrap(part, run.style, wrapAt, line?.width ?? 0)) {
        const into: Line = piece.newLine || !line ? nextLine(run.style.size) : line;
        into.runs.push({ ...run, text: piece.text, width: piece.width });
        into.width += piece.width;
        into.height = Math.max(into.height, run.style.size);
      }
    }
  }
  return lines;
}

interface Wrapped {
  text: string;
  width: number;
  newLine: boolean;
}

/** Cuts a text where it would pass the edge: between ideographs, and between words of letters and digits. */
function wrap(text: string, style: FontStyle, wrapAt: number, start: number): Wrapped[] {
  const whole = textWidth(text, style);
  if (start + whole <= wrapAt) return [{ text, width: whole, newLine: false }];
  const out: Wrapped[] = [];
  let current: Wrapped = { text: '', width: 0, newLine: false };
  const cut = () => {
    if (current.text || out.length || start > 0) out.push(current);
    current = { text: '', width: 0, newLine: true };
  };
  for (const word of wordsOf(text)) {
    const from = current.newLine ? 0 : start;
    const width = textWidth(word, style);
    if (from + current.width + width > wrapAt && from + current.width > 0) cut();
    if (width > wrapAt) {
      for (const char of lettersOf(word)) {
        const one = textWidth(char, style);
        if (current.width + one > wrapAt && current.width > 0) cut();
        current.text += char;
        current.width += one;
      }
    } else if (current.text || !current.newLine || word.trim()) {
      current.text += word;
      current.width += width;
    }
  }
  return [...out, current];
}

/** Units that stay together: a word, or one ideograph with the marks that close it. */
function wordsOf(text: string): string[] {
  const words: string[] = [];
  let isInWord = false;
  for (const letter of lettersOf(text)) {
    const isOfWord = OF_WORDS.test(letter);
    if (words.length && ((isInWord && isOfWord) || CLOSING.includes(letter))) words[words.length - 1] += letter;
    else words.push(letter);
    isInWord = isOfWord;
  }
  return words;
}
