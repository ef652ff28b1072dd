/** Colours, seeds and small SVG helpers that every drawing uses. */

export const INK = '#2a2238';
/** Widths of the ink line, in the units in which each of them is drawn. */
export const HEAD_INK = 4.2;
export const FIGURE_INK = 5.6;
export const BUILDING_INK = 3;

/** Colours of paper, frames and landscape, each from light to dark. */
export const C = {
  silk0: '#fffaf0',
  silk1: '#f8efdc',
  silk2: '#ecdebf',
  silk3: '#d9c49b',
  silk4: '#b39a6e',
  azure0: '#dcecef',
  azure1: '#9cc6d1',
  azure2: '#5694ae',
  azure3: '#2f6a88',
  azure4: '#214b67',
  azure5: '#17334b',
  azure6: '#0f2336',
  jade0: '#d6eedf',
  jade1: '#8dcbab',
  jade2: '#4da585',
  jade3: '#2d7a66',
  jade4: '#1d5650',
  gold0: '#fff6d6',
  gold1: '#fbdf94',
  gold2: '#e9b44f',
  gold3: '#b97a2c',
  gold4: '#7e4819',
  red0: '#ffd2c2',
  red1: '#f58f70',
  red2: '#e0523d',
  red3: '#b03030',
  red4: '#75202a',
} as const;

/** Tile colours by quality; 0 is none, 7 and above have a rainbow rim. */
const QUALITY = [
  { base: '#8794a3', light: '#c9d2da', dark: '#4d5a69' },
  { base: '#4aa95f', light: '#b4e6a4', dark: '#1f6243' },
  { base: '#3f8bd8', light: '#a5dcf7', dark: '#1f4a8c' },
  { base: '#9a62d6', light: '#e0bdf8', dark: '#53308e' },
  { base: '#ec8c30', light: '#ffdc94', dark: '#99471a' },
  { base: '#dc4740', light: '#ffb39a', dark: '#861f30' },
  { base: '#eebb3c', light: '#fff3b8', dark: '#96611a' },
  { base: '#e46aa8', light: '#fff0c9', dark: '#3b4fa0' },
] as const;
type QualityTone = (typeof QUALITY)[number];
export const qualityTone = (quality: number): QualityTone => QUALITY[Math.min(quality, 7)] ?? QUALITY[0];

type Rgb = [number, number, number];

function rgb(hex: string): Rgb {
  const full = hex.length === 4 ? hex.replace(/[0-9a-f]/gi, '$&$&') : hex;
  const part = (at: number) => Number.parseInt(full.slice(at, at + 2), 16);
  return [part(1), part(3), part(5)];
}
const clamped = (value: number): number => Math.round(Math.min(255, Math.max(0, value)));
const hex = (colour: Rgb): string => `#${colour.map((value) => clamped(value).toString(16).padStart(2, '0')).join('')}`;

/** `share` 0 is the first colour, 1 the second. */
export function mix(first: string, second: string, share: number): string {
  const to = rgb(second);
  return hex(rgb(first).map((value, i) => value + (to[i]! - value) * share) as Rgb);
}
/** Shadows lean to violet and lights to warm white, so flat fills look lit and not greyed. */
export const dark = (colour: string, share = 0.3): string => mix(colour, '#2b1f4a', share);
export const light = (colour: string, share = 0.3): string => mix(colour, '#fff4d8', share);

/** The locked look of any drawing: every colour loses its hue and most of its contrast. */
export const greyed = (svg: string): string =>
  svg.replace(/#[0-9a-f]{6}\b/gi, (colour) => {
    const [red, green, blue] = rgb(colour);
    const grey = 62 + (0.3 * red + 0.59 * green + 0.11 * blue) * 0.56;
    return hex([grey * 0.95, grey * 0.99, grey * 1.06]);
  });

export function hash(text: string): number {
  let sum = 2_166_136_261;
  for (let i = 0; i < text.length; i++) sum = Math.imul(sum ^ text.charCodeAt(i), 16_777_619);
  sum ^= sum >>> 15;
  sum = Math.imul(sum, 2_246_822_507);
  return (sum ^ (sum >>> 13)) >>> 0;
}
/** The number in "hero12_5_6" is 12; a name without one gets a number from its letters. */
export function numberOf(name: string): number {
  const digits = /\d+/.exec(name);
  return digits ? Number(digits[0]) : hash(name) % 9973;
}
/** A number from 0 to 1 for each name and feature: a new feature never changes the old ones. */
export const chance = (name: string, feature: string): number => hash(`${feature}/${name}`) / 2 ** 32;
/** The list's entry for a turn. After the last entry, the first comes again. */
export const inTurn = <T>(from: readonly T[], turn: number): T => from[turn % from.length]!;

/** Colours by their place from 0 to 1; a pair holds the opacity too. */
export type Stops = Readonly<Record<number, string | readonly [colour: string, opacity: number]>>;

const stopTags = (stops: Stops): string =>
  Object.entries(stops)
    .sort(([a], [b]) => Number(a) - Number(b))
    .map(([at, tone]) => {
      const [colour, opacity] = typeof tone === 'string' ? [tone] : tone;
      const seen = opacity === undefined ? '' : ` stop-opacity="${opacity}"`;
      return `<stop offset="${at}" stop-color="${colour}"${seen}/>`;
    })
    .join('');

/** Collects gradients and clips, then closes the drawing. */
export class Pic {
  private defs = '';
  private count = 0;

  private add(body: (id: string) => string): string {
    const id = `a${(this.count++).toString(36)}`;
    this.defs += body(id);
    return id;
  }
  /** From top to bottom of the shape, or between two points; `user` counts those in the drawing's own units. */
  lin(stops: Stops, x1 = 0, y1 = 0, x2 = 0, y2 = 1, user = false): string {
    const units = user ? ' gradientUnits="userSpaceOnUse"' : '';
    const line = `x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"${units}`;
    return `url(#${this.add((id) => `<linearGradient id="${id}" ${line}>${stopTags(stops)}</linearGradient>`)})`;
  }
  rad(stops: Stops, cx = 0.5, cy = 0.5, r = 0.5): string {
    const circle = `cx="${cx}" cy="${cy}" r="${r}"`;
    return `url(#${this.add((id) => `<radialGradient id="${id}" ${circle}>${stopTags(stops)}</radialGradient>`)})`;
  }
  clip(shape: string): string {
    return `url(#${this.add((id) => `<clipPath id="${id}">${shape}</clipPath>`)})`;
  }
  /** Keeps an outline for use with several fills; returns its name. */
  hold(d: string): string {
    return this.add((id) => `<path id="${id}" d="${d}"/>`);
  }
  /** The usual lit fill of a coloured surface. */
  lit(colour: string, up = 0.22, down = 0.2): string {
    return this.lin({ 0: light(colour, up), 0.45: colour, 1: dark(colour, down) });
  }
  end(width: number, height: number, body: string, viewBox = `0 0 ${width} ${height}`): string {
    const size = `width="${width}" height="${height}" viewBox="${viewBox}"`;
    const defs = this.defs ? `<defs>${this.defs}</defs>` : '';
    const ends = 'stroke-linejoin="round" stroke-linecap="round"';
    return `<svg xmlns="http://www.w3.org/2000/svg" ${size} ${ends}>${defs}${body}</svg>`;
  }
}

/** Light that fades towards the edge of its shape. */
export const glow = (pic: Pic, tone: string, opacity = 0.8): string => pic.rad({ 0: [tone, opacity], 1: [tone, 0] });

/** A number as short as a drawing needs it. */
export const n = (value: number): string => String(Math.round(value * 10) / 10);
const fine = (value: number): string => String(Math.round(value * 100) / 100);
const seen = (opacity: number): string => (opacity === 1 ? '' : ` opacity="${fine(opacity)}"`);
const stroke = (colour: string, width: number): string => `stroke="${colour}" stroke-width="${fine(width)}"`;

/** Filled shape with the common outline. */
export const ink = (d: string, fill: string, width = 4, colour = INK): string =>
  `<path d="${d}" fill="${fill}" ${stroke(colour, width)}/>`;
export const flat = (d: string, fill: string, opacity = 1): string => `<path d="${d}" fill="${fill}"${seen(opacity)}/>`;
export const line = (d: string, colour: string, width: number, opacity = 1): string =>
  `<path d="${d}" fill="none" ${stroke(colour, width)}${seen(opacity)}/>`;

export const dot = (x: number, y: number, r: number, fill: string, opacity = 1): string =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(r)}" fill="${fill}"${seen(opacity)}/>`;
/** Disc with the common outline. */
export const bead = (x: number, y: number, r: number, fill: string, width: number, colour = INK): string =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(r)}" fill="${fill}" ${stroke(colour, width)}/>`;
/** Circle without a fill. */
export const loop = (x: number, y: number, r: number, colour: string, width: number, opacity = 1): string =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(r)}" fill="none" ${stroke(colour, width)}${seen(opacity)}/>`;
export const oval = (x: number, y: number, rx: number, ry: number, fill: string, opacity = 1): string =>
  `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(rx)}" ry="${n(ry)}" fill="${fill}"${seen(opacity)}/>`;
export const ovalLine = (
  x: number,
  y: number,
  rx: number,
  ry: number,
  colour: string,
  width: number,
  opacity = 1,
): string =>
  `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(rx)}" ry="${n(ry)}" fill="none" ${stroke(colour, width)}${seen(opacity)}/>`;
export const rect = (x: number, y: number, width: number, height: number, fill: string): string =>
  `<rect x="${n(x)}" y="${n(y)}" width="${n(width)}" height="${n(height)}" fill="${fill}"/>`;

export const group = (body: string, transform: string): string => `<g transform="${transform}">${body}</g>`;
/** Moves what was drawn around 0, 0. */
export const at = (x: number, y: number, scale: number, body: string): string =>
  group(body, `translate(${x} ${y}) scale(${scale})`);
export const clipped = (body: string, clip: string): string => `<g clip-path="${clip}">${body}</g>`;
export const faded = (body: string, opacity: number): string => `<g opacity="${fine(opacity)}">${body}</g>`;
/** The body's mirror image about x = axis. */
const mirrored = (body: string, axis = 100): string => group(body, `matrix(-1 0 0 1 ${2 * axis} 0)`);
export const both = (body: string, axis = 100): string => body + mirrored(body, axis);

/** Draws once for each i from 0. */
export const times = (count: number, draw: (i: number) => string): string =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');
/** Draws once for each group of numbers in a list such as "12 40 3, 60 8 5". */
export const scatter = (places: string, draw: (...numbers: number[]) => string): string =>
  places
    .split(', ')
    .map((place) => draw(...place.split(' ').map(Number)))
    .join('');

/** The radius of corners, or as much of it as a small picture has room for. */
const within = (radius: number, width: number, height: number): number =>
  Math.max(0, Math.min(radius, width / 2, height / 2));

/** Rounded rectangle as a path. */
export function plate(x: number, y: number, width: number, height: number, radius: number): string {
  const r = within(radius, width, height);
  const [across, down] = [Math.max(0, width - 2 * r), Math.max(0, height - 2 * r)];
  const [top, foot] = [`h${n(across)}q${r},0 ${r},${r}`, `h${n(-across)}q-${r},0 -${r},-${r}`];
  return `M${n(x + r)},${n(y)}${top}v${n(down)}q0,${r} -${r},${r}${foot}v${n(-down)}q0,-${r} ${r},-${r}z`;
}
/** The house line: a rectangle whose corners are cut inwards by quarter circles. */
export function notched(x: number, y: number, width: number, height: number, radius: number): string {
  const r = within(radius, width, height);
  const [left, right, top, foot] = [n(x + r), n(x + width - r), n(y + r), n(y + height - r)];
  const corner = (dx: number, dy: number) => `a${r},${r} 0 0 0 ${dx * r},${dy * r}`;
  return `M${left},${n(y)}H${right}${corner(1, 1)}V${foot}${corner(-1, 1)}H${left}${corner(-1, -1)}V${top}${corner(1, -1)}z`;
}
/** A banner's cloth, by the middle of its upper edge. Below its sides it runs into a point; a `point` below 0 cuts it in. */
export const hangingCloth = (x: number, top: number, width: number, length: number, point: number): string =>
  `M${n(x - width / 2)},${n(top)}h${n(width)}v${n(length)}l${n(-width / 2)},${n(point)}l${n(-width / 2)},${n(-point)}z`;
