/** What stands and grows on a landscape: flat and without ink, so that buildings and people stand out. */
import { dot, flat, group, light, line, mix, n, oval, type Pic, scatter, times } from './paint.ts';

/** A band that narrows with distance, through points (x, y, half width); lying across, it is seen flatter. */
export function road(points: readonly (readonly [number, number, number])[], grow: number): string {
  const side = (s: number) =>
    points.map(([x, y, w], i) => {
      const a = points[Math.max(0, i - 1)]!;
      const b = points[Math.min(points.length - 1, i + 1)]!;
      const dx = b[0] - a[0];
      const dy = b[1] - a[1];
      const len = Math.hypot(dx, dy) || 1;
      return [x - (s * dy * (w + grow)) / len, y + (s * dx * (w + grow) * 0.5) / len] as const;
    });
  const smooth = (q: readonly (readonly [number, number])[]) =>
    q
      .slice(1)
      .map((b, i) => {
        const a = q[i]!;
        const before = q[i - 1] ?? a;
        const after = q[i + 2] ?? b;
        return `C${n(a[0] + (b[0] - before[0]) / 6)},${n(a[1] + (b[1] - before[1]) / 6)} ${n(b[0] - (after[0] - a[0]) / 6)},${n(b[1] - (after[1] - a[1]) / 6)} ${n(b[0])},${n(b[1])}`;
      })
      .join('');
  const l = side(-1);
  const r = side(1).reverse();
  return `M${n(l[0]![0])},${n(l[0]![1])}${smooth(l)}L${n(r[0]![0])},${n(r[0]![1])}${smooth(r)}Z`;
}

export const grove = (x: number, y: number, k: number, tone: string): string =>
  group(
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
    line('M0,0C-2,-14 4,-22 0,-34M1,-18L14,-30', '#8a6658', 5) +
      scatter('-16 -38 15, 15 -40 16, 0 -54 18, -2 -36 14', (cx, cy, r) => dot(cx, cy, r, tone)) +
      scatter('-20 -43 7, 11 -46 8, -4 -61 9', (cx, cy, r) => dot(cx, cy, r, light(tone, 0.55))),
    `translate(${x} ${y}) scale(${k})`,
  );

/** Pond with lotus leaves. */
export const pond = (pic: Pic, x: number, y: number, k: number): string =>
  group(
    oval(0, 3, 104, 35, '#2f7a66', 0.35) +
      oval(0, 0, 100, 32, pic.lin({ 0: '#cdeeee', 0.5: '#7fc4cf', 1: '#4c9db4' })) +
      line('M-62,-6H-22M-4,-14H34M10,8H58M-46,14H-8', '#ffffff', 2.6, 0.55) +
      scatter('-40 4 15, -14 -6 10, 44 -6 13, 26 14 17', (cx, cy, r) => oval(cx, cy, r, r * 0.42, '#4f9f7c')) +
      scatter('-34 -4, 32 6', (cx, cy) =>
        group(
          flat(
            'M0,0C-9,-2 -11,-9 -9,-12C-5,-10 -4,-9 -3,-8C-3,-13 -1,-16 0,-17C1,-16 3,-13 3,-8C4,-9 5,-10 9,-12C11,-9 9,-2 0,0Z',
            '#f8b9c6',
          ),
          `translate(${cx} ${cy})`,
        ),
      ),
    `translate(${x} ${y}) scale(${k})`,
  );

/** Distant houses: flat roofs without ink. */
export function quarter(pic: Pic, x: number, y: number, k: number, tone: string, many = 5): string {
  let s = '';
  for (let i = 0; i < many; i++) {
    const h = 20 + ((i * 7) % 4) * 6;
    const w = 30 + ((i * 5) % 3) * 8;
    const cx = (i - (many - 1) / 2) * 38;
    const up = ((i * 3) % 4) * 5;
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

const eaves = (cx: number, y: number, a: number, h: number, tone: string): string =>
  flat(
    `M${n(cx - a)},${y + 1}Q${n(cx - a * 0.56)},${n(y - h * 0.24)} ${n(cx - a * 0.46)},${y - h}H${n(cx + a * 0.46)}Q${n(cx + a * 0.56)},${n(y - h * 0.24)} ${n(cx + a)},${y + 1}Z`,
    tone,
  );

/** The palace at the head of the road, far away: flat like the hills, with a light in every window. */
export function palace(pic: Pic, x: number, y: number, k: number): string {
  const wall = pic.lin({ 0: '#f3d9b4', 1: '#e9e6c4' });
  const red = '#cf7f66';
  const blue = '#5d9fb2';
  const hall = (cx: number, foot: number, w: number, h: number, roofH: number, tone: string, lamps: number) =>
    flat(`M${cx - w / 2},${foot}V${foot - h}H${cx + w / 2}V${foot}Z`, wall) +
    flat(
      times(lamps, (i) => `M${n(cx + (i - (lamps - 1) / 2) * 15 - 3)},${foot - 5}v${-h * 0.5}h6v${h * 0.5}z`),
      '#ffcf7a',
      0.95,
    ) +
    eaves(cx, foot - h, w / 2 + 13, roofH, tone);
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
