/** Items and skills: one motif on a quality tile. */

import { ITEMS, type Motif, SKILLS, SURFACE } from './motifs.ts';
import { C, dot, group, INK, light, mix, numberOf, Pic, QUALITY } from './paint.ts';
import { object, tile } from './tile.ts';

export const itemMotif = (name: string): Motif =>
  ITEMS[(numberOf(name) * 37 + Math.floor(numberOf(name) / ITEMS.length) * 13) % ITEMS.length]!;

export function itemIcon(name: string, quality: number, motif: Motif = itemMotif(name)): string {
  const p = new Pic(),
    c = QUALITY[quality] ?? QUALITY[0];
  const glow = `<circle cx="47" cy="46" r="34" fill="${p.rad([
    [0, light(c.light, 0.5), 0.75],
    [1, c.light, 0],
  ])}"/>`;
  const shade = `<ellipse cx="47" cy="78" rx="24" ry="5" fill="#1a1430" opacity=".35"/>`;
  const spark =
    quality >= 4
      ? group(`<path d="M0,-7Q1,-1 7,0Q1,1 0,7Q-1,1 -7,0Q-1,-1 0,-7Z" fill="#fff"/>`, 'translate(75 22) scale(.8)') +
        dot(20, 69, 1.8, '#fff', ' opacity=".8"')
      : '';
  return p.end(94, 94, tile(p, quality, glow + shade + object(p, motif, 47, 45, 61)) + spark);
}

/** Skills stand on a round ground inside a dark tile, so they never look like items. */
export function skillIcon(name: string, size = 106): string {
  const k = numberOf(name),
    m = SKILLS[(k * 23 + Math.floor(k / SKILLS.length) * 7) % SKILLS.length]!,
    p = new Pic();
  return p.end(size, size, disc(p, m), '0 0 106 106');
}
function disc(p: Pic, m: Motif): string {
  const s = SURFACE[m.a];
  return (
    `<circle cx="53" cy="53" r="50" fill="${p.lin([
      [0, C.gold0],
      [0.4, C.gold2],
      [1, C.gold3],
    ])}" stroke="${INK}" stroke-width="3.4"/>` +
    `<circle cx="53" cy="53" r="43" fill="${p.rad(
      [
        [0, mix(s[1], C.azure4, 0.35)],
        [0.7, mix(s[2], C.azure5, 0.6)],
        [1, C.azure6],
      ],
      0.5,
      0.42,
      0.6,
    )}" stroke="${INK}" stroke-width="2.6"/>` +
    `<path d="M20,40A36 36 0 0 1 86,40" fill="none" stroke="#fff" stroke-width="2.4" opacity=".35"/>` +
    object(p, m, 53, 53, 56, 26)
  );
}
