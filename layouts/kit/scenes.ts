import { OUTLINE, onAzure } from './colors.ts';
import { image, label, picture, type TextOptions, text } from './elements.ts';
import { corner, group, type Part, type Place, part, placed } from './part.ts';

/** One scene: what a view, a pop-up or a cell is made of. */
export interface Scene {
  width: number;
  height: number;
  /** The nodes also stand flat in a recycling list. */
  flat: boolean;
  parts: Part[];
}

export const FULL = { w: 720, h: 1280 } as const;
const FRAME = 'PublicSource/frame.png';

const scene = (width: number, height: number, parts: readonly Part[], flat = false): Scene => ({
  width,
  height,
  flat,
  parts: [...parts],
});

/** Title on its plaque; the title can have a field. */
export function ribbon(title: string | Part, place: Place & { w: number }): Part {
  const words: TextOptions = {
    size: 28,
    face: 'title',
    bold: true,
    color: onAzure.title,
    stroke: 4,
    strokeColor: OUTLINE,
  };
  const line = { ...words, x: 0, y: 0, w: place.w, h: 62, align: 'center', valign: 'middle' } as const;
  const ground = picture('PublicSource/ribbon.png', {
    kind: 'titleRibbon',
    grid: '0,90,0,90',
    x: 0,
    y: 0,
    w: place.w,
    h: 72,
  });
  const caption =
    typeof title === 'string'
      ? text(title, line)
      : { ...title, ...sized(line), set: { ...label('', '', line).set, ...title.set } };
  return group([ground, caption], { ...place, h: 72 });
}
const sized = ({ x, y, w, h }: { x: number; y: number; w: number; h: number }) => ({
  place: { x, y, w, h },
  w,
  h,
  sized: true,
});

/** A title that code sets. */
export const title = (as: string, words: string): Part => ({ ...part('Label', as, {}), set: { text: words } });

/** The paper that things lie on. */
export const sheet = (place: Place): Part => picture(FRAME, { kind: 'popupFrame', grid: '56,56,56,56', ...place });
/** Sunken ground of lists and grids. */
export const listGround = (place: Place): Part =>
  picture('PublicSource/listGround.png', { kind: 'listGround', grid: '16,16,16,16', ...place });
export const rowGround = (place: Place = {}): Part =>
  picture('PublicSource/rowGround.png', { kind: 'rowGround', grid: '20,20,20,20', w: 636, h: 116, ...place });
export const darkPlate = (place: Place): Part =>
  picture('PublicSource/darkPlate.png', { kind: 'darkPlate', grid: '14,14,14,14', ...place });
export const redDot = (as: string, place: Place = {}): Part =>
  image(as, 'PublicImage/img_redDot.png', { w: 26, h: 26, hidden: true, ...place });

/** A part with a red dot half over its upper right corner. */
export function withDot(as: string, it: Part, hidden = true): Part {
  return group([corner(0, 0, it), redDot(as, { x: it.w - 18, y: -8, hidden })], { ...it.place, w: it.w, h: it.h });
}

/** Below each other from the top; what comes after the part that grows hangs on the lower edge. */
export function stack(
  parts: readonly Part[],
  { gap = 12, ...area }: { gap?: number; left: number; w: number; top: number; bottom: number },
): Part[] {
  const free = (it: Part) =>
    it.place.x === undefined && it.place.y === undefined && it.place.bottom === undefined && it.place.top === undefined;
  const flowing = parts.filter(free);
  const grows = flowing.findIndex((it) => it.place.grow);
  const upper = grows < 0 ? flowing : flowing.slice(0, grows);
  const lower = grows < 0 ? [] : flowing.slice(grows + 1);
  const out = parts.filter((it) => !free(it));
  let top = area.top;
  for (const it of upper) {
    out.push(corner(area.left, top, it));
    top += it.h + gap;
  }
  let bottom = area.bottom;
  for (const it of [...lower].reverse()) {
    out.push(placed({ x: area.left, bottom }, it));
    bottom += it.h + gap;
  }
  const growing = flowing[grows];
  if (growing) out.push({ ...placed({ x: area.left, top, bottom, w: area.w }, growing), w: area.w });
  return out;
}

/** A list, grid or text on its sunken ground. It takes the room that is left. */
export function inset(
  it: Part,
  { padX = 20, padY = 20, ...place }: Place & { padX?: number; padY?: number } = {},
): Part {
  const { w = 664, h = 0 } = place;
  const inner = { ...placed({ left: padX, right: padX, top: padY, bottom: padY }, it), w: w - 2 * padX, sized: true };
  return group([listGround({ left: 0, right: 0, top: 0, bottom: 0, w, h }), inner], { grow: h === 0, ...place, w, h });
}

interface FullPanel {
  title?: string | Part;
  /** What lies below the sheet. */
  ground?: Part;
  /** Where the things on the sheet begin and, from the lower edge, end. */
  top?: number;
  bottom?: number;
}

export const panelGround = (path = 'PublicSource/panelGround.jpg'): Part =>
  picture(path, {
    kind: 'panelGround',
    ...FULL,
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    grid: '1276,1,1,1',
    touch: true,
  });

/** A window of the whole screen: ground, sheet, title. Both bars and the back button lie above it by themselves. */
export function fullPanel(
  { title, ground = panelGround(), top = 182, bottom = 242 }: FullPanel,
  parts: readonly Part[],
): Scene {
  return scene(FULL.w, FULL.h, [
    ground,
    sheet({ x: 8, top: 136, bottom: 202, w: 704 }),
    ...(title ? [ribbon(title, { x: 170, y: 106, w: 380 })] : []),
    ...stack(parts, { left: 28, w: 664, top, bottom }),
  ]);
}

/** Beside the back button of a panel without tabs below it: a text from the left, buttons from the right. */
export function bottomRow(...parts: Part[]): Part {
  const buttons = parts.filter((it) => it.is !== 'Label');
  const words = parts.filter((it) => it.is === 'Label');
  const from = 690 - buttons.length * 170 + 12;
  return group(
    [
      ...words.map((it, i) => corner(118, (54 - it.h) / 2 + i * 26, it)),
      ...buttons.map((it, i) => corner(from + i * 170, 0, it)),
    ],
    { x: 0, bottom: 118, w: 720, h: 54 },
  );
}

interface Popup {
  title?: string | Part;
  w?: 560 | 640 | 704;
  h: number;
  y?: number;
}

/** A window over the others. Parts are placed from the corner of its frame. */
export function popup(
  { title, w = 560, h, y = Math.max(60, Math.min(615 - h / 2, 1120 - h)) }: Popup,
  parts: readonly Part[],
): Scene {
  const x = (FULL.w - w) / 2;
  return scene(FULL.w, FULL.h, [
    sheet({ x, y, w, h, touch: true }),
    ...(title ? [ribbon(title, { x: 180, y: y - 34, w: 360 })] : []),
    group(stack(parts, { left: 36, w: w - 72, top: 66, bottom: 36 }), { x, y, w, h }),
  ]);
}

/** The buttons at the foot of a pop-up of the given size. */
export function popupButtons(frame: { w: number; h: number }, ...buttons: Part[]): Part {
  const steps = buttons.length === 1 ? [(frame.w - buttons[0]!.w) / 2] : [frame.w / 2 - 188, frame.w / 2 + 30];
  return group(
    buttons.map((it, i) => corner(steps[i] ?? 0, 0, it)),
    { x: 0, y: frame.h - 104, w: frame.w, h: 54 },
  );
}

/** A row, a tile or any other piece that lists show many of. */
export const cell = (w: number, h: number, parts: readonly Part[]): Scene => scene(w, h, parts);
/** The same for a recycling list that keeps the nodes of all cells in one container. */
export const flatCell = (w: number, h: number, parts: readonly Part[]): Scene => scene(w, h, parts, true);
/** A scene that follows none of the patterns. */
export const free = (parts: readonly Part[], size: { w: number; h: number } = FULL): Scene =>
  scene(size.w, size.h, parts);
