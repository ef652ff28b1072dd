/** A short coat for those who run and jump. */

import type { Look } from '../look.ts';
import { bead, dark, INK, ink, light, line, mix, type Pic } from '../paint.ts';
import { type BodyParts, hand, legs, solids, tube } from './limbs.ts';

/**
 * The parts come back as separate strings that share one set of coordinates, with the middle of
 * the body at x 300. Their fills come from the `pic` passed in, so the parts belong in the drawing
 * that is made with that same `pic`.
 */
export function short(look: Look, pic: Pic): BodyParts {
  const r = look.robe;
  const solid = solids(pic);
  const main = pic.lit(r.main, 0.16, 0.24);
  const second = pic.lit(r.second, 0.08, 0.22);
  const fold = dark(r.main, 0.42);
  // Painted over the lower end of a sleeve with the sleeve's own width of 40, so no cloth shows
  // beside it. The back sleeve ends at 222,470, its bracer runs from 214,442 to 221,464, and the
  // hand follows at 224,490.
  const bracer = (d: string) => tube(d, 40, dark(mix(r.trim, '#6b3f2a', 0.4), 0.1), dark(r.trim, 0.6));
  // `legs` is spread first, so a part of the same name below would win. Within a part, later
  // strings cover earlier ones: the strap is 21 wide in ink, then 11 in colour, which leaves an
  // edge of 5 on both sides, and the sash from y 452 hides its lower end.
  return {
    ...legs(look, mix(dark(r.second, 0.38), r.main, 0.2)),
    cape:
      solid(
        'M236,334C200,360 170,420 120,452C150,476 190,470 214,452C200,500 170,530 150,560C200,560 240,520 262,470L300,360Z',
        pic.lit(r.accent, 0.1, 0.3),
      ) + line('M232,380Q200,440 160,458M244,420Q220,500 186,540', dark(r.accent, 0.5), 4, 0.5),
    armBack:
      tube('M244,364L214,428L222,470', 40, r.main, dark(r.main, 0.5)) +
      bracer('M214,442L221,464') +
      hand(224, 490, look),
    skirt:
      solid('M244,450H356L390,604L344,590L326,618L300,596L274,618L256,590L210,604Z', main) +
      line('M262,500L252,584M338,500L348,584M300,510V590', fold, 4.5, 0.5) +
      line('M216,592L256,580L274,606L300,584L326,606L344,580L384,592', r.trim, 6),
    torso:
      solid('M240,344Q270,322 300,326Q330,322 360,344L362,400L356,466H244L238,400Z', main) +
      ink('M264,322L302,366L334,322L350,332L296,440L246,332Z', second, 4.6) +
      line('M340,330L276,452', r.trim, 10) +
      line('M258,330L298,384', r.trim, 10) +
      line('M252,380Q258,420 254,446', light(r.main, 0.5), 5, 0.5) +
      line('M246,356L350,456', INK, 21) +
      line('M246,356L350,456', dark(mix(r.trim, '#6b3f2a', 0.55), 0.1), 11) +
      solid('M240,452H360L362,490H238Z', pic.lit(r.accent, 0.1, 0.3)) +
      line('M244,464H356M244,477H356', dark(r.accent, 0.45), 3.4, 0.7) +
      ink('M268,490L256,572L280,560L288,580L292,490Z', r.accent, 4.6) +
      bead(282, 472, 15, r.trim, 4.4),
    armFront:
      tube('M356,364L398,424L428,411', 40, r.main, dark(r.main, 0.5)) +
      bracer('M408,420L430,410') +
      hand(446, 404, look),
  };
}
