/** A wide gown with a silk ribbon. */

import type { Look } from '../look.ts';
import { dark, FIGURE_INK, group, INK, ink, light, line, mix, type Pic } from '../paint.ts';
import { type BodyParts, embroidery, hand, solids } from './limbs.ts';

/**
 * This body draws its own shoes instead of using the shared legs, since the skirt falls to the
 * feet.
 */
export function gown(look: Look, pic: Pic): BodyParts {
  const r = look.robe;
  const solid = solids(pic);
  const main = pic.lin({ 0: light(r.main, 0.24), 0.55: r.main, 1: dark(r.main, 0.16) });
  // Starts in the second colour at the waist and ends in the main one, so the hem matches the
  // sleeves.
  const skirt = pic.lin({ 0: r.second, 0.5: mix(r.second, r.main, 0.3), 1: r.main });
  const fold = dark(r.main, 0.4);
  // The sole lies at y = 764, the same ground level as the boots of the other figures. Both shoes
  // point to the right and are not mirrored.
  const shoe = (x: number) =>
    ink(
      `M${x - 20},724H${x + 22}Q${x + 48},732 ${x + 46},752Q${x + 44},764 ${x + 32},764H${x - 22}Z`,
      r.accent,
      FIGURE_INK,
    );
  const silk = pic.lin({ 0: light(r.accent, 0.35), 1: r.accent });
  // One half of the silk, sweeping out to the left from the waist. Its crease is a plain line
  // because the outline already comes from solid.
  const ribbon =
    solid(
      'M206,420C146,398 88,436 98,512C106,566 152,588 128,636C116,660 92,672 62,670C88,692 134,692 156,662C188,616 140,572 134,520C130,476 160,452 204,466Z',
      silk,
    ) + line('M190,432C140,420 108,452 116,508C124,560 166,586 144,636', dark(r.accent, 0.35), 3.6, 0.5);
  // The second ribbon is the first one mirrored by x to 604 - x and lowered by 22, so 206,420
  // becomes 398,442 and the two sides don't look stamped. The skirt starts at 420, under the sash
  // that spans 414 to 446. The sash cords are drawn twice, 12 wide in ink and then 5.5 in the trim
  // colour, which leaves an outline of about 3 on either side. Hands follow the sleeves so that
  // they stay visible.
  return {
    legBack: shoe(262),
    legFront: shoe(336),
    cape: ribbon + group(ribbon, 'matrix(-1 0 0 1 604 22)'),
    armBack:
      solid('M254,340C226,340 214,362 204,396L176,470C170,500 186,522 210,522C234,516 248,488 252,456L260,400Z', main) +
      line('M178,470Q204,496 246,486', r.trim, 7) +
      hand(200, 484, look),
    skirt:
      solid('M258,420H342C372,500 410,610 424,720Q300,756 176,720C190,610 228,500 258,420Z', skirt) +
      line('M272,480Q240,600 226,722M300,480V734M328,480Q360,600 374,722', fold, 4, 0.38) +
      embroidery('196 682 10, 244 692 5, 300 696 0, 356 690 -6', r.trim) +
      line('M182,700Q300,734 418,700', r.trim, 8),
    torso:
      solid('M250,342Q276,324 300,328Q324,324 350,342L352,390L346,436H254L248,390Z', main) +
      ink('M270,324Q300,384 330,324L346,334L318,410H282L254,334Z', pic.lit(r.second, 0.2, 0.1), 4.6) +
      line('M262,330L292,404M338,330L308,404', r.trim, 7) +
      solid('M250,414H350L354,446H246Z', pic.lit(r.accent, 0.15, 0.25)) +
      line('M252,424H348', '#fff', 3.6, 0.5) +
      ink(
        'M300,430C282,412 262,416 264,432C264,446 284,446 300,438C316,446 336,446 336,432C338,416 318,412 300,430Z',
        r.trim,
        4.2,
      ) +
      line('M294,440Q282,500 290,560M306,440Q322,500 312,570', INK, 12) +
      line('M294,440Q282,500 290,560M306,440Q322,500 312,570', r.trim, 5.5),
    armFront:
      solid(
        'M346,340C374,340 390,356 402,378L442,394L450,418C452,466 436,518 410,526C390,514 382,480 380,444L342,406Z',
        main,
      ) +
      line('M444,416C442,462 424,496 392,508', r.trim, 7) +
      line('M378,376Q400,404 398,448', fold, 4, 0.45) +
      hand(444, 406, look),
  };
}
