/** The square tile under items, heads and skills: its rim and corners tell the quality. */

import { type Motif, SURFACE } from './motifs.ts';
import { C, clipped, flat, group, INK, ink, light, line, mix, type Pic, plate, QUALITY } from './paint.ts';
import { shape } from './shapes.ts';

const curl = 'M0,0c-9,0 -12,-12 -3,-14c7,-1 9,8 3,9M0,0h14c9,0 11,-11 3,-13';

/** A rim of 7 px and a ground; the body goes between the two. Size is 94 x 94. */
export function tile(pic: Pic, q: number, body: string, ground?: { top: string; foot: string }): string {
  const c = QUALITY[q] ?? QUALITY[0];
  const rim =
    q === 7
      ? pic.lin({ 0: '#fff3b0', 0.28: '#f7a8c8', 0.55: '#a58ff0', 0.8: '#6fd0e6', 1: '#fbe79a' }, 0, 0, 1, 1)
      : pic.lin({ 0: light(c.light, 0.3), 0.2: c.light, 0.55: c.base, 1: c.dark });
  const fill = ground
    ? pic.lin({ 0: ground.top, 1: ground.foot })
    : pic.rad(
        { 0: mix(c.light, c.base, 0.25), 0.62: mix(c.base, c.dark, 0.22), 1: mix(c.base, c.dark, 0.7) },
        0.5,
        0.42,
        0.68,
      );
  const clip = pic.clip(`<path d="${plate(7, 7, 80, 80, 8)}"/>`);
  let s = ink(plate(1.5, 1.5, 91, 91, 14), rim, 3) + flat(plate(7, 7, 80, 80, 8), fill);
  if (!ground)
    s +=
      group(line(curl, c.light, 2.4, 0.28), 'translate(21 80)') +
      group(line(curl, c.light, 2.4, 0.28), 'translate(73 20) scale(-1 1)');
  s += clipped(body, clip);
  s += line(plate(7, 7, 80, 80, 8), mix(c.dark, INK, 0.35), 2.4) + line('M15,4.5H79', '#ffffff', 2, q ? 0.75 : 0.5);
  if (q >= 3) {
    const g = q === 3 ? c.light : C.gold1;
    const corner = 'M1.5,18V15.5Q1.5,1.5 15.5,1.5H18L16,8H15Q8,8 8,15V16Z';
    s += [0, 90, 180, 270]
      .map((a) => group(ink(corner, q >= 4 ? pic.lin({ 0: C.gold0, 1: C.gold2 }) : g, 2), `rotate(${a} 47 47)`))
      .join('');
  }
  if (q >= 5)
    s +=
      ink('M47,-0.5L55,6L47,13L39,6Z', q === 7 ? '#8fe6f0' : q === 6 ? C.red2 : C.gold1, 2) +
      flat('M47,2L51,6H43Z', '#fff', 0.8);
  return s;
}

/** A one-colour icon as a lit object: ink ground, lit surface, soft shadow. Box 512, drawn to `size` around (x, y). */
export function object(pic: Pic, motif: Motif, x: number, y: number, size: number, weight = 30): string {
  const a = SURFACE[motif.a];
  const b = motif.b ? SURFACE[motif.b] : null;
  let fill = pic.lin({ 0: a[0], 0.5: a[1], 1: a[2] }, 90, 20, 300, 500, true);
  if (b) {
    const [x1, y1, x2, y2, at] = (
      {
        bl: [512, 0, 0, 512, 0.62],
        br: [0, 0, 512, 512, 0.62],
        tl: [512, 512, 0, 0, 0.62],
        tr: [0, 512, 512, 0, 0.62],
        b: [0, 0, 0, 512, 0.55],
        t: [0, 512, 0, 0, 0.52],
      } as Record<string, number[]>
    )[motif.side ?? 'b']!;
    fill = pic.lin(
      { 0: a[0], [at! - 0.01]: mix(a[1], a[2], 0.4), [at!]: b[0], [at! + 0.16]: b[1], 1: b[2] },
      x1,
      y1,
      x2,
      y2,
      true,
    );
  }
  const k = size / 512;
  const id = pic.hold(shape(motif.icon));
  return group(
    `<use href="#${id}" fill="${INK}" stroke="${INK}" stroke-width="${weight * 2}"/><use href="#${id}" fill="${fill}"/>`,
    `translate(${x - size / 2} ${y - size / 2}) scale(${k.toFixed(4)})`,
  );
}
