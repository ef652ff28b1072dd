/** A claw machine full of plush animals, and the claw that hangs in it. */
import { capsule } from './capsuleMachine.ts';
import { bead, C, dark, dot, flat, group, INK, ink, light, line, oval, Pic, plate, scatter, times } from './paint.ts';

/**
 * The shadow, the cabinet and its inner gold line follow these numbers, while the glass, shaft,
 * desk and outlet stand at fixed coordinates, so a new size means moving those by hand.
 */
export const CLAW_MACHINE = { width: 660, height: 596 } as const;
/**
 * Cable end and head are measured up from the height, so the head stays at the foot whatever the
 * length. The 18 twist marks are a fixed number that fits 330: the last begins at 6 + 15 * 17 =
 * 261, just above the head at 270.
 */
export const CLAW_ARM = { width: 72, height: 330 } as const;
export const CLAW_HALF = { width: 66, height: 92 } as const;
/**
 * Side of the square picture. prizeCapsule takes 4 off the half, so the radius is 84 / 2 - 4 = 38
 * and a margin of 4 stays free round it.
 */
export const CAPSULE = 84;

/**
 * x, y, width, height and corner radius, in the order plate takes them. The room's wall and the
 * gold frame both spread this tuple, which keeps them on the same edge.
 */
const GLASS = [34, 72, 592, 410, 22] as const;

/** A plush animal's head and belly. */
function plush(pic: Pic, x: number, y: number, k: number, animal: number): string {
  // The index must be 0 to 4; beyond that the colour is undefined, and the exclamation mark hides
  // this from the type check. Number 0 gets dark ears and eye patches, 1 stripes, 2 long ears,
  // while 3 and 4 differ just by their fur.
  const fur = ['#fffaf0', '#f2a35e', '#f6b9c8', '#9fc4e8', '#d9b98c'][animal]!;
  const ear = animal === 0 ? '#3a3350' : dark(fur, 0.14);
  const coat = pic.lin({ 0: light(fur, 0.5), 0.5: fur, 1: dark(fur, 0.2) });
  const ears =
    animal === 2
      ? ink('M-26,-40C-40,-96 -14,-100 -8,-46ZM26,-40C40,-96 14,-100 8,-46Z', ear, 4)
      : bead(-32, -46, 15, ear, 4) + bead(32, -46, 15, ear, 4);
  const patches = animal === 0 ? oval(-17, -18, 11, 13, '#3a3350') + oval(17, -18, 11, 13, '#3a3350') : '';
  const stripes = animal === 1 ? line('M-8,-54v14M8,-54v14M0,-56v18', '#7e4819', 5) : '';
  // Animal 0 has white eyes because they lie on its dark patches, where the tone of the others
  // would hardly show.
  const eyes = dot(-16, -17, 5, animal === 0 ? '#ffffff' : INK) + dot(16, -17, 5, animal === 0 ? '#ffffff' : INK);
  const face =
    eyes +
    oval(0, -4, 7, 5, INK) +
    line('M-9,4Q0,12 9,4', INK, 3) +
    oval(-30, -2, 8, 5, '#f58f70', 0.5) +
    oval(30, -2, 8, 5, '#f58f70', 0.5);
  const body = ink('M-40,44C-50,-14 50,-14 40,44C38,66 -38,66 -40,44Z', coat, 4) + oval(0, 40, 21, 17, '#ffffff', 0.5);
  const head = ink('M-46,-14C-46,-50 46,-50 46,-14C46,22 -46,22 -46,-14Z', coat, 4);
  // Later parts cover earlier ones: the head hides the roots of the ears and the top of the belly,
  // and the patches come before the face so that the eyes stay visible.
  return group(body + ears + head + patches + stripes + face, `translate(${x} ${y}) scale(${k})`);
}

export function clawMachine(): string {
  const pic = new Pic();
  const { width, height } = CLAW_MACHINE;
  let turn = 0;
  const body =
    oval(width / 2, height - 10, 310, 10, '#2b1f4a', 0.35) +
    ink(plate(8, 34, width - 16, height - 50, 34), pic.lin({ 0: '#b58be6', 0.15: '#8656cc', 1: '#4c2d86' }), 5) +
    line(plate(19, 45, width - 38, height - 72, 26), C.gold1, 3, 0.9);
  const crest = ink(
    'M150,50C156,14 230,4 330,4C430,4 504,14 510,50C494,66 166,66 150,50Z',
    pic.lin({ 0: C.gold0, 0.5: C.gold1, 1: C.gold3 }),
    4,
  );
  // The 13 bulbs run from x 54 to 54 + 46 * 12 = 606. An odd count lets the row begin and end with
  // the same colour.
  const bulbs = times(13, (i) => bead(54 + 46 * i, 60, 7, i % 2 ? '#fff6d6' : '#f58f70', 2.5));
  const room =
    ink(plate(...GLASS), pic.lin({ 0: '#2c3f78', 0.55: '#5a6fb4', 1: '#8ea4dd' }), 5) +
    times(7, (i) => flat(`M${64 + 84 * i},76h26v280h-26Z`, '#ffffff', 0.06)) +
    flat('M38,370H622V478H38Z', '#31406f', 0.55);
  const rail = ink(plate(44, 84, 572, 18, 8), pic.lin({ 0: '#eef3f6', 1: '#8794a3' }), 3);
  // Each entry is x, y, scale and animal. This row sits higher and is smaller than the near one,
  // which gives the heap its depth; x stays low enough to leave the shaft at 492 free.
  const back = scatter('84 372 .8 3, 168 360 .86 0, 252 374 .8 2, 338 362 .84 4, 420 376 .78 1', (x, y, k, animal) =>
    plush(pic, x, y, k, animal),
  );
  // The counter rises with each capsule, so the three get the turns 0, 1 and 2 and need not carry
  // a number in the list.
  const front = scatter('70 438 30, 448 444 28, 296 450 30', (x, y, r) => capsule(pic, x, y, r, turn++));
  const near = scatter('132 424 .92 1, 222 430 .88 4, 372 430 .94 2', (x, y, k, animal) => plush(pic, x, y, k, animal));
  // Prizes fall through here; the claw waits above it.
  const shaft =
    ink(plate(492, 356, 122, 122, 14), pic.lin({ 0: '#24345f', 1: '#0f2336' }), 4) +
    line(plate(500, 364, 106, 106, 10), C.gold1, 3, 0.8) +
    flat('M553,450l26,-30h-15v-28h-22v28h-15z', C.gold1, 0.7);
  const gleam = flat('M66,84H170L104,474H52V104Q52,84 66,84Z', '#ffffff', 0.1);
  const frame = line(plate(...GLASS), C.gold1, 6) + line(plate(30, 68, 600, 418, 25), INK, 3);
  const desk =
    ink(plate(44, 500, 140, 66, 18), pic.lin({ 0: '#6f45b2', 1: '#3b2270' }), 4) +
    line('M88,534V512', INK, 12) +
    line('M88,534V512', '#d7dee4', 7) +
    bead(88, 508, 15, pic.lin({ 0: C.red1, 1: C.red3 }), 3.5) +
    bead(144, 534, 17, pic.lin({ 0: C.gold0, 1: C.gold2 }), 3.5);
  const outlet =
    ink(plate(474, 498, 146, 72, 18), pic.lin({ 0: C.azure6, 1: C.azure4 }), 4) +
    line(plate(474, 498, 146, 72, 18), C.gold1, 3);
  // This is the painting order, not the order of declaration. The gleam must follow everything
  // behind the glass, the frame covers the rim of the gleam, and the bulbs come after the crest
  // because they overlap its lower edge.
  const parts = [body, room, rail, back, near, front, shaft, gleam, frame, crest, bulbs, desk, outlet];
  return pic.end(width, height, parts.join(''));
}

/** The cable, and in its lowest 60 pixels the head to which the claw's halves are hinged. */
export function clawArm(): string {
  const pic = new Pic();
  // The last four numbers run the gradient from left to right, so that the head looks rounded.
  const steel = pic.lin({ 0: '#9aa7b5', 0.4: '#f4f7f9', 1: '#7d8a9a' }, 0, 0, 1, 0);
  const { width, height } = CLAW_ARM;
  const x = width / 2;
  // The cable is drawn twice, 13 wide in ink and then 7 wide in steel, which leaves a dark edge of
  // 3 on both sides. It ends at 280, ten below the top of the head, so that no gap shows.
  return pic.end(
    width,
    height,
    line(`M${x},0V${height - 50}`, INK, 13) +
      line(`M${x},0V${height - 50}`, '#c9d2da', 7) +
      times(18, (i) => line(`M${x - 3},${6 + 15 * i}l6,5`, '#7d8a9a', 2.4)) +
      ink(plate(10, height - 60, width - 20, 34, 10), steel, 4) +
      bead(x, height - 22, 16, pic.lin({ 0: C.red1, 1: C.red3 }), 4),
  );
}

/** One half of the claw. Its hinge is the upper corner that is nearer to the other half. */
export function clawHalf(isRight: boolean): string {
  const pic = new Pic();
  const { width, height } = CLAW_HALF;
  const steel = pic.lin({ 0: '#ffffff', 0.5: '#c9d2da', 1: '#7d8a9a' });
  // Drawn as the left half: the hinge is at the upper right, the arm bulges to the left and the
  // tip curls back below.
  const hook = ink(
    `M${width - 4},4C${width - 34},6 6,26 6,52C6,72 22,86 44,88L46,76C32,72 22,64 22,52C22,38 40,26 ${width - 4},22Z`,
    steel,
    4,
  );
  // The matrix turns x into width - x, so the hinge edge moves from 62 to 4 and the right half is
  // an exact mirror of the left.
  return pic.end(width, height, isRight ? group(hook, `matrix(-1 0 0 1 ${width} 0)`) : hook);
}

export function prizeCapsule(turn: number): string {
  const pic = new Pic();
  return pic.end(CAPSULE, CAPSULE, capsule(pic, CAPSULE / 2, CAPSULE / 2, CAPSULE / 2 - 4, turn));
}
