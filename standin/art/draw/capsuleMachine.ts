/** A capsule machine: prizes stand behind its glass, capsules lie below them. */
import { bead, C, dark, flat, INK, ink, light, line, n, oval, Pic, plate, scatter, times } from './paint.ts';

export const MACHINE = { width: 640, height: 760 } as const;

const TONES = [C.red2, C.gold2, C.jade2, C.azure2, '#9a62d6', '#e46aa8'];

/** A capsule, of which one half is coloured and the other clear. */
export function capsule(pic: Pic, x: number, y: number, r: number, turn: number): string {
  // The remainder keeps the index inside the list for any whole `turn` from 0 up, which is what
  // the `!` relies on: turn 8 gives index 2, jade.
  const tone = TONES[turn % TONES.length]!;
  const shell = bead(x, y, r, pic.lin({ 0: '#ffffff', 1: C.azure0 }), 3);
  const lid = ink(
    `M${n(x - r)},${n(y)}A${r},${r} 0 0 1 ${n(x + r)},${n(y)}Z`,
    pic.lin({ 0: light(tone, 0.4), 1: tone }),
    3,
  );
  // Tilts stay below 70 degrees and differ between neighbours: turns 0, 1, 2 and 3 give 0, 47, 24
  // and 1.
  const tilted = `<g transform="rotate(${(turn * 47) % 70} ${x} ${y})">${shell}${lid}</g>`;
  // The highlight stays outside the turned group, so the light falls from the upper left on each
  // capsule, however it is tilted.
  return tilted + oval(x - r * 0.4, y - r * 0.5, r * 0.2, r * 0.13, '#ffffff', 0.85);
}

export function capsuleMachine(): string {
  const pic = new Pic();
  // Counts up through the heap, so that each capsule there gets its own tilt and the next colour.
  // Ten capsules share six colours, so the last four repeat the first four.
  let turn = 0;
  const shadow = oval(320, 742, 300, 18, '#2b1f4a', 0.35);
  const feet = scatter('70 724, 490 724', (x, y) => ink(plate(x, y, 80, 28, 8), C.azure5, 4));
  const body = ink(plate(14, 52, 612, 682, 46), pic.lin({ 0: C.red1, 0.12: C.red2, 1: C.red3 }), 5);
  const trim = line(plate(26, 64, 588, 658, 36), C.gold1, 3, 0.9);
  const crest = ink(
    'M196,66C204,22 256,4 320,4C384,4 436,22 444,66C424,82 216,82 196,66Z',
    pic.lin({ 0: C.gold0, 0.5: C.gold1, 1: C.gold3 }),
    4,
  );
  const glass = ink(plate(44, 96, 552, 436, 26), pic.lin({ 0: C.azure5, 0.6: C.azure3, 1: C.azure2 }), 5);
  const heap = scatter(
    '84 496 30, 146 504 30, 208 498 30, 270 506 30, 332 498 30, 394 504 30, 456 498 30, 518 504 30, 560 470 28, 78 440 28',
    (x, y, r) => capsule(pic, x, y, r, turn++),
  );
  const shelves = times(2, (i) => line(`M50,${240 + 138 * i}H590`, C.gold1, 4, 0.35));
  const gleam = flat('M74,108H190L110,520H60V130Q60,108 74,108Z', '#ffffff', 0.1);
  const frame = line(plate(44, 96, 552, 436, 26), C.gold1, 7) + line(plate(40, 92, 560, 444, 30), INK, 3);
  const outlet =
    ink(plate(62, 646, 150, 74, 20), pic.lin({ 0: C.azure6, 1: C.azure4 }), 4) +
    line(plate(62, 646, 150, 74, 20), C.gold1, 3) +
    capsule(pic, 136, 690, 25, 3);
  const knob =
    bead(320, 684, 42, pic.lin({ 0: C.gold0, 1: C.gold2 }), 4) +
    bead(320, 684, 31, pic.lin({ 0: C.gold1, 1: C.gold3 }), 2.5) +
    ink(plate(282, 673, 76, 22, 11), pic.lin({ 0: '#ffffff', 1: dark(C.silk3, 0.1) }), 3);
  // This order is the order of painting. The gleam must follow the heap to lie over the capsules,
  // and the frame comes after both to cover the edge of the glass.
  const parts = [shadow, feet, body, trim, crest, glass, heap, shelves, gleam, frame, outlet, knob];
  return pic.end(MACHINE.width, MACHINE.height, parts.join(''));
}
