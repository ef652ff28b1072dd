/** Bare arms, fur and a torn skirt. */

import type { Look } from '../look.ts';
import { bead, C, dark, dot, group, ink, light, line, mix, type Pic } from '../paint.ts';
import { type BodyParts, hand, legs, solids, tube } from './limbs.ts';

/**
 * Skin takes the place of sleeves here: the arms are tubes in the skin colour with `deep` as their
 * second tone, and the same `deep` draws the lines on the chest.
 */
export function wild(look: Look, pic: Pic): BodyParts {
  const r = look.robe;
  const solid = solids(pic);
  const skin = pic.lin({ 0: look.skin, 1: mix(look.skin, '#8a3c58', 0.22) });
  const deep = mix(look.skin, '#8a3c58', 0.4);
  const fur = pic.lin({ 0: light(look.hair, 0.5), 1: mix(look.hair, '#c9a070', 0.4) });
  const cloth = pic.lit(r.main, 0.14, 0.28);
  // Drawn round 0,0 and then turned by `a` degrees before it is moved to x, y; with the two
  // swapped, the turn would swing the cuff away from its place. The angle follows the forearm:
  // from 206,430 to 218,474 it leans about 15 degrees, hence -14. Metal other than 'gold' gets the
  // grey tone.
  const cuff = (x: number, y: number, a: number) =>
    group(
      ink('M-25,-15H25V15H-25Z', r.metal === 'gold' ? C.gold2 : '#9fb0c0', 4.6) +
        line('M-20,-6H20', '#fff', 3.4, 0.6) +
        dot(0, 3, 5, r.accent),
      `translate(${x} ${y}) rotate(${a})`,
    );
  // The larger fists depend on how `hand` spells its radius: `replace` changes the first 'r="17"'
  // and does nothing, without an error, if that text is absent. The beads hang in a V over the
  // fur: x offset 46 gives y 352, 24 gives 363 and 0 gives 375, where the accent colour sits.
  return {
    ...legs(look, dark(mix(r.second, '#7a5a44', 0.4), 0.3)),
    armBack:
      tube('M240,366L206,430L218,474', 48, look.skin, deep) +
      cuff(213, 452, -14) +
      hand(221, 494, look).replace('r="17"', 'r="21"'),
    skirt:
      solid('M240,450H360L392,596L360,586L348,624L318,600L300,634L282,600L252,624L240,586L208,596Z', cloth) +
      line('M262,500L254,592M338,500L346,592M300,510V604', dark(r.main, 0.5), 4.5, 0.5) +
      line('M214,584L240,574L254,608M386,584L360,574L346,608', r.trim, 5, 0.9),
    torso:
      solid('M236,344Q268,324 300,328Q332,324 364,344L370,400Q362,446 356,470H244Q238,446 230,400Z', skin) +
      line('M262,396Q282,412 298,398Q316,412 338,396M300,400V448M276,430H292M308,430H324', deep, 4, 0.6) +
      solid('M236,452H364L366,492H234Z', dark(mix(r.trim, '#5a3426', 0.5), 0.1)) +
      ink('M276,446H324L332,472L324,500H276L268,472Z', pic.lin({ 0: '#fff0b0', 1: '#c98a2e' }), 4.4) +
      bead(300, 473, 9, r.accent, 3.4) +
      solid(
        'M232,330L250,318L262,328L282,318L300,332L318,318L338,328L350,318L368,330L380,356L364,360L362,382L342,374L332,396L314,382L300,402L286,382L268,396L258,374L238,382L236,360L220,356Z',
        fur,
      ) +
      [-46, -24, 0, 24, 46]
        .map((x) => bead(300 + x, 352 + (46 - Math.abs(x)) * 0.5, 10, x === 0 ? r.accent : '#a3502f', 3.6))
        .join(''),
    armFront:
      tube('M360,366L404,424L432,410', 48, look.skin, deep) +
      cuff(412, 419, 64) +
      hand(446, 404, look).replace('r="17"', 'r="21"'),
  };
}
