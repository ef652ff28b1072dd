/** The imperial city: its palace in the evening light, above the wall and the great square. */
import { both, C, dark, dot, flat, light, line, mix, n, Pic, rect, times } from './paint.ts';

/**
 * Axis of symmetry, half of the 720 that the wall and the square use as a fixed width. Slabs,
 * carpet, gate and palace are placed from it, so it must change together with those literals.
 */
const X = 360;
/** Where the wall stands, and where the square begins. */
const WALL = { top: 452, foot: 548 } as const;

/** A roof with lifted eaves, and what carries it. Far halls are closer to the colour of the sky. */
function storey(pic: Pic, x: number, top: number, w: number, h: number, haze: number): string {
  const tile = mix(C.red3, C.azure1, haze);
  const wood = mix(C.red4, C.azure2, haze);
  const gold = mix(C.gold2, C.azure1, haze);
  // The roof takes the upper 52% of the height and the body the other 48%, so the foot lands at
  // top + h.
  const [half, eaves] = [w / 2, top + h * 0.52];
  const roof = pic.lin({ 0: light(tile, 0.2), 1: dark(tile, 0.25) });
  // Dividing by 6 puts the first and last of the seven pillars at both ends of the row. With w =
  // 330 they stand 102.3 either side of x, inside a body that reaches 112.2.
  const pillars = times(7, (i) => rect(x - half * 0.62 + (i * half * 1.24) / 6 - 2, eaves, 4, h * 0.48, gold));
  return (
    rect(x - half * 0.68, eaves - 2, half * 1.36, h * 0.48 + 2, wood) +
    pillars +
    flat(
      `M${n(x - half * 0.42)},${n(top)}H${n(x + half * 0.42)}Q${n(x + half * 0.6)},${n(eaves - h * 0.08)} ${n(x + half)},${n(eaves - h * 0.12)}L${n(x + half * 0.9)},${n(eaves + h * 0.06)}H${n(x - half * 0.9)}L${n(x - half)},${n(eaves - h * 0.12)}Q${n(x - half * 0.6)},${n(eaves - h * 0.08)} ${n(x - half * 0.42)},${n(top)}Z`,
      roof,
    ) +
    line(`M${n(x - half * 0.44)},${n(top)}H${n(x + half * 0.44)}`, gold, Math.max(2, h * 0.05))
  );
}

/**
 * Counts from the top storey down, so each lower roof is painted over the foot of the storey
 * above. Tops are 0.92 h apart and widths grow to the full w: for w = 330 and three storeys they
 * are 224.4, 277.2 and 330. The lowest storey ends 0.08 h below the given foot, which the wall,
 * painted later, hides.
 */
const hall = (pic: Pic, x: number, foot: number, w: number, storeys: number, haze: number): string =>
  times(storeys, (i) => {
    const h = w * 0.3;
    return storey(pic, x, foot - h * (storeys - i) * 0.92, w * (0.52 + (0.48 * (i + 1)) / storeys), h, haze);
  });

function wall(pic: Pic): string {
  const stone = pic.lin({ 0: mix(C.red3, C.silk4, 0.35), 1: mix(C.red4, C.azure5, 0.35) });
  // Merlons reach 2 below the top of the wall, which is drawn after them and closes the seam.
  const battlements = times(25, (i) => rect(i * 30 - 6, WALL.top - 14, 18, 16, mix(C.red3, C.silk4, 0.42)));
  const arch = `M${X - 46},${WALL.foot}V${WALL.top + 52}a46,42 0 0 1 92,0V${WALL.foot}Z`;
  return (
    battlements +
    rect(0, WALL.top, 720, WALL.foot - WALL.top, stone) +
    rect(0, WALL.top + 8, 720, 4, C.gold3) +
    flat(arch, pic.lin({ 0: C.azure6, 1: C.azure5 })) +
    line(arch, C.gold2, 4, 0.8)
  );
}

function square(pic: Pic, h: number): string {
  // Subtracting 5.5 spreads the twelve joints evenly about the axis. They lie 64 apart at the wall
  // and 210 apart at the lower edge, which gives the perspective.
  const slabs = times(12, (i) => {
    const foot = X + (i - 5.5) * 210;
    return line(`M${n(X + (i - 5.5) * 64)},${WALL.foot}L${n(foot)},${h}`, C.azure6, 2, 0.35);
  });
  // Gaps grow by a factor of 1.62 towards the viewer: the first row lies 14 below the wall's foot,
  // the last about 410.
  const rows = times(8, (i) => line(`M0,${n(WALL.foot + 14 * 1.62 ** i)}H720`, C.azure6, 2, 0.3));
  const carpet = pic.lin({ 0: mix(C.red2, C.azure3, 0.25), 1: C.red4 });
  // The closing fade starts at y = 900, so h has to be greater than that or the rectangle gets a
  // negative height.
  return (
    rect(0, WALL.foot, 720, h - WALL.foot, pic.lin({ 0: mix(C.silk4, C.azure2, 0.45), 0.35: C.azure3, 1: C.azure5 })) +
    slabs +
    rows +
    flat(`M${X - 40},${WALL.foot}H${X + 40}L${X + 170},${h}H${X - 170}Z`, carpet) +
    line(`M${X - 36},${WALL.foot}L${X - 156},${h}M${X + 36},${WALL.foot}L${X + 156},${h}`, C.gold2, 3, 0.7) +
    rect(0, 900, 720, h - 900, pic.lin({ 0: [C.azure5, 0], 0.7: C.azure5 }))
  );
}

export function imperialGround(w: number, h: number): string {
  const pic = new Pic();
  const sky = pic.lin({ 0: C.azure4, 0.45: C.azure2, 0.8: mix(C.gold1, C.azure1, 0.35), 1: C.gold1 });
  const glow = pic.rad({ 0: ['#fff6d6', 0.95], 0.35: ['#fbdf94', 0.55], 1: ['#fbdf94', 0] });
  const wings = hall(pic, 66, WALL.top, 150, 2, 0.34) + hall(pic, 178, WALL.top, 124, 3, 0.5);
  return pic.end(
    w,
    h,
    rect(0, 0, w, WALL.top + 10, sky) +
      dot(X, 270, 260, glow) +
      both(wings, X) +
      hall(pic, X, WALL.top, 330, 3, 0.2) +
      wall(pic) +
      square(pic, h),
  );
}
