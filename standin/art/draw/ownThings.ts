/** Things for which the icon package has nothing fitting. Each fills a box of 36 x 36. */
import { bead, C, dot, flat, group, ink, line, loop, oval, type Pic, plate } from './paint.ts';

/**
 * Maps names to functions that return a small drawing as SVG text. Each function adds its
 * gradients to the `pic` it is given, so the text belongs in the drawing which that `pic` closes.
 * Some entries have fixed colours, while others shade themselves with the three tones passed in,
 * mostly through `lit`.
 */
type Tones = readonly [pale: string, middle: string, deep: string];
const lit = (pic: Pic, [pale, middle, deep]: Tones): string => pic.lin({ 0: pale, 0.5: middle, 1: deep });

/**
 * The paths below hold their coordinates as plain numbers, so a change here does not resize them.
 */
export const OWN_BOX = 36;

/** By a sign's name. Only those that use `tones` take the colours of its surface, as in "casket:jade". */
export const OWN_THINGS: Readonly<Record<string, (pic: Pic, tones: Tones) => string>> = {
  // The ball comes first, so that the boat shape covers its lower part.
  ingot: (pic) =>
    bead(18, 15, 7.5, pic.lin({ 0: '#fffbe0', 1: '#f7bd48' }), 2.2) +
    ink(
      'M2,12C4,23 9,30 18,30C27,30 32,23 34,12C29,16 25,19 18,19C11,19 7,16 2,12Z',
      pic.lin({ 0: '#fff6c4', 0.5: '#f7bd48', 1: '#bb6a20' }),
      2.2,
    ) +
    line('M8,20C10,25 13,26.5 16,27', '#fff', 1.8, 0.8),
  // The square hole is painted in dark brown, not cut out, so the ground behind does not show
  // through.
  copper: (pic) =>
    bead(18, 18, 14, pic.lin({ 0: '#ffe0b4', 0.5: '#d98d4e', 1: '#8a4a28' }), 2.4) +
    loop(18, 18, 10.6, '#ffe6c0', 1.4, 0.8) +
    ink('M13.5,13.5H22.5V22.5H13.5Z', '#5e3324', 2),
  // Drawn around (0, 0), so that it turns about its own middle before it moves to the box's
  // centre. The two arcs bend inwards and bite a notch of radius 4 into each short side.
  voucher: (pic) =>
    group(
      ink(
        'M-15,-9H15V-4A4 4 0 0 0 15,4V9H-15V4A4 4 0 0 0 -15,-4Z',
        pic.lin({ 0: '#ffd0bf', 0.5: '#e9604c', 1: '#a82e38' }),
        2.4,
      ) +
        line('M-6,-6V6', '#fff1e0', 1.6, 0.8) +
        flat('M5,-5L6.5,-1.5L10,-1L7.5,1.5L8,5L5,3.5L2,5L2.5,1.5L0,-1L3.5,-1.5Z', '#ffe79a'),
      'translate(18 18) rotate(-18)',
    ),
  exp: (pic) =>
    ink(
      'M18,2L22,13L33,18L22,23L18,34L14,23L3,18L14,13Z',
      pic.lin({ 0: '#d9fbff', 0.5: '#5fc0e6', 1: '#2a62a8' }),
      2.4,
    ) + flat('M18,8L20,15L27,18L18,18Z', '#fff', 0.7),
  soul: (pic) =>
    ink(
      'M18,2C27,11 31,17 31,23A13 11 0 0 1 5,23C5,17 9,11 18,2Z',
      pic.lin({ 0: '#f7e2ff', 0.5: '#ac74e2', 1: '#5a3a9a' }),
      2.4,
    ) + line('M11,22C11,26 14,28.5 17,29', '#fff', 2, 0.8),
  // Takes the tones as a radial gradient instead of `lit`. Its bright centre lies up and to the
  // left, near (15, 13), close to the white glint.
  pill: (pic, [pale, middle, deep]) =>
    bead(18, 18, 13.5, pic.rad({ 0: pale, 0.55: middle, 1: deep }, 0.38, 0.32, 0.75), 2.2) +
    line('M8,21C12,27 22,27 24,20C25,15 18,13 17,18C16.5,20 19,21 20,19.5', C.gold0, 1.5, 0.9) +
    oval(13, 11.5, 3, 2, '#fff', 0.85),
  // The lid reaches down to 18 and covers the top of the box, which starts at 17. The lock comes
  // last, as it sits across that seam.
  casket: (pic, tones) =>
    ink(plate(4, 17, 28, 14, 2), lit(pic, tones), 2.2) +
    ink('M2.5,18V13L8,6.5H28L33.5,13V18Z', lit(pic, tones), 2.2) +
    line('M5,13H31M7,23V28H11M29,23V28H25', C.gold1, 1.4) +
    bead(18, 19, 4, C.gold1, 1.6) +
    dot(18, 19, 1.2, C.red2),
  tally: (pic, tones) =>
    ink('M18,2L28,9L26,33H10L8,9Z', lit(pic, tones), 2.2) +
    line('M18,9L12.5,16M18,9L23.5,16M17,15.5L19,17M13.5,20.5H22L18.5,25M15.5,24L19.5,28.5', '#b3202c', 1.8),
  // Drawn upright, then turned by 14 degrees about the box's centre.
  charm: (pic, tones) =>
    group(
      ink('M10,2H26V34L22,31.5L18,34L14,31.5L10,34Z', lit(pic, tones), 2.2) +
        line('M14,7L18,10L22,7M14,14H22M18,10V18C12,19 13,23 18,22C24,21 23,27 17,28', '#b3202c', 1.7),
      'rotate(14 18 18)',
    ),
};
