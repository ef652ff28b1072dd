/** The wheel with two rings: prizes in the outer one, multipliers in the inner one, and the lights for who has won. */
import { bead, C, dot, flat, INK, line, loop, n, Pic, times } from './paint.ts';

/** Radii, from the hub to the rim. */
const HUB = 64;
/**
 * Ends 10 units short of SEAM, so a strip of the disc's ground stays visible around the multiplier
 * fields.
 */
const FACTORS = 162;
const SEAM = 172;
const PRIZES = 304;
const RIM = 328;
export const OUTER = 660;
/**
 * Twice the seam radius, 344, so the disc laid over the middle of the prize ring reaches exactly
 * to where the prize fields begin.
 */
export const INNER = 2 * SEAM;

/**
 * Angles count clockwise from the top: sine moves x, and minus cosine moves y because y grows
 * downwards. With middle 330 and radius 304, 0 degrees gives 330,26 and 90 degrees gives 634,330.
 */
const point = (middle: number, degrees: number, radius: number): string => {
  const angle = (degrees * Math.PI) / 180;
  return `${n(middle + radius * Math.sin(angle))},${n(middle - radius * Math.cos(angle))}`;
};
/**
 * The outer arc runs clockwise (sweep 1) and the inner one returns against it (sweep 0). The
 * large-arc flag is fixed at 0, so a field must span less than 180 degrees.
 */
function field(middle: number, [near, far]: readonly [number, number], from: number, to: number): string {
  const [start, out] = [point(middle, from, near), point(middle, from, far)];
  const [over, back] = [point(middle, to, far), point(middle, to, near)];
  return `M${start}L${out}A${far},${far} 0 0 1 ${over}L${back}A${near},${near} 0 0 0 ${start}Z`;
}

/** The first field has its middle at the top. */
export function prizeRing(): string {
  const pic = new Pic();
  const middle = OUTER / 2;
  const rim = bead(middle, middle, RIM, pic.lin({ 0: C.red1, 0.5: C.red2, 1: C.red3 }), 4);
  // 32 lamps at 11.25 degrees close the circle, on radius 316, halfway across the rim. The even
  // count lets the two golds alternate without a clash at the top.
  const lamps = times(32, (i) => {
    const [x, y] = point(middle, 11.25 * i, (PRIZES + RIM) / 2)
      .split(',')
      .map(Number) as [number, number];
    return dot(x, y, 6, i % 2 ? C.gold0 : C.gold2);
  });
  // Each field reaches 22.5 degrees to both sides of 45 * i, so field 0 runs from -22.5 to 22.5.
  const fields = times(8, (i) => {
    const shape = field(middle, [SEAM, PRIZES], 45 * i - 22.5, 45 * i + 22.5);
    return flat(shape, i % 2 ? C.gold1 : C.silk0) + line(shape, C.gold3, 2.5, 0.8);
  });
  const edges = loop(middle, middle, PRIZES, INK, 6) + loop(middle, middle, PRIZES, C.gold1, 2.5);
  // The rim is a full disc and has to come first; the fields cover its middle, and the edge ring
  // then hides their outer ends.
  return pic.end(OUTER, OUTER, rim + fields + edges + lamps);
}

export function factorDisc(): string {
  const pic = new Pic();
  const ground = bead(SEAM, SEAM, SEAM - 2, pic.lin({ 0: C.gold1, 1: C.gold3 }), 3);
  // Six fields of 60 degrees, the first from -30 to 30, so both rings have a field's middle at the
  // top when unturned.
  const fields = times(6, (i) => {
    const shape = field(SEAM, [HUB, FACTORS], 60 * i - 30, 60 * i + 30);
    return flat(shape, i % 2 ? C.azure3 : C.azure4) + line(shape, C.gold1, 2.5, 0.9);
  });
  const hub = bead(SEAM, SEAM, HUB, pic.lin({ 0: C.gold0, 1: C.gold2 }), 3);
  return pic.end(INNER, INNER, ground + fields + hub);
}

/** A lit field, cut out with its middle at the top of its ring. */
function light(near: number, far: number, degrees: number): { w: number; h: number; draw: () => string } {
  // Half the field's angle in radians, hence 360 and not 180.
  const half = (degrees * Math.PI) / 360;
  // The box is as wide as the outer corners are apart and as high as the way from the top of the
  // outer arc down to the inner corners. For a prize field that is 233 by 146.
  const w = Math.ceil(2 * far * Math.sin(half));
  const h = Math.ceil(far - near * Math.cos(half));
  const draw = () => {
    const pic = new Pic();
    const shape = field(0, [near, far], -degrees / 2, degrees / 2);
    const glow = pic.lin({ 0: ['#fff6a8', 0.85], 1: ['#ffd24a', 0.35] });
    // The field is drawn around the ring's own middle at 0,0, so the view box starts at -w / 2 and
    // -far to bring it into the picture.
    return pic.end(w, h, flat(shape, glow) + line(shape, '#ffffff', 7, 0.95), `${-w / 2} ${-far} ${w} ${h}`);
  };
  return { w, h, draw };
}
/**
 * Radii and angle have to match the fields in prizeRing, as those below have to match factorDisc,
 * or the light no longer covers its field.
 */
export const prizeLight = light(SEAM, PRIZES, 45);
export const factorLight = light(HUB, FACTORS, 60);
