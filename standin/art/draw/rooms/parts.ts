/** Parts of the rooms. What a screen shows in one stands in the light of its middle, on a stone at 360, 570. */
import { cloud, type Mood, mistBand, peaks, sky } from '../land.ts';
import {
  both,
  C,
  dark,
  dot,
  flat,
  glow,
  light,
  line,
  loop,
  mix,
  n,
  oval,
  type Pic,
  plate,
  rect,
  scatter,
  times,
} from '../paint.ts';

/**
 * `X` is half of `W`, the axis of `mirror`. Many paths in the rooms, and the size in `roomGround`,
 * spell out 720, 360 or 1280 themselves, so changing these numbers alone would pull the pictures
 * apart.
 */
export const [W, H, X] = [720, 1280, 360] as const;
/** Where the floor meets the wall. */
export const FLOOR = 510;
/** The middle of the light behind what is shown. */
export const LIGHT = 340;

/**
 * Callers draw the left half; a point at x 34 gets its twin at 720 - 34 = 686.
 */
export const mirror = (body: string): string => both(body, X);

/** A floor that fades downwards into the deep azure of the screen's lower bar. */
export function floor(pic: Pic, tone: string, shine: string): string {
  // The joints are 92 apart at the wall and 250 apart at y 900, so they fan out from the upright
  // one in the middle, `i` 5, and the floor seems to come nearer.
  const boards = times(11, (i) => `M${X + (i - 5) * 92},${FLOOR}L${X + (i - 5) * 250},900`);
  // The stops are shares of the floor's height of 770: the pure tone is reached near y 602, and by
  // 818 it is mostly azure. The end is the same for any tone.
  const deep = pic.lin({ 0: light(tone, 0.2), 0.12: tone, 0.4: mix(tone, C.azure4, 0.7), 1: C.azure5 });
  return (
    rect(0, FLOOR, W, H - FLOOR, deep) +
    line(`${boards}M0,548H720M0,604H720M0,684H720`, dark(tone, 0.4), 2.4, 0.2) +
    oval(X, 570, 330, 76, glow(pic, shine, 0.75))
  );
}
/**
 * Above the first stop, about y 41, SVG keeps the plain `top` tone. In the rooms that use this
 * wall it equals their entry in `SKIES`, so the strip added for tall screens joins without a seam.
 */
export const wall = (pic: Pic, top: string, foot: string): string =>
  rect(0, 0, W, FLOOR, pic.lin({ 0.08: top, 1: foot }));
/** A round opening in the wall, through which light falls. */
export const round = (pic: Pic, rim: string, inner: string, outer: string): string =>
  dot(X, LIGHT, 330, glow(pic, inner, 0.5)) +
  dot(X, LIGHT, 206, dark(rim, 0.3)) +
  dot(X, LIGHT, 200, rim) +
  dot(X, LIGHT, 178, pic.rad({ 0: light(inner, 0.6), 0.55: inner, 1: outer })) +
  loop(X, LIGHT, 189, C.gold1, 3, 0.7);
export const skirting = (tone: string): string => rect(0, FLOOR - 12, W, 12, tone);

/** Shelves along both walls, with jars and boxes on them. */
export function shelves(pic: Pic, wood: string, tones: readonly string[]): string {
  const jar = (x: number, y: number, i: number): string => {
    // Tones repeat when there are more jars than tones, but the list must hold at least one.
    const tone = tones[i % tones.length]!;
    const shapes = [
      `M${x - 12},${y}C${x - 26},${y - 20} ${x - 18},${y - 40} ${x - 8},${y - 44}H${x + 8}C${x + 18},${y - 40} ${x + 26},${y - 20} ${x + 12},${y}Z`,
      plate(x - 20, y - 30, 40, 30, 5),
      `M${x - 8},${y}L${x - 6},${y - 16}C${x - 24},${y - 22} ${x - 20},${y - 44} ${x - 18},${y - 48}H${x + 18}C${x + 20},${y - 44} ${x + 24},${y - 22} ${x + 6},${y - 16}L${x + 8},${y}Z`,
    ];
    return flat(shapes[i % 3]!, pic.lit(tone, 0.2, 0.3), 0.85);
  };
  // Each row starts two further on in shapes and tones. Row 0 shows shapes 0, 1, 2 and row 1 shows
  // 2, 0, 1, so jars of one kind don't stand straight above each other.
  const board = (y: number, row: number) =>
    times(3, (i) => jar(26 + i * 48, y, i + row * 2)) + rect(0, y, 152, 10, wood) + rect(0, y + 10, 152, 5, dark(wood));
  return mirror(rect(146, 196, 10, FLOOR - 196, dark(wood, 0.2)) + [262, 344, 426, 498].map(board).join(''));
}

/** Silk in swags below the ceiling. */
export const drapes = (pic: Pic, tone: string): string =>
  mirror(
    flat('M0,96H360V132C300,178 240,178 186,128C130,190 60,190 0,150Z', pic.lit(tone, 0.2, 0.35)) +
      flat('M0,96H70C84,210 62,300 18,366C30,300 14,250 0,236Z', pic.lit(tone, 0.1, 0.4)) +
      line('M360,132C300,178 240,178 186,128C130,190 60,190 0,150', C.gold1, 4, 0.9),
  );

/** A roof far enough away to have no outline. */
export const roof = (pic: Pic, x: number, y: number, w: number, h: number, tone: string): string => {
  const [eaves, ridge] = [w / 2, w * 0.3];
  // The tips lie 10 beyond `w` on each side and 10 above `y`, while the underside lies 10 below
  // it; this bends the corners upwards. A roof of `w` 236 thus measures 256 from tip to tip.
  const curve = `C${n(x - eaves + 14)},${y} ${n(x - ridge - 12)},${n(y - h * 0.5)} ${n(x - ridge)},${y - h}H${n(x + ridge)}C${n(x + ridge + 12)},${n(y - h * 0.5)} ${n(x + eaves - 14)},${y} ${n(x + eaves + 10)},${y - 10}`;
  return (
    flat(
      `M${n(x - eaves - 10)},${y - 10}${curve}L${n(x + eaves - 12)},${y + 10}H${n(x - eaves + 12)}Z`,
      pic.lit(tone),
    ) +
    line(
      `M${n(x - ridge)},${y - h}H${n(x + ridge)}M${n(x - eaves + 10)},${y + 7}H${n(x + eaves - 10)}`,
      C.gold2,
      4,
      0.8,
    )
  );
};

/**
 * The places are fixed and the same in each room that calls this. It belongs at the end of a
 * picture, or later layers would cover the lights.
 */
export const sparks = (pic: Pic, tone: string): string =>
  scatter(
    '176 470 4, 214 250 3, 250 176 4, 452 168 3, 520 262 4, 548 430 3, 122 380 3, 600 360 4, 330 140 3, 410 486 3',
    (x, y, r) => dot(x!, y!, r! * 4, glow(pic, tone, 0.7)) + dot(x!, y!, r!, C.gold0),
  );

export const meadow = (pic: Pic, mood: Mood): string =>
  rect(
    0,
    FLOOR,
    W,
    H - FLOOR,
    pic.lin({ 0: mood.ground[0], 0.14: mood.ground[1], 0.5: mood.ground[2], 1: dark(mood.ground[2], 0.25) }),
  );

/**
 * Both ranges get their own seed from the room's name. They end at 530 and 540, below `FLOOR`, so
 * a ground that starts at 510 or 530 leaves no gap; the caller has to draw that ground afterwards.
 */
export const land = (pic: Pic, mood: Mood, seed: string, sunX: number, sunY: number, r: number): string =>
  sky(pic, mood, W, 640, sunX, sunY, r) +
  cloud(20, 210, 210, mood.mist, 0.7) +
  cloud(520, 168, 220, mood.mist, 0.65) +
  peaks(pic, `${seed}a`, W, FLOOR + 20, 130, 290, 180, mood.far, mood.mist) +
  mistBand(pic, 350, 170, W, mood.mist, 0.7) +
  peaks(pic, `${seed}b`, W, FLOOR + 30, 60, 130, 220, mood.mid, mood.mist);
