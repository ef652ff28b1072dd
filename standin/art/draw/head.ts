/** Heads of the figures. Drawn in a box of 200 x 200; the neck joint is at (100, 162). */
import { BROW, beard, EYE, FACE, MARK, MOUTH } from './head/face.ts';
import { FRINGE, hairBehind } from './head/hair.ts';
import { headdressBehind, headdressInFront } from './head/headdress.ts';
import type { Look } from './look.ts';
import { both, clipped, dark, flat, group, HEAD_INK, ink, light, line, mix, oval, type Pic } from './paint.ts';

/** The face looks a little to the right. */
const TURN = 4;

/**
 * An "imp" keeps its human ears as well, while hood and helmet cover them. Every other kind of
 * ears suppresses the pair drawn in drawHead.
 */
const hasHumanEars = (look: Look): boolean =>
  (look.ears === 'none' || look.ears === 'imp') && look.wear !== 'hood' && look.wear !== 'helmet';
/**
 * A round face wears its eyes 3 units lower and its mouth 2 units higher than the other faces.
 */
const isRound = (look: Look): boolean => look.face === 'round';

/** The same shapes at the places of both eyes. */
const pair = (body: string, y: number): string =>
  group(body, `translate(${124 + TURN} ${y})`) + group(body, `translate(${77 + TURN} ${y}) scale(-1 1)`);

/** What the fringe or the hat throws on the face. */
function shadows(look: Look, shade: string): string {
  // The fringe's own outline, moved by (2, 8), serves as its shadow, so just a strip below the
  // hair stays visible once fringe() has painted over it. An empty outline throws none. The shapes
  // spill past the face, and drawHead clips them.
  const fringe = FRINGE[look.fringe];
  const cheek = flat('M46,92C50,136 74,152 104,160L60,170L36,120Z', shade, 0.32);
  const below = fringe ? group(flat(fringe, shade, 0.75), 'translate(2 8)') : '';
  if (look.wear === 'straw') return cheek + below + flat('M30,40H170V102Q100,116 30,102Z', shade, 0.75);
  return cheek + below + (look.wear === 'none' || fringe ? '' : flat('M40,40H160V90Q100,76 40,90Z', shade, 0.7));
}

function eyesAndBrows(look: Look): string {
  const y = isRound(look) ? 114 : 111;
  // With a beard or a bald head the brows stay closer to the hair colour, darkened by 0.25 instead
  // of 0.45.
  const bare = look.beard !== 'none' || look.back === 'bald';
  // The empty outline of "none" is falsy and passes through as an empty string, so no brows are
  // drawn.
  const brow = BROW[look.brow] && flat(BROW[look.brow], dark(look.hair, bare ? 0.25 : 0.45));
  return pair(EYE[look.eyes](look), y) + (brow && pair(brow, y - 20));
}

function mouthAndBeard(look: Look, pic: Pic): string {
  const bearded = group(beard(look, pic), `translate(${TURN} 0)`);
  // Without a mouth the scarf takes the place of nose and mouth. It comes after the beard and
  // covers the upper part of it.
  if (look.mouth === 'none') return bearded + scarf(look, pic);
  const nose = line(`M${101 + TURN},122q4,4 0,6`, mix(look.skin, '#7a2f4a', 0.5), 2.8);
  // These two beards reach over the place of the mouth, so drawing one would be wasted.
  const covered = look.beard === 'long' || look.beard === 'full';
  const mouth = covered ? '' : group(MOUTH[look.mouth](look), `translate(${101 + TURN} ${isRound(look) ? 138 : 140})`);
  return nose + mouth + bearded;
}

function scarf(look: Look, pic: Pic): string {
  return (
    ink(
      'M50,116C70,126 130,128 150,116C150,134 134,152 102,162C70,152 50,134 50,116Z',
      pic.lit(look.robe.trim, 0.1, 0.35),
      HEAD_INK,
    ) + line('M72,130Q104,140 134,128M84,144Q104,150 122,142', dark(look.robe.trim, 0.5), 2.6, 0.6)
  );
}

/**
 * Only the left lock is listed, and fringe() mirrors it. Headwear without an entry gives undefined
 * and keeps the normal fringe.
 */
const SIDE_LOCKS: Partial<Record<Look['wear'], string>> = {
  scholar: 'M44,84C42,100 44,112 50,122C56,112 58,100 58,88Z',
  emperor: 'M44,84C42,100 44,112 50,122C56,112 58,100 58,88Z',
  cap: 'M44,84C42,100 44,112 50,122C56,112 58,100 58,88Z',
  straw: 'M44,84C40,104 42,118 48,130C56,118 60,104 60,90Z',
};

/** A hat leaves only the locks before the ears. */
function fringe(look: Look, pic: Pic): string {
  // Asked first, so under these hats the look's own fringe is ignored, even when it has an
  // outline.
  const locks = SIDE_LOCKS[look.wear];
  if (locks) return both(ink(locks, look.hair, 3.6));
  const outline = FRINGE[look.fringe];
  if (!outline || look.wear === 'helmet' || look.wear === 'hood') return '';
  const hair = pic.lin({ 0: light(look.hair, 0.14), 0.5: look.hair, 1: dark(look.hair, 0.18) });
  return (
    ink(outline, hair, HEAD_INK) +
    line('M62,62C72,48 86,42 96,42M112,42C126,44 136,52 142,62', light(look.hair, 0.5), 5.5, 0.55)
  );
}

/** The whole head in two layers: what lies behind the body, and what lies in front of it. */
export function drawHead(look: Look, pic: Pic): { back: string; front: string } {
  // The face's outline doubles as the clip for shadows and marks, which are drawn larger than the
  // face.
  const clip = pic.clip(`<path d="${FACE[look.face]}"/>`);
  const skin = pic.lin({ 0: look.skin, 0.7: look.skin, 1: mix(look.skin, '#d9674f', 0.16) });
  const shade = mix(look.skin, '#8a3c58', 0.3);
  // First of the front layers, so the face hides its upper end; it runs to y 172, past the joint
  // at 162, to leave no gap at the collar.
  const neck = ink('M84,140H118V172Q101,180 84,172Z', shade, HEAD_INK);
  const ear =
    ink('M54,98C42,90 36,100 40,112C43,124 52,126 56,120Z', look.skin, HEAD_INK) +
    line('M46,104C46,110 49,114 52,114', shade, 2.6);
  const blush = oval(66 + TURN, 128, 10, 6, '#f0705f', 0.34) + oval(136 + TURN, 128, 9, 6, '#f0705f', 0.34);
  // The order matters: ears lie under the edge of the face, marks over the shadows, eyes over the
  // marks, and the fringe and headdress over everything else.
  const front =
    neck +
    (hasHumanEars(look) ? both(ear) : '') +
    ink(FACE[look.face], skin, HEAD_INK) +
    clipped(shadows(look, shade) + MARK[look.mark](look), clip) +
    (look.blush ? blush : '') +
    eyesAndBrows(look) +
    mouthAndBeard(look, pic) +
    fringe(look, pic) +
    headdressInFront(look, pic);
  // The caller has to paint `back`, then the body, then `front`. Within the back layer the hair
  // covers the headdress.
  return { back: headdressBehind(look, pic) + hairBehind(look, pic), front };
}
