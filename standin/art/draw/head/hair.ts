/** Hair, and the ears and horns of spirits. All but the fringe lies behind the body. */
import type { Look } from '../look.ts';
import { bead, both, dark, flat, HEAD_INK, INK, ink, light, line, type Pic } from '../paint.ts';

/**
 * What hairBehind hands to the drawings in LENGTH and KNOT. The ears take the bare look, as they
 * need none of these shared fills.
 */
interface Tress {
  look: Look;
  /**
   * A gradient fill that darkens the look's hair colour by up to 0.34. It serves as a fill, not as
   * a colour to mix, so code that wants a tint starts again from look.hair.
   */
  hair: string;
  /**
   * One flat tone, darker than the hair, for the cap under tied hair, so that a tail or braid
   * stands out against it.
   */
  deep: string;
  /** Thin lines in the hair. */
  strands: (d: string) => string;
}
type Hair = (tress: Tress) => string;

/**
 * Hair close to the skull, from 42 to 158 across and mirrored about x = 100. The tied styles and
 * the short one share it, so a change here moves all of them.
 */
const CAP = 'M42,112C34,54 60,24 100,24C140,24 166,54 158,112C158,134 150,146 140,150H60C50,146 42,134 42,112Z';

/**
 * Strings are painted in the order they are joined, so the later part lies on top. The Record type
 * makes a new value of back fail to compile until it has a drawing here.
 */
const LENGTH: Record<Look['back'], Hair> = {
  long: ({ hair, strands }) =>
    ink(
      'M38,104C30,50 60,20 100,20C140,20 170,50 162,104C168,150 180,196 166,252C152,262 138,254 128,264C110,254 90,254 72,264C62,254 48,262 34,252C20,196 32,150 38,104Z',
      hair,
      HEAD_INK,
    ) + strands('M50,150C46,186 44,216 50,244M150,150C154,186 156,216 150,244M74,170V246M126,170V246'),
  waves: ({ hair, strands }) =>
    ink(
      'M38,104C30,50 60,20 100,20C140,20 170,50 162,104C178,120 164,138 178,156C190,176 170,192 180,214C170,236 146,226 138,242H62C54,226 30,236 20,214C30,192 10,176 22,156C36,138 22,120 38,104Z',
      hair,
      HEAD_INK,
    ) +
    strands(
      'M44,120C34,146 50,160 38,186C32,204 44,212 46,224M156,120C166,146 150,160 162,186C168,204 156,212 154,224',
    ),
  // The tail comes first and the cap last, so the cap hides the root of the tail. The tip swings
  // out to x = -12, so the picture needs room left of zero.
  tail: ({ hair, deep, strands }) =>
    ink('M70,34C28,2 -8,28 -10,78C-12,122 8,152 -12,204C30,186 46,140 40,100C38,76 54,60 84,54Z', hair, HEAD_INK) +
    strands('M46,40C16,48 8,84 16,116C22,140 14,162 6,180M58,46C34,56 26,84 30,112') +
    ink(CAP, deep, HEAD_INK),
  // Drawn for the left side alone; both supplies the other one. The cap is painted last and covers
  // the roots and the inner part of the beads.
  tails: ({ look, hair, deep, strands }) =>
    both(
      ink('M52,54C18,40 0,72 4,116C6,148 20,170 8,206C38,194 50,150 48,108Z', hair, HEAD_INK) +
        strands('M36,60C18,76 18,110 24,138C28,158 26,174 20,188') +
        bead(48, 58, 8, look.robe.trim, 3.4),
    ) + ink(CAP, deep, HEAD_INK),
  // One closed outline with both halves written out. A point moved on one side needs its partner
  // moved at 200 - x: 192,72 on the right answers 8,72 on the left.
  mane: ({ hair, strands }) =>
    ink(
      'M100,12L118,2L126,18L148,10L150,32L176,34L168,58L192,72L174,90L194,114L170,122L184,150L156,150L158,178L130,168H70L42,178L44,150L16,150L30,122L6,114L26,90L8,72L32,58L24,34L50,32L52,10L74,18L82,2Z',
      hair,
      HEAD_INK,
    ) + strands('M38,66L24,72M34,96L18,108M46,128L32,142M162,66L176,72M166,96L182,108M154,128L168,142'),
  // Here the cap goes first, the reverse of the tail, because the braid hangs over it from 146,116
  // and must not be cut off at the cap's edge.
  braid: ({ hair, deep, strands }) =>
    ink(CAP, deep, HEAD_INK) +
    ink(
      'M146,116C176,126 172,150 160,158C180,166 176,188 162,196C176,206 170,226 156,232C160,246 150,256 142,258C136,246 138,238 144,230C132,222 132,206 142,196C130,188 130,170 142,160C130,150 130,130 146,116Z',
      hair,
      HEAD_INK,
    ) +
    strands('M160,158Q148,154 142,160M162,196Q150,190 142,196M156,232Q150,228 144,230'),
  short: ({ deep }) => ink(CAP, deep, HEAD_INK),
  // An empty string rather than a missing entry, so the joining in hairBehind still works. A bald
  // look can still have a knot or ears, since the three are chosen apart.
  bald: () => '',
};

/** Hair tied up on the crown. */
const KNOT: Record<Look['top'], Hair> = {
  none: () => '',
  knot: ({ hair, strands }) =>
    ink('M78,34C70,14 82,-6 100,-6C118,-6 130,14 122,34Z', hair, HEAD_INK) +
    strands('M86,26C84,14 90,4 98,0M114,26C116,14 110,4 104,0'),
  buns: ({ look, hair, strands }) =>
    both(
      ink('M68,44C42,58 18,44 20,20C22,-2 54,-8 68,12C76,24 76,36 68,44Z', hair, HEAD_INK) +
        strands('M60,34C44,44 30,34 32,22C34,10 50,8 56,18') +
        ink('M60,40Q72,34 74,24L82,32Q78,44 66,50Z', look.robe.trim, 3.2),
    ),
  // The same path is stroked twice: ink 21 wide, then hair 12.5 wide, which leaves a rim of 4.25
  // on either side. The thin pale line on top gives the loop its shine.
  loops: ({ look }) =>
    both(
      line('M80,36C62,-14 18,-10 24,20C28,42 60,46 80,40', INK, 21) +
        line('M80,36C62,-14 18,-10 24,20C28,42 60,46 80,40', look.hair, 12.5) +
        line('M70,16C58,-6 34,-4 32,14', light(look.hair, 0.35), 2.8, 0.7),
    ),
  high: ({ hair, strands }) =>
    ink('M74,40C60,16 72,-22 104,-20C136,-18 138,16 126,40Z', hair, HEAD_INK) +
    strands('M88,30C82,8 92,-10 106,-10M114,30C120,12 116,-2 108,-6'),
};

/**
 * These work from flat colours, so they need no Pic. As with the knots, a pair is drawn on the
 * left and doubled by both.
 */
const EARS: Record<Look['ears'], (look: Look) => string> = {
  none: () => '',
  fox: (look) =>
    both(
      ink('M44,72C28,44 26,8 34,-10C58,2 80,22 90,44Z', look.hair, HEAD_INK) +
        flat('M50,58C40,38 37,18 40,6C56,16 68,28 74,42Z', light(look.robe.trim, 0.55)),
    ),
  tiger: (look) =>
    both(
      ink('M42,62C26,44 28,16 50,12C72,10 82,30 80,44Z', look.hair, HEAD_INK) +
        flat('M49,52C40,42 42,26 52,24C64,24 70,34 70,42Z', light(look.hair, 0.6)),
    ),
  rabbit: (look) =>
    both(
      ink('M70,46C44,24 34,-12 44,-32C68,-28 90,8 92,40Z', look.hair, HEAD_INK) +
        flat('M71,34C56,16 48,-6 51,-20C66,-12 78,12 81,32Z', '#f7b7b4'),
    ),
  // The ear takes the skin's colour, not the hair's. The horn is painted over the root of the ear,
  // and its rings over the horn.
  ox: (look) =>
    both(
      ink('M52,70C32,62 12,66 4,80C18,96 38,96 54,88Z', dark(look.skin, 0.12), HEAD_INK) +
        ink('M62,54C34,54 10,32 12,-4C26,18 50,20 78,34Z', '#f0e2c0', HEAD_INK) +
        line('M30,32L40,24M44,42L52,31', '#b39a6e', 3),
    ),
  // The second M in the path starts a side branch at 57,14, right on the main antler. Because all
  // the ink goes down before all the gold, no ink line cuts across the fork.
  dragon: (look) =>
    both(
      line('M70,40C56,20 56,4 44,-14M57,14C48,10 38,12 30,4', INK, 15) +
        line('M70,40C56,20 56,4 44,-14M57,14C48,10 38,12 30,4', '#f3d88b', 7.5) +
        ink('M54,98C36,84 22,84 12,92C20,98 24,102 24,108C34,106 42,112 54,114Z', look.robe.accent, 3.6),
    ),
  // Takes nothing from the look: these horns keep their red whatever the hair or robe.
  imp: () =>
    both(ink('M66,46C50,40 40,20 46,-4C54,14 70,22 86,32Z', '#e8564a', HEAD_INK) + line('M54,20L62,13', '#8f2529', 3)),
};

/** Hair or fur over the brow. The same outline, moved down, is its shadow on the face. */
export const FRINGE: Record<Look['fringe'], string> = {
  parted:
    'M101,34C58,28 34,64 42,122C51,114 57,102 60,88C78,84 94,70 101,52C108,70 124,84 140,88C143,102 149,114 158,122C166,64 142,28 101,34Z',
  swept:
    'M42,120C34,62 62,28 106,30C148,32 168,70 158,122C151,112 147,102 145,90C128,93 112,86 101,70C92,86 74,96 58,93C55,103 51,112 42,120Z',
  bangs:
    'M42,126C34,58 60,30 100,30C140,30 166,58 158,126C150,124 146,114 147,94C138,98 131,97 125,91C117,98 107,98 100,92C93,98 83,98 75,91C69,97 62,98 53,94C54,114 50,124 42,126Z',
  risen:
    'M44,108C38,60 64,30 100,30C136,30 162,60 156,108C152,98 150,84 138,74C124,62 112,62 100,70C88,62 76,62 62,74C50,84 48,98 44,108Z',
  spiky:
    'M40,118C32,58 64,24 104,28C148,30 168,64 160,118C153,110 149,100 147,88L137,99L130,80L115,98L107,77L91,99L85,79L69,100L62,84C58,98 50,110 40,118Z',
  lock: 'M44,112C36,60 62,28 100,30C140,30 166,62 156,110C151,100 149,90 146,80C134,84 122,80 114,70C112,90 104,104 92,112C94,98 92,86 88,76C76,88 64,90 56,88C54,98 50,106 44,112Z',
  fur: 'M42,112C34,60 62,30 100,30C138,30 166,60 158,112L148,96L142,104L134,84L124,90L114,72L100,84L86,72L76,90L66,84L58,104L52,96Z',
  none: '',
};

/**
 * Gives all the hair that goes behind the body as one string. The caller must paint it before the
 * body; FRINGE is exported apart for the same reason.
 */
export function hairBehind(look: Look, pic: Pic): string {
  const strands = (d: string) => line(d, dark(look.hair, 0.5), 2.6, 0.5);
  // The gradient is made once here, so the length and the knot share one fill.
  const tress = {
    look,
    strands,
    hair: pic.lin({ 0: look.hair, 1: dark(look.hair, 0.34) }),
    deep: dark(look.hair, 0.22),
  };
  // The order is the depth: the knot covers the crown of the hair, and the ears cover both.
  return LENGTH[look.back](tress) + KNOT[look.top](tress) + EARS[look.ears](look);
}
