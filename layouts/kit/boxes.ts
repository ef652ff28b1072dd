import { FntCMD } from '../../src/ui/widgets/FntCMD.ts';
import { NAME_HEIGHT } from '../../src/ui/widgets/iconSize.ts';
import { defined } from './defined.ts';
import { type Cell, type Part, type Place, part, reach } from './part.ts';

/** A real node around others, which code can move, hide or fill. Taps pass through its empty parts. */
export function box(as: string, parts: readonly Part[], place: Place = {}): Part {
  const { w = reach(parts, 'x'), h = reach(parts, 'y') } = place;
  return part('Box', as, place, { w, h, parts });
}

/** A box that shows nothing beyond its edges. */
export function clippedBox(as: string, parts: readonly Part[], place: Place = {}): Part {
  const whole = box(as, parts, place);
  return { ...whole, set: { ...whole.set, clipped: true } };
}

interface LineBox extends Place {
  gap?: number;
  /** How the parts stand across the line. */
  align?: 'start' | 'middle' | 'end';
  /** Where the line stands in a box that is longer than it. */
  pack?: 'start' | 'middle' | 'end';
}

/** Holds its visible parts side by side, also when code changes their texts or hides some. */
export const hbox = (as: string, parts: readonly Part[], line: LineBox = {}): Part =>
  lineBox('HBox', as, parts, { align: 'middle', ...line });
export const vbox = (as: string, parts: readonly Part[], line: LineBox = {}): Part => lineBox('VBox', as, parts, line);

function lineBox(
  is: 'HBox' | 'VBox',
  as: string,
  parts: readonly Part[],
  { gap = 0, align, pack, ...place }: LineBox,
): Part {
  const across = is === 'HBox';
  const sizes = parts.map(({ w, h, place: { scale = 1 } }) => ({ w: w * scale, h: h * scale }));
  const long = sizes.reduce((sum, it) => sum + (across ? it.w : it.h), gap * Math.max(0, parts.length - 1));
  const broad = Math.max(0, ...sizes.map((it) => (across ? it.h : it.w)));
  const { w = across ? long : broad, h = across ? broad : long } = place;
  const free = { w: place.w === undefined && across, h: place.h === undefined && !across };
  return part(is, as, place, { w, h, free, set: defined({ space: gap || undefined, align, pack }), parts });
}

interface ListOptions extends Omit<Place, 'sample'> {
  /** The scene of its cells. */
  cell: string;
  /** Cells side by side; a list with `rows` scrolls sideways instead. */
  columns?: number;
  rows?: number;
  gap?: number;
  /** Gap between rows, where it differs. */
  gapY?: number;
  /** The words that the list shows by itself when code fills it with no data. Code may set `emptyText` to others. */
  empty?: string;
  /** What the cells show in pictures of the scene. Left out: a few cells with their own samples. */
  sample?: readonly Cell[];
}

const ofCells = (cell: string, set: Part['set'], emptyText: string | undefined): Partial<Part> =>
  emptyText === undefined ? { cell, set } : { cell, set: { ...set, emptyText }, scripts: ['EmptyNotice'] };

/** Shows a cell for each piece of data. Without a size it takes the room that there is. */
export function list(as: string, { cell, columns, rows, gap = 0, gapY = gap, empty, ...place }: ListOptions): Part {
  const shape = rows ? { repeatY: rows, vertical: false } : { repeatX: columns ?? 1 };
  return part('List', as, place, ofCells(cell, { ...shape, spaceX: gap, spaceY: gapY }, empty));
}
/** A list that keeps the nodes of all cells in one container, for many rows that are all alike. Takes a `flatCell`. */
export function flatList(
  as: string,
  { cell, columns = 1, rows, gap = 0, gapY = gap, empty, ...place }: ListOptions,
): Part {
  const shape = rows ? { row: rows } : { column: columns };
  return part('ABaseList', as, place, ofCells(cell, { ...shape, gapX: gap, gapY }, empty));
}
/** Scrolls what is larger than it. */
export const scroll = (as: string, parts: readonly Part[], place: Place = {}): Part =>
  part('ScrollPanel', as, place, { parts });

/** A node of a class that the game brings. */
const widget =
  (is: string, size: number) =>
  (as: string, place: Place = {}): Part =>
    part(is, as, place, { w: place.w ?? size, h: place.h ?? place.w ?? size });
/** An item's picture with its count; a tap opens its tip. */
export const itemIcon = widget('PublicIconUi', 94);

interface StripOptions extends Omit<Place, 'sample'> {
  /** Side of an icon. */
  size?: number;
  gap?: number;
  /** With more than one, the icons wrap and what doesn't fit is scrolled to downwards. */
  rows?: number;
  /** Where the icons stand when they leave room. */
  pack?: 'start' | 'middle' | 'end';
  /** Each has its name below it. */
  named?: boolean;
  /** How many pictures of the scene show. */
  sample?: number;
}
/** The things of an award or a cost, in any kind of view or cell: `this.x_list.show(row.award)`. */
export function awardStrip(as: string, options: StripOptions = {}): Part {
  const { size = 94, named = false, gap = named ? 14 : 6, rows = 1, pack = 'start', sample = 4, ...place } = options;
  const { h = rows * (size + (named ? NAME_HEIGHT : 0) + gap) - gap } = place;
  const set = { iconSize: size, gap, pack, isNamed: named, wraps: rows > 1 };
  return part('AwardStrip', as, { ...place, sample: { count: sample } }, { h, set });
}

/** A player's head in its frame. */
export const headIcon = widget('HeadUi', 94);
/** A player's figure, perhaps on a mount. x and y are where its feet stand. */
export const figure = widget('UserUi', 0);

interface Digits extends Place {
  /** Height of the digits. */
  size?: number;
  font?: keyof typeof FntCMD;
  pack?: 'start' | 'middle' | 'end';
}
/** A number in pictures: `writer` is the node with which code writes it into the box. */
export function digits(as: string, writer: string, sample: string, options: Digits = {}): Part {
  const { size = 20, font = 'PROP_WHITE', pack = 'start', ...place } = options;
  const scale = size / 20;
  const shown = { text: sample, font: FntCMD[font], pack };
  const digit = part('BitmapFontUi', writer, { sample: shown }, { free: { w: true, h: true } });
  const room = place.w === undefined ? {} : { w: place.w / scale };
  return hbox(as, [digit], { ...place, ...room, h: 20, scale, align: 'middle', pack });
}
