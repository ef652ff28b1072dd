import { ABOVE, type Room } from '../../standin/art/draw/rooms.ts';
import { column, row, space } from './arrange.ts';
import { hbox } from './boxes.ts';
import { OUTLINE } from './colors.ts';
import { group, type Part, placed, type Spot } from './part.ts';
import { image, listGround, on, type PictureOptions, picture, sheet } from './pictures.ts';
import { FULL, type Scene, scene } from './scenes.ts';
import { spaced, text } from './text.ts';

/** A title that code sets has a field: { as: 'x_title', text: '…' }. */
type Title = string | { as: string; role?: string; text: string };

/** Title on its plaque. */
export function ribbon(title: Title, { w, ...spot }: Spot & { w: number }): Part {
  const { text: words, ...fields } = typeof title === 'string' ? { text: title } : title;
  const plaque = picture('PublicSource/ribbon.png', { kind: 'titleRibbon', w, h: 72, ...spot });
  const outline = { stroke: 4, strokeColor: OUTLINE };
  return on(plaque, [{ ...text(spaced(words), { style: 'title', align: 'center', top: 17, ...outline }), ...fields }]);
}

/** Rows show up to 10 px beyond their list; from here on they leave the edge of its ground free. */
const CUT = 12;
const scrollsDown = ({ is, set, parts }: Part): boolean =>
  is === 'Group' ? parts.some(scrollsDown) : is === 'List' ? set.vertical !== false : is === 'ABaseList' && !set.row;

/**
 * Things on a sunken ground: a list, a grid, some texts. Without a height it takes the room that there is.
 * `as` names the ground, for code that changes its height.
 */
export function inset(
  content: Part | readonly Part[],
  { pad = 20, as = '', role, ...spot }: Spot & { pad?: number; as?: string; role?: string } = {},
): Part {
  const it = 'is' in content ? content : column(content);
  const edge = scrollsDown(it) ? Math.max(pad, CUT) : pad;
  const { w = 0, h = it.h && it.h + 2 * edge } = spot;
  const inner = placed({ left: pad, right: pad, top: edge, bottom: edge }, it);
  return group([{ ...listGround({ as }), ...(role && { role }) }, inner], { ground: 'silk', ...spot, w, h });
}

/** Fills a screen of any height: its last rows are stretched, or its first ones, so that all in it moves down. */
export const panelGround = (path = 'PublicSource/panelGround.jpg', stretched: 'foot' | 'sky' = 'foot'): Part => {
  const edges = stretched === 'foot' ? '1276,1,1,1' : '1,1,1276,1';
  return picture(path, { ...FULL, left: 0, right: 0, top: 0, bottom: 0, edges, touch: true });
};

/**
 * A place of its own behind a figure, a podium or a thing that grows. It stands on the foot of the screen, as these do;
 * with 'head' it hangs from the top.
 */
export function roomGround(room: Room, end: 'foot' | 'head' = 'foot'): Part {
  const h = FULL.h + ABOVE;
  const edges = end === 'foot' ? `1,1,${h - 4},1` : `${h - 4},1,1,1`;
  const outside = 'low screens cut its ceiling off';
  const place = { left: 0, right: 0, top: -ABOVE, bottom: 0, w: FULL.w, h, outside };
  return picture(`Room/${room}.jpg`, { ...place, edges, touch: true });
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
  /** The strip of title and currencies stands above the sheet, in place of the ribbon. */
  underStrip?: boolean;
}

/** A window of the whole screen. Both bars, the back button and the tabs of its window lie above it by themselves. */
export function fullPanel(options: PanelOptions, parts: readonly Part[]): Scene {
  const { title, tabs, foot, window = [], ground = panelGround() } = options;
  const inSheet = foot && window.length > 0;
  const top = options.underStrip ? 160 : 136;
  const beside = { left: 118, right: 30, bottom: 118, h: 54, ground: 'azure' } as const;
  const all = [
    ground,
    sheet({ left: 8, right: 8, top, bottom: 202 }),
    title && ribbon(title, { centerX: 0, top: 106, w: 380 }),
    tabs && placed({ left: 33, top: top + 46 }, tabs),
    column(parts, { left: 28, right: 28, top: top + (tabs ? 90 : 46), bottom: inSheet ? 320 : 242 }),
    foot && (inSheet ? sheetFoot(foot) : group([footRow(foot)], beside)),
  ];
  return scene('panel', given(all), { window });
}

/**
 * A panel about one figure. `around` stands beside and above it, from the top bar down to the sheet at the foot; the
 * figure's feet belong 68 above its lower edge.
 */
export function figurePanel(options: PanelOptions, around: readonly Part[], parts: readonly Part[]): Scene {
  const { title, tabs, foot, window = [], ground = panelGround('Hero/figureGround_hero_star_bg.jpg') } = options;
  const stone = picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, bottom: 19, w: 380 });
  const height = 438 - (tabs ? 74 : 30) - (foot ? 118 : 40);
  const all = [
    ground,
    sheet({ left: 8, right: 8, bottom: 202, h: 438 }),
    group([stone, ...around], { left: 0, right: 0, top: 104, bottom: 640, ground: 'scenery' }),
    title && ribbon(title, { centerX: 0, top: 102, w: 330 }),
    tabs && placed({ left: 33, bottom: 564 }, tabs),
    column(parts, { left: 28, right: 28, bottom: foot ? 320 : 242, h: height }),
    foot && sheetFoot(foot),
  ];
  return scene('panel', given(all), { window });
}

interface ActivityOptions {
  /** The picture with the offer, and what stands on it. */
  poster: string | ({ as: string; path: string } & Pick<PictureOptions, 'also'>);
  offer?: readonly Part[];
  window?: readonly string[];
  /** Names of the activities that share its tab. */
  subTabs?: readonly string[];
}

/** A page of an activity: its offer on a picture, then rows. Title and currencies stand above it by themselves. */
export function activityPanel(options: ActivityOptions, parts: readonly Part[]): Scene {
  const { poster, offer = [], window = [], subTabs = [] } = options;
  const { as, path, ...more } = typeof poster === 'string' ? { as: '', path: poster } : poster;
  const top = group([image(as, path, { w: 690, h: 190, ...more }), ...offer], {
    left: 15,
    top: 168,
    ground: 'scenery',
  });
  const rows = column(parts, { left: 15, right: 15, top: 370, bottom: subTabs.length ? 274 : 220 });
  return scene('activity', [panelGround(), top, rows], { window, subTabs, ground: 'azure' });
}

interface PopupOptions {
  title?: Title;
  /** 560, with grids or two columns 640, with rows of 620 and more 704. */
  w?: 560 | 640 | 704;
  /** Left out, it is as high as its content. */
  h?: number;
  tabs?: Part;
  /** Up to three buttons in the middle; beside texts they stand on the right. */
  foot?: readonly Part[];
  /** Field of the paper, where code asks for taps on it. */
  paper?: string;
  /** Field of the strip that closes it, for a pop-up that the game opens without one. */
  strip?: string;
}

/** A window over the others. The game dims what lies behind and adds the strip that says how to close it. */
export function popup(options: PopupOptions, parts: readonly Part[]): Scene {
  const { title, w = 560, h, tabs, foot, paper = '', strip } = options;
  const [side, top, bottom] = [tabs ? 20 : 36, tabs ? 100 : 66, foot ? 134 : 36];
  const content = column(parts);
  if (!h && !content.h) throw new Error('Give the pop-up a height: its content takes whatever room there is');
  const height = h ?? top + content.h + bottom;
  const y = Math.max(60, Math.min(615 - height / 2, 1120 - height));
  const frame = { x: (FULL.w - w) / 2, y, w, h: height };
  const things = [
    title && ribbon(title, { centerX: 0, top: -34, w: 360 }),
    tabs && placed({ left: 26, top: 56 }, tabs),
    placed({ left: side, right: side, top, bottom }, content),
    foot && popupFoot(foot),
  ];
  // The game looks at the first node to find out where the window ends.
  const all = [
    sheet({ as: paper, ...frame, touch: true }),
    group(given(things), frame),
    strip && closeStrip(strip, y + height),
  ];
  return scene('popup', given(all));
}

/** The tutorial finds every way back by this name. */
const backStrip = { name: 'smallPanelBack', centerX: 0, touch: true } as const;
const closeStrip = (as: string, foot: number): Part =>
  on(image(as, 'PublicImage/img_click_cost.png', { ...backStrip, y: Math.min(foot + 30, 1150) }), [
    text('点击空白处关闭', { color: '#ffe9a6', align: 'center', top: 6 }),
  ]);

const isButton = (it: Part): boolean => it.scripts.includes('BtnScript');

/** The buttons stand in a box, so that those in sight come to the middle when code hides one. */
const popupFoot = (parts: readonly Part[]): Part =>
  parts.every(isButton)
    ? hbox('', parts, { centerX: 0, bottom: 50, gap: parts.length < 3 ? 60 : 12 })
    : footRow(parts, { left: 36, right: 36, bottom: 50 });
const sheetFoot = (parts: readonly Part[]): Part => footRow(parts, { left: 44, right: 44, bottom: 248 });
const footRow = (parts: readonly Part[], spot: Spot = {}): Part =>
  row([...parts.filter((it) => !isButton(it)), space, ...parts.filter(isButton)], { ...spot, h: 54 });

const given = (parts: readonly (Part | '' | undefined)[]): Part[] => parts.filter((it): it is Part => Boolean(it));
