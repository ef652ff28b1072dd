/** One storey of a tower, seen from close by. They stack 323 apart, and a figure stands at 260, 290. */
import {
  BUILDING_INK,
  bead,
  both,
  C,
  dark,
  ink,
  inTurn,
  light,
  line,
  loop,
  oval,
  Pic,
  plate,
  times,
} from '../paint.ts';
import { TOWER_ROOFS } from './halls.ts';
import { roof } from './parts.ts';

/**
 * Half the picture's width of 520, and the axis for everything that `both` mirrors.
 */
const MIDDLE = 260;
const STONE = '#d9dccb';

/**
 * The back of the room. Lattice and lamp are drawn once on the left and mirrored, so the bars at x
 * 116 to 164 return at 356 to 404.
 */
function hall(pic: Pic, tone: string): string {
  const wall = pic.lin({ 0: dark(tone, 0.72), 1: dark(tone, 0.42) });
  const moon = pic.rad({ 0: '#fff8dc', 0.7: light(tone, 0.62), 1: light(tone, 0.3) });
  const lattice = times(5, (i) => line(`M${116 + i * 12},104V250`, light(tone, 0.2), 1.6, 0.45));
  const lamp =
    line('M136,76v26', C.gold3, 2) + oval(136, 116, 26, 26, '#ffd88a', 0.22) + bead(136, 116, 14, C.red2, 2.6);
  return (
    ink('M96,50H424V276H96Z', wall, BUILDING_INK) +
    bead(MIDDLE, 168, 76, moon, 3) +
    loop(MIDDLE, 168, 82, C.gold2, 4) +
    both(lattice + lamp + line('M136,130v16', C.gold1, 3), MIDDLE) +
    ink('M96,262H424L452,302H68Z', pic.lin({ 0: dark(STONE, 0.4), 1: light(STONE, 0.2) }), BUILDING_INK)
  );
}

/**
 * What stands in front of the room. The rail comes before the pillar in the string, so the pillar
 * covers its inner end.
 */
function frame(pic: Pic): string {
  const lacquer = pic.lin({ 0: light(C.red3, 0.3), 0.45: C.red2, 1: dark(C.red3, 0.25) }, 0, 0, 1, 0);
  const pillar = ink(plate(84, 56, 24, 232, 4), lacquer, 3) + ink(plate(78, 280, 36, 14, 4), STONE, 3);
  const rail =
    ink(plate(44, 268, 42, 8, 3), C.red2, 2.4) + times(2, (i) => ink(plate(44 + i * 20, 260, 9, 42, 3), C.red2, 2.4));
  return (
    both(rail + pillar, MIDDLE) +
    ink(plate(76, 62, 368, 22, 4), C.red3, 3) +
    line('M86,76H434', C.gold2, 2.4) +
    ink(plate(36, 300, 448, 30, 6), pic.lin({ 0: light(STONE, 0.3), 1: dark(STONE, 0.3) }), BUILDING_INK)
  );
}

/** `number` counts the towers from 1. */
export function storey(number: number): string {
  const pic = new Pic();
  // Tower 1 takes row 0. Only the first shade is used, and the walls and the moon window are
  // shaded from it too.
  const [tone] = inTurn(TOWER_ROOFS, number - 1);
  // Painted from back to front: the roof comes last because its eaves, which reach down to y 64,
  // overlap the beam that begins at 62.
  return pic.end(520, 340, hall(pic, tone) + frame(pic) + roof(pic, MIDDLE, 56, 490, 44, tone, 0.8));
}
