/** Items and skills: one motif on a quality tile or on a dark disc. */
import { ITEMS, type Motif, SKILLS } from './motifs.ts';
import { bead, C, dot, flat, group, inTurn, light, line, mix, numberOf, oval, Pic, qualityTone } from './paint.ts';
import { object, tile, toneOf } from './tile.ts';

/** Picks a motif by the icon's number. Neighbours differ, and each time round the list the order is shifted. */
export function itemMotif(name: string): Motif {
  const number = numberOf(name);
  return inTurn(ITEMS, number * 37 + Math.floor(number / ITEMS.length) * 13);
}

const SPARK = group(flat('M0,-7Q1,-1 7,0Q1,1 0,7Q-1,1 -7,0Q-1,-1 0,-7Z', '#fff'), 'translate(75 22) scale(.8)');

export function itemIcon(motif: Motif, quality: number): string {
  const pic = new Pic();
  const { light: pale } = qualityTone(quality);
  const glow = dot(47, 46, 34, pic.rad({ 0: [light(pale, 0.5), 0.75], 1: [pale, 0] }));
  const shade = oval(47, 78, 24, 5, '#1a1430', 0.35);
  const glint = quality >= 4 ? SPARK + dot(20, 69, 1.8, '#fff', 0.8) : '';
  return pic.end(94, 94, tile(pic, quality, glow + shade + object(pic, motif, 47, 45, 61)) + glint);
}

export function skillMotif(name: string): Motif {
  const number = numberOf(name);
  return inTurn(SKILLS, number * 23 + Math.floor(number / SKILLS.length) * 7);
}

/** Skills stand on a round dark ground, so they never look like items. */
export function skillIcon(motif: Motif): string {
  const pic = new Pic();
  const [, middle, deep] = toneOf(motif);
  const ground = { 0: mix(middle, C.azure4, 0.35), 0.7: mix(deep, C.azure5, 0.6), 1: C.azure6 };
  const disc =
    bead(53, 53, 50, pic.lin({ 0: C.gold0, 0.4: C.gold2, 1: C.gold3 }), 3.4) +
    bead(53, 53, 43, pic.rad(ground, 0.5, 0.42, 0.6), 2.6) +
    line('M20,40A36 36 0 0 1 86,40', '#fff', 2.4, 0.35);
  return pic.end(106, 106, disc + object(pic, motif, 53, 53, 56, 26));
}
