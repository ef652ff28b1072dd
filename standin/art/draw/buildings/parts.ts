/** Roofs, walls and what stands around a building. A building is 240 x 220; its foot is at (120, 196). */
import {
  BUILDING_INK,
  bead,
  both,
  C,
  dark,
  dot,
  flat,
  group,
  INK,
  ink,
  light,
  line,
  n,
  oval,
  type Pic,
  plate,
} from '../paint.ts';

/** Middle of a building. */
export const X = 120;

/**
 * The ground line; y grows downwards, so heights are subtracted from it. Some drawings hold plain
 * numbers that were worked out from 196, such as the tower's 178, and would not follow a change
 * here.
 */
export const FOOT = 196;

/** Curved roof. `y` is the eave line, `w` the width at the eaves, `h` the height of the slope. */
export function roof(pic: Pic, cx: number, y: number, w: number, h: number, tone: string, ridge = 0.46): string {
  const a = w / 2;
  // Half the length of the ridge, as a share of half the eaves: a width of 194 gives 97 at the
  // eaves and about 44.6 at the ridge.
  const r = a * ridge;
  const fill = pic.lin({ 0: light(tone, 0.3), 0.5: tone, 1: dark(tone, 0.28) });
  let tiles = '';
  // The number of tile lines on each side of the middle one, never below 3. A width of 194 gives 7
  // and so 15 lines in all; 58 would give 2 and is raised to 3.
  const rows = Math.max(3, Math.round(w / 26));
  for (let i = -rows; i <= rows; i++) {
    // The extra 0.6 keeps `t` inside -1 to 1, so the outermost lines stay off the roof's edge:
    // with 7 rows it ends at about 0.92.
    const t = i / (rows + 0.6);
    tiles += `M${n(cx + t * r)},${n(y - h + 5)}Q${n(cx + t * a * 0.62)},${n(y - h * 0.3)} ${n(cx + t * (a - 6))},${n(y + 3)}`;
  }
  return (
    ink(
      `M${n(cx - a - 9)},${y - 9}C${n(cx - a + 8)},${y - 2} ${n(cx - r - 12)},${n(y - h * 0.4)} ${n(cx - r)},${y - h}H${n(cx + r)}C${n(cx + r + 12)},${n(y - h * 0.4)} ${n(cx + a - 8)},${y - 2} ${n(cx + a + 9)},${y - 9}C${n(cx + a + 3)},${y + 6} ${n(cx + a - 12)},${y + 8} ${n(cx + a - 20)},${y + 8}H${n(cx - a + 20)}C${n(cx - a + 12)},${y + 8} ${n(cx - a - 3)},${y + 6} ${n(cx - a - 9)},${y - 9}Z`,
      fill,
      BUILDING_INK,
    ) +
    line(tiles, dark(tone, 0.5), 1.8, 0.5) +
    line(`M${n(cx - a + 14)},${y + 4}H${n(cx + a - 14)}`, C.gold2, 2.6) +
    both(
      ink(
        `M${n(cx - r - 4)},${y - h + 4}C${n(cx - r - 16)},${y - h - 2} ${n(cx - r - 14)},${y - h - 15} ${n(cx - r - 4)},${y - h - 14}C${n(cx - r - 6)},${y - h - 8} ${n(cx - r + 2)},${y - h - 6} ${n(cx - r + 8)},${y - h - 5}Z`,
        C.gold2,
        2.2,
      ),
      cx,
    ) +
    ink(plate(cx - r - 4, y - h - 5, 2 * r + 8, 9, 4), pic.lin({ 0: light(tone, 0.2), 1: dark(tone, 0.35) }), 2.4)
  );
}

/** Wall with red posts and lit lattice; the middle bay is open or holds `door`. */
export function wall(pic: Pic, cx: number, y: number, w: number, h: number, post: string = C.red3, bays = 3): string {
  const x = cx - w / 2;
  const b = w / bays;
  let s = ink(
    `M${n(x)},${y}H${n(x + w)}V${y + h}H${n(x)}Z`,
    pic.lin({ 0: '#cdb48c', 0.3: C.silk1, 1: C.silk2 }),
    BUILDING_INK,
  );
  for (let i = 0; i < bays; i++) {
    // With an odd number of bays the middle one is left for the door, so a single bay has no
    // window at all. With an even number every bay gets a window and there is no door, as in the
    // upper floor of `shop`.
    if (bays % 2 && i === (bays - 1) / 2) continue;
    const bx = x + i * b + 8;
    // The bay has to be wider than 16 and the wall higher than 20, or the window's size turns
    // negative.
    const bw = b - 16;
    const by = y + 13;
    const bh = h - 20;
    s +=
      ink(`M${n(bx)},${by}H${n(bx + bw)}V${by + bh}H${n(bx)}Z`, pic.lin({ 0: '#ffe9a8', 1: '#f3b45c' }), 2) +
      line(
        `M${n(bx + bw / 3)},${by}V${by + bh}M${n(bx + (2 * bw) / 3)},${by}V${by + bh}M${n(bx)},${n(by + bh / 2)}H${n(bx + bw)}`,
        '#8a4a34',
        1.6,
      );
  }
  if (bays % 2) {
    const bx = cx - b / 2 + 5;
    const bw = b - 10;
    s +=
      ink(`M${n(bx)},${y + 12}H${n(bx + bw)}V${y + h}H${n(bx)}Z`, pic.lin({ 0: '#3a2740', 1: '#8a4a34' }), 2.2) +
      flat(
        `M${n(bx + 3)},${y + h}L${n(bx + bw * 0.3)},${y + 22}H${n(bx + bw * 0.7)}L${n(bx + bw - 3)},${y + h}Z`,
        '#ffd98a',
        0.35,
      );
  }
  // One post more than there are bays, centred on the bay borders. They are 8 wide, which leaves 4
  // between post and window.
  for (let i = 0; i <= bays; i++)
    s += ink(`M${n(x + i * b - 4)},${y}h8V${y + h}h-8Z`, pic.lin({ 0: dark(post, 0.35), 0.3: post, 1: post }), 2);
  // The beam comes last and reaches 4 past the wall, so it covers the heads of the outer posts
  // too.
  return (
    s +
    ink(`M${n(x - 4)},${y}H${n(x + w + 4)}V${y + 9}H${n(x - 4)}Z`, C.azure3, 2.2) +
    line(`M${n(x + 2)},${y + 4.5}H${n(x + w - 2)}`, C.gold1, 2)
  );
}

/** Stone terrace with steps in the middle. */
export function terrace(pic: Pic, w: number, h: number, y = FOOT - h, steps = 44, tone = '#d9dccb'): string {
  const s = pic.lin({ 0: light(tone, 0.25), 0.3: tone, 1: dark(tone, 0.3) });
  let b =
    ink(plate(X - w / 2, y, w, h, 5), s, BUILDING_INK) +
    line(`M${X - w / 2 + 5},${y + 5}H${X + w / 2 - 5}`, '#fff', 2.2, 0.7) +
    line(`M${X - w / 2 + 4},${y + h * 0.55}H${X + w / 2 - 4}`, dark(tone, 0.45), 1.6, 0.5);
  // A width of 0 means no stair. Otherwise it spreads by 7 on each side and ends 6 below the
  // terrace, in front of its foot.
  if (steps)
    b +=
      ink(`M${X - steps / 2},${y}h${steps}l7,${h + 6}h${-steps - 14}Z`, light(tone, 0.35), 2.4) +
      line(
        [0.3, 0.55, 0.8].map((t) => `M${n(X - steps / 2 - 6 * t)},${n(y + h * t + 2)}h${n(steps + 12 * t)}`).join(''),
        dark(tone, 0.45),
        1.7,
        0.7,
      );
  return b;
}

/**
 * It reaches 18 past the building on both sides and has to be painted first.
 */
export const shadow = (pic: Pic, w: number): string =>
  oval(X, FOOT + 2, w / 2 + 18, 15, pic.rad({ 0: ['#123a3c', 0.5], 0.7: ['#123a3c', 0.36], 1: ['#123a3c', 0] }));

/**
 * The scale acts before the move, so `k` changes the size but not the place.
 */
export const bush = (pic: Pic, x: number, y: number, k = 1, tone = '#3f9476'): string =>
  group(
    ink(
      'M-22,4C-30,-6 -20,-18 -10,-14C-8,-26 10,-27 13,-15C24,-18 30,-4 22,4Z',
      pic.lin({ 0: light(tone, 0.4), 1: dark(tone, 0.2) }),
      2.6,
    ) + line('M-12,-6q4,-5 8,-2M6,-8q5,-4 9,1', light(tone, 0.55), 2, 0.7),
    `translate(${x} ${y}) scale(${k})`,
  );

export const lantern = (pic: Pic, x: number, y: number, k = 1): string =>
  group(
    line('M0,-12V-8M0,14V22', '#d9483a', 2.2) +
      ink('M-7,-8H7Q13,2 7,13H-7Q-13,2 -7,-8Z', pic.rad({ 0: '#fff3b0', 0.6: '#f4803f', 1: '#cf3f34' }), 2.2) +
      line('M-6,-8H6M-6,13H6', C.gold2, 2.4),
    `translate(${x} ${y}) scale(${k})`,
  );

/**
 * `way` is 1 for a cloth that flies to the right and -1 for the left: it multiplies every sideways
 * step, while the pole stays at `x`. `h` is the length of the pole alone; the cloth keeps its
 * size.
 */
export const flag = (pic: Pic, x: number, y: number, h: number, tone: string, way = 1): string =>
  line(`M${x},${y}V${y + h}`, INK, 6) +
  line(`M${x},${y}V${y + h}`, '#a4653a', 2.8) +
  bead(x, y - 2, 4, C.gold2, 2) +
  ink(
    `M${x + 2 * way},${y + 5}q${13 * way},-5 ${26 * way},1t${22 * way},-3l${-8 * way},17l${6 * way},15q${-16 * way},5 ${-26 * way},0t${-20 * way},2Z`,
    pic.lit(tone, 0.2, 0.25),
    2.4,
  ) +
  dot(x + 21 * way, y + 20, 6, C.gold1, 0.9);
