/** Plate and scales under a cape. */

import type { Look } from '../look.ts';
import { bead, clipped, dark, dot, group, ink, light, line, type Pic } from '../paint.ts';
import { type BodyParts, embroidery, hand, legs, scales, solids, tube } from './limbs.ts';

/**
 * Returns the figure in separate parts, so overlaps within a part are settled here by order, while
 * the order of the parts is up to the caller. All coordinates belong to a figure whose middle is x
 * = 300.
 */
export function armour(look: Look, pic: Pic): BodyParts {
  const r = look.robe;
  // Made once, so every plate and cloth shares a single side shading gradient.
  const solid = solids(pic);
  // Any value other than 'gold', even a missing one, gives the blue-grey metal.
  const metalTone = r.metal === 'gold' ? '#e4b04a' : '#93a5b8';
  const metal = pic.lin({ 0: light(metalTone, 0.5), 0.5: metalTone, 1: dark(metalTone, 0.35) });
  const main = pic.lit(r.main, 0.16, 0.3);
  const cloth = pic.lit(r.second, 0.1, 0.22);
  // Same outline as the flap below. The rows of scales start at x = 200 and run past 298, wider
  // than the flap, and this clip cuts them to shape, so both paths must change together.
  const clip = pic.clip('<path d="M238,470H298L288,628L208,610Z"/>');
  // Drawn for the left side only; the skirt adds the right one by mirroring. The scales begin at y
  // = 500 because the belt covers the flap down to 490.
  const flap =
    solid('M238,470H298L288,628L208,610Z', pic.lit(dark(r.main, 0.12), 0.1, 0.25)) +
    clipped(scales(200, 500, 110, 7, 24, light(r.trim, 0.1)), clip) +
    line('M216,600L286,616', r.trim, 7);
  // Shoulder plate, 88 wide around x. It is used at 238 and 362, each 62 from the middle.
  const pad = (x: number) =>
    solid(
      `M${x - 44},352Q${x - 40},318 ${x},314Q${x + 40},318 ${x + 44},352L${x + 40},390Q${x},404 ${x - 40},390Z`,
      metal,
    ) +
    line(`M${x - 38},368Q${x},384 ${x + 38},368`, dark(metalTone, 0.45), 3.6, 0.8) +
    line(`M${x - 38},384Q${x},398 ${x + 38},384`, r.trim, 6) +
    line(`M${x - 28},334Q${x - 10},324 ${x + 8},324`, '#fff', 5, 0.6) +
    bead(x, 346, 8, r.accent, 3.6);
  // Legs and boots come from the shared helper. The matrix in the skirt turns x into 600 - x, so
  // the flap's edge at 238 reappears at 362. In both arms the pad comes last to hide the open
  // upper end of the sleeve, and the wider tube, 40 against 36, wraps the forearm like a cuff.
  return {
    ...legs(look, dark(r.second, 0.3)),
    cape:
      solid(
        'M232,340C196,430 176,560 150,690C196,720 246,706 300,716C354,706 404,720 450,690C424,560 404,430 368,340Z',
        pic.lin({ 0: dark(r.main, 0.25), 0.7: dark(r.main, 0.05), 1: r.main }),
      ) +
      line('M212,460Q190,580 178,692M388,460Q410,580 422,692M260,520V704M340,520V704', dark(r.main, 0.55), 4, 0.45) +
      embroidery('166 664 12, 398 672 -12', r.trim) +
      line('M156,676Q230,700 300,698Q370,700 444,676', r.trim, 7, 0.9),
    armBack:
      tube('M242,366L212,428L222,470', 36, r.second, dark(r.second, 0.5)) +
      tube('M213,440L221,466', 40, dark(r.main, 0.1), dark(r.main, 0.5)) +
      hand(224, 490, look) +
      pad(238),
    skirt:
      solid('M242,470H358L376,650Q300,680 224,650Z', cloth) +
      flap +
      group(flap, 'matrix(-1 0 0 1 600 0)') +
      solid('M278,480H322L330,652L300,678L270,652Z', main) +
      line('M276,640L300,660L324,640', r.trim, 6) +
      bead(300, 560, 9, r.trim, 3),
    torso:
      solid('M234,346Q266,326 300,330Q334,326 366,346L370,400Q364,446 358,478H242Q236,446 230,400Z', metal) +
      line('M248,356Q256,392 250,444', '#fff', 6, 0.5) +
      line('M352,356Q346,400 350,446', dark(metalTone, 0.5), 6, 0.4) +
      ink(
        'M300,368C324,350 350,362 348,386C346,412 322,420 300,448C278,420 254,412 252,386C250,362 276,350 300,368Z',
        main,
        4.6,
      ) +
      bead(300, 396, 20, pic.lin({ 0: '#fff6d6', 1: '#d79b35' }), 4) +
      bead(300, 396, 9, r.accent, 2.6) +
      dot(297, 393, 3, '#fff') +
      solid('M236,462H364V490H236Z', dark(r.main, 0.45)) +
      ink('M280,456H320L326,476L320,496H280L274,476Z', pic.lin({ 0: '#fff0b0', 1: '#c98a2e' }), 4.4) +
      line('M290,476H310', '#7e4819', 5) +
      solid('M250,322Q300,352 350,322L360,346Q300,388 240,346Z', main) +
      line('M250,344Q300,374 350,344', r.trim, 5),
    armFront:
      tube('M358,366L398,424L432,410', 36, r.second, dark(r.second, 0.5)) +
      tube('M408,420L430,411', 40, dark(r.main, 0.1), dark(r.main, 0.5)) +
      hand(444, 404, look) +
      pad(362),
  };
}
