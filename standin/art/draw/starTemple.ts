/** The star temple: a sky that turns around the pole star, and its palaces, each below its own stars. */
import { roof } from './buildings/parts.ts';
import { cloud, mistBand } from './land.ts';
import {
  BUILDING_INK,
  both,
  C,
  chance,
  dark,
  dot,
  flat,
  ink,
  inTurn,
  light,
  line,
  loop,
  n,
  oval,
  Pic,
  plate,
  rect,
  times,
} from './paint.ts';

/**
 * From dark to light. The brightest tone is the one for mist and clouds.
 */
const NIGHT = ['#1b1443', '#3b2f7d', '#6a5bb0', '#a99ad9'] as const;
const STAR = '#fff6d6';

/**
 * tip takes a direction in shares of r, so the star scales as a whole. For r 30 the notches lie 6
 * across and 6 down from the centre.
 */
const sparkle = (x: number, y: number, r: number): string => {
  const tip = (dx: number, dy: number) => `${n(x + dx * r)},${n(y + dy * r)}`;
  const rays = `M${tip(0, -1)}L${tip(0.2, -0.2)}L${tip(1, 0)}L${tip(0.2, 0.2)}L${tip(0, 1)}L${tip(-0.2, 0.2)}L${tip(-1, 0)}L${tip(-0.2, -0.2)}Z`;
  return dot(x, y, r * 0.9, STAR, 0.25) + flat(rays, '#fffdf0');
};

/** Stars that have drawn their trails for a while. */
function trails(x: number, y: number, w: number): string {
  return times(34, (i) => {
    const at = (feature: string) => chance(`trail${i}`, feature);
    // Each trail has its own circle, so they do not cross. With w 720 the radii grow by 23.04 from
    // 64 up to about 824, and the outer ones partly leave the picture.
    const r = 64 + i * w * 0.032;
    // Angles in radians. The span must stay below half a turn, because the arc below has its
    // large-arc flag at 0 and would otherwise take the short way round.
    const [from, span] = [at('from') * Math.PI * 2, 0.5 + at('span') * 0.9];
    const point = (angle: number) => `${n(x + Math.cos(angle) * r)},${n(y + Math.sin(angle) * r)}`;
    const arc = `M${point(from)}A${n(r)},${n(r)} 0 0 1 ${point(from + span)}`;
    // Read back from the text, so the bright head sits on the same rounded point where the arc
    // ends. The defaults of 0 are there for the type checker.
    const [endX = 0, endY = 0] = point(from + span)
      .split(',')
      .map(Number);
    return line(arc, '#cfc4ff', 1.2 + at('w') * 1.4, 0.16 + at('o') * 0.2) + dot(endX, endY, 2.2, '#ffffff', 0.8);
  });
}

export function starTempleGround(w: number, h: number): string {
  const pic = new Pic();
  // The pole. Trails, glow, ring and star all take this one point as their centre and must move
  // together.
  const [x, y] = [w / 2, h * 0.2];
  const sky = pic.lin({ 0: NIGHT[0], 0.45: NIGHT[1], 0.8: NIGHT[2], 1: NIGHT[1] });
  const glow = pic.rad({ 0: ['#e6dcff', 0.6], 0.4: ['#a99ad9', 0.24], 1: ['#a99ad9', 0] });
  return pic.end(
    w,
    h,
    rect(0, 0, w, h, sky) +
      trails(x, y, w) +
      dot(x, y, w * 0.44, glow) +
      loop(x, y, 40, C.gold1, 1.6, 0.6) +
      sparkle(x, y, 30) +
      mistBand(pic, h * 0.42, h * 0.2, w, NIGHT[3], 0.35) +
      cloud(-w * 0.12, h * 0.56, w * 0.5, NIGHT[3], 0.35) +
      cloud(w * 0.66, h * 0.5, w * 0.46, NIGHT[3], 0.35) +
      cloud(-w * 0.08, h * 0.9, w * 0.56, NIGHT[3], 0.3) +
      cloud(w * 0.56, h * 0.86, w * 0.52, NIGHT[3], 0.3) +
      rect(0, h * 0.86, w, h * 0.14, pic.lin({ 0: [NIGHT[0], 0], 1: [NIGHT[0], 0.75] })),
  );
}

const PALACE = { width: 220, height: 300 } as const;
/** The pole star with its guards, the southern dipper, the northern dipper. */
const SIGNS = [
  [
    [110, 30],
    [70, 52],
    [150, 52],
    [84, 16],
    [136, 16],
  ],
  [
    [40, 44],
    [72, 28],
    [106, 38],
    [128, 60],
    [162, 52],
    [172, 22],
  ],
  [
    [28, 24],
    [56, 16],
    [84, 30],
    [112, 40],
    [120, 62],
    [164, 62],
    [176, 34],
  ],
] as const;
/**
 * Picked by the same index as SIGNS, so a temple's roof colour and its stars belong together. A
 * further temple needs an entry in both lists.
 */
const ROOFS = ['#8a62c2', '#4a7fc4', '#3f9a94'] as const;

/** `number` is that of the temple, from 1. */
export function starPalace(number: number): string {
  const pic = new Pic();
  // X is the axis of the building: the pillars are drawn once on the left and repeated about it,
  // and both roofs are centred on it.
  const [X, tone] = [PALACE.width / 2, inTurn(ROOFS, number - 1)];
  // The three signs have 5, 6 and 7 stars. The type is spelled out so that they pass as one kind
  // of list.
  const stars = inTurn<readonly (readonly [number, number])[]>(SIGNS, number - 1);
  const way = stars.map(([x, y]) => `${x},${y}`).join('L');
  const wall = pic.lin({ 0: dark(tone, 0.7), 1: dark(tone, 0.4) });
  const door = pic.rad({ 0: '#fffdf0', 0.6: '#f8e7b4', 1: '#e9b44f' });
  const lacquer = pic.lin({ 0: light(C.red3, 0.3), 0.45: C.red2, 1: dark(C.red3, 0.25) }, 0, 0, 1, 0);
  const stone = pic.lin({ 0: '#f0ead8', 1: '#a9a6c4' });
  // Built from back to front: stars, upper storey with its roof, lower storey with its roof, the
  // stone step, and clouds over the foot. Stars 0, 3 and 6 are larger, with 12 instead of 9.
  return pic.end(
    PALACE.width,
    PALACE.height,
    line(`M${way}`, STAR, 1.8, 0.6) +
      stars.map(([x, y], i) => sparkle(x, y, i % 3 === 0 ? 12 : 9)).join('') +
      oval(X, 262, 106, 22, NIGHT[3], 0.5) +
      ink('M70,116H150V160H70Z', wall, BUILDING_INK) +
      both(ink(plate(78, 118, 10, 42, 3), lacquer, 2.4), X) +
      roof(pic, X, 118, 120, 30, tone, 0.5) +
      ink('M44,176H176V240H44Z', wall, BUILDING_INK) +
      ink('M88,240V204Q110,180 132,204V240Z', door, 2.6) +
      both(ink(plate(50, 178, 13, 64, 3), lacquer, 2.6) + ink(plate(72, 178, 11, 64, 3), lacquer, 2.4), X) +
      roof(pic, X, 176, 190, 36, tone, 0.6) +
      ink('M30,240H190L206,262H14Z', stone, BUILDING_INK) +
      cloud(2, 268, 110, '#e6dcff', 0.95) +
      cloud(104, 274, 112, '#e6dcff', 0.95),
  );
}
/**
 * Gives callers the size for placing a palace, the same object that closes the picture.
 */
export const STAR_PALACE = PALACE;
