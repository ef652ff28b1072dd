/** Eyes, brows, mouths, beards and marks. */
import type { Look } from '../look.ts';
import { both, dark, dot, flat, HEAD_INK, INK, ink, light, line, mix, oval, type Pic } from '../paint.ts';

/**
 * Closed outlines in the 200 x 200 box of the head. They are both inked and used as a clip path,
 * so each must stay a single closed shape.
 */
export const FACE: Record<Look['face'], string> = {
  soft: 'M52,98C50,126 68,150 100,158C132,150 150,126 148,98C148,62 130,46 100,46C70,46 52,62 52,98Z',
  round: 'M50,100C48,134 72,156 100,156C128,156 152,134 150,100C150,62 130,46 100,46C70,46 50,62 50,100Z',
  square: 'M52,96C51,120 56,140 74,151Q100,162 126,151C144,140 149,120 148,96C148,62 130,46 100,46C70,46 52,62 52,96Z',
};

/**
 * Each eye is drawn around (0, 0) as the one on the right, with its outer corner at positive x;
 * pair() in head.ts moves it into place and mirrors it for the other side. Functions are needed
 * because the iris takes its colour from the look.
 */
export const EYE: Record<Look['eyes'], (look: Look) => string> = {
  // The iris is a dark oval with the eye's own colour only in its lower half, then two glints. The
  // lid comes last to cover the upper edge.
  bright: (look) =>
    oval(0, 1, 10.5, 12.5, '#fffdf8') +
    oval(1, 1.5, 8, 11, dark(look.eye, 0.55)) +
    oval(1, 6, 5.6, 5.8, look.eye) +
    dot(-2, -4, 3.4, '#fff') +
    dot(4, 7, 1.7, '#fff') +
    line('M-12,-2C-10,-12 -2,-15 4,-14C10,-13 13,-8 13,-2', INK, 4.6),
  // The lid is a filled shape here rather than a line, because it has to swell and end in a lash
  // that flicks out to x 21.
  lash: (look) =>
    oval(0, 1, 11, 12, '#fffdf8') +
    oval(1, 1.5, 8, 10.6, dark(look.eye, 0.55)) +
    oval(1, 6, 5.4, 5.2, look.eye) +
    dot(-2, -3.6, 3.2, '#fff') +
    dot(4, 6.6, 1.6, '#fff') +
    flat(
      'M-15,1C-13,-12 -4,-16 4,-15C12,-14 16,-8 21,-11C19,-3 16,-1 13,0C12,-7 6,-10.5 0,-10C-7,-9.5 -11,-6 -15,1Z',
      INK,
    ),
  keen: (look) =>
    flat('M-12,0C-7,-8 4,-9 13,-5C12,4 5,8 -2,8C-8,8 -11,4 -12,0Z', '#fffdf8') +
    oval(1.5, 0, 6.2, 7.6, dark(look.eye, 0.5)) +
    oval(1.5, 3.4, 4, 3.6, look.eye) +
    dot(-0.6, -2.6, 2.1, '#fff') +
    flat('M-15,2C-10,-11 4,-14 16,-8C14,-5 13,-4 12,-3C3,-8 -8,-6 -15,2Z', INK),
  // White and iris are cut off straight at y -1, which makes the eye look half closed under its
  // lid.
  calm: (look) =>
    flat('M-11,-1H12C11,6 5,9 0,9C-6,9 -10,5 -11,-1Z', '#fffdf8') +
    flat('M-5,-1H8C8,5 5,8 1.5,8C-2,8 -5,5 -5,-1Z', dark(look.eye, 0.45)) +
    dot(-0.5, 2, 1.8, '#fff') +
    flat('M-14,1C-9,-7 6,-9 15,-4C14,-1 13,0 12,1C4,-3 -6,-2 -14,1Z', INK),
  shut: () => line('M-11,3C-6,-5 6,-5 11,3', INK, 4.6),
  // The eye's colour fills the whole opening, and the pupil is an upright slit, 2.6 by 7.4 in its
  // half axes.
  beast: (look) =>
    flat('M-12,0C-7,-10 6,-10 13,-5C12,5 4,10 -3,9C-9,8 -11,4 -12,0Z', light(look.eye, 0.25)) +
    oval(1, 0, 2.6, 7.4, INK) +
    flat('M-15,2C-9,-13 5,-14 17,-9C15,-5 13,-4 12,-3C3,-9 -8,-7 -15,2Z', INK),
  // No pupil and no glint: a paler core inside a light shape gives the glow.
  glow: (look) =>
    flat('M-13,0C-8,-9 5,-11 14,-7C14,5 6,10 -2,9C-8,8 -12,5 -13,0Z', '#fff8c8') +
    flat('M-6,0C-4,-6 5,-7 8,-4C8,4 3,7 -1,6C-4,5 -6,3 -6,0Z', light(look.eye, 0.3)) +
    line('M-15,1C-9,-10 5,-12 16,-8', INK, 4.8),
};

/**
 * Bare outlines, as the colour is added in eyesAndBrows. They follow the eyes' convention, with
 * the inner end at negative x: "fierce" rises from y 9 at the nose to -12 outside. "none" must
 * stay empty, since that is what the caller tests.
 */
export const BROW: Record<Look['brow'], string> = {
  soft: 'M-12,2C-5,-4 5,-4 12,1C5,-1 -5,-1 -12,5Z',
  bold: 'M-14,4C-7,-5 5,-8 16,-5C13,0 12,2 9,3C1,0 -7,2 -13,9Z',
  fierce: 'M-14,9C-8,0 4,-9 18,-12C16,-5 13,-1 10,2C2,2 -7,6 -13,14Z',
  flame: 'M-14,6C-8,-2 2,-6 8,-6C8,-12 12,-16 18,-18C17,-12 18,-6 15,0C10,3 0,1 -13,11Z',
  drop: 'M-10,-1C-2,-7 8,-5 14,4C18,12 19,22 16,32C11,20 8,10 2,6C-3,4 -7,5 -10,5Z',
  none: '',
};

/**
 * Drawn around (0, 0) and moved by mouthAndBeard to x 105 and y 140, or 138 on a round face.
 */
export const MOUTH: Record<Look['mouth'], (look: Look) => string> = {
  // The control point at y 6 only pulls the line; its middle lies at y 2.5, below the corners at
  // -1.
  smile: () => line('M-8,-1Q0,6 8,-1', '#8c3b3f', 3.4),
  firm: () => line('M-7,0Q1,1.5 8,-1', '#7a3540', 3.6),
  // The tongue is painted over the dark opening and stays within its lower half.
  open: () =>
    ink('M-9,-3Q0,-1 9,-3Q8,9 0,9.5Q-8,9 -9,-3Z', '#a3323c', 2.6, '#5d2230') +
    flat('M-5,6Q0,2 5,6Q2,9 0,9Q-3,9 -5,6Z', '#f58f86'),
  // A little of the skin, 0.12, is mixed into the red so that the lips suit any complexion.
  lips: (look) =>
    flat('M-8,0Q-4,-5 0,-2Q4,-5 8,0Q4,6 0,6Q-4,6 -8,0Z', mix('#d8434c', look.skin, 0.12)) +
    line('M-7,0Q0,2 7,0', '#7d2633', 1.8),
  // Only one corner is raised: the line ends at y -4 on the right and starts at y 2 on the left.
  smirk: () => line('M-8,2Q2,4 9,-4', '#7a3540', 3.6),
  fangs: () =>
    ink('M-13,-3Q0,2 13,-3Q10,9 0,9Q-10,9 -13,-3Z', '#7d2633', 2.8) +
    flat('M-9,-1.5L-7,6L-4,-0.6ZM9,-1.5L7,6L4,-0.6Z', '#fff'),
  // The record type demands this entry, but mouthAndBeard returns with the scarf before it would
  // look it up.
  none: () => '',
};

/**
 * Parts that beard() prepares once for a look; each style in BEARD takes the ones it needs.
 */
interface Whiskers {
  /**
   * A paint from pic.lin that darkens downwards, not the plain colour of the look.
   */
  hair: string;
  /** Thin lines in the beard. */
  strands: (d: string) => string;
  /**
   * Finished shapes, already mirrored. Only "long" and "full" use them; the other styles bring
   * their own or none.
   */
  moustache: string;
}
const BEARD: Record<Look['beard'], (whiskers: Whiskers) => string> = {
  none: () => '',
  chin: ({ hair }) =>
    ink('M89,150Q100,155 111,150C112,168 106,182 100,192C94,182 88,168 89,150Z', hair, 3.4) +
    both(line('M96,133C88,131 82,136 76,142', INK, 4.6)),
  // One lock hangs from the chin, and the side lock is drawn once and mirrored. The middle one
  // ends at y 220, below the 200 box of the head, so it falls over the chest.
  three: ({ hair, strands }) =>
    ink('M90,150Q100,155 110,150C112,178 106,202 100,220C94,202 88,178 90,150Z', hair, 3.4) +
    strands('M100,160V200') +
    both(
      ink('M98,131C86,127 74,134 68,148C64,162 62,178 66,196C74,184 74,166 80,152C86,142 94,138 98,136Z', hair, 3.2),
    ),
  // Starts at the temples and reaches down to y 240. The moustache goes on last, over the strands
  // and the upper edge of the beard.
  long: ({ hair, strands, moustache }) =>
    ink(
      'M52,112C56,134 74,146 86,140Q100,134 114,140C126,146 144,134 148,112C154,150 144,182 130,204C120,222 108,226 100,240C92,226 80,222 70,204C56,182 46,150 52,112Z',
      hair,
      HEAD_INK,
    ) +
    strands('M74,160C76,182 84,200 92,212M126,160C124,182 116,200 108,212M100,164V220') +
    moustache,
  // The zigzag along the lower edge makes the beard shaggy; its ends at (50, 104) and (150, 104)
  // meet the sides of the face.
  full: ({ hair, strands, moustache }) =>
    ink(
      'M50,104C56,126 70,140 84,134Q100,130 116,134C130,140 144,126 150,104L156,132L146,136L148,158L134,156L130,176L116,168L100,184L84,168L70,176L66,156L52,158L54,136L44,132Z',
      hair,
      HEAD_INK,
    ) +
    strands('M70,148L76,160M130,148L124,160M100,156V170') +
    moustache,
  curl: ({ hair }) =>
    both(
      ink('M100,131C90,125 80,130 74,136C66,142 56,138 58,128C46,134 52,154 70,150C84,148 94,140 100,137Z', hair, 3.2),
    ),
};

/**
 * Gradient and moustache are made for every look, also for "none", where the chosen style returns
 * an empty string.
 */
export function beard(look: Look, pic: Pic): string {
  const hair = pic.lin({ 0: look.hair, 1: dark(look.hair, 0.25) });
  const strands = (d: string) => line(d, dark(look.hair, 0.45), 2.4, 0.6);
  const moustache = both(
    ink('M100,132C90,126 80,130 72,138C68,144 62,146 56,144C62,156 80,154 90,144C96,140 99,138 100,136Z', hair, 3.2),
  );
  return BEARD[look.beard]({ hair, strands, moustache });
}

/** Painted on the face, inside its outline. */
export const MARK: Record<Look['mark'], (look: Look) => string> = {
  none: () => '',
  // Centred on x 104 rather than 100, to match the slight turn of the face in head.ts.
  petal: () =>
    flat(
      'M104,60C110,66 110,74 104,80C98,74 98,66 104,60ZM95,70C99,70 102,74 103,79C98,79 95,75 95,70ZM113,70C109,70 106,74 105,79C110,79 113,75 113,70Z',
      '#e0523d',
    ),
  flame: () =>
    flat('M103,54C114,66 112,76 104,84C96,78 94,70 99,64C100,68 102,68 103,54Z', '#f08a2c') +
    flat('M104,68C108,74 107,79 104,82C100,79 100,74 104,68Z', '#fff0a8'),
  // The iris has the colour of the look's other two eyes.
  eye3: (look) => ink('M104,56C112,66 112,76 104,86C96,76 96,66 104,56Z', '#fffdf8', 2.8) + dot(104, 71, 4, look.eye),
  scar: () => line('M134,96L128,136M126,108L137,111M124,122L134,125', '#b3453f', 3, 0.85),
  // The cheek stripes are mirrored, while the three on the forehead are written out one by one.
  stripes: (look) =>
    both(flat('M44,112L74,118L46,122ZM44,130L70,132L50,140Z', dark(look.hair, 0.6))) +
    flat('M96,56H108L102,84ZM84,58L92,60L92,76ZM120,58L112,60L112,76Z', dark(look.hair, 0.6)),
  // An opaque white sheet over the whole face comes first; only the clip in drawHead gives it the
  // shape of the face. Since marks follow the shadows, it also hides the shade of fringe and hat.
  // Patches and forehead stripe take their colours from the robe.
  opera: (look) =>
    flat('M40,40H160V170H40Z', '#fbf3e6') +
    both(flat('M40,70C60,66 86,84 94,104C90,126 74,128 66,118C56,128 48,124 44,110Z', look.robe.main)) +
    flat('M92,40H116C110,60 110,80 108,96H100C98,80 98,60 92,40Z', look.robe.accent) +
    both(line('M60,146C72,138 84,140 90,148', look.robe.main, 5)),
  // Three scales on one cheek, mirrored to the other, in a tone 0.6 of the way from the skin to
  // the robe.
  scales: (look) =>
    both(
      flat(
        'M56,112q5,-6 10,0q-5,8 -10,0ZM66,120q5,-6 10,0q-5,8 -10,0ZM58,124q4,-5 8,0q-4,7 -8,0Z',
        mix(look.skin, look.robe.main, 0.6),
      ),
    ),
};
