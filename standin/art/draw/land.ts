/** Landscapes in blue and green: no ink lines, every layer ends in mist, the middle stays calm. */
import {
  C,
  chance,
  dark,
  dot,
  flat,
  group,
  light,
  line,
  loop,
  mix,
  n,
  numberOf,
  oval,
  ovalLine,
  Pic,
  rect,
  scatter,
} from './paint.ts';

export interface Mood {
  sky: readonly [string, string, string];
  sun: string;
  far: string;
  mid: string;
  near: string;
  mist: string;
  ground: readonly [string, string, string];
}
export const MOODS: readonly Mood[] = [
  {
    sky: ['#6fb3c6', '#c4e0dc', '#fbeccb'],
    sun: '#fff3cf',
    far: '#8fbfc8',
    mid: '#4f9aa6',
    near: '#2f8272',
    mist: '#f7ecd2',
    ground: ['#cfdcae', '#8fbf95', '#3d8a78'],
  },
  {
    sky: ['#3d6f93', '#d99c7c', '#fbdca0'],
    sun: '#fff0b8',
    far: '#a98a98',
    mid: '#6a7696',
    near: '#3f6c80',
    mist: '#f8d9b0',
    ground: ['#e0c79a', '#a59b86', '#546f78'],
  },
  {
    sky: ['#1d3a5f', '#3f6d8f', '#9cc0c4'],
    sun: '#f3f0d8',
    far: '#4f7f9c',
    mid: '#2f6283',
    near: '#1f4c66',
    mist: '#a9c9cc',
    ground: ['#86aeb2', '#4d8593', '#234f69'],
  },
  {
    sky: ['#7a9cc4', '#cfd5ea', '#fbe6e2'],
    sun: '#fffaf0',
    far: '#a9b4d6',
    mid: '#7a8dbb',
    near: '#4f6f9c',
    mist: '#f6ecee',
    ground: ['#d9dcea', '#a3b2cc', '#5a7399'],
  },
  {
    sky: ['#79b59a', '#d5e8c4', '#fdf3cf'],
    sun: '#fffbe0',
    far: '#9ac9a6',
    mid: '#5fa383',
    near: '#35785f',
    mist: '#f6f2d2',
    ground: ['#dfe3ac', '#9cc48a', '#4b8d68'],
  },
];

/** A row of peaks standing on `base`; tops carry the colour, feet dissolve. */
export function peaks(
  pic: Pic,
  seed: string,
  width: number,
  base: number,
  low: number,
  high: number,
  span: number,
  tone: string,
  mist: string,
): string {
  const body = pic.lin({
    0: light(mix(tone, C.azure3, 0.12), 0.06),
    0.45: tone,
    0.8: [mix(tone, mist, 0.55), 0.85],
    1: [mist, 0],
  });
  const lit = pic.lin({ 0: ['#fff6d8', 0.5], 0.6: ['#fff6d8', 0] });
  let s = '';
  const count = Math.ceil(width / span) + 2;
  const order = [...Array(count).keys()].sort((a, b) => (a % 2) - (b % 2));
  for (const i of order) {
    const r = (f: string) => chance(seed + i, f);
    const cx = (i - 0.5) * span + (r('x') - 0.5) * span * 0.5;
    const h = low + (high - low) * r('h');
    const w = span * (0.62 + r('w') * 0.4);
    const at = (x: number, y: number) => `${n(cx + x * w)},${n(base - y * h)}`;
    s += flat(
      `M${at(-1.1, 0)}C${at(-0.75, 0.1)} ${at(-0.6, 0.5)} ${at(-0.42, 0.66)}C${at(-0.32, 0.72)} ${at(-0.26, 0.98)} ${at(-0.04, 1)}C${at(0.14, 1.01)} ${at(0.18, 0.82)} ${at(0.34, 0.74)}C${at(0.5, 0.66)} ${at(0.62, 0.14)} ${at(1.1, 0)}Z`,
      body,
    );
    s += flat(
      `M${at(-0.04, 1)}C${at(0.14, 1.01)} ${at(0.18, 0.82)} ${at(0.34, 0.74)}C${at(0.44, 0.7)} ${at(0.5, 0.5)} ${at(0.56, 0.36)}C${at(0.36, 0.44)} ${at(0.2, 0.5)} ${at(0.12, 0.66)}C${at(0.06, 0.78)} ${at(0.1, 0.9)} ${at(-0.04, 1)}Z`,
      lit,
    );
    s += line(
      `M${at(-0.3, 0.68)}C${at(-0.2, 0.6)} ${at(-0.22, 0.46)} ${at(-0.34, 0.34)}M${at(-0.08, 0.8)}C${at(0, 0.66)} ${at(-0.06, 0.5)} ${at(-0.1, 0.4)}`,
      dark(tone, 0.35),
      3,
      0.16,
    );
  }
  return s;
}

/** Flat bar cloud with a curl, the sign of the heavenly court. */
export function cloud(x: number, y: number, w: number, tone = '#ffffff', opacity = 0.85): string {
  const h = w * 0.13;
  const r = (a: number, b: number, c: number, d: number) =>
    `M${n(a + d / 2)},${n(b)}h${n(c - d)}a${n(d / 2)},${n(d / 2)} 0 0 1 0,${n(d)}h${n(-(c - d))}a${n(d / 2)},${n(d / 2)} 0 0 1 0,${n(-d)}z`;
  return (
    `<g transform="translate(${n(x)} ${n(y)})" opacity="${opacity}">` +
    flat(r(w * 0.22, -h * 0.92, w * 0.42, h) + r(0, 0, w, h) + r(w * 0.3, h * 0.92, w * 0.5, h * 0.8), tone) +
    line(
      `M${n(w * 0.62)},${n(h * 0.3)}H${n(w * 0.36)}C${n(w * 0.25)},${n(h * 0.3)} ${n(w * 0.25)},${n(-h * 0.55)} ${n(w * 0.34)},${n(-h * 0.55)}C${n(w * 0.41)},${n(-h * 0.55)} ${n(w * 0.41)},${n(h * -0.02)} ${n(w * 0.35)},${n(-h * 0.05)}`,
      dark(tone, 0.16),
      Math.max(1.6, h * 0.13),
      0.35,
    ) +
    '</g>'
  );
}

export function mistBand(pic: Pic, y: number, h: number, w: number, tone: string, opacity = 0.8): string {
  return rect(0, y, w, h, pic.lin({ 0: [tone, 0], 0.5: [tone, opacity], 1: [tone, 0] }));
}

/** Old pine for the edges of a scene. */
export function pine(pic: Pic, x: number, y: number, k: number, tone: string, flip = 1): string {
  const pad = pic.lin({ 0: light(tone, 0.34), 0.5: tone, 1: dark(tone, 0.3) });
  const cushion = (cx: number, cy: number, w: number) =>
    flat(
      `M${cx - w},${cy}C${cx - w},${cy - w * 0.24} ${cx - w * 0.7},${n(cy - w * 0.34)} ${n(cx - w * 0.5)},${n(cy - w * 0.3)}C${n(cx - w * 0.3)},${n(cy - w * 0.54)} ${n(cx + w * 0.2)},${n(cy - w * 0.56)} ${n(cx + w * 0.38)},${n(cy - w * 0.32)}C${n(cx + w * 0.7)},${n(cy - w * 0.4)} ${cx + w},${n(cy - w * 0.2)} ${cx + w},${cy}C${n(cx + w * 0.5)},${n(cy + w * 0.16)} ${n(cx - w * 0.5)},${n(cy + w * 0.16)} ${cx - w},${cy}Z`,
      pad,
    );
  const bark = dark(mix('#7a5542', tone, 0.25), 0.2);
  return group(
    line(
      'M0,0C-14,-60 26,-96 2,-160C-10,-196 10,-226 30,-250M6,-96C40,-112 66,-112 92,-130M2,-160C-26,-170 -48,-172 -70,-190',
      bark,
      13,
    ) +
      cushion(94, -132, 58) +
      cushion(-72, -190, 54) +
      cushion(30, -250, 66) +
      cushion(18, -206, 40),
    `translate(${x} ${y}) scale(${k * flip} ${k})`,
  );
}

function sky(pic: Pic, mood: Mood, w: number, h: number, sunX: number, sunY: number, r: number): string {
  const stops = { 0: mood.sky[0], 0.5: mood.sky[1], 1: mood.sky[2] };
  return (
    rect(0, 0, w, h, pic.lin(stops)) +
    dot(sunX, sunY, r * 2.4, pic.rad({ 0: [mood.sun, 0.55], 1: [mood.sun, 0] })) +
    dot(sunX, sunY, r, mood.sun, 0.92)
  );
}

const DEEP = [
  ['#2a5f7e', '#235270', '#16354f', '#4a86a0'],
  ['#2f6f6c', '#245a5e', '#16394a', '#4f9488'],
  ['#4a5688', '#3b4676', '#20294f', '#7079ac'],
  ['#6b4a6c', '#553a5e', '#2c2344', '#946f92'],
  ['#7a5548', '#5f4148', '#2f263e', '#a57d68'],
] as const;

/** Ground of a full panel: scenery between y 104 and 380, deep calm colour below. Tone 0 is the usual one. The last rows are plain, so that tall screens can stretch them. */
export function panelGround(tone = 0, w = 720, h = 1280): string {
  const pic = new Pic();
  const [top, mid, foot, far] = DEEP[tone % DEEP.length]!;
  const haze = light(far, 0.5);
  let lines = '';
  for (let r = 0; r < Math.ceil(h / 150); r++)
    for (let c = 0; c < Math.ceil(w / 170) + 1; c++)
      lines += `<use href="#s" x="${c * 170 - (r % 2) * 85}" y="${440 + r * 150}"/>`;
  return pic.end(
    w,
    h,
    rect(0, 0, w, h, pic.lin({ 0: top, 0.3: mid, 1: foot })) +
      dot(w * 0.76, 206, 120, pic.rad({ 0: ['#f6ead0', 0.42], 1: ['#f6ead0', 0] })) +
      dot(w * 0.76, 206, 44, '#f4ead2', 0.8) +
      peaks(pic, 'panelfar', w, 340, 90, 210, 150, far, top) +
      cloud(30, 196, 190, haze, 0.35) +
      peaks(pic, 'panelnear', w, 380, 50, 140, 190, mix(far, mid, 0.55), mid) +
      cloud(440, 270, 230, haze, 0.3) +
      `<defs><path id="s" d="M0,0H44C62,0 66,-20 52,-25C40,-28 35,-12 46,-9M16,0C-3,-7 0,-31 19,-31C34,-31 38,-18 30,-11" fill="none" stroke="${far}" stroke-width="2.4" opacity=".13"/></defs>` +
      lines,
  );
}

/** Battle ground: sky and hills above y 560, a terrace with a round seal below; the fighting rows stay plain. */
export function battleground(name: string, w = 720, h = 1280): string {
  const pic = new Pic();
  const mood = MOODS[numberOf(name) % MOODS.length]!;
  const top = 560;
  const g = mood.ground;
  const circle = (r: number, width: number, opacity: number) =>
    ovalLine(360, 800, r, r * 0.52, light(g[0], 0.5), width, opacity);
  const joint =
    [-560, -330, -150, 0, 150, 330, 560].map((x) => `M${360 + x * 0.55},${top + 40}L${360 + x * 1.5},${h}`).join('') +
    [650, 726, 824, 950, 1110].map((y) => `M0,${y}H${w}`).join('');
  return pic.end(
    w,
    h,
    sky(pic, mood, w, top + 60, 500, 210, 54) +
      cloud(60, 150, 240, mood.mist, 0.7) +
      cloud(470, 300, 260, mood.mist, 0.6) +
      peaks(pic, `${name}a`, w, top - 40, 200, 360, 170, mood.far, mood.mist) +
      mistBand(pic, 380, 170, w, mood.mist, 0.75) +
      peaks(pic, `${name}b`, w, top + 20, 90, 220, 210, mood.mid, mood.mist) +
      mistBand(pic, 470, 130, w, mood.mist, 0.8) +
      rect(0, top, w, h - top, pic.lin({ 0: g[0], 0.34: mix(g[0], g[1], 0.7), 1: g[2] })) +
      line(joint, dark(g[1], 0.3), 2.4, 0.13) +
      oval(360, 800, 318, 166, light(g[0], 0.4), 0.22) +
      circle(318, 5, 0.4) +
      circle(296, 2.4, 0.35) +
      circle(120, 3, 0.3) +
      flat('M360,738A62 32 0 0 1 360,802A62 32 0 0 0 360,866A124 65 0 0 1 360,738Z', light(g[0], 0.5), 0.2) +
      flat(
        `M0,${top + 8}C120,${top - 14} 240,${top + 10} 360,${top + 2}S620,${top - 12} ${w},${top + 6}V${top + 46}C560,${top + 30} 160,${top + 34} 0,${top + 48}Z`,
        mix(mood.near, g[0], 0.35),
        0.55,
      ) +
      rect(0, 1060, w, 220, pic.lin({ 0: [dark(g[2], 0.5), 0], 1: [dark(g[2], 0.5), 0.7] })) +
      pine(pic, 26, 640, 1.05, mood.near) +
      pine(pic, 706, 606, 0.8, mood.near, -1),
  );
}

/** First picture and log-in picture: high peaks, a sea of clouds, a palace on the middle peak. */
export function prospect(name: string, w = 720, h = 1280): string {
  const pic = new Pic();
  const mood = MOODS[numberOf(name) % MOODS.length]!;
  const cx = w / 2;
  const k = h / 1280;
  const y = (v: number) => n(v * k);
  const storey = (foot: number, r: number, tall: number) =>
    `M${cx - r * 0.6},${y(foot)}V${y(foot - tall)}H${cx + r * 0.6}V${y(foot)}Z`;
  const eaves = (at: number, r: number) =>
    `M${cx - r - 16},${y(at - 16)}C${cx - r},${y(at - 3)} ${n(cx - r * 0.6)},${y(at - 6)} ${n(cx - r * 0.46)},${y(at - 26)}H${n(cx + r * 0.46)}C${n(cx + r * 0.6)},${y(at - 6)} ${cx + r},${y(at - 3)} ${cx + r + 16},${y(at - 16)}C${cx + r + 10},${y(at + 2)} ${cx + r - 4},${y(at + 6)} ${cx + r - 16},${y(at + 6)}H${cx - r + 16}C${cx - r + 4},${y(at + 6)} ${cx - r - 10},${y(at + 2)} ${cx - r - 16},${y(at - 16)}Z`;
  const stone = mix(mood.mid, mood.near, 0.4);
  const roof = mix(mood.near, C.azure5, 0.25);
  const lamp = '#ffd98a';
  const tiers = [
    [600, 104, 44],
    [556, 84, 36],
    [520, 64, 32],
    [488, 44, 26],
  ] as const;
  return pic.end(
    w,
    h,
    sky(pic, mood, w, h, cx, 350 * k, 118 * k) +
      cloud(cx - 340, 220 * k, 250, mood.mist, 0.75) +
      cloud(cx + 130, 450 * k, 260, mood.mist, 0.7) +
      peaks(pic, `${name}1`, w, 760 * k, 260 * k, 430 * k, 210, mood.far, mood.mist) +
      mistBand(pic, 500 * k, 260 * k, w, mood.mist, 0.7) +
      flat(
        `M${cx - 250},${y(900)}C${cx - 170},${y(860)} ${cx - 170},${y(690)} ${cx - 122},${y(618)}C${cx - 96},${y(596)} ${cx + 96},${y(596)} ${cx + 122},${y(618)}C${cx + 160},${y(690)} ${cx + 190},${y(850)} ${cx + 260},${y(900)}Z`,
        pic.lin({ 0: light(stone, 0.15), 0.3: stone, 1: mix(stone, mood.mist, 0.8) }),
      ) +
      flat(
        `M${cx + 40},${y(603)}C${cx + 80},${y(604)} ${cx + 110},${y(606)} ${cx + 122},${y(618)}C${cx + 160},${y(690)} ${cx + 176},${y(780)} ${cx + 200},${y(840)}C${cx + 120},${y(800)} ${cx + 80},${y(700)} ${cx + 40},${y(603)}Z`,
        '#fff6d8',
        0.22,
      ) +
      tiers
        .map(
          ([f, r, t]) =>
            flat(storey(f, r, t), mix(roof, '#c05a44', 0.72)) +
            flat(
              [-0.36, 0, 0.36]
                .map((q) => `M${n(cx + q * r - 4)},${y(f - t * 0.16)}v${y(-t * 0.42)}h8v${y(t * 0.42)}z`)
                .join(''),
              lamp,
              0.9,
            ) +
            flat(eaves(f - t, r), roof),
        )
        .join('') +
      line(`M${cx},${y(464)}V${y(424)}`, roof, 5) +
      dot(cx, 422 * k, 6, lamp) +
      peaks(pic, `${name}2`, w, 940 * k, 100 * k, 220 * k, 260, mood.mid, mood.mist) +
      rect(0, 700 * k, w, 580 * k, pic.lin({ 0: [mood.mist, 0], 0.35: [mood.mist, 0.9], 0.6: mood.mist })) +
      scatter('-60 742 330, 410 770 360, 120 836 400, -110 900 360, 470 914 340, 180 990 420', (x, q, s) =>
        cloud(cx - 360 + x, q * k, s, mix('#fffdf6', mood.mist, 0.25), 0.9),
      ) +
      peaks(pic, `${name}3`, w, 1400 * k, 240 * k, 380 * k, 300, mood.near, mix(mood.near, C.azure5, 0.6)) +
      rect(0, 980 * k, w, 300 * k, pic.lin({ 0: [C.azure6, 0], 0.4: [C.azure6, 0.62], 1: [C.azure6, 0.92] })) +
      pine(pic, cx - 352, 1180 * k, 1.25, mood.near) +
      pine(pic, cx + 362, 1230 * k, 1.1, mood.near, -1),
  );
}

/** Scenery behind a large hero: moon disc, peaks, meadow. The last rows are plain, so that tall screens can stretch them. */
export function heroGround(name: string, w = 720, h = 1280): string {
  const pic = new Pic();
  const mood = MOODS[numberOf(name) % MOODS.length]!;
  return pic.end(
    w,
    h,
    sky(pic, mood, w, 800, w / 2, 360, 190) +
      loop(w / 2, 360, 214, mood.sun, 3, 0.6) +
      cloud(10, 300, 230, mood.mist, 0.7) +
      cloud(500, 210, 240, mood.mist, 0.65) +
      peaks(pic, `${name}h`, w, 620, 150, 330, 190, mood.far, mood.mist) +
      mistBand(pic, 400, 200, w, mood.mist, 0.75) +
      peaks(pic, `${name}i`, w, 660, 70, 170, 230, mood.mid, mood.mist) +
      rect(
        0,
        540,
        w,
        h - 540,
        pic.lin({ 0: [mood.ground[0], 0], 0.08: mood.ground[0], 0.25: mood.ground[1], 1: mood.ground[2] }),
      ) +
      cloud(-40, 556, 250, mood.mist, 0.85) +
      cloud(520, 546, 260, mood.mist, 0.85),
  );
}
/** Round stone under a large hero or mount, 400 x 96; the feet stand at y 44. */
export function heroStand(k = 0): string {
  const pic = new Pic();
  const mood = MOODS[k % MOODS.length]!;
  return pic.end(
    400,
    96,
    oval(200, 56, 194, 38, dark(mood.ground[2], 0.35), 0.45) +
      oval(200, 40, 188, 37, pic.lin({ 0: '#ffffff', 1: mood.ground[1] })) +
      ovalLine(200, 40, 162, 29, mood.ground[2], 3, 0.45),
  );
}

/** Wide picture inside a panel: a strip of the same landscape. */
export function banner(name: string, w = 640, h = 200): string {
  const pic = new Pic();
  const mood = MOODS[numberOf(name) % MOODS.length]!;
  const u = h / 200;
  return pic.end(
    w,
    h,
    sky(pic, mood, w, h, w * 0.72, 62 * u, 30 * u) +
      cloud(w * 0.06, 44 * u, 120 * u, mood.mist, 0.7) +
      peaks(pic, `${name}a`, w, 186 * u, 60 * u, 140 * u, 110 * u, mood.far, mood.mist) +
      peaks(pic, `${name}b`, w, 214 * u, 40 * u, 96 * u, 130 * u, mood.mid, mood.mist) +
      cloud(w * 0.44, 158 * u, 190 * u, mood.mist, 0.8) +
      cloud(-20, 170 * u, 150 * u, mood.mist, 0.8),
  );
}
