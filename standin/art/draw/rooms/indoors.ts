/** Rooms of the palace and the workshops. */
import { lantern } from '../buildings/parts.ts';
import { cloud } from '../land.ts';
import { at, C, flat, group, line, loop, mix, n, type Pic, plate, rect, scatter, times } from '../paint.ts';
import { drapes, FLOOR, floor, LIGHT, mirror, round, shelves, skirting, sparks, W, wall, X } from './parts.ts';

/**
 * Layers are joined from back to front, since SVG paints later shapes over earlier ones. The
 * opening's dark rim reaches up to y 340 - 206 = 134 and so covers the middle of the iron hood,
 * which ends at 214. The hood's top edge, x 236 to 484 at y 96, meets the chimney that
 * `roomGround` adds for tall screens, so the two have to move together.
 */
export function smithy(pic: Pic): string {
  // Odd rows shift by 44, half a brick of 88: row 0 has joints at 0, 88, 176 and row 1 at 44, 132,
  // 220. The last row starts at 483, and its joints end at 516, below the edge of the floor at
  // 510, which is drawn later.
  const bricks = times(12, (row) => {
    const y = 120 + row * 33;
    return `M0,${y}H720${times(9, (i) => `M${i * 88 + (row % 2) * 44},${y}v33`)}`;
  });
  const iron = pic.lin({ 0: '#4a5670', 1: '#2b3350' });
  // Eighteen steps of 20 degrees close the circle. The joints run from radius 180 to 206, across
  // the rim that `round` draws, so they have to come after it.
  const stones = times(18, (i) => {
    const [cos, sin] = [Math.cos((i * Math.PI) / 9), Math.sin((i * Math.PI) / 9)];
    return `M${n(X + cos * 180)},${n(LIGHT + sin * 180)}L${n(X + cos * 206)},${n(LIGHT + sin * 206)}`;
  });
  const rack =
    rect(14, 236, 140, 9, '#3a2b3c') +
    flat('M34,245h8v58h16v20h-40v-20h16z', iron) +
    flat('M84,245h7v14h9v6h-6l-3,86l-4,8l-4,-8l-3,-86h-6v-6h9z', pic.lit('#9fb0c4')) +
    flat('M126,245h6v50c16,4 16,30 0,36h-6c-16,-6 -16,-32 0,-36z', iron);
  const barrel =
    flat('M52,520C42,480 42,456 52,430H124C134,456 134,480 124,520Z', pic.lit('#7a5038')) +
    line('M46,456H130M46,496H130', '#3a2b3c', 6, 0.8) +
    line('M70,432L60,376M92,432V366M110,432L122,384', '#b9c9d8', 6, 0.9);
  return (
    wall(pic, '#33405c', '#8a5f50') +
    line(bricks, '#20243c', 2.4, 0.22) +
    flat('M236,96H484L572,214H148Z', iron) +
    line('M148,214H572', C.gold3, 6) +
    round(pic, '#8d7468', '#ffd49a', '#d28a5e') +
    line(stones, '#3a2b3c', 4, 0.5) +
    mirror(rack + barrel) +
    skirting('#3a2b3c') +
    floor(pic, '#6a5058', '#ffb765') +
    sparks(pic, '#ff9a3a')
  );
}

function gear(x: number, y: number, r: number, tone: string, opacity: number): string {
  // Each tooth is drawn upright and turned about the origin, before `at` moves the gear to its
  // place. It spans 0.84 to 1.14 of the radius, so its foot lies in the ring around 0.8 and no gap
  // shows.
  const teeth = times(12, (i) =>
    group(flat(plate(-r * 0.13, -r * 1.14, r * 0.26, r * 0.3, 4), tone), `rotate(${i * 30})`),
  );
  // The opacity sits on the group, so teeth, ring and spokes fade as one shape. Set on each part,
  // it would show darker patches where they overlap.
  return `<g opacity="${opacity}">${at(x, y, 1, teeth + loop(0, 0, r * 0.8, tone, r * 0.36) + loop(0, 0, r * 0.2, tone, r * 0.14) + line(`M${-r * 0.7},0H${r * 0.7}M0,${-r * 0.7}V${r * 0.7}`, tone, r * 0.12))}</g>`;
}

export function workshop(pic: Pic): string {
  const timber = pic.lin({ 0: '#9a6c45', 1: '#6a4636' });
  // The axes reach 176 from the middle, just inside the lit disc of 178 that `round` draws. The
  // diagonals end 104 across and 104 down, about 147 away, on the outermost circle of 148.
  const plan =
    [60, 104, 148].map((r) => loop(X, LIGHT, r, '#ffffff', 2, 0.5)).join('') +
    line(`M${X - 176},${LIGHT}H${X + 176}M${X},${LIGHT - 176}V${LIGHT + 176}`, '#ffffff', 2, 0.4) +
    line(
      `M${X - 104},${LIGHT - 104}L${X + 104},${LIGHT + 104}M${X + 104},${LIGHT - 104}L${X - 104},${LIGHT + 104}`,
      '#ffffff',
      1.6,
      0.3,
    );
  return (
    wall(pic, '#2c5068', '#8fa69a') +
    line(
      times(12, (i) => `M${i * 64 + 10},96V${FLOOR}`),
      '#17334b',
      3,
      0.16,
    ) +
    gear(70, 380, 96, '#1f435c', 0.5) +
    gear(176, 232, 56, '#1f435c', 0.42) +
    gear(652, 350, 108, '#1f435c', 0.5) +
    gear(556, 208, 48, '#1f435c', 0.42) +
    round(pic, '#9a6c45', '#a9dfe6', '#4b93ab') +
    plan +
    rect(0, 96, W, 34, timber) +
    mirror(flat('M0,130H30V300L96,130H130L30,400V510H0Z', timber)) +
    skirting('#6a4636') +
    floor(pic, '#7a6658', '#d4f2f0')
  );
}

export function treasury(pic: Pic): string {
  // The silk follows the shelves and hangs in front of their jars; the lanterns follow the silk.
  return (
    wall(pic, '#1d4a5c', '#5a9a92') +
    line(
      times(10, (i) => `M${i * 80},96L${i * 80 + 80},176L${i * 80},256`),
      C.gold1,
      1.6,
      0.14,
    ) +
    round(pic, C.gold2, '#ffe7a6', '#eab45c') +
    shelves(pic, '#8a4f36', ['#e0523d', '#5694ae', '#e9b44f', '#8a62c2']) +
    drapes(pic, C.red3) +
    mirror(at(176, 150, 1.5, lantern(pic, 0, 0))) +
    skirting('#70402a') +
    floor(pic, '#3f6f78', '#ffe7a6') +
    sparks(pic, C.gold1)
  );
}

export function wardrobe(pic: Pic): string {
  const silk = ['#e88fa4', '#f0c46a', '#7fb4d6'];
  // Each leaf starts 12 lower than the one before and is 12 shorter, so the feet stay level: 262 +
  // 250 and 286 + 226 both give 512. The skirting and the floor cover that edge later. `silk`
  // needs a tone for each leaf.
  const leaf = (i: number): string => {
    const x = i * 52 - 6;
    const view = pic.lin({ 0: '#fdf4e2', 1: mix(silk[i]!, '#fdf4e2', 0.45) });
    const hill = `M${x + 5},${430 - i * 14}Q${x + 26},${330 + i * 10} ${x + 47},${420 + i * 6}V490H${x + 5}Z`;
    return (
      flat(plate(x, 262 + i * 12, 52, 250 - i * 12, 4), '#8a4f36') +
      rect(x + 5, 270 + i * 12, 42, 220 - i * 12, view) +
      flat(hill, silk[i]!, 0.55)
    );
  };
  return (
    wall(pic, '#6f6aa6', '#e6c3cc') +
    scatter('90 210 1, 250 160 0.8, 470 160 0.8, 630 210 1', (x, y, k) =>
      cloud(x! - 40, y!, 84 * k!, '#ffffff', 0.25),
    ) +
    round(pic, '#c9866a', '#fff3e6', '#f2c2cc') +
    mirror(times(3, leaf)) +
    drapes(pic, '#c8556e') +
    skirting('#8a4f5c') +
    floor(pic, '#8a7aa0', '#ffeadf')
  );
}
