/** War machines: they stand on their own shade while their gears turn, and throw themselves forward. */
import { oval, type Pic } from '../draw/paint.ts';
import { object } from '../draw/tile.ts';
import { glow, TONES } from './light.ts';
import { flash, type Piece, show, size } from './show.ts';
import type { Performance } from './things.ts';

const SIZE = 270;
/** Middles of the gears behind the machine, their sizes, and how they turn. */
const GEARS = [
  { at: [-104, -206], size: 104, turn: 360 },
  { at: [104, -226], size: 84, turn: -360 },
] as const;

/** 300 wide, with its feet at 0, 0. */
export function machine(pic: Pic, motif: string): Performance {
  const pieces = (body: Piece['moves'], ms: number, light: Piece['moves']): Piece[] => [
    { body: oval(0, 0, 132, 20, '#123a3c', 0.34), at: [0, -6], moves: {} },
    ...GEARS.map(
      (gear): Piece => ({
        body: object(pic, 'big-gear:steel', 0, 0, gear.size),
        at: gear.at,
        moves: { turn: [0, 0, ms, gear.turn] },
      }),
    ),
    { body: object(pic, motif, 0, 0, SIZE), joint: [0, SIZE / 2], at: [0, -8], moves: body },
    { body: glow(pic, TONES.gold, 90), at: [96, -150], moves: light },
  ];
  const stand = show(
    6000,
    pieces(
      { scaleY: [0, 1, 700, 1.015, 1500, 1, 2200, 1.015, 3000, 1, 3700, 1.015, 4500, 1, 5200, 1.015, 6000, 1] },
      6000,
      {
        alpha: [0, 0, 6000, 0],
      },
    ),
  );
  const atk = show(
    900,
    pieces({ x: [0, 0, 240, -36, 380, 60, 620, 10, 900, 0], turn: [0, 0, 240, -9, 380, 7, 620, 0] }, 900, {
      alpha: flash(330, 400, 760),
      ...size(330, 0.4, 760, 1.6),
    }),
    [[390, 'eatk1']],
  );
  return { parts: stand.parts, actions: { stand: stand.action, atk: atk.action, entrance: atk.action } };
}
