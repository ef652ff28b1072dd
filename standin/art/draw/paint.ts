/** Colours, seeds and small SVG helpers shared by every drawing. */

export const INK = '#2a2238';

/** Landscape, frame and paper colours. The names are those of the style guide. */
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
  white: '#ffffff',
  dark: '#2f3534',
  slate: '#414f64',
  brown: '#544339',
  good: '#009b04',
  bad: '#ff0000',
  locked: '#aea3b5',
} as const;

/** Quality colours: base, light, dark, text on light ground, text on dark ground. Index 0 = none. */
export const QUALITY = [
  { base: '#8794a3', light: '#c9d2da', dark: '#4d5a69', onLight: '#5d6774', onDark: '#d5dde4' },
  { base: '#4aa95f', light: '#b4e6a4', dark: '#1f6243', onLight: '#16702d', onDark: '#8ee88f' },
  { base: '#3f8bd8', light: '#a5dcf7', dark: '#1f4a8c', onLight: '#1b66b8', onDark: '#7fcbff' },
  { base: '#9a62d6', light: '#e0bdf8', dark: '#53308e', onLight: '#7a38bd', onDark: '#d9a6ff' },
  { base: '#ec8c30', light: '#ffdc94', dark: '#99471a', onLight: '#a54a04', onDark: '#ffb75a' },
  { base: '#dc4740', light: '#ffb39a', dark: '#861f30', onLight: '#c4262a', onDark: '#ff8d7d' },
  { base: '#eebb3c', light: '#fff3b8', dark: '#96611a', onLight: '#835a08', onDark: '#ffe56f' },
  { base: '#e46aa8', light: '#fff0c9', dark: '#3b4fa0', onLight: '#b03a83', onDark: '#ffc4e6' },
] as const;

type Rgb = [number, number, number];
const rgb = (hex: string): Rgb => {
  const h = hex.length === 4 ? hex.replace(/[0-9a-f]/gi, '$&$&') : hex;
  return [parseInt(h.slice(1, 3), 16), parseInt(h.slice(3, 5), 16), parseInt(h.slice(5, 7), 16)];
};
const hex = (c: Rgb): string =>
  '#' +
  c
    .map((v) =>
      Math.round(Math.min(255, Math.max(0, v)))
        .toString(16)
        .padStart(2, '0'),
    )
    .join('');

export const mix = (a: string, b: string, t: number): string => {
  const p = rgb(a),
    q = rgb(b);
  return hex([p[0] + (q[0] - p[0]) * t, p[1] + (q[1] - p[1]) * t, p[2] + (q[2] - p[2]) * t]);
};
/** Shadows lean to violet, lights lean to warm white: flat fills then look lit, not greyed. */
export const dark = (c: string, t = 0.3): string => mix(c, '#2b1f4a', t);
export const light = (c: string, t = 0.3): string => mix(c, '#fff4d8', t);

export const hsl = (h: number, s: number, l: number): string => {
  const f = (n: number) => {
    const k = (n + h / 30) % 12;
    return 255 * (l - s * Math.min(l, 1 - l) * Math.max(-1, Math.min(k - 3, 9 - k, 1)));
  };
  return hex([f(0), f(8), f(4)]);
};

/** The locked look of any drawing: every colour loses its hue and most of its contrast. */
export const greyed = (svg: string): string =>
  svg.replace(/#[0-9a-f]{6}\b/gi, (c) => {
    const [r, g, b] = rgb(c);
    const y = 0.3 * r + 0.59 * g + 0.11 * b;
    const v = 62 + y * 0.56;
    return hex([v * 0.95, v * 0.99, v * 1.06]);
  });

export const hash = (text: string): number => {
  let h = 2166136261;
  for (let i = 0; i < text.length; i++) h = Math.imul(h ^ text.charCodeAt(i), 16777619);
  h ^= h >>> 15;
  h = Math.imul(h, 2246822507);
  h ^= h >>> 13;
  return h >>> 0;
};
/** The number in "hero12_5_6" is 12; a name without one gets a number from its letters. */
export const numberOf = (name: string): number => {
  const m = /\d+/.exec(name);
  return m ? Number(m[0]) : hash(name) % 9973;
};
/** One independent number in 0..1 per (name, feature): a new feature never changes the old ones. */
export const chance = (name: string, feature: string): number => hash(`${feature}/${name}`) / 4294967296;
export const pick = <T>(name: string, feature: string, from: readonly T[]): T =>
  from[Math.floor(chance(name, feature) * from.length)]!;

export type Stop = readonly [at: number, colour: string, opacity?: number];

/** Collects gradients and clips, then closes the drawing. */
export class Pic {
  private defs = '';
  private count = 0;

  private add(body: (id: string) => string): string {
    const id = `a${(this.count++).toString(36)}`;
    this.defs += body(id);
    return id;
  }
  private static stops(stops: readonly Stop[]): string {
    return stops
      .map(([o, c, a]) => `<stop offset="${o}" stop-color="${c}"${a === undefined ? '' : ` stop-opacity="${a}"`}/>`)
      .join('');
  }
  /** Linear gradient, by default from top to bottom of the shape. */
  lin(stops: readonly Stop[], x1 = 0, y1 = 0, x2 = 0, y2 = 1, user = false): string {
    return `url(#${this.add((id) => `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"${user ? ' gradientUnits="userSpaceOnUse"' : ''}>${Pic.stops(stops)}</linearGradient>`)})`;
  }
  rad(stops: readonly Stop[], cx = 0.5, cy = 0.5, r = 0.5): string {
    return `url(#${this.add((id) => `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${Pic.stops(stops)}</radialGradient>`)})`;
  }
  clip(shape: string): string {
    return `url(#${this.add((id) => `<clipPath id="${id}">${shape}</clipPath>`)})`;
  }
  /** Keeps an outline for use with several fills; returns its name. */
  hold(d: string): string {
    return this.add((id) => `<path id="${id}" d="${d}"/>`);
  }
  /** The usual lit fill of a coloured surface. */
  lit(c: string, up = 0.22, down = 0.2): string {
    return this.lin([
      [0, light(c, up)],
      [0.45, c],
      [1, dark(c, down)],
    ]);
  }
  end(width: number, height: number, body: string, viewBox = `0 0 ${width} ${height}`): string {
    return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}" stroke-linejoin="round" stroke-linecap="round">${this.defs ? `<defs>${this.defs}</defs>` : ''}${body}</svg>`;
  }
}

export const n = (v: number): string => String(Math.round(v * 10) / 10);

/** Filled shape with the common outline. */
export const ink = (d: string, fill: string, width = 4, colour = INK): string =>
  `<path d="${d}" fill="${fill}" stroke="${colour}" stroke-width="${width}"/>`;
export const flat = (d: string, fill: string, opacity = 1): string =>
  `<path d="${d}" fill="${fill}"${opacity === 1 ? '' : ` opacity="${opacity}"`}/>`;
export const line = (d: string, colour: string, width: number, opacity = 1): string =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}"${opacity === 1 ? '' : ` opacity="${opacity}"`}/>`;
export const dot = (x: number, y: number, r: number, fill: string, extra = ''): string =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(r)}" fill="${fill}"${extra}/>`;
export const group = (body: string, transform: string): string => `<g transform="${transform}">${body}</g>`;
/** The same body and its mirror image about x = axis. */
export const both = (body: string, axis = 100): string =>
  `${body}<g transform="matrix(-1 0 0 1 ${2 * axis} 0)">${body}</g>`;
export const mirrored = (body: string, axis = 100): string =>
  `<g transform="matrix(-1 0 0 1 ${2 * axis} 0)">${body}</g>`;
/** Rounded rectangle as a path. */
export const plate = (x: number, y: number, w: number, h: number, r: number): string =>
  `M${n(x + r)},${n(y)}h${n(w - 2 * r)}q${r},0 ${r},${r}v${n(h - 2 * r)}q0,${r} -${r},${r}h${n(-(w - 2 * r))}q-${r},0 -${r},-${r}v${n(-(h - 2 * r))}q0,-${r} ${r},-${r}z`;
/** The house line: a rectangle whose corners are cut inwards by quarter circles. */
export const notched = (x: number, y: number, w: number, h: number, r: number): string =>
  `M${n(x + r)},${n(y)}H${n(x + w - r)}a${r},${r} 0 0 0 ${r},${r}V${n(y + h - r)}a${r},${r} 0 0 0 -${r},${r}H${n(x + r)}a${r},${r} 0 0 0 -${r},-${r}V${n(y + r)}a${r},${r} 0 0 0 ${r},-${r}z`;
