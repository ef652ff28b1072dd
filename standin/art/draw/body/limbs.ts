/** Arms, legs, boots and the surfaces of clothes, in the coordinates of a figure. */
import type { Look } from '../look.ts';
import { bead, dark, FIGURE_INK, flat, group, INK, ink, light, line, mix, n, type Pic, scatter } from '../paint.ts';

export const tube = (d: string, w: number, fill: string, shadow: string): string =>
  `${line(d, INK, w + 2 * FIGURE_INK - 0.6) + line(d, fill, w)}<path d="${d}" transform="translate(${n(-w * 0.26)} ${n(w * 0.06)})" fill="none" stroke="${shadow}" stroke-width="${n(w * 0.36)}" opacity=".42"/>`;

export const hand = (x: number, y: number, look: Look): string =>
  bead(x, y, 17, look.skin, FIGURE_INK) +
  line(`M${x - 5},${y - 4}q8,-3 13,3M${x - 6},${y + 4}q7,-2 12,3`, mix(look.skin, '#7a2f4a', 0.45), 2.6);

/** Draws cloth and metal with the outline: shaded on the far side, lit on the near one. */
export function solids(pic: Pic): (d: string, fill: string) => string {
  const side = pic.lin(
    { 0: ['#2b1f4a', 0.32], 0.34: ['#2b1f4a', 0], 0.7: ['#fff4d8', 0], 1: ['#fff4d8', 0.36] },
    0,
    0,
    1,
    0,
  );
  return (d, fill) => flat(d, fill) + flat(d, side) + line(d, INK, FIGURE_INK);
}

const SCROLL = 'M0,0H22C32,0 35,-11 27,-14C20,-16 17,-7 23,-5M8,0C-2,-4 0,-17 10,-17C18,-17 20,-10 16,-7';

/** Cloud scrolls sewn on cloth at places "x y turn". */
export const embroidery = (places: string, colour: string): string =>
  scatter(places, (x, y, turn) => group(line(SCROLL, colour, 3, 0.6), `translate(${x} ${y}) rotate(${turn})`));

/** `skirt` hangs below the belt, `torso` is what a portrait shows. */
export interface BodyParts {
  armBack: string;
  legBack: string;
  legFront: string;
  skirt: string;
  torso: string;
  armFront: string;
  cape?: string;
}

/** Reaches the ground below a foot at `x`. */
export function boot(look: Look, x: number): string {
  const tone = dark(mix(look.robe.main, '#4a3a34', 0.55), 0.15);
  return (
    ink(
      `M${x - 27},664H${x + 25}L${x + 27},716Q${x + 62},728 ${x + 60},752Q${x + 58},764 ${x + 46},764H${x - 26}Q${x - 32},740 ${x - 28},716Z`,
      tone,
      FIGURE_INK,
    ) +
    line(`M${x - 26},748H${x + 58}`, dark(tone, 0.5), 7, 0.7) +
    ink(`M${x - 31},656H${x + 29}V680H${x - 31}Z`, look.robe.trim, 4.6) +
    line(`M${x + 6},700Q${x + 26},706 ${x + 40},722`, light(tone, 0.4), 4, 0.5)
  );
}

export function legs(look: Look, cloth: string): Pick<BodyParts, 'legBack' | 'legFront'> {
  const one = (hip: number, foot: number) =>
    tube(`M${hip},536L${foot},660`, 50, cloth, dark(cloth, 0.5)) + boot(look, foot);
  return { legBack: one(268, 246), legFront: one(332, 344) };
}

/** Cloth pattern: rows of scales, as used on armour skirts. */
export const scales = (x: number, y: number, w: number, rows: number, step: number, colour: string): string => {
  let d = '';
  for (let row = 0; row < rows; row++)
    for (let column = -(row % 2) * 0.5; column * step < w; column++)
      d += `M${n(x + column * step)},${n(y + row * step * 0.8)}q${n(step / 2)},${n(step * 0.8)} ${n(step)},0`;
  return line(d, colour, 3, 0.6);
};
