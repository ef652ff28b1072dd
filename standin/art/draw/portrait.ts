/** Pictures cut from the standing figure: heads, cards, half-length portraits. */

import { bust, figure } from './figure.ts';
import { groundOf, type Look, lookOf } from './look.ts';
import {
  bead,
  C,
  clipped,
  dark,
  dot,
  flat,
  group,
  INK,
  ink,
  light,
  line,
  loop,
  mix,
  n,
  numberOf,
  Pic,
  plate,
  QUALITY,
  rect,
  times,
} from './paint.ts';
import { tile } from './tile.ts';

const starPath = (r: number): string => {
  let d = '';
  for (let i = 0; i < 10; i++) {
    const a = (i * Math.PI) / 5;
    const q = i % 2 ? r * 0.5 : r;
    d += `${i ? 'L' : 'M'}${n(Math.sin(a) * q)},${n(-Math.cos(a) * q)}`;
  }
  return `${d}Z`;
};
/** Stars 1 to 5 are gold, 6 to 10 red, 11 to 15 violet: always one to five signs. */
export function starRow(count: number, x: number, y: number, r: number, step: number): string {
  if (count <= 0) return '';
  const tier = Math.min(2, Math.floor((count - 1) / 5));
  const k = ((count - 1) % 5) + 1;
  const c = [
    ['#ffe98a', '#e99a26'],
    ['#ffb49a', '#d93a33'],
    ['#e9c4ff', '#8a4fd0'],
  ][tier]!;
  return times(k, (i) =>
    group(
      `<path d="${starPath(r)}" fill="${c[1]}" stroke="${INK}" stroke-width="${n(r * 0.56)}" paint-order="stroke"/>${flat(starPath(r * 0.66), c[0])}`,
      `translate(${n(x + (i - (k - 1) / 2) * step)} ${y})`,
    ),
  );
}

/** Light signs behind a head: rays, cloud bands, moon, hills or waves, by the number of the name. */
function scenery(k: number, w: number, h: number): string {
  const c = light(groundOf(k).top, 0.5);
  const o = 0.5;
  switch ((k + Math.floor(k / 7)) % 5) {
    case 0:
      return dot(w / 2, h * 0.45, w * 0.42, c, o);
    case 1:
      return times(
        12,
        (i) =>
          `<path d="M0,0L${-w * 0.1},${-h}H${w * 0.1}Z" transform="translate(${w / 2} ${n(h * 0.5)}) rotate(${i * 30})" fill="${c}" opacity="${o * 0.55}"/>`,
      );
    case 2:
      return flat(
        `M0,${n(h * 0.55)}L${n(w * 0.2)},${n(h * 0.22)}L${n(w * 0.34)},${n(h * 0.42)}L${n(w * 0.62)},${n(h * 0.12)}L${w},${n(h * 0.6)}V${h}H0Z`,
        c,
        o,
      );
    case 3:
      return [0.16, 0.4, 0.64]
        .map(
          (y, i) =>
            `<rect x="${n(i % 2 ? w * 0.3 : -w * 0.1)}" y="${n(h * y)}" width="${n(w * 0.8)}" height="${n(h * 0.11)}" rx="${n(h * 0.055)}" fill="${c}" opacity="${o}"/>`,
        )
        .join('');
    default:
      return [0.5, 0.36, 0.22].map((r) => loop(w / 2, h * 0.5, w * r, c, w * 0.05, o)).join('');
  }
}

/** Part of the figure that a square portrait shows: centre x, top and width. The chin stands at four fifths. */
export function headCrop(look: Look): readonly [number, number, number] {
  const tall =
    ['straw', 'phoenix', 'feathers', 'halo', 'helmet', 'emperor', 'pin'].includes(look.wear) ||
    ['rabbit', 'ox', 'fox', 'dragon'].includes(look.ears) ||
    look.top !== 'none';
  const span = tall ? 292 : 256;
  return [304, 312 - span * 0.79, span];
}
function head(look: Look, pic: Pic, size: number): string {
  const [cx, top, span] = headCrop(look);
  const k = size / span;
  return group(bust(look, pic), `translate(${n(size / 2 - cx * k)} ${n(-top * k)}) scale(${k.toFixed(4)})`);
}

/** "hero12_5_6": hero 12 in quality 5 with six stars; "_dx" and "_bx" are the two ascended forms. */
export function parseHead(name: string): { base: string; quality: number; stars: number; form: '' | 'dx' | 'bx' } {
  const m = /^(.*?\d*)(?:_(\d+))?(?:_(\d+))?(?:_(dx|bx))?$/.exec(name);
  return {
    base: m?.[1] || name,
    quality: m?.[4] ? 7 : Number(m?.[2] ?? 0),
    stars: Number(m?.[3] ?? 0),
    form: (m?.[4] as 'dx' | 'bx') ?? '',
  };
}

export function heroHead(name: string): string {
  const { base, quality, stars, form } = parseHead(name);
  const look = lookOf(base);
  const pic = new Pic();
  const body =
    scenery(numberOf(base), 94, 94) +
    group(head(look, pic, 80), 'translate(7 7)') +
    (stars || form ? flat('M7,66H87V87H7Z', pic.lin({ 0: ['#1a1430', 0], 1: ['#1a1430', 0.72] })) : '');
  return pic.end(
    94,
    94,
    tile(pic, form === 'bx' ? 6 : quality, body, groundOf(numberOf(base))) + starRow(stars, 47, 79.5, 7, 14),
  );
}

/** Round head; `rim` replaces the gold ring, for the two sides of a battle. */
export function roundHead(name: string, size = 94, rim?: string): string {
  const look = lookOf(parseHead(name).base);
  const pic = new Pic();
  const g = groundOf(numberOf(name));
  const clip = pic.clip('<circle cx="47" cy="47" r="40"/>');
  return pic.end(
    size,
    size,
    bead(47, 47, 45, rim ? pic.lit(rim, 0.4, 0.3) : pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 3) +
      clipped(
        rect(0, 0, 94, 94, pic.lin({ 0: g.top, 1: g.foot })) +
          scenery(numberOf(name), 94, 94) +
          group(head(look, pic, 80), 'translate(7 9)'),
        clip,
      ) +
      loop(47, 47, 40, INK, 2.4),
    '0 0 94 94',
  );
}
/** Card of a hero: landscape, figure to the knee, rim in the quality colour, dark foot for name and stars. */
export function heroCard(name: string, w = 196, h = 277): string {
  const { base, quality, stars } = parseHead(name);
  const look = lookOf(base);
  const pic = new Pic();
  const k = numberOf(base);
  const g = groundOf(k);
  const q = QUALITY[quality] ?? QUALITY[0];
  const clip = pic.clip(`<path d="${plate(7, 7, w - 14, h - 14, 10)}"/>`);
  const z = (h / 277) * 0.4;
  const rim =
    quality === 7
      ? pic.lin({ 0: '#fff3b0', 0.3: '#f7a8c8', 0.6: '#a58ff0', 1: '#6fd0e6' }, 0, 0, 1, 1)
      : pic.lin({ 0: light(q.light, 0.3), 0.3: q.light, 0.6: q.base, 1: q.dark });
  return pic.end(
    w,
    h,
    ink(plate(1.5, 1.5, w - 3, h - 3, 15), rim, 3) +
      `<g clip-path="${clip}">` +
      rect(0, 0, w, h, pic.lin({ 0: g.top, 1: g.foot })) +
      scenery(k, w, h) +
      group(
        figure(look, pic).replace(/ id="\w+"/g, ''),
        `translate(${n(w / 2 - 306 * z)} ${n(h * 0.06)}) scale(${z.toFixed(3)})`,
      ) +
      rect(0, h * 0.7, w, h * 0.3, pic.lin({ 0: ['#14203a', 0], 0.45: ['#14203a', 0.78], 1: ['#14203a', 0.92] })) +
      `</g>` +
      line(plate(7, 7, w - 14, h - 14, 10), mix(q.dark, INK, 0.35), 2.4) +
      line(`M18,4.5H${w - 18}`, '#ffffff', 2, 0.7) +
      starRow(stars, w / 2, h - 26, 9, 19),
  );
}

/** Half-length portrait without ground, for pop-ups and talk. */
export function halfFigure(name: string, w = 500, h = 700): string {
  const pic = new Pic();
  return pic.end(w, h, figure(lookOf(parseHead(name).base), pic).replace(/ id="\w+"/g, ''), '60 -4 530 742');
}

const FEELING: readonly Partial<Look>[] = [
  { eyes: 'bright', mouth: 'smile' },
  { eyes: 'shut', mouth: 'open' },
  { eyes: 'beast', brow: 'fierce', mouth: 'firm' },
  { eyes: 'calm', brow: 'drop', mouth: 'firm' },
  { eyes: 'bright', mouth: 'open' },
  { eyes: 'keen', brow: 'bold', mouth: 'smirk' },
  { eyes: 'shut', mouth: 'smile' },
  { eyes: 'glow', brow: 'flame', mouth: 'fangs' },
];
/** Chat faces: one child of the house in eight moods. */
export function emoji(k: number, size = 100): string {
  const pic = new Pic();
  const look: Look = { ...lookOf('hero4'), blush: true, beard: 'none', ...FEELING[k % FEELING.length] };
  return pic.end(size, size, bust(look, pic), '150 58 312 312');
}

/** Ring round a player's head, 120 x 120, open in the middle. */
export function avatarFrame(k: number, size = 120): string {
  const pic = new Pic();
  const c = ['#e9b44f', '#4ba3c3', '#58b487', '#9a62d6', '#e0523d', '#d9638c'][k % 6]!;
  const sign = [
    'M0,0C-9,-6 -8,-16 0,-20C8,-16 9,-6 0,0Z',
    'M0,0L-7,-9L0,-19L7,-9Z',
    'M0,0C-11,-2 -11,-14 0,-14C11,-14 11,-2 0,0Z',
    'M0,0C-9,-9 4,-10 0,-22C11,-12 9,-5 0,0Z',
  ][k % 4]!;
  const many = [8, 6, 12, 5][Math.floor(k / 2) % 4]!;
  return pic.end(
    size,
    size,
    times(many, (i) =>
      group(
        ink(sign, i % 2 ? light(c, 0.4) : c, 2.4),
        `translate(60 60) rotate(${n((i * 360) / many)}) translate(0 -41)`,
      ),
    ) +
      loop(60, 60, 43, INK, 11) +
      loop(60, 60, 43, pic.lin({ 0: light(c, 0.6), 0.5: c, 1: dark(c, 0.35) }), 6),
    '0 0 120 120',
  );
}
