/** Totems: carved poles that bear a beast's head, the light around them, and the valley in which they stand. */
import { cloud, mistBand, peaks, pine } from './land.ts';
import type { Motif } from './motifs.ts';
import {
  bead,
  both,
  C,
  chance,
  dark,
  dot,
  flat,
  group,
  ink,
  light,
  line,
  mix,
  n,
  oval,
  Pic,
  plate,
  qualityTone,
  rect,
  times,
} from './paint.ts';
import { object } from './tile.ts';

export const TOTEM = { width: 240, height: 280 } as const;
const X = TOTEM.width / 2;
const WOOD = '#8a5a3c';

/** Two wings of carved boards, in the colour of the quality. */
function wings(pic: Pic, quality: number): string {
  // Only the right wing is built here, and its mirror image makes the left one. The boards start
  // 26 from the axis while the pole reaches 36, so the pole, painted later, hides their roots.
  const { light: pale, base, dark: deep } = qualityTone(quality);
  // `reach` is how far the board goes sideways, `y` the height of its root and `drop` its
  // thickness there. The tip rises 40 above the root: the longest board, from 118, ends at 220,78.
  const board = (reach: number, y: number, drop: number) =>
    ink(
      `M${X + 26},${y}C${X + reach * 0.5},${y - 26} ${X + reach},${y - 30} ${X + reach + 8},${y - 40}C${X + reach + 12},${y - 8} ${X + reach - 10},${y + drop} ${X + 26},${y + drop + 8}Z`,
      pic.lin({ 0: pale, 0.5: base, 1: deep }, 0, 0, 1, 1),
      4,
    );
  // Each board is shorter and lower than the one before, and is painted over it.
  const side = board(92, 118, 18) + board(74, 146, 16) + board(54, 172, 14);
  return both(
    side + line(`M${X + 40},112Q${X + 70},106 ${X + 90},92M${X + 40},142Q${X + 60},138 ${X + 74},126`, pale, 2.4, 0.7),
    X,
  );
}

/** A mask with eyes and teeth between two rings. */
const mask = (pic: Pic, y: number, tone: string): string =>
  both(
    bead(X + 15, y, 8, C.silk0, 3) +
      dot(X + 14, y + 1, 3.4, '#2a2238') +
      line(`M${X + 5},${y - 13}L${X + 26},${y - 9}`, dark(tone), 4),
    X,
  ) +
  ink(`M${X - 20},${y + 17}H${X + 20}L${X + 14},${y + 28}H${X - 14}Z`, pic.lin({ 0: C.red3, 1: C.red4 }), 3) +
  flat(`M${X - 14},${y + 18}l5,7l5,-7zM${X + 4},${y + 18}l5,7l5,-7z`, C.silk0);

/**
 * The order of the parts is their depth: shadow and wings first, then the pole with its mask,
 * rings and base, and last the round head with the motif and the gem. A part moved forward in the
 * list would vanish behind later ones.
 */
export function totem(motif: Motif, quality: number): string {
  const pic = new Pic();
  const { light: pale, base } = qualityTone(quality);
  const wood = mix(WOOD, base, 0.22);
  // The gradient runs across the pole, dark at both edges and brightest at 0.3, which makes the
  // flat plate look round.
  const column = pic.lin({ 0: dark(wood, 0.4), 0.3: light(wood, 0.35), 0.7: wood, 1: dark(wood, 0.5) }, 0, 0, 1, 0);
  const gold = pic.lin({ 0: C.gold0, 0.4: C.gold2, 1: C.gold3 });
  // `y` is the upper edge of the ring and `half` its reach to either side. With 40 and 42 the
  // rings stand out beyond the pole's 36, and at 168 and 232 they leave the mask free between
  // them.
  const ring = (y: number, half: number) => ink(plate(X - half, y, 2 * half, 12, 5), gold, 3);
  const body =
    oval(X, 268, 66, 10, '#1a1430', 0.35) +
    wings(pic, quality) +
    ink(plate(X - 36, 120, 72, 146, 10), column, 4) +
    line(`M${X - 24},134V256M${X + 26},134V256`, dark(wood, 0.45), 2, 0.5) +
    mask(pic, 196, wood) +
    ring(168, 40) +
    ring(232, 42) +
    ink(`M${X - 50},248H${X + 50}L${X + 58},270H${X - 58}Z`, pic.lin({ 0: light(C.azure2, 0.3), 1: C.azure4 }), 4) +
    line(`M${X - 44},253H${X + 44}`, '#ffffff', 2, 0.6) +
    bead(X, 82, 62, gold, 4) +
    bead(X, 82, 51, pic.rad({ 0: mix(pale, base, 0.4), 0.7: dark(base, 0.35), 1: dark(base, 0.6) }), 3) +
    object(pic, motif, X, 82, 88) +
    flat(`M${X},8L${X + 11},20L${X},32L${X - 11},20Z`, C.gold0) +
    ink(`M${X},8L${X + 11},20L${X},32L${X - 11},20Z`, quality > 4 ? C.red2 : pale, 3);
  return pic.end(TOTEM.width, TOTEM.height, body);
}

export const GLOW = { width: 260, height: 300 } as const;

/** Light that rises from the foot of a totem; `phase` from 0 to 1 goes round. */
export function totemGlow(quality: number, phase: number): string {
  const pic = new Pic();
  const { light: pale, base } = qualityTone(quality);
  const { width, height } = GLOW;
  const spark = (i: number) => {
    // Each spark starts at its own height, and the remainder brings it back to the foot once it
    // passes the top: a start of 0.7 at phase 0.5 gives 0.2. Phase 1 gives the same picture as
    // phase 0, so the light can go round without a jump.
    const rise = (chance(`spark${i}`, 'y') + phase) % 1;
    // Up to 105 to either side of the middle, so between 25 and 235 of the 260.
    const x = width / 2 + (chance(`spark${i}`, 'x') - 0.5) * 210;
    // The sine makes a spark clear at the foot and at the top and full halfway up, which hides its
    // leap from 30 back down to 270.
    return dot(x, height - 30 - rise * 240, 2 + chance(`spark${i}`, 'r') * 4, pale, Math.sin(rise * Math.PI));
  };
  // One whole wave for each round: 0.55 at the start, 0.8 at a quarter, 0.3 at three quarters, and
  // 0.55 again at the end.
  const breath = 0.55 + 0.25 * Math.sin(phase * 2 * Math.PI);
  return pic.end(
    width,
    height,
    oval(width / 2, 160, 128, 138, pic.rad({ 0: [pale, breath], 0.5: [base, breath * 0.5], 1: [base, 0] })) +
      oval(width / 2, height - 26, 110, 22, pic.rad({ 0: [pale, 0.9], 1: [base, 0] })) +
      times(14, spark),
  );
}

const DUSK = { sky: ['#1b2f4f', '#3c5f78', '#c98f6c'], mist: '#d8b394' } as const;
const MORNING = { sky: ['#2f6a88', '#7fb4b8', '#f0dcae'], mist: '#dfe6cf' } as const;

/** A valley at dusk or in the morning. Weathered poles guard it, and its floor stays plain for what stands there. */
export function totemValley(w: number, h: number, isMorning: boolean): string {
  const pic = new Pic();
  const { sky, mist } = isMorning ? MORNING : DUSK;
  // Drawn around its foot at 0,0, with the head reaching up to -316, then scaled and moved. The
  // places follow the size of the picture but `k` doesn't, so poles keep their height in a larger
  // valley.
  const pole = (x: number, foot: number, k: number, tone: string) =>
    group(
      flat('M-26,0V-250H26V0Z', pic.lin({ 0: light(tone, 0.12), 1: dark(tone, 0.2) })) +
        flat(
          'M-90,-236Q-50,-206 -26,-212V-176Q-60,-170 -90,-236ZM90,-236Q50,-206 26,-212V-176Q60,-170 90,-236Z',
          tone,
        ) +
        dot(0, -272, 44, tone) +
        dot(-15, -276, 7, C.gold1, 0.75) +
        dot(15, -276, 7, C.gold1, 0.75) +
        flat('M-34,-120H34V-108H-34ZM-34,-60H34V-48H-34Z', light(tone, 0.2)),
      `translate(${n(x)} ${n(foot)}) scale(${k})`,
    );
  // The ground starts above the feet of the near poles, which stand at half the height. As it is
  // painted after them, it covers their lower ends and they seem sunk into it.
  const floor = h * 0.46;
  // Painted from the sky forwards. The near peaks come between the two pairs of poles, so they may
  // cover the far pair but not the near one.
  return pic.end(
    w,
    h,
    rect(0, 0, w, h, pic.lin({ 0: sky[0], 0.26: sky[1], 0.42: sky[2] })) +
      dot(w * 0.5, h * 0.3, w * 0.3, pic.rad({ 0: ['#ffdf9e', 0.85], 1: ['#ffdf9e', 0] })) +
      peaks(pic, 'totemFar', w, h * 0.4, h * 0.08, h * 0.17, w * 0.24, '#5b6884', mist) +
      mistBand(pic, h * 0.33, h * 0.12, w, mist, 0.55) +
      pole(w * 0.26, h * 0.43, 0.6, '#4a5675') +
      pole(w * 0.74, h * 0.43, 0.6, '#4a5675') +
      peaks(pic, 'totemNear', w, h * 0.47, h * 0.03, h * 0.08, w * 0.3, '#34526a', mist) +
      pole(w * 0.07, h * 0.5, 1.05, '#2e4560') +
      pole(w * 0.93, h * 0.5, 1.05, '#2e4560') +
      rect(0, floor, w, h - floor, pic.lin({ 0: '#56707a', 0.12: '#3a5a6b', 0.5: '#24435a', 1: C.azure5 })) +
      mistBand(pic, floor - h * 0.03, h * 0.07, w, mist, 0.5) +
      cloud(-w * 0.1, h * 0.5, w * 0.5, mist, 0.3) +
      cloud(w * 0.62, h * 0.52, w * 0.46, mist, 0.28) +
      pine(pic, -w * 0.02, h * 0.58, 0.8, '#27505c') +
      pine(pic, w * 1.02, h * 0.58, 0.8, '#27505c', -1),
  );
}
