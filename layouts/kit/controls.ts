import type { TapSeries } from '../../src/engine/Node.ts';
import { type ButtonColor, buttonSkin, captionLook } from '../../src/ui/buttonLook.ts';
import { flatList } from './boxes.ts';
import { awaited, group, type Part, type Place, type Spot } from './part.ts';
import { image, on, type PictureOptions, picture } from './pictures.ts';
import { label, spaced, text } from './text.ts';

/** A red dot: something waits here. Code shows it. Without a place it stands on the upper right corner. */
export const dot = (as: string, place: Place = {}): Part => {
  const corner = { top: -8, right: -8, outside: 'dots stand half over a corner' };
  return image(as, 'PublicImage/img_redDot.png', { w: 26, hidden: true, ...corner, ...place });
};

export interface ButtonOptions extends Place {
  /** 127 x 46 in place of 158 x 54. */
  small?: boolean;
  /** Field of the caption, where code asks for it as a label; otherwise code sets the button's `label`. */
  caption?: string;
  /** Field of its red dot. */
  dot?: string;
  size?: number;
  /** For buttons that are meant to be tapped fast, again and again: see `tapRule.ts`. */
  series?: TapSeries;
}

export function button(as: string, color: ButtonColor, words: string, options: ButtonOptions = {}): Part {
  const { small = false, caption, dot: red, size = small ? 20 : 24, series, ...place } = options;
  const [w, h] = small ? [127, 46] : [158, 54];
  const look = { bold: true, align: 'center', valign: 'middle', ...captionLook(color) } as const;
  // The words keep off the button's lower rim.
  const foot = { left: 0, right: 0, top: 0, bottom: 6 };
  const own = inSeries(series, image(as, buttonSkin(color, small), { touch: true, w, h, ...place }));
  const parts = [
    ...(caption ? [label(caption, spaced(words), { size, ...look, ...foot })] : []),
    ...(red ? [dot(red)] : []),
  ];
  if (caption) return { ...own, scripts: ['BtnScript'], parts };
  const set = { ...own.set, captionStyle: { fontSize: size, ...look, ...foot }, label: words };
  return { ...own, is: 'Button', scripts: ['BtnScript'], set, parts };
}

const inSeries = (series: TapSeries | undefined, part: Part): Part =>
  series ? { ...part, set: { ...part.set, tapSeries: series } } : part;

interface IconOptions extends PictureOptions {
  /** Field of its red dot. */
  dot?: string;
  /** Words over its lower edge that never change. */
  words?: string;
}
/** A picture that acts as a button. */
export function iconButton(as: string, path: string, options: IconOptions = {}): Part {
  const { dot: red, words, ...more } = options;
  const own = image(as, path, { touch: true, ...more });
  const parts = [...(words ? [under(words, own)] : []), ...(red ? [dot(red)] : [])];
  return { ...own, scripts: ['BtnScript'], parts };
}

/** Leads to the next of several things, or `mirrored` to the one before. */
export const pageArrow = (as: string, place: PictureOptions, path = 'PublicImage/img_arrow.png'): Part =>
  inSeries('page', iconButton(as, path, { kind: 'arrow', ...place }));

/**
 * The round buttons of a scene, whose pictures are called as their fields:
 * `const round = roundButtons('Tower', { w: 76 })`, then `round('x_rankBtn', '排行榜', 'trophy-cup:gold', { y: 276 })`.
 */
export const roundButtons =
  (folder: string, common: IconOptions = {}) =>
  (as: string, words: string, sign: string, place: IconOptions = {}): Part =>
    iconButton(as, `${folder}/${as}.png`, { kind: 'roundButton', sign, words, ...common, ...place });

function under(words: string, { h }: Part): Part {
  const place = { centerX: 0, top: h - 20, outside: 'words hang over their sign' };
  return group([text(words, { size: 18, bold: true, ...place })], { w: 0, h: 0, ground: 'scenery' });
}

/**
 * Tabs that are always the same: pictures x_tab1, x_tab2 …, labels x_tabLab1 …, red dots x_tabRed1 …
 * Where code decides which there are, a `tabList` takes their place.
 */
export function tabs(name: string, words: readonly string[], names: { label?: string; dot?: string } = {}): Part {
  const { label: labels = `${name}Lab`, dot: dots = `${name}Red` } = names;
  const each = words.map((word, i) => {
    const open = i === 0;
    const skin = `PublicImage/Img_public_tabBtn${open ? 1 : 2}.png`;
    const color = open ? '#ffffff' : '#544339';
    const caption = label(`${labels}${i + 1}`, spaced(word), { bold: true, color, align: 'center', top: 13 });
    const tab = image(`${name}${i + 1}`, skin, { left: i * 131, touch: true });
    return on(tab, [caption, dot(`${dots}${i + 1}`)]);
  });
  return group(each);
}

interface TabListOptions extends Spot {
  /** The scene of a tab, with the picture x_btn; the one that `showTabs` fills when left out. */
  cell?: string;
  /** The names of the tabs in pictures of the scene. */
  words: readonly string[];
  /** The field in which a tab has its name. */
  name?: string;
}
/** Tabs of which code decides which there are. What doesn't fit is scrolled to. */
export function tabList(
  as: string,
  { cell = 'Shop/ShopBtnItem', words, name = 'x_name', ...spot }: TabListOptions,
): Part {
  const sample = words.map((word, i) => ({
    [name]: { text: spaced(word), color: i ? '#544339' : '#ffffff' },
    x_btn: `PublicImage/Img_public_tabBtn${i ? 2 : 1}.png`,
  }));
  return flatList(as, { cell, rows: 1, gap: 3, w: 654, h: 46, sample, ...spot });
}

type Colour = 'green' | 'gold' | 'blue' | 'red';
interface BarOptions extends Spot {
  color?: Colour;
  /** Field of the numbers on it. */
  label?: string;
  /** The numbers as pictures of the scene show them. */
  words?: string;
  /** How full the bar is in pictures of the scene. */
  share?: number;
  /** Field of a green bar behind it: how full it would become. */
  preview?: string;
}
/** Code sets the width of `as`: `full` is all of it. */
export function bar(as: string, full: number, options: BarOptions = {}): Part {
  const { color = 'green', label: numbers = '', words = '', share = 0.6, preview = '', h = 20, ...spot } = options;
  const inside = { x: 4, y: 4, w: full, h: h - 8 };
  const fill = (field: string, kind: `${Colour}Bar`, filled: number) =>
    image(field, `PublicSource/${kind}.png`, { kind, ...inside, sample: { width: full * filled } });
  const ground = picture('PublicSource/barGround.png', { kind: 'barGround', x: 0, y: 0, w: full + 8, h });
  const style = { size: 18, bold: true, color: '#ffffff', stroke: 3, align: 'center', centerY: 0 } as const;
  const behind = preview ? [fill(preview, 'greenBar', 0.6)] : [];
  const parts = [ground, ...behind, fill(as, `${color}Bar`, share)];
  const written = label(numbers, words, style);
  const caption = numbers ? awaited(written) : written;
  return group(numbers || words ? [...parts, caption] : parts, { ...spot, w: full + 8, h });
}
