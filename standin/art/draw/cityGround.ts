/**
 * Ground of the city, 1440 x 1560: its middle 720 x 1280 are what a small screen shows, the rest is for tall and wide
 * ones. Drawn in the coordinates of that middle part. Above the first terrace it is clear: sky and peaks lie behind.
 */
import {
  blossom,
  bridge,
  flowers,
  grove,
  type Leg,
  lilies,
  palace,
  pond,
  quarter,
  road,
  steps,
  stoneLamp,
  stream,
  sunPatch,
  tufts,
} from './countryside.ts';
import { dark, flat, light, line, n, oval, ovalLine, Pic, times } from './paint.ts';

const LEFT = -360;
const RIGHT = 1080;
const SHADE = '#2f7a66';

/** Roads by points (x, y, half width): behind the square, to both sides of it, down to the gate, up to the palace. */
const WAYS: readonly (readonly Leg[])[] = [
  [
    [LEFT - 60, 336, 9],
    [LEFT + 60, 336, 9],
    [-160, 352, 10],
    [14, 402, 12],
    [170, 346, 10],
    [340, 314, 9],
    [500, 318, 9],
    [646, 328, 9],
    [860, 380, 11],
    [RIGHT - 60, 400, 13],
    [RIGHT + 60, 400, 13],
  ],
  [
    [LEFT - 60, 460, 15],
    [LEFT + 60, 460, 15],
    [-133, 495, 17],
    [40, 540, 19],
    [200, 566, 20],
    [360, 556, 20],
  ],
  [
    [520, 556, 19],
    [700, 566, 20],
    [860, 596, 22],
    [960, 632, 24],
    [RIGHT - 50, 646, 26],
    [RIGHT + 60, 646, 26],
  ],
  [
    [340, 566, 15],
    [252, 630, 18],
    [238, 730, 21],
    [286, 836, 25],
    [374, 930, 29],
    [378, 1070, 34],
    [326, 1230, 40],
    [344, 1440, 48],
  ],
  [
    [412, 530, 16],
    [404, 440, 12],
    [420, 370, 9],
    [420, 296, 6],
  ],
];

/** Follows the foot of a terrace, passes below the bridge and widens into the lotus pond. */
const STREAM: readonly Leg[] = [
  [LEFT - 60, 822, 44],
  [LEFT + 50, 822, 44],
  [-180, 838, 42],
  [-20, 846, 40],
  [150, 852, 40],
  [290, 870, 36],
  [404, 922, 30],
  [486, 1004, 32],
  [566, 1080, 62],
  [700, 1116, 60],
  [860, 1150, 66],
  [RIGHT - 70, 1176, 72],
  [RIGHT + 60, 1176, 74],
];
/** Where the road crosses it. */
const BRIDGE: readonly Leg[] = [
  [272, 818, 27],
  [292, 846, 29],
  [318, 874, 30],
  [346, 902, 30],
];

interface Terrace {
  y: number;
  edge: string;
  tone: string;
  deep: string;
  /** What stands on it, the far things first. */
  on?: (pic: Pic) => string;
}

const TERRACES: readonly Terrace[] = [
  {
    y: 286,
    edge: `C-240,286 20,304 200,284S560,262 720,290S960,280 ${RIGHT},280`,
    tone: '#bfe0b0',
    deep: '#86c49a',
    on: (pic) =>
      quarter(pic, -190, 300, 0.95, '#b4dcae', 8) +
      quarter(pic, 60, 296, 0.72, '#b4dcae', 5) +
      quarter(pic, 650, 296, 0.7, '#b4dcae', 4) +
      quarter(pic, 860, 306, 0.95, '#b4dcae', 8) +
      palace(pic, 420, 294, 1.34) +
      blossom(250, 306, 0.6) +
      blossom(594, 306, 0.6, '#f6c0c4') +
      blossom(284, 312, 0.48, '#f6c0c4') +
      grove(160, 318, 0.5, '#6fb08f') +
      grove(700, 322, 0.5, '#6fb08f'),
  },
  {
    y: 452,
    edge: `C-240,452 60,474 240,452S620,430 760,458S960,446 ${RIGHT},446`,
    tone: '#a8d8a4',
    deep: '#62b08c',
    on: (pic) =>
      grove(-60, 452, 0.8, '#4f9f88') +
      grove(214, 460, 0.7, '#4f9f88') +
      grove(608, 452, 0.75, '#4f9f88') +
      quarter(pic, 900, 470, 1.25, '#9fd0a4', 5) +
      quarter(pic, -270, 440, 1.2, '#9fd0a4', 4) +
      blossom(676, 478, 0.8) +
      blossom(14, 484, 0.7, '#f6c0c4'),
  },
  {
    y: 652,
    edge: `C-240,652 40,646 200,668S560,690 720,650S960,668 ${RIGHT},668`,
    tone: '#98cf9b',
    deep: '#4f9f85',
    on: (pic) =>
      grove(-90, 690, 1, '#3c8f7c') +
      grove(14, 668, 0.8, '#3c8f7c') +
      grove(704, 668, 0.9, '#3c8f7c') +
      grove(860, 720, 1.1, '#3c8f7c') +
      pond(pic, -170, 752, 0.95) +
      blossom(-110, 790, 1.2) +
      quarter(pic, 960, 800, 1.7, '#8cc99a', 4) +
      blossom(306, 706, 0.8, '#f6c0c4') +
      blossom(700, 768, 0.9),
  },
  {
    y: 850,
    edge: `C-240,850 60,880 260,850S620,826 780,862S960,842 ${RIGHT},842`,
    tone: '#88c694',
    deep: '#41917b',
    on: () =>
      grove(690, 872, 1, '#2f8272') +
      grove(-200, 886, 1.3, '#2f8272') +
      grove(940, 890, 1.2, '#2f8272') +
      blossom(790, 910, 1.3) +
      blossom(28, 938, 1.1) +
      grove(-40, 950, 0.9, '#2f8272'),
  },
  {
    y: 1050,
    edge: `C-240,1050 80,1030 260,1062S620,1080 760,1044S960,1070 ${RIGHT},1070`,
    tone: '#75b98b',
    deep: '#338172',
    on: () =>
      grove(66, 1078, 1, '#26736a') +
      grove(-220, 1100, 1.4, '#26736a') +
      blossom(-90, 1110, 1.5) +
      blossom(684, 1046, 1.15, '#f6c0c4'),
  },
  {
    y: 1250,
    edge: `C-240,1250 60,1280 240,1256S600,1230 780,1262S960,1246 ${RIGHT},1246`,
    tone: '#64aa80',
    deep: '#286a5f',
    on: () =>
      grove(130, 1290, 1.3, '#1f5f58') +
      grove(640, 1290, 1.3, '#1f5f58') +
      grove(900, 1300, 1.5, '#1f5f58') +
      blossom(500, 1330, 1.5) +
      blossom(200, 1390, 1.6, '#f6c0c4'),
  },
];

/** A sheet of cut paper: its shade falls on the one behind it, the next one covers its foot. */
function terrace(pic: Pic, { y, edge, tone, deep }: Terrace): string {
  const shade = pic.lin({ 0: ['#1f6a62', 0], 0.13: ['#1f6a62', 0.18], 0.32: ['#1f6a62', 0] });
  return (
    flat(`M${LEFT},${y - 16}${edge}V${y + 90}H${LEFT}Z`, shade) +
    flat(
      `M${LEFT},${y}${edge}V${y + 290}H${LEFT}Z`,
      pic.lin({ 0: light(tone, 0.34), 0.16: tone, 0.86: deep, 1: deep }),
    ) +
    line(`M${LEFT},${y + 4}${edge}`, dark(tone, 0.3), 4, 0.22) +
    line(`M${LEFT},${y}${edge}`, '#fffbe0', 3.5, 0.6)
  );
}

/** Round square in front of the palace. */
function square(stone: string): string {
  const spokes = Array.from({ length: 8 }, (_, i) => {
    const a = (i * Math.PI) / 4 + 0.39;
    return `M${n(440 + Math.cos(a) * 98)},${n(544 + Math.sin(a) * 29)}L${n(440 + Math.cos(a) * 180)},${n(544 + Math.sin(a) * 54)}`;
  });
  return (
    oval(440, 552, 208, 70, '#cbb78a') +
    oval(440, 546, 206, 66, stone) +
    ovalLine(440, 544, 190, 58, '#d9c49b', 3, 0.8) +
    ovalLine(440, 544, 140, 41, '#d9c49b', 2, 0.5) +
    oval(440, 544, 92, 27, '#fffaf0', 0.7) +
    ovalLine(440, 544, 92, 27, '#d9c49b', 2.4, 0.8) +
    line(spokes.join(''), '#d9c49b', 2.4, 0.7)
  );
}

export function cityGround(): string {
  const pic = new Pic();
  const stone = pic.lin({ 0: '#fdf5dc', 1: '#ecdcb4' });
  const each = (draw: (way: readonly Leg[]) => string) => WAYS.map(draw).join('');
  const narrower = (way: readonly Leg[]): Leg[] => way.map(([x, y, w]) => [x, y, w * 0.45]);
  const land = TERRACES.map((it, i) => {
    const { y, tone } = it;
    const grown = tufts(`terrace${i}`, LEFT, y + 30, 1440, 160, 30, light(tone, 0.5), 0.5 + i * 0.14);
    return terrace(pic, it) + grown;
  });
  return pic.end(
    1440,
    1560,
    land.join('') +
      sunPatch(pic, 150, 420, 190, 44) +
      sunPatch(pic, 620, 404, 150, 36) +
      sunPatch(pic, 120, 600, 170, 50, 0.3) +
      sunPatch(pic, 560, 742, 190, 54, 0.34) +
      sunPatch(pic, 180, 930, 200, 50, 0.26) +
      sunPatch(pic, 600, 960, 180, 46, 0.3) +
      sunPatch(pic, 200, 1150, 200, 60, 0.24) +
      each((way) => flat(road(way, 4), SHADE, 0.28)) +
      oval(440, 556, 214, 74, SHADE, 0.28) +
      stream(pic, STREAM) +
      lilies(578, 1088) +
      lilies(760, 1130) +
      lilies(-120, 838) +
      each((way) => flat(road(way, 0), stone)) +
      each((way) => flat(road(narrower(way), 0), '#fffaf0', 0.5)) +
      steps(405, 452, 24, 4) +
      steps(238, 668, 36, 5) +
      steps(378, 1062, 66, 5) +
      steps(330, 1252, 80, 5) +
      bridge(pic, BRIDGE) +
      square(stone) +
      TERRACES.map((it) => it.on?.(pic) ?? '').join('') +
      times(6, (i) => {
        const turn = (i / 6) * 6.283 + 0.5;
        return stoneLamp(pic, 440 + Math.cos(turn) * 214, 552 + Math.sin(turn) * 70, 0.6);
      }) +
      stoneLamp(pic, 198, 736, 0.8) +
      stoneLamp(pic, 330, 980, 1) +
      stoneLamp(pic, 318, 1096, 1.1) +
      stoneLamp(pic, 262, 1294, 1.25) +
      stoneLamp(pic, 402, 1294, 1.25) +
      flowers('bank', 414, 1012, 22, 9, 0.9) +
      flowers('gate', 446, 1120, 34, 12, 1.1) +
      flowers('forge', 212, 800, 22, 8, 0.8) +
      flowers('east', 610, 1010, 30, 10, 1) +
      flowers('west', 150, 1150, 30, 9, 1) +
      flowers('far', 560, 640, 24, 8, 0.6),
    `${LEFT} -140 1440 1560`,
  );
}
