/*
 * Paints a golden tree with hanging coins as one picture of 640 x 620. Each part is built as a
 * string of shapes, with repeated parts placed from lists of "x y size", and one Pic supplies the
 * gradients for all of them. The parts are then joined from back to front and handed to pic.end,
 * so their order in the sum decides what covers what.
 */
import { bead, C, dot, flat, INK, ink, light, line, n, oval, Pic, scatter } from './paint.ts';

const [W, H] = [640, 620];

/** A cushion of leaves, `w` to each side. */
const crown = (x: number, y: number, w: number): string => {
  // Offsets count in units of w, so one outline serves any size: with x 214 and w 116, dx 0.8
  // lands at 306.8.
  const at = (dx: number, dy: number) => `${n(x + dx * w)},${n(y + dy * w)}`;
  const right = `C${at(1.16, -0.1)} ${at(1.02, -0.52)} ${at(0.66, -0.46)}C${at(0.52, -0.82)} ${at(0.1, -0.84)} ${at(-0.06, -0.58)}`;
  const left = `C${at(-0.34, -0.82)} ${at(-0.78, -0.66)} ${at(-0.74, -0.38)}C${at(-1.12, -0.4)} ${at(-1.14, 0.06)} ${at(-0.8, 0.1)}`;
  // The outline starts at the lower right, climbs over the top to the left and closes along the
  // bottom, so both halves must meet at (-0.06, -0.58).
  return `M${at(0.8, 0.1)}${right}${left}C${at(-0.4, 0.3)} ${at(0.4, 0.3)} ${at(0.8, 0.1)}Z`;
};

/** A coin with a square hole. */
function coin(pic: Pic, x: number, y: number, r: number): string {
  // Half the side of the hole: a coin of radius 21 gets a square 12.6 wide.
  const hole = r * 0.3;
  const square = `M${n(x - hole)},${n(y - hole)}h${n(2 * hole)}v${n(2 * hole)}h${n(-2 * hole)}z`;
  const face = pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 });
  return bead(x, y, r, face, 3) + dot(x - r * 0.36, y - r * 0.5, r * 0.16, '#ffffff', 0.9) + ink(square, C.gold4, 2.4);
}

/** The tree whose leaves are gold, on a heap of coins. */
export function goldTree(): string {
  const pic = new Pic();
  const bark = pic.lin({ 0: '#a8744a', 1: '#5c3a2e' });
  const glow = dot(320, 270, 300, pic.rad({ 0: [C.gold0, 0.75], 0.6: [C.gold1, 0.25], 1: [C.gold1, 0] }));
  const shadow = oval(320, 586, 270, 26, '#2b1f4a', 0.28);
  const trunk =
    'M250,566C290,520 292,470 268,410C250,366 206,350 170,322L186,304C232,326 268,336 296,372C300,320 290,270 262,226L286,214C318,258 330,300 334,352C354,318 396,300 448,282L458,302C408,330 372,366 366,424C360,480 372,526 404,566Z';
  const grain = 'M306,548C322,500 318,440 312,398M340,552C338,500 340,450 346,410M286,548C300,520 304,500 302,476';
  const leaves = (place: string, tone: string) =>
    scatter(place, (x, y, w) => {
      const d = crown(x, y, w);
      // A gleam along the upper left of the cushion, measured in the same units of w so that it
      // follows the outline.
      const rim = `M${n(x - w * 0.56)},${n(y - w * 0.3)}C${n(x - w * 0.4)},${n(y - w * 0.56)} ${n(x - w * 0.2)},${n(y - w * 0.5)} ${n(x - w * 0.08)},${n(y - w * 0.36)}`;
      return ink(d, pic.lin({ 0: light(tone, 0.5), 0.5: tone, 1: C.gold3 }), 4) + line(rim, '#ffffff', 5, 0.55);
    });
  // The third number is the length of the cord. A cord from 322 with length 62 ends at 384; its
  // coin is centred at 400 and reaches up to 379, so it hides the cord's end.
  const cords = scatter('118 322 62, 214 300 74, 330 280 54, 436 306 78, 528 300 56', (x, y, length) => {
    const cord = line(`M${x},${y}v${length}`, INK, 6) + line(`M${x},${y}v${length}`, C.red2, 3);
    return cord + coin(pic, x, y + length + 16, 21);
  });
  const heap = scatter(
    '180 574 22, 226 580 22, 276 584 22, 330 586 22, 384 582 22, 434 578 22, 476 572 20, 204 552 21, 252 556 22, 412 554 22, 456 548 20',
    (x, y, r) => coin(pic, x, y, r),
  );
  // Each curve bends towards the centre, which gives a star with four thin points, 2r from the
  // middle.
  const glints = scatter('96 190 10, 560 170 12, 330 60 11, 476 96 8, 206 96 8', (x, y, r) =>
    flat(
      `M${x},${y - 2 * r}Q${x},${y} ${x + 2 * r},${y}Q${x},${y} ${x},${y + 2 * r}Q${x},${y} ${x - 2 * r},${y}Q${x},${y} ${x},${y - 2 * r}Z`,
      '#ffffff',
      0.95,
    ),
  );
  const back = leaves('214 200 116, 430 190 118, 322 130 120', C.gold2);
  const front = leaves('132 300 104, 512 284 106, 322 256 128', C.gold1);
  // Cords follow the front leaves so that they seem to hang from them, and the heap covers the
  // foot of the trunk.
  const body =
    glow + shadow + ink(trunk, bark, 4) + line(grain, '#4a2d26', 4, 0.5) + back + front + cords + heap + glints;
  return pic.end(W, H, body);
}
