/** The long robe of scholars and sages. */

import type { Look } from '../look.ts';
import { bead, dark, dot, FIGURE_INK, flat, INK, ink, light, line, type Pic } from '../paint.ts';
import { type BodyParts, embroidery, hand, solids } from './limbs.ts';

/**
 * Fills the same parts as the other bodies, but cape holds the dark back of the robe seen behind
 * the figure, not a separate garment.
 */
export function robe(look: Look, pic: Pic): BodyParts {
  const r = look.robe;
  const solid = solids(pic);
  const main = pic.lit(r.main, 0.16, 0.24);
  const second = pic.lit(r.second, 0.1, 0.2);
  const fold = dark(r.main, 0.42);
  // The pale stroke is the edge of a thick sole. It comes after the shoe because it lies on top of
  // it.
  const shoe = (x: number) =>
    ink(
      `M${x - 26},716H${x + 26}Q${x + 60},724 ${x + 58},750Q${x + 56},764 ${x + 42},764H${x - 28}Z`,
      dark(r.main, 0.55),
      FIGURE_INK,
    ) + line(`M${x - 24},750H${x + 54}`, '#f3ead8', 6);
  // The front panel of the skirt hangs about 16 lower than the robe, so the trim of the hem is
  // drawn in two pieces that stop at the panel, and the panel has its own. In the torso the belt
  // follows the lapels and covers their ends: they run to 462 and it begins at 448. The cord, bead
  // and tassel hang from the belt and come after it. In each sleeve the darker lining is laid flat
  // over the cloth without an outline, then edged with trim, and the hand is added last.
  return {
    legBack: shoe(250),
    legFront: shoe(340),
    cape: ink(
      'M246,340C220,440 200,560 186,700Q300,732 414,700C400,560 380,440 354,340Z',
      dark(r.main, 0.4),
      FIGURE_INK,
    ),
    armBack:
      solid('M252,336C220,336 206,362 196,396L164,486C156,520 176,548 206,548C234,540 250,506 254,470L262,400Z', main) +
      flat('M164,486C156,520 176,548 206,548C222,544 234,530 242,512Q196,520 164,486Z', dark(r.second, 0.12)) +
      line('M166,484Q198,516 244,508', r.trim, 7) +
      line('M224,372Q206,420 198,470', fold, 4, 0.5) +
      hand(190, 494, look),
    skirt:
      solid('M246,440H354L400,712Q300,746 200,712Z', main) +
      line('M262,500Q244,610 236,712M338,500Q356,610 366,712', fold, 4.5, 0.5) +
      solid('M272,470H328L346,728Q300,742 254,728Z', second) +
      embroidery('284 684 0', r.trim) +
      embroidery('208 676 8, 364 684 -8', r.trim) +
      line('M258,706Q300,720 342,706', r.trim, 8) +
      line('M204,692Q230,702 254,708M346,708Q372,702 396,692', r.trim, 8),
    torso:
      solid('M242,342Q270,322 300,326Q330,322 358,342L362,400L354,462H246L238,400Z', main) +
      ink('M268,322L300,372L332,322L348,330L312,420V462H288L290,410L252,330Z', second, 4.6) +
      line('M262,328L304,400M338,328L296,400', r.trim, 8) +
      line('M252,372Q258,420 254,452', light(r.main, 0.5), 5, 0.5) +
      solid('M242,448H358L360,488H240Z', pic.lit(r.accent, 0.1, 0.3)) +
      line('M244,458H356', light(r.accent, 0.5), 4, 0.6) +
      ink('M288,444H312L316,492L300,500L284,492Z', r.trim, 4.4) +
      line('M322,490V560', r.accent, 7) +
      bead(322, 574, 12, '#9be0c0', 4) +
      dot(322, 574, 4, INK) +
      line('M316,590L314,626M322,590V630M328,590L330,626', r.accent, 4.5),
    armFront:
      solid(
        'M348,336C380,336 398,354 410,376L450,392L458,420C462,480 444,548 412,560C388,548 380,500 378,452L344,412Z',
        main,
      ) +
      flat('M458,420C462,480 444,548 412,560C402,556 395,546 390,532C430,510 446,470 446,424Z', dark(r.second, 0.12)) +
      line('M448,420C448,474 430,516 392,536', r.trim, 7) +
      line('M380,372Q404,408 400,470', fold, 4, 0.5) +
      hand(448, 406, look),
  };
}
