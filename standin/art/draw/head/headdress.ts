/** What is worn on the head: crowns, helmets, hats and flowers. */
import type { Look } from '../look.ts';
import {
  bead,
  both,
  dark,
  dot,
  flat,
  group,
  HEAD_INK,
  INK,
  ink,
  light,
  line,
  loop,
  type Pic,
  times,
} from '../paint.ts';

/**
 * Fills and a helper that headdressInFront prepares for one picture; an entry of FRONT picks out
 * what it needs.
 */
interface Wardrobe {
  look: Look;
  pic: Pic;
  /**
   * A gradient fill. Thin gold lines use the flat '#f0bd52' instead, which is its middle stop, so
   * they match.
   */
  gold: string;
  /**
   * Steel, for the helmet of a robe whose metal is not gold.
   */
  metal: string;
  /** The robe's main colour, lit. */
  main: string;
  /**
   * A bead with a small white gleam. Without a colour it takes the robe's accent.
   */
  jewel: (x: number, y: number, r: number, colour?: string) => string;
}

/**
 * What is painted over the head. The Record type asks for an entry for every value of wear, so
 * headdressInFront can look one up without a check.
 */
const FRONT: Record<Look['wear'], (wardrobe: Wardrobe) => string> = {
  none: () => '',
  // Empty here because headdressBehind draws the halo, as it does the feathers; a drawing in both
  // places would show twice.
  halo: () => '',
  feathers: () => '',
  // The rod is laid first so that the crown covers its middle and the ends stick out. Ink 10 wide
  // under gold 4.5 wide leaves a rim of 2.75.
  pin: ({ gold, jewel }) =>
    line('M58,12H142', INK, 10) +
    line('M58,12H142', '#f0bd52', 4.5) +
    bead(56, 12, 6, '#9be0c0', 3) +
    ink('M78,34L73,8Q88,14 100,-2Q112,14 127,8L122,34Q100,40 78,34Z', gold, HEAD_INK) +
    jewel(100, 21, 6.5),
  ribbon: ({ look }) =>
    ink('M76,26Q100,18 124,26L124,38Q100,30 76,38Z', look.robe.main, 3.6) +
    ink('M122,30C142,26 156,36 164,54C150,50 138,48 122,38Z', look.robe.main, 3.4),
  // The outline runs down to the cheeks at y = 138 and back up along the brow, which leaves the
  // face open. The plume goes first so the bowl hides its root. The brow band swaps with the
  // metal: the robe's colour on gold, gold on steel, so it shows on either.
  helmet: ({ look, gold, metal, jewel, pic }) =>
    ink('M100,8C120,-22 156,-14 166,18C148,8 130,12 112,24Z', pic.lin({ 0: '#f58f70', 1: '#b03030' }), HEAD_INK) +
    ink(
      'M40,102C34,48 62,18 100,18C138,18 166,48 160,102C158,116 154,128 148,138C144,126 148,104 146,90C134,74 116,76 100,86C84,76 66,74 54,90C52,104 56,126 52,138C46,128 42,116 40,102Z',
      look.robe.metal === 'gold' ? gold : metal,
      HEAD_INK,
    ) +
    line('M56,88C68,70 86,72 100,82C114,72 132,70 144,88', INK, 11) +
    line('M56,88C68,70 86,72 100,82C114,72 132,70 144,88', look.robe.metal === 'gold' ? look.robe.main : '#f0bd52', 5) +
    line('M100,22V70', dark('#8795a8', 0.2), 4, 0.55) +
    flat('M62,52C70,38 82,30 92,28C80,38 72,48 68,62Z', '#fff', 0.5) +
    ink('M91,20Q100,4 109,20L106,28H94Z', gold, 3.4) +
    jewel(100, 74, 8),
  // The side wings are painted before the cap, which then covers their inner ends.
  scholar: ({ look, pic }) =>
    both(ink('M54,66C34,52 4,52 -12,64C4,78 34,80 54,76Z', dark(look.robe.main, 0.55), HEAD_INK)) +
    ink(
      'M44,86C40,44 62,28 80,32C84,4 118,4 122,32C140,28 160,44 156,86C140,70 118,66 100,66C82,66 60,70 44,86Z',
      pic.lin({ 0: dark(look.robe.main, 0.35), 1: dark(look.robe.main, 0.7) }),
      HEAD_INK,
    ) +
    line('M80,34Q100,44 122,34', light(look.robe.main, 0.2), 2.8, 0.6) +
    ink('M91,46h18v16h-18z', '#9be0c0', 3.2),
  straw: ({ pic }) =>
    ink(
      'M100,-10C118,10 164,48 200,78C168,98 32,98 0,78C36,48 82,10 100,-10Z',
      pic.lin({ 0: '#f8e3a4', 1: '#c08c3e' }),
      HEAD_INK,
    ) +
    line(
      'M100,-6L60,90M100,-6L140,90M100,-6L24,84M100,-6L176,84M62,26Q100,36 138,26M34,52Q100,68 166,52',
      '#a06c28',
      2.6,
      0.6,
    ) +
    line('M10,80Q100,100 190,80', '#fff2c4', 2.6, 0.7),
  // The outline goes round the outside and returns along the inside, from 146 to 54, so the hood
  // is an open arch and the face shows through it.
  hood: ({ look, pic }) =>
    ink(
      'M30,164C10,70 48,0 104,2C156,4 190,74 170,164C160,168 152,166 146,162C158,110 146,62 100,60C54,62 42,110 54,162C48,166 40,168 30,164Z',
      pic.lin({ 0: light(look.robe.main, 0.12), 1: dark(look.robe.main, 0.4) }),
      HEAD_INK,
    ) +
    line('M46,158C36,106 50,54 100,52C150,54 164,106 154,158', look.robe.trim, 4) +
    line('M84,10C60,20 42,50 38,84', light(look.robe.main, 0.4), 3, 0.5),
  // The strings hang from the board at mirrored places, with a gap from 76 to 124 that keeps the
  // middle of the face clear. Beads sit at y = 29, 38, 47 and 56. Odd rows are pale gold; even
  // rows are red or green by the string, so the one at 62 (i = 1) runs red, gold, red, gold.
  emperor: ({ look, jewel, pic }) =>
    ink(
      'M58,62L62,22H138L142,62Q100,46 58,62Z',
      pic.lin({ 0: dark(look.robe.main, 0.2), 1: dark(look.robe.main, 0.6) }),
      HEAD_INK,
    ) +
    ink('M40,20L50,2H150L160,20Q100,28 40,20Z', pic.lin({ 0: '#4a4660', 1: '#241d38' }), HEAD_INK) +
    line('M46,19Q100,26 154,19', '#f0bd52', 3.6) +
    [48, 62, 76, 124, 138, 152]
      .map((x, i) =>
        [0, 1, 2, 3]
          .map((k) => bead(x, 29 + k * 9, 3.3, k % 2 ? '#fbdf94' : i % 2 ? '#e0523d' : '#8dcbab', 1.4))
          .join(''),
      )
      .join('') +
    jewel(100, 40, 7),
  // The side plumes go first, then the middle one, and the brow piece last, so it covers the feet
  // of them all.
  phoenix: ({ gold, jewel }) =>
    both(
      ink('M66,48C40,40 26,20 30,-2C44,14 60,16 74,26Z', gold, 3.6) +
        ink('M80,38C66,20 66,-4 78,-20C86,-2 94,8 96,28Z', gold, 3.6) +
        line('M44,66V92', '#f0bd52', 3) +
        bead(44, 96, 5, '#e0523d', 2.6),
    ) +
    ink('M100,-34C114,-14 114,10 108,28H92C86,10 86,-14 100,-34Z', gold, 3.6) +
    ink('M46,62C64,36 136,36 154,62C136,50 118,48 100,56C82,48 64,50 46,62Z', gold, HEAD_INK) +
    jewel(100, 38, 8) +
    jewel(100, 2, 5, '#8dcbab'),
  flower: ({ look }) => {
    const c = look.robe.accent;
    // The petal has its root at 0,0 and points up, so a bare rotate turns it about the heart of
    // the flower. Five turns of 72 degrees close the ring; the small blossom starts at 36, half a
    // step on.
    const petal = ink('M0,0C-12,-8 -12,-24 0,-28C12,-24 12,-8 0,0Z', light(c, 0.3), 3.2);
    return (
      group(ink('M0,0C18,-8 34,0 42,14C26,18 8,14 0,0Z', '#4da585', 3.2), 'translate(54 60) rotate(150)') +
      group(
        [0, 72, 144, 216, 288].map((a) => group(petal, `rotate(${a})`)).join('') + bead(0, 0, 7, '#fbdf94', 2.6),
        'translate(54 56) scale(.92)',
      ) +
      group(
        [36, 108, 180, 252, 324].map((a) => group(petal, `rotate(${a})`)).join('') + dot(0, 0, 7, '#fbdf94'),
        'translate(80 36) scale(.5)',
      )
    );
  },
  band: ({ look, main, jewel }) =>
    ink('M44,88C60,66 140,66 156,88L155,101C140,80 60,80 45,101Z', main, 3.8) + jewel(102, 78, 7.5, look.robe.trim),
  circlet: ({ look }) =>
    line('M45,92C62,66 138,66 155,92', INK, 9) +
    line('M45,92C62,66 138,66 155,92', '#f3c560', 4) +
    ink('M102,58L112,72L102,90L92,72Z', look.robe.accent, 3.4) +
    flat('M102,64L106,72L102,72Z', '#fff', 0.8),
  cap: ({ look, main, jewel }) =>
    ink('M42,90C36,40 64,20 100,20C136,20 164,40 158,90C140,72 60,72 42,90Z', main, HEAD_INK) +
    line('M100,24V70M70,32C62,44 60,58 60,72M130,32C138,44 140,58 140,72', dark(look.robe.main, 0.4), 2.8, 0.6) +
    ink('M40,92C58,68 142,68 160,92L158,104C140,82 60,82 42,104Z', light(look.robe.trim, 0.2), 3.8) +
    jewel(100, 14, 9, look.robe.trim),
  // Offsets from 101, 13 apart, so beads 12.8 across all but touch. The square lowers the ends to
  // follow the brow: offset 1 stays at about 66, offset 40 drops to about 88.9. The gold bead is
  // the middle one.
  beads: () =>
    [-38, -25, -12, 1, 14, 27, 40]
      .map((x) => bead(101 + x, 66 + (x * x) / 70, 6.4, x === 1 ? '#f0bd52' : '#9c4a32', 2.8))
      .join(''),
  comb: ({ look, gold, jewel }) =>
    ink('M72,36C76,14 124,14 128,36Q100,24 72,36Z', gold, 3.6) +
    line('M126,32C144,36 150,50 150,70', '#f0bd52', 3) +
    bead(150, 76, 5.5, look.robe.accent, 2.6) +
    jewel(100, 22, 5.5),
};

/**
 * Its foot is at y = -84, the radius of the halo, so once moved to the ring's centre and turned it
 * stands on the ring. Change the two together.
 */
const flame = ink('M0,-84C-9,-96 4,-100 0,-114C12,-104 12,-94 0,-84Z', '#f4a23e', 3);

function halo(pic: Pic): string {
  const gold = pic.lin({ 0: '#fff3b8', 1: '#e9a93f' });
  return (
    loop(100, 74, 84, INK, 14) +
    loop(100, 74, 84, gold, 7) +
    times(8, (i) => group(flame, `translate(100 74) rotate(${i * 45})`))
  );
}

/**
 * Seven feathers fan out from -66 to 66 degrees round 100,84. Odd ones take the robe's main colour
 * and even ones its trim, so the upright middle one (i = 3) is in the main colour.
 */
function feathers(look: Look, pic: Pic): string {
  return times(7, (i) => {
    const colour = i % 2 ? look.robe.main : look.robe.trim;
    const vane = ink(
      'M0,-40C-13,-70 -11,-96 0,-112C11,-96 13,-70 0,-40Z',
      pic.lin({ 0: light(colour, 0.3), 1: dark(colour, 0.25) }),
      3.4,
    );
    return group(vane + line('M0,-44V-98', dark(colour, 0.5), 2.2, 0.7), `translate(100 84) rotate(${(i - 3) * 22})`);
  });
}

/**
 * The part that must be painted before the head. Any wear but the halo and the feathers gives an
 * empty string.
 */
export function headdressBehind(look: Look, pic: Pic): string {
  if (look.wear === 'halo') return halo(pic);
  return look.wear === 'feathers' ? feathers(look, pic) : '';
}

/**
 * The part that goes over the head. The gradients are made before the entry is chosen, whether it
 * uses them or not.
 */
export function headdressInFront(look: Look, pic: Pic): string {
  return FRONT[look.wear]({
    look,
    pic,
    gold: pic.lin({ 0: '#fff0b0', 0.5: '#f0bd52', 1: '#b0702a' }),
    metal: pic.lin({ 0: '#f4f8fb', 0.5: '#a9b9c8', 1: '#5f7086' }),
    main: pic.lit(look.robe.main, 0.2, 0.3),
    // The gleam sits up and to the left and grows with the stone: for r = 10 it is a dot of 3.2 at
    // x - 3, y - 3.5.
    jewel: (x, y, r, colour = look.robe.accent) =>
      bead(x, y, r, colour, 3) + dot(x - r * 0.3, y - r * 0.35, r * 0.32, '#fff', 0.85),
  });
}
