/** Items and skills: one motif on a quality tile. */

import { ITEMS, type Motif, SKILLS, SURFACE } from './motifs.ts';
import { bead, C, dot, flat, group, light, line, mix, numberOf, oval, Pic, QUALITY } from './paint.ts';
import { object, tile } from './tile.ts';

export const itemMotif = (name: string): Motif =>
  ITEMS[(numberOf(name) * 37 + Math.floor(numberOf(name) / ITEMS.length) * 13) % ITEMS.length]!;

export function itemIcon(name: string, quality: number, motif: Motif = itemMotif(name)): string {
  const pic = new Pic();
  const c = QUALITY[quality] ?? QUALITY[0];
  const glow = dot(47, 46, 34, pic.rad({ 0: [light(c.light, 0.5), 0.75], 1: [c.light, 0] }));
  const shade = oval(47, 78, 24, 5, '#1a1430', 0.35);
  const spark =
    quality >= 4
      ? group(flat('M0,-7Q1,-1 7,0Q1,1 0,7Q-1,1 -7,0Q-1,-1 0,-7Z', '#fff'), 'translate(75 22) scale(.8)') +
        dot(20, 69, 1.8, '#fff', 0.8)
      : '';
  return pic.end(94, 94, tile(pic, quality, glow + shade + object(pic, motif, 47, 45, 61)) + spark);
}

/** Skills stand on a round ground inside a dark tile, so they never look like items. */
export function skillIcon(name: string, size = 106): string {
  const k = numberOf(name);
  const motif = SKILLS[(k * 23 + Math.floor(k / SKILLS.length) * 7) % SKILLS.length]!;
  const pic = new Pic();
  return pic.end(size, size, disc(pic, motif), '0 0 106 106');
}
function disc(pic: Pic, motif: Motif): string {
  const s = SURFACE[motif.a];
  return (
    bead(53, 53, 50, pic.lin({ 0: C.gold0, 0.4: C.gold2, 1: C.gold3 }), 3.4) +
    bead(
      53,
      53,
      43,
      pic.rad({ 0: mix(s[1], C.azure4, 0.35), 0.7: mix(s[2], C.azure5, 0.6), 1: C.azure6 }, 0.5, 0.42, 0.6),
      2.6,
    ) +
    line('M20,40A36 36 0 0 1 86,40', '#fff', 2.4, 0.35) +
    object(pic, motif, 53, 53, 56, 26)
  );
}
