/** What stands and grows on a landscape: flat and without ink, so that buildings and people stand out. */
import { chance, dot, flat, group, light, line, mix, n, oval, type Pic, scatter, times } from './paint.ts';

/** A point of a road or a stream with half the width there. */
export type Leg = readonly [x: number, y: number, halfWidth: number];

/** A soft line through points, for a path that has been moved to the first one. */
export const curve = (points: readonly (readonly [x: number, y: number])[]): string =>
  points
    .slice(1)
    .map((b, i) => {
      // Because of slice(1), index i belongs to the point before b: a is points[i], b is points[i
      // + 1] and the one after is points[i + 2]. At both ends the missing neighbour is replaced by
      // the end point itself.
      const a = points[i]!;
      const before = points[i - 1] ?? a;
      const after = points[i + 2] ?? b;
      // The handles lie a sixth of the way between the neighbours, which gives two adjoining
      // pieces the same direction where they meet. For (0,0), (60,0), (120,60) the first piece is
      // C10,0 40,-10 60,0.
      const leave = `${n(a[0] + (b[0] - before[0]) / 6)},${n(a[1] + (b[1] - before[1]) / 6)}`;
      const arrive = `${n(b[0] - (after[0] - a[0]) / 6)},${n(b[1] - (after[1] - a[1]) / 6)}`;
      return `C${leave} ${arrive} ${n(b[0])},${n(b[1])}`;
    })
    .join('');

/** A band that narrows with distance, through points (x, y, half width); lying across, it is seen flatter. */
export function road(points: readonly Leg[], grow: number): string {
  // Moves each point sideways, at right angles to the line between its neighbours; s chooses the
  // side. With half width 10 and grow 2 a road straight down gets edges 12 to the left and right,
  // one straight across just 6 above and below.
  const side = (s: number) =>
    points.map(([x, y, w], i) => {
      const a = points[Math.max(0, i - 1)]!;
      const b = points[Math.min(points.length - 1, i + 1)]!;
      const dx = b[0] - a[0];
      const dy = b[1] - a[1];
      // Coinciding neighbours, as with a single point, have length 0. Dividing by 1 instead keeps
      // NaN out of the path and leaves the point where it is.
      const len = Math.hypot(dx, dy) || 1;
      return [x - (s * dy * (w + grow)) / len, y + (s * dx * (w + grow) * 0.5) / len] as const;
    });
  const l = side(-1);
  // The second side is reversed so that the outline runs out along one edge and back along the
  // other, without crossing itself at the far end.
  const r = side(1).reverse();
  // curve leaves out its first point, so each side needs its own M or L before it. At least one
  // point is required, since l[0] is read without a check.
  return `M${n(l[0]![0])},${n(l[0]![1])}${curve(l)}L${n(r[0]![0])},${n(r[0]![1])}${curve(r)}Z`;
}

/**
 * Coordinates give the foot of the group. The largest tree comes last in the list and therefore
 * stands in front of the two others.
 */
export const grove = (x: number, y: number, k: number, tone: string): string =>
  group(
    oval(6, 3, 52, 9, '#1f6a62', 0.2) +
      scatter('-26 0 0.8, 24 2 0.86, 0 4 1.1', (dx, dy, q) =>
        group(
          flat('M0,-46C10,-30 22,-14 20,-4C16,4 -16,4 -20,-4C-22,-14 -10,-30 0,-46Z', tone) +
            flat('M0,-46C10,-30 22,-14 20,-4C18,0 10,2 2,2C10,-10 10,-28 0,-46Z', light(tone, 0.4), 0.5),
          `translate(${dx} ${dy}) scale(${q})`,
        ),
      ),
    `translate(${x} ${y}) scale(${k})`,
  );

/** Peach tree in flower. */
export const blossom = (x: number, y: number, k: number, tone = '#f2a9b4'): string =>
  group(
    oval(8, 1, 30, 7, '#1f6a62', 0.26) +
      line('M0,0C-2,-14 4,-22 0,-34M1,-18L14,-30', '#8a6658', 5) +
      scatter('-16 -38 15, 15 -40 16, 0 -54 18, -2 -36 14', (cx, cy, r) => dot(cx, cy, r, tone)) +
      scatter('-20 -43 7, 11 -46 8, -4 -61 9', (cx, cy, r) => dot(cx, cy, r, light(tone, 0.55))),
    `translate(${x} ${y}) scale(${k})`,
  );

/**
 * Built once when the module loads and shared by lilies and pond. That works because it uses plain
 * colours and no gradient, which would have to come from the Pic of a particular picture.
 */
const leaves =
  scatter('-40 4 15, -14 -6 10, 44 -6 13, 26 14 17', (cx, cy, r) => oval(cx, cy, r, r * 0.42, '#4f9f7c')) +
  scatter('-34 -4, 32 6', (cx, cy) =>
    group(
      flat(
        'M0,0C-9,-2 -11,-9 -9,-12C-5,-10 -4,-9 -3,-8C-3,-13 -1,-16 0,-17C1,-16 3,-13 3,-8C4,-9 5,-10 9,-12C11,-9 9,-2 0,0Z',
        '#f8b9c6',
      ),
      `translate(${cx} ${cy})`,
    ),
  );

/** Lotus leaves and flowers on a water. */
export const lilies = (x: number, y: number, k = 0.9): string => group(leaves, `translate(${x} ${y}) scale(${k})`);

/** Pond with lotus leaves. */
export const pond = (pic: Pic, x: number, y: number, k: number): string =>
  group(
    oval(0, 3, 104, 35, '#2f7a66', 0.35) +
      oval(0, 0, 100, 32, pic.lin({ 0: '#cdeeee', 0.5: '#7fc4cf', 1: '#4c9db4' })) +
      line('M-62,-6H-22M-4,-14H34M10,8H58M-46,14H-8', '#ffffff', 2.6, 0.55) +
      leaves,
    `translate(${x} ${y}) scale(${k})`,
  );

/** Distant houses: flat roofs without ink. */
export function quarter(pic: Pic, x: number, y: number, k: number, tone: string, many = 5): string {
  let s = '';
  for (let i = 0; i < many; i++) {
    // Multiplying and taking the remainder gives an uneven row that is the same on every call. For
    // five houses the heights are 20, 38, 32, 26, 20, the widths 30, 46, 38, 30, 46 and the lifts
    // 0, 15, 10, 5, 0.
    const h = 20 + ((i * 7) % 4) * 6;
    const w = 30 + ((i * 5) % 3) * 8;
    // Centres the row on x for any number of houses: five stand at -76, -38, 0, 38 and 76.
    const cx = (i - (many - 1) / 2) * 38;
    const up = ((i * 3) % 4) * 5;
    // Wall, window and roof of one house are added together, so the next house covers its
    // neighbour where their roofs overlap. The remainder of 3 gives a reddish roof to the second
    // and fifth house. Mixing in the tone lets the houses fade into the distance.
    s +=
      flat(
        `M${cx - w / 2},${4 - up}V${-h - up}H${cx + w / 2}V${4 - up}Z`,
        pic.lin({ 0: mix('#fbe9c4', tone, 0.3), 1: mix('#fbe9c4', tone, 0.75) }),
      ) +
      flat(`M${cx - 3},${-h / 2 - up}h6v7h-6z`, '#ffe3a0', 0.9) +
      eaves(cx, -h - up, w / 2 + 9, 17, i % 3 === 1 ? mix('#cf6a55', tone, 0.42) : mix('#2f7fa0', tone, 0.38));
  }
  return group(s, `translate(${x} ${y}) scale(${k})`);
}

/**
 * The roof stands on y, reaches a to both sides and rises by h to a ridge of 0.46 a on either side
 * of the middle. The bend points lie low and close to the ridge, so the slopes hollow out and run
 * flat to the tips.
 */
const eaves = (cx: number, y: number, a: number, h: number, tone: string): string =>
  flat(
    `M${n(cx - a)},${y + 1}Q${n(cx - a * 0.56)},${n(y - h * 0.24)} ${n(cx - a * 0.46)},${y - h}H${n(cx + a * 0.46)}Q${n(cx + a * 0.56)},${n(y - h * 0.24)} ${n(cx + a)},${y + 1}Z`,
    tone,
  );

/** A distant pagoda of five storeys. */
export const pagoda = (pic: Pic, x: number, y: number, k: number, tone: string): string =>
  group(
    times(5, (storey) => {
      // Counted from the top: the first storey is 26 wide with its foot at -96, the fifth 62 wide
      // with its foot at 0. Painting downwards lets each roof, whose ridge is 26 above its own
      // foot, cover the foot of the storey above, which is 24 up.
      const [w, foot] = [26 + storey * 9, -96 + storey * 24];
      const wall = flat(
        `M${-w / 2},${foot}V${foot - 16}H${w / 2}V${foot}Z`,
        pic.lin({ 0: '#f3dfb8', 1: mix('#fbe9c4', tone, 0.5) }),
      );
      return (
        wall +
        flat(`M-3,${foot - 2}v-9h6v9z`, '#ffe3a0') +
        eaves(0, foot - 15, w / 2 + 10, 11, mix('#2f7fa0', tone, 0.36))
      );
    }) +
      line('M0,-124V-140', mix('#cf6a55', tone, 0.3), 3) +
      dot(0, -142, 3, '#ffe08a'),
    `translate(${x} ${y}) scale(${k})`,
  );

/** The palace at the head of the road, far away: flat like the hills, with a light in every window. */
export function palace(pic: Pic, x: number, y: number, k: number): string {
  const wall = pic.lin({ 0: '#f3d9b4', 1: '#e9e6c4' });
  const red = '#cf7f66';
  const blue = '#5d9fb2';
  // The lamps are spread about cx at steps of 15, and the 3 taken off is half a window's width:
  // three lamps start at cx - 18, cx - 3 and cx + 12. Each window is half as high as the wall.
  const hall = (cx: number, foot: number, w: number, h: number, roofH: number, tone: string, lamps: number) =>
    flat(`M${cx - w / 2},${foot}V${foot - h}H${cx + w / 2}V${foot}Z`, wall) +
    flat(
      times(lamps, (i) => `M${n(cx + (i - (lamps - 1) / 2) * 15 - 3)},${foot - 5}v${-h * 0.5}h6v${h * 0.5}z`),
      '#ffcf7a',
      0.95,
    ) +
    eaves(cx, foot - h, w / 2 + 13, roofH, tone);
  // The upper hall comes before the lower one, whose roof hides its foot. The terrace follows the
  // halls and covers their bases, and the pale way lies on the terrace.
  return group(
    hall(-92, 0, 56, 22, 16, blue, 3) +
      hall(92, 0, 56, 22, 16, blue, 3) +
      hall(0, -46, 50, 20, 20, red, 3) +
      hall(0, -18, 88, 24, 16, red, 5) +
      flat('M-66,4H66L74,-20H-74Z', '#dfe6cf') +
      flat('M-14,4H14L10,-20H-10Z', '#fdf5dc') +
      line('M0,-104V-86', red, 4) +
      dot(0, -106, 4, '#ffe08a'),
    `translate(${x} ${y}) scale(${k})`,
  );
}

/** Blades of grass, thinly strewn over an area. */
export function tufts(
  seed: string,
  x: number,
  y: number,
  width: number,
  height: number,
  count: number,
  tone: string,
  size: number,
): string {
  // The key is made of seed and number, so a larger count leaves the keys of the earlier tufts
  // unchanged. The second argument keeps x and y from asking for the same value.
  const blades = Array.from({ length: count }, (_, i) => {
    const at = `M${n(x + chance(`${seed}${i}`, 'x') * width)},${n(y + chance(`${seed}${i}`, 'y') * height)}`;
    // One tuft is three strokes from the same root: left, upright, right. The root is repeated as
    // a move before each; at size 2 the upright blade is 22 high.
    return `${at}q${n(-size)},${n(-6 * size)} ${n(-5 * size)},${n(-8 * size)}${at}v${n(-11 * size)}${at}q${n(size)},${n(-6 * size)} ${n(5 * size)},${n(-8 * size)}`;
  });
  return line(blades.join(''), tone, 1.8 * size, 0.5);
}

/**
 * The number of petals is repeated as i % 3 in flowers, so a further colour needs a change there
 * too.
 */
const PETALS = ['#fff6e6', '#f8b9c6', '#ffe08a'];

/** A patch of small flowers. */
export const flowers = (seed: string, x: number, y: number, reach: number, count: number, size: number): string =>
  times(count, (i) => {
    // The root evens out the spread, since outer rings have more room: a value of 0.25 already
    // lands at half the reach. Without it the flowers would crowd in the middle.
    const [turn, far] = [chance(`${seed}${i}`, 'turn') * 6.283, Math.sqrt(chance(`${seed}${i}`, 'far')) * reach];
    const [cx, cy] = [x + Math.cos(turn) * far, y + Math.sin(turn) * far * 0.5];
    return (
      oval(cx, cy + 2 * size, 4 * size, 2 * size, '#2f7a66', 0.3) +
      dot(cx, cy, 3.1 * size, PETALS[i % 3]!) +
      dot(cx, cy, 1.2 * size, '#e9a23f')
    );
  });

/** Running water with pale banks. */
export function stream(pic: Pic, course: readonly Leg[]): string {
  const water = pic.lin({ 0: '#a9dde0', 0.5: '#6dbac9', 1: '#4a9fb6' });
  // Makes new legs and leaves the course as it is, so that each layer starts from the same
  // numbers.
  const narrower = (share: number, down: number): Leg[] => course.map(([x, y, w]) => [x, y + down, w * share]);
  // Four bands from below to above. For half width 20 the shade reaches 27, the pale bank 25, the
  // water 20 and the light in the middle 8.4; the shade is moved down by 5 and the light up by 5.
  return (
    flat(road(narrower(1, 5), 7), '#2f7a66', 0.3) +
    flat(road(course, 5), '#e9e3bd') +
    flat(road(course, 0), water) +
    flat(road(narrower(0.42, -5), 0), '#e6fbf6', 0.3)
  );
}

/** Stone bridge: a stretch of a road with rails, over its own shade on the water. */
export function bridge(pic: Pic, stretch: readonly Leg[]): string {
  const stone = pic.lin({ 0: '#fffaf0', 1: '#e3d2a4' });
  // A rail is a thin road of its own, moved by a share of the half width along x alone, so it fits
  // a bridge that runs up the picture rather than across it. A share of 1.02 sets it just outside
  // the edge.
  const along = (share: number, down: number): Leg[] => stretch.map(([x, y, w]) => [x + w * share, y + down, 3.4]);
  const rail = (side: number) =>
    flat(road(along(side, 3), 1.6), '#b39a6e') +
    flat(road(along(side, -6), 1.2), '#fff8e2') +
    times(stretch.length, (i) => {
      const [x, y, w] = stretch[i]!;
      return (
        flat(`M${n(x + side * w - 5)},${n(y + 5)}v-19q5,-6 10,0v19z`, '#fdf1cf') +
        line(`M${n(x + side * w - 4)},${n(y - 8)}h8`, '#c9a96a', 2)
      );
    });
  // The first and last points rest on the banks and cast no shade on the water. The stretch needs
  // at least three points, as road cannot take an empty list; three leave a single point, whose
  // band has no breadth.
  const arch = stretch.slice(1, -1).map(([x, y, w]): Leg => [x - 2, y + 13, w + 5]);
  return (
    flat(road(arch, 0), '#1f5c6e', 0.4) +
    flat(road(stretch, 5), '#b39a6e') +
    flat(road(stretch, 2), stone) +
    rail(-1.02) +
    rail(1.02)
  );
}

/** Sunlight that lies on a meadow. */
export const sunPatch = (pic: Pic, x: number, y: number, rx: number, ry: number, opacity = 0.4): string =>
  oval(x, y, rx, ry, pic.rad({ 0: ['#fffbd0', opacity], 1: ['#fffbd0', 0] }));

/** Steps where a road climbs from one terrace to the next. */
export const steps = (x: number, y: number, width: number, count: number): string =>
  times(count, (i) => {
    // Each step down is 3 per cent of the base width wider and 6 lower, so the flight opens
    // towards the viewer: at width 100 the fifth step measures 112.
    const w = width * (1 + i * 0.03);
    return (
      line(`M${n(x - w / 2)},${n(y + i * 6)}h${n(w)}`, '#c9b384', 2.4, 0.75) +
      line(`M${n(x - w / 2)},${n(y + i * 6 + 2.4)}h${n(w)}`, '#ffffff', 1.8, 0.8)
    );
  });

/** Lamp of stone with a warm light, as tall as a child. */
export const stoneLamp = (pic: Pic, x: number, y: number, k: number): string =>
  group(
    oval(0, 1, 13, 4.5, '#1f6a62', 0.35) +
      dot(0, -30, 20, pic.rad({ 0: ['#ffe9a0', 0.55], 1: ['#ffe9a0', 0] })) +
      flat('M-8,0h16l-3,-7h-10zM-3,-6h6v-14h-6zM-8,-19h16v-4h-16z', '#d8d6c2') +
      flat('M-6,-23h12v-12h-12z', '#ffd98a') +
      flat('M-13,-34Q-5,-37 -3,-44H3Q5,-37 13,-34Z', '#7fa9a8') +
      dot(0, -46, 2.6, '#e9b44f'),
    `translate(${n(x)} ${n(y)}) scale(${k})`,
  );
