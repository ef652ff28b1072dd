import { column, row } from './arrange.ts';
import { OUTLINE } from './colors.ts';
import { type Ground, group, type Part, type Place, part, placed, type Spot } from './part.ts';
import { listGround, picture, sheet } from './pictures.ts';
import { label, spaced } from './text.ts';

/** One scene: what a view, a pop-up or a cell is made of. */
export interface Scene {
  width: number;
  height: number;
  /** How it is shown: pictures of scenes put around it what the game puts there. */
  shown: 'panel' | 'activity' | 'popup' | 'view' | 'cell';
  /** Its nodes stand side by side with those of other cells, without a container. */
  flat: boolean;
  /** Names of the tabs that the game puts below the panel. */
  window?: readonly string[];
  subTabs?: readonly string[] | undefined;
  ground: Ground;
  parts: readonly Part[];
}

export const FULL = { w: 720, h: 1280 } as const;

/** A title that code sets: { as: 'x_title', text: '…' }. */
type Title = string | { as: string; text: string };

const RIBBON = 'PublicSource/ribbon.png';

/** Title on its plaque. */
export function ribbon(title: Title, place: Spot & { w: number }): Part {
  const { as, text } = typeof title === 'string' ? { as: '', text: title } : title;
  const words = label(as, spaced(text), {
    style: 'title',
    align: 'center',
    valign: 'middle',
    top: 0,
    h: 62,
    stroke: 4,
    strokeColor: OUTLINE,
  });
  return group([picture(RIBBON, { kind: 'titleRibbon', left: 0, w: place.w, h: 72 }), words], {
    ...place,
    h: 72,
    ground: 'azure',
  });
}

/** Things on a sunken ground: a list, a grid, some texts. Without a height it takes the room that there is. */
export function inset(content: Part | readonly Part[], place: Spot & { pad?: number } = {}): Part {
  const { pad = 20, h, ...spot } = place;
  const it = Array.isArray(content) ? column(content) : (content as Part);
  const height = h ?? (it.h ? it.h + 2 * pad : 0);
  const inner = placed({ left: pad, right: pad, top: pad, bottom: pad }, it);
  return group([listGround(), inner], { ...spot, w: spot.w ?? 0, h: height });
}

interface PanelOptions {
  title?: Title;
  /** Tabs on the sheet. */
  tabs?: Part;
  /** Texts on the left and buttons on the right, at the foot. */
  foot?: readonly Part[];
  /** Names of the panels that share the window: their tabs take the room beside the back button. */
  window?: readonly string[];
  /** Lies below everything; the usual one when left out. */
  ground?: Part;
}

/** Fills a screen of any height: its last rows are stretched. */
export const panelGround = (path = 'PublicSource/panelGround.jpg'): Part =>
  picture(path, { left: 0, right: 0, top: 0, bottom: 0, ...FULL, edges: '1276,1,1,1', touch: true });

const panel = (shown: Scene['shown'], window: readonly string[], parts: readonly Part[]): Scene => {
  return { width: FULL.w, height: FULL.h, shown, flat: false, window, ground: 'silk', parts };
};

/** A window of the whole screen. Both bars, the back button and the tabs of its window lie above it by themselves. */
export function fullPanel(options: PanelOptions, parts: readonly Part[]): Scene {
  const { title, tabs, foot, window = [], ground = panelGround() } = options;
  const inSheet = foot !== undefined && window.length > 0;
  return panel('panel', window, [
    ground,
    sheet({ left: 8, right: 8, top: 136, bottom: 202 }),
    ...(title ? [ribbon(title, { centerX: 0, top: 106, w: 380 })] : []),
    ...(tabs ? [placed({ left: 33, top: 182 }, tabs)] : []),
    column(parts, { left: 28, right: 28, top: tabs ? 226 : 182, bottom: inSheet ? 320 : 242 }),
    ...(foot && inSheet ? [sheetFoot(foot)] : []),
    ...(foot && !inSheet
      ? [group([footRow(foot)], { left: 118, right: 30, bottom: 118, h: 54, ground: 'azure' })]
      : []),
  ]);
}

/**
 * A panel about one figure: it stands on a stone with `around` beside and above it, over a sheet at the foot.
 * `around` ends where the sheet begins; the figure's feet are 68 above that.
 */
export function figurePanel(options: PanelOptions, around: readonly Part[], parts: readonly Part[]): Scene {
  const { title, tabs, foot, window = [], ground = panelGround('Hero/heroGround_hero_star_bg.jpg') } = options;
  const stone = picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, bottom: 19, w: 380 });
  return panel('panel', window, [
    ground,
    sheet({ left: 8, right: 8, bottom: 202, h: 438 }),
    group([stone, ...around], { left: 0, right: 0, top: 104, bottom: 640, ground: 'scenery' }),
    ...(title ? [ribbon(title, { centerX: 0, top: 102, w: 330 })] : []),
    ...(tabs ? [placed({ left: 33, bottom: 564 }, tabs)] : []),
    column(parts, { left: 28, right: 28, bottom: foot ? 320 : 242, h: (tabs ? 246 : 290) + (foot ? 0 : 78) }),
    ...(foot ? [sheetFoot(foot)] : []),
  ]);
}

const sheetFoot = (foot: readonly Part[]): Part => footRow(foot, { left: 44, right: 44, bottom: 248 });

/** In a row or column, takes what the others leave. */
export const space = group([], { w: 0, h: 0 });

function footRow(parts: readonly Part[], spot: Spot = {}): Part {
  const isButton = (it: Part) => it.scripts.length > 0;
  return row([...parts.filter((it) => !isButton(it)), space, ...parts.filter(isButton)], { ...spot, h: 54 });
}

interface ActivityOptions {
  window?: readonly string[];
  /** Names of the activities that share its tab. */
  subTabs?: readonly string[];
  /** The picture with the offer, and what stands on it. */
  poster: string;
  offer?: readonly Part[];
}

/** A page of an activity: its offer on a picture, then rows. Title and currencies stand above it by themselves. */
export function activityPanel(
  { poster, offer = [], window = [], subTabs }: ActivityOptions,
  parts: readonly Part[],
): Scene {
  const top = group([picture(poster, { w: 690, h: 190 }), ...offer], {
    left: 15,
    top: 168,
    w: 690,
    h: 190,
    ground: 'scenery',
  });
  const rows = column(parts, { left: 15, right: 15, top: 370, bottom: subTabs ? 274 : 220 });
  return { ...panel('activity', window, [panelGround(), top, rows]), subTabs, ground: 'azure' };
}

interface PopupOptions {
  title?: Title;
  /** 560, with grids or two columns 640, with rows of 620 and more 704. */
  w?: 560 | 640 | 704;
  /** Left out, it is as high as its content. */
  h?: number;
  tabs?: Part;
  /** One button or two; more texts and buttons stand in a row. */
  foot?: readonly Part[];
}

/** A window over the others. The game dims what lies behind and adds the strip that says how to close it. */
export function popup({ title, w = 560, h, tabs, foot }: PopupOptions, parts: readonly Part[]): Scene {
  const [top, bottom] = [tabs ? 100 : 66, foot ? 134 : 36];
  const side = tabs ? 20 : 36;
  const content = column(parts);
  if (!h && !content.h) throw new Error('A pop-up whose content takes the room that there is needs a height');
  const height = h ?? top + content.h + bottom;
  const y = Math.max(60, Math.min(615 - height / 2, 1120 - height));
  const frame = { x: (FULL.w - w) / 2, y, w, h: height };
  const things = [
    ...(title ? [ribbon(title, { centerX: 0, top: -34, w: 360 })] : []),
    ...(tabs ? [placed({ left: 26, top: 56 }, tabs)] : []),
    placed({ left: side, right: side, top, bottom }, content),
    ...(foot ? [popupFoot(foot)] : []),
  ];
  // The game looks at the first node to find out where the window ends.
  return panel('popup', [], [sheet({ ...frame, touch: true }), group(things, frame)]);
}

function popupFoot(parts: readonly Part[]): Part {
  const onlyButtons = parts.length < 3 && parts.every((it) => it.scripts.length > 0);
  return onlyButtons
    ? row(parts, { centerX: 0, bottom: 50, gap: 60 })
    : footRow(parts, { left: 36, right: 36, bottom: 50 });
}

/** A row, a tile or any other piece that lists show many of. */
export const cell = (width: number, height: number, parts: readonly Part[], ground: Ground = 'silk'): Scene => ({
  ...{ width, height, shown: 'cell', flat: false, ground, parts },
});
/** The same for a `flatList`. Its nodes lie layer by layer with those of the other cells. */
export const flatCell = (width: number, height: number, parts: readonly Part[], ground: Ground = 'silk'): Scene => ({
  ...cell(width, height, parts, ground),
  flat: true,
});
/** A scene that follows none of the patterns; text on it has an outline unless it stands on something. */
export const view = (parts: readonly Part[], size: Place & { ground?: Ground } = {}): Scene => {
  const { w = FULL.w, h = FULL.h, ground = 'scenery' } = size;
  return { width: w, height: h, shown: 'view', flat: false, ground, parts };
};
export { part };
