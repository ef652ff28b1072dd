import { type Face, textWidth } from '../../src/engine/text/font.ts';
import type { PictureHint } from '../../standin/art/index.ts';
import { type ButtonColor, buttons, onSilk } from './colors.ts';
import { type Part, type Place, part } from './part.ts';

/** What the picture shows, where its path does not say it. */
export interface PictureOptions extends Place, Omit<PictureHint, 'width' | 'height'> {
  /** "top, right, bottom, left": edges that keep their size when the picture is stretched. */
  grid?: string;
  gray?: boolean;
  /** Pictures that code shows here instead, with what they show. */
  also?: Record<string, PictureHint>;
}

/** A picture with a field. Without a size it shows in its own. */
export function image(as: string, path: string, options: PictureOptions = {}): Part {
  const { grid, gray, also, kind, quality, stars, word, sign, ...place } = options;
  const size = grid ? {} : { width: place.w, height: place.h };
  const told = { kind, quality, stars, word, sign, ...size };
  const hint = Object.fromEntries(Object.entries(told).filter(([, value]) => value !== undefined)) as PictureHint;
  return part('Image', as, place, {
    sized: place.w !== undefined || place.h !== undefined,
    set: { ...(path && { skin: path }), ...(grid && { sizeGrid: grid }), ...(gray && { gray }) },
    hints: { ...(path && Object.keys(hint).length && { [path]: hint }), ...also },
  });
}
/** A picture that code never asks for. */
export const picture = (path: string, options: PictureOptions = {}): Part => image('', path, options);

export interface TextOptions extends Place {
  size?: number;
  color?: string;
  bold?: boolean;
  face?: Face;
  align?: 'left' | 'center' | 'right';
  valign?: 'top' | 'middle' | 'bottom';
  /** Width of the outline, and its colour. */
  stroke?: number;
  strokeColor?: string;
  leading?: number;
  wrap?: boolean;
  underline?: boolean;
  overflow?: 'clip' | 'scroll';
}

/** Text with a field. `text` is what it shows until code sets it: the longest that it has to hold. */
export function label(as: string, text: string, options: TextOptions = {}): Part {
  const {
    size = 20,
    color = onSilk.main,
    bold,
    face,
    align,
    valign,
    stroke,
    strokeColor,
    leading,
    wrap,
    ...rest
  } = options;
  const { underline, overflow, ...place } = rest;
  const style = { size, face: face ?? 'text', bold: bold ?? false, italic: false };
  const lines = text.split('\n');
  const w = place.w ?? Math.ceil(Math.max(...lines.map((line) => textWidth(line, style))));
  const h = place.h ?? lines.length * size + (lines.length - 1) * (leading ?? 0);
  const look = { color, bold, face, align, valign, stroke, strokeColor, leading, wordWrap: wrap, underline, overflow };
  const set = Object.fromEntries(Object.entries(look).filter(([, value]) => value !== undefined));
  return part('Label', as, place, {
    w,
    h,
    sized: place.w !== undefined || place.h !== undefined,
    set: { fontSize: size, ...set, text },
  });
}
/** Text that code never changes. */
export const text = (words: string, options: TextOptions = {}): Part => label('', words, options);

export interface ButtonOptions extends Place {
  /** 127 x 46 in place of 158 x 54. */
  small?: boolean;
  /** Field of the caption. */
  caption?: string;
  size?: number;
}

/** Two characters stand apart, so that they fill a button. */
export const spaced = (words: string): string =>
  /^[\u4e00-\u9fff]{2}$/.test(words) ? `${words[0]} ${words[1]}` : words;

export function button(as: string, color: ButtonColor, words = '', options: ButtonOptions = {}): Part {
  const { small = false, caption = '', size = small ? 20 : 24, ...place } = options;
  const { w = small ? 127 : 158, h = small ? 46 : 54 } = place;
  const name = small ? `sm${color[0]!.toUpperCase()}${color.slice(1)}` : color;
  const path = small ? `PublicImage/btn_pubilc_${name}.png` : `PublicImage/btn_public_${name}.png`;
  const lip = 6;
  const look = {
    color: buttons[color].label,
    ...(color !== 'yellow' && { stroke: 4, strokeColor: buttons[color].lip }),
  };
  const line = { x: 0, y: 0, w, h: h - lip, align: 'center', valign: 'middle', bold: true } as const;
  return part(
    'Image',
    as,
    { touch: true, ...place },
    {
      w,
      h,
      set: { skin: path, sizeGrid: '20,24,20,24' },
      scripts: ['BtnScript'],
      parts: words || caption ? [label(caption, spaced(words), { ...line, size, ...look })] : [],
    },
  );
}

/** A node of a class that the game registers: an item's icon, a head, a number in pictures. */
export const widget = (is: string, as: string, place: Place): Part => part(is, as, place);

/** A real node that holds others; touches pass through its empty parts. */
export function box(as: string, parts: readonly Part[], place: Place): Part {
  return part('Box', as, place, { parts: [...parts] });
}

interface LineBox extends Place {
  space?: number;
  align?: 'start' | 'middle' | 'end';
}
/** Holds its visible parts side by side, also when code changes them. */
export function hbox(
  as: string,
  parts: readonly Part[],
  { space = 0, align = 'middle', ...place }: LineBox = {},
): Part {
  const w = parts.reduce((sum, it) => sum + it.w, space * Math.max(0, parts.length - 1));
  const h = place.h ?? Math.max(0, ...parts.map((it) => it.h));
  return part('HBox', as, place, { w, h, sized: place.h !== undefined, set: { space, align }, parts: [...parts] });
}
export function vbox(as: string, parts: readonly Part[], { space = 0, align = 'start', ...place }: LineBox = {}): Part {
  const h = parts.reduce((sum, it) => sum + it.h, space * Math.max(0, parts.length - 1));
  const w = place.w ?? Math.max(0, ...parts.map((it) => it.w));
  return part('VBox', as, place, { w, h, sized: place.w !== undefined, set: { space, align }, parts: [...parts] });
}

interface ListOptions extends Place {
  /** The scene of its cells. */
  cell: string;
  columns?: number;
  gap?: number;
  gapY?: number;
  /** Scrolls sideways, in this many rows. */
  rows?: number;
}
/** Shows a cell for each piece of data. */
export function list(as: string, { cell, columns, gap = 0, gapY = gap, rows, ...place }: ListOptions): Part {
  const set = { repeatX: columns, repeatY: rows, spaceX: gap, spaceY: gapY, vertical: rows === undefined };
  return part('List', as, place, {
    cell,
    set: Object.fromEntries(Object.entries(set).filter(([, value]) => value !== undefined)),
  });
}
/** A list that puts the nodes of all its cells into one container, for many rows that are all alike. */
export function flatList(as: string, { cell, columns, gap = 0, gapY = gap, rows, ...place }: ListOptions): Part {
  const set = { ...(rows ? { row: rows } : { column: columns ?? 1 }), gapX: gap, gapY };
  return part('ABaseList', as, place, { cell, set });
}
export const panel = (as: string, parts: readonly Part[], place: Place): Part =>
  part('ScrollPanel', as, place, { parts: [...parts] });
export const richText = (as: string, { size = 20, color = onSilk.main, ...place }: TextOptions): Part =>
  part('RichText', as, place, { set: { fontSize: size, color } });
