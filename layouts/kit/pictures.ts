import { drawingFor, type PictureHint } from '../../standin/art/choose.ts';
import type { Kind } from '../../standin/art/index.ts';
import { defined } from './defined.ts';
import { type Ground, type Part, type Place, part } from './part.ts';

/** Edges that keep their size when a picture of this kind is stretched: top, right, bottom, left. */
const EDGES: Partial<Record<Kind, string>> = {
  popupFrame: '56,56,56,56',
  titleRibbon: '0,90,0,90',
  listGround: '16,16,16,16',
  rowGround: '20,20,20,20',
  ownRowGround: '20,20,20,20',
  darkPlate: '14,14,14,14',
  namePlate: '0,26,0,26',
  goldTag: '0,14,0,14',
  speechBubble: '14,14,26,32',
  toast: '4,76,4,78',
  barGround: '0,12,0,12',
  greenBar: '0,7,0,7',
  redBar: '0,7,0,7',
  goldBar: '0,7,0,7',
  blueBar: '0,7,0,7',
  whiteBar: '0,7,0,7',
  yellowButton: '20,24,20,24',
  blueButton: '20,24,20,24',
  redButton: '20,24,20,24',
  greenButton: '20,24,20,24',
  greyButton: '20,24,20,24',
  openTab: '18,18,10,18',
  closedTab: '18,18,10,18',
  cover: '5,5,5,5',
  veil: '14,14,14,14',
  topBar: '10,1,10,1',
  selection: '30,30,30,30',
  qualityPlate: '20,20,20,20',
};

const PAPER = new Set<Kind>(['popupFrame', 'listGround', 'rowGround', 'ownRowGround', 'closedTab', 'speechBubble']);
const DARK = new Set<Kind>(['darkPlate', 'namePlate', 'titleRibbon', 'openTab', 'topBar', 'bottomBar', 'barGround']);
const groundOf = (kind: Kind): Ground | undefined => (PAPER.has(kind) ? 'silk' : DARK.has(kind) ? 'azure' : undefined);

/** What a picture shows, where its path does not say it. */
type Shows = Pick<PictureHint, 'kind' | 'quality' | 'stars' | 'word' | 'sign'>;

export interface PictureOptions extends Place, Shows {
  gray?: boolean;
  /** Edges that keep their size when it is stretched, where it is not the usual for its kind. */
  edges?: string;
  /** Takes taps in an area of this size around its middle: fingers are broader than small signs. */
  area?: readonly [w: number, h: number];
  /** Pictures that code shows here instead, with what they show. */
  also?: Record<string, Shows>;
}

/** A picture with a field. Without a size it has its own; an empty path is for code to fill and needs one. */
export function image(as: string, path: string, options: PictureOptions = {}): Part {
  const { gray, edges, area, also = {}, kind, quality, stars, word, sign, ...place } = options;
  const shows = defined({ kind, quality, stars, word, sign });
  if (!path && (place.w === undefined || place.h === undefined)) {
    throw new Error(`Image "${as}" has no picture yet: say how large it is`);
  }
  const own = path ? described(path, shows) : undefined;
  const sizeGrid = edges ?? (own && EDGES[own.kind]);
  const { w = place.h && own ? (own.width * place.h) / own.height : own!.width } = place;
  // Buttons and plates keep their height; a frame is as square as what it goes round.
  const keepsHeight = sizeGrid && own?.kind !== 'selection';
  const { h = own ? (keepsHeight ? own.height : (own.height * w) / own.width) : 0 } = place;
  // A view that grows on taller screens is still drawn for its own size.
  const drawn = own && (!sizeGrid || own.kind === 'view') && isOtherShape(own, w, h) ? { width: w, height: h } : {};
  const hint = { ...shows, ...drawn };
  const others = Object.entries(also).map(([other, told]) => {
    const isSquashed = !sizeGrid && isOtherShape(described(other, told), w, h);
    return [other, isSquashed ? { ...told, width: w, height: h } : told] as const;
  });
  const ground = own && groundOf(own.kind);
  return part('Image', as, place, {
    ...(ground && { ground }),
    w,
    h,
    set: defined({
      skin: path || undefined,
      sizeGrid,
      gray: gray || undefined,
      hitPolygon: area && around(w, h, area),
    }),
    hints: { ...(path && Object.keys(hint).length && { [path]: hint }), ...Object.fromEntries(others) },
  });
}
/** A picture that code never asks for. */
export const picture = (path: string, options: PictureOptions = {}): Part => image('', path, options);

/** Parts that stand on a picture, and come and go with it. */
export const on = (ground: Part, parts: readonly Part[]): Part => ({ ...ground, parts: [...ground.parts, ...parts] });

function around(w: number, h: number, area: readonly [number, number]): number[] {
  const [left, top] = [(w - area[0]) / 2, (h - area[1]) / 2];
  const [right, bottom] = [left + area[0], top + area[1]];
  return [left, top, right, top, right, bottom, left, bottom];
}

function described(path: string, shows: Shows) {
  const own = drawingFor(path, shows);
  if (own.kind === 'thing' && !shows.kind) {
    throw new Error(`"${path}" does not say what it shows: add a kind, such as { kind: 'sign', sign: 'lotus:pink' }`);
  }
  if (/lettering/i.test(own.kind) && !own.word) throw new Error(`"${path}" is lettering: add its word`);
  return own;
}

/** Whether a picture in its usual shape would be distorted in this place. */
const isOtherShape = (own: { width: number; height: number }, w: number, h: number): boolean =>
  w > 0 && h > 0 && Math.abs(own.width * h - own.height * w) > 0.02 * own.width * h;

/** A ground that fills its place, in the usual picture of its kind. */
const ground =
  (path: string, kind: Kind) =>
  ({ as = '', ...place }: Place & { as?: string } = {}): Part => {
    const { w = 0, h = 0 } = place;
    return { ...image(as, path, { kind, ...place }), w, h };
  };

/** The paper that the things of a window lie on. */
export const sheet = ground('PublicSource/frame.png', 'popupFrame');
/** Sunken ground of lists and grids. */
export const listGround = ground('PublicSource/listGround.png', 'listGround');
export const rowGround = ground('PublicSource/rowGround.png', 'rowGround');
/** The player's own row among others. */
export const ownRowGround = ground('PublicSource/rowGroundOwn.png', 'ownRowGround');
/** A ground for texts in light colours. On paper, `compile` puts an azure plate in its place. */
export const darkPlate = ground('PublicSource/darkPlate.png', 'darkPlate');
export const namePlate = ground('PublicSource/namePlate.png', 'namePlate');

/** For samples: a hero as code will put one there. x and y are where the feet stand. */
export function person(hero: number, place: Place & { h: number }): Part {
  const kind = place.h > 240 ? 'largeFigure' : 'figure';
  return picture(`look/${kind}/hero${hero}.png`, { kind, anchor: [0.5, 0.955], ...place });
}
