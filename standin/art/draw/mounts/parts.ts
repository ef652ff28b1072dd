/** What all mounts have: legs, eyes, saddle. Hooves stand at y = 640. */
import { bead, C, dark, dot, FIGURE_INK, flat, group, INK, ink, line, mix, n, oval, type Pic } from '../paint.ts';

/**
 * The order of these names carries no meaning for painting; MOUNT_PARTS sets that.
 */
export type MountPart = 'tail' | 'legsFar' | 'body' | 'legsNear' | 'saddle' | 'wing' | 'head';

/**
 * Colours as hex text, since they are mixed and darkened as well as used directly.
 */
export interface Coat {
  main: string;
  /**
   * Shade for the fur and for the lines between toes; 30 % of it also goes into the hoof.
   */
  deep: string;
  pale: string;
  mane: string;
  /**
   * Colour of the blanket, and of the collars that deer and crane wear.
   */
  cloth: string;
  trim: string;
}

/**
 * A mount may leave parts out, so callers must allow for a missing key.
 */
export type DrawMount = (pic: Pic, coat: Coat) => Partial<Record<MountPart, string>>;

/** Blanket and seat; (x, y) is the middle of the seat, `w` half the blanket's width. */
export function saddle(pic: Pic, coat: Coat, x: number, y: number, w: number, h: number): string {
  // Turns shares of the saddle into points: dx = 1 is the blanket's right edge and dy grows
  // towards its hem. For the deer, at(1, 0.86) is 294 + 68 = 362 and 332 + 82.56 = 414.56.
  const at = (dx: number, dy: number) => `${n(x + dx * w)},${n(y + dy * h)}`;
  return (
    ink(
      `M${at(-0.78, 0.02)}Q${at(0, 0.2)} ${at(0.78, 0.02)}L${at(1, 0.86)}Q${at(0.5, 1.06)} ${at(0, 1.06)}Q${at(-0.5, 1.06)} ${at(-1, 0.86)}Z`,
      pic.lit(coat.cloth, 0.14, 0.26),
      FIGURE_INK,
    ) +
    line(`M${at(-0.9, 0.74)}Q${at(-0.45, 0.92)} ${at(0, 0.92)}Q${at(0.45, 0.92)} ${at(0.9, 0.74)}`, coat.trim, 7) +
    [-0.7, -0.24, 0.24, 0.7]
      .map(
        (t) =>
          line(`M${at(t * 1.2, 0.95 - Math.abs(t) * 0.1)}v16`, INK, 11) +
          line(`M${at(t * 1.2, 0.95 - Math.abs(t) * 0.1)}v16`, coat.trim, 5.5),
      )
      .join('') +
    bead(x, y + h * 0.52, w * 0.24, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 4) +
    bead(x, y + h * 0.52, w * 0.11, C.jade2, 2.6) +
    ink(
      `M${at(-0.86, -0.12)}C${at(-0.84, -0.42)} ${at(-0.56, -0.36)} ${at(-0.4, -0.14)}Q${at(0, 0.04)} ${at(0.4, -0.14)}C${at(0.56, -0.4)} ${at(0.9, -0.42)} ${at(0.86, -0.1)}Q${at(0.7, 0.16)} ${at(0, 0.2)}Q${at(-0.7, 0.16)} ${at(-0.86, -0.12)}Z`,
      pic.lit('#9a5c3c', 0.25, 0.3),
      FIGURE_INK,
    ) +
    line(`M${at(-0.62, 0)}Q${at(0, 0.18)} ${at(0.62, 0)}`, C.gold1, 4.5)
  );
}

/** A limb through points (x, y, half width). Its upper end has no line and fades in, so that it grows out of the body. */
function limb(
  pic: Pic,
  points: readonly (readonly [number, number, number])[],
  tone: string,
  foot: string,
  far: boolean,
): string {
  // Draws a smooth curve through all points. The handles of a piece are a sixth of the distance
  // between the neighbours on either side, so adjoining pieces share one direction where they
  // meet.
  const smooth = (q: readonly (readonly [number, number])[]) =>
    q
      .slice(1)
      .map((b, i) => {
        // The slice drops the first point, so index i of the map is the start of the piece and b,
        // its end, is q[i + 1].
        const a = q[i]!;
        // At both ends of the row a neighbour is missing; the end point stands in for it.
        const before = q[i - 1] ?? a;
        const after = q[i + 2] ?? b;
        return `C${n(a[0] + (b[0] - before[0]) / 6)},${n(a[1] + (b[1] - before[1]) / 6)} ${n(b[0] - (after[0] - a[0]) / 6)},${n(b[1] - (after[1] - a[1]) / 6)} ${n(b[0])},${n(b[1])}`;
      })
      .join('');
  const l = points.map(([x, y, w]) => [x - w, y] as const);
  // Reversed so that the outline goes down the left side, across the foot and up the right side
  // without crossing itself.
  const r = points.map(([x, y, w]) => [x + w, y] as const).reverse();
  // There is no closing Z. A fill closes itself, but the stroke stays open at the top, where the
  // leg meets the body.
  const d = `M${l[0]![0]},${l[0]![1]}${smooth(l)}L${r[0]![0]},${r[0]![1]}${smooth(r)}`;
  // A near leg fades in from transparent over its first 6 % because it lies on the body. A far leg
  // can be solid, as the body covers its top.
  return (
    flat(d, pic.lin(far ? { 0: tone, 1: foot } : { 0: [tone, 0], 0.06: tone, 0.6: tone, 1: foot })) +
    line(d, INK, FIGURE_INK)
  );
}

/** Slender leg with a hoof and a gold band; the last point is the ankle. */
export function hoofed(
  pic: Pic,
  coat: Coat,
  points: readonly (readonly [number, number, number])[],
  far = false,
): string {
  const tone = far ? dark(coat.main, 0.26) : coat.main;
  // Of the ankle only x is used for the hoof, whose heights are fixed, so the last point should
  // lie near y = 600 for leg and hoof to meet.
  const x = points[points.length - 1]![0];
  const hoof = mix('#6a4a52', coat.deep, 0.3);
  // The band comes last because it hides the seam between limb and hoof.
  return (
    limb(pic, points, tone, mix(tone, coat.deep, 0.55), far) +
    ink(
      `M${x - 18},598H${x + 18}L${x + 27},630Q${x + 28},640 ${x + 17},640H${x - 18}Q${x - 26},640 ${x - 24},630Z`,
      pic.lit(far ? dark(hoof, 0.2) : hoof, 0.3, 0.2),
      FIGURE_INK,
    ) +
    line(`M${x - 16},597H${x + 16}`, INK, 13) +
    line(`M${x - 16},597H${x + 16}`, C.gold2, 6)
  );
}

/** Thick leg with a paw. */
export function pawed(pic: Pic, coat: Coat, x: number, y: number, foot: number, far = false): string {
  // Far legs are darkened by 0.26, the same as in hoofed, so both sorts of leg recede alike.
  const tone = far ? dark(coat.main, 0.26) : coat.main;
  // `x` and `y` place the upper end and `foot` the paw, which reaches 44 to the left but 64 to the
  // right, the way the mounts look. This path is open at the top too.
  const d = `M${x - 50},${y}C${x - 54},${y + 70} ${foot - 42},560 ${foot - 42},600Q${foot - 44},640 ${foot - 20},640H${foot + 44}Q${foot + 64},640 ${foot + 60},616Q${foot + 56},594 ${foot + 36},590C${foot + 40},550 ${x + 50},${y + 80} ${x + 48},${y + 10}`;
  return (
    flat(
      d,
      pic.lin(
        far
          ? { 0: tone, 1: mix(tone, coat.pale, 0.3) }
          : { 0: [tone, 0], 0.06: tone, 0.7: tone, 1: mix(tone, coat.pale, 0.6) },
      ),
    ) +
    line(d, INK, FIGURE_INK) +
    line(`M${foot + 12},637V618M${foot + 34},637V618`, coat.deep, 4.6)
  );
}

/** The lashes point outwards, the light stays on the same side in both eyes. */
export function eyes(left: number, right: number, y: number, tone: string, k = 1): string {
  // The ball is drawn around 0,0 and is never mirrored, which keeps the two white lights on the
  // same side.
  const ball =
    oval(0, 1, 11.5, 13.5, '#fffdf8') +
    oval(1, 1.5, 9, 12, dark(tone, 0.55)) +
    oval(1, 6.5, 6, 6, tone) +
    dot(-2, -4.5, 3.8, '#fff') +
    dot(4, 7.5, 1.8, '#fff');
  const lash = flat(
    'M-15,1C-13,-13 -4,-17 4,-16C12,-15 16,-9 21,-12C19,-3 16,-1 13,0C12,-8 6,-11.5 0,-11C-7,-10.5 -11,-7 -15,1Z',
    INK,
  );
  // way = -1 flips the lash alone, for the left eye; size and position apply to ball and lash
  // together.
  const one = (x: number, way: number) =>
    group(ball + group(lash, `scale(${way} 1)`), `translate(${x} ${y}) scale(${k})`);
  // Equal positions mean a head seen from the side and give a single eye, as for the crane with 82
  // and 82.
  return (left === right ? '' : one(left, -1)) + one(right, 1);
}

/**
 * The white spot sits up and to the left in proportion to the radius: for r = 12 it is 3.6 left,
 * 4.2 up and 3.84 in radius.
 */
export const jewel = (x: number, y: number, r: number, c: string): string =>
  bead(x, y, r, c, 3) + dot(x - r * 0.3, y - r * 0.35, r * 0.32, '#fff', 0.85);
