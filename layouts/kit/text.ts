export { spaced } from '../../src/engine/text/spaced.ts';

import { type Face, textWidth } from '../../src/engine/text/font.ts';
import type { Tone } from './colors.ts';
import { defined } from './defined.ts';
import { type Part, type Place, part } from './part.ts';

interface Look {
  size?: number;
  bold?: boolean;
  face?: Face;
  /** What the colour means; the ground decides which one it is. */
  tone?: Tone;
}

const styles = {
  body: {},
  strong: { bold: true },
  caption: { tone: 'caption' },
  minor: { size: 18, tone: 'minor' },
  note: { size: 18, tone: 'minor' },
  heading: { size: 22, bold: true },
  name: { size: 24, bold: true, tone: 'title' },
  title: { size: 28, bold: true, face: 'title', tone: 'title' },
  good: { bold: true, tone: 'good' },
  bad: { bold: true, tone: 'bad' },
} satisfies Record<string, Look>;
export type Style = keyof typeof styles;

export interface TextOptions extends Look, Place {
  style?: Style;
  /** Only where the game's code or a picture fixes it; a tone follows the ground. */
  color?: string;
  align?: 'left' | 'center' | 'right';
  valign?: 'top' | 'middle' | 'bottom';
  /** Width of the outline, and its colour. */
  stroke?: number;
  strokeColor?: string;
  /** Grows with its words only so far; longer ones are written smaller, as they are in a given width. */
  maxWidth?: number;
  /** Wraps, with room for this many lines. */
  lines?: number;
  /** Wraps, and is as high as its words need: for a `vbox`. */
  wraps?: boolean;
  leading?: number;
  underline?: boolean;
  overflow?: 'clip' | 'scroll';
}

/** Text with a field. `words` are what it shows until code sets it: the longest that it has to hold. */
export function label(as: string, words: string, given: Style | TextOptions = {}): Part {
  const { style = 'body', ...options } = typeof given === 'string' ? { style: given } : given;
  const { size = 20, bold, face, tone, lines, wraps, ...rest } = { ...(styles[style] as Look), ...options };
  const { color, align, valign, stroke, strokeColor, underline, overflow, maxWidth, ...more } = rest;
  const written = words.split('\n');
  const rows = lines ?? written.length;
  const { leading = rows > 1 ? 8 : undefined, ...place } = more;
  const font = { size, face: face ?? 'text', bold: bold ?? false, italic: false };
  const widest = Math.max(...written.map((line) => textWidth(line, font)));
  // Text that wraps or stands in the middle of a room takes that room; other text grows with its words.
  const fills = place.w === undefined && (lines !== undefined || align !== undefined);
  const look = { color, bold, face, align, valign, stroke, strokeColor, leading, underline, overflow, maxWidth };
  return part('Label', as, place, {
    w: place.w ?? (fills ? 0 : Math.ceil(widest)),
    h: place.h ?? rows * size + (rows - 1) * (leading ?? 0),
    free: { w: place.w === undefined && !fills, h: place.h === undefined && lines === undefined },
    ...(tone && { tone }),
    set: { fontSize: size, ...defined(look), ...((lines || wraps) && { wordWrap: true }), text: words },
  });
}
/** A label for a `flatCell` that keeps the node: it still has its last text when the cell is used again. */
export const keptLabel = (as: string, words: string, given: Style | TextOptions = {}): Part => ({
  ...label(as, words, given),
  is: 'Text',
});
/** A name in the middle of a `namePlate`. A long one is written smaller, so that it stays clear of the plate's ends. */
export const plateName = (as: string, words: string, options: TextOptions): Part =>
  label(as, words, { bold: true, tone: 'title', align: 'center', left: 20, right: 20, ...options });
/** Text that code never changes. */
export const text = (words: string, given: Style | TextOptions = {}): Part => label('', words, given);

/** Text in several colours and with links, which code writes. */
export function richText(as: string, sample: string, given: Style | TextOptions = {}): Part {
  const it = label(as, '', given);
  const { text: _, wordWrap, ...set } = it.set;
  return { ...it, is: 'RichText', set, place: { sample, ...it.place } };
}
