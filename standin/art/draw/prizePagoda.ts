/** A pagoda of four storeys, each with one more prize in it than the one above. */
import { bead, both, C, flat, ink, light, line, n, oval, Pic, plate, times } from './paint.ts';

export const PAGODA = { width: 660, height: 760 } as const;
const MIDDLE = PAGODA.width / 2;
const TOP = 76;
const ROOF = 44;
const ROOM = 122;

function storey(pic: Pic, number: number): string {
  // Each storey is 122 wider than the one above, the width of one more prize. Storey 1 is 156 wide
  // and storey 4 is 522; with its eaves the lowest spans 23 to 637 of the 660.
  const half = (122 * number + 34) / 2;
  // Storeys count from 1 at the top and are 166 apart: the lowest starts at 574 and ends at 740,
  // just over the foot plate that begins at 736.
  const y = TOP + (ROOF + ROOM) * (number - 1);
  const eave = half + 46;
  const roof = `M${MIDDLE - half + 14},${y}H${MIDDLE + half - 14}C${n(MIDDLE + half + 4)},${y + 22} ${n(MIDDLE + half + 22)},${y + 30} ${n(MIDDLE + eave)},${y + 18}L${n(MIDDLE + eave - 12)},${y + ROOF}H${n(MIDDLE - eave + 12)}L${n(MIDDLE - eave)},${y + 18}C${n(MIDDLE - half - 22)},${y + 30} ${n(MIDDLE - half - 4)},${y + 22} ${MIDDLE - half + 14},${y}Z`;
  const tiles = times(Math.floor(half / 12), (i) => {
    const x = MIDDLE - half + 22 + 24 * i;
    // The lower end moves outwards by 8 percent of the distance from the middle, so the lines fan
    // out with the roof.
    return line(`M${n(x)},${y + 8}L${n(x + (x - MIDDLE) * 0.08)},${y + ROOF - 6}`, C.azure5, 2.5, 0.5);
  });
  const room = ink(
    plate(MIDDLE - half, y + ROOF - 2, 2 * half, ROOM + 4, 4),
    pic.lin({ 0: C.silk3, 0.25: C.silk1, 1: C.silk2 }),
    4,
  );
  const pillar = ink(plate(MIDDLE - half - 4, y + ROOF, 16, ROOM, 3), pic.lin({ 0: C.red1, 1: C.red3 }), 3);
  const rail = ink(
    plate(MIDDLE - half - 14, y + ROOF + ROOM - 8, 2 * half + 28, 12, 4),
    pic.lin({ 0: C.gold1, 1: C.gold3 }),
    3,
  );
  const lantern =
    line(`M${n(MIDDLE - eave + 16)},${y + ROOF}v12`, C.gold3, 3) +
    ink(plate(MIDDLE - eave + 5, y + ROOF + 12, 22, 26, 9), pic.lin({ 0: '#ffe79a', 1: C.red2 }), 3);
  const shine = line(`M${MIDDLE - half + 22},${y + 5}H${MIDDLE + half - 22}`, light(C.azure1, 0.3), 4, 0.9);
  // The roof comes after the room and pillars to cover their upper ends, and its tiles and shine
  // lie on top of it.
  return (
    room +
    both(pillar, MIDDLE) +
    rail +
    both(lantern, MIDDLE) +
    ink(roof, pic.lin({ 0: C.azure2, 1: C.azure4 }), 4) +
    tiles +
    shine
  );
}

export function prizePagoda(): string {
  const pic = new Pic();
  const glow = oval(MIDDLE, 150, 260, 150, pic.rad({ 0: [C.gold0, 0.7], 1: [C.gold1, 0] }));
  const spire =
    ink(`M${MIDDLE - 9},${TOP + 6}L${MIDDLE - 3},14H${MIDDLE + 3}L${MIDDLE + 9},${TOP + 6}Z`, C.gold2, 3) +
    bead(MIDDLE, 50, 13, pic.lin({ 0: C.gold0, 1: C.gold2 }), 3) +
    bead(MIDDLE, 24, 9, pic.lin({ 0: C.red1, 1: C.red2 }), 3);
  const foot =
    flat(`M20,754C120,736 540,736 640,754Z`, '#2b1f4a', 0.3) +
    ink(plate(40, 736, 580, 20, 6), pic.lin({ 0: C.azure1, 1: C.azure3 }), 4);
  // Drawn from storey 4 up to storey 1, so that each rail lies over the roof below it. Spire and
  // foot come earlier: the top roof hides the lower end of the spire, which runs 6 units past TOP.
  return pic.end(PAGODA.width, PAGODA.height, glow + spire + foot + times(4, (i) => storey(pic, 4 - i)));
}
